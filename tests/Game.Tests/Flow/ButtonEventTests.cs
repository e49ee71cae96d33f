/*
 * Checks ButtonEvent, which turns pointer calls on a widget into named events, and
 * FlowNode_ButtonEvent, which passes such events on to a graph. Send puts an event on the button,
 * a pointer call sets it off, and the listeners added in the constructor write its name into
 * heard. Listeners and locks are static, so they are reset before and after each test, or one test
 * would hear or block another.
 */
using System.Runtime.CompilerServices;

namespace VIDA.Tests;

public sealed class ButtonEventTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly ButtonEvent button;

    public ButtonEventTests()
    {
        ButtonEvent.Reset();
        button = new GameObject("button", typeof(Button)).Add<ButtonEvent>();
        // An exclamation mark after the name shows that the event was sent as forced.
        foreach (string name in new[] { "CLICK", "HOLD" })
            ButtonEvent.AddListener(name, (forced, value) => heard.Add(forced ? name + "!" : name));
    }

    public override void Dispose()
    {
        ButtonEvent.Reset();
        base.Dispose();
    }

    [Fact]
    public void Locks_count_by_key_and_silence_what_is_not_forced()
    {
        ButtonEvent.Lock("");
        ButtonEvent.UnLock();
        Assert.False(ButtonEvent.IsLock());

        // Two keys are held, "A" twice and "B" once, and the count is of keys, so it is 2. UnLock
        // takes back one of the two locks on "A", while ResetLock drops "B" altogether, so one
        // lock remains.
        ButtonEvent.Lock("A");
        ButtonEvent.Lock("A");
        ButtonEvent.Lock("B");
        Assert.Equal(2, ButtonEvent.GetLockCount());
        ButtonEvent.UnLock("A");
        ButtonEvent.ResetLock("B");
        Send("CLICK");
        Assert.Empty(heard);

        // With "A" still locked, the click lets through just this event, marked as forced. After
        // the last UnLock both are sent, and this one keeps its mark.
        Send("CLICK").ignoreLock = true;
        button.OnPointerClick(new PointerInfo(0));
        Assert.Equal(["CLICK!"], heard);
        ButtonEvent.UnLock("A");
        button.OnPointerClick(new PointerInfo(0));
        Assert.Equal(["CLICK!", "CLICK", "CLICK!"], heard);
    }

    [Fact]
    public void Buttons_rest_for_what_the_player_asked_and_not_for_what_the_game_sends_by_itself()
    {
        CriticalSection.ForceReset();
        Network.Reset();
        // A quiet request must not enter a critical section, because that would block the controls
        // for something the player did not start.
        Network.RequestAPI(new ReqUpdateTrophy { IsQuiet = true });
        Assert.False(CriticalSection.IsActive);
        Network.RequestAPI(new ReqUpdateTrophy());
        Assert.True(CriticalSection.IsActive);
        Network.Reset();
        CriticalSection.ForceReset();
    }

    [Fact]
    public void The_last_click_keeps_its_words_but_not_the_screen_that_is_gone()
    {
        var screen = ClickedAndGone();
        // The static currentValue still refers to the destroyed screen. Unloading has to drop that
        // reference before the collector runs, while plain values such as the count stay.
        AssetManager.UnloadUnusedAssets();
        GC.Collect();

        Assert.False(screen.IsAlive);
        Assert.Equal(3, ((SerializeValueList)FlowNode_ButtonEvent.currentValue!).GetInt("count"));
    }

    [Fact]
    public void A_long_press_sends_its_own_event_and_a_moved_drag_no_click()
    {
        Send("CLICK");
        // The event hangs on PointerEnter, but with hold set it waits while the finger is down:
        // not yet after four frames, sent by the seventh.
        var hold = Send("HOLD", UiEventKind.PointerEnter);
        hold.hold = true;
        var finger = new PointerInfo(0);
        button.OnPointerEnter(finger);
        button.OnPointerDown(finger);
        Frame(4); // not right up to the limit, where the rounding of the clock decides
        Assert.Empty(heard);
        Frame(3);
        Assert.Equal(["HOLD"], heard);

        button.SetFlag(ButtonEvent.Flag.DRAGMOVELOCK);
        button.OnPointerExit(finger);
        button.OnBeginDrag(finger);
        // With DRAGMOVELOCK set, a drag that has moved this far swallows the click that follows.
        // OnEndDrag lifts this, so the same click then counts.
        finger.Position = new(11, 0);
        button.OnDrag(finger);
        button.OnPointerClick(finger);
        Assert.Equal(["HOLD"], heard);
        button.OnEndDrag(finger);
        button.OnPointerClick(finger);
        Assert.Equal(["HOLD", "CLICK"], heard);
    }

    [Fact]
    public void Listeners_get_the_authored_values_and_the_facts_of_the_touch()
    {
        var ev = Send("VALUES");
        ev.valueList.SetField("id", "sword");
        ev.valueList.SetField("_pos", "mine");
        SerializeValueList? got = null;
        ButtonEvent.AddListener("VALUES", (_, value) => got = (SerializeValueList?)value);

        // The touch adds its own facts to the values, such as "_self" for the button's object, but
        // it does not overwrite a "_pos" that was authored.
        button.OnPointerClick(new PointerInfo(0) { Position = new(3, 4) });

        Assert.Equal(("sword", "mine"), (got!.GetString("id"), got.GetString("_pos")));
        Assert.Equal(button.GameObject, got.GetGameObject("_self"));
    }

    [Fact]
    public void A_locked_widget_shows_it_and_a_chosen_tab_stays_locked()
    {
        button.SetFlag(ButtonEvent.Flag.AUTOLOCK);
        var tab = new GameObject("tab", typeof(Toggle)).Add<ButtonEvent>();
        tab.SetFlag(ButtonEvent.Flag.AUTOLOCK);
        tab.selectableType = ButtonEvent.SelectableType.TAB;
        tab.Get<Toggle>()!.IsOn = true;

        ButtonEvent.Lock("x");
        // The lock reaches the widget during a frame and not at the call, so both Lock and UnLock
        // need one before the check.
        Frame();
        Assert.False(button.isInteractable);
        ButtonEvent.UnLock("x");
        Frame();
        // The button is free again, but the tab whose toggle is on stays locked, as it is already
        // chosen.
        Assert.Equal((true, false), (button.isInteractable, tab.isInteractable));
    }

    [Fact]
    public void A_graph_hears_a_button_only_while_nothing_is_going_on()
    {
        Recorder.Seen.Clear();
        var node = Templates.Make("node", o =>
        {
            var listener = o.Add<FlowNode_ButtonEvent>();
            listener.EventName = "CLICK";
            listener.DoLock = true;
        });
        // The name is set on the template, so the copy has it from the start.
        Objects.Copy(node).Get<FlowNode_ButtonEvent>()!.To(1, Recorder.New("graph"), 1);

        CriticalSection.Enter(CriticalSections.Network);
        ButtonEvent.Invoke("CLICK", null);
        Assert.Empty(Recorder.Seen);
        CriticalSection.Leave(CriticalSections.Network);
        ButtonEvent.Invoke("CLICK", 5);
        // The node has DoLock set, so after taking 5 it lets 6 go by, and currentValue keeps the
        // 5.
        ButtonEvent.Invoke("CLICK", 6);
        Assert.Equal(["graph:1"], Recorder.Seen);
        Assert.Equal(5, FlowNode_ButtonEvent.currentValue);
    }

    /// <summary>
    /// Adds the event to the button and returns it for further settings. Nothing is sent until the
    /// button gets a pointer call of this kind.
    /// </summary>
    private ButtonEvent.Event Send(string name, UiEventKind kind = UiEventKind.PointerClick)
    {
        var ev = new ButtonEvent.Event { eventName = name, trigger = (int)kind };
        button.events.Add(ev);
        return ev;
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // or the test would hold it
    private static WeakReference ClickedAndGone()
    {
        var screen = new GameObject("screen");
        // The static value outlives the screen and is what could keep it in memory.
        FlowNode_ButtonEvent.currentValue = new SerializeValueList(new SerializeValue[] { new("_self", screen), new("count", 3) });
        Objects.DestroyNow(screen);
        return new(screen);
    }
}

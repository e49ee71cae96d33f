/*
 * Checks the graph nodes that send events, repeat, count, draw and wait. Each node is linked to
 * recorders, which write their name and pin into the static list Recorder.Seen, so the order of
 * firing can be compared as text. That list outlives a test and is cleared before each one.
 */
namespace VIDA.Tests;

public sealed class EventNodeTests : GameTest
{
    public EventNodeTests() => Recorder.Seen.Clear();

    [Fact]
    public void A_global_event_reaches_listeners_until_they_are_gone()
    {
        var listener = Objects.Copy(Templates.Make("ear", o => o.Add<FlowNode_GlobalEvent>().EventName = "GO"));
        listener.Get<FlowNode_GlobalEvent>()!.To(1, Recorder.New("heard"), 1);
        var trigger = Graphs.Node<FlowNode_TriggerGlobalEventExt>(1);
        (trigger.EventName, trigger.CurrEventName) = ("GO", "HERE");
        GlobalVars.PreEventName = null;

        trigger.Activate(101);
        // The trigger leaves its CurrEventName behind here, so that listeners can tell where the
        // event came from.
        Assert.Equal("HERE", GlobalVars.PreEventName);
        Objects.DestroyNow(listener);
        trigger.Activate(100);
        // The listener is heard before the trigger's own output. Once it is destroyed, the second
        // event brings the output alone.
        Assert.Equal(["heard:1", "1:1", "1:1"], Recorder.Seen);
    }

    [Fact]
    public void A_local_event_reaches_what_is_active_below()
    {
        var top = new GameObject("top");
        foreach (var o in new[] { top, top.Below("child").Below("grandchild"), top.Below("hidden").Below("lost") })
        {
            var ear = o.Add<FlowNode_LocalEvent>();
            ear.EventName = "GO";
            ear.To(1, Recorder.New(o.Name), 1);
        }
        top.Transform.Find("hidden")!.GameObject.SetActive(false);

        FlowNode_TriggerLocalEvent.TriggerLocalEvent(top.Transform, "GO");

        // The search takes in the top itself and goes through "child", which has no listener. What
        // lies below the inactive "hidden" is passed over.
        Assert.Equal(["top:1", "grandchild:1"], Recorder.Seen);
    }

    [Fact]
    public void A_sequence_fires_each_link_s_pin_in_the_order_of_the_links()
    {
        var node = new GameObject("node").Add<FlowNode_Sequence>();
        node.To(3, Recorder.New("a"), 1).To(1, Recorder.New("b"), 1).To(3, Recorder.New("c"), 1);
        node.Activate(0);
        // Each link fires its whole pin: the first link's pin 3 reaches a and c, the second's pin
        // 1 reaches b, and the third's pin 3 reaches a and c again.
        Assert.Equal(["a:1", "c:1", "b:1", "a:1", "c:1"], Recorder.Seen);
    }

    [Fact]
    public void Counting_and_drawing()
    {
        var count = Graphs.Node<FlowNode_Count>(100);
        (count.Count, count.AutoReset) = (3, true);
        // With AutoReset the count starts over after each third call, so six calls fire twice.
        for (int i = 0; i < 6; i++) count.Activate(1);
        Assert.Equal(["100:1", "100:1"], Recorder.Seen);

        Recorder.Seen.Clear();
        var random = Graphs.Node<FlowNode_Random>(1000, 1001, 1002, 1003, 1004, 1005);
        (random.DivValue, random.CompareValue) = (0, 0);
        random.Activate(100);
        random.CompareValue = 50;
        random.Activate(101);
        Assert.Equal(["1000:1", "1003:1", "1005:1", "1001:1", "1002:1", "1003:1"], Recorder.Seen);
    }

    [Fact]
    public void A_delay_starts_over_and_a_timer_goes_on_where_it_stopped()
    {
        var delay = Graphs.Node<FlowNode_Delay>(1, 2);
        delay.Timer = 0.45f;
        delay.Activate(10);
        Frame(3);
        // Starting again throws away the first three frames. Otherwise the 0.45 seconds would be
        // over within the next four, but the delay fires in the fifth.
        delay.Activate(10);
        Frame(4);
        Assert.Empty(Recorder.Seen);
        Frame();
        delay.Activate(11);
        Assert.Equal(["1:1", "2:1"], Recorder.Seen);

        Recorder.Seen.Clear();
        var timer = Graphs.Node<FlowNode_Timer>(1001);
        timer.mTime = 0.95f;
        timer.Activate(20);
        timer.Activate(10);
        Frame(4);
        timer.Activate(30);
        // Twenty frames would be more than enough for 0.95 seconds, but a stopped timer does not
        // count them. The four frames before the stop are kept, so two frames after the next six
        // it fires.
        Frame(20);
        timer.Activate(10);
        Frame(6);
        Assert.Empty(Recorder.Seen);
        Frame(2);
        Assert.Equal(["1001:1"], Recorder.Seen);
    }
}

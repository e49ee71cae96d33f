/*
 * Checks the question dialogs, the stack of canvases that decides which window takes the pointer,
 * and the back key. The constructor puts a small dialog made by Build into the game settings, from
 * where the boxes and FlowNode_YesNoDialog take it, and Dispose clears the settings again. An
 * answered dialog leaves the stack at once, but its object lives on until the closing motion is
 * over. That is why frames are run before a test looks for it again.
 */
namespace VIDA.Tests;

public sealed class DialogTests : GameTest
{
    public DialogTests()
    {
        Recorder.Seen.Clear();
        GameSettings.Reset();
        GameSettings.Instance.Dialogs.YesNoDialog = Templates.Make("ask", Build).Get<Win_Btn_DecideCancel_FL_C>();
    }

    public override void Dispose()
    {
        GameSettings.Reset();
        base.Dispose();
    }

    [Fact]
    public void A_question_is_answered_once_and_its_canvas_goes_after_the_closing_motion()
    {
        var node = Ask();
        node.Activate(10);
        Frame(5);
        Assert.Equal("Leave?", Dialog.Text_Message!.Text);

        // The answer goes out and the canvas leaves the stack within the click, without waiting
        // for a frame. The object is still there, since its motion takes 0.2 seconds.
        Dialog.Btn_Decide!.Clicked.Invoke();
        Assert.Null(CanvasStack.Top);
        Assert.Equal(["100:1", "1:1"], Recorder.Seen);
        Assert.True(Objects.First<Win_Btn_DecideCancel_FL_C>().Exists());
        Frame(5);
        Assert.Null(Objects.First<Win_Btn_DecideCancel_FL_C>());
        Assert.Empty(Errors);
    }

    /// <summary>Where frames are long, both clicks come before the question shows.</summary>
    [Fact]
    public void Two_quick_clicks_ask_once()
    {
        // The second call must not open a box of its own, or one click would leave a canvas on the
        // stack.
        foreach (int _ in Enumerable.Range(0, 2)) UIUtility.ConfirmBox("Pay?", static _ => Recorder.Seen.Add("paid"), null);
        Dialog.Btn_Decide!.Clicked.Invoke();
        Assert.Null(CanvasStack.Top);

        UIUtility.ConfirmBox("Pay?", static _ => Recorder.Seen.Add("again"), null);
        // These frames let the answered box disappear, or Dialog could find it instead of the new
        // one.
        Frame(5);
        Dialog.Btn_Decide!.Clicked.Invoke();
        Assert.Equal(["paid", "again"], Recorder.Seen);
    }

    [Fact]
    public void A_question_that_the_graph_withdraws_has_no_answer()
    {
        var node = Ask();
        // Withdrawing before anything is open does nothing and sends nothing. The later one closes
        // the dialog and sends 101, with neither of the answers.
        node.Activate(11);
        node.Activate(10);
        Frame(5);
        node.Activate(11);
        Frame(5);
        Assert.Equal(["100:1", "101:1"], Recorder.Seen);
        Assert.Null(Objects.First<Win_Btn_DecideCancel_FL_C>());
    }

    [Fact]
    public void The_back_key_presses_the_newest_way_back_that_a_finger_could_reach()
    {
        var lower = Button("lower");
        var upper = Button("upper");
        BackHandler.Invoke();
        // The newest button is out of reach once its canvas blocks no raycasts, so the key falls
        // to the one below. With the lower raycaster off as well, the third press does nothing.
        upper.Transform.Parent!.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        BackHandler.Invoke();
        lower.Transform.Parent!.Get<Raycaster>()!.Enabled = false;
        BackHandler.Invoke();
        Assert.Equal(["upper", "lower"], Recorder.Seen);
    }

    [Fact]
    public void The_back_key_does_all_that_a_click_does()
    {
        var button = Button("own");
        button.Add<Image>();
        var sender = button.Add<ButtonEvent>();
        sender.events.Add(new() { eventName = "SENT", trigger = (int)UiEventKind.PointerClick });
        ButtonEvent.AddListener("SENT", static (_, _) => Recorder.Seen.Add("sent"));
        // Both the button's own click and the event of the ButtonEvent beside it must go out, in
        // this order.
        BackHandler.Invoke();
        // Comes before the assertion, so the static listener is gone even if that fails.
        ButtonEvent.Reset();
        Assert.Equal(["own", "sent"], Recorder.Seen);
    }

    [Fact]
    public void The_pointer_follows_the_window_that_is_shown_on_top()
    {
        var (lower, upper) = (Window("lower"), Window("upper"));
        Assert.Equal((false, true), (Takes(lower), Takes(upper)));
        CanvasStack.Switch(upper, false);
        Assert.True(Takes(lower));
        CanvasStack.Switch(upper, true);
        Assert.Equal((false, true), (Takes(lower), Takes(upper)));
        // After LetGo the window below takes the pointer again, although the upper one still
        // exists.
        upper.Get<CanvasStack>()!.LetGo(); // it is about to close
        Assert.True(Takes(lower));

        var system = Window("system").Get<CanvasStack>()!;
        // A system window keeps the pointer from the ordinary ones until it lets go.
        system.BecomeSystem(0);
        Assert.False(Takes(lower));
        system.LetGo();
        Assert.True(Takes(lower));

        static Canvas Window(string name) => new GameObject(name, typeof(Canvas), typeof(Raycaster), typeof(CanvasStack)).Get<Canvas>()!;
        static bool Takes(Canvas window) => window.Get<Raycaster>()!.Enabled;
    }

    [Fact]
    public void What_a_system_window_opens_lies_over_it()
    {
        var system = UIUtility.PushCanvas(systemModal: true);
        var message = UIUtility.PushCanvas(systemModal: true);
        Assert.Equal(message, CanvasStack.Top);
        var window = UIUtility.PushCanvas();
        // An ordinary window opens below the system ones, even if it comes later.
        Assert.Equal(message, CanvasStack.Top);
        // Tied to the first system canvas, the window rises above the second one too.
        window.Get<CanvasStack>()!.LieOver(system);
        Assert.Equal(window, CanvasStack.Top);
        UIUtility.PopCanvasAll();
    }

    [Fact]
    public void A_box_that_was_ticked_answers_from_then_on()
    {
        int yes = 0;
        PlayerPrefsUtility.SetInt("SURE", 1);
        // With the stored 1 there is nothing to ask: the yes action runs during the call, and no
        // box is returned or put on the stack.
        Assert.Null(UIUtility.ConfirmBox("Sure?", "SURE", _ => yes++, null));
        Assert.Equal((1, null), (yes, CanvasStack.Top));
    }

    private static Win_Btn_DecideCancel_FL_C Dialog => Objects.First<Win_Btn_DecideCancel_FL_C>()!;

    /// <summary>
    /// The pins are recorded as they fire: 1 for the decide button, 100 for opened and 101 for
    /// withdrawn.
    /// </summary>
    private static FlowNode_YesNoDialog Ask()
    {
        var node = Graphs.Node<FlowNode_YesNoDialog>(1, 2, 100, 101);
        node.Text = "Leave?";
        return node;
    }

    private static void Build(GameObject o)
    {
        var dialog = o.Add<Win_Btn_DecideCancel_FL_C>();
        dialog.Text_Message = o.Below("text").Add<Label>();
        dialog.Btn_Decide = o.Below("yes").Add<Button>();
        dialog.Btn_Cancel = o.Below("no").Add<Button>();
        o.Add<UIWindow>();
        var clip = new AnimationClip { Length = 0.2f };
        // The Animator is not added here but comes with UIWindow. The dialog rests in "loop" until
        // "close" is set to 1, and then plays the clip.
        o.Get<Animator>()!.Graph = new MotionGraph().State("loop").State("close", clip).Go("close", "close", 1);
    }

    /// <summary>
    /// Each button gets a canvas of its own as its parent, so a test can put one out of reach
    /// without touching the other.
    /// </summary>
    private static GameObject Button(string name)
    {
        var canvas = new GameObject(name + " canvas", typeof(Canvas), typeof(Raycaster));
        var button = canvas.Below(name, typeof(Button), typeof(BackHandler));
        button.Get<Button>()!.Clicked.Add(() => Recorder.Seen.Add(name));
        return button;
    }
}

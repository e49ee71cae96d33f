using Content.Home;
using Content.Summons;
using Exec = VIDA.FlowNode_ExecTutorialGacha;
using Pending = VIDA.FlowNode_ReqGachaPending;

namespace Content.Guide;

/// <summary>What a new player goes through before anything else happens at home: the first two battles and the first summon.</summary>
internal static class Opening
{
    /// <summary>The code knows this one as the end of what can be skipped.</summary>
    private const string FirstSummon = "op0006exit";
    private const string Window = "UI/FirstSummon";

    // Quests are fought, other names are scenes, and the last one is played at home.
    public static readonly string[] Steps = [Lessons.FirstQuest, Lessons.SecondQuest, FirstSummon, "Home_Ulmy", "ShowStartTutorialDialog"];

    /// <summary>Where a new player is asked whether to be shown around. Whoever isn't never meets the guide.</summary>
    public static void AsksFirst(FlowNode from, PinRef output, FlowNode_ResumeTutorial onwards)
    {
        var ask = from.Link(output, onwards.Node<FlowNode_CheckTutrial>());
        ask.Link("Yes", onwards.Reports("homescreen_basicguidedialog_continue")).Link(onwards, "Try");
        ask.Link("No", Lesson.Note(onwards, Topic.Skipped), FlowNode_SetTutorialFlag.PIN_ID_SET)
            .Link(FlowNode_SetTutorialFlag.PIN_ID_NOUPDATE, onwards.Reports("homescreen_basicguidedialog_cancel")).Link(onwards, "Try");
        ask.Link("Skip", onwards, "Try");
    }

    /// <summary>
    /// A battle of the opening leads on in it, and all others home. Whoever lost the first isn't let into the second, but is awaited at the kiln all the same.
    /// </summary>
    public static void LeadsOn(FlowNode exit, FlowNode home, PinRef input)
    {
        var over = exit.Link(exit.Node<FlowNode_CheckTutorialFlag>(static n => n.mTutorialFlags = TutorialFlags.GamePlay));
        over.Link("True", home, input);
        var onwards = over.Link("False", exit.Node<FlowNode_ResumeTutorial>(), "Next Step");
        var first = onwards.Link("Start Quest", exit.Node<FlowNode_QuestWon>(static n => n.Quest = Lessons.FirstQuest));
        var second = exit.Node<FlowNode_StartQuest>(static n => n.ReplaceScene = true).Ignores(Unheard.OfStart);
        first.Link("Won", second, FlowNode_StartQuest.PIN_IN_LOAD);
        first.Link("Not yet", onwards, "Next Step");
        second.Link([second.OnBackPinIndex, FlowNode_StartQuest.PIN_OUT_FAILED], onwards, "Next Step");
    }

    /// <summary>The player's first day begins like any other.</summary>
    public static void AtHome(FlowNode pins)
    {
        var end = pins.Link("Show Tutorial", pins.Node<FlowNode_CheckTutStepUlmy>(static n => n.tutorialStep = Steps[^1]), "Complete Tutorial");
        end.Link("On Complete", pins.Node<FlowNode_SetForceSceneChange>(), "True").Link(pins, "To Home");
    }

    [Scene(FirstSummon)]
    private static GameObject[] Scene()
    {
        var canvas = new GameObject("Opening", typeof(SceneRoot), typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler));
        KilnRoom.Keeper(canvas, "sys.KILN_FIRST_WHAT");
        var open = Ui.Button(canvas, "sys.KILN_FIRST_OPEN", ButtonKind.Yolk, ButtonSize.Main).Place(Align.LowerRight, -26, 20, 300, 90).Click("OPENING_FIRE");
        var start = canvas.Node<FlowNode_Startup>();
        start.Link(canvas.Node<FlowNode_PlayBGM>(static n => n.BGMName = "BGM_0010"));
        start.Link(canvas.Node<FlowNode_Fade>(), "Fade In");
        start.Link(canvas.Reports("guide_before_summon"));
        var fire = canvas.Event("OPENING_FIRE");
        fire.Switches("Triggered", open, false);
        fire.Link(canvas.Node<FlowNode_TutorialGacha>(static n => n.Prefab_TutorialGacha = Window))
            .Link(canvas.Reports("guide_after_summon")).Link(canvas.Node<FlowNode_ResumeTutorial>(), "Next Step");
        return [canvas, Hands.Make(), Content.Screens.Connection.Indicator()];
    }

    [Tree(Window)]
    private static GameObject Summon()
    {
        var top = Kiln.Sheet("FirstSummon");
        var screen = top.GameObject.Add<TutorialGacha>();
        screen.UIRoot = Ui.Clear(top, "Result");
        var ways = Ui.Clear(top, "Ways").Hidden();
        Ui.Word(Ui.Tag(ways, Align.LowerLeft, 60, 40), "sys.KILN_FIRST", 20);
        Ui.Button(ways, "sys.KILN_ANOTHER", ButtonKind.Cobalt).Place(Align.LowerRight, -368, 24, 250, 74).Click("OPENING_AGAIN");
        screen.ResultOptionObject = [ways.GameObject];

        var pins = screen.Pins();
        var exec = top.Node<Exec>(static n => n.TutorialGachaID = "OPENING_1");
        var count = top.Node<FlowNode_AnalyticsTrackerTutorialGacha>();
        var leave = top.Node<FlowNode_DestroyObject>(n => n.Target = top.GameObject);
        top.Node<FlowNode_Startup>().Link(exec, Exec.PIN_IN_DRAW).Link(Exec.PIN_OUT_DRAWN, pins, TutorialGacha.IN_PLAY);
        top.Hearing(KilnShow.Over).Link(pins, TutorialGacha.IN_RESULT);

        var waiting = exec.Link(Exec.PIN_OUT_PENDING, top.Node<Pending>().Ignores(FlowNode_ReqGachaPending.PIN_OT_FAILUED), Pending.PIN_IN_REQUEST);
        waiting.Link(Pending.PIN_OT_SUCCESS, pins, TutorialGacha.IN_PLAY); // again: a double click would else welcome somebody whom nobody has seen
        waiting.Link(Pending.PIN_OT_NO_PENDING, exec, Exec.PIN_IN_DRAW);

        var again = top.Event("OPENING_AGAIN");
        again.Link(count, "OnRedrawGacha");
        again.Link(pins, TutorialGacha.IN_REDRAW).Link(TutorialGacha.OUT_REDRAW, pins, TutorialGacha.IN_CANCEL).Link(TutorialGacha.OUT_CANCEL, exec, Exec.PIN_IN_DRAW);

        top.Hearing(KilnResults.Wanted).Link(exec, Exec.PIN_IN_KEEP);
        exec.Link(Exec.PIN_OUT_KEPT, count, "OnGachaAccepted");
        exec.Link(Exec.PIN_OUT_KEPT, leave);
        exec.Link(Exec.PIN_OUT_FAILED, top.Message("sys.KILN_COLD")).Link("Done", leave);
        return top.GameObject;
    }
}

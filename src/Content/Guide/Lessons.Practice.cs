using static VIDA.eMaskBattleUI;
using static VIDA.EventDialogBubble.Anchors;
using static VIDA.FlowNode_TutorialTrigger;

namespace Content.Guide;

// A fight against straw, in which everything is locked until Pell has explained it. Whoever comes again hears it all again.
internal static partial class Lessons
{
    /// <summary>The code knows this quest as one that may be skipped.</summary>
    public const string PracticeQuest = "QE_OP_0002";

    /// <summary>A global event: the player may end this fight as won.</summary>
    public const string MayBeSkipped = "GUIDE_MAY_BE_SKIPPED";

    public const string PracticeFight = "PracticeFight";

    [Tree("UI/" + PracticeFight)]
    private static GameObject Practice()
    {
        const eMaskBattleUI strike = CMD_ATTACK | CMD_END, skills = CMD_ABILITYS | MAP, rest = CAMERA | MENU | BACK_KEY;
        var graph = new GameObject(PracticeFight);
        new Lesson(graph.When(TriggerTypes.MapStart), "Triggered").Then(Controls(strike | skills | rest), "Disable", "Output").Then(graph.AutoPlay(), "Disable", "Output");

        var (walks, second, third) = (graph.When(TriggerTypes.UnitMoveStart, waits: true), Turn(), Turn());
        new Lesson(graph.When(TriggerTypes.FinishCameraUnitFocus), "Triggered").Say("YARD", BottomLeft).Leave()
            .Then(graph.Raising(MayBeSkipped), "Trigger", "Triggered").Leads(walks, "Activate");
        new Lesson(walks, "Triggered").Then(Controls(strike), "Enable", "Output").Say("YARD_STRIKE", BottomLeft).Leave().Leads(second, "Activate");
        new Lesson(second, "Triggered").Then(Controls(skills), "Enable", "Output").Say("YARD_SKILLS", BottomLeft).Leave().Leads(third, "Activate");
        new Lesson(third, "Triggered").Then(Controls(rest), "Enable", "Output").Say("YARD_VIEW", BottomLeft, id: "BATTLE_CAMERA")
            .SayOfPace(graph, "YARD_PACE").Leave();
        new Lesson(graph.When(TriggerTypes.UnitSelectDirection), "Triggered").Invite("FACING", BottomLeft).Leave();

        var alone = graph.Hearing(Layers.SentAway);
        alone.Link(graph.When(TriggerTypes.SkipBattleExplain), "ForceExec");
        alone.Link(Controls(strike | skills | rest), "Enable");
        alone.Link(graph.AutoPlay(), "Enable");
        alone.Link(graph.Raising(ToldOfPace));
        alone.Link(graph.Raising(MayBeSkipped));
        return graph;

        // Straw never has a turn, so the next one is the player's again.
        FlowNode_TutorialTrigger Turn() => graph.When(TriggerTypes.FinishCameraUnitFocus, waits: true);
        FlowNode_TutorialControlUI Controls(eMaskBattleUI which) => graph.Node<FlowNode_TutorialControlUI>(n => n.ControlType = which);
    }
}

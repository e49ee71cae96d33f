/*
 * Routes the player through the point event screens by branching on the event period, storing the
 * chosen area and picking the screen to open with. The nodes do not call each other; what they
 * decide leaves through an output pin or is kept in GlobalVars and PointQuestChapterManager. The
 * scene select node also uses up the restore point of HomeWindow, so its outcome depends on how
 * the player got here.
 */
namespace VIDA;

/// <summary>Whether point events run, are only to be looked at, or are over.</summary>
[NodeType("PointQuest/PointQuestPeriodStatus", DefaultNodeColor)]
[Pin(PIN_IN, "Start", PinTypes.Input, 1)]
[Pin(PIN_OPEN, "Running", PinTypes.Output, 10)]
[Pin(PIN_RANKING, "Only the ranking and the rewards", PinTypes.Output, 11)]
[Pin(PIN_OUT_OF_PERIOD, "Over", PinTypes.Output, 12)]
public class FlowNode_PointQuestPeriodStatus : FlowNode
{
    public const int PIN_IN = 1, PIN_OPEN = 10, PIN_RANKING = 11, PIN_OUT_OF_PERIOD = 12;

    public override void OnActivate(int pinID)
    {
        // The challenge period is asked about first because the event stays open beyond it; asked
        // the other way round, running battles would end at PIN_RANKING.
        if (pinID == PIN_IN) ActivateOutputLinks(DragonGodParam.IsChallengePeriod() ? PIN_OPEN : DragonGodParam.IsOpenDragonGod() ? PIN_RANKING : PIN_OUT_OF_PERIOD);
    }
}

/// <summary>Says which kind of point events the player looks at: those of the dragon god, the others, or any.</summary>
[NodeType("PointQuest/SetPointQuestSelectArea", DefaultNodeColor)]
[Pin(PIN_INPUT_DRAGONGOD, "Dragon god", PinTypes.Input, 0)]
[Pin(PIN_INPUT_POINTEVENT, "Event", PinTypes.Input, 1)]
[Pin(PIN_INPUT_NONE, "Any", PinTypes.Input, 2)]
[Pin(PIN_OUTPUT_FINISH, "Done", PinTypes.Output, 10)]
public class FlowNode_SetPointQuestSelectArea : FlowNode
{
    public const int PIN_INPUT_DRAGONGOD = 0, PIN_INPUT_POINTEVENT = 1, PIN_INPUT_NONE = 2, PIN_OUTPUT_FINISH = 10;

    public override void OnActivate(int pinID)
    {
        string? area = pinID switch
        {
            PIN_INPUT_DRAGONGOD => SectionParam.DRAGONGOD_SECTION_INAME,
            PIN_INPUT_POINTEVENT => SectionParam.POINTEVENT_SECTION_INAME,
            PIN_INPUT_NONE => "",
            _ => null,
        };
        // An empty string is a real choice and is stored, while null stands for an unknown pin and
        // leaves the earlier area in place. The output fires in both cases.
        if (area is not null) GlobalVars.SelectedPointQuestArea.Set(area);
        ActivateOutputLinks(PIN_OUTPUT_FINISH);
    }
}

/// <summary>Decides with which event and difficulty the room opens: where the player fought last or was led to.</summary>
[NodeType("PointQuest/EventTopSceneSelect", DefaultNodeColor)]
[Pin(PIN_IN, "Select", PinTypes.Input, 1)]
[Pin(PIN_OUT_TOP, "Top", PinTypes.Output, 11)]
[Pin(PIN_OUT_STAGE, "Stage", PinTypes.Output, 21)]
[Pin(PIN_OUT_QUEST_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, 101)]
public class FlowNode_PointQuestEventTopSceneSelect : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT_TOP = 11, PIN_OUT_STAGE = 21, PIN_OUT_QUEST_OUT_OF_PERIOD = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN) return;
        var hub = GameManager.Instance;
        bool isRestore = HomeWindow.GetRestorePoint() == RestorePoints.PointQuest;
        // Reset after it has been read, so that the next activation does not count as a return
        // from battle.
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        // Set before the lookup, so that the way out to the top leaves Normal and not the
        // difficulty of an earlier visit.
        PointQuestChapterManager.StageDifficulty = QuestDifficulties.Normal;
        // A quest that is missing, is no point quest or has no known chapter leads to the top.
        if (hub.FindQuest(isRestore ? GlobalVars.LastPlayedQuest : GlobalVars.SelectedQuestID) is not { IsPointQuest: true } quest || hub.FindArea(quest.ChapterID) is not { } chapter)
        {
            ActivateOutputLinks(PIN_OUT_TOP);
            return;
        }
        GlobalVars.SelectedChapter.Set(chapter.iname);
        PointQuestChapterManager.StageDifficulty = quest.difficulty;
        // The date is checked just for a returning player, whose event may have ended during the
        // battle. The chapter and difficulty are stored even then.
        ActivateOutputLinks(isRestore && !chapter.IsDateUnlock(Network.GetServerTime()) ? PIN_OUT_QUEST_OUT_OF_PERIOD : PIN_OUT_STAGE);
    }
}

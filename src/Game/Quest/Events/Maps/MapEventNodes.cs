/*
 * Holds the flow nodes around events with maps: they choose the opening screen, set the
 * difficulty, forget the place and test or explain what is still locked. Their shared state is the
 * MapEventManager for the kind that IsGenesis picks, along with the quest chosen in GlobalVars.
 * The scene select node fills that manager from the quest, and the mode and boss lock nodes then
 * work on its event and difficulty.
 */
namespace VIDA;

/// <summary>Decides what a room of events opens with: all of them side by side, or the map where the player was or to which he was led.</summary>
[NodeType("MapEvent/EventTopSceneSelect", DefaultNodeColor)]
[Pin(PIN_IN, "Select", PinTypes.Input, 1)]
[Pin(PIN_OUT_TOP, "Top", PinTypes.Output, 11)]
[Pin(PIN_OUT_STAGE, "Stage", PinTypes.Output, 21)]
[Pin(PIN_OUT_QUEST_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, 101)]
[Pin(PIN_OUT_QUEST_KEY_CLOSED, "KeyClosed", PinTypes.Output, 111)]
public class FlowNode_MapEventTopSceneSelect : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT_TOP = 11, PIN_OUT_STAGE = 21, PIN_OUT_QUEST_OUT_OF_PERIOD = 101, PIN_OUT_QUEST_KEY_CLOSED = 111;

    public bool IsGenesis;

    /// <summary>
    /// Ends at exactly one output pin. The place is filled even when the chapter turns out to be
    /// closed, so the flow behind those pins can still read the event.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN) return;
        var (hub, place, now) = (GameManager.Instance, MapEventManager.Of(IsGenesis), Network.GetServerTime());
        bool isRestore = HomeWindow.GetRestorePoint() is RestorePoints.AdvanceStage or RestorePoints.AdvanceBoss or RestorePoints.GenesisStage or RestorePoints.GenesisBoss;
        // The restore point is used up here, so the next visit isn't taken for a return from
        // battle.
        if (isRestore) HomeWindow.SetRestorePoint(RestorePoints.Home);
        // Back from a battle, the quest just played decides; otherwise the one that a mission or
        // banner chose.
        var quest = hub.FindQuest(isRestore ? GlobalVars.LastPlayedQuest : GlobalVars.SelectedQuestID);
        // A missing quest or one of the other kind leaves no event, which leads to the top screen
        // below.
        place.CurrentEventParam = quest?.IsGenesis == IsGenesis ? MapEvents.Of(quest) : null;
        (place.CurrentChapterParam, place.RestorePointIsStage, place.JumpFromMission) = (null, false, false);
        // An event is only set if the quest was found, so quest can't be null in the second test.
        // On this way out StageDifficulty keeps its earlier value.
        if (place.CurrentEventParam is null || hub.FindArea(quest!.ChapterID) is not { } chapter)
        {
            ActivateOutputLinks(PIN_OUT_TOP);
            return;
        }
        (place.RestorePointIsStage, place.JumpFromMission) = (isRestore, !isRestore);
        (place.CurrentChapterParam, place.StageDifficulty) = (chapter.parent, quest.difficulty);
        // The key is tested before the date, so a chapter closed for both reasons reports the key.
        // An unlocked key quest must still pass the date test.
        if (chapter.IsKeyQuest() && !chapter.IsKeyUnlock(now)) ActivateOutputLinks(PIN_OUT_QUEST_KEY_CLOSED);
        else ActivateOutputLinks(chapter.IsDateUnlock(now) ? PIN_OUT_STAGE : PIN_OUT_QUEST_OUT_OF_PERIOD);
    }
}

/// <summary>Chooses the difficulty that an event's map shows.</summary>
[NodeType("MapEvent/SelectMode", DefaultNodeColor)]
[Pin(1, "Normal", PinTypes.Input, 1)]
[Pin(2, "Elite", PinTypes.Input, 2)]
[Pin(3, "Extra", PinTypes.Input, 3)]
[Pin(101, "Success", PinTypes.Output, 101)]
public class FlowNode_MapEventSelectMode : FlowNode
{
    public bool IsGenesis;

    public override void OnActivate(int pinID)
    {
        // Pins 1 to 3 become the values 0 to 2, so Elite on pin 2 gives 1. The pins have to keep
        // the order of QuestDifficulties.
        MapEventManager.Of(IsGenesis).StageDifficulty = (QuestDifficulties)(pinID - 1);
        ActivateOutputLinks(101);
    }
}

/// <summary>Forgets which event the player looked at, so that the room opens with all of them.</summary>
[NodeType("MapEvent/CacheClear", DefaultNodeColor)]
[Pin(1, "Input", PinTypes.Input, 1)]
[Pin(101, "Output", PinTypes.Output, 101)]
public class FlowNode_MapEventCacheClear : FlowNode
{
    public bool IsGenesis;

    public override void OnActivate(int pinID)
    {
        (MapEventManager.Of(IsGenesis).CurrentEventParam, MapEventManager.Of(IsGenesis).CurrentChapterParam) = (null, null);
        // The scene select node looks up the event from the selected quest, so clearing the place
        // alone would let it find the same event again.
        GlobalVars.SelectedChapter.Reset();
        GlobalVars.SelectedQuestID = "";
        ActivateOutputLinks(101);
    }
}

/// <summary>Whether winning the chosen quest may open something that the player should hear of afterwards.</summary>
[Pin(PIN_IN, "In", PinTypes.Input, 1)]
[Pin(PIN_OUT_TRUE, "It may", PinTypes.Output, 11)]
[Pin(PIN_OUT_FALSE, "It can't", PinTypes.Output, 21)]
public abstract class SelectedQuestTest : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT_TRUE = 11, PIN_OUT_FALSE = 21;

    protected static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        // A quest that can't be found counts as opening nothing.
        if (pinID == PIN_IN) ActivateOutputLinks(Hub.FindQuest(GlobalVars.SelectedQuestID) is { } quest && Opens(quest) ? PIN_OUT_TRUE : PIN_OUT_FALSE);
    }

    protected abstract bool Opens(QuestParam quest);
}

/// <summary>A boss, or a quest of another difficulty.</summary>
[NodeType("MapEvent/SelectedQuestIsCond", DefaultNodeColor)]
public class FlowNode_SelectedQuestIsCond : SelectedQuestTest
{
    /// <summary>
    /// One quest still closed among those this one leads to is enough.
    /// </summary>
    protected override bool Opens(QuestParam quest) => QuestOpenPopup.LedTo(quest).Any(static other => !MapEvents.IsOpen(other));
}

/// <summary>A boss that waits for a stage by its number.</summary>
[NodeType("MapEvent/SelectedQuestIsBossOpen", DefaultNodeColor)]
public class FlowNode_SelectedQuestIsBossOpen : SelectedQuestTest
{
    /// <summary>
    /// True for a stage of a map event whose boss doesn't depend on listed quests and isn't free
    /// yet. Bosses themselves never pass.
    /// </summary>
    protected override bool Opens(QuestParam quest) =>
        !quest.IsGenAdvBoss && MapEvents.Of(quest) is { } shown && !shown.IsBossCondQuests(quest.difficulty) && !shown.IsBossLiberation(quest.difficulty);
}

/// <summary>Skipping it, once it has all stars.</summary>
[NodeType("MapEvent/SelectedQuestIsSkipOpen", DefaultNodeColor)]
public class FlowNode_SelectedQuestIsSkipOpen : SelectedQuestTest
{
    /// <summary>
    /// A quest without missions has no stars to complete, so it never passes.
    /// </summary>
    protected override bool Opens(QuestParam quest) => quest.HasMission() && !quest.IsMissionCompleteALL();
}

/// <summary>Tells why the boss of the difficulty that the map shows doesn't come out yet.</summary>
[NodeType("MapEvent/BossLockPopup", DefaultNodeColor)]
[Pin(1, "In", PinTypes.Input, 1)]
public class FlowNode_MapEventBossLockPopup : FlowNode
{
    public bool IsGenesis;

    public override void OnActivate(int pinID)
    {
        var place = MapEventManager.Of(IsGenesis);
        // Without a current event, or a boss at this difficulty, no message appears.
        if (place.CurrentEventParam is not { } shown || shown.GetBossQuest(place.StageDifficulty) is not { } boss) return;
        // The boss waits either for a list of quests or for one liberation quest. Either may hold
        // null for a quest that isn't found; the next step drops those.
        QuestParam?[] before = shown.IsBossCondQuests(place.StageDifficulty) ? [.. boss.cond_quests!.Select(GameManager.Instance.FindQuest)] : [shown.LiberationQuest(place.StageDifficulty)];
        string key = IsGenesis ? "sys.GENESIS_TOP_BOSS_LOCK" : "sys.ADVANCE_TOP_BOSS_LOCK";
        // One line per quest, from the key with "_INFO" added, such as
        // sys.GENESIS_TOP_BOSS_LOCK_INFO. If none is left, the heading stands alone.
        var lines = before.OfType<QuestParam>().Select(quest => LocalizedText.Get(key + "_INFO", quest.title, quest.name));
        UIUtility.SystemMessage(string.Join('\n', lines.Prepend(LocalizedText.Get(key))), null);
    }
}

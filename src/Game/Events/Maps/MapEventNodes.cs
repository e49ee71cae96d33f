namespace VIDA;

/// <summary>Decides what a room of events opens with: all of them side by side, or the event, map or boss where the player was or to which he was led.</summary>
[Pin(PIN_IN, "Select", PinTypes.Input, 1)]
[Pin(PIN_OUT_TOP, "Top", PinTypes.Output, 11)]
[Pin(PIN_OUT_EVENT, "Event", PinTypes.Output, 12)]
[Pin(PIN_OUT_STAGE, "Stage", PinTypes.Output, 21)]
[Pin(PIN_OUT_BOSS, "Boss", PinTypes.Output, 22)]
[Pin(PIN_OUT_QUEST_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, 101)]
[Pin(PIN_OUT_QUEST_KEY_CLOSED, "KeyClosed", PinTypes.Output, 111)]
public abstract class MapEventTopSceneSelect(MapEventManager manager) : FlowNode
{
    public const int PIN_IN = 1, PIN_OUT_TOP = 11, PIN_OUT_EVENT = 12, PIN_OUT_STAGE = 21, PIN_OUT_BOSS = 22, PIN_OUT_QUEST_OUT_OF_PERIOD = 101, PIN_OUT_QUEST_KEY_CLOSED = 111;

    protected abstract bool Leads(QuestParam quest);

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN) return;
        var (hub, now) = (GameManager.Instance, Network.GetServerTime());
        bool isRestore = HomeWindow.GetRestorePoint() is RestorePoints.AdvanceStage or RestorePoints.AdvanceBoss or RestorePoints.GenesisStage or RestorePoints.GenesisBoss;
        HomeWindow.SetRestorePoint(RestorePoints.Home);
        var quest = hub.FindQuest(isRestore ? GlobalVars.LastPlayedQuest : GlobalVars.SelectedQuestID);
        if (quest is not null) manager.CurrentEventParam = Leads(quest) ? MapEvents.Of(quest) : null;
        else if (!manager.JumpFromMission) manager.CurrentEventParam = null;
        (manager.CurrentChapterParam, manager.RestorePointIsStage, manager.JumpFromMission) = (null, false, false);
        if (hub.FindArea(manager.CurrentEventParam?.AreaId) is not { } chapter)
        {
            ActivateOutputLinks(PIN_OUT_TOP);
            return;
        }
        var difficulty = quest?.difficulty ?? QuestDifficulties.Normal;
        (manager.CurrentChapterParam, manager.StageDifficulty, manager.BossDifficulty) = (chapter.parent, difficulty, difficulty);
        bool isLocked = chapter.IsKeyQuest() && !chapter.IsKeyUnlock(now);
        if (quest is null) ActivateOutputLinks(isLocked ? PIN_OUT_TOP : PIN_OUT_EVENT); // the key is used where the events are side by side
        else if (!chapter.IsDateUnlock(now)) ActivateOutputLinks(PIN_OUT_QUEST_OUT_OF_PERIOD); // first: no key opens what is over
        else if (isLocked) ActivateOutputLinks(PIN_OUT_QUEST_KEY_CLOSED);
        else ToQuest(quest, isRestore);
    }

    private void ToQuest(QuestParam quest, bool isRestore)
    {
        if (!quest.IsGenAdvBoss) (manager.RestorePointIsStage, manager.JumpFromMission) = (isRestore, !isRestore);
        ActivateOutputLinks(quest.IsGenAdvBoss ? PIN_OUT_BOSS : PIN_OUT_STAGE);
    }
}

[NodeType("Advance/EventTopSceneSelect", DefaultNodeColor)]
public class FlowNode_AdvanceEventTopSceneSelect() : MapEventTopSceneSelect(AdvanceEventManager.Instance)
{
    protected override bool Leads(QuestParam quest) => quest.IsAdvance;
}

[NodeType("Genesis/EventTopSceneSelect", DefaultNodeColor)]
public class FlowNode_GenesisEventTopSceneSelect() : MapEventTopSceneSelect(GenesisChapterManager.Instance)
{
    protected override bool Leads(QuestParam quest) => quest.IsGenesis;
}

/// <summary>Chooses the difficulty that an event's map shows.</summary>
[Pin(PIN_IN_NORMAL, "Normal", PinTypes.Input, 1)]
[Pin(PIN_IN_ELITE, "Elite", PinTypes.Input, 2)]
[Pin(PIN_IN_EXTRA, "Extra", PinTypes.Input, 3)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
public abstract class MapEventSelectMode(MapEventManager manager) : FlowNode
{
    public const int PIN_IN_NORMAL = 1, PIN_IN_ELITE = 2, PIN_IN_EXTRA = 3, PIN_OUT_SUCCESS = 101;

    public override void OnActivate(int pinID)
    {
        manager.StageDifficulty = (QuestDifficulties)(pinID - PIN_IN_NORMAL);
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

[NodeType("Advance/SelectMode", DefaultNodeColor)]
public class FlowNode_AdvanceSelectMode() : MapEventSelectMode(AdvanceEventManager.Instance);

[NodeType("Genesis/SelectMode", DefaultNodeColor)]
public class FlowNode_GenesisSelectMode() : MapEventSelectMode(GenesisChapterManager.Instance);

/// <summary>Forgets which event the player looked at, so that the room opens with all of them.</summary>
[NodeType("Advance/CacheClear", DefaultNodeColor)]
[Pin(1, "Input", PinTypes.Input, 1)]
[Pin(101, "Output", PinTypes.Output, 101)]
public class FlowNode_AdvanceCacheClear : FlowNode
{
    /// <summary>Other rooms forget it, too.</summary>
    public bool GlobalVarsClear;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        (AdvanceEventManager.Instance.CurrentEventParam, AdvanceEventManager.Instance.CurrentChapterParam) = (null, null);
        if (GlobalVarsClear)
        {
            GlobalVars.SelectedChapter.Reset();
            GlobalVars.SelectedQuestID = "";
        }
        ActivateOutputLinks(101);
    }
}

/// <summary>Tells why the boss that was called doesn't come out yet.</summary>
[Pin(1, "In", PinTypes.Input, 1)]
public abstract class MapEventBossLockPopup(MapEventManager manager, string kind) : FlowNode
{
    public override void OnActivate(int pinID)
    {
        var difficulty = manager.BossDifficulty;
        if (manager.CurrentEventParam is not { } shown || shown.GetBossQuest(difficulty) is not { } boss) return;
        bool namesQuests = shown.IsBossCondQuests(difficulty);
        QuestParam?[] before = namesQuests ? [.. boss.cond_quests!.Select(GameManager.Instance.FindQuest)] : [shown.LiberationQuest(difficulty)];
        string key = $"sys.{kind}_TOP_BOSS" + (!namesQuests && difficulty == QuestDifficulties.Extra ? "_EXTRA_LOCK" : "_LOCK");
        var lines = before.OfType<QuestParam>().Select(quest => LocalizedText.Get(key + "_INFO", quest.title, quest.name));
        UIUtility.SystemMessage(string.Join('\n', lines.Prepend(LocalizedText.Get(key))), null);
    }
}

[NodeType("Advance/BossLockPopup", DefaultNodeColor)]
public class FlowNode_AdvanceBossExtraLockPopup() : MapEventBossLockPopup(AdvanceEventManager.Instance, "ADVANCE");

[NodeType("Genesis/BossLockPopup", DefaultNodeColor)]
public class FlowNode_GenesisBossExtraLockPopup() : MapEventBossLockPopup(GenesisChapterManager.Instance, "GENESIS");

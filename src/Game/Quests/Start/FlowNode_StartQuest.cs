namespace VIDA;

/// <summary>Starts every battle: asks the server for it, loads the battle's scene and hands it over. Enabled while that runs.</summary>
[NodeType("System/Quest/Start")]
public partial class FlowNode_StartQuest : FlowNode_Network
{
    /// <summary>The quest to start. Without one, it is the quest that the player chose.</summary>
    public string QuestID = "";

    /// <summary>The battle takes the place of all open scenes.</summary>
    public bool ReplaceScene;

    /// <summary>Doesn't ask the server.</summary>
    public bool PlayOffline;
    private bool mResume;

    /// <summary>Where the home screen returns to after the battle.</summary>
    public RestorePoints RestorePoint;
    public bool SetRestorePoint;
    private Json_Battle? mQuestData;
    private QuestParam? mStartingQuest;

    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        SetMode(pinID);
        if (pinID == PIN_IN_AUDIENCE_CONNECT) ConnectToMatch();
        else if (pinID == PIN_IN_AUDIENCE_START) StartWatchedBattle();
        if (!IsStart(pinID) || Enabled) return;
        Enabled = true;
        CriticalSection.Enter(CriticalSections.SceneChange);
        if (mResume)
        {
            ResumeQuest();
            return;
        }
        if (!string.IsNullOrEmpty(QuestID)) (GlobalVars.SelectedQuestID, GlobalVars.SelectedFriendID) = (QuestID, "");
        mStartingQuest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        if (PlayOffline || Network.Mode == Network.EConnectMode.Offline) StartTask(StartScene(null));
        else LoadQuestStart();
    }

    public override void OnBack()
    {
        CriticalSection.Leave(CriticalSections.SceneChange);
        base.OnBack();
    }

    public override void OnFailed()
    {
        CriticalSection.Leave(CriticalSections.SceneChange);
        base.OnFailed();
    }

    protected internal override void OnNotice()
    {
        CriticalSection.Leave(CriticalSections.SceneChange);
        base.OnNotice();
    }

    // A second activation is ignored while a start runs, but its mode counts.
    private void SetMode(int pinID)
    {
        mResume = pinID == PIN_IN_RESUME;
        Hub.AudienceMode = false;
        Hub.IsMultiPlay = pinID is PIN_IN_LOAD_MULTI_PLAY or PIN_IN_LOAD_MULTI_TOWER or PIN_IN_LOAD_VERSUS or PIN_IN_LOAD_RANK_MATCH;
        Hub.IsMultiVersus = pinID is PIN_IN_LOAD_VERSUS or PIN_IN_LOAD_RANK_MATCH;
        Hub.IsRankMatch = pinID is PIN_IN_LOAD_RANK_MATCH or PIN_IN_LOAD_RANK_MATCH_NPC;
        Hub.IsVSCpuBattle = pinID is PIN_IN_LOAD_VERSUS_CPU or PIN_IN_LOAD_RANK_MATCH_NPC;
    }

    private static bool IsStart(int pinID) => pinID is PIN_IN_RESUME or PIN_IN_LOAD or PIN_IN_LOAD_MULTI_PLAY or PIN_IN_LOAD_MULTI_TOWER or PIN_IN_LOAD_VERSUS
        or PIN_IN_LOAD_VERSUS_CPU or PIN_IN_LOAD_RANK_MATCH or PIN_IN_LOAD_RANK_MATCH_NPC or PIN_IN_LOAD_RAID_BOSS or PIN_IN_LOAD_ORDEAL
        or PIN_IN_LOAD_GENESIS_BOSS or PIN_IN_LOAD_ADVANCE_BOSS or PIN_IN_LOAD_GUILD_RAID or PIN_IN_LOAD_GVG or PIN_IN_LOAD_WORLD_RAID;

    /// <summary>Ends a start that got nowhere.</summary>
    protected void GiveUp(int pin)
    {
        CriticalSection.Leave(CriticalSections.SceneChange);
        Finish(pin);
    }
}

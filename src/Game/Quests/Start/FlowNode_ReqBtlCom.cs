namespace VIDA;

/// <summary>Fetches the player's progress in quests, and with it which events are open.</summary>
[NodeType("System/ReqBtlCom/ReqBtlCom")]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_RESET_TO_TITLE, "Reset to Title", PinTypes.Output, 11)]
[Pin(PIN_OUT_GENESIS_OUT_OF_PERIOD, "GenesisOutOfPeriod", PinTypes.Output, 12)]
[Pin(PIN_OUT_ADVANCE_NOT_OPEN, "AdvanceNotOpen", PinTypes.Output, 13)]
[Pin(PIN_OUT_DRAGONGOD_NOT_OPEN, "PointQuestNotOpen", PinTypes.Output, 14)]
public class FlowNode_ReqBtlCom : RequestNode<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>
{
    public const int PIN_IN_START = 100, PIN_OUT_SUCCESS = 1, PIN_OUT_RESET_TO_TITLE = 2;
    public const int PIN_OUT_GENESIS_OUT_OF_PERIOD = 3;
    public const int PIN_OUT_ADVANCE_NOT_OPEN = 4;
    public const int PIN_OUT_DRAGONGOD_NOT_OPEN = 5;

    public bool FastRefresh;
    public bool GetTowerProgress;
    public bool GetGenesisProgress;
    public bool GetAdvanceProgress;
    public bool GetPointQuestProgress;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    protected override WebAPI Ask()
    {
        bool power = GlobalVars.ReqEventPageListType == GlobalVars.EventQuestListType.CombatPowerQuest;
        return new ReqBtlCom(ResponseCallback, FastRefresh, GetTowerProgress, GetGenesisProgress, GetAdvanceProgress, power, GetPointQuestProgress);
    }

    protected override Action On(Network.EErrCode code) => code switch
    {
        Network.EErrCode.Advance_KeyClose or Network.EErrCode.Advance_NotOpen => Leave(PIN_OUT_ADVANCE_NOT_OPEN),
        Network.EErrCode.Genesis_OutOfPeriod => Leave(PIN_OUT_GENESIS_OUT_OF_PERIOD),
        Network.EErrCode.NOT_OPEN_DRAGONGOD => Leave(PIN_OUT_DRAGONGOD_NOT_OPEN),
        _ => Refuse,
    };

    protected override void Take(JSON_ReqBtlComResponse json)
    {
        var hub = Hub;
        hub.Player.SetQuestListDirty();
        hub.ResetJigenQuests(GetGenesisProgress, GetAdvanceProgress, GetPointQuestProgress);
        hub.Deserialize(json.quests);
        hub.Deserialize(json.towers);
        GenesisManager.SetStarMissionInfo(json.genesis_stars);
        AdvanceManager.SetStarMissionInfo(json.advance_stars);
        foreach (var count in json.areas ?? []) hub.Deserialize(count);
        hub.Player.Deserialize(json.story_ex_challenge);
        hub.Deserialize(json.combat_powers);
        GlobalVars.IsNeedRequestBtlCom.Set(false);
        if (json.elem_ex_quests is { } elements) hub.Deserialize(elements);
    }

    public class JSON_ReqBtlComResponse
    {
        public JSON_QuestProgress[] quests;
        public JSON_ReqTowerResuponse.Json_TowerProg[] towers;
        public ReqBtlCom.GenesisStar[] genesis_stars;
        public ReqBtlCom.AdvanceStar[] advance_stars;
        public JSON_ChapterCount[] areas;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public JSON_QuestCombatPowers combat_powers;
        public JSON_ExtraQuestClearElementProgress[] elem_ex_quests;
    }
}

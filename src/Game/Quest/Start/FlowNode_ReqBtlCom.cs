/*
 * Asks the server for quest progress and spreads the answer over the game's shared state.
 * OnActivate builds the request from the node's flags, OnSuccess sorts errors from answers, and
 * Apply writes the data to GameManager, the player and MapEvents. Offline the node succeeds at
 * once and changes nothing. Errors about closed events have output pins of their own, while others
 * go to the retry path.
 */
namespace VIDA;

/// <summary>Fetches the player's progress in quests, and with it which events are open.</summary>
[NodeType("System/ReqBtlCom/ReqBtlCom")]
[Pin(100, "Start", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output, 10)]
[Pin(2, "Reset to Title", PinTypes.Output, 11)]
[Pin(PIN_OUT_GENESIS_OUT_OF_PERIOD, "GenesisOutOfPeriod", PinTypes.Output, 12)]
[Pin(PIN_OUT_ADVANCE_NOT_OPEN, "AdvanceNotOpen", PinTypes.Output, 13)]
[Pin(PIN_OUT_DRAGONGOD_NOT_OPEN, "PointQuestNotOpen", PinTypes.Output, 14)]
public class FlowNode_ReqBtlCom : FlowNode_Network
{
    public const int PIN_OUT_GENESIS_OUT_OF_PERIOD = 3;
    public const int PIN_OUT_ADVANCE_NOT_OPEN = 4;
    public const int PIN_OUT_DRAGONGOD_NOT_OPEN = 5;

    public bool FastRefresh;
    public bool GetTowerProgress;
    /// <summary>
    /// This flag and the two below are used twice: they widen the request, and they tell Apply
    /// which progress to reset.
    /// </summary>
    public bool GetGenesisProgress;
    public bool GetAdvanceProgress;
    public bool GetPointQuestProgress;

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Finish(1);
            return;
        }
        bool power = GlobalVars.ReqEventPageListType == GlobalVars.EventQuestListType.CombatPowerQuest;
        ExecRequest(new ReqBtlCom(ResponseCallback, FastRefresh, GetTowerProgress, GetGenesisProgress, GetAdvanceProgress, power, GetPointQuestProgress));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            // OnRetryPinIndex serves as the mark for "no pin of its own". An Advance_KeyClose, for
            // example, gives pin 4, while an unlisted code gives the mark and ends in OnRetry.
            int pin = Network.ErrCode switch
            {
                Network.EErrCode.Advance_KeyClose or Network.EErrCode.Advance_NotOpen => PIN_OUT_ADVANCE_NOT_OPEN,
                Network.EErrCode.Genesis_OutOfPeriod => PIN_OUT_GENESIS_OUT_OF_PERIOD,
                Network.EErrCode.NOT_OPEN_DRAGONGOD => PIN_OUT_DRAGONGOD_NOT_OPEN,
                _ => OnRetryPinIndex,
            };
            if (pin == OnRetryPinIndex)
            {
                OnRetry();
                return;
            }
            // The call and its error are cleared before leaving, since the flow goes on from here
            // instead of retrying.
            Network.RemoveAPI();
            Network.ResetError();
            Finish(pin);
            return;
        }
        var json = ReadBody<JSON_ReqBtlComResponse>(www);
        Network.RemoveAPI();
        // A missing body counts as an answer with all fields null, so Apply has to cope with
        // nulls.
        Apply(json ?? new JSON_ReqBtlComResponse());
        Finish(1);
    }

    private void Apply(JSON_ReqBtlComResponse json)
    {
        var hub = GameManager.Instance;
        hub.Player.SetQuestListDirty();
        // Runs before the quests are read, so that the reset can't wipe the progress that has just
        // arrived.
        hub.ResetJigenQuests(GetGenesisProgress, GetAdvanceProgress, GetPointQuestProgress);
        hub.Deserialize(json.quests);
        hub.Deserialize(json.towers);
        MapEvents.SetStarMissionInfo(json.genesis_stars, json.advance_stars);
        // Areas that the game doesn't know are skipped, and a missing list counts as empty.
        foreach (var count in json.areas ?? [])
            if (hub.FindArea(count.i) is { } area) area.challengeCount = count.num;
        hub.Player.Deserialize(json.story_ex_challenge);
        hub.Deserialize(json.combat_powers);
        GlobalVars.IsNeedRequestBtlCom.Set(false);
        // A missing list keeps the old element progress, whereas an empty one clears it.
        if (json.elem_ex_quests is not { } elements) return;
        hub.mExQuestClearElementProgress.Clear();
        foreach (var source in elements)
        {
            var progress = new ExtraQuestClearElementProgress();
            // Only rows that Deserialize accepts are added.
            if (progress.Deserialize(source)) hub.mExQuestClearElementProgress.Add(progress);
        }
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

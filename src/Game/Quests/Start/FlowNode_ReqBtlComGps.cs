namespace VIDA;

/// <summary>Finds out which quests of places can be played here.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComGps")]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_IN_START_MULTI, "StartMulti", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_RESET_TO_TITLE, "Reset to Title", PinTypes.Output, 11)]
[Pin(PIN_OUT_NO_QUESTS, "エリアクエスト無し", PinTypes.Output, 12)]
public class FlowNode_ReqBtlComGps : RequestNode<FlowNode_ReqBtlComGps.JSON_ReqBtlComGpsResponse>
{
    public const int PIN_IN_START = 100, PIN_IN_START_MULTI = 200, PIN_OUT_SUCCESS = 1, PIN_OUT_RESET_TO_TITLE = 2, PIN_OUT_NO_QUESTS = 3;

    public override void OnActivate(int pinID)
    {
        if (IsOffline) Finish(PIN_OUT_NO_QUESTS);
        else Send(() => new ReqBtlComGps(ResponseCallback, GlobalVars.Location, pinID == PIN_IN_START_MULTI), PIN_OUT_SUCCESS);
    }

    protected override void Take(JSON_ReqBtlComGpsResponse body)
    {
        foreach (var quest in Hub.mQuests) quest.gps_enable = false;
        foreach (var here in body.quests ?? [])
            if (Hub.FindQuest(here.i) is { } quest && (quest.IsGps || quest.type == QuestTypes.MultiGps)) quest.gps_enable = true;
        if (body.quests is not { Length: > 0 }) Outcome = PIN_OUT_NO_QUESTS;
    }

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.NotGpsQuest ? Leave(PIN_OUT_NO_QUESTS) : Refuse;

    public class JSON_ReqBtlComGpsResponse
    {
        public JSON_QuestProgress[] quests;
    }
}

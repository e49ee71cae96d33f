namespace VIDA;

/// <summary>Finds out which quests of places can be played here.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComGps")]
[Pin(100, "Start", PinTypes.Input)]
[Pin(200, "StartMulti", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output, 10)]
[Pin(2, "Reset to Title", PinTypes.Output, 11)]
[Pin(3, "エリアクエスト無し", PinTypes.Output, 12)]
public class FlowNode_ReqBtlComGps : RequestNode<FlowNode_ReqBtlComGps.JSON_ReqBtlComGpsResponse>
{
    public override void OnActivate(int pinID)
    {
        if (IsOffline) Finish(3);
        else Send(() => new ReqBtlComGps(ResponseCallback, GlobalVars.Location, pinID == 200), 1);
    }

    protected override void Take(JSON_ReqBtlComGpsResponse body)
    {
        foreach (var quest in Hub.mQuests) quest.gps_enable = false;
        foreach (var here in body.quests ?? [])
            if (Hub.FindQuest(here.i) is { } quest && (quest.IsGps || quest.type == QuestTypes.MultiGps)) quest.gps_enable = true;
        if (body.quests is not { Length: > 0 }) Outcome = 3;
    }

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.NotGpsQuest ? Leave(3) : Refuse;

    public class JSON_ReqBtlComGpsResponse
    {
        public JSON_QuestProgress[] quests;
    }
}

/*
 * Sends the player's location to the server and marks the quests it names as playable here. Input
 * 200 asks for the multiplayer kind, 100 for the other. Offline the node leaves through pin 3, as
 * it does when no quest is found.
 */
namespace VIDA;

/// <summary>Finds out which quests of places can be played here.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComGps")]
[Pin(100, "Start", PinTypes.Input)]
[Pin(200, "StartMulti", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output, 10)]
[Pin(2, "Reset to Title", PinTypes.Output, 11)]
[Pin(3, "エリアクエスト無し", PinTypes.Output, 12)]
public class FlowNode_ReqBtlComGps : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID is not (100 or 200)) return;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Finish(3);
            return;
        }
        ExecRequest(new ReqBtlComGps(ResponseCallback, GlobalVars.Location, pinID == 200));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // NotGpsQuest is let through, because it is an answer to the question and not a failure to
        // retry.
        if (Network.IsError && Network.ErrCode != Network.EErrCode.NotGpsQuest)
        {
            OnRetry();
            return;
        }
        var found = ReadBody<JSON_ReqBtlComGpsResponse>(www)?.quests ?? [];
        Network.RemoveAPI();
        if (Network.IsError) Network.ResetError();
        else foreach (var quest in GameManager.Instance.mQuests) quest.gps_enable = false;
        // Ids that are unknown, or that belong to quests not tied to places, are passed over.
        foreach (var here in found)
            if (GameManager.Instance.FindQuest(here.i) is { } quest && (quest.IsGps || quest.type == QuestTypes.MultiGps)) quest.gps_enable = true;
        // Goes by how many quests the server named, not by how many were marked.
        Finish(found.Length > 0 ? 1 : 3);
    }

    public class JSON_ReqBtlComGpsResponse
    {
        public JSON_QuestProgress[] quests;
    }
}

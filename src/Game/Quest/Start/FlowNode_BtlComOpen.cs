/*
 * Asks the server to open the selected chapter and takes in the items and quests it sends back.
 * OnActivate sends the request, OnSuccess reads the answer, and the node leaves through 100 or
 * 101. Offline it reports success at once without a request.
 */
namespace VIDA;

/// <summary>Opens the chosen chapter with its key.</summary>
[NodeType("System/ReqBtlCom/ReqBtlComOpen")]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output, 10)]
[Pin(101, "Failed", PinTypes.Output, 11)]
public class FlowNode_BtlComOpen : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        Enabled = false;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            ActivateOutputLinks(100);
            return;
        }
        ExecRequest(new ReqBtlComOpen(GlobalVars.SelectedChapter.Get() ?? "", ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // A server error goes to the retry path, and the body is left unread.
        if (Network.IsError)
        {
            OnRetry();
            return;
        }
        var json = ReadBody<JSON_BtlComOpenResponse>(www);
        Network.RemoveAPI();
        try
        {
            // A missing body throws here, inside the try, and so ends on pin 101.
            GameManager.Instance.Deserialize(json!.items);
            GameManager.Instance.Deserialize(json.quests);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            Finish(101);
            return;
        }
        Finish(100);
    }

    public class JSON_BtlComOpenResponse
    {
        public Json_Item[] items;
        public JSON_QuestProgress[] quests;
    }
}

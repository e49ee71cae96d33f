/*
 * Sends the history request on pin 0 and hands the log of the answer to the window. No error has a
 * pin of its own here, so IsRefused offers each to be tried again.
 */
namespace VIDA;

/// <summary>Fetches the last summon for the window beside this node.</summary>
[NodeType("Network/GachaHistory", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqGachaHistory : FlowNode_GachaRequest
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 0) Send(new ReqGachaHistory(ResponseCallback));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsRefused()) return;
        var body = ReadBody<Json_GachaHistory>(www);
        Network.RemoveAPI();
        // Without a body the window gets a null log, and pin 1 still follows.
        this.Get<GachaHistoryWindow>()?.SetGachaHistoryData(body?.log);
        Finish(1);
    }
}

using Jx;

namespace VIDA;

/// <summary>Asks the server which features are switched off.</summary>
[NodeType("System/ReqBlockFeature", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqBlockFeature : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Network.Mode == Network.EConnectMode.Offline)
        {
            Success();
            return;
        }
        ExecRequest(new ReqBlockFeatureParam(ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (Network.IsError)
        {
            OnRetry();
            return;
        }
        var answer = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<JSON_BlockFeatureParamResponse>>(www.text!);
        new BlockFeatureParamResponse().Deserialize(answer?.body);
        Network.RemoveAPI();
        Success();
    }

    private void Success()
    {
        Enabled = false;
        ActivateOutputLinks(1);
    }
}

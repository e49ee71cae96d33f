using Jx;

namespace VIDA;

/// <summary>Asks the server which features are switched off.</summary>
[NodeType("System/ReqBlockFeature", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(2, "Failure", PinTypes.Output, 2)]
public class FlowNode_ReqBlockFeature : RequestNode<JSON_BlockFeatureParamResponse>
{
    protected override WebAPI Ask() => new ReqBlockFeatureParam(ResponseCallback);

    protected override void Take(JSON_BlockFeatureParamResponse body) => new BlockFeatureParamResponse().Deserialize(body);
}

namespace VIDA;

/// <summary>Fetches the last summon for the window beside this node.</summary>
[NodeType("Network/GachaHistory", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqGachaHistory : RequestNode<Json_GachaHistory>
{
    protected override WebAPI Ask() => new ReqGachaHistory();

    protected override void Take(Json_GachaHistory body) => this.Get<GachaHistoryWindow>()?.SetGachaHistoryData(body.log);
}

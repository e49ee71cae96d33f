using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/DrawStatus", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(200, "BOXが存在しない", PinTypes.Output)]
[Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxDrawStatus : FlowNode_ReqBox<ReqBoxDrawStatus.Response>
{
    public BoxGachaDrawStatusWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxDrawStatus(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxDrawStatus.Response body) => Window.List.DeserializeLineupList(body, is_lineup: false);
}

using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/DrawStatus", DefaultNodeColor)]
[Pin(InRequest, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(NoBox, "BOXが存在しない", PinTypes.Output)]
[Pin(OutOfPeriod, "開催期間外", PinTypes.Output), Pin(Closed, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxDrawStatus : FlowNode_ReqBox<ReqBoxDrawStatus.Response>
{
    public const int InRequest = 0, NoBox = 200, OutOfPeriod = 201, Closed = 202;

    public BoxGachaDrawStatusWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == InRequest ? new ReqBoxDrawStatus(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxDrawStatus.Response body) => Window.List.DeserializeLineupList(body, is_lineup: false);
}

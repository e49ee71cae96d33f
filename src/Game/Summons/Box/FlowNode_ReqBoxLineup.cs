using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Lineup", DefaultNodeColor)]
[Pin(InRequest, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(NoBox, "BOXが存在しない", PinTypes.Output)]
[Pin(OutOfPeriod, "開催期間外", PinTypes.Output), Pin(Closed, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxLineup : FlowNode_ReqBox<ReqBoxLineup.Response>
{
    public const int InRequest = 0, NoBox = 200, OutOfPeriod = 201, Closed = 202;

    public BoxGachaLineupWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == InRequest ? new ReqBoxLineup(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxLineup.Response body) => Window.DeserializeAllLineup(body);
}

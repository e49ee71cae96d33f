using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Lineup", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(200, "BOXが存在しない", PinTypes.Output)]
[Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxLineup : FlowNode_ReqBox<ReqBoxLineup.Response>
{
    public BoxGachaLineupWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxLineup(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxLineup.Response body) => Window.DeserializeAllLineup(body);
}

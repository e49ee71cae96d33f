using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Status", DefaultNodeColor)]
[Pin(InRequest, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(NoBox, "BOXが存在しない", PinTypes.Output)]
[Pin(OutOfPeriod, "開催期間外", PinTypes.Output), Pin(Closed, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxStatus : FlowNode_ReqBox<ReqBoxStatus.Response>
{
    public const int InRequest = 0, NoBox = 200, OutOfPeriod = 201, Closed = 202;

    /// <summary>Empty for the box of the event whose map is open.</summary>
    public string BoxIname = "";

    protected override WebAPI? Request(int pinID) =>
        pinID == InRequest ? new ReqBoxStatus(BoxIname != "" ? BoxIname : MapEvents.Shown?.BoxIname ?? "", ResponseCallback) : null;

    protected override void Take(ReqBoxStatus.Response body) => (BoxGachaManager.CurrentBoxGachaStatus = new()).Deserialize(body);
}

using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Status", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(200, "BOXが存在しない", PinTypes.Output)]
[Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxStatus : FlowNode_ReqBox<ReqBoxStatus.Response>
{
    /// <summary>Empty for the box of the event whose map is open.</summary>
    public string BoxIname = "";

    protected override WebAPI? Request(int pinID) =>
        pinID == 0 ? new ReqBoxStatus(BoxIname != "" ? BoxIname : MapEvents.Shown?.BoxIname ?? "", ResponseCallback) : null;

    protected override void Take(ReqBoxStatus.Response body) => (BoxGachaManager.CurrentBoxGachaStatus = new()).Deserialize(body);
}

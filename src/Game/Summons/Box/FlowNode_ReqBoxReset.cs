using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Reset", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(200, "BOXが存在しない", PinTypes.Output)]
[Pin(201, "リセット条件未達成", PinTypes.Output), Pin(202, "開催期間外", PinTypes.Output)]
[Pin(203, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxReset() : FlowNode_ReqBox<ReqBoxReset.Response>(EErrCode.BoxGacha_NotResetBox)
{
    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxReset(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxReset.Response body) => Status.Deserialize(body);
}

using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Reset", DefaultNodeColor)]
[Pin(InRequest, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(NoBox, "BOXが存在しない", PinTypes.Output)]
[Pin(NotYet, "リセット条件未達成", PinTypes.Output), Pin(OutOfPeriod, "開催期間外", PinTypes.Output)]
[Pin(Closed, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxReset() : FlowNode_ReqBox<ReqBoxReset.Response>(EErrCode.BoxGacha_NotResetBox)
{
    public const int InRequest = 0, NoBox = 200, NotYet = 201, OutOfPeriod = 202, Closed = 203;

    protected override WebAPI? Request(int pinID) => pinID == InRequest ? new ReqBoxReset(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxReset.Response body) => Status.Deserialize(body);
}

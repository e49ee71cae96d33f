using static VIDA.Showing;
using static VIDA.Network;

namespace VIDA;

[NodeType("Gacha/Box/Exec", DefaultNodeColor)]
[Pin(InSingle, "IN 単発交換リクエスト", PinTypes.Input), Pin(InMulti, "IN N回交換リクエスト", PinTypes.Input)]
[Pin(Success, "OT Success", PinTypes.Output), Pin(NoBox, "OT BOXが存在しない", PinTypes.Output)]
[Pin(CostShort, "OT コスト不足", PinTypes.Output), Pin(BoxEmpty, "OT BOXが空", PinTypes.Output)]
[Pin(OutOfPeriod, "OT 開催期間外", PinTypes.Output), Pin(Closed, "OT キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxExec() : FlowNode_ReqBox<ReqBoxExec.Response>(EErrCode.BoxGacha_CostShort, EErrCode.BoxGacha_RemainShort)
{
    public const int InSingle = 0, InMulti = 1, NoBox = 200, CostShort = 201, BoxEmpty = 202, OutOfPeriod = 203, Closed = 204;

    protected override WebAPI? Request(int pinID) => pinID switch { InSingle => 1, InMulti => Status.LastSelectedValue, _ => 0 } is > 0 and var count && Status.Iname != ""
        ? new ReqBoxExec(Status.Iname, count, ResponseCallback) : null;

    protected override void Take(ReqBoxExec.Response body)
    {
        Receive(new() { player = body.player, items = body.items, units = body.units, artifacts = body.artifacts! }, body.trophyprogs, body.bingoprogs);
        Status.Deserialize(body);
        if (Status.Drops.Exists(static drop => drop.conceptcard != null)) PlayerNow.OnDirtyConceptCardData();
    }
}

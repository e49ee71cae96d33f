/*
 * Asks the server about prize boxes: their status, prizes, what is left, resets and draws.
 * Activation has Request build the call; an answer goes to Take, and an error code goes to On,
 * which turns it into an output pin or a retry. The nodes share
 * BoxGachaManager.CurrentBoxGachaStatus: the status node replaces it, reset and draw update it,
 * and all but the status node take the box's name from it. The status node must therefore run
 * before the others.
 */
using static VIDA.Showing;
using static VIDA.Network;

namespace VIDA;

/// <summary>A request about a box of prizes. Its refusals leave by pins in a row: no such box, its own ones, out of period, closed.</summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(Success, "Success", PinTypes.Output)]
[Pin(FirstRefusal, "BOXが存在しない", PinTypes.Output)]
public abstract class FlowNode_ReqBox<TBody>(params EErrCode[] own) : RequestNode<TBody> where TBody : class, new()
{
    public const int Success = 100, FirstRefusal = 200;

    /// <summary>
    /// Makes an empty status if there is none yet, so the nodes can read and fill it without a null
    /// check.
    /// </summary>
    protected static BoxGachaManager.BoxGachaStatus Status => BoxGachaManager.CurrentBoxGachaStatus ??= new();

    public override void OnActivate(int pinID) => Send(() => Request(pinID), Success);

    /// <summary>What the rewards of either game of the fair change for the player.</summary>
    internal static void Receive(Json_PlayerDataAll gains, JSON_TrophyProgress[]? trophies, JSON_TrophyProgress[]? bingo)
    {
        GrowthAnswer.Apply(gains);
        // Marked as a difference, since these are gains and not the whole collection; skipped when
        // the answer has none.
        if (gains.artifacts != null) GameManager.Instance.Deserialize(gains.artifacts, differenceUpdate: true);
        PlayerNow.TrophyData.OverwriteTrophyProgress(trophies);
        PlayerNow.TrophyData.OverwriteTrophyProgress(bingo);
    }

    /// <summary>
    /// Null when the pin or the present status gives nothing to ask for.
    /// </summary>
    protected abstract WebAPI? Request(int pinID);

    protected override Action On(EErrCode code)
    {
        // The place in this row gives the pin, so own codes push the last two back. With none, out
        // of period is 201 and closed 202; with the two of FlowNode_ReqBoxExec they are 203 and
        // 204. The Pin attributes of each node must follow the same order.
        EErrCode[] refusals = [EErrCode.BoxGacha_NotExistBox, .. own, EErrCode.Genesis_OutOfPeriod, EErrCode.Advance_KeyClose];
        // Not open yet shares the pin of out of period. A code outside the row gives -1 and is
        // retried.
        int index = Array.IndexOf(refusals, code == EErrCode.Advance_NotOpen ? EErrCode.Genesis_OutOfPeriod : code);
        return index >= 0 ? Leave(FirstRefusal + index) : OnRetry;
    }
}

[NodeType("Gacha/Box/Status", DefaultNodeColor), Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxStatus : FlowNode_ReqBox<ReqBoxStatus.Response>
{
    /// <summary>Empty for the box of the event whose map is open.</summary>
    public string BoxIname = "";

    /// <summary>
    /// A set name wins; otherwise the shown event's box is asked for, or an empty name if no event
    /// is shown.
    /// </summary>
    protected override WebAPI? Request(int pinID) =>
        pinID == 0 ? new ReqBoxStatus(BoxIname != "" ? BoxIname : MapEvents.Shown?.BoxIname ?? "", ResponseCallback) : null;

    /// <summary>
    /// Starts from a new status, so nothing of a former box stays; reset and draw fill the existing
    /// one instead.
    /// </summary>
    protected override void Take(ReqBoxStatus.Response body) => (BoxGachaManager.CurrentBoxGachaStatus = new()).Deserialize(body);
}

[NodeType("Gacha/Box/Lineup", DefaultNodeColor), Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxLineup : FlowNode_ReqBox<ReqBoxLineup.Response>
{
    public BoxGachaLineupWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxLineup(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxLineup.Response body) => Window.DeserializeAllLineup(body);
}

[NodeType("Gacha/Box/DrawStatus", DefaultNodeColor), Pin(201, "開催期間外", PinTypes.Output), Pin(202, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxDrawStatus : FlowNode_ReqBox<ReqBoxDrawStatus.Response>
{
    public BoxGachaDrawStatusWindow Window;

    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxDrawStatus(Status.Iname, ResponseCallback) : null;

    /// <summary>
    /// With is_lineup false the rows show what is left out of the total, and mark prizes that have
    /// run out.
    /// </summary>
    protected override void Take(ReqBoxDrawStatus.Response body) => Window.List.DeserializeLineupList(body, is_lineup: false);
}

[NodeType("Gacha/Box/Reset", DefaultNodeColor), Pin(201, "リセット条件未達成", PinTypes.Output)]
[Pin(202, "開催期間外", PinTypes.Output), Pin(203, "キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxReset() : FlowNode_ReqBox<ReqBoxReset.Response>(EErrCode.BoxGacha_NotResetBox)
{
    protected override WebAPI? Request(int pinID) => pinID == 0 ? new ReqBoxReset(Status.Iname, ResponseCallback) : null;

    protected override void Take(ReqBoxReset.Response body) => Status.Deserialize(body);
}

[NodeType("Gacha/Box/Exec", DefaultNodeColor), Pin(1, "IN N回交換リクエスト", PinTypes.Input)]
[Pin(201, "OT コスト不足", PinTypes.Output), Pin(202, "OT BOXが空", PinTypes.Output)]
[Pin(203, "OT 開催期間外", PinTypes.Output), Pin(204, "OT キーイベントが閉じられている", PinTypes.Output)]
public class FlowNode_ReqBoxExec() : FlowNode_ReqBox<ReqBoxExec.Response>(EErrCode.BoxGacha_CostShort, EErrCode.BoxGacha_RemainShort)
{
    /// <summary>
    /// Pin 0 draws once, pin 1 as often as GachaCostSelector last stored, say 7. Other pins, a
    /// count below 1 or a box without a name give no request.
    /// </summary>
    protected override WebAPI? Request(int pinID) => pinID switch { 0 => 1, 1 => Status.LastSelectedValue, _ => 0 } is > 0 and var count && Status.Iname != ""
        ? new ReqBoxExec(Status.Iname, count, ResponseCallback) : null;

    protected override void Take(ReqBoxExec.Response body)
    {
        Receive(new() { player = body.player, items = body.items, units = body.units, artifacts = body.artifacts! }, body.trophyprogs, body.bingoprogs);
        Status.Deserialize(body);
        // Must follow Deserialize, so that the drops of this draw are the ones looked at.
        if (Status.Drops.Exists(static drop => drop.conceptcard != null)) PlayerNow.OnDirtyConceptCardData();
    }
}

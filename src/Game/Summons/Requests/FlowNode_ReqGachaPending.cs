/*
 * Fetches the pending summon and either shows it again or has it kept at once. Take rebuilds
 * GachaResultData from the reply and sets over, and Done acts on it: with null it downloads the
 * assets and leaves through the success pin, otherwise it explains why and hands the summon to
 * FlowNode_ExecGacha2 on the same object. In that second case this node fires no pin of its own.
 */
using System.Collections;

namespace VIDA;

/// <summary>Brings back a result that the player has not kept yet. Where it can't be drawn again any more, it is kept now.</summary>
[NodeType("Gacha/ReqGachaPending", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request(リクエスト)", PinTypes.Input, PIN_IN_REQUEST)]
[Pin(PIN_IN_REQUEST_FORCE, "Request2(リクエスト2)", PinTypes.Input, PIN_IN_REQUEST_FORCE)]
[Pin(PIN_OT_SUCCESS, "Success(リクエスト成功)", PinTypes.Output, PIN_OT_SUCCESS)]
[Pin(PIN_OT_FAILUED, "Failued(リクエスト失敗)", PinTypes.Output, PIN_OT_FAILUED)]
[Pin(PIN_OT_NO_PENDING, "NoPending(保留中の引き直し召喚がない)", PinTypes.Output, PIN_OT_NO_PENDING)]
public class FlowNode_ReqGachaPending : RequestNode<Json_PendingGachaResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_IN_REQUEST_FORCE = 1, PIN_OT_SUCCESS = 10, PIN_OT_FAILUED = 11, PIN_OT_NO_PENDING = 12;

    private List<GachaDropData> drops = [];
    private string gname = "";

    /// <summary>Why it can't be drawn again; a text key.</summary>
    private string? over;

    public override void OnActivate(int pinID) => Send(Ask, PIN_OT_SUCCESS);

    protected override WebAPI Ask() => new ReqGachaPending(ResponseCallback);

    protected override void Take(Json_PendingGachaResponse body)
    {
        // A null body, add or gacha means that nothing is pending.
        if (body is not { add: not null, gacha: { } gacha })
        {
            FlowNode_Variable.Set(GachaResultData.PendingVariable, "");
            Outcome = PIN_OT_NO_PENDING;
            return;
        }
        (drops, gname) = (GachaDropData.ReadAll(body.add), gacha.gname);
        if (drops.Exists(static drop => drop.conceptcard is not null)) Player.OnDirtyConceptCardData();
        int rest = Math.Max(body.rest, 0);
        GlobalVars.LocalSummonCoin = Player.GetItemAmount(GachaWindow.SummonCoinItem); // they come once the result is kept
        GachaResultData.Init(drops, GachaDropData.ReadAll(body.add_mail), null, null, new() { iname = gname }, false, rest > 0 ? 1 : 0, rest, body.enough);
        // With rest 2 before gacha.time_end it is null; with rest 2 after it, the period text;
        // with rest 0 the limit text, whatever the time. The tutorial gives null in any case.
        over = Hub.IsTutorial || rest > 0 && Network.GetServerTime() < gacha.time_end ? null
            : rest < 1 ? "sys.GACHA_REDRAW_CAUTION_LIMIT_UPPER" : "sys.GACHA_REDRAW_CAUTION_OUTOF_PERIOD";
    }

    protected override void Done(int pin)
    {
        // Take may have set another outcome, such as 12, and then over and drops are not from this
        // reply.
        if (pin != PIN_OT_SUCCESS) base.Done(pin);
        else if (over is null) StartTask(AsyncGachaResultData(drops));
        else
        {
            Enabled = false;
            UIUtility.SystemMessage(LocalizedText.Get(over), _ => ExecGacha(gname), systemModal: true);
        }
    }

    private void ExecGacha(string iname) => this.Get<FlowNode_ExecGacha2>()?.OnExecGachaDecision(new GachaRequestParam(iname));

    private IEnumerator AsyncGachaResultData(List<GachaDropData> drops)
    {
        yield return GachaDownloads.Of(drops);
        Finish(PIN_OT_SUCCESS);
    }
}

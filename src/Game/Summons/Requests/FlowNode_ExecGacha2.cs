/*
 * Sends a summon, or the decision to keep one, to the server and turns the reply into an output
 * pin. OnExecGacha and OnExecGachaDecision set API before they send, because the request, the
 * error table and the ending read it. Take stores the reply in answer, drops and the shared
 * GachaResultData; Done then counts the summon, and Success picks the pin. A draw downloads its
 * assets before Success, while a decision goes there directly.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

/// <summary>Summons once, or keeps a result that could have been drawn again. The screens call it; its inputs do nothing.</summary>
[NodeType("System/Gacha/ExecGacha2", DefaultNodeColor)]
[Pin(10, "Single Gacha", PinTypes.Input, 10)]
[Pin(20, "Multi Gacha", PinTypes.Input, 20)]
[Pin(30, "Free Gacha", PinTypes.Input, 30)]
[Pin(40, "Comp Gacha", PinTypes.Input, 40)]
[Pin(Shown, "Success", PinTypes.Output, Shown)]
[Pin(Failure, "Failed", PinTypes.Output, Failure)]
[Pin(GoldShort, "ゼニー不足", PinTypes.Output, GoldShort)]
[Pin(CoinShort, "輝晶石不足", PinTypes.Output, CoinShort)]
[Pin(PaidCoinShort, "有償輝晶石不足", PinTypes.Output, PaidCoinShort)]
[Pin(PaidGachaLimitOver, "有償召喚リセット待ち", PinTypes.Output, PaidGachaLimitOver)]
[Pin(Decided, "Success(引き直し召喚確定)", PinTypes.Output, Decided)]
[Pin(OutofPeriod, "Error(引き直し召喚の期間外実行)", PinTypes.Output, OutofPeriod)]
[Pin(ShownSimply, "Success(簡易演出使用)", PinTypes.Output, ShownSimply)]
[Pin(NoPickup, "NoGachaPickup", PinTypes.Output, NoPickup)]
[Pin(ItemExpired, "アイテムの有効期限切れ", PinTypes.Output, ItemExpired)]
[Pin(DecidedAndTakenApart, "Success(引き直し召喚確定_想札分解済)", PinTypes.Output, DecidedAndTakenApart)]
public class FlowNode_ExecGacha2 : RequestNode<Json_GachaResult>
{
    public const int Shown = 4, Failure = 5, GoldShort = 6, CoinShort = 7, PaidCoinShort = 8, PaidGachaLimitOver = 9, Decided = 11;
    public const int OutofPeriod = 12, ShownSimply = 13, NoPickup = 14, ItemExpired = 15, DecidedAndTakenApart = 50;

    /// <summary>
    /// Keeps the type of the last draw that passed the price check, so that a later decision is
    /// counted under it; Rare until then.
    /// </summary>
    private GachaTypes mCurrentGachaType = GachaTypes.Rare;
    private bool mUseOneMore, mSimpleAnim;
    private GachaRequestParam? mLastKnownRequest;
    private Json_GachaResult answer = new();
    private List<GachaDropData> drops = [];
    private ExecType API;

    public enum ExecType : byte
    {
        NONE = 0,
        DEFAULT = 1,
        DECISION = 2,
        SKIP = 3,
    }

    public override void OnActivate(int pinID)
    {
    }

    public void OnExecGacha(GachaRequestParam? request)
    {
        if (Enabled) return; // a second press must not pay twice
        if (request is null)
        {
            Finish(Failure);
            return;
        }
        (mUseOneMore, mSimpleAnim) = (request.IsUseOneMore, request.IsSimpleAnim);
        // Without a GachaManager the pattern fails and the draw runs as DEFAULT, so a missing
        // manager never skips the animation.
        API = GachaManager.GetInstanceIfInitialized() is { OptionData.IsSkipAnimation: true } ? ExecType.SKIP : ExecType.DEFAULT;
        Request(request);
    }

    public void OnExecGachaDecision(GachaRequestParam? request)
    {
        if (Enabled) return;
        if (request is null)
        {
            Finish(Failure);
            return;
        }
        API = ExecType.DECISION;
        ExecGacha(request, request.IsFree, request.Num);
    }

    protected override void Take(Json_GachaResult body)
    {
        // Read before Hub.Deserialize can change it; Keep reads the amount once more afterwards,
        // so the result holds both counts.
        int coinsBefore = Player.GetItemAmount(GachaWindow.SummonCoinItem);
        GlobalVars.LocalSummonCoin = coinsBefore;
        FlowNode_NotifyStatus.NotifyDisable(); // a notice would give the result away
        Hub.Deserialize(body);
        (answer, drops) = (body, Keep(body, coinsBefore));
    }

    protected override void OnEmpty() => OnBroken();
    protected override void OnBroken() => Leave(Failure)();

    /// <summary>
    /// Returns the reaction without running it. GachaOutofPeriod is the one code that depends on
    /// API: a draw leaves through pin 12, while a decision ends in OnFailed.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.NoGacha => OnFailed,
        EErrCode.GachaPaidLimitOver => Leave(PaidGachaLimitOver),
        EErrCode.GachaOutofPeriod => API == ExecType.DECISION ? OnFailed : Leave(OutofPeriod),
        EErrCode.NotInPeriod => Leave(ItemExpired),
        EErrCode.NoGachaPickup => Leave(NoPickup),
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        // A draw that can be repeated isn't counted yet. Three such draws and one decision thus
        // count once, with the number of results in the decision's reply.
        if (API == ExecType.DECISION || !GachaResultData.IsRedrawGacha) Count(answer, drops.Count);
        if (API != ExecType.DECISION)
        {
            StartTask(AsyncGachaResultData(drops));
            return;
        }
        // FlowNode_ReqGachaList looks for "1" here and would otherwise send the player back to the
        // pending check.
        FlowNode_Variable.Set(GachaResultData.PendingVariable, "");
        Success();
    }

    /// <summary>
    /// Gives the pin for what the player lacks, or null when the summon may go ahead. With Coin
    /// 300, Cost 500 and no discount a COIN request yields 7; with DiscountCost 300 it passes,
    /// since an equal amount is enough.
    /// </summary>
    private static int? ShortageOf(GachaRequestParam request)
    {
        var player = Player;
        if (request.IsPaid && player.PaidCoin < request.FixCost) return PaidCoinShort;
        // Comes after the paid check, so a ticket, an item or a free summon lifts the COIN and
        // GOLD checks but not the COIN_P one.
        if (request.IsTicketGacha || request.IsItemGacha || request.IsFixFree) return null;
        return request.CostType switch
        {
            GachaCostType.COIN when player.Coin < request.FixCost => CoinShort,
            GachaCostType.GOLD when player.Gold < request.FixCost => GoldShort,
            _ => null,
        };
    }

    private void Request(GachaRequestParam request)
    {
        // A redraw skips the price check and leaves mCurrentGachaType as the earlier draw set it.
        if (!request.IsRedrawConfirm)
        {
            if (ShortageOf(request) is { } pin)
            {
                Finish(pin);
                return;
            }
            mCurrentGachaType = request.IsGold ? GachaTypes.Normal : GachaTypes.Rare;
        }
        mLastKnownRequest = request;
        ExecGacha(request, request.IsFixFree, request.TicketExecuteNum);
    }

    /// <summary>
    /// Send gets a lambda, so API is read when the request is built and has to be set by then. The
    /// ticket count goes along only with a ticket; any other summon passes 0.
    /// </summary>
    private void ExecGacha(GachaRequestParam request, bool free, int tickets) => Send(() => new ReqGachaExec(
        request.Iname, ResponseCallback, free ? 1 : 0, request.IsTicketGacha ? tickets : 0, API == ExecType.DECISION ? 1 : 0,
        request.CoinItemCostType, request.ItemExecuteNum), Shown);

    private List<GachaDropData> Keep(Json_GachaResult body, int coinsBefore)
    {
        var player = Player;
        var drops = GachaDropData.ReadAll(body.add);
        var disassembly = new GachaDisassemblyData();
        disassembly.Deserialize(body.disassembly);
        if (drops.Exists(static drop => drop.conceptcard is not null)) player.OnDirtyConceptCardData();
        // A null runes array makes the comparison false, so nothing is noted.
        if (body.runes?.Length > 0) player.NoteRunes(body.rune_storage_used);
        var receipt = new GachaReceiptData();
        receipt.Deserialize(body.receipt);
        List<int> coins = [coinsBefore, player.GetItemAmount(GachaWindow.SummonCoinItem)];
        GachaResultData.Init(drops, GachaDropData.ReadAll(body.add_mail), disassembly, coins, receipt, mUseOneMore, body.is_pending, body.rest, body.enough);
        return drops;
    }

    private void Count(Json_GachaResult body, int results)
    {
        Player.OnGacha(mCurrentGachaType, results);
        if (body.player is not null) Player.OnGacha(body.player);
        Hub.UpdateTrophyAPI();
    }

    private IEnumerator AsyncGachaResultData(List<GachaDropData> drops)
    {
        yield return GachaDownloads.Of(drops);
        Success();
    }

    /// <summary>
    /// With mSimpleAnim false, DEFAULT gives pin 4, SKIP gives 13, and DECISION gives 50 if there
    /// is auto-disassembly data, else 11.
    /// </summary>
    private void Success()
    {
        if (API != ExecType.DECISION) Report();
        Finish(API == ExecType.SKIP || mSimpleAnim ? ShownSimply
            : API != ExecType.DECISION ? Shown
            : GachaResultData.IsExistsAutoDisassemblyData ? DecidedAndTakenApart : Decided);
    }

    /// <summary>Each draw counts, keeping one doesn't.</summary>
    private void Report()
    {
        if (GachaWindow.Instance is { } window && mLastKnownRequest is { } request)
        {
            AnalyticsManager.TrackSummonComplete(request.CostType, window.LastKnownTabCategory, request.Ticket ?? "", request.IsFree, request.Cost, request.Num,
                window.LastKnownStepIndex);
        }
        else
        {
            DebugUtility.LogError("Unable to track summon completion!");
        }
    }
}

using System.Collections;

namespace VIDA;

// From the press of a button to the request: ask for a count, ask for consent, or go at once.
public partial class GachaWindow
{
    public const string CONFIRM_WINDOW_PATH = "UI/GachaConfirmWindow";
    public const string TEXT_CONFIRM_GACHA_COIN = "sys.CONFIRM_GACHA_COIN", TEXT_CONFIRM_GACHA_COST_ZERO = "sys.CONFIRM_GACHA_COST_ZERO";
    public const string TEXT_COST_GACHA_COIN = "sys.GACHA_COST_COIN", TEXT_COST_GACHA_PAIDCOIN = "sys.GACHA_COST_PAIDCOIN";

    /// <summary>The request is bound to its parent, where the screens of results find it.</summary>
    public Transform? RootObject;

    /// <summary>Its press waits until the player has chosen whom to feature.</summary>
    private GachaButton? PrevGachaButton;

    public GachaRequestParam? CurrentGachaRequestParam { get; private set; }

    /// <summary>The player is being asked.</summary>
    public bool Clicked { get; private set; }

    internal static bool HasFreeGold => Hub.Player.CheckFreeGachaGold() && !Hub.Player.CheckFreeGachaGoldMax();

    public static string GetConfirmText(int cost, bool paid, string confirm, bool discount)
    {
        if (cost == 0 && !discount) return LocalizedText.Get(TEXT_CONFIRM_GACHA_COST_ZERO);
        if (confirm != "" && LocalizedText.Get(confirm) is { Length: > 0 } own) return own;
        return LocalizedText.Get(TEXT_CONFIRM_GACHA_COIN, LocalizedText.Get(paid ? TEXT_COST_GACHA_PAIDCOIN : TEXT_COST_GACHA_COIN), cost);
    }

    public static GachaRequestParam CreateGachaRequest(GachaTopParamNew gacha)
    {
        string text = GetConfirmText(gacha.IsDiscount ? gacha.DiscountCost : gacha.Cost, gacha.CostType == GachaCostType.COIN_P, gacha.confirm, gacha.IsDiscount);
        var request = new GachaRequestParam(gacha.iname, gacha.Cost, text, gacha.CostType, gacha.Category, gacha.IsUseOneMore, false);
        if (gacha.ticket_iname != "") request.SetTicketInfo(gacha.ticket_iname);
        if (gacha.target_item_iname != "") request.SetItemInfo(gacha.item_iname, gacha.coin_item_cost_type, gacha.step);
        if (gacha.redraw) request.SetRedraw(gacha.redraw_rest, gacha.redraw_num);
        bool free = gacha.IsDefaultRareFree ? Hub.Player.CheckFreeGachaCoin() : gacha.IsDefaultNormalFree && HasFreeGold;
        request.SetFree(free ? 1 : 0);
        request.SetNum(gacha.num);
        request.SetDiscountCost(gacha.DiscountCost);
        request.SetDailyFree(gacha.is_daily_free ? 1 : 0);
        request.SetSimpleAnim(gacha.is_simple_anim);
        return request;
    }

    public GachaRequestParam? CreateGachaRequest(string? iname)
    {
        if (string.IsNullOrEmpty(iname)) return null;
        if (mGachaListAll.Find(known => known.iname == iname) is { } gacha) return CreateGachaRequest(gacha);
        DebugUtility.LogError("前回の召喚リクエスト情報がありません");
        return null;
    }

    /// <summary>For a summon whose tab isn't open.</summary>
    public void OnExecGacha2(string iname)
    {
        if (mGachaListAll.Find(known => known.iname == iname) is { } gacha) OnExecGacha2(gacha);
    }

    public void OnExecGacha2(GachaTopParamNew gacha)
    {
        if (Clicked) return;
        BindRequest(null);
        var request = CurrentGachaRequestParam = CreateGachaRequest(gacha);
        LastKnownStepIndex = gacha.step_index;
        if (request.IsTicketGacha)
        {
            FlowNode_Variable.Set(TicketVariable, request.Ticket);
            FlowNode_Variable.Set("USE_TICKET_MAX", request.IsRedrawGacha ? "1" : "");
        }
        Proceed(request, request.IsTicketGacha);
    }

    public void OnDecide()
    {
        Clicked = false;
        if (this.InParents<FlowNode_ExecGacha2>() is not { } node || CurrentGachaRequestParam is not { } request) return;
        BindRequest(request);
        mState?.GotoState<State_PauseState>();
        node.OnExecGacha(request);
        request.ResetExtraParam();
    }

    public void OnCancel() => Clicked = false;

    /// <summary>A single summon for items can be done several times at once, if there are items for two.</summary>
    private static bool AsksForCount(GachaRequestParam request) =>
        request is { IsItemGacha: true, IsSingle: true, IsStep: false, Cost: > 0, IsRedrawGacha: false, CoinItemCostType: 0 } && Owned(request.Item) >= 2 * request.Cost;

    private static IEnumerator CreateConfirm(GachaRequestParam request, GachaWindow screen)
    {
        var load = AssetManager.LoadAsync<GameObject>(CONFIRM_WINDOW_PATH);
        while (load is { isDone: false }) yield return null;
        screen.Clicked = false;
        if (load?.asset is not GameObject template || Objects.Copy(template).Get<GachaConfirmWindow>() is not { } window) yield break;
        window.Set(request);
        var terms = new Promise(() => screen.TermsOf(request.Iname));
        terms.Give();
        window.OnDecide = () =>
        {
            if (terms.Holds(screen.OnCancel)) screen.OnDecide();
        };
        window.OnCancel = screen.OnCancel;
        string? price = request.IsTicketGacha ? request.Ticket : request.Item;
        if (!string.IsNullOrEmpty(price)) DataSource.Bind(window.GameObject, Hub.MasterParam.GetItemParam(price));
    }

    /// <summary>A summon may have become free again, or its offer have ended.</summary>
    private (int Cost, bool IsFree)? TermsOf(string iname) =>
        mGachaListAll.Find(known => known.iname == iname) is { } gacha && CreateGachaRequest(gacha) is var request ? (request.FixCost, request.IsFixFree) : null;

    private void Confirm(GachaRequestParam request)
    {
        Clicked = true;
        StartTask(CreateConfirm(request, this));
    }

    private void Proceed(GachaRequestParam request, bool countsTickets)
    {
        if (request.IsGold || request.IsFixFree) OnDecide();
        else if (countsTickets) Fire(PIN_OUTPUT_TICKET);
        else if (AsksForCount(request)) Fire(PIN_OUTPUT_SINGLE_ITEM);
        else Confirm(request);
    }

    private void BindRequest(GachaRequestParam? request)
    {
        if (RootObject.OrNull()?.Parent is { } above) DataSource.Bind(above.GameObject, request);
    }

    private void OnExecGachaNotSelectPickup(GachaButton button, GachaTopParamNew gacha)
    {
        PrevGachaButton = gacha.IsUsePickupSelect && !gacha.IsSelectedPickup ? button : null;
        if (PrevGachaButton) Fire(PIN_OT_MOVE_GACHA_PICKUP_SELECT);
        else OnExecGacha2(gacha);
    }

    private void OnDecideForTicketSelect()
    {
        CurrentGachaRequestParam?.SetTicketExecuteNum(GachaManager.Instance.UseTicketNum);
        OnDecide();
    }

    private void OnDecideForSingleItemSelect()
    {
        if (CurrentGachaRequestParam is not { } request) return;
        request.SetItemExecuteNum(GachaManager.Instance.ItemExecuteNum);
        Confirm(request);
    }

    /// <summary>The request of the result on show. After a restart only its receipt says which that was.</summary>
    private GachaRequestParam? LastRequest(string failure)
    {
        if (CurrentGachaRequestParam is not null) return CurrentGachaRequestParam;
        if (GachaResultData.drops.Length == 0 || !GachaResultData.IsPending) DebugUtility.LogError("前回の召喚リクエストが存在しません");
        else if ((CurrentGachaRequestParam = CreateGachaRequest(GachaResultData.receipt?.iname)) is null) DebugUtility.LogError(failure);
        return CurrentGachaRequestParam;
    }

    private void OnDecisionRedrawGacha()
    {
        if (LastRequest("召喚リクエストがありません.") is not { } request) return;
        if (this.InParents<FlowNode_ExecGacha2>() is not { } node)
        {
            DebugUtility.LogError("FlowNode_ExecGacha2がありません.");
            return;
        }
        mState?.GotoState<State_PauseState>();
        node.OnExecGachaDecision(request);
    }

    private void CheckPrevGachaRequest()
    {
        if (Clicked || LastRequest("召喚リクエストの生成に失敗しました.") is not { } request) return;
        if (request.IsRedrawGacha && GachaResultData.drops.Length > 0) request.SetRedraw(GachaResultData.RedrawRest, request.RedrawNum);
        request.SetConfirmText(GetConfirmText(request.FixCost, request.IsPaid, "", request.IsDiscount));
        request.SetItemExecuteNum(0); // the last count may be more than is left
        if (request is { IsSingle: true, Category: GachaCategory.DEFAULT_RARE, CostType: GachaCostType.COIN } && !IsFreePause(mGachaListRare))
            request.SetFree(Hub.Player.CheckFreeGachaCoin() ? 1 : 0);
        if (request is { IsSingle: true, Category: GachaCategory.DEFAULT_NORMAL } && !IsFreePause(mGachaListNormal)) request.SetFree(HasFreeGold ? 1 : 0);
        if (request is { IsGold: true, IsFixFree: false } && GachaResultData.receipt is { val: 0 }) // who clicks on after a free one would pay for the next unawares
            UIUtility.ConfirmBox(() => HasFreeGold ? null : LocalizedText.Get(TEXT_CONFIRM_GACHA_COIN, LocalizedText.Get("sys.GOLD"), request.FixCost), OnDecide);
        else
            Proceed(request, request.IsTicketGacha && !request.IsRedrawGacha);
    }
}

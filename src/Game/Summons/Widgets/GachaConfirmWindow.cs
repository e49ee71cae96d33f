/*
 * Shows what a summon costs and passes on the player's answer once. Set stores the request and
 * fills the window, by ItemRefresh for item costs and by Refresh for all others, then switches
 * between the first-summon and redraw parts. Each button goes through Answer, which calls OnDecide
 * or OnCancel and then fires a pin.
 */
namespace VIDA;

/// <summary>Asks before a summon is paid for, and shows what the player has. Who has too few gems is offered some.</summary>
[Pin(PIN_OUT_CLOSE, "Close", PinTypes.Output, PIN_OUT_CLOSE)]
[Pin(PIN_OUT_BUY_COIN, "BuyCoin", PinTypes.Output, PIN_OUT_BUY_COIN)]
public class GachaConfirmWindow : Screen
{
    public const int PIN_OUT_CLOSE = 1, PIN_OUT_BUY_COIN = 11;

    public Label? Confirm, FreeCoin, PaidCoin, CurrentAmountCoin, CurrentAmountTicket, ConfirmTicket, ConfirmItemText, RedrawText;
    public Button? CancelButton, DecideButton, BuyCoinButton;
    public GameObject? CautionBox, AmountBox, AmountTicketBox, CautionRedrawText, ConfirmItemObj;

    /// <summary>What shows for a first summon, and for drawing again.</summary>
    public GameObject? m_Default, m_Redraw;

    [NonSerialized] public Action? OnDecide, OnCancel;

    private GachaRequestParam? m_request;
    /// <summary>
    /// Set by the first answer and not reset by Set, so one window serves for one answer.
    /// </summary>
    private bool answered;

    public void Set(GachaRequestParam request)
    {
        m_request = request;
        if (request.CostType == GachaCostType.ITEM) ItemRefresh(request);
        else Refresh(request);
        Show(m_Default, !request.IsRedrawConfirm);
        Show(m_Redraw, request.IsRedrawConfirm);
        Show(CautionRedrawText, request.IsRedrawGacha);
        if (request.IsRedrawGacha) GameUtility.SetText(RedrawText, LocalizedText.Get("sys.GACHA_REDRAW_CAUTION", request.ViewRedrawRest));
    }

    public void OnClickDecide() => Answer(OnDecide, PIN_OUT_CLOSE);

    public void OnClickCancel() => Answer(OnCancel, PIN_OUT_CLOSE);

    /// <summary>
    /// Going to buy gems counts as a cancel for the listener; just the pin differs.
    /// </summary>
    public void OnClickBuyCoin() => Answer(OnCancel, PIN_OUT_BUY_COIN);

    protected override void Awake()
    {
        DecideButton.OrNull()?.Clicked.Add(OnClickDecide);
        CancelButton.OrNull()?.Clicked.Add(OnClickCancel);
        BuyCoinButton.OrNull()?.Clicked.Add(OnClickBuyCoin);
        // Set may run before Awake. What it has shown must then stay; otherwise these parts are
        // hidden until Set decides on them.
        if (m_request is not null) return;
        GameObject?[] later = [Confirm, ConfirmTicket, DecideButton, BuyCoinButton, AmountBox, AmountTicketBox, CautionBox, CautionRedrawText, ConfirmItemObj];
        foreach (var part in later) Show(part, false);
    }

    private static void Show(GameObject? part, bool on) => GameUtility.SetGameObjectActive(part, on);

    // The window takes a moment to go, and must not take a second answer meanwhile.
    private void Answer(Action? listener, int pin)
    {
        if (answered) return;
        // Set before the listener runs, so that a listener that leads back here can't answer
        // again.
        answered = true;
        listener?.Invoke();
        Fire(pin);
    }

    private void Refresh(GachaRequestParam request)
    {
        bool ticket = request.CostType == GachaCostType.TICKET;
        // Tickets count as payable without a look at their number. Paid summons compare with paid
        // coins alone: with 100 paid of 500 coins, a price of 300 is too high if IsPaid, but fine
        // otherwise.
        bool payable = ticket || (request.IsPaid ? Player.PaidCoin : Player.Coin) >= request.FixCost;
        // When confirming a redraw, the player can decide whatever the balance, and isn't offered
        // gems.
        Show(DecideButton, payable || request.IsRedrawConfirm);
        Show(BuyCoinButton, !payable && !request.IsRedrawConfirm);
        string lack = request.IsPaid ? "sys.GACHA_TEXT_PAIDCOIN_NOT_ENOUGH" : "sys.GACHA_TEXT_COIN_NOT_ENOUGH";
        GameUtility.SetText(ticket ? ConfirmTicket : Confirm, payable ? request.ConfirmText : LocalizedText.Get(lack));
        Show(ticket ? ConfirmTicket : Confirm, true);
        Show(ticket ? AmountTicketBox : AmountBox, true);
        // Two balances are added for the free amount, so that just the paid coins stand apart.
        GameUtility.SetText(FreeCoin, Player.FreeCoin + Player.ComCoin);
        GameUtility.SetText(PaidCoin, Player.PaidCoin);
        GameUtility.SetText(CurrentAmountCoin, Player.Coin);
        GameUtility.SetText(CurrentAmountTicket, Player.GetItemAmount(request.Ticket));
        // The caution is for summons that really cost coins; COIN_P and a price of 0 go without
        // it.
        Show(CautionBox, request is { CostType: GachaCostType.COIN, FixCost: > 0 });
    }

    private void ItemRefresh(GachaRequestParam request)
    {
        var item = GameManager.Instance.MasterParam.GetItemParam(request.Item);
        var stack = Player.FindItemDataByItemID(request.Item);
        // An ItemExecuteNum of 0 still counts as one: a cost of 5 needs 5 for 0 or 1 summons, and
        // 15 for 3.
        int needed = request.Cost * Math.Max(request.ItemExecuteNum, 1);
        // Without a stack the comparison with null is false, so owning none counts as too few.
        bool enough = stack?.NumNonCap >= needed;
        string key = !enough ? "sys.GACHA_ITEM_CONFIRM_NONE" : request.IsExecuteMulti ? "sys.GACHA_ITEM_CONFIRM_MULTI" : "sys.GACHA_ITEM_CONFIRM";
        GameUtility.SetText(ConfirmItemText, LocalizedText.Get(key, item?.name, needed, request.ItemExecuteNum));
        Show(DecideButton, enough || request.IsRedrawConfirm);
        Show(ConfirmItemObj, !request.IsRedrawConfirm);
        if (!ConfirmItemObj) return;
        DataSource.Bind(ConfirmItemObj!, item, is_clear: true);
        // The item's own data is bound even if the player has none, so that it can still be shown.
        if (stack is not null) DataSource.Bind(ConfirmItemObj!, stack);
        GameParameter.UpdateAll(ConfirmItemObj!);
    }
}

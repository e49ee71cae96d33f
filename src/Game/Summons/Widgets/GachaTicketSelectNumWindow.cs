/*
 * Lets the player pick a count on a slider and writes each change straight to GachaManager, so the
 * decision pin itself carries no number. Start reads the current request from GachaWindow, tells
 * tickets from items, and either fires an error pin or passes the owned stack through the matching
 * set-up method to Offer. Offer sets the slider's range and then relies on OnUseNumChanged to keep
 * count, text and buttons in step. The last count and its summon are static, so they outlast the
 * window.
 */
namespace VIDA;

/// <summary>Asks how often to summon with tickets or items. For the same summon it remembers the last answer.</summary>
[Pin(PIN_OUTPUT_TICKET_DECISION, "チケット枚数を決定", PinTypes.Output, PIN_OUTPUT_TICKET_DECISION)]
[Pin(PIN_OUTPUT_CANCEL, "キャンセル", PinTypes.Output, PIN_OUTPUT_CANCEL)]
[Pin(PIN_OUTPUT_NO_TICKET_INAME, "チケットのinameが指定されていない", PinTypes.Output, PIN_OUTPUT_NO_TICKET_INAME)]
[Pin(PIN_OUTPUT_NO_TICKET_DATA, "所持数が0orアイテムデータが存在しない", PinTypes.Output, PIN_OUTPUT_NO_TICKET_DATA)]
[Pin(PIN_OUTPUT_NO_GACHA_INFO, "ガチャ情報を取得できない", PinTypes.Output, PIN_OUTPUT_NO_GACHA_INFO)]
[Pin(PIN_OUTPUT_NO_ITEM_INAME, "アイテムのinameが指定されていない", PinTypes.Output, PIN_OUTPUT_NO_ITEM_INAME)]
[Pin(PIN_OUTPUT_NO_ITEM_DATA, "アイテムの所持数が0", PinTypes.Output, PIN_OUTPUT_NO_ITEM_DATA)]
public class GachaTicketSelectNumWindow : Screen
{
    public const int PIN_OUTPUT_TICKET_DECISION = 101, PIN_OUTPUT_CANCEL = 102, PIN_OUTPUT_NO_TICKET_INAME = 103, PIN_OUTPUT_NO_TICKET_DATA = 104;
    public const int PIN_OUTPUT_NO_GACHA_INFO = 105, PIN_OUTPUT_NO_ITEM_INAME = 106, PIN_OUTPUT_NO_ITEM_DATA = 107;

    /// <summary>
    /// Means something only together with LastSelectGachaIname: Offer puts it back to 1 when
    /// another summon is asked for.
    /// </summary>
    private static int LastSelectNum;
    private static string LastSelectGachaIname = "";

    public Label? WindowTitle, TopText, ItemNameText, UnitText, SelectNumWarningText, UsedNum;
    public Slider TicketNumSlider;
    public GameObject? AmountTicket, AmountItem;
    public Button? BtnDecide, BtnCancel, BtnPlus, BtnMinus, BtnMax, BgButton;
    public int MaxSelectNumSingleGacha = 10, MaxSelectNumMultiGacha = 10, MaxSelectNumItemGacha = 100;

    private bool forTickets;

    public void OnAddNumSingle() => TicketNumSlider.Value++;

    public void OnSubNumSingle() => TicketNumSlider.Value--;

    public void OnMaxNum() => TicketNumSlider.Value = TicketNumSlider.Max;

    protected override void Start()
    {
        BtnDecide.OrNull()?.Clicked.Add(() => Fire(PIN_OUTPUT_TICKET_DECISION));
        BtnCancel.OrNull()?.Clicked.Add(() => Fire(PIN_OUTPUT_CANCEL));
        BtnPlus.OrNull()?.Clicked.Add(OnAddNumSingle);
        BtnMinus.OrNull()?.Clicked.Add(OnSubNumSingle);
        BtnMax.OrNull()?.Clicked.Add(OnMaxNum);
        if (GachaWindow.Instance?.CurrentGachaRequestParam is not { } request)
        {
            Refuse("ガチャ情報の取得に失敗", PIN_OUTPUT_NO_GACHA_INFO);
            return;
        }
        forTickets = request.IsTicketGacha;
        if (!forTickets && !request.IsItemGacha) return;
        // The pattern fails both for a missing record and for a count of 0, so the set-up methods
        // get a stack of at least one.
        if (GameManager.Instance.Player.FindItemDataByItemID(forTickets ? request.Ticket : request.Item) is not { Num: > 0 } stack)
            Refuse("所持していないアイテムが指定されました", forTickets ? PIN_OUTPUT_NO_TICKET_DATA : PIN_OUTPUT_NO_ITEM_DATA);
        else if (forTickets) SetUpTicketSelectNum(request, stack);
        else SetUpItemSelectNum(request, stack);
    }

    private void Refuse(string why, int pinID)
    {
        DebugUtility.LogError(why);
        Fire(pinID);
    }

    private void SetUpTicketSelectNum(GachaRequestParam request, ItemData tickets)
    {
        int max = request.IsSingle ? MaxSelectNumSingleGacha : MaxSelectNumMultiGacha;
        GameUtility.SetText(WindowTitle, LocalizedText.Get("sys.GACHA_TICKET_SELECT_TITLE", tickets.Param!.name));
        GameUtility.SetText(TopText, LocalizedText.Get("sys.GACHA_TICKET_CONFIRM"));
        GameUtility.SetText(UnitText, LocalizedText.Get("sys.MAILBOX_ITEM_NUM_MAI"));
        GameUtility.SetText(SelectNumWarningText, LocalizedText.Get("sys.GACHA_TICKET_SELECT_CONFIRM", max));
        // With a limit of 10, 7 tickets allow 7 summons and 25 allow 10. The warning text above
        // names the limit, not this smaller number.
        Offer(request, tickets, Math.Min(max, tickets.Num));
    }

    private void SetUpItemSelectNum(GachaRequestParam request, ItemData items)
    {
        GameUtility.SetButtonIntaractable(BgButton, false);
        GameUtility.SetText(WindowTitle, "");
        GameUtility.SetText(TopText, LocalizedText.Get("sys.GACHA_ITEM_SELECT_CONFIRM_TOP"));
        GameUtility.SetText(ItemNameText, items.Param!.name);
        GameUtility.SetText(UnitText, LocalizedText.Get("sys.GACHA_ITEM_UNIT"));
        GameUtility.SetText(BtnDecide.OrNull()?.InChildren<Label>(inactive: true), LocalizedText.Get("sys.KILN_GO_ON")); // the kiln asks once more
        GameUtility.SetText(SelectNumWarningText, LocalizedText.Get("sys.GACHA_ITEM_SELECT_CONFIRM_BOTTOM", MaxSelectNumItemGacha));
        // Items have a price per summon, and the division drops the remainder: 250 items at a cost
        // of 30 allow 8 summons. A cost of 0 cannot be divided by, so then the limit alone counts.
        Offer(request, items, request.Cost > 0 ? Math.Min(items.NumNonCap / request.Cost, MaxSelectNumItemGacha) : MaxSelectNumItemGacha);
    }

    /// <summary>
    /// Both set-ups end here. The affordable count is 0 when fewer items are owned than one summon
    /// costs; the slider then still runs from 1 to 1, and it is the disabled decide button that
    /// stops the player. A redraw is held to 1 as well, however large the stack.
    /// </summary>
    private void Offer(GachaRequestParam request, ItemData stack, int affordable)
    {
        GameUtility.SetGameObjectActive(forTickets ? AmountItem : AmountTicket, false);
        if ((forTickets ? AmountTicket : AmountItem).OrNull() is { } amount)
        {
            DataSource.Bind(amount, stack);
            amount.SetActive(true);
            GameParameter.UpdateAll(amount);
        }
        if (LastSelectGachaIname != request.Iname) (LastSelectGachaIname, LastSelectNum) = (request.Iname, 1);
        GameUtility.SetButtonIntaractable(BtnDecide, affordable > 0);
        // Taken off while range and value are set, so that a change caused by the new range cannot
        // overwrite LastSelectNum before it is put on the slider.
        TicketNumSlider.Changed.RemoveAll();
        (TicketNumSlider.Min, TicketNumSlider.Max) = (1, request.IsRedrawGacha ? 1 : Math.Max(affordable, 1));
        TicketNumSlider.Value = LastSelectNum;
        TicketNumSlider.Changed.Add(OnUseNumChanged);
        // Called by hand because the listener was off until now. It takes the slider's value, not
        // LastSelectNum, so what is stored is what the slider shows.
        OnUseNumChanged(TicketNumSlider.Value);
    }

    private void OnUseNumChanged(float value)
    {
        LastSelectNum = (int)value;
        if (forTickets) GachaManager.Instance.UseTicketNum = LastSelectNum;
        else GachaManager.Instance.ItemExecuteNum = LastSelectNum;
        GameUtility.SetText(UsedNum, LastSelectNum);
        // In a range of 1 to 5, plus is disabled at 5, as 6 would pass the end, and minus at 1.
        GameUtility.SetButtonIntaractable(BtnPlus, value + 1 <= TicketNumSlider.Max);
        GameUtility.SetButtonIntaractable(BtnMinus, value - 1 >= TicketNumSlider.Min);
    }
}

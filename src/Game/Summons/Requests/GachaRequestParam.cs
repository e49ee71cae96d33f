/*
 * Carries one summon's choices and price to FlowNode_ExecGacha2. The constructors fix the name,
 * price and category, setters fill in the rest, and the derived properties tell how it is paid:
 * free, discounted, by ticket, by item or as a redraw. ResetExtraParam prepares the same object
 * for another summon.
 */
namespace VIDA;

/// <summary>A summon that the player has chosen, on its way to the server: what it costs and how it is paid.</summary>
public class GachaRequestParam
{
    public GachaRequestParam()
    {
    }

    /// <summary>Enough to keep the result of a summon that could be drawn again.</summary>
    public GachaRequestParam(string iname) => Iname = iname;

    public GachaRequestParam(string iname, int cost, string confirm, GachaCostType costType, GachaCategory category, bool oneMore, bool noUseFree)
    {
        Iname = iname;
        Cost = cost;
        ConfirmText = confirm;
        CostType = costType;
        Category = category;
        IsUseOneMore = oneMore;
        // Stored inverted, as in SetNoUseFree.
        IsUseFree = !noUseFree;
    }

    public string Iname { get; } = "";

    /// <summary>Before any discount.</summary>
    public int Cost { get; }

    public GachaCostType CostType { get; }

    public GachaCategory Category { get; }

    public int Free { get; private set; }

    public int DailyFree { get; private set; }

    /// <summary>Results of one summon.</summary>
    public int Num { get; private set; }

    public string ConfirmText { get; private set; } = "";

    public bool IsUseOneMore { get; private set; }

    public bool IsUseFree { get; private set; } = true;

    public bool IsSimpleAnim { get; private set; }

    public int RedrawRest { get; private set; }

    public int RedrawNum { get; private set; }

    /// <summary>
    /// -1 stands for no discount, since 0 is a real one that makes the summon cost nothing.
    /// </summary>
    public int DiscountCost { get; private set; } = -1;

    public string? Ticket { get; private set; }

    /// <summary>
    /// FlowNode_ExecGacha2 sends it only for a draw with a ticket.
    /// </summary>
    public int TicketExecuteNum { get; private set; }

    public string? Item { get; private set; }

    public int CoinItemCostType { get; private set; }

    public int ItemExecuteNum { get; private set; }

    public bool IsStep { get; private set; }

    public bool IsGold => CostType is GachaCostType.GOLD or GachaCostType.FREE_GOLD;

    public bool IsSingle => Num == 1;

    /// <summary>
    /// Only exactly 1 counts as free, here and in IsDailyFree.
    /// </summary>
    public bool IsFree => Free == 1;

    public bool IsDailyFree => DailyFree == 1;

    public bool IsFixFree => IsFree || IsDailyFree;

    public bool IsPaid => CostType == GachaCostType.COIN_P;

    public bool IsTicketGacha => !string.IsNullOrEmpty(Ticket);

    public bool IsItemGacha => !string.IsNullOrEmpty(Item);

    public bool IsExecuteMulti => ItemExecuteNum > 1;

    public bool IsRedrawGacha => RedrawNum > 0;

    /// <summary>The first draw is no redraw, but counts as one.</summary>
    public int ViewRedrawRest => RedrawRest == RedrawNum ? RedrawRest - 1 : RedrawRest;

    /// <summary>It is paid for already.</summary>
    public bool IsRedrawConfirm => RedrawRest < RedrawNum;

    public bool IsDiscount => DiscountCost >= 0;

    /// <summary>
    /// With Cost 500, a DiscountCost of 300 gives 300, 0 gives 0, and -1 gives 500.
    /// </summary>
    public int FixCost => IsDiscount ? DiscountCost : Cost;

    public void SetFree(int free) => Free = free;

    public void SetDailyFree(int free) => DailyFree = free;

    public void SetNum(int num) => Num = num;

    public void SetTicketInfo(string iname) => Ticket = iname;

    public void SetTicketExecuteNum(int num) => TicketExecuteNum = num;

    public void SetConfirmText(string text) => ConfirmText = text;

    public void SetUseOneMore(bool use) => IsUseOneMore = use;

    public void SetNoUseFree(bool noUse) => IsUseFree = !noUse;

    /// <summary>
    /// A rest equal to num means that nothing has been drawn yet. SetRedraw(3, 3) gives
    /// IsRedrawConfirm false and ViewRedrawRest 2; SetRedraw(2, 3) gives true and again 2. With 0
    /// and 0 IsRedrawGacha is false, and ViewRedrawRest, then -1, has no meaning.
    /// </summary>
    public void SetRedraw(int rest, int num) => (RedrawRest, RedrawNum) = (rest, num);

    public void SetDiscountCost(int cost) => DiscountCost = cost;

    public void SetSimpleAnim(bool simple) => IsSimpleAnim = simple;

    public void SetItemInfo(string iname, int coinItemCostType, bool step) => (Item, CoinItemCostType, IsStep) = (iname, coinItemCostType, step);

    public void SetItemExecuteNum(int num) => ItemExecuteNum = num;

    /// <summary>A free summon did not use its discount up.</summary>
    public void ResetDiscount()
    {
        if (!IsFixFree) DiscountCost = -1;
    }

    public void ResetDailyFree() => DailyFree = 0;

    /// <summary>Forgets what held for one summon only.</summary>
    public void ResetExtraParam()
    {
        // Has to run before ResetDailyFree, because IsFixFree reads DailyFree. After a daily free
        // summon with DiscountCost 300 the discount stays and the free mark goes; the other way
        // round, the discount would be lost too.
        ResetDiscount();
        ResetDailyFree();
    }
}

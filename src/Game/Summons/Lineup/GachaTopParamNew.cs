/*
 * Copies a GachaParam into fields that a button can read and change, and answers questions about
 * them. Of makes an instance and Deserialize fills it. CostType then picks the way to pay from the
 * prices, and Cost, DiscountCost and IsDiscount follow from that choice. The answers are worked
 * out at each access, so they change as soon as a field does. Featured chooses between the
 * player's own picks and the units and artifacts of the summon.
 */
namespace VIDA;

/// <summary>A summon as one button offers it. One that takes coins or an item makes two, each with its half of the price.</summary>
public class GachaTopParamNew
{
    public string iname = "", category = "", type = "", name = "", msg = "";
    public long startat, endat, reset_at;
    /// <summary>
    /// -1 rules a way to pay out, and CostType skips it.
    /// </summary>
    public int coin = -1, coin_p = -1, gold = -1;
    public List<UnitParam>? units;
    public List<ArtifactParam>? artifacts;
    public string ticket_iname = "", item_iname = "", target_item_iname = "";
    public int num, newcomers, ticket_num, item_num, target_item_num;
    public bool step, limit, limit_cnt, redraw;
    public int step_num, step_index, limit_num, limit_stock, limit_cnt_rest, limit_cnt_num, redraw_rest, redraw_num;
    public string asset_title = "", asset_bg = "", group = "", btext = "", confirm = "", detail_url = "", bonus_msg = "", appeal_message = "";
    public int appeal_type;
    public List<GachaBonusParam> bonus_items = [];
    public bool disabled, is_hide, is_stepup_loop, is_free_pause, is_discount, is_daily_free, is_simple_anim;
    public SummonAdvice advice;
    public bool show_timer = true, is_rate_view = true;
    public int coin_discount = -1, coin_p_discount = -1, gold_discount = -1;
    public string discount_item = "";

    /// <summary>Which half of a split summon this is; 0 for an ordinary one.</summary>
    public int coin_item_cost_type;

    public bool IsPickupView { get; private set; }

    public GachaPickupSelectType PickupSelectType { get; private set; }

    public int PickupSelectNum { get; set; }

    public List<GachaDropData> SelectedPickupList { get; private set; } = [];

    /// <summary>
    /// The order decides when several prices are set: coin, coin_p, gold, ticket, item. With coin 5
    /// and an item set it is COIN_OR_ITEM; with coin -1, gold 1000 and the same item it is GOLD. A
    /// ticket needs a count above 0, while an item may have a count of 0.
    /// </summary>
    public GachaCostType CostType =>
        coin >= 0 ? HasItemCost ? GachaCostType.COIN_OR_ITEM : GachaCostType.COIN
        : coin_p >= 0 ? GachaCostType.COIN_P
        : gold >= 0 ? GachaCostType.GOLD
        : ticket_iname.Length > 0 && ticket_num > 0 ? GachaCostType.TICKET
        : HasItemCost ? GachaCostType.ITEM
        : GachaCostType.NONE;

    /// <summary>
    /// Worked out from the raw text, so it follows any change to category.
    /// </summary>
    public GachaCategory Category => CategoryOf(category);

    /// <summary>
    /// 0 also stands for a ticket, for COIN_OR_ITEM and for no price at all. Look at CostType
    /// before taking 0 to mean free.
    /// </summary>
    public int Cost => CostType switch
    {
        GachaCostType.COIN => coin,
        GachaCostType.COIN_P => coin_p,
        GachaCostType.GOLD => gold,
        GachaCostType.ITEM => item_num,
        _ => 0,
    };

    /// <summary>
    /// Ways to pay that have no discount give -1, so IsDiscount is false for them. A discount down
    /// to 0 is still a discount.
    /// </summary>
    public int DiscountCost => CostType switch
    {
        GachaCostType.COIN => coin_discount,
        GachaCostType.COIN_P => coin_p_discount,
        GachaCostType.GOLD => gold_discount,
        _ => -1,
    };

    /// <summary>A discount is in effect.</summary>
    public bool IsDiscount => DiscountCost >= 0;

    /// <summary>A discount could be applied.</summary>
    public bool IsUseDiscount => is_discount;

    public string UseDiscountItem => discount_item;

    public bool IsFreePause => Category != GachaCategory.NONE && is_free_pause;

    /// <summary>
    /// Needs a single draw with a coin price and no item beside it, since an item would make the
    /// type COIN_OR_ITEM.
    /// </summary>
    public bool IsDefaultRareFree => Category == GachaCategory.DEFAULT_RARE && num == 1 && CostType == GachaCostType.COIN && !is_free_pause;

    public bool IsDefaultNormalFree => Category == GachaCategory.DEFAULT_NORMAL && num == 1;

    /// <summary>
    /// A ticket allows it whatever the limits are; without one, any of the four limits forbids it.
    /// </summary>
    public bool IsUseOneMore => ticket_iname.Length > 0 || !(limit || step || limit_cnt || redraw);

    public bool IsOptionUIHide => is_hide;

    public bool IsStepUpLoop => is_stepup_loop;

    /// <summary>
    /// step_index counts from 0, so index 2 shows as step 3.
    /// </summary>
    public int ShowCurrentStepNum => step_index + 1;

    public bool IsUsePickupSelect => PickupSelectType != GachaPickupSelectType.None;

    /// <summary>
    /// Picks count only while the summon lets the player choose. Until there are some, Featured
    /// goes on to the units and artifacts.
    /// </summary>
    public bool IsSelectedPickup => IsUsePickupSelect && SelectedPickupList.Count > 0;

    /// <summary>Whom or what it shows. The units of the everyday summon come on stage by themselves.</summary>
    public List<GachaDropData> Featured =>
        IsSelectedPickup ? SelectedPickupList
        : Category == GachaCategory.DEFAULT_RARE || !IsPickupView ? []
        : GachaDropData.ReadAll([
            .. (units ?? []).Select(static unit => new Json_DropInfo { type = "unit", iname = unit.iname }),
            .. (artifacts ?? []).Select(static artifact => new Json_DropInfo { type = "artifact", iname = artifact.iname })]);

    /// <summary>Everybody whom it features would be new to the crew, or nobody else who can come would be.</summary>
    public bool FeaturesNewcomers => Featured is var featured && featured.Count(static drop => drop.IsNewcomer) is > 0 and var found && (found == featured.Count || found == newcomers);

    /// <summary>
    /// The name is what tells whether there is an item, because item_num is 0 on a summon without
    /// one.
    /// </summary>
    private bool HasItemCost => item_iname.Length > 0 && item_num >= 0;

    /// <summary>
    /// Gold is tested first, so a text that has both words is DEFAULT_NORMAL. Case matters, and
    /// null or any other text gives NONE.
    /// </summary>
    public static GachaCategory CategoryOf(string? text) =>
        text?.Contains("gold") == true ? GachaCategory.DEFAULT_NORMAL : text?.Contains("coin") == true ? GachaCategory.DEFAULT_RARE : GachaCategory.NONE;

    public static GachaTopParamNew Of(GachaParam param)
    {
        var top = new GachaTopParamNew();
        top.Deserialize(param);
        return top;
    }

    /// <summary>
    /// A reset time of 0 or less means that there is none, and the end of the summon is shown
    /// instead.
    /// </summary>
    public long GetTimerAt() => reset_at >= 1 ? reset_at : endat;

    /// <summary>
    /// Simple values are copied, but units, artifacts and bonus_items are the record's own lists:
    /// changing one here changes it there. When the record is read again, this has to be called
    /// again to see it. coin_item_cost_type isn't touched, so whoever splits a summon sets it.
    /// </summary>
    public void Deserialize(GachaParam p)
    {
        iname = p.iname;
        category = p.category;
        name = p.name;
        msg = p.msg;
        startat = p.startat;
        endat = p.endat;
        reset_at = p.reset_at;
        coin = p.coin;
        coin_p = p.coin_p;
        gold = p.gold;
        (num, newcomers) = (p.num, p.newcomers);
        ticket_iname = p.ticket_iname;
        ticket_num = p.ticket_num;
        (item_iname, item_num) = (target_item_iname, target_item_num) = (p.item_iname, p.item_num);
        (units, artifacts, bonus_items) = (p.units, p.artifacts, p.bonus_items);
        (step, step_num, step_index) = (p.step, p.step_num, p.step_index);
        (limit, limit_num, limit_stock) = (p.limit, p.limit_num, p.limit_stock);
        (limit_cnt, limit_cnt_rest, limit_cnt_num) = (p.limit_cnt, p.limit_cnt_rest, p.limit_cnt_num);
        (redraw, redraw_rest, redraw_num) = (p.redraw, p.redraw_rest, p.redraw_num);
        asset_title = p.asset_title;
        asset_bg = p.asset_bg;
        group = p.group;
        btext = p.btext;
        confirm = p.confirm;
        detail_url = p.detail_url;
        (bonus_msg, appeal_type, appeal_message) = (p.bonus_msg, p.appeal_type, p.appeal_message);
        disabled = p.disabled;
        is_hide = p.is_hide;
        is_stepup_loop = p.is_loop;
        is_free_pause = p.is_free_pause;
        (is_discount, discount_item) = (p.is_discount, p.discount_item);
        (coin_discount, coin_p_discount, gold_discount) = (p.coin_discount, p.coin_p_discount, p.gold_discount);
        is_rate_view = p.is_rate_view;
        IsPickupView = p.is_pickup_view;
        (is_daily_free, advice) = (p.is_daily_free, p.advice);
        is_simple_anim = p.is_simple_anim;
        (PickupSelectType, PickupSelectNum) = ((GachaPickupSelectType)p.pickup_select_type, p.pickup_select_num);
        // This switches the timer off and nothing here switches it on again, so an instance that
        // is filled a second time keeps it off. The entry must match in full.
        if (p.ext_type?.Contains("daily_reset") == true) show_timer = false;
        // Makes a new list of new objects, so changes to the picks here don't reach the record.
        SelectedPickupList = p.pickup_selected.ConvertAll(static pick =>
        {
            var drop = new GachaDropData();
            drop.Deserialize(pick);
            return drop;
        });
    }
}

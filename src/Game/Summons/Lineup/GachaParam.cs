/*
 * Holds what the server says about a summon, in plain fields that are never null except for the
 * units, artifacts and ext_type. GameManager looks a record up by iname and calls Deserialize on
 * it again when the same name comes back, so what a second reading leaves alone matters as much as
 * what it sets. Deserialize fills the simple fields itself and hands prices, limits and discounts
 * to ReadCost, ReadLimits and ReadDiscount. GachaTopParam2 and GachaTopParamNew copy the outcome,
 * while GachaTopParam reads it live.
 */
namespace VIDA;

/// <summary>One summon on offer. A price of -1 means that it can't be paid that way.</summary>
public class GachaParam
{
    public string iname = "", category = "";
    public long startat, endat, reset_at;
    /// <summary>
    /// A price of 0 still counts as a price, because GachaTopParamNew.CostType tests for 0 or more.
    /// </summary>
    public int gold = -1, coin = -1, coin_p = -1;
    public string ticket_iname = "", item_iname = "";
    public int ticket_num, item_num, num, newcomers;
    public string msg = "", name = "", movie = "", bg = "", asset_bg = "", asset_title = "", detail_url = "";
    public string[]? ext_type;
    public List<UnitParam>? units;
    public List<ArtifactParam>? artifacts;
    public bool step, limit, limit_cnt, redraw;
    public int step_num, step_index, limit_num, limit_stock, limit_cnt_rest, limit_cnt_num, redraw_rest, redraw_num;
    public string group = "", btext = "", confirm = "", bonus_msg = "", appeal_message = "";
    public int appeal_type;
    public List<GachaBonusParam> bonus_items = [];
    public bool disabled, is_hide, is_loop, is_free_pause, is_discount, is_daily_free, is_simple_anim;
    public SummonAdvice advice;
    public int gold_discount = -1, coin_discount = -1, coin_p_discount = -1;
    public string discount_item = "";
    public bool is_rate_view = true, is_pickup_view = true;
    public int pickup_select_type, pickup_select_num;
    public List<GachaSelectedPickup> pickup_selected = [];

    /// <summary>A record that is read again keeps its featured units and artifacts.</summary>
    public void Deserialize(Json_GachaParam json)
    {
        ArgumentNullException.ThrowIfNull(json);
        var master = GameManager.Instance.MasterParam;
        // Ids that the master data doesn't know are dropped. If none were sent the list stays
        // null, so a later reading can still fill it; an empty list counts as filled.
        units ??= json.units?.Where(master.ContainsUnitID).Select(master.GetUnitParam).ToList();
        artifacts ??= json.pickup_art?.Select(id => master.GetArtifactParam(id, false)).OfType<ArtifactParam>().ToList();
        iname = json.iname;
        category = json.cat ?? "";
        startat = json.startat;
        endat = json.endat;
        (num, newcomers) = (json.num, json.newcomers);
        msg = json.msg ?? "";
        name = json.name ?? "";
        movie = json.movie ?? "";
        bg = json.bg ?? "";
        (asset_bg, asset_title, detail_url) = (json.asset_bg ?? "", json.asset_title ?? "", json.detail_url ?? "");
        group = json.group ?? "";
        btext = json.btext ?? "";
        confirm = json.confirm ?? "";
        bonus_msg = json.bonus_msg ?? "";
        // Left as it was when the server sends none, as is the appeal below.
        if (json.ext_type is not null) ext_type = [.. json.ext_type];
        if (json.appeal is not null) (appeal_type, appeal_message) = (json.appeal.type, json.appeal.message ?? "");
        ReadCost(json.cost);
        ReadLimits(json.ext_param);
        ReadDiscount(json.cost_discount);
        // A disabled of 1 has no effect unless ext_param came along with it.
        disabled = json.ext_param is not null && json.disabled == 1;
        is_hide = json.isHide == 1;
        is_loop = json.isLoop == 1;
        is_free_pause = json.isFreePause == 1;
        is_discount = json.isDiscount == 1;
        (is_daily_free, is_simple_anim, advice) = (json.isDailyFree == 1, json.isSimpleAnim == 1, (SummonAdvice)json.advice);
        (is_rate_view, is_pickup_view) = (json.isRateViewOff == 0, json.isPickupViewOff == 0);
        (pickup_select_type, pickup_select_num) = (json.pickup_select_type, json.pickup_select_num);
        // Built anew at each reading; a missing list turns into an empty one, so readers needn't
        // test for null.
        bonus_items = [.. (json.bonus_items ?? []).Select(static bonus => new GachaBonusParam(bonus.iname, bonus.num))];
        pickup_selected = [.. (json.pickup_selected ?? []).Select(static pick => new GachaSelectedPickup(pick.itype, pick.iname, pick.num))];
    }

    private void ReadCost(Json_GachaCost? cost)
    {
        // Without a cost the former prices stay. The ticket and the item are likewise replaced one
        // by one, and just when they are sent.
        if (cost is null) return;
        (gold, coin, coin_p) = ((int)cost.gold, (int)cost.coin, (int)cost.coin_p);
        if (cost.ticket is not null) (ticket_iname, ticket_num) = (cost.ticket.iname ?? "", cost.ticket.num);
        if (cost.item is not null) (item_iname, item_num) = (cost.item.iname ?? "", cost.item.num);
    }

    /// <summary>
    /// The presence of a block is what switches its flag on. Unlike the prices, a missing block
    /// resets its flag to false and its numbers to 0.
    /// </summary>
    private void ReadLimits(Json_GachaExtParam? ext)
    {
        (step, step_num, step_index) = (ext?.step is not null, ext?.step?.num ?? 0, ext?.step?.index ?? 0);
        (limit, limit_num, limit_stock) = (ext?.limit is not null, ext?.limit?.num ?? 0, ext?.limit?.stock ?? 0);
        (limit_cnt, limit_cnt_rest, limit_cnt_num) = (ext?.limit_cnt is not null, ext?.limit_cnt?.rest ?? 0, ext?.limit_cnt?.num ?? 0);
        (redraw, redraw_rest, redraw_num) = (ext?.redraw is not null, ext?.redraw?.rest ?? 0, ext?.redraw?.num ?? 0);
        // With 0 here, GachaTopParamNew.GetTimerAt falls back on endat.
        reset_at = ext?.next_reset_time ?? 0;
    }

    private void ReadDiscount(Json_GachaCost? cost)
    {
        // Without a discount block the former values stay, which are -1 on a new record: no
        // discount.
        if (cost is null) return;
        (gold_discount, coin_discount, coin_p_discount) = ((int)cost.gold, (int)cost.coin, (int)cost.coin_p);
        discount_item = cost.discount_item ?? "";
        // The casts above cut fractions off, so 4.5 becomes 4. Debug builds log such a price;
        // negative ones are passed over, as they aren't prices. The message needs iname, which
        // Deserialize has set by then.
        foreach (float price in (float[])[cost.gold, cost.coin, cost.coin_p])
        {
            if (Application.IsDebugBuild && price >= 0 && !float.IsInteger(price))
                DebugUtility.LogError($"[Error]iname:{iname}の割引後のコストに小数点が含まれています.");
        }
    }
}

public sealed record GachaBonusParam(string iname, int num);

public sealed record GachaSelectedPickup(string itype, string iname, int num);

/*
 * Turns a player's items into gold or kakeracoin, and gems into gold. The selling methods first
 * make a list of Pick, either from the client's request through Picks or from the whole stock
 * through Valuables. After their own checks on what may be sold, Sell, Convert and ConvertAll
 * leave the exchange to ForGold. TradeIn and BuyGold settle their exchanges themselves.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>What the player sells, and gold for gems.</summary>
internal static class Sales
{
    [Answers("item/sell")]
    public static object Sell(Call call)
    {
        var picks = Picks(call);
        Call.Check(picks.Length <= ShopSellWindow.SELL_ITEM_MAX, EErrCode.IllegalParam);
        Call.Check(picks.All(static pick => (EItemType)pick.Item.type is not (EItemType.Other or EItemType.EventCoin) && pick.Item.is_valuables == 0), EErrCode.NoItemSell);
        return ForGold(call, picks);
    }

    [Answers("item/auto/sell")]
    public static object Convert(Call call)
    {
        var picks = Picks(call);
        // Only items of the GoldConvert type pass here, whereas Sell refuses two types and
        // anything marked as valuable.
        Call.Check(picks.All(static pick => IsForSale(pick.Item)), EErrCode.ConvertAnotherItem);
        return ForGold(call, picks);
    }

    [Answers("item/auto/check")]
    public static object HasValuables(Call call) => new ReqSellItemAutoCheck.Response { isAuto = Valuables(call).Length > 0 ? 1 : 0 };

    /// <summary>Sells what the purse has room for.</summary>
    [Answers("item/auto/sell_all")]
    public static object ConvertAll(Call call)
    {
        var picks = Valuables(call);
        Call.Check(picks.Length > 0, EErrCode.NoItemSell);
        // A long, because the products below are subtracted from it; it is the gold that still
        // fits under int.MaxValue.
        long room = int.MaxValue - call.Player.Data.Now.gold;
        List<Pick> sold = [];
        foreach (var pick in picks)
        {
            // With room for 1000 gold and five pieces at 300, three are sold and room for 100 is
            // left. The division relies on Valuables, which lets through only items with a price
            // above 0.
            int num = (int)Math.Min(pick.Num, room / pick.Item.sell);
            // A stack too dear for the remaining room is passed over rather than ending the loop,
            // since a cheaper one may still fit.
            if (num == 0) continue;
            sold.Add(pick with { Num = num });
            room -= (long)num * pick.Item.sell;
        }
        Call.Check(sold.Count > 0, EErrCode.GoldOverSell);
        ForGold(call, sold);
        return new ReqItemSellConvert.Response
        {
            sellItems = [.. sold.Select(static pick => new Json_ItemSellConvertList { iname = pick.Item.iname, sellNum = pick.Num, sellGold = pick.Num * pick.Item.sell })],
            isRemain = sold.Sum(static pick => pick.Num) < picks.Sum(static pick => pick.Num) ? 1 : 0,
        };
    }

    [Answers("shop/piece/sell")]
    public static object TradeIn(Call call)
    {
        var rarities = Tables.World.Master.Rarity;
        foreach (var (item, num) in Picks(call))
        {
            // If no unit uses this shard, about is null and the search below finds nobody, so the
            // request is refused before about is used again.
            var about = Array.Find(Tables.World.Master.Unit, unit => unit.piece == item.iname);
            var unit = Call.Need(call.Player.Units.All.FirstOrDefault(unit => unit.iname == about?.iname), EErrCode.NoItemSell);
            // Shards can be traded in only once the owned unit has reached both its highest rarity
            // and the awakening cap of that rarity, when it has no more use for them.
            Call.Check(unit.rare >= about!.raremax && unit.plus >= rarities[about.raremax].awakecap, EErrCode.NoItemSell);
            call.SpendItem(item.iname, num, EErrCode.NoItemSell);
            call.Grant(new Json_Gift { kakeracoin = num * rarities[item.rare].gain_pp });
        }
        return new Json_PlayerDataAll();
    }

    [Answers("shop/gold/buy")]
    public static object BuyGold(Call call)
    {
        var (rules, data) = (Tables.World.Master.Fix[0], call.Player.Data.Change());
        // Compares the old count and then raises it, so a limit of 3 allows the purchases made at
        // 0, 1 and 2.
        Call.Check(data.cnt_buygold++ < Tables.World.Master.Vip[0].buy_coin_num, EErrCode.GoldBuyLimit);
        // The client must name the price it showed, so a changed price is refused rather than
        // charged. Without a coin record the sum is null, the comparison false and the purchase
        // refused.
        Call.Check(call.Number("coin") == rules.buygoldcost && data.coin?.free + data.coin?.com >= rules.buygoldcost, EErrCode.GoldBuyCostShort);
        call.SpendCoin(rules.buygoldcost, EErrCode.GoldBuyCostShort);
        call.Grant(new Json_Gift { gold = rules.buygold });
        return new Json_PlayerDataAll();
    }

    private static bool IsForSale(JSON_ItemParam item) => item.type == (int)EItemType.GoldConvert;

    private static Pick[] Valuables(Call call) =>
        [.. from stack in call.Player.Items.All let item = Tables.World.Find<JSON_ItemParam>(stack.iname) where stack.num > 0 && item is { sell: > 0 } && IsForSale(item) select new Pick(item, stack.num)];

    /// <summary>
    /// The client names stacks by iid, and an unknown or null entry finds no stack and is refused.
    /// Counts must be above 0, or a negative one would add items and take gold.
    /// </summary>
    private static Pick[] Picks(Call call) => [.. Call.Need(call.Read<Sale>().sells, EErrCode.IllegalParam).Select(sent =>
    {
        var stack = Call.Need(call.Player.Items.All.FirstOrDefault(stack => stack.iid == sent?.iid), EErrCode.NoItemSell);
        Call.Check(sent.num > 0, EErrCode.NoItemSell);
        return new Pick(Call.Need(Tables.World.Find<JSON_ItemParam>(stack.iname), EErrCode.NoItemSell), sent.num);
    })];

    /// <summary>
    /// Items are spent pick by pick, so a stack sent twice is charged twice. The gold is summed as
    /// long, so that a total beyond int is noticed and refused instead of wrapping round.
    /// </summary>
    private static Json_PlayerDataAll ForGold(Call call, IReadOnlyCollection<Pick> picks)
    {
        foreach (var (item, num) in picks) call.SpendItem(item.iname, num, EErrCode.NoItemSell);
        long gold = picks.Sum(static pick => (long)pick.Item.sell * pick.Num);
        Call.Check(call.Player.Data.Now.gold + gold <= int.MaxValue, EErrCode.GoldOverSell);
        call.Player.Data.Change().gold += (int)gold;
        return new Json_PlayerDataAll();
    }

    private sealed record Pick(JSON_ItemParam Item, int Num);

    private sealed record Sale(Json_Item[]? sells);
}

/*
 * Sells shards of the units a player owns at prices that climb in steps, and exchanges general
 * shards for those of one unit. Look and Buy both rely on Shelf, which recomputes the offers from
 * the table's steps and the player's purchases. Those purchases are stored with the shop and month
 * they belong to, so they count for nothing once either changes. Exchange stands apart and touches
 * neither the shop nor the purchases.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Where tokens buy shards of the crew. The more of a unit's shards somebody has bought, the dearer they are, until the month ends.</summary>
internal static class ShardStall
{
    private const int Rare = 3; // of four stars and more
    private const int MostAtOnce = 100_000;

    private static JSON_MasterParam Master => Tables.World.Master;

    [Answers("shop/unitpiece")]
    public static object Look(Call call)
    {
        var shop = Shop(call);
        return new ReqUnitPieceShopItemList.Response { shop_iname = shop.iname, cost_iname = shop.cost_iname, shopitems = Shelf(call, shop) };
    }

    [Answers("shop/unitpiece/buy")]
    public static object Buy(Call call)
    {
        var request = call.Read<Wish>();
        var shop = Shop(call);
        // A client whose list came from an earlier shop is told to fetch a new one.
        Call.Check(request.shop_iname == shop.iname, EErrCode.ShopRefreshItemList);
        var offer = Call.Need(Array.Find(Shelf(call, shop), offer => offer.iname == request.iname), EErrCode.ShopBuyItemNotFound);
        // maxnum is what remains of the present price step, so a purchase can't run into the next
        // one and a single price covers it. It is 0 once the last step is used up, which refuses
        // any count.
        Call.Check(request.buynum > 0 && request.buynum <= offer.maxnum, EErrCode.ShopRefreshItemList);
        call.SpendItem(shop.cost_iname, offer.cost_num * request.buynum, EErrCode.ShopBuyCostShort);
        call.GrantItem(offer.iname, request.buynum);
        var notes = call.Player.Shards.Change();
        // Looking only ignores old purchases; here they are really dropped. This must come before
        // the addition below, or last month's count would carry on under the new key.
        if (notes.Opening != Opening(call, shop)) (notes.Opening, notes.Bought) = (Opening(call, shop), []);
        notes.Bought[offer.iname] = notes.Bought.GetValueOrDefault(offer.iname) + request.buynum;
        return new ReqUnitPieceShopBuypaid.Response { shopitems = Shelf(call, shop) };
    }

    /// <summary>Shards that belong to nobody become those of one of the crew.</summary>
    [Answers("shop/piece/convert")]
    public static object Exchange(Call call)
    {
        var wish = Call.Need(call.Read<Swap>().convert_piece, EErrCode.ConvertAnotherItem);
        // The target must be the shard of a unit that the player already owns.
        var unit = Call.Need(Array.Find(Master.Unit, unit => unit.piece == wish.convert_piece_iname && call.Player.Owns(unit.iname)), EErrCode.ConvertAnotherItem);
        Call.Check(Array.TrueForAll(Master.ConvertUnitPieceExclude ?? [], exception => exception.unit_piece_iname != unit.piece), EErrCode.ConvertAnotherItem);
        var rules = Master.Fix[0];
        // Two kinds of shard can be given: the common one, or that of the unit's own element.
        // Anything else gets a rate of 0 and is refused below.
        int rate = wish.consume_piece_iname == rules.cmn_pi_all ? rules.convert_rate_piece_common
            : wish.consume_piece_iname == Units.ShardOf((EElement)unit.elem) ? rules.convert_rate_piece_element : 0;
        Call.Check(rate > 0 && wish.convert_piece_num is > 0 and <= MostAtOnce, EErrCode.ConvertAnotherItem);
        // The rate is the price of one piece: at a rate of 10, five shards cost 50. The cap on the
        // count keeps this product within int for rates up to 21474.
        call.SpendItem(wish.consume_piece_iname!, wish.convert_piece_num * rate, EErrCode.ConvertAnotherItem);
        call.GrantItem(unit.piece, wish.convert_piece_num);
        return new FlowNode_ReqConvertPiece.Json_Response();
    }

    /// <summary>
    /// If several shops are open at once, the last in the table wins.
    /// </summary>
    private static JSON_UnitPieceShopParam Shop(Call call) => Call.Need(
        Master.UnitPieceShop.LastOrDefault(shop => Store.IsNow(call, shop.begin_at, shop.end_at)), EErrCode.ShopBuyOutofPeriod);

    /// <summary>
    /// Names the span for which purchases add up: another shop or another month gives another text.
    /// </summary>
    private static string Opening(Call call, JSON_UnitPieceShopParam shop) => $"{shop.iname} {call.Date:yyyy-MM}";

    private static Json_UnitPieceShopItem[] Shelf(Call call, JSON_UnitPieceShopParam shop)
    {
        var notes = call.Player.Shards.Now;
        int left = (int)(Features.Shop.Turn(Restock.Month, call.Date).End - call.Now);
        // Offers one shard for each unit of the player's own; borrowed units and those without a
        // shard are left out. The unit's base rarity chooses between the two price lists.
        return
        [
            .. from own in call.Player.Units.All
               let unit = Tables.World.Find<JSON_UnitParam>(own.iname)
               where own.rental == 0 && !string.IsNullOrEmpty(unit?.piece)
               select Offer(unit.piece, Master.UnitPieceShopGroup[unit.rare >= Rare ? 1 : 0].costs, notes.Opening == Opening(call, shop) ? notes.Bought.GetValueOrDefault(unit.piece) : 0, left),
        ];
    }

    private static Json_UnitPieceShopItem Offer(string piece, JSON_UnitPieceShopGroupCost[] steps, int bought, int secondsLeft)
    {
        // Takes full steps off the count until the rest fits into one. With steps of 10 and 20 and
        // 15 bought, the first is used up and 5 belong to the second, leaving 15 at its price. At
        // 30 both are full and the shard is sold out, though the last price is still shown.
        int step = 0, left = bought;
        while (step < steps.Length && left >= steps[step].num) left -= steps[step++].num;
        bool isSold = step == steps.Length;
        return new()
        {
            itype = "item", iname = piece, boughtnum = bought, sold = isSold ? 1 : 0, maxnum = isSold ? 0 : steps[step].num - left,
            cost_num = steps[Math.Min(step, steps.Length - 1)].cost, has_next_step = step < steps.Length - 1 ? 1 : 0, expired_at = secondsLeft,
        };
    }

    private sealed record Swap(Pieces? convert_piece);

    private sealed record Pieces(string? consume_piece_iname, string? convert_piece_iname, int convert_piece_num);

    private sealed record Wish(string? shop_iname, string? iname, int buynum);
}

using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Where tokens buy shards of the crew. The more of a unit's shards somebody has bought, the dearer they are, until the month ends.</summary>
internal static class ShardStall
{
    private const int Rare = 3; // of four stars and more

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
        Call.Check(request.shop_iname == shop.iname, EErrCode.ShopRefreshItemList);
        var offer = Call.Need(Array.Find(Shelf(call, shop), offer => offer.iname == request.iname), EErrCode.ShopBuyItemNotFound);
        Call.Check(request.buynum > 0 && request.buynum <= offer.maxnum, EErrCode.ShopRefreshItemList);
        call.SpendItem(shop.cost_iname, offer.cost_num * request.buynum, EErrCode.ShopBuyCostShort);
        call.GrantItem(offer.iname, request.buynum);
        var notes = call.Player.Shards.Change();
        if (notes.Opening != Opening(call, shop)) (notes.Opening, notes.Bought) = (Opening(call, shop), []);
        notes.Bought[offer.iname] = notes.Bought.GetValueOrDefault(offer.iname) + request.buynum;
        return new ReqUnitPieceShopBuypaid.Response { shopitems = Shelf(call, shop) };
    }

    private static JSON_UnitPieceShopParam Shop(Call call) => Call.Need(
        Master.UnitPieceShop.LastOrDefault(shop => Store.IsNow(call, shop.begin_at, shop.end_at)), EErrCode.ShopBuyOutofPeriod);

    private static string Opening(Call call, JSON_UnitPieceShopParam shop) => $"{shop.iname} {call.Date:yyyy-MM}";

    private static Json_UnitPieceShopItem[] Shelf(Call call, JSON_UnitPieceShopParam shop)
    {
        var notes = call.Player.Shards.Now;
        return
        [
            .. from own in call.Player.Units.All
               let unit = Tables.World.Find<JSON_UnitParam>(own.iname)
               where own.rental == 0 && !string.IsNullOrEmpty(unit?.piece)
               select Offer(unit.piece, Master.UnitPieceShopGroup[unit.rare >= Rare ? 1 : 0].costs, notes.Opening == Opening(call, shop) ? notes.Bought.GetValueOrDefault(unit.piece) : 0),
        ];
    }

    private static Json_UnitPieceShopItem Offer(string piece, JSON_UnitPieceShopGroupCost[] steps, int bought)
    {
        int step = 0, left = bought;
        while (step < steps.Length && left >= steps[step].num) left -= steps[step++].num;
        bool isSold = step == steps.Length;
        return new()
        {
            itype = "item", iname = piece, boughtnum = bought, sold = isSold ? 1 : 0, maxnum = isSold ? 0 : steps[step].num - left,
            cost_num = steps[Math.Min(step, steps.Length - 1)].cost, has_next_step = step < steps.Length - 1 ? 1 : 0,
        };
    }

    private sealed record Wish(string? shop_iname, string? iname, int buynum);
}

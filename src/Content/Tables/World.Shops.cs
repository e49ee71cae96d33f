/*
 * Describes the shops twice: AddShops puts into the client's tables what it must know, and
 * ShopsForServer writes shelves, goods and prices as JSON for the server. The second works on a
 * world from Make, since its patterns and prices need the finished items, artifacts and cards that
 * Things lists. Mistakes in the sheets are thrown as errors that belong to the row at fault.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Content.Tables;

// The shops. The client only learns what new goods cost; what is on the shelves is the server's to know.
public sealed partial class World
{
    [File(ServerTables.Folder + "Shops.json")]
    private static string ShopsForServer()
    {
        var things = Make().Things().ToArray();
        var stock = Sheet.Read("Stock").Rows.ToLookup(static row => row["shop"]);
        var shops = Sheet.Read("Shops").Rows.Where(static row => row.Find("kind") != null).ToArray();
        // Only shops with a kind are known here, so stock for a shop without one is reported as
        // well.
        if (stock.FirstOrDefault(shelves => !shops.Any(shop => shop["iname"] == shelves.Key))?.First() is { } stray) throw stray.Wrong("is no shop");
        var hampers = Sheet.Read("Hampers").Rows.ToDictionary(static row => row["iname"]);
        // The queries inside run only while this is being written, so errors from Matching, Goods
        // and Held come up here.
        return JsonSerializer.Serialize(shops.Select(shop => new
        {
            Name = shop["iname"], Kind = shop["kind"], Restock = shop.Find("restock"), Coin = shop.Find("coin"), Needs = shop.Find("needs"),
            Banner = shop.Find("banner"), Title = shop.Find("title"),
            Shelves = stock[shop["iname"]].Select(row => new
            {
                Goods = row.List("goods").SelectMany(pattern => Matching(pattern, row)).Select(iname => Goods(iname, row)),
                Num = row.Int("num"), Currency = (int)row.Enum<ESaleType>("currency"), Limit = row.Int("limit"), Off = row.Int("off"), Rise = row.Int("rise"),
                IsDaily = row.List("notes").Contains("daily"), IsTodays = row.List("notes").Contains("today"),
                Needs = Pairs(row.List("notes")).GetValueOrDefault("needs"),
            }),
        }));

        // A star stands for at least one character, and the whole name must fit. A star between
        // two underscores also refuses what begins with MATERIAL: IT_*_SMALL leaves out
        // IT_MATERIAL_SMALL. That case has to be replaced first, or the plain star would use it
        // up.
        IEnumerable<string> Matching(string pattern, Sheet.Row row) =>
            things.Select(static thing => thing.Iname).Where(iname => Regex.IsMatch(iname, $"^{pattern.Replace("_*_", "_(?!MATERIAL).+_").Replace("*", ".+")}$")).ToArray() is { Length: > 0 } found
                ? found
                : throw row.Wrong($"sells {pattern}, which is not there");

        // Without a price of its own, a row asks the item's price times the number sold: 3 at 50
        // make 150. Artifacts and cards count as 0 in Things, so their rows must name a price.
        object Goods(string iname, Sheet.Row row) => new
        {
            Iname = iname,
            Price = row.Int("price", things.First(thing => thing.Iname == iname).Price * row.Int("num")) is > 0 and int price ? price : throw row.Wrong($"has no price for {iname}"),
            Holds = hampers.GetValueOrDefault(iname) is { } hamper ? hamper.List("things").Select(thing => Held(thing, hamper)) : null,
        };

        object Held(string thing, Sheet.Row hamper) => thing.Split('*') is [var iname, var count] && int.TryParse(count, out int num) && things.Any(known => known.Iname == iname)
            ? new { iname, num }
            : throw hamper.Wrong($"holds {thing}, but should say what there is and how often, such as IT_BREAD*3");
    }

    private IEnumerable<(string Iname, int Price)> Things() => Master.Item.Select(static item => (item.iname, item.buy))
        .Concat(Master.Artifact.Select(static artifact => (artifact.iname, 0))).Concat(Master.ConceptCard.Select(static card => (card.iname, 0)));

    private void AddShops()
    {
        Master.Shop = [.. Sheet.Read("Shops").Rows.Select(static row => new JSON_ShopParam
        {
            iname = row["iname"], upd_type = (int)row.Enum<ESaleType>("upd_type"), upd_costs = Array.ConvertAll(row.List("upd_costs"), int.Parse),
        })];
        // Gives an item its coin price for a single piece, rounded down: 5 for 250 make 50. The
        // first shelf that sets one wins. Names must be written out, as patterns are not resolved
        // here, and the items must have been added before.
        foreach (var shelf in Sheet.Read("Stock").Rows.Where(static shelf => shelf.Enum<ESaleType>("currency") == ESaleType.Coin))
            foreach (var item in items.Where(item => item.coin == 0 && shelf.List("goods").Contains(item.iname))) item.coin = shelf.Int("price") / shelf.Int("num");
        foreach (var row in Sheet.Read("Hampers").Rows)
            Item(row["iname"], row["name"], row["about"], EItemType.Other, EItemTabType.None, 3, static item => item.icon = "Market/hamper");
        Quests.GuerrillaShopSchedule =
            [new() { id = 1, begin_at = "2026/01/01 00:00:00", end_at = "2099/12/31 23:59:59", accum_ap = 150, open_time = "01:00:00", cool_time = "12:00:00" }];
    }
}

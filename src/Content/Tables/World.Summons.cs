/*
 * Builds the summon tables from three sheets and declares the two items that go with them.
 * AddSummons first spreads the rows of SummonPools into lots through LotsOf, then makes an offer
 * from each row of Summons and the tab it names. That order matters, because Offer checks its
 * promises against the lots already in Summons. Small words such as "limit:3" carry most options
 * and prices, and Pairs and Number read them.
 */
using System.Globalization;

namespace Content.Tables;

// What the kiln offers, and the things that only it has a use for.
public sealed partial class World
{
    /// <summary>The background that clients fetch by its hash.</summary>
    public const string RoomApart = "rose";

    /// <summary>
    /// The voucher's description and its val both take this number, so the text can't drift from
    /// the effect.
    /// </summary>
    private const int VoucherPercent = 30;

    public JSON_SummonTables Summons { get; } = new();

    private void AddSummonItems()
    {
        // "The month’s end" stands in the description and again as the coin's expiry text, so a
        // change to one needs the same change to the other.
        Item(GachaWindow.SummonCoinItem, "Kiln Penny", "One for each unit that the kiln fires for gems, or free. Fifty call one of the rarest units. At the month’s end the rest become gems.", EItemType.EventCoin, EItemTabType.Other, 3,
            static item => (item.icon, item.gl_summon_coin_expire) = ("it_coin_kiln", "the month’s end"));
        Item("IT_KILN_VOUCHER", "Kiln Voucher", $"Takes {VoucherPercent}% off one summon.", EItemType.DISCOUNT_GACHA, EItemTabType.Ticket, 2,
            static item => (item.val, item.end_at) = (VoucherPercent, "2099-12-31 23:59:59"));
    }

    /// <summary>
    /// Master and items must hold their units, cards, artifacts and items before this runs, since
    /// LotsOf searches them for what a pool names.
    /// </summary>
    private void AddSummons()
    {
        Summons.lots = [.. Sheet.Read("SummonPools").Rows.SelectMany(row => row.List("things").SelectMany(thing => LotsOf(row, thing)))];
        // A tab name may stand only once in SummonTabs, and an offer that names a missing tab
        // throws at the lookup below.
        var tabs = Sheet.Read("SummonTabs").Rows.ToDictionary(static row => row["tab"]);
        Summons.offers = [.. Sheet.Read("Summons").Rows.Select(row => Offer(row, tabs[row["tab"]]))];
    }

    /// <param name="thing">A name, or a kind with a number of diamonds: "units:5".</param>
    private JSON_SummonTables.Lot[] LotsOf(Sheet.Row row, string thing)
    {
        (string Kind, string Type, string Name, int Rare)[] all =
        [
            .. Master.Unit.Where(static unit => unit.jobsets is { Length: > 0 }).Select(static unit => ("units", "unit", unit.iname, unit.rare)),
            .. Master.ConceptCard.Where(static card => card.type == (int)eCardType.Equipment)
                .Select(static card => (card.not_sale == 0 ? "cards" : "treasures", "concept_card", card.iname, card.rare)),
            .. Master.Artifact.Select(static artifact => ("artifacts", "artifact", artifact.iname, artifact.rini)),
            .. items.Where(static item => item.type != (int)EItemType.Unit).Select(static item => ("items", "item", item.iname, item.rare)),
        ];
        // Rarity counts from 0 but the sheet counts diamonds from 1, so "units:5" takes units with
        // rare 4. Each match becomes its own lot with the row's full weight: three matches at
        // weight 10 make three lots of 10, not a shared 10.
        JSON_SummonTables.Lot[] lots = [.. all.Where(one => thing == one.Name || thing == $"{one.Kind}:{one.Rare + 1}").Select(one =>
            new JSON_SummonTables.Lot { pool = row["pool"], type = one.Type, iname = one.Name, rare = one.Rare, num = row.Int("num"), weight = row.Int("weight") })];
        // A misspelt name or an empty rarity stops the build here instead of leaving a pool
        // quietly short.
        return lots.Length > 0 ? lots : throw row.Wrong($"names {thing}, which is nothing");
    }

    private JSON_SummonTables.Offer Offer(Sheet.Row row, Sheet.Row tab)
    {
        // Terms of the offer and its tab are merged into one dictionary, so a word that stands in
        // both throws; an offer can't override its tab this way.
        var terms = Pairs([.. row.List("terms"), .. tab.List("terms")]);
        // A "pool" term sends the offer to another pool than its tab's; the checks below use the
        // pool chosen here.
        string group = tab["tab"], pool = terms.GetValueOrDefault("pool", tab["pool"]);
        string[] featured = tab.List("featured");
        int sure = row.Int("sure");
        // With "sure" at 5, the pool needs a lot of rare 4 or more. With 0 any lot will do, so an
        // offer whose pool has no lots is refused too.
        if (!Summons.lots.Any(lot => lot.pool == pool && lot.rare + 1 >= sure)) throw row.Wrong($"promises what {pool} hasn't got");
        if (featured.Except(Summons.lots.Where(lot => lot.pool == pool).Select(static lot => lot.iname)).Any()) throw tab.Wrong($"features what {pool} hasn't got");
        // The "coin" group shows the units of the RAREST pool, whatever the tab features. The
        // pickup view is off for a "secret" offer, or when nothing is featured and nothing can be
        // chosen. "final" counts only together with "choose".
        var gacha = new Json_GachaParam
        {
            iname = row["iname"], cat = group is "coin" or "gold" ? group : "", group = group, name = Term("little") > 0 ? "Little kiln" : tab["name"], msg = tab["line"], num = row.Int("num"),
            asset_bg = Term("apart") > 0 ? UlmyS3.UlmyS3ImageLoader.Mark + UlmyS3.UlmyS3ImageLoader.Hash(RoomApart) : tab["room"], asset_title = group, detail_url = group, cost = CostOf(row),
            units = group == "coin" ? [.. Summons.lots.Where(static lot => lot.pool == "RAREST").Select(static lot => lot.iname)] : Array.FindAll(featured, IsUnit),
            pickup_art = Array.FindAll(featured, static name => !IsUnit(name)),
            bonus_items = [.. Pairs(row.List("bonus")).Select(static bonus => new Json_GachaBonus { iname = bonus.Key, num = Number(bonus.Value) })],
            appeal = sure > 0 ? new() { message = $"At least one with {sure} diamonds" } : null,
            isDiscount = Term("voucher"), isDailyFree = Term("free"), isSimpleAnim = Term("quick"), isRateViewOff = Term("secret"), isLoop = 1,
            isPickupViewOff = Term("secret") > 0 || featured.Length == 0 && Term("choose") == 0 ? 1 : 0,
            pickup_select_num = Term("choose"), pickup_select_type = (int)(Term("choose") == 0 ? GachaPickupSelectType.None : Term("final") > 0 ? GachaPickupSelectType.UnChangeble : GachaPickupSelectType.Changeble),
        };
        // The promise is stored on the scale of rare: 5 diamonds become 4, while 0 and 1 both
        // become 0. "daily:2" gives a limit of 2 and sets the daily flag; with "limit:3" beside it
        // the two add up to 5.
        return new()
        {
            gacha = gacha, pool = pool, featured = featured, sure = Math.Max(sure - 1, 0), limit = Term("limit") + Term("daily"), daily = Term("daily") > 0,
            redraws = Term("redraws"), opening = Term("opening") > 0, little = Term("little") > 0, days = Term("days"),
        };

        // An absent term reads as 0 and a bare word as 1, so switches and counts go through the
        // same reader.
        int Term(string name) => Number(terms.GetValueOrDefault(name, "0"));

        static bool IsUnit(string name) => name.StartsWith("UN_", StringComparison.Ordinal);
    }

    /// <summary>
    /// Each price word fills its own field, so one offer can carry several prices at once; an empty
    /// list leaves the cost as it was created.
    /// </summary>
    private static Json_GachaCost CostOf(Sheet.Row row)
    {
        var cost = new Json_GachaCost();
        foreach (var (kind, value) in Pairs(row.List("price")))
        {
            switch (kind)
            {
                case "gold": cost.gold = Number(value); break;
                case "coin": cost.coin = Number(value); break;
                case "paid": cost.coin_p = Number(value); break;
                // Here the value is the ticket's name, not an amount, and the price is one ticket.
                case "ticket": cost.ticket = new() { iname = value, num = 1 }; break;
                // Any other word is taken as an item's name with its amount, so a misspelt
                // currency ends up as an item and raises no error here.
                default: cost.item = new() { iname = kind, num = Number(value) }; break;
            }
        }
        return cost;
    }

    /// <summary>Words like "limit:3"; one that stands alone says 1.</summary>
    private static Dictionary<string, string> Pairs(string[] words) =>
        words.Select(static word => word.Split(':')).ToDictionary(static pair => pair[0], static pair => pair.ElementAtOrDefault(1) ?? "1");

    /// <summary>
    /// Throws on empty text, on anything but a whole number and on what doesn't fit an int, so a
    /// bad cell stops the build.
    /// </summary>
    private static int Number(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);
}

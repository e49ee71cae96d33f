/*
 * Checks the tables of goods against the running server, from shop shelves and bundles to the uses
 * and sources of items. The constructor fixes the date, signs in and calls test/top, so the tests
 * begin with a player who can afford and enter what is sold. The methods marked with Answers are
 * extra server calls that exist for these tests and change or read the player's state from inside.
 * Several tests gather offending rows as text and assert that there are none, so one run names all
 * the faults it finds.
 */
using System.Text.RegularExpressions;
using Server.Calls;
using Server.Features;
using Server.Players;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Goes through all rows of the tables of goods: whatever is on offer can be had, does what it says, and is of use to somebody.</summary>
public partial class GoodsTests : ClientTest
{
    /// <summary>
    /// Thus something sold for 30,000 gold counts as 30 gems, or two buttons.
    /// </summary>
    private const int GemsForAButton = 15, GoldForAGem = 1000; // what both cost at their dearest

    // Where the master data says what things are spent on. All other tables give them.
    private static readonly string[] OfUnits = ["Recipe", "Unit", "TobiraRecipe", "TobiraEnhanceMaxItem", "TruthEquipmentRecipe"], OfRunes = ["RuneCost"], OfCards = ["ConceptLimitUpItem"];
    /// <summary>
    /// These name items without giving them. They are left out when sources are gathered, since a
    /// table such as Item, which lists all items, would make everything look obtainable.
    /// </summary>
    private static readonly string[] Describing = ["Item", "Fix", "Artifact", "Job", "Rune", "RuneMaterial", "UnitPieceShop", "GuildTrainingEnergyItem", "BondRecipe", "BondSubMaterials", "ConvertUnitPieceExclude"];

    public GoodsTests()
    {
        // The date is set before signing in, so that the account and the purses below are made
        // under it.
        Calendar.Now = new(2026, 6, 20, 13, 0, 0); // the festival
        SignIn();
        Ask("test/top");
    }

    private static JSON_MasterParam Master => Tables.World.Master;

    /// <summary>The highest level, every purse full, and a guild that has built all there is.</summary>
    [Answers("test/top")]
    internal static void ReachTheTop(Call call)
    {
        // The table holds the experience for each step, so its sum carries a new player to the
        // last level.
        call.GainExp(Master.PlayerLvTbl.Sum());
        call.Grant(new Json_Gift { gold = 100_000_000, coin = 100_000, arenacoin = 100_000, multicoin = 100_000, kakeracoin = 100_000 });
        // Paid coins are kept apart from the coin in the gift above and have to be filled by
        // themselves.
        call.Player.Data.Change().coin!.paid = 100_000;
        foreach (var coin in Master.Item.Where(static item => item.type == (int)EItemType.EventCoin)) call.GrantItem(coin.iname, 90_000);
        // The span is 3600 seconds from now, long enough for the purchases of a test to fall
        // within it.
        call.Player.Data.Change().g_shop = new() { time_start = call.Now, time_end = call.Now + 3600 };
    }

    /// <summary>
    /// Apart from test/top because it needs a guild, and the player has none until
    /// guild/apply/auto/join has succeeded.
    /// </summary>
    [Answers("test/top/guild")]
    internal static void BuildAll(Call call) => Guilds.Own(call).Points["GF_STALL"] = Master.GuildFacilityLvTbl.Sum(static step => step.guild_shop);

    [Answers("test/tries")]
    internal static object CountTries(Call call) => new { left = Battles.TriesLeft(call, Tables.World.Find<JSON_QuestParam>(call.Text("quest"))!) };

    [Fact]
    public void Every_shelf_of_every_shop_sells_to_whoever_has_come_far_enough()
    {
        // The tuple is evaluated from left to right, so the guild is joined before its stall is
        // built up.
        Assert.Equal((EErrCode.Success, EErrCode.Success), (OutcomeOf("guild/apply/auto/join"), OutcomeOf("test/top/guild")));
        // Opens each shop, buys one of each offer and keeps those that aren't sold. A shop that
        // sends no items counts as empty and not as a failure.
        var refused = from shop in Shop.All
                      let way = WayInto(shop)
                      from offer in Read<Json_LimitedShopResponse>(Ask(way.Path, way.Name)).shopitems ?? []
                      let outcome = OutcomeOf(way.Path + "/buy", $"{way.Name},'id':{offer.id},'buynum':1")
                      where outcome != EErrCode.Success
                      select $"{shop.Name} {offer.item!.iname}: {outcome}";
        // The query is lazy: the shops are asked and the goods bought only while this line goes
        // through it.
        Assert.Empty(refused);

        static (string Path, string Name) WayInto(Shop shop) => shop.Kind switch
        {
            ShopKind.Fixed => ("shop", $"\"iname\":\"{shop.Name}\""),
            ShopKind.Guerrilla => ("shop/guerrilla", "\"iname\":\"Guerrilla\""),
            _ => ("shop/limited", $"\"shopName\":\"{shop.Name}\""),
        };
    }

    [Fact]
    public void A_comfort_allows_more_tries_at_what_it_names()
    {
        foreach (var comfort in Master.ExpansionPurchase.Where(static comfort => comfort.expansion_type == (int)ExpansionPurchaseParam.eExpansionType.ChallengeCount))
        {
            // The link names either a single quest or a whole area. For an area, its first quest
            // is taken to stand for the rest.
            string named = Master.ExpansionPurchaseQuest.First(link => link.expansion_name == comfort.iname).name;
            string quest = Tables.World.Quests.quests.First(quest => quest.iname == named || quest.area == named).iname;
            // A new Guid makes each receipt a different purchase, so that none is mistaken for a
            // repetition of the one before.
            string receipt = $"{Guid.NewGuid():N}|{Master.BuyCoinProduct.First(product => product.iname == comfort.buy_coin_product).product_id}|device";
            int before = Tries(quest);
            Assert.Equal(EErrCode.Success, OutcomeOf("charge/v2/android/verify", $"'signed_data':'{receipt}','signature':'{Vrn.Purchase.Platform.PlayMoneyStore.Sign(receipt)}'"));
            // The name is on both sides only so that a failure shows which comfort it was.
            Assert.Equal((comfort.iname, before + comfort.value), (comfort.iname, Tries(quest)));
        }

        int Tries(string quest) => Read<TriesLeft>(Ask("test/tries", $"\"quest\":\"{quest}\"")).left;
    }

    [Fact]
    public void A_bundle_saves_what_it_says()
    {
        foreach (var bundle in Ware.All.Where(static ware => ware.Off > 0))
        {
            // Worth of the contents in buttons. With 300 paid gems, 150 free ones and things worth
            // 150, that is 600 / 15 = 40, so a bundle that claims 20% off may cost at most 32.
            // GemsFor takes the lowest price in the fixed shops, looks at the others only if those
            // don't sell the thing, and throws if nobody does.
            double parts = (bundle.Paid + bundle.Free + bundle.Holds.Sum(static thing => thing.num * GemsFor(thing.iname))) / GemsForAButton;
            Assert.True(bundle.Price <= parts * (100 - bundle.Off) / 100, $"{bundle.Title} costs {bundle.Price} buttons, its parts {parts:0.0}, and it says that it saves {bundle.Off}%.");
        }

        // A discount lasts only for a while, and what the market doesn't have every day is compared with the traders.
        static double GemsFor(string iname) => (from shop in Shop.All
                                                from shelf in shop.Shelves
                                                where shelf.Currency is ESaleType.Gold or ESaleType.Coin or ESaleType.Coin_P
                                                from goods in shelf.Goods
                                                where goods.Iname == iname
                                                let price = (double)goods.Price / shelf.Num
                                                orderby shop.Kind != ShopKind.Fixed
                                                group shelf.Currency == ESaleType.Gold ? price / GoldForAGem : price by shop.Kind == ShopKind.Fixed).First().Min();
    }

    [Fact]
    public void The_bag_leads_to_where_a_material_is_spent()
    {
        var rules = Master.Fix[0];
        // Some materials are named only in single fields of the rules and not in a recipe table,
        // so both are joined. A use without an entry here would throw in the query below.
        var spent = new Dictionary<ItemUse, HashSet<string>>
        {
            [ItemUse.Unit] = [.. NamesIn(OfUnits), .. rules.equip_cmn, rules.cmn_pi_all, .. rules.tobira_unlock_birth],
            [ItemUse.Artifact] = [.. rules.art_rare_pi, rules.art_cmn_pi],
            [ItemUse.Rune] = NamesIn(OfRunes),
            [ItemUse.Card] = NamesIn(OfCards),
        };
        var master = GameManager.Instance.MasterParam;
        Assert.Empty(from item in Master.Item
                     where item.type == (int)EItemType.Material
                     let use = ItemUses.Of(master.GetItemParam(item.iname)!, master)
                     where !spent[use].Contains(item.iname)
                     select $"{item.iname}: {use}");
    }

    [Fact]
    public void Whatever_there_is_can_be_had_in_ordinary_play()
    {
        // Moves on a day and logs in again, so the mail read below is that of a player who has
        // come back.
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        HashSet<string> given =
        [
            .. NamesIn([.. typeof(JSON_MasterParam).GetFields().Select(static table => table.Name).Except([.. OfUnits, .. OfRunes, .. OfCards, .. Describing])]),
            .. Names(RecordJson.Write(Tables.World.Quests)),
            .. Shop.All.SelectMany(static shop => shop.Shelves).SelectMany(static shelf => shelf.Goods).Select(static goods => goods.Iname),
            .. new[] { "QuestDropParam", "SummonTables", "CountupBonusTable", "MonthlyBonusTable", "SeasonRanks", "Server/Barrels", "Server/Expeditions", "Server/Wares" }
                .SelectMany(static file => Names(Resources.Load<TextAsset>("Data/" + file)!.Text)),
            Master.Fix[0].ch_piece_coin_iname, // from whomever the kiln calls twice
            .. new[] { true, false }.SelectMany(dated => Names(Ask(new ReqMail(1, dated, false, null!)))), // some things come by themselves
        ];
        // Year, month and day in this order sort as text just as they do as dates, so ordinal
        // comparison suffices. Items with a begin_at count only while they run; those without must
        // be obtainable at any time.
        string today = $"{Calendar.Now:yyyy-MM-dd}";
        Assert.Empty(from item in Master.Item
                     where item.iname.StartsWith("IT_", StringComparison.Ordinal) && !given.Contains(item.iname)
                     where item.begin_at is null || (string.CompareOrdinal(item.begin_at, today) <= 0 && string.CompareOrdinal(today, item.end_at) <= 0)
                     select item.iname);
    }

    /// <summary>
    /// Tables are found by field name through reflection, so a misspelt or renamed one throws here
    /// rather than being passed over.
    /// </summary>
    private static HashSet<string> NamesIn(string[] tables) =>
        [.. tables.SelectMany(static table => Names(RecordJson.Write(typeof(JSON_MasterParam).GetField(table)!.GetValue(Master)!)))];

    private static IEnumerable<string> Names(string text) => ItemName().Matches(text).Select(static name => name.Value);

    /// <summary>
    /// Takes the longest run, so IT_A_2 is not also counted as IT_A. Items whose names don't begin
    /// with IT_ are invisible to whatever relies on this.
    /// </summary>
    [GeneratedRegex("IT_[A-Z0-9_]+")]
    private static partial Regex ItemName();

    private sealed class TriesLeft
    {
        /// <summary>
        /// Must be called the same as the property that CountTries answers with, since the answer
        /// is read into it by name.
        /// </summary>
        public int left;
    }
}

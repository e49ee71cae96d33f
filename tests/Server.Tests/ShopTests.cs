using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Shops as the server keeps them. A new player has 10,000 gold, 20 postcards and no tokens.</summary>
public class ShopTests : ClientTest
{
    public ShopTests()
    {
        // The tenth of a month, an hour after new goods came.
        Calendar.Now = new(2026, 6, 10, 13, 0, 0);
        SignIn();
    }

    private Json_PlayerDataAll Now => Read(Ask("login"));

    [Fact]
    public void An_offer_gets_dearer_lot_by_lot_until_it_is_sold_out_and_comes_back_with_new_goods()
    {
        Ask("test/grow");
        int gold = Now.player.gold, id = Offer("IT_BREAD").id;
        Assert.Equal(3000, Offer("IT_BREAD").cost!.next);
        Assert.Equal(EErrCode.ShopSoldOut, OutcomeOf(new ReqItemShopBuypaid("Normal", id, 3, null!))); // not across a step
        for (int lot = 0; lot < 3; lot++) Ask(new ReqItemShopBuypaid("Normal", id, 2, null!));
        Assert.Equal((gold - 2 * (1500 + 3000 + 4500), 1), (Now.player.gold, Offer("IT_BREAD").sold));
        Assert.Equal(EErrCode.ShopSoldOut, OutcomeOf(new ReqItemShopBuypaid("Normal", id, 1, null!)));

        Calendar.Ahead += TimeSpan.FromHours(5);
        Assert.Equal((0, 1500), (Offer("IT_BREAD").sold, Offer("IT_BREAD").cost!.value));
    }

    [Theory]
    [InlineData("shop/buy", "'iname':'Normal','id':1,'buynum':-1", EErrCode.IllegalParam)]
    [InlineData("shop/buy", "'iname':'Normal','id':2,'buynum':1", EErrCode.ShopRefreshItemList)]
    [InlineData("shop/buy", "'iname':'Normal','id':99001,'buynum':1", EErrCode.ShopBuyItemNotFound)]
    [InlineData("shop/buy", "'iname':'Guerrilla','id':1,'buynum':1", EErrCode.ShopBuyNotFound)]
    [InlineData("shop/buy", "'iname':'Multi','id':2001,'buynum':1", EErrCode.ShopBuyCostShort)]
    [InlineData("shop/guerrilla/buy", "'id':1,'buynum':1", EErrCode.ShopBuyOutofPeriod)]
    [InlineData("shop/event/buy", "'shopName':'EventFair','id':1001,'buynum':1", EErrCode.ShopBuyCostShort)]
    [InlineData("shop/event", "'shopName':'EventFair-5'", EErrCode.ShopBuyOutofPeriod)]
    [InlineData("shop/limited/buy", "'shopName':'LimitedTrunk','id':1,'buynum':1", EErrCode.ShopBuyCostShort)] // given gems don't count
    [InlineData("shop/limited/shoplist", "'is_port_shop':1", EErrCode.Guild_NotJoined)]
    [InlineData("shop/update", "'iname':'LimitedTrunk','costiname':''", EErrCode.ShopRefreshLvSort)]
    [InlineData("shop/gold/buy", "'coin':0", EErrCode.GoldBuyCostShort)]
    [InlineData("item/sell", "'sells':[{'iid':5,'num':1}]", EErrCode.NoItemSell)]
    [InlineData("item/auto/sell_all", "", EErrCode.NoItemSell)]
    public void What_breaks_a_rule_is_refused_and_costs_nothing(string path, string parameters, EErrCode refusal)
    {
        Ask("test/grow");
        string before = Belongings();
        Assert.Equal((refusal, before), (OutcomeOf(path, parameters), Belongings()));
    }

    [Fact]
    public void Clothes_are_no_longer_offered_to_whoever_has_them()
    {
        Ask("test/grow");
        Assert.Equal(0, Ticket().sold);
        Ask("test/dress");
        Assert.Equal(1, Ticket().sold);
        Assert.Equal(EErrCode.ShopSoldOut, OutcomeOf("shop/limited/buy", $"'shopName':'LimitedTrunk','id':{Ticket().id},'buynum':1"));

        JSON_LimitedShopItemListSet Ticket() =>
            Read<Json_LimitedShopResponse>(Ask("shop/limited", "\"shopName\":\"LimitedTrunk\"")).shopitems!.Single(static offer => offer.item!.iname == "IT_SKIN_FAIR");
    }

    [Answers("test/dress")]
    internal static void Dress(Call call) => call.GrantItem("IT_SKIN_FAIR", 1);

    [Fact]
    public void Runes_are_not_offered_before_anybody_can_wear_them()
    {
        Ask("test/grow");
        Assert.Equal((true, true), (SellsRunes(), ListsRunes()));
        Ask("test/shrink");
        Assert.Equal((false, false), (SellsRunes(), ListsRunes()));

        bool SellsRunes() => Read<Json_ShopResponse>(Ask(new ReqItemShop("Artifact", null!))).shopitems!.Any(static offer => offer.item!.iname == "IT_HAMPER_CART");
        bool ListsRunes() => Read<Json_ShopLineup>(Ask("shop/itemlist", "'shopName':'Artifact'")).shopitems!.Any(static shelf => shelf.items!.Any(static goods => goods!.iname == "IT_HAMPER_CART"));
    }

    [Answers("test/shrink")]
    internal static void Shrink(Call call) => call.Player.Data.Change().lv = 10;

    [Fact]
    public void Only_what_the_player_has_is_sold_and_only_where_it_belongs()
    {
        long postcards = Now.items.Single(static item => item.iname == "IT_POSTCARD").iid;
        Assert.Equal(EErrCode.ShopBuyLvShort, OutcomeOf(new ReqItemShop("Monozuki", null!)));
        Assert.Equal(EErrCode.NoItemSell, OutcomeOf(new ReqItemSell(new() { [postcards] = 21 }, false, null!)));
        Assert.Equal(EErrCode.NoItemSell, OutcomeOf(new ReqItemSell(new() { [postcards] = -1 }, false, null!)));
        Assert.Equal(EErrCode.ConvertAnotherItem, OutcomeOf(new ReqItemSell(new() { [postcards] = 1 }, true, null!)));
        Assert.Equal(EErrCode.NoItemSell, OutcomeOf(new ReqSellPiece(new() { [postcards] = 1 }, null!)));
        var sold = Read(Ask(new ReqItemSell(new() { [postcards] = 5 }, false, null!)));
        Assert.Equal((10100, 15), (sold.player.gold, Assert.Single(sold.items).num));
    }

    [Fact]
    public void Valuables_are_sold_as_far_as_the_purse_has_room()
    {
        Ask("test/rich");
        var sold = Read<ReqItemSellConvert.Response>(Ask("item/auto/sell_all"));
        Assert.Equal((1, 5000, 1), (sold.sellItems!.Single()!.sellNum, sold.sellItems![0]!.sellGold, sold.isRemain));
        Assert.Equal(int.MaxValue - 2000, Now.player.gold);
        Assert.Equal(EErrCode.GoldOverSell, OutcomeOf("item/auto/sell_all", ""));
    }

    /// <summary>Gives three gold teeth, and room for one.</summary>
    [Answers("test/rich")]
    internal static void Enrich(Call call)
    {
        call.GrantItem("IT_GOLDTOOTH", 3);
        call.Player.Data.Change().gold = int.MaxValue - 7000;
    }

    [Fact]
    public void The_kilns_coins_become_gems_with_the_new_month_and_that_is_told_once()
    {
        Ask("test/grow");
        int gems = Now.player.coin.free;
        Assert.Equal(0, Lapsed().coin);
        Calendar.Ahead += TimeSpan.FromDays(25);
        var told = Lapsed();
        Assert.Equal((9, 5, 0), (told.coin, told.stone, Lapsed().coin));
        Assert.Equal(0, Now.items.Single(static item => item.iname == GachaWindow.SummonCoinItem).num);
        Assert.True(Now.player.coin.free >= gems + 5);

        FlowNode_ReqCoinConvert.JSON_OldCoin Lapsed() => Read<FlowNode_ReqCoinConvert.JSON_ConvertedCoin>(Ask(new ReqCoinConvert(null!))).oldcoin!;
    }

    [Fact]
    public void Last_months_coins_of_the_kiln_dont_take_new_ones_along()
    {
        Ask("test/grow");
        Calendar.Ahead += TimeSpan.FromDays(25);
        Ask("gacha/exec", "\"gachaid\":\"EVERYDAY_10\""); // by somebody who has played on
        Assert.Equal(10, Now.items.Single(static item => item.iname == GachaWindow.SummonCoinItem).num);
        Assert.Equal(9, Read<FlowNode_ReqCoinConvert.JSON_ConvertedCoin>(Ask(new ReqCoinConvert(null!))).oldcoin!.coin);
    }

    [Fact]
    public void A_limited_shop_shows_what_is_sold_out_last_and_notes_a_step_in_any_order()
    {
        var shop = new LimitedShopData();
        Assert.True(shop.Deserialize([Sent(1, sold: 1), Sent(2), Sent(3, sold: 1), Sent(4)]));
        Assert.Equal([2, 4, 1, 3], shop.items.Select(static offer => offer.id));

        ShopBuyStepupInfoData.Reset();
        Assert.True(shop.Deserialize(new Json_LimitedShopBuyResponse { currencies = new(), mail_info = new(), shopitems = [Sent(1, sold: 1), Sent(2, step: 1), Sent(3), Sent(4)] }));
        Assert.Equal((true, 100, 200), (ShopBuyStepupInfoData.IsSet, ShopBuyStepupInfoData.PriceBefore, ShopBuyStepupInfoData.PriceAfter));
        ShopBuyStepupInfoData.Reset();

        static JSON_LimitedShopItemListSet Sent(int id, int sold = 0, int step = 0) => new()
        {
            id = id, sold = sold, item = new() { iname = "IT_BREAD", itype = "item", num = 1, step = step }, cost = new() { type = "gold", value = 100 + 100 * step },
        };
    }

    [Fact]
    public void Each_end_of_an_offer_is_announced_once()
    {
        ShopItem offer = new() { id = 1, end = 50 };
        Assert.Single(ShopTimeOuts.Announce("warned", "cart", [offer]));
        Assert.Empty(ShopTimeOuts.Announce("warned", "cart", [offer]));
        Assert.Single(ShopTimeOuts.Announce("warned", "trunk", [offer]));
        ShopTimeOuts.Prune("warned", [new() { gname = "cart" }]);
        Assert.Empty(ShopTimeOuts.Announce("warned", "cart", [offer]));
        Assert.Single(ShopTimeOuts.Announce("warned", "trunk", [offer]));
        offer.end++;
        Assert.Single(ShopTimeOuts.Announce("warned", "cart", [offer]));
    }

    private string Belongings() => $"{Now.player.gold} {RecordJson.Write(Now.player.coin)} {RecordJson.Write(Now.items)}";

    private Json_ShopItem Offer(string iname) => Read<Json_ShopResponse>(Ask(new ReqItemShop("Normal", null!))).shopitems!.Single(offer => offer.item!.iname == iname);
}

using Vrn.Purchase;
using Vrn.Purchase.API;
using Vrn.Purchase.Platform;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The gem shop as the server keeps it.</summary>
public class StoreTests : ClientTest
{
    private static readonly string[] Purses = ["coins.purse", "coins.jar", "coins.bucket", "coins.barrow"];

    public StoreTests()
    {
        Calendar.Now = new(2026, 6, 10, 13, 0, 0);
        SignIn();
    }

    private Json_PlayerDataAll Now => Read(Ask("login"));
    private JSON_ProductParamResponse Products => Read<JSON_ProductParamResponse>(Ask("product"));

    [Fact]
    public void A_receipt_is_credited_once_also_after_a_restart_and_a_changed_one_never()
    {
        string receipt = Receipt("coins.jar");
        Assert.Equal(EErrCode.ChargeError, Send(receipt.Replace("jar", "barrow"), PlayMoneyStore.Sign(receipt)));
        Assert.Equal(EErrCode.Success, Send(receipt));
        Restart();
        Assert.Equal(EErrCode.Success, Send(receipt));
        Assert.Equal(150, Now.player.coin.paid);
    }

    [Fact]
    public void A_receipt_for_trying_things_out_buys_nothing() =>
        Assert.Equal((EErrCode.ChargeError, 0), (OutcomeOf(new ReqProductBuy("p_10_coin", "test_receipt", "test_transactionid", null!)), Now.player.coin.paid));

    [Fact]
    public void The_buttons_of_a_month_run_out_and_come_again()
    {
        Assert.Equal([EErrCode.Success, EErrCode.Success, EErrCode.ChargeError], Enumerable.Range(0, 3).Select(_ => Buy("coins.barrow")).ToArray());
        Assert.Equal(["tessaril.coins.pocket"], Read<JSON_ChargeCheckResponse>(Ask(new ReqChargeCheck("tessaril.coins.pocket", 2, true, null!))).reject_ids!);
        Calendar.Ahead += TimeSpan.FromDays(25);
        Assert.Equal(EErrCode.Success, Buy("coins.barrow"));
    }

    /// <summary>What can be had once, or pays day by day, brings more than purses, which are for what is left as a month ends; shoes are a matter of taste.</summary>
    [Fact]
    public void The_shop_marks_what_brings_most_for_the_buttons_that_are_left()
    {
        var month = new DateTime(Calendar.Now.Year, Calendar.Now.Month, 1).AddMonths(1);
        Calendar.Now = month.AddHours(12);
        Assert.Equal([true, true, true, false, false], new[] { "bundle.starter", "club.vip", "club.month", "coins.barrow", "comfort.speed" }.Select(Best().Contains));
        while (Best() is [var best, ..]) Assert.Equal(EErrCode.Success, Buy(best));
        Calendar.Now = month.AddMonths(1).AddHours(12);
        while (Best() is [var best, ..]) Assert.Equal(EErrCode.Success, Buy(best));
        Calendar.Now = month.AddMonths(3).AddHours(-12);
        Assert.Contains("coins.daily", Best()); // there are buttons left for what comes anew each day
        while (Best() is [var best, ..] && !Purses.Contains(best)) Assert.Equal(EErrCode.Success, Buy(best));
        Assert.Contains(Assert.Single(Best()), Purses);

        string[] Best() => [.. Read<Prices>(Ask("api/charge/googleplay/products")).best.Select(static id => id["tessaril.".Length..])];
    }

    [Theory]
    [InlineData(27, false, 0)]
    [InlineData(28, false, 1)]
    [InlineData(30, false, 1)]
    [InlineData(30, true, 0)]
    public void Home_tells_of_buttons_that_are_soon_gone(int day, bool spends, int told)
    {
        Come(day, spends);
        Assert.Equal(told, Read<JSON_HomeApiResponse>(Ask("home")).player!.buttons_lapse);
    }

    /// <summary>A newcomer to the season who gains a rank a day.</summary>
    [Theory]
    [InlineData(21, false, 1)]
    [InlineData(22, false, 0)]
    [InlineData(21, true, 0)]
    public void The_season_leads_to_its_pass_while_that_can_still_pay(int day, bool spends, int leads)
    {
        Come(day, spends);
        Assert.Equal(leads, Read<Json_SeasonPassResponse>(Ask("season_pass")).pass_in_reach);
    }

    /// <summary>They fire ten tiles for half of the usual price, once a day.</summary>
    [Fact]
    public void The_kiln_tells_what_bought_gems_are_good_for_once_its_free_tile_is_fired()
    {
        Assert.Equal(EErrCode.Success, Buy("coins.bucket"));
        foreach (string fired in (string[])["MORNING_1", "MORNING_PAID", ""])
        {
            Assert.Equal(fired, Read<Json_GachaList>(Ask("gacha")).gachas!.Where(static gacha => gacha is { advice: not 0, group: "morning" }).Select(static gacha => gacha.iname).SingleOrDefault(""));
            if (fired != "") Assert.Equal(EErrCode.Success, OutcomeOf("gacha/exec", $"'gachaid':'{fired}'"));
        }
    }

    [Fact]
    public void A_bought_pass_is_for_one_season()
    {
        Assert.Equal([EErrCode.Success, EErrCode.ProductPurchaseMax], [Buy("season.pass"), Buy("season.pass")]);
        Assert.Equal(1, HasPass());
        Calendar.Ahead += TimeSpan.FromDays(25);
        Assert.Equal((0, EErrCode.Success), (HasPass(), Buy("season.pass")));

        int HasPass() => Read<ReqSeasonPassPurchased.Response>(Ask("season_pass/premium")).is_premium;
    }

    [Fact]
    public void A_card_pays_with_each_days_missions_and_is_renewed_in_its_last_days()
    {
        Assert.Equal(EErrCode.TrophyRollBack, Claim());
        Assert.Equal([EErrCode.Success, EErrCode.ChargeVipRemains], [Buy("club.vip"), Buy("club.vip")]);
        Assert.Equal([EErrCode.Success, EErrCode.TrophyRewarded], [Claim(), Claim()]);

        long end = Now.player.vip.expired_at;
        Calendar.Ahead += TimeSpan.FromDays(28);
        Ask("login"); // the client learns what day it is
        Assert.Equal([EErrCode.Success, EErrCode.Success], [Claim(), Buy("club.vip")]);
        Assert.Equal(end + 30 * 86400, Now.player.vip.expired_at);

        EErrCode Claim()
        {
            int today = TimeManager.ServerTime.ToYMD();
            return OutcomeOf("trophy/reward", $"'trophyprogs':[{{'iname':'MS_DAILY_CARD','pts':[1],'ymd':{today},'rewarded_at':{today}}}]");
        }
    }

    [Fact]
    public void All_goods_in_one_answer_are_those_of_the_others_by_tab()
    {
        JSON_IAPParamResponse Board(IAPBoardType type) => Read<JSON_IAPParamResponse>(Ask(new ReqIAPBoard((int)type, null!)));
        var (all, gems, steps) = (Board(IAPBoardType.None), Board(IAPBoardType.Gems), Products.buycoinsteps.Select(static step => step.product_id));
        Assert.Equal(Products.products.Select(static product => product.product_id).Except(steps), all.products!.Select(static product => product.product_id));
        Assert.Equal(Read<JSON_BundleParamResponse>(Ask("bundle")).bundles!.Length, all.bundles!.Length);
        Assert.Empty(gems.bundles ?? []);
        Assert.Equal(all.products!.Where(static product => product.tab == "sys.STORE_TAB_GEMS").Select(static product => product.product_id), gems.products!.Select(static product => product.product_id));
    }

    [Fact]
    public void A_store_that_asks_for_ages_sells_nothing_before_it_knows_the_birthday()
    {
        Server.Options.AsksAges = true;
        var jar = new Func<ReqChargeCheck>(static () => new("tessaril.coins.jar", 10, true, null!));
        Assert.Equal(EErrCode.ChargeAge000, OutcomeOf(jar()));
        Assert.Null(Tell(2007, 2, 29));
        Assert.Equal((18, 18), (Tell(2007, 6, 11), Read<JSON_ChargeCheckResponse>(Ask(jar())).age));
        Assert.Null(Tell(1988, 6, 11));
        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(19, Read<JSON_ChargeCheckResponse>(Ask(jar())).age);

        int? Tell(int year, int month, int day)
        {
            var (isAnswered, age) = (false, (int?)null);
            new ChargeAge(year, month, day).Ask(answer => (isAnswered, age) = (true, answer?.Age));
            Until(() => isAnswered);
            return age;
        }
    }

    [Theory]
    [InlineData("nothing", EErrCode.ProductCantPurchase)]
    [InlineData("step.second", EErrCode.ProductIllegalDate)]
    [InlineData("deal.week", EErrCode.ProductIllegalDate)]
    [InlineData("bundle.keys", EErrCode.CanNotBuyUnlockLv)]
    public void What_is_not_on_offer_is_not_sold(string product, EErrCode refusal) => Assert.Equal((refusal, 0), (Buy(product), Now.player.coin.paid));

    [Theory]
    [InlineData("coins.daily", EErrCode.ProductPurchaseMax, 1)]
    [InlineData("bundle.kiln", EErrCode.ProductPurchaseMax, 25)]
    [InlineData("club.month", EErrCode.ChargePremiumRemains, 30)]
    [InlineData("comfort.speed", EErrCode.ExpansionTermRemains, 30)]
    public void Some_things_are_sold_again_only_after_a_time(string product, EErrCode refusal, int days)
    {
        Assert.Equal((EErrCode.Success, refusal), (Buy(product), Buy(product)));
        Calendar.Ahead += TimeSpan.FromDays(days);
        Assert.Equal(EErrCode.Success, Buy(product));
    }

    [Fact]
    public void One_shelf_is_for_those_who_keep_an_address_where_one_leads_somewhere()
    {
        Ask("test/grow");
        Assert.Equal(EErrCode.Success, Buy("regular.loan"));
        Calendar.Ahead += TimeSpan.FromDays(31);
        Server.Options.IsPrivate = false;
        Assert.Equal(EErrCode.ProductCantPurchase, Buy("regular.loan"));
        var hub = GameManager.Instance;
        OutcomeOf("auth/email/register", $"'device_id':'{hub.DeviceId}','secret_key':'{hub.SecretKey}','email':'tilda@hill.example','password':'longer than this'");
        Assert.Equal(EErrCode.Success, Buy("regular.loan"));
    }

    [Fact]
    public void Only_the_gift_is_given_away_and_that_once_a_day()
    {
        Assert.Equal(EErrCode.ProductCantPurchase, Take("bundle.kiln"));
        for (int day = 0; day < 2; day++, Calendar.Ahead += TimeSpan.FromDays(1))
            Assert.Equal((EErrCode.Success, EErrCode.ProductPurchaseMax), (Take("bundle.free.bun"), Take("bundle.free.bun")));
        Assert.Equal(EErrCode.FirstChargeNoLog, OutcomeOf("charge/bonus/exec"));

        EErrCode Take(string bundle) => OutcomeOf("bundle/free", $"'product_id':'tessaril.{bundle}'");
    }

    [Fact]
    public void What_the_store_sends_along_comes_once_for_each_purchase_and_is_never_on_offer()
    {
        const string basket = "bundle.rew.basket";
        Assert.Equal((EErrCode.ProductIllegalDate, EErrCode.ProductCantPurchase), (Buy(basket), OutcomeOf("bundle/free", $"'product_id':'tessaril.{basket}'")));
        Buy("coins.bucket");
        Assert.Equal((EErrCode.Success, EErrCode.ProductIllegalDate), (Buy(basket), Buy(basket)));
        Assert.DoesNotContain(Read<JSON_BundleParamResponse>(Ask("bundle")).bundles!, static bundle => bundle.product_id.EndsWith(basket, StringComparison.Ordinal));
    }

    [Fact]
    public void The_presents_for_buying_are_earned_and_given_once()
    {
        Assert.Equal(EErrCode.CoinBuyUse_OutOfPeriod, Claim());
        Buy("coins.barrow");
        Assert.Equal((EErrCode.Success, EErrCode.CoinBuyUse_OutOfPeriod), (Claim(), Claim()));
        Assert.Equal((EErrCode.Success, EErrCode.FirstChargeReceipt), (OutcomeOf("charge/bonus/exec"), OutcomeOf("charge/bonus/exec")));

        EErrCode Claim() => OutcomeOf(new ReqCoinBuyUseBonusReward("CB_BOUGHT", 500, null!));
    }

    [Fact]
    public void An_offer_waits_until_the_player_is_told_and_then_runs_out_for_good()
    {
        Ask("test/grow");
        Assert.Equal(0, Products.hot_deals.Single().start_time);
        Calendar.Ahead += TimeSpan.FromDays(3);
        Ask("product/hotdeal/start", "\"hot_deals\":[{\"buy_coin_product_id\":\"PR_LEVEL_20\"}]");
        Assert.NotEqual(0, Products.hot_deals.Single().start_time);
        Calendar.Ahead += TimeSpan.FromHours(25);
        Assert.Equal((0, EErrCode.ProductIllegalDate), (Products.hot_deals?.Length ?? 0, Buy("deal.level20")));
    }

    [Fact]
    public void A_rare_guest_brings_an_offer_before_another_summon_can_hide_him()
    {
        const string ten = "\"gachaid\":\"FIRST_10\"";
        for (int draws = 0; draws < 200 && !BringsHim(Ask("gacha/exec", ten)); draws++) { } // it may be drawn again as often as one likes
        var kept = Read<Json_GachaResult>(Ask("gacha/exec", ten + ",\"is_decision\":1"));
        Assert.Equal(["PR_RARE"], kept.hot_deals!.Select(static deal => deal.buy_coin_product_id));

        static bool BringsHim(string answer) =>
            Read<Json_GachaResult>(answer).add!.Any(static drop => drop.type == "unit" && GameManager.Instance.MasterParam.GetUnitParam(drop.iname)!.rare >= 4);
    }

    [Fact]
    public void A_member_gets_a_present_for_each_day_of_coming()
    {
        Buy("club.month");
        Calendar.Ahead += TimeSpan.FromDays(3);
        Ask("login");
        Assert.Equal(2, Read<Json_LoginBonusTable>(Ask("premium/bonus")).count);
    }

    [Fact]
    public void The_market_week_brings_more_gems_and_ends()
    {
        Assert.Equal((20, true), Bought());
        Calendar.Ahead += TimeSpan.FromDays(5);
        Assert.Equal((5, false), Bought());

        (int Gems, bool IsOnSale) Bought()
        {
            int before = Now.player.coin.free;
            bool sale = Products.products.Single(static product => product.product_id == "tessaril.coins.purse").sale != null;
            Buy("coins.purse");
            return (Now.player.coin.free - before, sale);
        }
    }

    [Fact]
    public void A_growing_bundle_pays_its_buyer_once_for_each_level_that_was_reached()
    {
        Ask("test/grow");
        Assert.Equal(EErrCode.IllegalParam, Claim(10));
        Buy("bundle.growth");
        int before = Now.player.coin.free;
        Assert.Equal([EErrCode.Success, EErrCode.IllegalParam, EErrCode.IllegalParam, EErrCode.IllegalParam], new[] { 10, 10, 15, 60 }.Select(Claim).ToArray());
        Assert.Equal(before + 50, Now.player.coin.free);
        Assert.Contains(Read<JSON_BundleParamResponse>(Ask("bundle")).bundles!, static bundle => bundle.product_id == "tessaril.bundle.growth");

        EErrCode Claim(int level) => OutcomeOf(new ReqUpdateBundle("tessaril.bundle.growth", $"{level}", null!));
    }

    [Theory]
    [InlineData(typeof(GooglePlay))]
    [InlineData(typeof(AmazonAppStore))]
    [InlineData(typeof(AppStore))]
    [InlineData(typeof(AUMarket))]
    [InlineData(typeof(WindowsStore))]
    public void Every_store_has_its_receipts_checked_and_credited_once(Type store)
    {
        var (billing, ears) = (new Billing(), new Ears());
        var handler = new PurchaseHandler(handler => (IPurchaseFlowImpl)Activator.CreateInstance(store, handler, billing)!) { GlobalListener = ears };
        handler.Init(["tessaril.coins.jar"]);
        Until(() => handler.initialized);
        string receipt = Receipt("coins.jar");
        Assert.Equal(("refused", 0), (Deliver(receipt, PlayMoneyStore.Sign(Receipt("coins.jar"))), Now.player.coin.paid));
        Assert.Equal(("paid", 150), (Deliver(receipt, PlayMoneyStore.Sign(receipt)), Now.player.coin.paid));
        Assert.Equal(PlayMoneyStore.Signed(receipt), billing.Consumed);
        Assert.Equal(("paid", 150), (Deliver(receipt, PlayMoneyStore.Sign(receipt)), Now.player.coin.paid));

        string? Deliver(string paper, string signature)
        {
            ears.Heard = null;
            billing.Listener!.OnPurchaseResult(IPaybridge.RESULT_SUCCEEDED, new(new(paper, signature), [new($"{paper}|{signature}", "tessaril.coins.jar", paper, signature)]));
            Until(() => ears.Heard != null);
            return ears.Heard;
        }
    }

    [Fact]
    public void A_purchase_ends_only_with_its_own_product_and_the_store_keeps_the_others()
    {
        var (billing, ears) = (new Billing(), new Ears());
        var handler = new PurchaseHandler(handler => new GooglePlay(handler, billing)) { GlobalListener = ears };
        handler.Init(["tessaril.coins.jar"]);
        handler.OnProductResult(ResultCode.Succeeded, [new("tessaril.coins.jar", "", "", "", "", 10)]);
        Until(() => handler.initialized);
        string purse = Receipt("coins.purse"), jar = Receipt("coins.jar");

        handler.Purchase("tessaril.coins.jar");
        Deliver(purse);
        Until(() => Now.player.coin.paid > 0); // receipts are checked side by side, and this answer is to come first
        Deliver(jar);
        Until(() => ears.Orders.Count > 0);
        Deliver(purse);
        Until(() => ears.Orders.Count > 1);

        Assert.Equal([jar, purse], ears.Orders);

        void Deliver(string paper)
        {
            string signature = PlayMoneyStore.Sign(paper);
            billing.Listener!.OnPurchaseResult(IPaybridge.RESULT_SUCCEEDED, new(new(paper, signature), [new(paper, paper.Split('|')[1], paper, signature)]));
        }
    }

    [Fact]
    public void What_was_paid_before_the_game_was_cut_off_is_credited_later_and_once()
    {
        const string key = "play_money_receipts";
        var (mine, another) = ($"{Guid.NewGuid():N}|tessaril.coins.jar|{GameManager.Instance.DeviceId}", Receipt("coins.barrow"));
        UserInfoManager.Instance.SetValue(key, $"{mine} {another}");
        var ears = new Ears();
        IPurchaseFlowImpl store = null!;
        var handler = new PurchaseHandler(handler => store = new GooglePlay(handler, new PlayMoneyStore())) { GlobalListener = ears };
        handler.Init(["tessaril.coins.jar"]);
        Until(() => handler.initialized);

        store.Resume();
        Until(() => ears.Orders.Count > 0);
        store.Resume();

        Assert.Equal((150, another), (Now.player.coin.paid, UserInfoManager.Instance.GetValue(key)));
        Assert.Equal([PlayMoneyStore.Signed(mine)], ears.Orders);
    }

    [Fact]
    public void An_order_that_comes_again_lengthens_no_membership()
    {
        var (player, rules) = (GameManager.Instance.Player, GameManager.Instance.MasterParam.FixParam);
        rules.VipCardDate = 30;
        foreach (string order in new[] { "7", "7", "8" }) PaymentManager.Instance.OnPurchaseSucceeded(new() { ProductId = rules.VipCardProduct, TransactionId = order });
        Assert.Equal(60, (player.VipExpiredAt - TimeManager.ServerTime).Days);
    }

    [Fact]
    public void A_store_behind_the_payment_service_sells_once_the_player_has_agreed()
    {
        var ears = new Ears();
        var handler = new PurchaseHandler(static handler => new DMMGamesStore(handler)) { GlobalListener = ears };
        handler.Init(["tessaril.coins.jar", "tessaril.coins.barrow"]);
        Until(() => handler.initialized);
        Assert.Equal(["paid", "paid", "short"], new[] { "coins.barrow", "coins.jar", "coins.barrow" }.Select(Buy).ToArray());
        Assert.Equal(900, Now.player.coin.paid);

        string Buy(string product)
        {
            ears.Heard = null;
            Assert.True(handler.Purchase("tessaril." + product));
            handler.Confirmed(true);
            Until(() => ears.Heard != null);
            return ears.Heard!;
        }
    }

    [Fact]
    public void A_payment_whose_answer_was_lost_is_found_and_credited()
    {
        var ears = new Ears();
        var handler = new PurchaseHandler(static handler => new DMMGamesStore(handler)) { GlobalListener = ears };
        handler.OnProductResult(ResultCode.Succeeded, [new("tessaril.coins.jar", "", "", "", "", 10)]);
        Ask("pas/dmmgamesstore/tessaril/purchase", "\"product_id\":\"tessaril.coins.jar\"");
        var (whole, cut) = (Vrn.SDK.Configuration, Vrn.SDK.Configuration);
        var env = whole.GetEnv<Vrn.App.Environment>();
        env.SetValue("corebeacon_url", "http://127.0.0.1:9"); // nobody is there
        cut.Env = env;

        Vrn.SDK.Configuration = cut;
        handler.Purchase("tessaril.coins.jar");
        handler.Confirmed(true);
        Vrn.SDK.Configuration = whole;
        Until(() => ears.Heard != null);

        Assert.Equal(("paid", 150), (ears.Heard, Now.player.coin.paid));
    }

    [Fact]
    public void A_new_start_of_the_SDK_frees_a_store_whose_purchase_it_cut_short()
    {
        PurchaseHandler.Instance.isProcessing = true;
        Vrn.SDK.Reset();
        Assert.False(PurchaseHandler.Instance.isProcessing);
    }

    private sealed class Prices
    {
        public string[] best = [];
    }

    private static string Receipt(string product) => $"{Guid.NewGuid():N}|tessaril.{product}|device";

    private void Come(int day, bool spends)
    {
        Calendar.Now = new(2026, 6, day, 13, 0, 0);
        SignIn();
        for (int i = 0; i < 2 && spends; i++) Buy("coins.barrow");
    }

    private EErrCode Buy(string product) => Send(Receipt(product));

    private EErrCode Send(string receipt, string? signature = null) =>
        OutcomeOf("charge/v2/android/verify", $"'signed_data':'{receipt}','signature':'{signature ?? PlayMoneyStore.Sign(receipt)}'");

    /// <summary>A store that is ready at once, and remembers what it was told to forget.</summary>
    private sealed class Billing : IPaybridge
    {
        public IPurchaseListener? Listener { get; private set; }
        public string? Consumed { get; private set; }

        public void Init(string[] productIds, IPurchaseListener listener) => (Listener = listener).OnInitResult(IPaybridge.RESULT_SUCCEEDED);
        public void UpdateProducts(string[] productIds) { }
        public bool Purchase(string productId, string accountId) => false;
        public void Resume(string accountId) { }
        public void Consume(string productId, string receiptId) => Consumed = receiptId;
        public void Refused(string receiptId) { }
    }

    private sealed class Ears : IPurchaseGlobalListener
    {
        public string? Heard { get; set; }
        public List<string> Orders { get; } = [];

        public void OnInitialized() { }
        public void OnPurchaseAlreadyOwned() => Heard = "refused";
        public void OnInsufficientBalances() => Heard = "short";

        public void OnPurchaseSucceeded(FulfillmentResult? result)
        {
            Heard = "paid";
            Orders.AddRange(result!.SucceededTransactions.Select(static order => order.TransactionId));
        }
    }
}

/*
 * Checks shop rules without a real store: the course of a purchase, the merging of product data,
 * ring fill, Roman numerals and the clearing of bought offers. The purchase test plays the
 * platform by calling the handler's result methods itself. Store serves as both purchase flow and
 * listener, so requests and reports land in one ordered log.
 */
using VIDA;
using Vrn.Purchase;
using Xunit;

namespace Game.Tests;

public class PaymentTests
{
    [Fact]
    public void One_purchase_runs_at_a_time_and_only_what_was_credited_is_consumed()
    {
        var store = new Store();
        var handler = new PurchaseHandler(_ => store) { GlobalListener = store };
        handler.OnProductResult(ResultCode.Succeeded, [new("gems", "", "", "1", "XTS", 1)]);
        // Tuple items are evaluated from left to right, so the second request for gems comes
        // before the first has had a result. The log shows one "buy gems" for both, and none for
        // the unknown product.
        Assert.Equal((false, true, false), (handler.Purchase("unknown"), handler.Purchase("gems"), handler.Purchase("gems")));
        handler.OnPurchaseResult(ResultCode.Succeeded, new());
        // The result before this one carried no transaction and leads to no "consume"; here
        // transaction 7 is consumed before success is told.
        handler.OnPurchaseResult(ResultCode.Succeeded, new() { DuplicatedTransactions = [new() { ProductId = "gems", TransactionId = "7" }] });
        Assert.Equal(["failed", "buy gems", "owned", "consume 7", "succeeded"], store.Log);
    }

    [Fact]
    public void A_sale_replaces_only_what_it_says_and_the_shop_entry_wins_over_a_step()
    {
        var product = new ProductParam();
        // The sale names no free coins, so the product's 5 stays. Id and stock come from entry A,
        // not from step B, and the step index reads -1.
        product.Deserialize(new() { additional_free_coin = 5, sale = new() { remain_num = -2 } }, new() { id = "A", remain_num = 3 }, new() { id = "B", step = 1 });
        Assert.Equal(("A", 3, -1, 5, 0), (product.Id, product.RemainNum, product.StepUpIndex, product.AdditionalFreeCoin, product.CampaignRemainNum));
    }

    /// <summary>
    /// Three tiers cut the ring into quarters: 200 lies halfway between 100 and 300, which gives
    /// 0.25 + 0.125 = 0.375. The last quarter fills once the count exceeds 900.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 0.25f)]
    [InlineData(200, 0.375f)]
    [InlineData(900, 0.75f)]
    [InlineData(901, 1)]
    public void The_tiers_divide_the_ring_evenly(int count, float fill) => Assert.Equal(fill, RewardRing.FillOf(count, [100, 300, 900]));

    [Fact]
    public void Tiers_are_numbered_the_Roman_way() => Assert.Equal(["", "IV", "XIV", "CMXC"], new[] { 0, 4, 14, 990 }.Select(UlmyCoinBuyUseBonusWindow.ToRoman));

    [Fact]
    public void A_purchase_takes_only_one_of_two_offers_of_the_same_product()
    {
        var deals = new HotDealManageData();
        deals.Deserialize([new() { buy_coin_product_id = "A", product_id = "gems" }, new() { buy_coin_product_id = "B", product_id = "gems" }]);
        // The clearing takes no argument and goes by this static value, so it must be set first.
        GlobalVars.SelectedProductID = "gems";
        deals.ClearHotDealAfterPurchase();
        Assert.Equal(["B"], deals.HotDealInfo.Select(static deal => deal.ProductIname));
    }

    private sealed class Store : IPurchaseFlowImpl, IPurchaseGlobalListener
    {
        public List<string> Log { get; } = [];

        public void Init(string[] productIds) => Log.Add("init");
        public void UpdateProducts(string[] productIds) => Log.Add("update");
        public void Resume() => Log.Add("resume");
        public bool Confirmed() => false;
        public void Consume(string productId, string receiptId) => Log.Add("consume " + receiptId);
        public void OnInitialized() => Log.Add("ready");
        public void OnPurchaseSucceeded(FulfillmentResult? result) => Log.Add("succeeded");
        public void OnPurchaseFailed() => Log.Add("failed");
        public void OnPurchaseAlreadyOwned() => Log.Add("owned");

        public bool Purchase(ProductInfo product)
        {
            Log.Add("buy " + product.ID);
            return true;
        }
    }
}

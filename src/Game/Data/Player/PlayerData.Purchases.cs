/*
 * Applies the outcome of a purchase to the coin purses and to the end dates of the VIP card and
 * premium membership. Payment records and fulfilment results overwrite the purses with the
 * balances they carry, and an order is judged by what its product ID contains. The DEBUG methods
 * change purses, gold and stamina directly, without asking a server.
 */
namespace VIDA;

// What a purchase changes, and what request nodes do themselves while there is no server.
public partial class PlayerData
{
    /// <summary>
    /// Seconds in a day, the unit of server time; being long, it keeps the sum in ExtendVip in 64
    /// bits.
    /// </summary>
    private const long Day = 86400;

    /// <summary>The membership of the season, else the one without dates.</summary>
    public static PremiumParam? CurrentPremium =>
        Master.Premium?.FirstOrDefault(static offer => offer.BeginAt < Network.GetServerTime() && Network.GetServerTime() <= offer.EndAt) ??
        Master.Premium?.FirstOrDefault(static offer => offer.BeginAt == 0 && offer.EndAt == 0);

    /// <summary>
    /// Common coins stay as they are, since only the free and paid balances are taken. Each listed
    /// VIP product extends the card once, so two of them extend it twice.
    /// </summary>
    public void SetCoinPurchaseResult(PaymentManager.CoinRecord? record)
    {
        if (record == null) return;
        mFreeCoin = record.currentFreeCoin;
        mPaidCoin = record.currentPaidCoin;
        foreach (string product in record.productIds)
            if (product.Contains(Fix.VipCardProduct)) ExtendVip(TimeSpan.Zero);
    }

    public void SetCoinPurchaseResult(FulfillmentResult? result)
    {
        if (result != null) (mFreeCoin, mPaidCoin, mComCoin) = (result.CurrentFreeCoin, result.CurrentPaidCoin, result.CurrentCommonCoin);
    }

    /// <summary>
    /// A card new here runs to the last second of its final day, while one from a CoinRecord ends
    /// as that day begins.
    /// </summary>
    public void SetOrderResult(FulfillmentResult.OrderInfo? order)
    {
        if (order == null) return;
        if (order.ProductId.Contains(Fix.VipCardProduct)) ExtendVip(new TimeSpan(23, 59, 59));
        if (!order.ProductId.Contains(Fix.PremiumProduct)) return;
        int days = GetPremiumDateSpan();
        ResetPremiumLoginBonus();
        // Counted from today's midnight and replacing the old end, so days left over are not
        // added.
        mPremiumExpiredAt = TimeManager.FromDateTime(TimeManager.ServerTime.Date.AddDays(days));
    }

    public int GetPremiumDateSpan() => CurrentPremium?.Span ?? 0;

    public void SetTowerFloorResetCoin(Json_Coin? coin)
    {
        if (coin != null) SetCoins(coin);
    }

    /// <summary>Free coins go first, then common ones, then bought ones.</summary>
    public bool DEBUG_CONSUME_COIN(int coin)
    {
        // Tested before any purse is touched, so a refusal changes nothing.
        if (Coin < coin) return false;
        Take(ref mFreeCoin);
        Take(ref mComCoin);
        Take(ref mPaidCoin);
        return true;

        // Lowers the captured coin by what it took, so the next purse pays only the rest. With 30
        // free, 20 common, 100 paid and a price of 60, it takes 30, 20 and 10.
        void Take(ref int purse)
        {
            int taken = Math.Min(purse, coin);
            purse -= taken;
            coin -= taken;
        }
    }

    public bool DEBUG_CONSUME_PAID_COIN(int coin)
    {
        if (mPaidCoin < coin) return false;
        mPaidCoin -= coin;
        return true;
    }

    public void DEBUG_ADD_COIN(int free, int paid, int com) => (mFreeCoin, mPaidCoin, mComCoin) = (mFreeCoin + free, mPaidCoin + paid, mComCoin + com);

    public void DEBUG_ADD_GOLD(int gold) => mGold += gold;

    public void DEBUG_REPAIR_STAMINA()
    {
        mStamina.val = mStamina.valMax;
        UpdateStamina();
    }

    /// <summary>A card that still runs is lengthened; a new one begins with this day.</summary>
    private void ExtendVip(TimeSpan endOfDay)
    {
        // Whole days are added to the old end, which keeps its time of day.
        if (mVipExpiredAt >= Network.GetServerTime()) mVipExpiredAt += Fix.VipCardDate * Day;
        else mVipExpiredAt = TimeManager.FromDateTime(TimeManager.ServerTime.Date.AddDays(Fix.VipCardDate) + endOfDay);
    }
}

/*
 * Fills the parts that banner and dialog have in common. A subclass calls Present, which remembers
 * the offer and writes its name, price, timer and gifts; Update then reads the remembered offer to
 * keep the buy button current.
 */
using Vrn.Purchase.Platform;

namespace VIDA;

/// <summary>What banner and dialog show of an offer.</summary>
public abstract class HotDealView : ShopPanel
{
    public Label? m_title, m_price;
    public HotDeal_Timer? m_timer;
    public Button? m_BuyButton;

    protected HotDealInfo? Info { get; private set; }

    protected void Present(HotDealInfo deal, RewardListItem? icon)
    {
        // Null while the store doesn't know the product; the price is then blank, whereas GetName
        // has other sources.
        var product = (Info = deal).GetProduct();
        GameUtility.SetText(m_title, deal.GetName());
        GameUtility.SetText(m_price, product?.price ?? "");
        m_timer.OrNull()?.SetUp(deal.EndTime);
        IEnumerable<(string? Iname, BuyCoinManager.PremiumRewadType Type, int Num)> gifts = deal.Rewards.Select(static reward => ((string?)reward.Iname, reward.Type, reward.Num));
        // Gems are no entry in Rewards, so they are put in front as a coin gift without an iname.
        if (deal.Gems > 0) gifts = gifts.Prepend((null, BuyCoinManager.PremiumRewadType.Coin, deal.Gems));
        icon.Repeat(gifts, static (row, gift) => row.CreateRewardIcon(gift.Iname, gift.Type, gift.Num));
    }

    protected override void Update()
    {
        // Checked again on each update, so the button goes dead when the offer ends on screen.
        // Without an offer the comparison with null is false, which disables it too.
        m_BuyButton.OrNull()?.Interactable = Info?.EndTime >= TimeManager.ServerTime;
        OtherLook.Wear(m_BuyButton, PlayMoneyStore.Best.Contains(Info?.ProductId));
    }
}

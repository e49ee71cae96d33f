/*
 * Names the numbers that the shop's master data uses for tabs, purchase limits and kinds of
 * reward.
 */
namespace VIDA;

public partial class BuyCoinManager
{
    public enum BuyCoinShopType
    {
        COIN = 0,
        LIMITED = 1,
        COLLABO = 2,
        EXPANSION = 3,
        DRAVO = 4,
        HOTDEAL = 5,
        STEPUP = 6,
        FREE1 = 7,
        FREE2 = 8,
        FREE3 = 9,
        /// <summary>
        /// Also the answer of GetProductShopType when a product's shop isn't found.
        /// </summary>
        ALL = 10,
    }

    public enum PremiumRestrictionType
    {
        None = 0,
        AllBuy = 1, // so many in all
        DayBuy = 2, // so many a day
    }

    public enum PremiumRewadType
    {
        Item = 0,
        Gold = 1,
        Coin = 2,
        Artifact = 3,
        ConceptCard = 4,
        Unit = 5,
    }
}

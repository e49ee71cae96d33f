/*
 * Opens a copy of a detail window and fills it with one product's coins and rewards. Open binds
 * the product to the copy, and Start looks it up from there.
 */
using static VIDA.BuyCoinManager;
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>All that a product holds.</summary>
public class BuyCoinItemDetail : Component
{
    public Label? DetailTitle;

    /// <summary>The template of a line, which shows the gift that is bound to it.</summary>
    public GameObject? ItemIcon;

    public static void Open(GameObject? template, Product? product)
    {
        // Nothing opens without a template or a record, or for a product with an ID whose
        // remainNum is 0.
        if (template && product?.Record != null && GetProductBuyConfirm(product)) DataSource.Bind(Objects.Copy(template!), product);
    }

    protected override void Start()
    {
        // Hidden before the early return, so the template does not show even if no product is
        // bound.
        GameUtility.SetGameObjectActive(ItemIcon, false);
        if (DataSource.FindDataOfClass<Product>(GameObject, null) is not { } product) return;
        DataSource.Bind(GameObject, product.Record);
        GameUtility.SetText(DetailTitle, LocalizedText.Get("sys.BUYCOIN_DETAILTITLE", product.name));
        Gifts.AddCoins(ItemIcon, product.master);
        foreach (var line in product.Record?.GetBuycoinRewardParam()?.Reward ?? [])
            Gifts.Add(ItemIcon, Gifts.Of(line.Iname, line.Num, line.Type == PremiumRewadType.Gold, line.Type == PremiumRewadType.Coin));
        GameParameter.UpdateAll(GameObject);
    }
}

using static VIDA.BuyCoinManager;
using static VIDA.PaymentManager;
using Vrn.Purchase.Platform;

namespace VIDA;

public class ProductList : WareList
{
    public GameObject? ItemPremiumTemplate;

    /// <summary>Lists what the open tab of the <see cref="BuyCoinManager"/> sells.</summary>
    public bool IsOfTab;

    protected override void RefreshItems()
    {
        var products = (IsOfTab ? Instance.OrNull()?.GetProduct() : FlowNode_PaymentGetBundles.Products) ?? [];
        // Badges are numbered from the best buy on, and only the first that the player can have wears his, if nothing on another shelf brings more.
        var best = products.Where(static product => product.Record?.Badge > 0 && IsInReach(product) && !IsOutdone(product)).MinBy(static product => product.Record!.Badge);
        foreach (var product in products)
        {
            var row = AddRow(product.IsVip ? ItemVipTemplate : product.IsPremium ? ItemPremiumTemplate : null, product, () =>
            {
                if (product.enabled) product.Select();
                return product.enabled;
            });
            if (row.Get<PurchaseListItem>() is { } item)
            {
                item.Init(product);
                if (product != best) GameUtility.SetGameObjectActive(item.PurchaseBadge, false);
            }
            GameParameter.UpdateAll(row);
        }
    }

    private static bool IsInReach(Product product) =>
        product.remainNum != 0 && PlayMoneyStore.Pays(product.sellPrice) && !PurchaseListItem.IsLocked(product.Record!);

    private static bool IsOutdone(Product product) => PlayMoneyStore.Best is { Length: > 0 } best && !best.Contains(product.productID);
}

using static VIDA.BuyCoinManager;

namespace VIDA;

public class ProductList : WareList
{
    public GameObject? ItemPremiumTemplate;

    /// <summary>Lists what the open tab of the <see cref="BuyCoinManager"/> sells.</summary>
    public bool IsOfTab;

    protected override void RefreshItems()
    {
        foreach (var product in IsOfTab ? Instance.OrNull()?.GetProduct() ?? [] : FlowNode_PaymentGetBundles.Products)
        {
            var row = AddRow(product.IsVip ? ItemVipTemplate : product.IsPremium ? ItemPremiumTemplate : null, product, () =>
            {
                if (product.enabled) product.Select();
                return product.enabled;
            });
            row.Get<PurchaseListItem>()?.Init(product);
            GameParameter.UpdateAll(row);
        }
    }
}

/*
 * Swaps an image's sprite by whether the bound product, or else the bound bundle, is listed in
 * PlayMoneyStore.Best.
 */
using Vrn.Purchase.Platform;

namespace VIDA;

/// <summary>Has a price shine while play money is best spent there.</summary>
public class BestBuyMark : Widget
{
    public Sprite? Bright, Plain;

    private string[]? shown;

    protected override void Update()
    {
        // This compares references, so the sprite is chosen again only when Best becomes another
        // array.
        if (shown == PlayMoneyStore.Best) return;
        shown = PlayMoneyStore.Best;
        string? product = DataSource.FindDataOfClass<PaymentManager.Product>(GameObject, null)?.productID ?? DataSource.FindDataOfClass<PaymentManager.Bundle>(GameObject, null)?.productID;
        this.Get<Image>()?.Sprite = shown.Contains(product) ? Bright : Plain;
    }
}

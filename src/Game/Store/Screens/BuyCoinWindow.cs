namespace VIDA;

/// <summary>Leads to the page of the purchase type that was set.</summary>
[Pin(0, "Request", PinTypes.Input, 0), Pin(PIN_BUNDLES, "Bundles", PinTypes.Output, PIN_BUNDLES), Pin(PIN_GEMS, "Gems", PinTypes.Output, PIN_GEMS)]
public class BuyCoinWindow : ShopPanel
{
    public const int PIN_BUNDLES = 1000, PIN_GEMS = 1001;

    public override void Activated(int pinID)
    {
        if (pinID == 0) ActivateOutputLinks(GlobalVars.SelectedPurchaseType == GlobalVars.PurchaseType.Gems ? PIN_GEMS : PIN_BUNDLES);
    }
}

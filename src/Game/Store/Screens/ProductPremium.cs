namespace VIDA;

/// <summary>A button for the membership alone, whatever tab is open. Members don't need it.</summary>
[Pin(PIN_IN_SHOW, "表示", PinTypes.Input, 0), Pin(PIN_OUT_CHOSEN, "選択された", PinTypes.Output, 100)]
public class ProductPremium : ShopPanel
{
    public const int PIN_IN_SHOW = 0, PIN_OUT_CHOSEN = 100;

    public ListItemEvents? PremiumButton;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_SHOW || !PremiumButton) return;
        var product = Player.CheckEnablePremiumMember() ? null : PaymentManager.Instance.GetProducts().FirstOrDefault(static sold => sold.IsPremium);
        GameUtility.SetGameObjectActive(PremiumButton, product != null);
        if (product == null) return;
        DataSource.Bind(PremiumButton!.GameObject, product);
        GameParameter.UpdateAll(PremiumButton.GameObject);
        PremiumButton.OnSelect = _ =>
        {
            if (!BuyCoinManager.GetProductBuyConfirm(product)) return;
            product.Select();
            ActivateOutputLinks(PIN_OUT_CHOSEN);
        };
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(PremiumButton, false);
}

using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>All that the chosen bundle holds.</summary>
[Pin(1, "Refresh", PinTypes.Input, 1), Pin(10, "Paid Bundle", PinTypes.Output, 10), Pin(11, "Free Bundle", PinTypes.Output, 11)]
public class BundleBuyConfirmWindow : ShopPanel
{
    public GameObject? ItemTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == 1) Start();
    }

    protected override void Start()
    {
        Gifts.Clear(ItemTemplate);
        var bundle = Player.GetBundleParam().Concat(Player.GetFreeBundleParam()).FirstOrDefault(static known => known.ProductId == GlobalVars.SelectedProductID);
        if (bundle == null) DataSource.Bind(GameObject, PaymentManager.Instance.GetProduct(GlobalVars.SelectedProductID));
        else List(bundle);
        GameParameter.UpdateAll(GameObject);
        if (bundle != null) ActivateOutputLinks(bundle.IsFree ? 11 : 10);
    }

    private void List(BundleParam bundle)
    {
        DataSource.Bind(GameObject, bundle);
        Gifts.AddCoins(ItemTemplate, bundle);
        foreach (var line in bundle.Contents) Gifts.Add(ItemTemplate, GiftRecieveItemData.Of(line.Name, line.Quantity));
        foreach (var step in bundle.BundleMilestones ?? [])
            Gifts.AddCoins(ItemTemplate, step.coinReward, LocalizedText.Get("sys.BUNDLE_MILESTONE_LVL_COINS", step.rank, step.coinReward));
    }
}

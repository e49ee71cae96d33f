/*
 * Fills a confirmation window with what the selected bundle holds, then signals whether it is free
 * or paid. The first start and the refresh input take the same path: clear the old lines, look up
 * GlobalVars.SelectedProductID, bind, list and update. If no bundle has that ID, the product with
 * it is bound instead and neither output fires.
 */
using static VIDA.PaymentManager;

namespace VIDA;

/// <summary>All that the chosen bundle holds.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 1), Pin(PIN_OUT_PAID, "Paid Bundle", PinTypes.Output, 10), Pin(PIN_OUT_FREE, "Free Bundle", PinTypes.Output, 11)]
public class BundleBuyConfirmWindow : ShopPanel
{
    public const int PIN_IN_REFRESH = 1, PIN_OUT_PAID = 10, PIN_OUT_FREE = 11;

    public GameObject? ItemTemplate;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) Start();
    }

    protected override void Start()
    {
        Gifts.Clear(ItemTemplate);
        var bundle = Player.GetBundleParam().Concat(Player.GetFreeBundleParam()).FirstOrDefault(static known => known.ProductId == GlobalVars.SelectedProductID);
        if (bundle == null) DataSource.Bind(GameObject, PaymentManager.Instance.GetProduct(GlobalVars.SelectedProductID));
        else List(bundle);
        // Comes after the binding, since the parameters read what is bound.
        GameParameter.UpdateAll(GameObject);
        if (bundle != null) ActivateOutputLinks(bundle.IsFree ? PIN_OUT_FREE : PIN_OUT_PAID);
    }

    private void List(BundleParam bundle)
    {
        DataSource.Bind(GameObject, bundle);
        Gifts.AddCoins(ItemTemplate, bundle);
        foreach (var line in bundle.Contents) Gifts.Add(ItemTemplate, GiftRecieveItemData.Of(line.Name, line.Quantity));
        // Null milestones count as none; otherwise each level adds a coin line of its own.
        foreach (var step in bundle.BundleMilestones ?? [])
            Gifts.AddCoins(ItemTemplate, step.coinReward, LocalizedText.Get("sys.BUNDLE_MILESTONE_LVL_COINS", step.rank, step.coinReward));
    }
}

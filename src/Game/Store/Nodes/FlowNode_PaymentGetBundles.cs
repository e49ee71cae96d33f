/*
 * Publishes the products and bundles of one IAP type in static lists and then leaves by pin 100.
 * If there are bundles, a coroutine first downloads their icons, so the output fires later.
 */
using System.Collections;
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/GetBundles", DefaultNodeColor)]
public class FlowNode_PaymentGetBundles : WareListNode
{
    public IAPTypes iapType;

    public static Product[] Products { get; private set; } = [];
    public static Bundle[] Bundles { get; private set; } = [];

    public override void OnActivate(int pinID)
    {
        var payment = PaymentManager.Instance;
        var (products, bundles) = payment.ShowAllProducts(iapType);
        // The lists are replaced only after this check, so a refused call keeps the old ones. The
        // count is a sum: 0 products and 3 bundles count as 3.
        if (pinID != 0 || !CanShow(payment.IsAvailable || payment.IsBundleAvailable, products.Length + bundles.Length)) return;
        (Products, Bundles) = (products, bundles);
        if (bundles.Length == 0) ActivateOutputLinks(100);
        else StartTask(FetchIcons());
    }

    private IEnumerator FetchIcons()
    {
        while (!AssetDownloader.isDone) yield return null;
        // Icons of all bundles are prepared first, so that one download call covers them together.
        foreach (var bundle in Bundles) AssetManager.PrepareAssets(AssetPath.BundleIcon(bundle.iconImage ?? ""));
        yield return AssetDownloader.DownloadInWindow();
        ActivateOutputLinks(100);
    }
}

using Server.Calls;

namespace Server.Features;

/// <summary>The gem shop's tabs, and what lies on them. Clients ask for goods and bundles apart, or for all at once if the board says so.</summary>
internal static class StoreBoard
{
    private static readonly (string Name, IAPBoardType Type)[] Tabs =
    [
        ("gems", IAPBoardType.Gems), ("bundles", IAPBoardType.Bundles), ("parcels", IAPBoardType.SeasonPass), ("comforts", IAPBoardType.Subscriptions),
        ("deals", IAPBoardType.Hotdeal),
    ];

    /// <summary>The text that names a ware's tab, by which the goods of one answer find theirs.</summary>
    public static string TabOf(string name) => "sys.STORE_TAB_" + name.ToUpperInvariant();

    [Answers("iap/tabs")]
    public static JSON_IAPBoardParamResponse List(Call call) => new()
    {
        new_api = call.Options.SellsInOneAnswer ? 1 : 0,
        tabs = [.. Tabs.Select(static (tab, i) => new JSON_IAPBoardParam
        {
            id = i + 1, name = TabOf(tab.Name), iap_type = (int)tab.Type, priority = Tabs.Length - i, enabled = 1,
            platform = Store.Everywhere, productIds = [.. Ware.All.Where(ware => ware.Tab == tab.Name).Select(static ware => ware.Id)],
        })],
    };

    /// <summary>The goods of one kind of tab, or of all for 0. Sales in steps have no place in this answer.</summary>
    [Answers("iap/board")]
    public static JSON_IAPParamResponse All(Call call)
    {
        var type = (IAPBoardType)call.Number("type");
        string[] tabs = [.. Tabs.Where(tab => type == IAPBoardType.None || tab.Type == type).Select(static tab => TabOf(tab.Name))];
        var (goods, bundles) = (Store.Products(call), Store.Bundles(call));
        var products = Array.FindAll(goods.products, product => tabs.Contains(product.tab) && !goods.buycoinsteps.Any(step => step.product_id == product.product_id));
        return new()
        {
            products = products, buycoins = Array.FindAll(goods.buycoins, record => products.Any(product => product.product_id == record.product_id)),
            bundles = Array.FindAll(bundles.bundles!, bundle => tabs.Contains(bundle.tab)), bundles_all = bundles.bundles_all,
        };
    }
}

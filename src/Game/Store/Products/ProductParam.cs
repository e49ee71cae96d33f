namespace VIDA;

/// <summary>What the server says about a paid product. Its price is the store's to say.</summary>
public class ProductParam
{
    public const int REMAIN_DEFAULT = -1, STEPUP_INDEX_DEFAULT = -1;

    private ProductSaleInfo? mSale;

    /// <summary>The name of its record in the master data.</summary>
    public string? Id { get; private set; }
    public string ProductId { get; protected set; } = "";
    public string? Platform { get; protected set; }
    public string? ParentTab { get; protected set; }
    public string Name { get => Either(mSale?.Name, field); protected set; } = "";
    public string Description { get => Either(mSale?.Description, field); protected set; } = "";
    public string ShortDescription { get => Either(mSale?.ShortDescription, field); private set; } = "";
    public int AdditionalPaidCoin { get; protected set; }
    public int AdditionalFreeCoin { get => mSale is { AdditionalFreeCoin: > 0 and int more } && !IsSaleOver ? more : field; protected set; }
    public int RemainNum { get; private set; } = REMAIN_DEFAULT;
    public int StepUpIndex { get; private set; } = STEPUP_INDEX_DEFAULT;
    public int IsEnabled { get; private set; }
    public int RemainingDays { get; private set; }
    public long EndTime => mSale?.EndTime ?? 0;
    public int CampaignRemainNum => mSale?.RemainNum ?? 0;
    public bool IsOnSale => mSale != null;

    private bool IsSaleOver => mSale is { EndTime: > 0 and var end } && end <= Network.GetServerTime();

    public bool Deserialize(JSON_ProductParam? product, JSON_ProductBuyCoinParam? buycoin, Json_BuyCoinSteps? steps)
    {
        if (product == null) return false;
        ProductId = product.product_id;
        Platform = product.platform;
        ParentTab = product.tab;
        Name = Localized(product.name);
        (Description, ShortDescription) = Descriptions(product.description);
        (AdditionalPaidCoin, AdditionalFreeCoin) = (product.additional_paid_coin, product.additional_free_coin);
        (IsEnabled, RemainingDays) = (product.enabled, product.remaining_days);
        var (whole, brief) = Descriptions(product.sale?.description);
        mSale = product.sale is { } sale
            ? new(Localized(sale.name), whole, brief, sale.end_date, Math.Max(0, sale.additional_free_coin), Math.Max(0, sale.remain_num))
            : null;
        (Id, RemainNum, StepUpIndex) = buycoin != null ? (buycoin.id, buycoin.remain_num, STEPUP_INDEX_DEFAULT)
            : (steps?.id, steps is { soldout: not 0 } ? 0 : REMAIN_DEFAULT, steps?.step ?? STEPUP_INDEX_DEFAULT);
        return true;
    }

    private static string Either(string? first, string second) => string.IsNullOrEmpty(first) ? second : first;

    private static string Localized(string? key) => string.IsNullOrEmpty(key) ? "" : LocalizedText.Get(key);

    private static (string Whole, string Brief) Descriptions(string? keys)
    {
        string[] parts = (keys ?? "").Split(',', 2, StringSplitOptions.RemoveEmptyEntries);
        return (Localized(parts.ElementAtOrDefault(0)), Localized(parts.ElementAtOrDefault(1)));
    }

    private sealed record ProductSaleInfo(string Name, string Description, string ShortDescription, long EndTime, int AdditionalFreeCoin, int RemainNum);
}

public class ProductParamResponse
{
    public List<ProductParam> products { get; } = [];

    public bool Deserialize(JSON_ProductParamResponse? json, bool withDeals = true)
    {
        if (withDeals && json != null) GameManager.Instance.Deserialize(json.hot_deals ?? [], is_refresh: true); // none come as null
        if (json?.products == null) return true;
        products.Clear();
        foreach (var row in json.products)
        {
            var product = new ProductParam();
            if (!product.Deserialize(row, json.buycoins?.FirstOrDefault(entry => entry.product_id == row?.product_id),
                json.buycoinsteps?.FirstOrDefault(entry => entry.product_id == row?.product_id))) return false;
            products.Add(product);
        }
        return true;
    }
}

public class JSON_IAPParamResponse
{
    public JSON_ProductParam[]? products;
    public JSON_ProductBuyCoinParam[]? buycoins;
    public JSON_BundleParam[]? bundles, bundles_all;
}

public class IAPParamResponse
{
    public ProductParamResponse products { get; } = new();
    public BundleParamResponse bundles { get; } = new();

    public bool Deserialize(JSON_IAPParamResponse? json)
    {
        products.Deserialize(new() { products = json?.products!, buycoins = json?.buycoins! }, withDeals: false);
        bundles.Deserialize(new() { bundles = json?.bundles, bundles_all = json?.bundles_all });
        return true;
    }
}

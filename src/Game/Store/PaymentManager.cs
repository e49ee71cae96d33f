using Jx;
using Vrn.Purchase;

namespace VIDA;

/// <summary>Joins the server's products with the store's prices. Only what both know is sold.</summary>
public partial class PaymentManager : MonoSingleton<PaymentManager>
{
    private const string AgreedKey = "payment_agreed_ver";

    private readonly Dictionary<string, ProductInfo> ProductOnStores = [], BundleOnStores = [];

    public enum IAPTypes { BOTH, PRODUCT, BUNDLE }

    public List<ProductParam> ProductMasters { get; set; } = [];
    public List<BundleParam> BundleMasters { get; set; } = [];
    public List<BundleParam> BundleMastersAll { get; set; } = [];
    public List<BundleParam> FreeBundleMasters { get; set; } = [];

    public string[] BundleIds => [.. BundleMasters.Select(static bundle => bundle.ProductId)];
    public string[] FreeBundleIds => [.. FreeBundleMasters.Select(static bundle => bundle.ProductId)];

    /// <summary>The store never tells of these, so their entries are made here.</summary>
    public BundleParam[] FreeBundlesInAll => [.. BundleMastersAll.Where(static bundle => bundle.IsFree)];

    /// <summary>The store has told of a product.</summary>
    public bool IsAvailable { get; private set; }
    public bool IsBundleAvailable { get; private set; }

    public string? AgreedVer
    {
        get => UserInfoManager.Instance.GetValue(AgreedKey)?.ToString();
        set => UserInfoManager.Instance.SetValue(AgreedKey, value, isSave: true);
    }

    public static bool IsNewApi => GameManager.Instance.Player.GetIAPBoardParam()?.NewApi >= 1;

    public bool IsAgree() => !string.IsNullOrEmpty(AgreedVer);

    public void OnAgree() => AgreedVer = Network.Version;

    public bool InitIAPs(IAPParamResponse? response, bool isResetMaster, bool initMasterOnly)
    {
        if (response == null) return false;
        return initMasterOnly
            ? InitOnlyBundleMaster(isResetMaster, response.bundles)
            : InitBundle(isResetMaster, response.bundles) && Init(isResetMaster, response.products);
    }

    public bool InitBundle(bool isResetMaster, BundleParamResponse? res)
    {
        (BundleMastersAll, IsBundleAvailable) = ([], false);
        InitOnlyBundleMaster(isResetMaster, res);
        // The store starts only once, and would not tell again.
        OnUpdateProductDetails(PurchaseFlow.ProductList);
        return true;
    }

    public bool InitOnlyBundleMaster(bool isResetMaster, BundleParamResponse? res)
    {
        BundleMastersAll = res?.bundles_all ?? BundleMastersAll;
        if (isResetMaster) (BundleMasters, FreeBundleMasters) = (res?.bundles ?? [], res?.freeBundles ?? []);
        return true;
    }

    public bool Init(bool isResetMaster, ProductParamResponse? res)
    {
        InitOnlyProductMaster(isResetMaster, res);
        ProductParam[] masters = [.. ProductMasters, .. BundleMastersAll.Where(static bundle => !bundle.IsFree)];
        if (PurchaseFlow.initialized) PurchaseManager.Instance.UpdateProduct(masters); // a new month may have filled the purse
        else PurchaseManager.Instance.Init(masters);
        return true;
    }

    public bool InitOnlyProductMaster(bool isResetMaster, ProductParamResponse? res)
    {
        if (isResetMaster) ProductMasters = res?.products ?? [];
        return true;
    }

    public void OnUpdateProductDetails(ProductInfo[]? products)
    {
        if (products == null) return;
        ProductOnStores.Clear();
        BundleOnStores.Clear();
        foreach (var product in products) (product.ID.Contains("bundle") ? BundleOnStores : ProductOnStores)[product.ID] = product;
        IsAvailable |= ProductOnStores.Count > 0;
        IsBundleAvailable |= BundleOnStores.Count > 0;
        foreach (var gift in FreeBundlesInAll)
            BundleOnStores[gift.ProductId] = new(gift.ProductId, gift.Name, gift.Description, "0", products.FirstOrDefault()?.CurrencyCode ?? "", 0);
    }

    public ProductParam? GetProductMaster(string? id) => ProductMasters.Find(master => master.ProductId == id);

    public BundleParam? GetBundleMaster(string? id) => BundleMasters.Concat(FreeBundleMasters).FirstOrDefault(master => master.ProductId == id);

    public Product? GetProduct(string? id) => GetProductMaster(id) is { } master && ProductOnStores.TryGetValue(id!, out var store) ? new(store, master) : null;

    public Bundle? GetBundle(string? id) => GetBundleMaster(id) is { } master && BundleOnStores.TryGetValue(id!, out var store) ? new(store, master) : null;

    public List<Product> GetProducts() => [.. ProductMasters.Select(master => GetProduct(master.ProductId)).OfType<Product>()];

    public List<Bundle> GetBundles(bool includeFreeBundles) =>
        [.. BundleIds.Concat(includeFreeBundles ? FreeBundleIds : []).Select(GetBundle).OfType<Bundle>()];

    /// <summary>The products of the chosen tab.</summary>
    public Product[] ShowItems() => [.. GetProducts().Where(static product => Belongs(product.master, GlobalVars.SelectedIAPBoardParam))];

    /// <summary>What the chosen tab sells of the kinds that are asked for.</summary>
    public (Product[] Products, Bundle[] Bundles) ShowAllProducts(IAPTypes iapType) => (
        iapType == IAPTypes.BUNDLE ? [] : ShowItems(),
        iapType == IAPTypes.PRODUCT ? []
            : [.. GetBundles(iapType == IAPTypes.BUNDLE && !IsNewApi).Where(static bundle => Belongs(bundle.master, GlobalVars.SelectedIAPBoardParam))]);

    public long GetEndDateInProduct(IAPBoardParam? tab) => ProductMasters.Find(master => Belongs(master, tab) && (IsNewApi || master.EndTime > 0))?.EndTime ?? 0;

    protected override void Initialize() => Objects.Keep(GameObject);

    private static bool Belongs(ProductParam master, IAPBoardParam? tab) =>
        IsNewApi ? !string.IsNullOrEmpty(tab?.Name) && master.ParentTab == tab.Name : tab?.ProductIds?.Contains(master.ProductId) == true;

    /// <summary>Both halves of something on sale, as they were when it was listed.</summary>
    public abstract class Ware<T>(ProductInfo store, T master) where T : ProductParam
    {
        public ProductInfo store { get; } = store;
        public T master { get; } = master;
        public string productID => store.ID;
        public string name => master.Name;
        public string desc => master.Description;
        public string price => store.LocalizedPrice;
        public double sellPrice => store.Price;
        public int numPaid => master.AdditionalPaidCoin;
        public int numFree => master.AdditionalFreeCoin;
    }

    public sealed class Product(ProductInfo store, ProductParam master) : Ware<ProductParam>(store, master)
    {
        public string? ID => master.Id;
        public string shortDesc => master.ShortDescription;
        public bool enabled => master.IsEnabled != 0;
        public bool onSale => master.IsOnSale;
        public int remainingDays => master.RemainingDays;
        public int remainNum => master.RemainNum;
        public int CampaignRemainNum => master.CampaignRemainNum;
        public int StepUpIndex => master.StepUpIndex;
        public BuyCoinProductParam? Record => Master.GetBuyCoinProductParam(ID, StepUpIndex);
        public bool IsVip => productID == Master.FixParam.VipCardProduct;
        public bool IsPremium => productID == Master.FixParam.PremiumProduct;

        private static MasterParam Master => GameManager.Instance.MasterParam;

        /// <summary>Makes it the one that is to be bought.</summary>
        public void Select()
        {
            (GlobalVars.SelectedProductID, GlobalVars.SelectedProductIname, GlobalVars.SelectedSetUpIndex) = (productID, ID, StepUpIndex);
            PaymentManager.Instance.PromiseTerms(productID);
        }
    }

    public sealed class Bundle(ProductInfo store, BundleParam master) : Ware<BundleParam>(store, master)
    {
        public string? iconImage => master.IconImage;
        public int displayOrder => master.DisplayOrder;
        public bool isFree => master.IsFree;
        public bool isLocked => master.IsLocked;
        public bool IsPurchased => master.Purchased;
        public bool HasMilestoneReward => master.HasMilestoneReward;
        public int NumOfMilestones => master.NumOfMilestones;
        public bool AllMilestonesCompleted => master.NumOfCompletedMilestones >= NumOfMilestones;
    }

    /// <summary>Coins after a purchase, and what was bought.</summary>
    public partial class CoinRecord
    {
        public int currentFreeCoin;
        public int currentPaidCoin;
        public List<string> productIds = new();
    }
}

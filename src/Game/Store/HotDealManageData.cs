namespace VIDA;

/// <summary>An offer made to this player alone, for a short time.</summary>
public partial class HotDealInfo
{
    private const string LocalizeFineName = "external_BuyCoinHotDeal", MessagePrefix = "_SPEECH";

    private long m_StartTime;
    private long m_EndTime;

    public string ProductIname { get; private set; }
    public string ProductId { get; private set; }
    public DateTime StartTime => TimeManager.FromUnixTime(m_StartTime);
    public DateTime EndTime => TimeManager.FromUnixTime(m_EndTime);
    public bool IsLooked { get; set; }

    /// <summary>Its time runs only once the player was told.</summary>
    public bool IsStart => m_StartTime != 0;

    public BuyCoinHotDealParam? Param => Record?.GetHotDealParam();
    public List<BuyCoinRewardItemParam> Rewards => Record?.GetBuycoinRewardParam()?.Reward ?? [];

    private BuyCoinProductParam? Record => GameManager.Instance.MasterParam.GetBuyCoinProductParam(ProductIname, -1);

    /// <summary>Looked up each time: an offer may come before the store has started.</summary>
    public PaymentManager.Product? GetProduct() => PaymentManager.Instance.GetProduct(ProductId);

    /// <summary>At home the store's own name for it may not be known yet.</summary>
    public string GetName() => GetProduct()?.name ?? Record?.Title ?? "";

    public int Gems => PaymentManager.Instance.GetProductMaster(ProductId) is { } sold ? sold.AdditionalPaidCoin + sold.AdditionalFreeCoin : 0;

    public int GetSortOrder() => Param?.sort_order ?? 0;

    public string GetSpeech() => BuyCoinProductParam.GetText(LocalizeFineName, Param?.iname + MessagePrefix);

    public void Deserialize(Json_HotDealInfo json)
    {
        (ProductIname, ProductId) = (json.buy_coin_product_id, json.product_id);
        (m_StartTime, m_EndTime, IsLooked) = (json.start_time, json.end_time, json.is_confirm != 0);
    }
}

/// <summary>The player's offers, in the order of their arrival.</summary>
public partial class HotDealManageData
{
    public List<HotDealInfo> HotDealInfo { get; } = [];

    public bool IsExistHotDeal() => HotDealInfo.Count > 0;

    public bool IsNewlyGeneratedHotDeal() => HotDealInfo.Exists(static deal => !deal.IsStart);

    public bool IsUnLookedHotDeal() => HotDealInfo.Exists(static deal => !deal.IsLooked);

    public List<HotDealInfo> GenerateHotDealNewlyList() => HotDealInfo.FindAll(static deal => !deal.IsStart);

    public HotDealInfo? GetHotDealInfoByProductId(string? id) => HotDealInfo.Find(deal => deal.ProductId == id);

    public void ClearBuyHotDeal() => HotDealInfo.RemoveAll(static deal => deal.ProductIname == GlobalVars.SelectedProductIname);

    /// <summary>Two offers may sell the same product; a purchase takes one of them.</summary>
    public void ClearHotDealAfterPurchase()
    {
        if (GetHotDealInfoByProductId(GlobalVars.SelectedProductID) is { } bought) HotDealInfo.Remove(bought);
    }

    public string[] GetActiveHotDealProducIds() =>
    [
        .. HotDealInfo.Where(static deal => !deal.IsLooked && deal.StartTime <= TimeManager.ServerTime && TimeManager.ServerTime <= deal.EndTime)
            .Select(static deal => deal.ProductId),
    ];

    /// <summary>A known offer changes in place, so that screens which hold it see the news.</summary>
    public void Deserialize(Json_HotDealInfo[]? json, bool is_refresh = false)
    {
        if (json == null) return;
        if (is_refresh) HotDealInfo.Clear();
        foreach (var row in json)
        {
            var deal = HotDealInfo.Find(known => known.ProductIname == row.buy_coin_product_id);
            if (deal == null) HotDealInfo.Add(deal = new HotDealInfo());
            deal.Deserialize(row);
        }
    }
}

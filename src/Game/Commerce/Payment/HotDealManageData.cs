namespace VIDA;

/// <summary>An offer made to this player alone, for a short time.</summary>
public partial class HotDealInfo
{
    private long m_StartTime;
    private long m_EndTime;

    public string ProductIname { get; private set; }
    public string ProductId { get; private set; }
    public DateTime StartTime => TimeManager.FromUnixTime(m_StartTime);
    public DateTime EndTime => TimeManager.FromUnixTime(m_EndTime);
    public bool IsLooked { get; set; }

    /// <summary>Its time runs only once the player was told.</summary>
    public bool IsStart => m_StartTime != 0;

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

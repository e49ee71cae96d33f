namespace VIDA;

/// <summary>The offers that the server made to this player alone, in the order in which they came.</summary>
public partial class HotDealManageData
{
    public List<HotDealInfo> HotDealInfo { get; } = [];

    public bool IsExistHotDeal() => HotDealInfo.Count > 0;

    /// <summary>An offer's time begins to run once the player has been shown it.</summary>
    public bool IsNewlyGeneratedHotDeal() => HotDealInfo.Exists(static deal => deal.StartTime == 0);

    /// <summary>A known offer changes in place, since screens may hold it.</summary>
    public void Deserialize(Json_HotDealInfo[]? json, bool is_refresh)
    {
        if (json is null) return;
        if (is_refresh) HotDealInfo.Clear();
        foreach (var source in json)
        {
            var deal = HotDealInfo.Find(known => known.BuyCoinProductIname == source.buy_coin_product_id);
            if (deal is null) HotDealInfo.Add(deal = new());
            deal.Deserialize(source);
        }
    }
}

public partial class HotDealInfo
{
    public string BuyCoinProductIname { get; private set; } = "";
    public string ProductId { get; private set; } = "";
    public long StartTime { get; private set; }
    public long EndTime { get; private set; }
    public bool IsLooked { get; private set; }

    public void Deserialize(Json_HotDealInfo json) =>
        (BuyCoinProductIname, ProductId, StartTime, EndTime, IsLooked) =
        (json.buy_coin_product_id, json.product_id, json.start_time, json.end_time, json.is_confirm != 0);
}

public partial class GameManager
{
    public HotDealManageData HotDealManageData { get; } = new();
}

namespace VIDA;

/// <summary>The shards of one unit at the stall, up to the next rise of their price.</summary>
public class UnitPieceShopItem
{
    public string IName { get; private set; } = "";
    public bool IsSoldOut { get; private set; }
    public int MaxBuyNum { get; private set; }
    public int BoughtNum { get; private set; }

    /// <summary>How many are left at this price, and how many there will have been until then.</summary>
    public int RemainCount => MaxBuyNum;
    public int TotalBuyNum => MaxBuyNum + BoughtNum;

    /// <summary>Tokens for one.</summary>
    public int CostNum { get; private set; }

    /// <summary>They go on being sold at a higher price.</summary>
    public bool HasNextStep { get; private set; }

    /// <summary>They are sold like this only until then.</summary>
    public DateTime EndAt { get; private set; }
    public bool IsExpired { get; private set; }

    public bool Deserialize(Json_UnitPieceShopItem? json)
    {
        if (json == null) return false;
        IName = json.iname;
        IsSoldOut = json.sold > 0;
        MaxBuyNum = json.maxnum;
        BoughtNum = json.boughtnum;
        CostNum = json.cost_num;
        HasNextStep = json.has_next_step == 1;
        IsExpired = json.expired_at > 0;
        if (IsExpired) EndAt = TimeManager.ServerTime.AddSeconds(json.expired_at);
        return true;
    }
}

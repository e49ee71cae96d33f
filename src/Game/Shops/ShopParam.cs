namespace VIDA;

/// <summary>How a shop's goods can be renewed for money.</summary>
public partial class ShopParam
{
    public string iname;
    public ESaleType UpdateCostType;
    public int[]? UpdateCosts; // the last price holds for all later ones

    public bool Deserialize(JSON_ShopParam? json)
    {
        if (json == null) return false;
        iname = json.iname;
        UpdateCostType = (ESaleType)json.upd_type;
        UpdateCosts = json.upd_costs is { Length: > 0 } costs ? [.. costs] : null;
        return true;
    }
}

namespace VIDA;

/// <summary>The price of playing something again that is played out for today.</summary>
public partial class ResetCostParam
{
    private string iname;
    private readonly List<ResetCostInfoParam> cost = new();

    public string Iname => iname;
    public List<ResetCostInfoParam> Cost => cost;

    public void Deserialize(JSON_ResetCostParam json)
    {
        iname = json.iname;
        cost.Clear();
        cost.AddRange(MasterRows.Each(json.cost, static (ResetCostInfoParam info, JSON_ResetCostInfoParam row) => info.Deserialize(row)));
    }

    /// <summary>Two prices of one name are an error.</summary>
    public static void Deserialize(ref Dictionary<string, ResetCostParam>? ref_params, JSON_ResetCostParam[]? json)
    {
        if (json == null || ref_params == null) return;
        ref_params.Clear();
        foreach (var row in json)
        {
            var param = new ResetCostParam();
            param.Deserialize(row);
            ref_params.Add(row.iname, param);
        }
    }

    public ResetCostInfoParam? GetResetCostInfo(eResetCostType cost_type) => cost.Find(info => info.Type == cost_type);

    public bool IsEnableCoinCost() => GetResetCostInfo(eResetCostType.Coin) is { Num.Count: > 0 };

    public bool IsEnableItemCost() =>
        GetResetCostInfo(eResetCostType.Item) is { Num.Count: > 0 } info && GameManager.Instance.MasterParam.GetItemParam(info.Item) != null;
}

namespace VIDA;

/// <summary>What the first, second, third reset costs in coins or in one item.</summary>
public partial class ResetCostInfoParam
{
    public eResetCostType type;
    public string item;
    public List<int> num = new();

    public eResetCostType Type => type;
    public string Item => item;
    public List<int> Num => num;

    public void Deserialize(JSON_ResetCostInfoParam? json)
    {
        if (json == null) return;
        type = (eResetCostType)json.type;
        item = json.item_iname;
        num = [.. json.costs ?? []];
    }

    /// <summary>The last price holds for all later resets.</summary>
    public int GetNeedNum(int current_reset_count)
    {
        if (num.Count > 0) return num[Math.Min(current_reset_count, num.Count - 1)];
        DebugUtility.LogError("MasterParam.ResetCostの消費数データの入力が不十分な可能性があります");
        return 0;
    }
}

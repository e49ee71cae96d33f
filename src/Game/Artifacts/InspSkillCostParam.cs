namespace VIDA;

/// <summary>The price of opening a slot for inspirations or of clearing one.</summary>
public partial class InspSkillCostParam
{
    public InspSkillCostType cost_type;
    public int num;

    public InspSkillCostType Type => cost_type;
    public int Num => num;

    public bool Deserialize(JSON_InspSkillCostParam? json)
    {
        if (json == null) return false;
        cost_type = (InspSkillCostType)json.item;
        num = json.num;
        return true;
    }

    /// <summary>By the number of the slot, or the generation of the skill.</summary>
    public static bool Deserialize(JSON_InspSkillCostParam[]? json, out Dictionary<int, InspSkillCostParam>? ref_params)
    {
        ref_params = null;
        if (json is not { Length: > 0 }) return false;
        ref_params = new Dictionary<int, InspSkillCostParam>(json.Length);
        foreach (var row in json)
        {
            var param = new InspSkillCostParam();
            if (param.Deserialize(row)) ref_params.TryAdd(row.count, param);
        }
        return true;
    }
}

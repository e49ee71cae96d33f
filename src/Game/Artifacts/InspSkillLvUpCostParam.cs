/*
 * Copies the rows of level costs into tables, each holding its id and the gold of its steps in the
 * order of the input.
 */
namespace VIDA;

/// <summary>What the levels of an inspired skill cost, from the second on.</summary>
public partial class InspSkillLvUpCostParam
{
    public int id;
    public List<Cost> costs = new();

    public class Cost
    {
        public int gold;
    }

    public static void Desirialize(JSON_InspSkillLvUpCostParam[]? json, out List<InspSkillLvUpCostParam>? ref_params)
    {
        ref_params = null;
        if (json is not { Length: > 0 }) return;
        ref_params = new List<InspSkillLvUpCostParam>(json.Length);
        // A row without costs gets no table, and for null or empty input the whole list is null.
        foreach (var row in json)
            if (row.costs is { Length: > 0 })
                ref_params.Add(new InspSkillLvUpCostParam { id = row.id, costs = [.. row.costs.Select(cost => new Cost { gold = cost.gold })] });
    }
}

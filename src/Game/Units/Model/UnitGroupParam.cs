/*
 * Copies a unit group from its JSON record and answers membership by exact unit id, for one group
 * or across several. GetName falls back to the members' own names, looked up in the master data on
 * each call, when the group has no name.
 */
namespace VIDA;

/// <summary>A named set of units, used by conditions.</summary>
public partial class UnitGroupParam
{
    public string iname;
    public string name;
    public string[]? units;

    public bool Deserialize(JSON_UnitGroupParam json)
    {
        iname = json.iname;
        name = json.name;
        units = json.units;
        return true;
    }

    /// <summary>
    /// A null list has no members: the comparison with true turns null into false.
    /// </summary>
    public bool IsInGroup(string unit_iname) => units?.Contains(unit_iname) == true;

    public static bool IsInGroup(UnitGroupParam[] unit_groups, string unit_iname) =>
        unit_groups.Any(group => group.IsInGroup(unit_iname));

    public string GetName() => string.IsNullOrEmpty(name) ? GetGroupUnitAllNameText() : name;

    public string GetGroupUnitAllNameText()
    {
        var master = GameManager.Instance.MasterParam;
        var comma = LocalizedText.Get("sys.CONCEPT_CARD_SKILL_DESCRIPTION_COMMA");
        return string.Concat((units ?? []).Select((unit, i) =>
            !master.ContainsUnitID(unit) ? "" : master.GetUnitParam(unit).name + (i < units!.Length - 1 ? comma : "")));
    }
}

/*
 * Holds one such group as read from its JSON record, and answers whether a unit belongs to it.
 */
namespace VIDA;

/// <summary>Units that are the same person and can't share a party.</summary>
public partial class UnitSameGroupParam
{
    public string name;
    public string[]? units;

    /// <summary>
    /// A null record returns false and leaves the fields as they were.
    /// </summary>
    public bool Deserialize(JSON_UnitSameGroupParam? json)
    {
        if (json == null) return false;
        name = json.name;
        units = json.units;
        return true;
    }

    public static void Deserialize(ref List<UnitSameGroupParam>? ref_params, JSON_UnitSameGroupParam[]? json) =>
        RecordTable.Refill(ref ref_params, json ?? [], (param, row) => param.Deserialize(row));

    /// <summary>
    /// A group without a list has no members.
    /// </summary>
    public bool IsInGroup(string unit_iname) => units != null && units.Contains(unit_iname);
}

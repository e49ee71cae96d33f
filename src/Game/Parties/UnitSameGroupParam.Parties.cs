namespace VIDA;

// Two forms of one person can't stand in the same party.
public partial class UnitSameGroupParam
{
    public static bool IsInGroup(UnitGroupParam[] groups, string unit_iname) => UnitGroupParam.IsInGroup(groups, unit_iname);

    public string GetName() => string.IsNullOrEmpty(name) ? GetGroupUnitAllNameText() : name;

    public string GetGroupUnitAllNameText() => NamesOf(units);

    public string GetGroupUnitOtherNameText(string unit_iname) => NamesOf(units?.Where(unit => unit != unit_iname));

    /// <summary>The groups of which two or more stand in the party.</summary>
    public static List<UnitSameGroupParam>? IsSameUnitInParty(UnitData?[]? units)
    {
        if (MasterParam.Current is not { } master || units == null) return null;
        var (seen, twice) = (new List<UnitSameGroupParam>(), new List<UnitSameGroupParam>());
        foreach (var unit in units.OfType<UnitData>())
        {
            twice.AddRange(seen.Where(group => group.IsInGroup(unit.UnitParam.iname) && !twice.Contains(group)).ToArray());
            if (master.GetUnitSameGroup(unit.UnitID) is { } own && !seen.Contains(own)) seen.Add(own);
        }
        return twice;
    }

    /// <summary>Whether another form of the unit stands in the party.</summary>
    public static bool IsSameUnitInParty(UnitData?[]? units, string unit_iname) =>
        units != null && MasterParam.Current?.GetUnitSameGroup(unit_iname) is { } group &&
        units.Any(unit => unit != null && unit.UnitID != unit_iname && group.IsInGroup(unit.UnitParam.iname));

    /// <summary>The group that stands in the way when a unit takes the place of another.</summary>
    public static UnitSameGroupParam? IsSameUnitInParty(UnitData?[]? units, UnitData? changed, UnitData? selected) =>
        units != null && selected != null && MasterParam.Current?.GetUnitSameGroup(selected.UnitID) is { } group &&
        units.Any(unit => unit != null && unit != selected && unit != changed && group.IsInGroup(unit.UnitParam.iname))
            ? group
            : null;

    private static string NamesOf(IEnumerable<string>? inames)
    {
        if (MasterParam.Current is not { } master) return "";
        var known = (inames ?? []).Where(iname => !string.IsNullOrEmpty(iname) && master.ContainsUnitID(iname));
        return string.Join(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_PLUS"), known.Select(iname => master.GetUnitParam(iname).name).Distinct());
    }
}

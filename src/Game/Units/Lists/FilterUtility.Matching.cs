namespace VIDA;

public static partial class FilterUtility
{
    /// <summary>Whether a unit meets one of the chosen conditions of every group in which any is chosen.</summary>
    public static bool MatchCondition(UnitParam unit, FilterPrefs filter) => (Master?.FilterUnitParams ?? []).All(group =>
        filter.IsDisableFilterAll(group.iname) || (group.conditions ?? []).Any(condition => filter.GetValue(group.iname, condition.cnds_iname) && Holds(condition, unit)));

    private static bool Holds(FilterUnitConditionParam condition, UnitParam unit) => condition.parent.filter_type switch
    {
        eFilterUnitTypes.RarityIni => condition.rarity_ini == unit.rare,
        eFilterUnitTypes.Birth => (int)condition.birth == unit.birthID,
        eFilterUnitTypes.Sex => condition.sex == unit.sex,
        eFilterUnitTypes.DefArtifact => condition.af_tags?.Any(unit.HasArtifactByTag) == true,
        eFilterUnitTypes.UnitGroup => condition.unit_group_params?.Any(group => group?.IsInGroup(unit.iname) == true) == true,
        eFilterUnitTypes.JobGroup => condition.job_group_params?.Any(group => group?.jobs?.Any(unit.HasJobParam) == true) == true,
        _ => false,
    };
}

namespace VIDA;

/// <summary>The limits on targets that buffs and conditions have in common. An empty limit allows everybody.</summary>
internal static class EffectTargets
{
    public static bool Suits(Unit target, string? job, string? weapon, string? birth, IEnumerable<string>? tags, string? group) =>
        (string.IsNullOrEmpty(job) || target.Job is not { } current || current.Param.origin == job)
        && (string.IsNullOrEmpty(weapon) || WeaponOf(target) == weapon)
        && (string.IsNullOrEmpty(birth) || target.UnitParam.birth == birth)
        && (tags == null || target.GetTags().Intersect(tags).Any())
        && IsInGroup(target, group);

    private static string WeaponOf(Unit unit) => unit.Job is { } job ? job.Param.buki : unit.UnitParam.dbuki;

    // A group that the master data does not hold limits nobody.
    private static bool IsInGroup(Unit unit, string? group) => string.IsNullOrEmpty(group)
        || MasterParam.Current?.GetUnitGroup(group) is not { } found
        || found.IsInGroup(unit.UnitParam.iname);
}

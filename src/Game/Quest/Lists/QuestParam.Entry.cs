/*
 * Checks a unit's current job and tags against the quest's limits.
 */
namespace VIDA;

/// <summary>Who may enter a quest.</summary>
public partial class QuestParam
{
    public bool IsUnitAllowed(UnitData? unit)
    {
        if (unit is null) return true;
        if (!string.IsNullOrEmpty(AllowedJobs) && unit.CurrentJob?.Param is { } job && !AllowedJobs.Split(',').Contains(job.iname)) return false;
        // Every wanted tag must be there: if MAL and HERO are wanted, a male who is no hero leaves
        // HERO over and is refused.
        return (AllowedTags & ~TagsOf(unit.UnitParam)) == 0;
    }

    private static Tags TagsOf(UnitParam unit) => (unit.sex == ESex.Male ? Tags.MAL : 0) | (unit.sex == ESex.Female ? Tags.FEM : 0) | (unit.IsHero ? Tags.HERO : 0);
}

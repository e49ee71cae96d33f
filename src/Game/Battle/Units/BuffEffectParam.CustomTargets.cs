/*
 * Decides whether a unit belongs to a named choice of units. CheckCustomTarget looks up each name
 * in the master data and stops at the first choice that IsChosen accepts, so names are
 * alternatives while the criteria within one choice must all hold.
 */
namespace VIDA;

public partial class BuffEffectParam
{
    /// <summary>Whether the unit is in one of the named choices of units. Names without a record are passed over.</summary>
    public static bool CheckCustomTarget(IReadOnlyList<string>? custom_targets, Unit target, ESkillCondition skillCond)
    {
        // Null means no restriction, but an empty list matches nobody, since Any finds nothing in
        // it.
        if (custom_targets == null) return true;
        var master = MasterParam.Current;
        return custom_targets.Any(name =>
            !string.IsNullOrEmpty(name) && master?.GetCustomTarget(name) is { } choice && IsChosen(choice, target, skillCond, master));
    }

    private static bool IsChosen(CustomTargetParam choice, Unit target, ESkillCondition skillCond, MasterParam master)
    {
        var unit = target.UnitParam;
        var job = target.Job;
        // A criterion left null, empty or 0 is passed over. A unit without a job fails as soon as
        // jobs or job_groups is given.
        return (choice.units == null || choice.units.Contains(unit.iname))
            && (choice.jobs == null || (job != null && choice.jobs.Contains(job.JobID)))
            && (choice.unit_groups == null || choice.unit_groups.Any(g => UnitGroup(g)?.IsInGroup(unit.iname) == true))
            && (choice.job_groups == null || (job != null && choice.job_groups.Any(g => JobGroup(g)?.IsInGroup(job.Param.iname) == true)))
            && HasJobAt(0, choice.first_job) && HasJobAt(1, choice.second_job) && HasJobAt(2, choice.third_job)
            && (choice.sex == ESex.Unknown || choice.sex == unit.sex)
            && (choice.birth_id == 0 || choice.birth_id == unit.birthID)
            && BuffEffect.HasElement(choice.element, target.Element)
            && (choice.concept_card_groups == null || HasCard(choice.concept_card_groups));

        // An unknown group logs a warning and counts as no match, so the remaining groups are
        // still tried.
        UnitGroupParam? UnitGroup(string name) =>
            master.GetUnitGroup(name) ?? Missing<UnitGroupParam>("存在しないユニットグループ識別子が設定されている : CustomTarget");

        JobGroupParam? JobGroup(string name) =>
            master.GetJobGroup(name) ?? Missing<JobGroupParam>("存在しないジョブグループ識別子が設定されている : CustomTarget");

        // The place in the job list matters: a job named as second_job must stand at index 1, and
        // a unit with fewer jobs fails.
        bool HasJobAt(int index, string? name) => string.IsNullOrEmpty(name)
            || (target.UnitData.Jobs is { } jobs && index < jobs.Length && jobs[index].JobID == name);

        // A leader skill of a card looks at the main card alone.
        bool HasCard(string[] groups)
        {
            // Take comes before the empty places are dropped by OfType. With the first place
            // empty, a card's leader skill thus finds no card instead of moving on to the second.
            var cards = target.UnitData.ConceptCards.Take(skillCond == ESkillCondition.CardLsSkill ? 1 : int.MaxValue);
            return cards.OfType<ConceptCardData>().Any(card => groups.Any(g => master.CheckConceptCardgroup(g, card.Param)));
        }
    }

    /// <summary>
    /// Returns null typed as the record, so that it can stand on the right of ?? in the lookups.
    /// </summary>
    private static T? Missing<T>(string warning) where T : class
    {
        DebugUtility.LogWarning(warning);
        return null;
    }
}

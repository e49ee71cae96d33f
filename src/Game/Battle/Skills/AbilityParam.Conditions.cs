namespace VIDA;

public partial class AbilityParam
{
    public bool IsForEverybody => condition_units == null && condition_jobs == null && string.IsNullOrEmpty(condition_birth)
        && condition_sex == ESex.Unknown && condition_element == EElement.None && condition_raremax == 0;

    /// <summary>Whether a unit in one of its jobs may use the ability.</summary>
    public bool CheckEnableUseAbility(UnitData self, int job_index)
    {
        var unit = self.UnitParam;
        return (condition_units == null || condition_units.Contains(unit.iname) == (units_conditions_type == EUseConditionsType.Match))
            && (condition_jobs == null || SuitsJob(self.GetJobData(job_index)))
            && (string.IsNullOrEmpty(condition_birth) || unit.birth == condition_birth)
            && (condition_sex == ESex.Unknown || unit.sex == condition_sex)
            && (condition_element == EElement.None || self.Element == condition_element)
            && (condition_raremax == 0 || (self.Rarity >= condition_raremin && self.Rarity <= condition_raremax));
    }

    public List<UnitParam> FindConditionUnitParams(MasterParam? masterParam = null) =>
        Find<UnitParam>(condition_units, (masterParam ?? MasterParam.Current) is { } master ? master.GetUnitParam : null);

    public List<JobParam> FindConditionJobParams(MasterParam? masterParam = null) =>
        Find<JobParam>(condition_jobs, (masterParam ?? MasterParam.Current) is { } master ? master.GetJobParam : null);

    /// <summary>A job also counts as the job that it derives from.</summary>
    private bool SuitsJob(JobData? job)
    {
        if (job == null) return false;
        var listed = condition_jobs!.Contains(job.JobID);
        if (!listed && !string.IsNullOrEmpty(job.Param.origin))
            listed = MasterParam.Current?.FindJobParam(job.Param.origin) is { } origin && condition_jobs!.Contains(origin.iname);
        return listed == (jobs_conditions_type == EUseConditionsType.Match);
    }

    private static List<T> Find<T>(string[]? names, Func<string, T>? find) => names == null || find == null
        ? []
        : [.. names.Where(name => !string.IsNullOrEmpty(name)).Select(find)];
}

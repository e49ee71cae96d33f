/*
 * Holds the limits on unit, job, sex, birthplace and element under which a card's effect counts,
 * and tests units against them. Deserialize fills the fields; IsMatchConditions then asks the
 * single tests, each of which passes when its limit isn't set.
 */
namespace VIDA;

/// <summary>For which units an effect of a card counts.</summary>
public partial class ConceptCardConditionsParam
{
    public string iname;
    public string unit_group;
    public EUseConditionsType units_conditions_type;
    public string job_group;
    public EUseConditionsType jobs_conditions_type;
    public ESex sex;
    public int[]? birth_id;
    public readonly Dictionary<EElement, int> conditions_elements = [];
    public int element_sum; // 0: any element

    /// <summary>
    /// Can be called again on the same object, since every field and element entry is overwritten.
    /// </summary>
    public bool Deserialize(JSON_ConceptCardConditionsParam json)
    {
        iname = json.iname;
        unit_group = json.un_group;
        units_conditions_type = (EUseConditionsType)json.units_cnds_type;
        job_group = json.job_group;
        jobs_conditions_type = (EUseConditionsType)json.jobs_cnds_type;
        sex = (ESex)json.sex;
        birth_id = json.birth_id?.ToArray();
        conditions_elements[EElement.Fire] = json.el_fire;
        conditions_elements[EElement.Water] = json.el_watr;
        conditions_elements[EElement.Wind] = json.el_wind;
        conditions_elements[EElement.Thunder] = json.el_thdr;
        conditions_elements[EElement.Shine] = json.el_lit;
        conditions_elements[EElement.Dark] = json.el_drk;
        // Must follow the six entries above, as a sum of 0 switches the element test off.
        element_sum = conditions_elements.Values.Sum();
        return true;
    }

    /// <summary>
    /// All tests must pass. A missing unit fails at once, while a missing job is left to the job
    /// test.
    /// </summary>
    public bool IsMatchConditions(UnitParam? unit_param, JobData? job_data) => unit_param != null
        && IsMatchElement(unit_param.element)
        && (sex == ESex.Unknown || sex == unit_param.sex)
        && IsMatchBirth(unit_param.birthID)
        && IsMatchUnitGroup(unit_param.iname)
        && IsMatchJobGroup(job_data?.JobID);

    public bool IsMatchElement(EElement element) => element_sum < 1 || conditions_elements.GetValueOrDefault(element) > 0;

    public bool IsMatchBirth(int unit_birth) => birth_id is not { Length: > 0 } || birth_id.Contains(unit_birth);

    /// <summary>
    /// With Match the unit has to be in the group; with any other type it has to be outside it.
    /// </summary>
    public bool IsMatchUnitGroup(string unit_iname) => GetUnitGroupParam() is not { } group
        || group.IsInGroup(unit_iname) == (units_conditions_type == EUseConditionsType.Match);

    /// <summary>
    /// No job counts as outside the group: it fails with Match and passes otherwise.
    /// </summary>
    public bool IsMatchJobGroup(string? job_iname) => GetJobGroupParam() is not { } group
        || (job_iname != null && group.IsInGroup(job_iname)) == (jobs_conditions_type == EUseConditionsType.Match);

    /// <summary>None without a limit, or if the master data does not hold the group.</summary>
    public UnitGroupParam? GetUnitGroupParam() =>
        string.IsNullOrEmpty(unit_group) ? null : MasterParam.Current?.GetUnitGroup(unit_group);

    /// <summary>
    /// Null makes the job test pass for every job, whether no group is named or it can't be found.
    /// </summary>
    public JobGroupParam? GetJobGroupParam() =>
        string.IsNullOrEmpty(job_group) ? null : MasterParam.Current?.GetJobGroup(job_group);
}

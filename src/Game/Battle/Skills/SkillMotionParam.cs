/*
 * Picks the motion for a unit from an ordered list of rows. Both GetSkillMotion overloads take the
 * first matching row and return a fresh SkillMotion, or null when no row fits.
 */
namespace VIDA;

/// <summary>Motions of a skill that depend on the unit, and if given on its job.</summary>
public partial class SkillMotionParam
{
    internal string mIname;
    private List<SkillMotionDataParam>? mDataList;

    public string Iname => mIname;

    public void Deserialize(JSON_SkillMotionParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mDataList = json.datas is null ? null : [.. MasterRows.Each(json.datas, static (SkillMotionDataParam data, JSON_SkillMotionDataParam row) => data.Deserialize(row))];
    }

    /// <summary>
    /// Ignores the rows' job lists, so a row limited to certain jobs can be chosen here as well.
    /// </summary>
    public SkillMotion? GetSkillMotion(string unit_id) => MotionOf(mDataList?.Find(d => Lists(d.UnitList, unit_id)));

    /// <summary>
    /// With a job given, one row must list both job and unit. There is no fall back to a row that
    /// lists the unit without jobs.
    /// </summary>
    public SkillMotion? GetSkillMotion(string unit_id, string? job_id) => string.IsNullOrEmpty(job_id)
        ? GetSkillMotion(unit_id)
        : MotionOf(mDataList?.Find(d => Lists(d.JobList, job_id) && Lists(d.UnitList, unit_id)));

    public List<string> GetMotionList() => NamesOf(d => d.MotionId);

    public List<string> GetEffectList() => NamesOf(d => d.EffectId);

    /// <summary>Whether there is a motion for the unit in its current job.</summary>
    public bool CheckPassCondition(UnitData unit) =>
        GetSkillMotion(unit.UnitParam.iname, unit.GetJobSetParam(unit.JobIndex)?.iname) != null;

    /// <summary>
    /// An absent list matches nothing; it does not mean "everyone".
    /// </summary>
    private static bool Lists(List<string>? names, string name) => names != null && names.Contains(name);

    private static SkillMotion? MotionOf(SkillMotionDataParam? data) => data == null
        ? null
        : new SkillMotion { MotionId = data.MotionId, EffectId = data.EffectId, IsBattleScene = data.IsBattleScene };

    /// <summary>
    /// Leaves out empty names but keeps duplicates and row order; without rows the result is an
    /// empty list, not null.
    /// </summary>
    private List<string> NamesOf(Func<SkillMotionDataParam, string> name) =>
        [.. (mDataList ?? []).Select(name).Where(n => !string.IsNullOrEmpty(n))];
}

/*
 * Ties HP thresholds in percent to skills. Deserialize sorts the entries, and GetSkillByHp filters
 * them in that order with whole numbers: for a maximum of 999 a threshold of 50 becomes 499, so it
 * is reached at 499 HP but not at 500.
 */
namespace VIDA;

/// <summary>Skills that start by themselves when HP falls to their threshold.</summary>
public partial class SkillAutoHpJudgeParam
{
    internal string mIname;
    private bool mSkillSkip;
    private List<SkillAutoHpJudgeSkill>? mSkills;

    public string Iname => mIname;
    public bool SkillSkip => mSkillSkip;

    /// <summary>The highest threshold first.</summary>
    public List<SkillAutoHpJudgeSkill>? Skills => mSkills;

    public bool Deserialize(JSON_SkillAutoHpJudgeParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mSkillSkip = json.skill_skip != 0;
        // Without skills the record is refused, though its name and skip flag are already set by
        // then.
        if (json.skills == null) return false;
        // The sort is stable, so entries with equal thresholds keep the order of the record.
        mSkills = [.. json.skills.Select(s => new SkillAutoHpJudgeSkill { hp = s.hp, skill = s.skill }).OrderByDescending(s => s.hp)];
        return true;
    }

    public static void Deserialize(ref List<SkillAutoHpJudgeParam>? ref_params, JSON_SkillAutoHpJudgeParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static SkillAutoHpJudgeParam? GetSkillAutoHpJudgeParam(string? iname) =>
        string.IsNullOrEmpty(iname) ? null : MasterParam.Current?.mSkillAutoHpJudgeList?.Find(p => p.mIname == iname);

    /// <summary>
    /// Resolves each entry whatever the HP, in the order of Skills. Null, not an empty list, when
    /// there is no entry or no current MasterParam.
    /// </summary>
    public List<SkillParam>? GetAddSkillParamList() => MasterParam.Current is { } master && mSkills is { Count: > 0 }
        ? mSkills.ConvertAll(s => master.GetSkillParam(s.skill))
        : null;

    /// <summary>The entries whose threshold the HP has reached.</summary>
    public List<SkillAutoHpJudgeSkill>? GetSkillByHp(int hp, int hp_max) => mSkills?.FindAll(s => (long)s.hp * hp_max / 100 >= hp);
}

namespace VIDA;

/// <summary>Skills that can be used a limited number of times. Each object counts for itself, in the order in which they came.</summary>
public partial class Unit
{
    public int GetSkillUseCountMax(SkillData skill) => skill.SkillParam.count + mMaximumStatus.bonus[BattleBonus.SkillUseCount];

    public void InitializeSkillUseCount()
    {
        mSkillUseCount.Clear();
        foreach (var ability in BattleAbilitys) AddSkillUseCount(ability);
        foreach (var skill in mAddedSkills) AddSkillUseCount(skill);
    }

    public void AddSkillUseCount(AbilityData ability)
    {
        foreach (var skill in ability.Skills ?? []) AddSkillUseCount(skill);
    }

    public int GetSkillUseCount(SkillData skill) => mSkillUseCount.GetValueOrDefault(skill);

    /// <summary>Whether uses of a skill are counted for this unit at all.</summary>
    public bool CheckEnableSkillUseCount(SkillData skill) =>
        (mSettingNPC is null || skill.CheckCount) && skill.SkillType is ESkillType.Skill or ESkillType.Reaction && mSkillUseCount.ContainsKey(skill);

    public void UpdateSkillUseCount(SkillData skill, int delta)
    {
        if (CheckEnableSkillUseCount(skill))
            mSkillUseCount[skill] = Math.Min(Math.Max(delta + mSkillUseCount[skill], 0), GetSkillUseCountMax(skill));
    }

    /// <summary>Changes all counts; 0 only brings them within their maximum again.</summary>
    public void UpdateAllSkillUseCount(int delta)
    {
        if (delta == 0 && (IsUnitFlag(EUnitFlag.IsDtuExec) || IsUnitFlag(EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform) && IsDead)) return;
        foreach (var skill in mSkillUseCount.Keys.ToArray()) UpdateSkillUseCount(skill, delta);
    }

    /// <summary>The n-th counted skill of an id, or the last when there are fewer.</summary>
    public SkillData? GetSkillForUseCount(string skill_iname, int offs)
    {
        SkillData? last = null;
        foreach (var skill in mSkillUseCount.Keys)
        {
            if (skill.SkillID != skill_iname) continue;
            last = skill;
            if (offs-- == 0) break;
        }
        return last;
    }

    private void AddSkillUseCount(SkillData? skill)
    {
        if (skill is { SkillParam.count: > 0 }) mSkillUseCount.TryAdd(skill, GetSkillUseCountMax(skill));
    }
}

namespace VIDA;

// The reach of the unit's attacks, and whether it heals.
public partial class UnitData
{
    internal SkillData? mNormalAttackSkill;

    /// <summary>Also others, and not only itself.</summary>
    public bool Heals => BattleSkills.Exists(static skill => skill.IsHealSkill() && skill.SkillParam.target != ESkillTarget.Self);

    public SkillData? GetAttackSkill() => GetAttackSkill(mJobIndex);

    public SkillData? GetAttackSkill(int jobNo) => GetJobData(jobNo) is { } job ? job.GetAttackSkill() : mNormalAttackSkill;

    public int GetAttackRangeMin(SkillData? skill = null) => GetAttackRangeMin(mJobIndex, skill);

    public int GetAttackRangeMin(int jobNo, SkillData? skill) => ShapeSkill(jobNo, skill)?.RangeMin ?? 0;

    public int GetAttackRangeMax(SkillData? skill = null) => GetAttackRangeMax(mJobIndex, skill);

    public int GetAttackRangeMax(int jobNo, SkillData? skill) => ShapeSkill(jobNo, skill)?.RangeMax ?? 0;

    public int GetAttackScope(SkillData? skill = null) => GetAttackScope(mJobIndex, skill);

    public int GetAttackScope(int jobNo, SkillData? skill) => ShapeSkill(jobNo, skill)?.Scope ?? 0;

    public int GetAttackHeight(SkillData? skill = null, bool is_range = false) => GetAttackHeight(mJobIndex, skill, is_range);

    /// <param name="is_range">Asks how high the target cell may lie, which differs for skills that teleport.</param>
    public int GetAttackHeight(int jobNo, SkillData? skill, bool is_range)
    {
        if (ShapeSkill(jobNo, skill) is not { } shape) return 0;
        return is_range && skill != null && skill.TeleportType != eTeleportType.None ? shape.TeleportHeight : shape.EnableAttackGridHeight;
    }

    /// <summary>Reactions in a fight reach as far as the normal attack.</summary>
    private SkillData? ShapeSkill(int jobNo, SkillData? skill) =>
        skill == null || (skill.IsReactionSkill() && skill.IsBattleSkill()) ? GetAttackSkill(jobNo) : skill;
}

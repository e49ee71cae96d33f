namespace VIDA;

public partial class UnitData
{
    private InvalidSkillData mInvalidSkill = new();

    /// <summary>What automatic battle must not use.</summary>
    public InvalidSkillData InvalidSkill => mInvalidSkill;
}

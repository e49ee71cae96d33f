/*
 * Resolves the ids that a skill carries into the records they name, keeping each found record in a
 * private field. A property returns its field if filled, gives null for an empty id, and otherwise
 * asks the master data or the record type's own lookup. The Get and Is methods go through these
 * properties, so calling them can trigger a lookup as well.
 */
namespace VIDA;

// Optional records that a skill names. Each is looked up when it is first asked for; a record that is missing is asked
// for again, since it may belong to data that loads later.
public partial class SkillParam
{
    /// <summary>
    /// A filled field is returned without comparing ids, so changing an id after the first
    /// successful lookup does not change the answer.
    /// </summary>
    private ProtectSkillParam? mProtectSkill;
    private SkillAdditionalParam? mSkillAdditional;
    private SkillAntiShieldParam? mSkillAntiShield;
    private SkillRevivalParam? mSkillRevival;
    private SkillAutoHpJudgeParam? mSkillAutoHpJudge;
    private SkillCriticalHealParam? mSkillCriticalHeal;
    private SkillDuplicateResetParam? mSkillDuplicateReset;
    private SkillManipulateParam? mSkillManipulate;
    private SkillManipulatePierceParam? mSkillManipulatePierce;

    /// <summary>
    /// Unlike its siblings this one reports an id that leads nowhere, which is why it is written
    /// out in steps.
    /// </summary>
    public ProtectSkillParam? ProtectSkill
    {
        get
        {
            if (mProtectSkill != null || string.IsNullOrEmpty(ProtectSkillId)) return mProtectSkill;
            // Before master data is loaded the answer is null without an error, since the id
            // cannot be judged yet.
            if (MasterParam.Current is not { } master) return null;
            mProtectSkill = master.GetProtectSkillParam(ProtectSkillId);
            // Nothing is cached on failure, so the error is logged again on each further read.
            if (mProtectSkill == null)
                DebugUtility.LogError($"SkillParam:[{iname}]で指定されているProtectSkillのiname[{ProtectSkillId}]が存在してない");
            return mProtectSkill;
        }
    }

    /// <summary>
    /// The whole conditional is the right side of the assignment. Storing null leaves the field
    /// empty, so the next read tries again; the properties below work alike.
    /// </summary>
    public SkillAdditionalParam? SkillAdditional =>
        mSkillAdditional ??= string.IsNullOrEmpty(SkillAdditionalId) ? null : MasterParam.Current?.GetSkillAdditionalParam(SkillAdditionalId);

    public SkillAntiShieldParam? SkillAntiShield =>
        mSkillAntiShield ??= string.IsNullOrEmpty(SkillAntiShieldId) ? null : MasterParam.Current?.GetSkillAntiShieldParam(SkillAntiShieldId);

    public SkillRevivalParam? SkillRevival =>
        mSkillRevival ??= string.IsNullOrEmpty(SkillRevivalId) ? null : SkillRevivalParam.GetSkillRevivalParam(SkillRevivalId);

    public SkillAutoHpJudgeParam? SkillAutoHpJudge =>
        mSkillAutoHpJudge ??= string.IsNullOrEmpty(SkillAutoHpJudgeId) ? null : SkillAutoHpJudgeParam.GetSkillAutoHpJudgeParam(SkillAutoHpJudgeId);

    public SkillCriticalHealParam? SkillCriticalHeal =>
        mSkillCriticalHeal ??= string.IsNullOrEmpty(mSkillCriticalHealId) ? null : SkillCriticalHealParam.GetParam(mSkillCriticalHealId);

    public SkillDuplicateResetParam? SkillDuplicateReset =>
        mSkillDuplicateReset ??= string.IsNullOrEmpty(SkillDuplicateResetId) ? null : SkillDuplicateResetParam.GetSkillDuplicateRestParam(SkillDuplicateResetId);

    public SkillManipulateParam? SkillManipulate =>
        mSkillManipulate ??= string.IsNullOrEmpty(SkillManipulateId) ? null : SkillManipulateParam.GetSkillManipulateParam(SkillManipulateId);

    public SkillManipulatePierceParam? SkillManipulatePierce =>
        mSkillManipulatePierce ??= string.IsNullOrEmpty(SkillManipulatePierceId) ? null : SkillManipulatePierceParam.GetSkillManipulatePierceParam(SkillManipulatePierceId);

    public SkillManipulateParam? GetSkillManipulate() => SkillManipulate;

    public SkillManipulatePierceParam? GetSkillManipulatePierce() => SkillManipulatePierce;

    /// <summary>
    /// Tests the record, not the id: a skill whose id finds nothing counts as having no protection.
    /// </summary>
    public bool IsProtectSkill() => ProtectSkill != null;

    public bool IsSkillManipulate() => SkillManipulate != null;

    public bool IsSkillManipulatePierce() => SkillManipulatePierce != null;
}

/*
 * Holds one record that names a follow-up skill, its condition and two flags packed into bits.
 * Deserialize stores only the id of the skill; the Skill property looks the object up when first
 * read, so MasterParam.Current need not be set while records are being read.
 */
namespace VIDA;

/// <summary>A second skill that follows the first one under a condition.</summary>
public partial class SkillAdditionalParam
{
    internal string mIname;
    private eAdditionalCond mCond;
    private string mSkillId;
    private int mFlags;
    private SkillParam? mSkill;

    /// <summary>
    /// Bit positions, not masks: IsTargetSelf is worth 1 and IsHide 2, so a record with both has
    /// mFlags 3.
    /// </summary>
    public enum eAdditionalFlag { IsTargetSelf, IsHide, MAX }

    public string Iname => mIname;
    public eAdditionalCond Cond => mCond;
    public string SkillId => mSkillId;
    public bool IsTargetSelf => Is(eAdditionalFlag.IsTargetSelf);
    public bool IsHide => Is(eAdditionalFlag.IsHide);
    /// <summary>
    /// A skill that was found is kept; a failed lookup leaves null and is tried again at the next
    /// read.
    /// </summary>
    public SkillParam? Skill => mSkill ??= MasterParam.Current?.FindSkillParam(mSkillId);

    public bool Deserialize(JSON_SkillAdditionalParam? json)
    {
        if (json == null) return false;
        mIname = json.iname;
        mCond = (eAdditionalCond)json.cond;
        mSkillId = json.skill;
        mFlags = 0;
        if (json.is_target_self != 0) mFlags |= 1 << (int)eAdditionalFlag.IsTargetSelf;
        if (json.is_hide != 0) mFlags |= 1 << (int)eAdditionalFlag.IsHide;
        return true;
    }

    public static void Deserialize(ref List<SkillAdditionalParam>? ref_params, JSON_SkillAdditionalParam[]? json) =>
        RecordTable.Refill(ref ref_params, json, (param, source) => param.Deserialize(source));

    private bool Is(eAdditionalFlag flag) => (mFlags >> (int)flag & 1) != 0;
}

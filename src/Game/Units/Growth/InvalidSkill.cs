namespace VIDA;

/// <summary>A skill that automatic battle must not use in one job and kind of battle.</summary>
public partial class InvalidSkill
{
    public long mJobIid;
    public EInvalidSkillApplyType mApplyType;
    public string mSkilIname = "";
    public EInvalidSkillType mItemType;
}

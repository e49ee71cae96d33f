namespace VIDA;

/// <summary>The skills of a unit that automatic battle must not use.</summary>
public partial class InvalidSkillData
{
    /// <summary>The entry that switches the exclusions of a kind of battle on.</summary>
    public const string SYS_USE_INVALIDSKILL_KEY = "SYS_USE_INVALIDSKILL";

    private List<InvalidSkill> mInvalidSkills = [];

    public List<InvalidSkill> InvalidSkills => mInvalidSkills;
    public bool InvalidSkillsIsNullOrEmpty => mInvalidSkills is not { Count: > 0 };

    /// <summary>Replaces the entries of the kinds of battle that the records name.</summary>
    /// <param name="asked">The kind that an answer without any record is about.</param>
    public bool Deserialize(Json_InvalidSkillApplyType[]? json, EInvalidSkillApplyType? asked = null)
    {
        if (json == null) return false;
        var groups = json.Where(group => group != null).ToList();
        var received = groups.SelectMany(group => group.skills ?? [], (group, skill) => new InvalidSkill
        {
            mJobIid = skill.job_iid,
            mApplyType = (EInvalidSkillApplyType)group.apply_type,
            mSkilIname = skill.skill_iname,
            mItemType = (EInvalidSkillType)skill.item_type,
        });
        var kept = mInvalidSkills.Where(skill => !(json.Length == 0 && skill.mApplyType == asked) && !groups.Exists(group => group.apply_type == (int)skill.mApplyType));
        mInvalidSkills = [.. received, .. kept];
        return true;
    }

    public string Serialize() => JsonText.Array(
        "invalid_skills",
        mInvalidSkills.Select(skill => skill.mApplyType).Distinct()
            .Select(type => RecordJson.Write(ConvertJsonInvaldSkillData(type, mInvalidSkills)[0])));

    public Json_InvalidSkillApplyType[] ConvertJsonInvaldSkillData(EInvalidSkillApplyType apply_type) =>
        mInvalidSkills.Exists(skill => skill.mApplyType == apply_type) ? ConvertJsonInvaldSkillData(apply_type, mInvalidSkills) : [];

    public static Json_InvalidSkillApplyType[] ConvertJsonInvaldSkillData(EInvalidSkillApplyType apply_type, List<InvalidSkill> skills) =>
    [
        new()
        {
            apply_type = (int)apply_type,
            skills =
            [
                .. skills.Where(skill => skill.mApplyType == apply_type).Select(skill => new Json_InvalidSkillData
                {
                    job_iid = skill.mJobIid, item_type = (int)skill.mItemType, skill_iname = skill.mSkilIname,
                }),
            ],
        },
    ];
}

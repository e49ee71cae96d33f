/*
 * Joins a saved row with its master record and builds the ability from both. Deserialize needs
 * MasterParam loaded and must succeed before ToJson is called, which reads the name from the
 * master record.
 */
namespace VIDA;

/// <summary>An extra ability that an artifact carries in one of its slots.</summary>
public partial class InspirationSkillData
{
    private long mUniqueID;
    private int mSlot;
    private InspSkillParam mInspSkillParam;
    private int mLv;
    private bool mIsSet;
    private AbilityData? mAbilityData;

    public long UniqueID => mUniqueID;
    public int Slot => mSlot;
    public InspSkillParam InspSkillParam => mInspSkillParam;
    public int Lv => mLv;

    /// <summary>Whether it is the one that the artifact uses now.</summary>
    public bool IsSet => mIsSet;

    public AbilityData? AbilityData => mAbilityData;

    public bool Deserialize(Json_InspirationSkill? json)
    {
        if (json == null) return false;
        mUniqueID = json.iid;
        mSlot = json.slot;
        // On a false result, here or below, the fields already set keep their new values.
        if (MasterParam.Current?.GetInspirationSkillParam(json.iname) is not { } param) return false;
        mInspSkillParam = param;
        mLv = json.level;
        mIsSet = json.is_set == 1;
        if (param.Ability == null) return false;
        mAbilityData = new AbilityData { IsNoneCategory = true };
        // Uses mLv, so the level must be stored first.
        mAbilityData.Setup(null, 0, param.Ability.iname, LevelToAbilityExp(mLv), param.LvCap);
        return true;
    }

    public Json_InspirationSkill ToJson() => new()
    {
        iid = mUniqueID, slot = mSlot, iname = mInspSkillParam.iname, level = mLv, is_set = mIsSet ? 1 : 0,
    };

    /// <summary>
    /// Level 1 needs 0 and level 5 needs 4; a level below 1 also gives 0.
    /// </summary>
    public int LevelToAbilityExp(int lv) => Math.Max(lv - 1, 0);

    /// <summary>
    /// Compares by SkillID, so another instance of the same skill counts; without an ability it is
    /// false.
    /// </summary>
    public bool IsIncludeSkill(SkillData skill) => mAbilityData?.Skills?.Exists(s => s.SkillID == skill.SkillID) == true;
}

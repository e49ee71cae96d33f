/*
 * Joins the level of a door with its master row and with the skills which that level brings. Setup
 * does all of it and must run before Param or the skills are read.
 */
namespace VIDA;

/// <summary>A door of an owned unit.</summary>
public partial class TobiraData
{
    private int mLv;
    private SkillData? mParameterBuffSkill;
    private TobiraParam? mTobiraParam;
    private string mLearnedLeaderSkillIname;

    /// <summary>0: closed.</summary>
    public int Lv
    {
        get => mLv;
        // Changes only the number: the buff skill and the leader skill stay as Setup made them for
        // its own level.
        set => mLv = value;
    }

    /// <summary>The level as players see it.</summary>
    public int ViewLv => mLv - 1;

    public SkillData? ParameterBuffSkill => mParameterBuffSkill;
    public string LearnedLeaderSkillIname => mLearnedLeaderSkillIname;
    public bool IsUnlocked => mLv > 0;

    /// <summary>None for a door that the master data does not hold.</summary>
    public TobiraParam? Param => mTobiraParam;

    public bool IsLearnedLeaderSkill => !string.IsNullOrEmpty(mLearnedLeaderSkillIname);
    public bool IsMaxLv => mLv >= GameManager.Instance.MasterParam.FixParam.TobiraLvCap;

    /// <summary>
    /// Answers false if the master data lacks the door, but the level is stored by then, so
    /// IsUnlocked still works.
    /// </summary>
    public bool Setup(string unit_iname, TobiraParam.Category category, int lv)
    {
        mLv = lv;
        mTobiraParam = GameManager.Instance.MasterParam.GetTobiraParam(unit_iname, category);
        if (mTobiraParam == null) return false;
        mParameterBuffSkill = TobiraUtility.CreateParameterBuffSkill(mTobiraParam, lv);
        // HasLeaerSkill has to be asked too, because a door without a leader skill has a learning
        // level of 0, which any level would reach.
        if (mTobiraParam.HasLeaerSkill && lv >= mTobiraParam.OverwriteLeaderSkillLevel)
            mLearnedLeaderSkillIname = mTobiraParam.OverwriteLeaderSkillIname;
        return mParameterBuffSkill != null;
    }

    public Json_Tobira ToJson() => new() { category = (int)(mTobiraParam?.TobiraCategory ?? 0), lv = mLv };

    public string ToJsonString() =>
        JsonText.Object(JsonText.Member("lv", mLv), JsonText.Member("category", (int)(mTobiraParam?.TobiraCategory ?? 0)));
}

/*
 * Holds the master row of one door: its recipe, the skill that gives its values, the abilities and
 * leader skill it teaches, and whether it unlocks further equipment. Deserialize fills it once the
 * level cap is known; TobiraData and TobiraUtility then read it to work out what a door gives at a
 * level.
 */
namespace VIDA;

/// <summary>A door of a unit: what its levels cost, and what they give.</summary>
public partial class TobiraParam
{
    /// <summary>
    /// 8: the seven named doors and Unlock.
    /// </summary>
    public const int MAX_TOBIRA_COUNT = (int)Category.MAX;

    internal string mUnitIname;
    private bool mEnable;
    internal Category mCategory;
    internal string mRecipeId;
    private string mSkillIname;
    private readonly List<TobiraLearnAbilityParam> mLearnAbilities = [];
    private string mOverwriteLeaderSkillIname;
    private int mOverwriteLeaderSkillLevel;
    private int mPriority;

    public string UnitIname => mUnitIname;
    public bool Enable => mEnable;
    public Category TobiraCategory => mCategory;
    public string RecipeId => mRecipeId;

    /// <summary>Its rank is the level of the door.</summary>
    public string SkillIname => mSkillIname;

    /// <summary>
    /// Builds a new array on each call, so changes to it do not reach the door.
    /// </summary>
    public TobiraLearnAbilityParam[] LeanAbilityParam => [.. mLearnAbilities];
    public string OverwriteLeaderSkillIname => mOverwriteLeaderSkillIname;

    /// <summary>The level at which the door teaches its leader skill: always the highest.</summary>
    public int OverwriteLeaderSkillLevel => mOverwriteLeaderSkillLevel;

    /// <summary>Decides between doors that each teach a leader skill.</summary>
    public int Priority => mPriority;

    public bool HasLeaerSkill => !string.IsNullOrEmpty(mOverwriteLeaderSkillIname);

    public bool IsUnlockConceptCardSlot2
    {
        get
        {
            // The master data names the door by its category number. 0 stands for no door at all,
            // so the first test keeps Unlock, which is also 0, from matching.
            if (MasterParam.Current is { } master)
                return master.FixParam.ConceptcardSlot2UnlockTobira != 0 && (int)master.FixParam.ConceptcardSlot2UnlockTobira == (int)mCategory;
            DebugUtility.LogError("このプロパティはゲーム実行中に呼び出してください");
            return false;
        }
    }

    public bool IsUnlockTruthEquipment
    {
        get
        {
            // The door is fixed here as Pride; the master data is only asked whether it is there,
            // and without it an error is logged and the answer is false.
            if (MasterParam.Current != null) return mCategory == Category.Pride;
            DebugUtility.LogError("このプロパティはゲーム実行中に呼び出してください");
            return false;
        }
    }

    public void Deserialize(JSON_TobiraParam? json)
    {
        if (json == null) return;
        mUnitIname = json.unit_iname;
        mEnable = json.enable == 1;
        mCategory = (Category)json.category;
        mRecipeId = json.recipe_id;
        mSkillIname = json.skill_iname;
        mLearnAbilities.Clear();
        mLearnAbilities.AddRange(MasterRows.Each(json.learn_abils, static (TobiraLearnAbilityParam learn, JSON_TobiraLearnAbilityParam row) => learn.Deserialize(row)));
        mOverwriteLeaderSkillIname = json.overwrite_ls_iname;
        // The row has no level of its own, so the cap is used. The id must be set before this, as
        // HasLeaerSkill reads it, and MasterParam.Current must already hold FixParam; with no
        // Current the level becomes 0.
        mOverwriteLeaderSkillLevel = HasLeaerSkill ? MasterParam.Current?.FixParam.TobiraLvCap ?? 0 : 0;
        mPriority = json.priority;
    }

    /// <summary>
    /// Unlock, MAX and numbers outside the enum have no name and give an empty string.
    /// </summary>
    public static string GetCategoryName(Category category) => category switch
    {
        Category.Envy => LocalizedText.Get("sys.CMD_TOBIRA_ENVY"),
        Category.Wrath => LocalizedText.Get("sys.CMD_TOBIRA_WRATH"),
        Category.Sloth => LocalizedText.Get("sys.CMD_TOBIRA_SLOTH"),
        Category.Lust => LocalizedText.Get("sys.CMD_TOBIRA_LUST"),
        Category.Gluttony => LocalizedText.Get("sys.CMD_TOBIRA_GLUTTONY"),
        Category.Greed => LocalizedText.Get("sys.CMD_TOBIRA_GREED"),
        Category.Pride => LocalizedText.Get("sys.CMD_TOBIRA_PRIDE"),
        _ => "",
    };
}

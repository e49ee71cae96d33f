/*
 * Holds an artifact's identity and growth, and builds it from a server record. Deserialize is the
 * central path: it finds the master record, limits the rarity, derives the level from the
 * experience, and then fills in skills, abilities and inspirations. Copies and artifacts for
 * display take the same path by way of a made-up record, so they obey the same limits. Without a
 * master record the artifact is invalid, and IsValid should be asked before its data is used.
 */
namespace VIDA;

/// <summary>
/// An artifact that the player owns, or one made to be shown; skins of units are such artifacts too. The server has the last
/// word: what changes here is replaced by its next record.
/// </summary>
public partial class ArtifactData
{
    /// <summary>
    /// Each thread gets its own scratch object, so sums on different threads don't mix. It is
    /// created on first use because an initializer on a thread-static field would run for one
    /// thread only.
    /// </summary>
    [field: ThreadStatic] private static BaseStatus WorkScaleStatus => field ??= new();

    private long mUniqueID;
    internal ArtifactParam? mArtifactParam;
    private RarityParam? mRarityParam;
    private int mRarity;
    private int mLv = 1;
    private int mExp;
    private SkillData? mEquipSkill;
    private SkillData? mBattleEffectSkill;
    private SkillData? mPvpSkill;
    private SkillData? mPvpBattleEffectSkill;
    private List<AbilityData>? mLearningAbilities;

    public long UniqueID => mUniqueID;
    public ArtifactParam? ArtifactParam => mArtifactParam;
    public RarityParam? RarityParam => mRarityParam;

    /// <summary>Counts from 0.</summary>
    public int Rarity => mRarity;

    public int Lv => mLv;
    public int Exp => mExp;
    public bool IsFavorite { get; set; }
    public SkillData? EquipSkill => mEquipSkill;
    public SkillData? BattleEffectSkill => mBattleEffectSkill;

    /// <summary>Counts against other players, beside the equip skill.</summary>
    public SkillData? PvpSkill => mPvpSkill;

    public SkillData? PvpBattleEffectSkill => mPvpBattleEffectSkill;
    public List<AbilityData>? LearningAbilities => mLearningAbilities;
    public int RarityCap => mArtifactParam?.raremax ?? 0;
    /// <summary>
    /// Without a rarity record the cap is 1, which keeps level calculations at the starting level.
    /// </summary>
    public int LvCap => mRarityParam?.ArtifactLvCap ?? 1;

    /// <summary>It has fought in the guild war whose party is being put together, and may not again.</summary>
    public bool IsUsedInGvG => GvGManager.Instance is { IsGvGUsedNotSelect: true } war && war.GvGUsedList.IsArtifactUsed(UniqueID);

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public bool IsValid() => mArtifactParam != null;

    public int GetLevelCap() => LvCap;

    public void Reset()
    {
        mArtifactParam = null;
        mRarityParam = null;
        mRarity = 0;
        mExp = 0;
        mLv = 1;
        mUniqueID = 0;
        IsFavorite = false;
    }

    public void Deserialize(Json_Artifact? json)
    {
        // A missing record, an empty name and a name unknown to the master data all end in the
        // reset state, and inspirations are not read.
        if (string.IsNullOrEmpty(json?.iname) || Master.GetArtifactParam(json.iname) is not { } param)
        {
            Reset();
            return;
        }
        mArtifactParam = param;
        mUniqueID = json.iid;
        // The rarity is kept within the artifact's own range: for a range of 2 to 4, a record with
        // 0 becomes 2 and one with 6 becomes 4.
        mRarity = Math.Min(Math.Max(json.rare, param.rareini), param.raremax);
        // This has to come before the level, since GetLevelFromExp limits it by LvCap, which is
        // read from this record.
        mRarityParam = Master.GetRarityParam(mRarity);
        mExp = json.exp;
        mLv = GetLevelFromExp(mExp);
        IsFavorite = json.fav != 0;
        // This runs whatever the level, because skills and abilities have to be built even for
        // level 1.
        LevelUp();
        ReadInspirations(json);
    }

    public ArtifactData Copy()
    {
        var copy = new ArtifactData();
        // Going through a record rebuilds skills and abilities instead of sharing them. The level
        // isn't passed on, as it follows from the experience. The copy of a valid artifact keeps
        // its id, so lookups by id can't tell the two apart.
        copy.Deserialize(new Json_Artifact
        {
            iname = mArtifactParam?.iname!,
            iid = mUniqueID,
            rare = mRarity,
            exp = mExp,
            fav = IsFavorite ? 1 : 0,
            inspiration_skill_slots = InspirationSkillSlotNum,
            inspiration_skills = [.. (InspirationSkillList ?? []).Select(skill => skill.ToJson())],
        });
        return copy;
    }

    public bool Setup(long iid, string iname)
    {
        // Only the master record and the id are set here, while rarity, level and skills stay as
        // they are. An unknown name trips the assert and leaves the artifact invalid, so ask
        // IsValid rather than rely on the result.
        mArtifactParam = Master.GetArtifactParam(iname);
        DebugUtility.Assert(mArtifactParam != null, $"Failed ArtifactParam iname \"{iname}\" not found.");
        mUniqueID = iid;
        return true;
    }

    public static ArtifactData? CreateArtifactDataForDisplay(string? iname, int rarity)
    {
        if (string.IsNullOrEmpty(iname))
        {
            DebugUtility.LogError("inameが指定されていません.");
            return null;
        }
        if (Master.GetArtifactParam(iname) is { } param) return CreateArtifactDataForDisplay(param, rarity);
        DebugUtility.LogError($"iname:{iname}のArtifactParamが存在しません.");
        return null;
    }

    public static ArtifactData? CreateArtifactDataForDisplay(ArtifactParam? param, int rarity)
    {
        if (param == null)
        {
            DebugUtility.LogError("ArtifactParamが指定されていません.");
            return null;
        }
        var artifact = new ArtifactData();
        // No experience is given, so it is shown at level 1, and a rarity outside the artifact's
        // range is moved to the nearest limit.
        artifact.Deserialize(new Json_Artifact { iid = 1, iname = param.iname, rare = rarity });
        return artifact;
    }

    /// <summary>One as it would be made. It has no id.</summary>
    public static ArtifactData Preview(ArtifactParam param)
    {
        var artifact = new ArtifactData();
        artifact.Deserialize(new Json_Artifact { iname = param.iname, rare = param.rareini });
        return artifact;
    }

    public bool CheckEnableEquip(UnitData self, int job_index = -1) => mArtifactParam?.CheckEnableEquip(self, job_index) == true;

    /// <summary>The unit and job that wear it.</summary>
    public bool GetOwner(List<UnitData> units, out UnitData? unit, out JobData? job)
    {
        (unit, job) = units.SelectMany(owner => owner.Jobs ?? [], (owner, wearer) => (owner, wearer))
            .FirstOrDefault(pair => pair.wearer?.Artifacts.Contains(mUniqueID) == true);
        // Without a match, FirstOrDefault yields a pair of nulls, so unit and job are either both
        // found or both null.
        return unit != null;
    }

    public bool CheckEquiped() => IsEquipped(false);

    public bool IsEquipped(bool is_include_over_write) =>
        GameManager.Instance.Player.FindOwner(this, out _, out _, is_include_over_write);
}

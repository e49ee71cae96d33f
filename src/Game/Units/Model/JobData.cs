/*
 * Holds the state of one job and answers questions about it. Deserialize fills the fields, and the
 * other parts of the class change them as the job ranks up or its slots are set. Questions about a
 * rank go to the master record, mJobParam, and the overloads without a rank use the current one.
 * Mastery is worked out from rank and equipment at each call, not stored.
 */
namespace VIDA;

/// <summary>A job of an owned unit: its rank, equipment, abilities, artifacts and skin.</summary>
public partial class JobData
{
    public const int MAX_RANKUP_EQUIPS = JobRankParam.MAX_RANKUP_EQUIPS;
    public const int MAX_LARNING_ABILITY = 8;
    public const int MAX_ABILITY_SLOT = 5;

    /// <summary>
    /// The index is the ability slot, so the length must stay equal to MAX_ABILITY_SLOT.
    /// </summary>
    public static readonly EAbilitySlot[] ABILITY_SLOT_TYPES =
        [EAbilitySlot.Action, EAbilitySlot.Action, EAbilitySlot.Reaction, EAbilitySlot.Support, EAbilitySlot.Support];

    /// <summary>
    /// The index is the artifact slot, and the length also sizes mArtifacts and mArtifactDatas.
    /// </summary>
    public static readonly ArtifactTypes[] ARTIFACT_SLOT_TYPES = [ArtifactTypes.Arms, ArtifactTypes.Armor, ArtifactTypes.Accessory];

    private UnitData? mOwner;
    /// <summary>
    /// Unset until Deserialize has run; the getters that use ?. then give null, 0 or a default.
    /// </summary>
    private JobParam mJobParam;
    private int mRank;
    private readonly SkillData mNormalAttackSkill = new();
    /// <summary>
    /// Created only if the job names a mastery skill and the game has mastery switched on. It may
    /// exist before the job is mastered, so read it through JobMaster.
    /// </summary>
    private SkillData? mJobMaster;
    /// <summary>
    /// One object for each equipment slot of a rank. They live as long as the job and are set up
    /// again at each new rank, so a held reference will show the next rank's item.
    /// </summary>
    private readonly EquipData[] mEquips = [new(), new(), new(), new(), new(), new()];
    private readonly List<AbilityData> mLearnAbilitys = [];
    private readonly long[] mAbilitySlots = new long[MAX_ABILITY_SLOT];
    private readonly long[] mArtifacts = new long[ARTIFACT_SLOT_TYPES.Length];
    /// <summary>
    /// Runs parallel to mArtifacts: the same index means the same slot, and both must change
    /// together.
    /// </summary>
    private readonly ArtifactData?[] mArtifactDatas = new ArtifactData?[ARTIFACT_SLOT_TYPES.Length];

    public UnitData? Owner => mOwner;
    public JobParam Param => mJobParam;
    public long UniqueID { get; set; }
    public string? JobID => mJobParam?.iname;
    public string? Name => mJobParam?.name;

    /// <summary>0: the unit has not taken up the job yet.</summary>
    public int Rank => mRank;

    public JobTypes JobType => mJobParam?.type ?? JobTypes.Attacker;
    public RoleTypes RoleType => mJobParam?.role ?? RoleTypes.Zenei;
    public string? JobResourceID => mJobParam?.model;
    /// <summary>
    /// This and the other lists and arrays below are the job's own, not copies, so a change made by
    /// the caller changes the job.
    /// </summary>
    public EquipData[] Equips => mEquips;
    public List<AbilityData> LearnAbilitys => mLearnAbilitys;

    /// <summary>The ids of the abilities in the slots; 0 is an empty slot.</summary>
    public long[] AbilitySlots => mAbilitySlots;

    /// <summary>The ids of the worn artifacts; 0 is an empty slot.</summary>
    public long[] Artifacts => mArtifacts;

    public ArtifactData?[] ArtifactDatas => mArtifactDatas;
    /// <summary>
    /// Setting the name leaves SelectSkinData as it was; GetSelectedSkinData brings the two
    /// together again.
    /// </summary>
    public string? SelectedSkin { get; set; }
    public ArtifactData? SelectSkinData { get; set; }
    public bool IsActivated => mRank > 0;

    /// <summary>The skill that mastering the job brings; none before.</summary>
    public SkillData? JobMaster => CheckJobMaster() ? mJobMaster : null;

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public SkillData GetAttackSkill() => mNormalAttackSkill;

    public string? GetRankupItemID(int rank, int index) => mJobParam?.GetRankupItemID(rank, index);

    public string[]? GetRankupItems(int rank) => mJobParam?.GetRankupItems(rank);

    public int GetRankupCost(int rank) => mJobParam?.GetRankupCost(rank) ?? 0;

    public string[]? GetJobChangeItems(int rank) => mJobParam?.GetJobChangeItems(rank);

    public int[]? GetJobChangeItemNums(int rank) => mJobParam?.GetJobChangeItemNums(rank);

    public int GetJobChangeCost(int rank) => mJobParam?.GetJobChangeCost(rank) ?? 0;

    public string[]? GetLearningAbilitys(int rank) => mJobParam?.GetLearningAbilitys(rank);

    public StatusParam? GetJobRankStatus() => GetJobRankStatus(mRank);

    public StatusParam? GetJobRankStatus(int rank) => mJobParam?.GetJobRankStatus(rank);

    public int GetJobRankAvoidRate() => GetJobRankAvoidRate(mRank);

    public int GetJobRankAvoidRate(int rank) => mJobParam?.GetJobRankAvoidRate(rank) ?? 0;

    public int GetJobRankInitJewelRate() => GetJobRankInitJewelRate(mRank);

    public int GetJobRankInitJewelRate(int rank) => mJobParam?.GetJobRankInitJewelRate(rank) ?? 0;

    public BaseStatus? GetJobTransfarStatus(EElement element) => GetJobTransfarStatus(mRank, element);

    public BaseStatus? GetJobTransfarStatus(int rank, EElement element) => mJobParam?.GetJobTransfarStatus(rank, element);

    /// <summary>
    /// The cap depends on the unit's rarity alone, not on the job, so self must not be null.
    /// </summary>
    public int GetJobRankCap(UnitData self) => JobParam.GetJobRankCap(self.Rarity);

    /// <summary>
    /// Mastery needs the game's switch, the highest rank and a valid, worn item in each slot. A job
    /// at rank 11 with five of its six items worn is not mastered.
    /// </summary>
    public bool CheckJobMaster() => Master.FixParam.IsJobMaster
        && mRank >= JobParam.MAX_JOB_RANK
        && mEquips.All(equip => equip.IsValid() && equip.IsEquiped());

    /// <summary>Adds what the job gives at its rank whatever the unit wears.</summary>
    public void AddJobBaseStatus(UnitData? unit, BaseStatus? add, BaseStatus? scale)
    {
        // A job without a buff adds nothing, which also covers a job whose master record is unset.
        if (unit == null || string.IsNullOrEmpty(mJobParam?.buff)) return;
        var buff = BuffEffect.CreateBuffEffect(Master.GetBuffEffectParam(mJobParam.buff), mRank, GetJobRankCap(unit));
        if (buff == null) return;
        // Flat and percentage parts are gathered in fresh objects and then added to the caller's
        // totals, so existing values stay and a null target just drops its part.
        var (flat, percent) = (new BaseStatus(), new BaseStatus());
        buff.GetBaseStatus(flat, percent);
        add?.Add(flat);
        scale?.Add(percent);
    }

    public void UnlockSkillAll()
    {
        foreach (var ability in mLearnAbilitys) ability.UpdateLearningsSkill(false);
    }
}

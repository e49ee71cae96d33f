/*
 * Holds what the master data says about a kind of unit and answers questions about its jobs,
 * rarity and unlocking. The questions about jobs read two caches of job sets, which stay empty
 * until they are filled after loading; before that the unit looks as if it had no jobs. Yes-or-no
 * traits share one FlagManager, addressed through the Flag enum. Unlocking also depends on the
 * player's pieces and the server time.
 */
namespace VIDA;

/// <summary>The master record of a kind of unit.</summary>
public partial class UnitParam
{
    public const int MASTER_QUEST_RARITY = 5;
    public const int MASTER_QUEST_LV = 1;
    public const string AI_TYPE_DEFAULT = "AI_ENEMY";

    public string localizedNameID;
    public string localizedTagID;
    public string tag;
    /// <summary>
    /// Written by name through Flag while the record is read, and read through the Is properties
    /// below.
    /// </summary>
    public FlagManager flag;
    public string iname;
    public string name;
    public string model;
    public string birth;
    public int birthID;
    public string grow;
    public string[]? jobsets;
    public string[]? tags;
    public string piece;
    public string subPiece;
    public string ability;
    public string ma_quest;
    public ESex sex;
    public byte rare; // rarities count from 0
    public byte raremax;
    public EUnitType type;
    public EElement element;
    public byte sw = 1; // size in cells
    public byte sh = 1;
    public byte sd = 1;
    public string dbuki;
    public byte search;
    public short height;
    public short weight;
    /// <summary>
    /// The earliest possible date, so a unit without a date passes CheckAvailable.
    /// </summary>
    public DateTime available_at = DateTime.MinValue;
    public string image;
    public string voice;
    public Status ini_status = new();
    public Status max_status = new();

    // By rarity.
    public string[] leader_skills = new string[RarityParam.MAX_RARITY];
    public string[] recipes = new string[RarityParam.MAX_RARITY];

    public NoJobStatus? no_job_status;
    public string[]? skins;
    public string unlock_time;
    public string unit_piece_shop_group;
    public string truth_equipment_id;

    /// <summary>
    /// Parallel to jobsets; an entry may be null, hence the null checks in the readers.
    /// </summary>
    private JobSetParam?[]? mJobSetCache;
    internal List<JobSetParam>? mClassChangeJobSetCache;
    private TruthEquipmentParam? m_TruthEquipmentParam;

    /// <summary>
    /// The numeric value of a member is its position in the FlagManager.
    /// </summary>
    private enum Flag { Hero, Summon, Throw, KnockBack, Changing, Inspiration, NoRecommended, FlyingPass }

    public bool IsHero => flag.Is((int)Flag.Hero);
    public bool IsSummon => flag.Is((int)Flag.Summon);
    public bool IsThrow => flag.Is((int)Flag.Throw);
    public bool IsKnockBack => flag.Is((int)Flag.KnockBack);
    public bool IsChanging => flag.Is((int)Flag.Changing);
    public bool IsInspiration => flag.Is((int)Flag.Inspiration);
    public bool IsNoRecommended => flag.Is((int)Flag.NoRecommended);
    public bool IsFlyingPass => flag.Is((int)Flag.FlyingPass);

    /// <summary>Treasure and gems stand on the map and never act.</summary>
    public bool IsStopped => type is EUnitType.Treasure or EUnitType.Gem;

    /// <summary>
    /// A hero needs no piece; other units count as playable when they name one.
    /// </summary>
    public bool IsPlayableUnit => IsHero || !string.IsNullOrEmpty(piece);
    /// <summary>
    /// Looks only at the footprint; sd does not count.
    /// </summary>
    public bool IsNormalSize => sw == 1 && sh == 1;
    public TruthEquipmentParam? TruthEquipmentParam => m_TruthEquipmentParam;
    public string TruthEquipmentIname => truth_equipment_id;
    public string SexPrefix => sex.ToPrefix();

    public partial class Status
    {
        public StatusParam param = new();
        /// <summary>
        /// Null means that there are no resistances at all.
        /// </summary>
        public EnchantParam? enchant_resist;

        /// <summary>
        /// Copies into a new object, so the caller may change the result without touching the
        /// master record.
        /// </summary>
        public BaseStatus CreateBaseStatus()
        {
            var status = new BaseStatus();
            param.CopyTo(status.param);
            enchant_resist?.CopyTo(status.enchant_resist);
            return status;
        }
    }

    /// <summary>What a unit without jobs has instead.</summary>
    public partial class NoJobStatus
    {
        public string default_skill = "";
        public JobTypes jobtype;
        public RoleTypes role;
        public byte mov;
        public byte jmp;
        public int inimp;
    }

    /// <summary>
    /// The cast to uint turns a negative index into a huge number, so one comparison covers both
    /// ends. Null also stands for a cache that is not filled yet.
    /// </summary>
    public JobSetParam? GetJobSetFast(int index) =>
        mJobSetCache != null && (uint)index < (uint)mJobSetCache.Length ? mJobSetCache[index] : null;

    public string GetJobId(int index) => GetJobSetFast(index)?.job ?? "";

    // Jobs of a unit have no voice, picture or options of their own.
    public string GetJobVoice(string? jobName) => "";

    public string GetJobImage(string jobName) => "";

    public string GetJobOptions(string jobName, bool isImage) => "";

    /// <summary>
    /// The level is 1 whatever the rarity and awakening.
    /// </summary>
    public int GetLeaderSkillLevel(int rarity, int awakeLv) => 1;

    /// <summary>
    /// The recipe at a rarity leads to the next one, so the highest rarity has none: with raremax
    /// 5, rarity 4 can give a recipe and 5 gives null. An empty id or master data that is not
    /// loaded gives null too.
    /// </summary>
    public RecipeParam? GetRarityUpRecipe(int rarity) =>
        rarity >= 0 && rarity < RarityParam.MAX_RARITY && rarity < raremax && !string.IsNullOrEmpty(recipes[rarity])
            ? MasterParam.Current?.GetRecipeParam(recipes[rarity])
            : null;

    /// <summary>
    /// Goes by the rarity that the unit starts with. Without loaded master data or a rarity record
    /// the answer is 0.
    /// </summary>
    public int GetUnlockNeedPieces() => MasterParam.Current?.GetRarityParam(rare)?.UnitUnlockPieceNum ?? 0;

    public bool CheckAvailable(DateTime now) => now >= available_at;

    public bool CheckEnableUnlock()
    {
        // A unit without a piece or summon flag is ruled out before the player's data is touched.
        if (string.IsNullOrEmpty(piece) || !IsSummon) return false;
        var player = GameManager.Instance.Player;
        return !player.Owns(iname)
            && player.GetItemAmount(piece) >= GetUnlockNeedPieces()
            && CheckAvailable(TimeManager.ServerTime);
    }

    public bool HasJobParam(string jobIname) => AllJobSets().Any(set => set.job == jobIname);

    /// <summary>
    /// Compares the tag of each job's default artifact; a job without one does not match.
    /// </summary>
    public bool HasArtifactByTag(string artifactTag) =>
        AllJobSets().Any(set => MasterParam.Current?.GetJobParam(set.job).DefaultArtifact is { } artifact && artifact.tag == artifactTag);

    /// <summary>
    /// Either cache may be null, and OfType drops the entries that were not found, so callers get
    /// real records only.
    /// </summary>
    private IEnumerable<JobSetParam> AllJobSets() => (mJobSetCache ?? []).Concat(mClassChangeJobSetCache ?? []).OfType<JobSetParam>();
}

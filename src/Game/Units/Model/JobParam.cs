/*
 * Describes one job as the master data defines it, shared by the JobData objects that refer to it.
 * Lookups by rank go through RankAt or HasRank, so a rank outside the table gives null or 0
 * instead of an exception. GetJobTransfarStatus adds up the buff lists that reading the record
 * prepared for each rank.
 */
namespace VIDA;

/// <summary>The master record of a job with its table of ranks.</summary>
public partial class JobParam
{
    public const int MAX_JOB_RANK = 11;

    public string localizedNameID;
    public string localizedCharaDescID;
    public string localizedOtherDescID;
    public string iname;
    public string name;
    public string expr;
    public string model;
    public string ac2d; // stands for the model in asset paths, if set
    public string modelp;
    public string pet;
    public string buki;
    public string origin; // conditions that list this job accept the derived one too
    public JobTypes type;
    public RoleTypes role;
    public int mov;
    public int jmp;
    public string wepmdl;
    public string[] atkskill = []; // by element
    public string artifact;
    public string ai;
    public string master;
    public string fixed_ability;
    public string MapEffectAbility;
    public bool IsMapEffectRevReso;
    public string DescCharacteristic;
    public string DescOther;
    public StatusParam status = new(); // percent
    public int avoid;
    public int inimp;
    /// <summary>
    /// Has one entry more than the highest rank because index 0 stands for the time before the job
    /// is taken up: 12 entries, ranks 0 to 11. An entry may be null.
    /// </summary>
    public JobRankParam?[] ranks = new JobRankParam?[MAX_JOB_RANK + 1];
    public string unit_image;
    public eMovType MovType;
    public string[]? tags;
    public string buff;

    /// <summary>
    /// Stays null until UpdateCache has run, and for jobs that name no artifact.
    /// </summary>
    private ArtifactParam? m_DefaultArtifact;

    public ArtifactParam? DefaultArtifact => m_DefaultArtifact;
    public bool IsRiding { get; private set; }
    public bool IsFlyingPass { get; private set; }

    public int GetJobChangeCost(int rank) => RankAt(rank)?.JobChangeCost ?? 0;

    public string[]? GetJobChangeItems(int rank) => RankAt(rank)?.JobChangeItems;

    public int[]? GetJobChangeItemNums(int rank) => RankAt(rank)?.JobChangeItemNums;

    public int GetRankupCost(int rank) => RankAt(rank)?.cost ?? 0;

    public string[]? GetRankupItems(int rank) => RankAt(rank)?.equips;

    /// <summary>
    /// Null for an unknown rank as well as for an index outside its items.
    /// </summary>
    public string? GetRankupItemID(int rank, int index) =>
        GetRankupItems(rank) is { } items && (uint)index < (uint)items.Length ? items[index] : null;

    public string[]? GetLearningAbilitys(int rank) => RankAt(rank)?.learnings;

    // These three are the same at every rank.
    public StatusParam? GetJobRankStatus(int rank) => HasRank(rank) ? status : null;

    public int GetJobRankAvoidRate(int rank) => HasRank(rank) ? avoid : 0;

    public int GetJobRankInitJewelRate(int rank) => HasRank(rank) ? inimp : 0;

    /// <summary>
    /// Falls back to 1 if the master data or the record for the rarity is missing.
    /// </summary>
    public static int GetJobRankCap(int unitRarity) => MasterParam.Current?.GetRarityParam(unitRarity)?.UnitJobLvCap ?? 1;

    /// <summary>
    /// The array index is the rank, so this gives the lowest rank that teaches the ability, 0
    /// included, or -1 if none does.
    /// </summary>
    public int FindRankOfAbility(string abilityID) =>
        Array.FindIndex(ranks, rank => rank?.learnings?.Contains(abilityID) == true);

    /// <summary>Without those of rank 0, which a unit has before it takes up the job.</summary>
    public List<string> GetAllLearningAbilitys() => [.. ranks.Skip(1).SelectMany(rank => rank?.learnings ?? [])];

    /// <summary>What the equipment of all passed ranks goes on giving.</summary>
    public BaseStatus? GetJobTransfarStatus(int rank, EElement element)
    {
        // A rank outside the table gives null, while rank 0 gives an empty status.
        if (!HasRank(rank)) return null;
        var given = new BaseStatus();
        // The current rank itself is left out: at rank 3 the lists of ranks 0, 1 and 2 are added.
        foreach (var passed in ranks.Take(rank))
            foreach (var value in passed?.buff_list ?? [])
            {
                // Defence against an element counts only if it matches the given element; other
                // kinds of value always count. The range test relies on these kinds standing
                // together in ParamTypes.
                var ofElement = value.param_type is >= ParamTypes.UnitDefenseFire and <= ParamTypes.UnitDefenseDark;
                if (ofElement && !BuffEffect.IsMatchElementBuff(element, value.param_type)) continue;
                BuffEffect.SetBuffValues(value.param_type, value.method_type, given, value.value, null);
            }
        return given;
    }

    /// <summary>
    /// The cast turns a negative rank into a huge number, so one comparison checks both ends: -1
    /// becomes 4294967295 and fails.
    /// </summary>
    private bool HasRank(int rank) => (uint)rank < (uint)ranks.Length;

    private JobRankParam? RankAt(int rank) => HasRank(rank) ? ranks[rank] : null;
}

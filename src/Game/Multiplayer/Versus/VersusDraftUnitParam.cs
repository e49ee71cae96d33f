/*
 * Holds a unit as a few figures and short private lists of jobs, abilities, artifacts, concept
 * cards and doors. Deserialize fills it from one flat row whose places are numbered fields, and
 * Present drops the places that have no name. DeserializeAlone is the way in for units such as
 * VersusRankNPCUnitParam, where the row's own id serves for all the ids. A refused row leaves the
 * object as it was, so the result has to be checked before the unit is used.
 */
namespace VIDA;

/// <summary>A unit that belongs to no player, described in a few figures.</summary>
public partial class VersusDraftUnitParam
{
    // Every id within the unit is made from this number.
    private long mDummyIID;
    private string mUnitIName;
    private int mRare;
    private int mAwake;
    private int mLevel;
    private int mSelectJobIndex;
    private List<VersusDraftUnitJob> mVersusDraftUnitJobs = [];
    private List<VersusDraftUnitAbility> mAbilities = [];
    private List<VersusDraftUnitArtifact> mVersusDraftUnitArtifacts = [];
    private List<VersusDraftUnitConceptCard> mVersusDraftUnitConceptCards = [];
    private bool mIsSelectConceptCardLS;
    private List<VersusDraftUnitDoor> mVersusDraftUnitDoors = [];
    private string? mMasterAbilityIName;
    private string? mSkinIName;
    /// <summary>
    /// Points to the row's own array, so a change made there later shows here too.
    /// </summary>
    private string[]? mClearQuestIName;

    /// <summary>
    /// Deserialize sets neither this nor IsHidden; both stay false until a caller sets them.
    /// </summary>
    public bool IsSecret { get; set; }

    /// <summary>It is secret and lies face down.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Its deck.</summary>
    public long Id { get; private set; }
    public long DraftUnitId { get; private set; }
    public int Weight { get; private set; }

    public bool Deserialize(long dummyIID, JSON_VersusDraftUnitParam? json)
    {
        // Refuses before anything is written; the number for the ids has to be at least 1.
        if (dummyIID < 1 || json == null) return false;
        mDummyIID = dummyIID;
        Id = json.id;
        DraftUnitId = json.draft_unit_id;
        Weight = json.weight;
        mUnitIName = json.unit_iname;
        mRare = json.rare;
        mAwake = json.awake;
        mLevel = json.lv;
        mSelectJobIndex = json.select_job_idx;
        // This list and those below are replaced, not added to, so a second row leaves nothing of
        // the first. A job is equipped only when its flag is exactly 1.
        mVersusDraftUnitJobs = Present<VersusDraftUnitJob>(
            new(json.job1_iname, json.job1_lv, json.job1_equip == 1), new(json.job2_iname, json.job2_lv, json.job2_equip == 1),
            new(json.job3_iname, json.job3_lv, json.job3_equip == 1));
        mAbilities = Present<VersusDraftUnitAbility>(
            new(json.abil1_iname, json.abil1_lv), new(json.abil2_iname, json.abil2_lv), new(json.abil3_iname, json.abil3_lv),
            new(json.abil4_iname, json.abil4_lv), new(json.abil5_iname, json.abil5_lv));
        mVersusDraftUnitArtifacts = Present<VersusDraftUnitArtifact>(
            new(json.arti1_iname, json.arti1_rare, json.arti1_lv), new(json.arti2_iname, json.arti2_rare, json.arti2_lv),
            new(json.arti3_iname, json.arti3_rare, json.arti3_lv));
        mVersusDraftUnitConceptCards = Present<VersusDraftUnitConceptCard>(new(json.card_iname, json.card_lv), new(json.card2_iname, json.card2_lv));
        mIsSelectConceptCardLS = json.card_leaderskill > 0;

        int[] doors = [json.door1_lv, json.door2_lv, json.door3_lv, json.door4_lv, json.door5_lv, json.door6_lv, json.door7_lv];
        // The category comes from the place before closed doors are filtered out, so a gap shifts
        // nothing: if only door2_lv is set, to 3, the result is category 2 at level 3.
        mVersusDraftUnitDoors = [.. doors.Select(static (level, i) => new VersusDraftUnitDoor((TobiraParam.Category)(i + 1), level)).Where(static door => door.Level > 0)];
        // Unlock goes in front only if another door is open; seven zeros leave the list empty.
        if (mVersusDraftUnitDoors.Count > 0) mVersusDraftUnitDoors.Insert(0, new VersusDraftUnitDoor(TobiraParam.Category.Unlock, 1));
        (mMasterAbilityIName, mSkinIName, mClearQuestIName) = (json.master_abil, json.skin, json.clear_quest_iname);
        return true;
    }

    /// <summary>For the machine's units, which have one id for everything.</summary>
    protected bool DeserializeAlone(JSON_VersusDraftUnitParam? json)
    {
        if (json == null) return false;
        // Changes the caller's row, so that DraftUnitId comes out equal to Id.
        json.draft_unit_id = json.id;
        return Deserialize(json.id, json);
    }

    /// <summary>
    /// Keeps the order but closes the gaps: with only abilities 1 and 4 named, they end up at
    /// indexes 0 and 1.
    /// </summary>
    private static List<T> Present<T>(params T[] places) where T : Named => [.. places.Where(static place => !string.IsNullOrEmpty(place.IName))];

    private abstract record Named(string IName);

    private sealed record VersusDraftUnitJob(string IName, int Rank, bool Equip) : Named(IName);

    private sealed record VersusDraftUnitAbility(string IName, int Level) : Named(IName);

    private sealed record VersusDraftUnitArtifact(string IName, int Rare, int Level) : Named(IName);

    private sealed record VersusDraftUnitConceptCard(string IName, int Level) : Named(IName);

    private sealed record VersusDraftUnitDoor(TobiraParam.Category Category, int Level);
}

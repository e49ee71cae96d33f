/*
 * Keeps the record of a run and derives its state from the lap count, the start time and the
 * server clock, so nothing has to be switched when a run ends. Deserialize fills it from a reply,
 * and the finds of later replies can be added to the earlier ones. A record exists from the first
 * planned lap until Reset, also after the run has ended. Reading the finds and the reminder both
 * build on these fields.
 */
namespace VIDA;

/// <summary>A quest that the server plays for the player, lap after lap. Whether it still runs follows from the clock.</summary>
public partial class AutoRepeatQuestData
{
    public enum eState
    {
        IDLE = 0,
        AUTO_REPEAT_NOW = 1,
        AUTO_REPEAT_END = 2,
    }

    public enum EndType
    {
        COMPLETE = 0,
        AP_LACK = 1,
        BOX_FULL = 2,
        SUSPEND = 3,
        EXPIRED = 4,
        CHALLENGE_LIMIT = 5,
        LAP_LIMIT = 6,
    }

    private string mQuestIname = "";
    /// <summary>
    /// Unique ids of the units in the party; GetUnitDatas looks them up among the player's units.
    /// </summary>
    private long[]? mUnits;
    private int mTimePerLap;
    private int mLapMax;

    /// <summary>Laps if the box were endless.</summary>
    private int mLapMaxEx;
    private bool mIsBoxFull;
    private EndType mStopReason;
    private int mCurrentLap;
    private int mGold;
    /// <summary>
    /// One inner array for each lap, in the order received.
    /// </summary>
    private DropItem[][]? mDrops;
    private DateTime mStartTime;
    private bool mIsInitialized;
    private bool mIsMeasuring;

    public string QuestIname => mQuestIname;
    public long[]? Units => mUnits;
    public int LapMax => mLapMax;
    public bool IsBoxFull => mIsBoxFull;
    public EndType StopReason => mStopReason;
    public int CurrentLap => mCurrentLap;
    public int Gold => mGold;
    public DropItem[][]? Drops => mDrops;
    public DateTime StartTime => mStartTime;
    public bool IsInitialized => mIsInitialized;

    /// <summary>A battle is being timed, to be repeated later.</summary>
    public bool IsMeasuring => mIsMeasuring;

    /// <summary>
    /// At the very second of EndTime the run already counts as ended.
    /// </summary>
    public eState State => mLapMax < 1 ? eState.IDLE : EndTime > TimeManager.ServerTime ? eState.AUTO_REPEAT_NOW : eState.AUTO_REPEAT_END;
    public bool IsExistRecord => State != eState.IDLE;
    public int Duration => DurationOf(mLapMax);
    public DateTime EndTime => mStartTime.AddSeconds(Duration);
    /// <summary>
    /// When the run would end if the box never filled up; the same start, but counted with
    /// mLapMaxEx.
    /// </summary>
    public DateTime EndTimeEx => mStartTime.AddSeconds(DurationOf(mLapMaxEx));
    public int ElapsedTime => (int)(TimeManager.ServerTime - mStartTime).TotalSeconds;

    /// <summary>Seconds of rest between the laps.</summary>
    public static int GetCoolTime(int lap_max) => Math.Max(0, GameManager.Instance.MasterParam.FixParam.AutoRepeatCoolTime * (lap_max - 1));

    /// <param name="override_drop">Replaces what was found until now instead of adding to it.</param>
    public void Deserialize(Json_AutoRepeatQuestData? json, bool override_drop)
    {
        // Set before the null check: a null reply means that the server was asked, and it leaves
        // the other fields alone.
        mIsInitialized = true;
        if (json is null) return;
        mQuestIname = json.qid ?? "";
        // Units and start time are kept when the reply leaves them out, while the numbers and
        // flags are overwritten each time.
        if (json.units is { } units) mUnits = Array.ConvertAll(units, static id => (long)id);
        (mTimePerLap, mLapMax, mLapMaxEx) = (json.time_per_lap, json.lap_num, json.lap_num_not_box);
        (mIsBoxFull, mCurrentLap, mGold) = (json.is_full_box > 0, json.current_lap_num, json.gold);
        if (!string.IsNullOrEmpty(json.start_time)) mStartTime = MasterDate.Parse(json.start_time);
        (mIsMeasuring, mStopReason) = (json.auto_repeat_check == 1, (EndType)json.stop_reason);
        // A null lap becomes an empty one, so the count of laps stays right; null finds within a
        // lap are removed.
        DropItem[][]? drops = json.drops is null ? null
            : Array.ConvertAll(json.drops, static lap => (lap ?? []).Where(static drop => drop is not null).Select(static drop => new DropItem(drop)).ToArray());
        // With a reply that has no drops, overriding clears the earlier finds, while appending
        // keeps them.
        mDrops = override_drop ? drops : AppendDropItems(mDrops, drops);
    }

    /// <summary>
    /// Joins whole laps and doesn't merge them: two laps and three laps give five.
    /// </summary>
    public static DropItem[][]? AppendDropItems(DropItem[][]? a, DropItem[][]? b) => a is null ? b : b is null ? a : [.. a, .. b];

    /// <summary>
    /// Without laps State falls back to IDLE, so the record no longer exists. mIsInitialized stays
    /// true, so a check made afterwards answers without waiting for the server.
    /// </summary>
    public void Reset()
    {
        mQuestIname = "";
        mUnits = null;
        mDrops = null;
        mStartTime = DateTime.MinValue;
        mTimePerLap = mLapMax = mLapMaxEx = mCurrentLap = mGold = 0;
        mIsMeasuring = false;
    }

    /// <summary>
    /// The endless count is raised if needed but never lowered: at 8, a new maximum of 5 leaves it
    /// at 8, and one of 10 makes it 10.
    /// </summary>
    public void SetLapMax(int new_lap_max) => (mLapMax, mLapMaxEx) = (new_lap_max, Math.Max(mLapMaxEx, new_lap_max));
    public void ResetMeasuringFlag() => mIsMeasuring = false;

    /// <summary>
    /// Ids for which no unit is found are left out, so the list can be shorter than mUnits.
    /// </summary>
    public List<UnitData> GetUnitDatas() => [.. (mUnits ?? []).Select(GameManager.Instance.Player.FindUnitDataByUniqueID).OfType<UnitData>()];

    public List<QuestParam> GetCharacterQuestParams() =>
        [.. GetUnitDatas().Select(static unit => unit.GetCurrentCharaEpisodeData()?.Param).OfType<QuestParam>()];

    /// <summary>
    /// There is one rest fewer than there are laps: three laps of 60 seconds with a rest of 10 take
    /// 180 + 20 = 200. For zero laps GetCoolTime stops at 0, so the whole is 0 and not negative.
    /// </summary>
    private int DurationOf(int laps) => GetCoolTime(laps) + mTimePerLap * laps;

    /// <summary>Something found on the way.</summary>
    public class DropItem(BattleCore.Json_BtlDrop drop)
    {
        public string iname = drop.iname;
        public EBattleRewardType type = drop.dropItemType;
        public int num = drop.num;
        public int secret = drop.secret;
    }
}

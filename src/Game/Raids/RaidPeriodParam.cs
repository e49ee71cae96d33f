/*
 * Holds one season's master data, filled from its row by Deserialize and read-only through the
 * properties, except for iname. Dates are parsed once on loading, while the two intervals stay
 * text, for their readers to parse.
 */
namespace VIDA;

/// <summary>A raid event: when it runs and when its rewards can be fetched.</summary>
public partial class RaidPeriodParam : RaidMasterParam<JSON_RaidPeriodParam>
{
    private int mId;
    private int mMaxBp;
    private string mAddBpTime;
    private int mBpByCoin;
    private int mRescueMemberMax;
    /// <summary>
    /// Kept as the row's text, like mAddBpTime; nothing is checked on loading.
    /// </summary>
    private string mRescureSendInterval;
    private int mCompleteRewardId;
    private int mRoundBuffMax;
    private DateTime mBeginAt;
    private DateTime mEndAt;
    private DateTime mRewardBeginAt;
    private DateTime mRewardEndAt;
    public string iname;

    public int Id => mId;
    public int MaxBp => mMaxBp;
    public string AddBpTime => mAddBpTime; // for one point, as hours and minutes
    public int BpByCoin => mBpByCoin;
    public int RescueMemberMax => mRescueMemberMax;
    public string RescureSendInterval => mRescureSendInterval;
    public int CompleteRewardId => mCompleteRewardId;
    public int RoundBuffMax => mRoundBuffMax; // from this round on, bosses grow no stronger
    public DateTime BeginAt => mBeginAt;
    public DateTime EndAt => mEndAt;
    public DateTime RewardBeginAt => mRewardBeginAt;
    public DateTime RewardEndAt => mRewardEndAt;
    public string SpriteName => iname;

    public override bool Deserialize(JSON_RaidPeriodParam? json)
    {
        // Refused before a field is touched; RaidMaster.Deserialize then leaves the record out of
        // the table.
        if (json == null) return false;
        mId = json.id;
        mMaxBp = json.max_bp;
        mAddBpTime = json.add_bp_time;
        mBpByCoin = json.bp_by_coin;
        mRescueMemberMax = json.rescue_member_max;
        mRescureSendInterval = json.rescure_send_interval;
        mCompleteRewardId = json.complete_reward_id;
        mRoundBuffMax = json.round_buff_max;
        // The second argument is the fallback. A season without dates runs from MinValue to
        // MaxValue, so it has no limits.
        mBeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        mEndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        mRewardBeginAt = MasterDate.Parse(json.reward_begin_at, DateTime.MinValue);
        // Falls back to MinValue, unlike mEndAt: without an end date the reward time is long over,
        // not endless.
        mRewardEndAt = MasterDate.Parse(json.reward_end_at, DateTime.MinValue);
        iname = json.iname;
        return true;
    }
}

/*
 * Holds one area row of the raid's master data, copied field by field. RaidManager compares Order
 * with the number of areas in the period to find the last one, so the orders of a period must run
 * from 1 without gaps.
 */
namespace VIDA;

/// <summary>One area of a raid event.</summary>
public partial class RaidAreaParam : RaidMasterParam<JSON_RaidAreaParam>
{
    private int mId;
    private int mOrder;
    private int mPeriodId;
    private int mBossCount;
    private int mAreaBossId;
    private int mClearRewardId;

    public int Id => mId;
    public int Order => mOrder; // counts from 1
    public int PeriodId => mPeriodId;
    public int BossCount => mBossCount;
    public int AreaBossId => mAreaBossId;
    public int ClearRewardId => mClearRewardId;

    public override bool Deserialize(JSON_RaidAreaParam? json)
    {
        // Null leaves the fields untouched.
        if (json == null) return false;
        mId = json.id;
        mOrder = json.order;
        mPeriodId = json.period_id;
        mBossCount = json.boss_count;
        mAreaBossId = json.area_boss_id;
        mClearRewardId = json.clear_reward_id;
        return true;
    }
}

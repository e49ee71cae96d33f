/*
 * Describes one raid boss of the master data, with its unit, quest, rewards and time limit.
 * Deserialize copies the row, derives the time span and then overwrites the name from the unit
 * table, so MasterParam must know the units before bosses are read. CalcMaxHP works out the health
 * on each call from the boss's buff and the period's limit.
 */
namespace VIDA;

/// <summary>A boss that many players fight together.</summary>
public partial class RaidBossParam : RaidMasterParam<JSON_RaidBossParam>
{
    private int mId;
    private int mStampIndex;
    private int mPeriodId;
    private int mWeight;
    private string mName;
    private int mHP;
    private string mUnitIName;
    private string mQuestIName;
    private string mTimeLimit;
    private TimeSpan mTimeLimitSpan;
    private int mBattleRewardId;
    private int mBeatRewardId;
    private int mDamageRatioRewardId;
    private int mDamageAmountRewardId;
    private string mBuffId;
    private string mMobBuffId;
    private bool mIsBoss;

    public int Id => mId;
    public int StampIndex => mStampIndex;
    public int PeriodId => mPeriodId;
    public int Weight => mWeight;
    public string Name => mName;
    public int HP => mHP;
    public string UnitIName => mUnitIName;
    public string QuestIName => mQuestIName;
    public string TimeLimit => mTimeLimit;
    public TimeSpan TimeLimitSpan => mTimeLimitSpan;
    public int BattleRewardId => mBattleRewardId;
    public int BeatRewardId => mBeatRewardId;
    public int DamageRatioRewardId => mDamageRatioRewardId;
    public int DamageAmountRewardId => mDamageAmountRewardId;
    public string BuffId => mBuffId;
    public string MobBuffId => mMobBuffId;
    public bool IsBoss => mIsBoss;

    public override bool Deserialize(JSON_RaidBossParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mStampIndex = json.stamp_index;
        mPeriodId = json.period_id;
        mWeight = json.weight;
        mName = json.name;
        mHP = json.hp;
        mUnitIName = json.unit_iname;
        mQuestIName = json.quest_iname;
        mTimeLimit = json.time_limit;
        // The text is parsed once and kept beside its raw form: "1:30" becomes one hour and thirty
        // minutes, and missing or unreadable parts count as zero.
        mTimeLimitSpan = RaidManager.GetTimeSpan(json.time_limit);
        mBattleRewardId = json.battle_reward_id;
        mBeatRewardId = json.beat_reward_id;
        mDamageRatioRewardId = json.damage_ratio_reward_id;
        mDamageAmountRewardId = json.damage_amount_reward_id;
        mBuffId = json.buff_id;
        mMobBuffId = json.mob_buff_id;
        // Only 1 marks a boss; 2 would read as false.
        mIsBoss = json.is_boss == 1;
        // Has to follow the copying, since it looks the unit up by mUnitIName and replaces the
        // name taken from the row.
        LocalizeFields(GameUtility.Config_Language);
        return true;
    }

    /// <summary>Its health grows with the rounds, as far as its buff says.</summary>
    public int CalcMaxHP(int round)
    {
        var master = GameManager.Instance.MasterParam;
        // Round 1 or below, or a buff that isn't found, keeps the base health, so 5000 stays 5000.
        if (round <= 1 || master.GetBuffEffectParam(mBuffId) is not { } buff) return mHP;
        // The period's RoundBuffMax goes along as the limit, and 1 takes its place if the period
        // isn't found.
        return (int)buff.CalcMaxHP(mHP, round, master.GetRaidPeriod(mPeriodId)?.RoundBuffMax ?? 1);
    }

    /// <summary>A boss is called like the unit that plays it.</summary>
    public void LocalizeFields(string? language) => mName = GameManager.Instance.MasterParam.GetUnitParam(mUnitIName).name;
}

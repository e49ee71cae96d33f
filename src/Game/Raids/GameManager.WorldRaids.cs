/*
 * Holds the world raid and duel tables of the game manager and hands them out through read-only
 * properties. ReadContests fills them from one quest list, table by table, through the Deserialize
 * of each param type. GetCurrentDuelSeason searches the season table by server time. The two
 * battle-end responses stand apart from the tables and can be set by any caller.
 */
namespace VIDA;

// The tables of the world raid and of duels, and how the last raid ended.
public partial class GameManager
{
    /// <summary>
    /// The tables start out null. Each is passed by ref, so that Deserialize can put a new object
    /// in the field; read the property again after a load instead of keeping an old reference.
    /// </summary>
    private List<WorldRaidParam>? mWorldRaidParamList;
    private List<WorldRaidBossParam>? mWorldRaidBossParamList;
    private List<WorldRaidRewardParam>? mWorldRaidRewardParamList;
    private List<WorldRaidDamageRewardParam>? mWorldRaidDamageRewardParamList;
    private List<WorldRaidDamageLotteryParam>? mWorldRaidDamageLotteryParamList;
    private List<WorldRaidRankingRewardParam>? mWorldRaidRankingRewardParamList;
    private DuelSeasonParam[]? mDuelSeasonParam;
    private DuelRankingRewardParam[]? mDuelRankingRewardParam;
    private DuelChainWinPointParam[]? mDuelChainWinPointParam;
    private DuelChainWinRewardParam[]? mDuelChainWinRewardParam;
    private DuelRewardParam[]? mDuelRewardParam;

    public List<WorldRaidParam>? WorldRaidParamList => mWorldRaidParamList;
    public List<WorldRaidBossParam>? WorldRaidBossParamList => mWorldRaidBossParamList;
    public List<WorldRaidRewardParam>? WorldRaidRewardParamList => mWorldRaidRewardParamList;
    public List<WorldRaidDamageRewardParam>? WorldRaidDamageRewardParamList => mWorldRaidDamageRewardParamList;
    public List<WorldRaidDamageLotteryParam>? WorldRaidDamageLotteryParamList => mWorldRaidDamageLotteryParamList;
    public List<WorldRaidRankingRewardParam>? WorldRaidRankingRewardParamList => mWorldRaidRankingRewardParamList;
    public DuelSeasonParam[]? DuelSeasonParams => mDuelSeasonParam;
    public DuelRankingRewardParam[]? DuelRankingRewardParams => mDuelRankingRewardParam;
    public DuelChainWinPointParam[]? DuelChainWinPointParams => mDuelChainWinPointParam;
    public DuelChainWinRewardParam[]? DuelChainWinRewardParams => mDuelChainWinRewardParam;
    public DuelRewardParam[]? DuelRewardParams => mDuelRewardParam;
    /// <summary>
    /// Starts as an empty response, while RecentWorldRaidBtlEndParam is null until a result is
    /// stored.
    /// </summary>
    public ReqRaidBtlEnd.Response RaidBtlEndParam { get; set; } = new();
    public ReqWorldRaidBtlEnd.Response? RecentWorldRaidBtlEndParam { get; set; }

    /// <summary>
    /// The begin counts and the end doesn't: if one season ends at 12:00 and the next begins then,
    /// noon belongs to the second. If several match, the first in the table wins; without a table
    /// or a match the result is null.
    /// </summary>
    public DuelSeasonParam? GetCurrentDuelSeason() =>
        mDuelSeasonParam?.FirstOrDefault(static season => season.BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime < season.EndAt);

    /// <summary>
    /// Each call pairs a field with the JSON member of the same table, so a further table needs a
    /// field, a property and a call here.
    /// </summary>
    private void ReadContests(Json_QuestList json)
    {
        WorldRaidParam.Deserialize(ref mWorldRaidParamList, json.WorldRaid);
        WorldRaidBossParam.Deserialize(ref mWorldRaidBossParamList, json.WorldRaidBoss);
        WorldRaidRewardParam.Deserialize(ref mWorldRaidRewardParamList, json.WorldRaidReward);
        WorldRaidDamageRewardParam.Deserialize(ref mWorldRaidDamageRewardParamList, json.WorldRaidDamageReward);
        WorldRaidDamageLotteryParam.Deserialize(ref mWorldRaidDamageLotteryParamList, json.WorldRaidDamageLottery);
        WorldRaidRankingRewardParam.Deserialize(ref mWorldRaidRankingRewardParamList, json.WorldRaidRankingReward);
        DuelSeasonParam.Deserialize(ref mDuelSeasonParam, json.DuelSeason);
        DuelRankingRewardParam.Deserialize(ref mDuelRankingRewardParam, json.DuelRankingReward);
        DuelChainWinPointParam.Deserialize(ref mDuelChainWinPointParam, json.DuelChainWinPoint);
        DuelChainWinRewardParam.Deserialize(ref mDuelChainWinRewardParam, json.DuelChainWinReward);
        DuelRewardParam.Deserialize(ref mDuelRewardParam, json.DuelReward);
    }
}

/*
 * Holds one duel season: its period, the names of its reward tables and the units that earn more.
 * Deserialize fills it from a master row, and the period checks compare it with the server's time.
 * The daily and seasonal ranking tables are kept as names and looked up on each call, so they may
 * be loaded after the season.
 */
namespace VIDA;

/// <summary>Units that earn more in a season.</summary>
public sealed record DuelBonusUnit(int Rate, List<string> Units);

public class DuelSeasonParam
{
    /// <summary>
    /// Iname of a DuelRankingRewardParam, as is the daily one below.
    /// </summary>
    private string mSeasonReward;
    private string mDailyReward;

    public int Season { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public string WinReward { get; private set; }
    public string LoseReward { get; private set; }
    public string ChainWinReward { get; private set; }
    public List<DuelBonusUnit> BonusUnits { get; private set; } = [];

    public static void Deserialize(ref DuelSeasonParam[]? table, JSON_DuelSeasonParam[]? json)
    {
        if (json != null) table = MasterRows.Accepted(json, static (DuelSeasonParam season, JSON_DuelSeasonParam row) => season.Deserialize(row));
    }

    public bool Deserialize(JSON_DuelSeasonParam? json)
    {
        if (json == null) return false;
        (Season, BeginAt, EndAt) = (json.season, MasterDate.Parse(json.begin_at), MasterDate.Read(json.end_at, DateTime.MaxValue));
        (mSeasonReward, mDailyReward) = (json.season_reward, json.daily_reward);
        (WinReward, LoseReward, ChainWinReward) = (json.win_reward, json.lose_reward, json.chain_win_reward);
        // Missing lists count as empty. Empty unit names go first, so that a group which had
        // nothing else is dropped too.
        BonusUnits = [.. (json.bonus_units ?? []).Where(static row => row != null)
            .Select(static row => new DuelBonusUnit(row.rate, [.. (row.units ?? []).Where(static unit => !string.IsNullOrEmpty(unit))]))
            .Where(static group => group.Units.Count > 0)];
        return true;
    }

    /// <summary>
    /// Both ends belong to the season: at exactly BeginAt or EndAt this is still false.
    /// </summary>
    public bool IsSeasonOutPeriod() => BeginAt > TimeManager.ServerTime || EndAt < TimeManager.ServerTime;

    /// <summary>Shortly before the end the ranks are counted, and nobody fights any more.</summary>
    public bool IsCalcRankingNow() => EndAt < TimeManager.ServerTime.AddSeconds(GameManager.Instance.MasterParam.FixParam.DuelCalcRankingSec);

    public DuelRankingRewardParam? GetRankingReward_Daily() => RankingReward(mDailyReward);

    public DuelRankingRewardParam? GetRankingReward_Season() => RankingReward(mSeasonReward);

    /// <summary>
    /// Null when the tables aren't loaded or none has this name, so callers must cope with a season
    /// that has no ranking rewards.
    /// </summary>
    private static DuelRankingRewardParam? RankingReward(string iname) => QuestRows.Hub?.DuelRankingRewardParams?.FirstOrDefault(table => table.Iname == iname);
}

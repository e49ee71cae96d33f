/*
 * Keeps the guild raid's tables and answers questions about seasons, bosses and scores from them.
 * ReadGuildRaid fills the tables, those of the rewards included, and the lookups search them
 * afresh on each call. Seasons are judged against the server's time, and cool days can close one
 * that would otherwise count as open. The tables are null until rows have arrived, so each lookup
 * has an answer for that case.
 */
using static VIDA.GuildRaidManager;

namespace VIDA;

// The seasons and bosses of the guild raid.
public partial class GameManager
{
    private List<GuildRaidPeriodParam>? mGuildRaidPeriodParam;
    private List<GuildRaidCoolDaysParam>? mGuildRaidCoolDaysParam;
    private List<GuildRaidBossParam>? mGuildRaidBossParam;
    private List<GuildRaidScoreParam>? mGuildRaidScoreParam;

    /// <summary>Kept for the screen of results.</summary>
    public ReqGuildRaidBtlEnd.Response? RecentGuildRaidBtlEndParam { get; set; }

    /// <summary>
    /// Notes a missing table in the log, so that the lookups built on it needn't do so themselves.
    /// </summary>
    private List<GuildRaidPeriodParam>? GuildRaidPeriods => mGuildRaidPeriodParam ?? QuestRows.NoData<List<GuildRaidPeriodParam>>(nameof(mGuildRaidPeriodParam));

    /// <summary>
    /// The end is exclusive here, so at the very moment of EndAt no season is found, while IsNow
    /// still counts that moment in.
    /// </summary>
    public GuildRaidPeriodParam? GetNowScheduleGuildRaidPeriodParam() => GuildRaidPeriods is { } periods
        ? periods.Find(static period => period.BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime < period.EndAt)
            ?? QuestRows.Missing<GuildRaidPeriodParam>("GetGuildRaidPeriodParam data not Schedule!")
        : null;

    public GuildRaidPeriodParam? GetActiveGuildRaidRankingPeriod() => GuildRaidPeriods?.Find(static period => IsNow(period.RewardRankingBeginAt, period.RewardRankingEndAt));

    /// <summary>
    /// Runs from the start of the season to the end of its rewards, and so goes on after the
    /// battles have ended.
    /// </summary>
    public GuildRaidPeriodParam? GetActiveGuildRaidRewardPeriod() => GuildRaidPeriods?.Find(static period => IsNow(period.BeginAt, period.RewardEndAt));

    public GuildRaidPeriodParam? GetGuildRaidPeriodParam(int id) => GuildRaidPeriods is { } periods
        ? periods.Find(period => period.Id == id) ?? QuestRows.Missing<GuildRaidPeriodParam>($"GetGuildRaidPeriodParam data not found! id={id}</color>")
        : null;

    /// <summary>
    /// Counts from MainBeginAt and not from BeginAt: a season can have begun without its battles
    /// being on yet.
    /// </summary>
    public bool IsGuildRaidBattleSchedule(int id)
    {
        var period = mGuildRaidPeriodParam == null ? QuestRows.Missing<GuildRaidPeriodParam>("GetGuildRaidPeriodParam data not found!</color>") : GetGuildRaidPeriodParam(id);
        return period != null && IsNow(period.MainBeginAt, period.EndAt);
    }

    public GuildRaidScheduleType GetGuildRaidPeriodScheduleType() =>
        GetNowScheduleGuildRaidPeriodParam() is { } period ? GetGuildRaidPeriodScheduleType(period.Id) : GuildRaidScheduleType.Close;

    /// <summary>
    /// An unknown season counts as Close. Cool days turn any other state into CloseSchedule, but
    /// Close itself stays, so callers can tell a rest from a season that isn't on.
    /// </summary>
    public GuildRaidScheduleType GetGuildRaidPeriodScheduleType(int id)
    {
        var type = GetGuildRaidPeriodParam(id)?.ConfirmScheduleType() ?? GuildRaidScheduleType.Close;
        bool resting = type != GuildRaidScheduleType.Close && mGuildRaidCoolDaysParam?.Find(days => days.PeriodId == id)?.GetCoolDays() == true;
        return resting ? GuildRaidScheduleType.CloseSchedule : type;
    }

    public GuildRaidBossParam? GetGuildRaidBossParam(int id) => mGuildRaidBossParam?.Find(boss => boss.Id == id);

    public GuildRaidBossParam? GetGuildRaidBossParam(int periodId, int areaNo) => mGuildRaidBossParam?.Find(boss => boss.PeriodId == periodId && boss.AreaNo == areaNo);

    public List<GuildRaidBossParam> GetGuildRaidBossByPeriod(int periodId) => mGuildRaidBossParam?.FindAll(boss => boss.PeriodId == periodId) ?? [];

    public List<GuildRaidBossParam> GetRaidBossParamAll(int periodId) => GetGuildRaidBossByPeriod(periodId);

    public int GetGuildRaidBossCountByPeriod(int periodId) => GetGuildRaidBossByPeriod(periodId).Count;

    /// <summary>
    /// Gives the boss's area number: 1 while there is no boss table, 0 when the table lacks the
    /// boss.
    /// </summary>
    public int GetGuildRaidBossIndex(int periodId, int bossId) => mGuildRaidBossParam == null ? 1 : GetGuildRaidBossParam(bossId)?.AreaNo ?? 0;

    /// <summary>
    /// For an unknown boss the comparison is with null, which is false, so there is no warning.
    /// </summary>
    public bool IsGuildRaidBossHpWarning(int bossId, int hp) => hp <= GetGuildRaidBossParam(bossId)?.HPWarning;

    /// <summary>Without a scale, damage counts as it is.</summary>
    public int GetGuildRaidBossScore(int id, int round, int damage)
    {
        // The id is added to the message if the table is there but has no such scale; without a
        // table the id would explain nothing.
        var scale = mGuildRaidScoreParam?.Find(score => score.Id == id)
            ?? QuestRows.Missing<GuildRaidScoreParam>("GuildRaidScoreParam not found" + (mGuildRaidScoreParam == null ? "" : $" Id{id}"));
        return scale?.GetScore(round, damage) ?? damage;
    }

    /// <summary>
    /// Both ends are included.
    /// </summary>
    private static bool IsNow(DateTime from, DateTime to) => from <= TimeManager.ServerTime && TimeManager.ServerTime <= to;

    private void ReadGuildRaid(string? language, Json_QuestList json)
    {
        GuildRaidMaster.Deserialize(ref mGuildRaidBossParam, json.GuildRaidBoss);
        // Must follow the reading of the bosses, whose names it replaces. Running it again over a
        // table that was kept does no harm, as the text is looked up by UnitIName and not by the
        // earlier name.
        if (language != null) mGuildRaidBossParam?.ForEach(boss => boss.localizeFields(language));
        GuildRaidMaster.Deserialize(ref mGuildRaidCoolDaysParam, json.GuildRaidCoolDays);
        GuildRaidMaster.Deserialize(ref mGuildRaidScoreParam, json.GuildRaidScore);
        GuildRaidMaster.Deserialize(ref mGuildRaidPeriodParam, json.GuildRaidPeriod);
        GuildRaidMaster.Deserialize(ref mGuildRaidRewardParam, json.GuildRaidReward);
        GuildRaidMaster.Deserialize(ref mGuildRaidRewardDmgRankingParam, json.GuildRaidRewardDmgRanking);
        GuildRaidMaster.Deserialize(ref mGuildRaidRewardDmgRatioParam, json.GuildRaidRewardDmgRatio);
        GuildRaidMaster.Deserialize(ref mGuildRaidRewardRoundParam, json.GuildRaidRewardRound);
        GuildRaidMaster.Deserialize(ref mGuildRaidRewardRankingParam, json.GuildRaidRewardRanking);
    }
}

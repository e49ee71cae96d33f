/*
 * Answers questions about ranked seasons from tables that ReadVersus fills. Nearly every lookup
 * starts from a schedule id, which ties a season to its classes, ranking rewards, missions and
 * opening hours. A missing row gives null, zero or an empty list, so callers need no check that
 * the tables are loaded. The properties hold the current state of play, and CheckRankMatchBegin
 * refreshes one of them from the server's clock.
 */
namespace VIDA;

// Seasons of ranked matches.
public partial class GameManager
{
    /// <summary>
    /// Holds the result of the last CheckRankMatchBegin or assignment; it doesn't change by itself
    /// when time runs out.
    /// </summary>
    public bool RankMatchBegin { get; set; }
    public int RankMatchScheduleId { get; set; } = -1;
    public ReqRankMatchStatus.RankingStatus RankMatchRankingStatus { get; set; }
    /// <summary>
    /// Compared strictly with the server's time, so at this very second the ground counts as
    /// closed.
    /// </summary>
    public long RankMatchExpiredTime { get; set; }
    public long RankMatchNextTime { get; set; }

    /// <summary>Whom the player has met already, and is not to meet again.</summary>
    public string[]? RankMatchMatchedEnemies { get; set; }

    /// <summary>Looks whether a ground is open at this moment.</summary>
    public bool CheckRankMatchBegin() => RankMatchBegin = Network.GetServerTime() < RankMatchExpiredTime;

    public VersusRankParam? GetVersusRankParam(int schedule_id) => mVersusRank.Find(season => season.Id == schedule_id);

    public int GetMaxBattlePoint(int schedule_id) => GetVersusRankParam(schedule_id)?.Limit ?? 0;

    public List<VersusEnableTimeScheduleParam> GetVersusRankMapSchedule(int schedule_id) => GetVersusEnableTime(schedule_id)?.Schedule ?? [];

    /// <summary>
    /// Null for an unknown class, which GetNextVersusRankClass turns into 0. Past the threshold
    /// that method goes negative: UpPoint 100 with 130 points gives -30.
    /// </summary>
    public VersusRankClassParam? GetVersusRankClass(int schedule_id, RankMatchClass type) =>
        mVersusRankClass.Find(rank => rank.ScheduleId == schedule_id && rank.Class == type);

    /// <summary>The points that are still needed to rise.</summary>
    public int GetNextVersusRankClass(int schedule_id, RankMatchClass type, int point) => GetVersusRankClass(schedule_id, type)?.UpPoint - point ?? 0;

    public List<VersusRankClassParam> GetVersusRankClassList(int schedule_id) =>
        [.. mVersusRankClass.Where(rank => rank.ScheduleId == schedule_id).OrderBy(static rank => rank.Class)];

    public List<VersusRankRankingRewardParam> GetVersusRankRankingRewardList(int schedule_id) =>
        [.. mVersusRankRankingReward.Where(reward => reward.ScheduleId == schedule_id).OrderBy(static reward => reward.RankBegin)];

    public List<VersusRankReward> GetVersusRankClassRewardList(string? reward_id) => mVersusRankReward.Find(reward => reward.RewardId == reward_id)?.RewardList ?? [];

    /// <summary>
    /// Joins the season's entries to the missions by IName. OfType drops entries whose mission
    /// isn't in the table, and the invariant culture keeps the order the same whatever the device's
    /// language.
    /// </summary>
    public List<VersusRankMissionParam> GetVersusRankMissionList(int schedule_id) =>
    [
        .. mVersusRankMissionSchedule.Where(entry => entry.ScheduleId == schedule_id)
            .Select(entry => mVersusRankMission.Find(mission => mission.IName == entry.IName)).OfType<VersusRankMissionParam>()
            .OrderBy(static mission => mission.IName, StringComparer.InvariantCulture),
    ];
}

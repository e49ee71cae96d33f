/*
 * Answers by server time which rankings are open, visible or giving out rewards. Each schedule has
 * three independent periods, and quests refer to it through schedule_id. The list methods pick
 * schedules by period and then the quests that belong to them. Where a quest name occurs under
 * several schedules, FilterDuplicateRankingQuestIDs keeps the one row that CompareOpenOrLatest
 * prefers.
 */
namespace VIDA;

/// <summary>When a ranking is open, when it is shown and when its rewards can be fetched.</summary>
public class RankingQuestScheduleParam
{
    public int id;
    public DateTime beginAt, endAt;
    public DateTime reward_begin_at, reward_end_at;
    public DateTime visible_begin_at, visible_end_at;

    [Flags]
    public enum RakingQuestScheduleGetFlags { All = 0, Open = 1, Reward = 2, Visible = 4 }

    public static RankingQuestScheduleParam? FindByID(int id) => QuestRows.Hub?.RankingQuestScheduleParams.Find(schedule => schedule.id == id);

    /// <summary>Those that are in any of the named periods now.</summary>
    public static List<RankingQuestScheduleParam> GetRankingQuestScheduleParam(RakingQuestScheduleGetFlags flags)
    {
        // Read once, so that all schedules are judged at the same moment.
        var now = TimeManager.ServerTime;
        // All is zero, and HasFlag is true for zero whatever the value, so it has to be compared
        // directly. The other flags add up: Open | Reward also takes a schedule that is closed but
        // still gives rewards.
        return QuestRows.Hub?.RankingQuestScheduleParams.FindAll(schedule => flags == RakingQuestScheduleGetFlags.All
            || (flags.HasFlag(RakingQuestScheduleGetFlags.Open) && schedule.IsAvailablePeriod(now))
            || (flags.HasFlag(RakingQuestScheduleGetFlags.Reward) && schedule.IsAvailableRewardPeriod(now))
            || (flags.HasFlag(RakingQuestScheduleGetFlags.Visible) && schedule.IsAvailableVisiblePeriod(now))) ?? [];
    }

    public static List<RankingQuestParam> FindRankingQuestParamBySchedule(RakingQuestScheduleGetFlags flags)
    {
        var schedules = GetRankingQuestScheduleParam(flags);
        return QuestRows.Hub?.RankingQuestParams.FindAll(quest => schedules.Exists(schedule => schedule.id == quest.schedule_id)) ?? [];
    }

    /// <summary>Of open ones that which ends first; otherwise one that is shown, and then that which ends last. The second wins a tie.</summary>
    public static RankingQuestParam CompareOpenOrLatest(DateTime now, RankingQuestParam a, RankingQuestParam b)
    {
        // Both quests need their scheduleParam here, though a quest name that occurs only once
        // never gets this far.
        var (first, second) = (a.scheduleParam!, b.scheduleParam!);
        // If a ends on the 10th and b on the 5th, and both are open, b is taken.
        if (first.IsAvailablePeriod(now)) return second.IsAvailablePeriod(now) && second.endAt <= first.endAt ? b : a;
        if (second.IsAvailablePeriod(now)) return b;
        // Reached only when neither is open; if just one is visible it wins, even if the other
        // ends later.
        if (first.IsAvailableVisiblePeriod(now) != second.IsAvailableVisiblePeriod(now)) return first.IsAvailableVisiblePeriod(now) ? a : b;
        return first.endAt > second.endAt ? a : b;
    }

    public static List<RankingQuestParam> FilterDuplicateRankingQuestIDs(List<RankingQuestParam> list)
    {
        var now = TimeManager.ServerTime;
        // Aggregate carries the winner so far through each group in list order, so a later row
        // wins a tie. Names keep the order of their first appearance: rows A, B, A give one A and
        // then B.
        return [.. list.GroupBy(static quest => quest.iname).Select(same => same.Aggregate((kept, next) => CompareOpenOrLatest(now, kept, next)))];
    }

    public bool Deserialize(JSON_RankingQuestScheduleParam json)
    {
        id = json.id;
        (beginAt, endAt) = Period(json.begin_at, json.end_at);
        (reward_begin_at, reward_end_at) = Period(json.reward_begin_at, json.reward_end_at);
        (visible_begin_at, visible_end_at) = Period(json.visible_begin_at, json.visible_end_at);
        return true;

        // An end that comes out as DateTime.MaxValue never closes its period.
        static (DateTime, DateTime) Period(string begin, string end) => (MasterDate.Parse(begin), MasterDate.Parse(end, DateTime.MaxValue));
    }

    /// <summary>
    /// Both bounds belong to the period, as in the two checks below, so a ranking is still open at
    /// the very moment of endAt.
    /// </summary>
    public bool IsAvailablePeriod(DateTime now) => beginAt <= now && now <= endAt;

    public bool IsAvailableRewardPeriod(DateTime now) => reward_begin_at <= now && now <= reward_end_at;

    public bool IsAvailableVisiblePeriod(DateTime now) => visible_begin_at <= now && now <= visible_end_at;
}

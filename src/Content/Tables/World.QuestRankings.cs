namespace Content.Tables;

// Each month a few quests are ranked, none of the first evening. Their rankings can be looked at for one month more.
public sealed partial class World
{
    private static readonly string[] RankedQuests = ["QE_ST_02_03", "QE_ST_03_01"];

    private void AddQuestRankings()
    {
        const int present = 1;
        Quests.rankingQuestRewards = [new() { id = present, type = nameof(RankingQuestRewardType.item), iname = "IT_KILN_TICKET", num = 1 }];
        Quests.rankingQuestSchedule = [.. Enumerable.Range(0, Months).Select(static month => new JSON_RankingQuestScheduleParam
        {
            id = month + 1, begin_at = MonthOf(month), end_at = MonthOf(month, 1), reward_begin_at = MonthOf(month), reward_end_at = MonthOf(month, 1),
            visible_begin_at = MonthOf(month), visible_end_at = MonthOf(month + 1, 1),
        })];
        Quests.rankingQuests = [.. Quests.rankingQuestSchedule.SelectMany(static month => RankedQuests.Select(quest => new JSON_RankingQuestParam
        {
            schedule_id = month.id, type = (int)RankingQuestType.ActionCount, iname = quest, reward_id = present,
        }))];
    }
}

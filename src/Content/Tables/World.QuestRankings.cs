using System.Globalization;

namespace Content.Tables;

// Each month one quest of each land is ranked. Their rankings can be looked at for one month more.
public sealed partial class World
{
    private static readonly string[] RankedQuests = ["QE_ST_01_02", "QE_ST_02_01", "QE_ST_03_01"];

    private void AddQuestRankings()
    {
        const int present = 1;
        Quests.rankingQuestRewards = [new() { id = present, type = nameof(RankingQuestRewardType.item), iname = "IT_KILN_TICKET", num = 1 }];
        Quests.rankingQuestSchedule = [.. Enumerable.Range(0, DuelSeasons).Select(static month => new JSON_RankingQuestScheduleParam
        {
            id = month + 1, begin_at = First(month), end_at = Last(month), reward_begin_at = First(month), reward_end_at = Last(month),
            visible_begin_at = First(month), visible_end_at = Last(month + 1),
        })];
        Quests.rankingQuests = [.. Quests.rankingQuestSchedule.SelectMany(static month => RankedQuests.Select(quest => new JSON_RankingQuestParam
        {
            schedule_id = month.id, type = (int)RankingQuestType.ActionCount, iname = quest, reward_id = present,
        }))];

        static string First(int month) => Text(FirstDuels.AddMonths(month));

        static string Last(int month) => Text(FirstDuels.AddMonths(month + 1).AddSeconds(-1));

        static string Text(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
    }
}

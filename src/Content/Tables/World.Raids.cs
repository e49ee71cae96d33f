/*
 * Turns the RaidHunt sheet into raid quests and repeats the same areas and bosses for each
 * fortnightly season. AddRaids does it in one pass: quests first, then periods, opening hours,
 * areas and bosses. These records point to one another by numbers worked out from the season and a
 * row's position, so the formulas have to change together.
 */
namespace Content.Tables;

// The raid of one's own. A season lasts a fortnight, and the next begins as it ends.
public sealed partial class World
{
    /// <summary>
    /// The second number counts the days before the closing weekend: from a Monday start, day 12 is
    /// the second Saturday.
    /// </summary>
    private const int HuntDays = 14, WeekdaysOfHunt = 12;

    // The numbered stages of each area, before its own boss comes out.
    internal static readonly int[] HuntStages = [2, 3, 3];

    private void AddRaids()
    {
        var rows = Sheet.Read("RaidHunt").Rows;
        foreach (var quest in rows.Select(row => AddBareQuest(row, QuestTypes.Raid, $"Do what harm you can in {RaidTurns} turns"))) (quest.notcon, quest.hide, quest.win) = (1, 0, 1);

        List<int> seasons = [.. Enumerable.Range(1, SeasonsOf(HuntDays))];
        Master.RaidPeriod = [.. seasons.Select(static id => new JSON_RaidPeriodParam
        {
            id = id, iname = $"RP_{id}", max_bp = 5, add_bp_time = "01:00", bp_by_coin = 20, rescue_member_max = 10, rescure_send_interval = "00:10", complete_reward_id = 1,
            round_buff_max = RaidLapsThatGrow, begin_at = Day(id, 0), end_at = Day(id + 1, 0, -1), reward_begin_at = Day(id + 1, 0), reward_end_at = Day(id + 2, 0, -1),
        })];
        // The bosses sleep from midnight to six, but not on the last weekend.
        Master.RaidPeriodTime = [.. seasons.SelectMany(static id => new[]
        {
            Hours(2 * id - 1, id, Day(id, 0), Day(id, WeekdaysOfHunt, -1), "06:00", "18:00"), Hours(2 * id, id, Day(id, WeekdaysOfHunt), Day(id + 1, 0, -1), "00:00", "24:00"),
        })];
        // Ids are the season times ten plus a position, so area 2 of season 3 is 32. The area's
        // boss is found by the index of the row that names the area, the same index that RaidBoss
        // builds its ids from. Ten rows fit in a season; an eleventh in season 1 would be 21,
        // which is the first of season 2.
        Master.RaidArea = [.. seasons.SelectMany(season => HuntStages.Select((stages, i) => new JSON_RaidAreaParam
        {
            id = season * 10 + i + 1, order = i + 1, period_id = season, boss_count = stages, clear_reward_id = 1,
            area_boss_id = season * 10 + 1 + rows.FindIndex(row => row.Find("area") == $"{i + 1}"),
        }))];
        Master.RaidBoss = [.. seasons.SelectMany(season => rows.Select((row, i) => new JSON_RaidBossParam
        {
            id = season * 10 + i + 1, stamp_index = i + 1, period_id = season, weight = row.Find("weight") is null ? 0 : row.Int("weight"), name = row["name"], hp = row.Int("hp"),
            unit_iname = "UN_V2_" + row.List("foes")[0], quest_iname = row["iname"], time_limit = row.Find("area") is null ? "02:00" : "04:00", is_boss = row.Find("area") is null ? 0 : 1,
            battle_reward_id = 1, beat_reward_id = 1, damage_ratio_reward_id = 1, damage_amount_reward_id = 1, buff_id = BossGrowth, mob_buff_id = EscortGrowth,
        }))];

        // Seasons count from 1, days from 0. With -1 seconds a span stops just short of the next:
        // Day(2, 0, -1) is one second less than fourteen days after FirstMonday.
        static string Day(int season, int day, int seconds = 0) => Stamp(FirstMonday.AddDays((season - 1) * HuntDays + day).AddSeconds(seconds));

        static JSON_RaidPeriodTimeParam Hours(int id, int season, string from, string until, string opens, string length) =>
            new() { id = id, period_id = season, begin_at = from, end_at = until, schedule = [new() { begin_time = opens, open_time = length }] };
    }
}

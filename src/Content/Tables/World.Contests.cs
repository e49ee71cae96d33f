/*
 * Turns the Contests sheet into arena and duel quests, the files of starting places for them, and
 * a run of monthly duel seasons with their rewards. AddContests adds the arena chapter, makes a
 * bare quest of each row, adjusts it, and ends with AddDuelSeasons. ContestPlaces reads the same
 * rows on its own and names its files through SetOf, as AddBareQuest does for the quest's map, so
 * quest and file meet by that name alone. New quests are appended to whatever Quests already
 * holds.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Content.Tool;

namespace Content.Tables;

// The grounds of arena and duel, and the seasons of duels.
public sealed partial class World
{
    private const string ContestGrounds = "AR_CONTESTS";

    /// <summary>
    /// Yields one JSON file for each row, with the cells of both sides and no enemies. A cell is
    /// written as x,y, and both columns need at least one, since the first cells settle which way
    /// the sides face.
    /// </summary>
    [File("LocalMaps")]
    private static IEnumerable<(string Name, byte[] Bytes)> ContestPlaces() => Sheet.Read("Contests").Rows.Select(static row =>
    {
        var (own, rivals) = (Cells(row, "party"), Cells(row, "rivals"));
        // The steps from the first own cell to the first rival cell are compared with their signs.
        // From 2,3 to 7,4 they are 5 and 1, so the party gets 0 and the rivals 2; equal steps give
        // 1 and 3.
        int facing = rivals[0][0] - own[0][0] > rivals[0][1] - own[0][1] ? 0 : 1;
        var places = new { party = Side(own, "p", facing), arena = Side(rivals, "a", facing + 2), enemy = Array.Empty<object>() };
        return (SetOf(row["iname"]) + ".json", Encoding.UTF8.GetBytes(JsonSerializer.Serialize(places)));

        static int[][] Cells(Sheet.Row row, string column) => Array.ConvertAll(row.List(column), static cell => Array.ConvertAll(cell.Split(','), int.Parse));
        static IEnumerable<object> Side(int[][] cells, string mark, int dir) => cells.Select((cell, i) => new { name = $"{mark}{i + 1}", x = cell[0], y = cell[1], dir });
    });

    private void AddContests()
    {
        Quests.areas = [.. Quests.areas, new JSON_ChapterParam { iname = ContestGrounds, name = "Three a side", world = CoopSection, chap = CoopSection, hurl = "guide/contests" }];
        Say<ChapterParam>(questTexts, ContestGrounds, "Three a side", "");
        foreach (var row in Sheet.Read("Contests").Rows)
        {
            // The quest is already in Quests.quests when it comes back, and the next line changes
            // that same object: three units in place of five, and the arena chapter for arena rows
            // only.
            var quest = AddBareQuest(row, row["iname"].StartsWith("QE_GVG", StringComparison.Ordinal) ? QuestTypes.GvG : QuestTypes.Arena, "Beat the other three");
            (quest.unum, quest.area) = (3, quest.type == (int)QuestTypes.Arena ? ContestGrounds : quest.area);
        }
        AddDuelSeasons();
    }

    /// <summary>A quest that belongs to no chapter and costs nothing: its own room says when it can be fought and what it gives.</summary>
    private JSON_QuestParam AddBareQuest(Sheet.Row row, QuestTypes type, string goal)
    {
        string iname = row["iname"];
        var quest = new JSON_QuestParam
        {
            iname = iname, name = row["name"], title = row["name"], expr = row["about"], cond = goal, type = (int)type, i_lyt = "", sprt = 1, pnum = 1, unum = 5, hide = 1,
            map = [new JSON_MapParam { scn = row["ground"], set = SetOf(iname), btl = "", bgm = "BGM_0005", ev = "" }],
        };
        Quests.quests = [.. Quests.quests, quest];
        Say<QuestParam>(questTexts, iname, quest.name, quest.expr);
        questTexts[typeof(QuestParam).GenerateLocalizedID(iname, "TITLE")] = quest.title;
        questTexts[typeof(QuestParam).GenerateLocalizedID(iname, "COND")] = goal;
        return quest;
    }

    // A season is a month. Its favourites move through the cast, so that everybody gets a turn.
    private void AddDuelSeasons()
    {
        // There must be at least one unit with job sets, because Favourites takes a remainder by
        // the length of the cast.
        string[] cast = [.. Master.Unit.Where(static unit => unit.jobsets is { Length: > 0 }).Select(static unit => unit.iname)];
        // A season ends on the date the next one begins, so the months leave no gap.
        Quests.DuelSeason = [.. Enumerable.Range(0, Months).Select(month => new JSON_DuelSeasonParam
        {
            season = month + 1, begin_at = Day(month), end_at = Day(month + 1),
            win_reward = "DR_WIN", lose_reward = "DR_LOSE", chain_win_reward = "DR_STREAK", daily_reward = "DR_DAY", season_reward = "DR_SEASON",
            bonus_units = [new() { rate = 20, units = Favourites(month, 0, 2) }, new() { rate = 10, units = Favourites(month, 2, 4) }],
        })];
        // Has to be filled before the two tables below, as Steps reads its rows.
        Quests.DuelReward = Sheet.Records<JSON_DuelRewardParam>("DuelRewards");
        Quests.DuelRankingReward = [Ranks("DR_DAY"), Ranks("DR_SEASON")];
        Quests.DuelChainWinReward = [new() { iname = "DR_STREAK", rewards = [.. Steps("DR_STREAK").Select(static step => new JSON_DuelChainWinReward { chain = step.From, reward = step.Set })] }];
        Quests.DuelChainWinPoint = [new() { chain = 2, pt_bonus = 10 }, new() { chain = 3, pt_bonus = 20 }, new() { chain = 5, pt_bonus = 40 }, new() { chain = 10, pt_bonus = 60 }];

        static string Day(int month) => FirstDay.AddMonths(month).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        // The start moves on by 5 each month and favourites stand 3 apart, wrapping at the end.
        // With 20 units, month 1 gives places 5 and 8 at rate 20, and 11, 14, 17 and 0 at rate 10.
        string[] Favourites(int month, int first, int count) => [.. Enumerable.Range(first, count).Select(i => cast[(month * 5 + i * 3) % cast.Length])];
        JSON_DuelRankingRewardParam Ranks(string stem) => new() { iname = stem, rewards = [.. Steps(stem).Select(static step => new JSON_DuelRankingReward { ranking = step.From, reward = step.Set })] };
        // The number comes from the end of the reward's iname: DR_STREAK_5 gives 5 and that iname.
        // What follows the underscore must be a whole number, or int.Parse throws.
        IEnumerable<(int From, string Set)> Steps(string stem) => Quests.DuelReward.Where(set => set.iname.StartsWith(stem + "_", StringComparison.Ordinal))
            .Select(set => (int.Parse(set.iname[(stem.Length + 1)..]), set.iname));
    }
}

using System.Globalization;
using Content.Tool;

namespace Content.Tables;

// Matches between players are fought on the arena's grounds. Ranked ones have seasons of a month.
public sealed partial class World
{
    private const int TurnsOfAMatch = 40, CoinsForAMatch = 20, RankSeasons = 60, RankedPerDay = 5, LastListedRank = 20;

    // The grounds change with the hour; the last opening ends before midnight, since none may reach into the next day.
    private static readonly (string Begin, string Open)[] RankHours = [("00:00", "08:00"), ("08:00", "08:00"), ("16:00", "07:59")];

    private void AddVersus()
    {
        foreach (var (i, arena) in Quests.quests.Where(static quest => quest.type == (int)QuestTypes.Arena).DistinctBy(static quest => quest.map[0].scn).ToArray().Index())
        {
            AddGround($"QE_VS_{i + 1:00}", arena, QuestTypes.VersusFree);
            AddGround($"QE_RM_{i + 1:00}", arena, QuestTypes.RankMatch);
        }
        AddRankSeasons();
        AddRankCrews();
    }

    private void AddGround(string iname, JSON_QuestParam arena, QuestTypes type)
    {
        var quest = new JSON_QuestParam
        {
            iname = iname, name = arena.name, title = arena.title, expr = arena.expr, cond = arena.cond, map = arena.map, type = (int)type,
            pnum = 1, unum = 3, vsmovecnt = TurnsOfAMatch, mcoin = type == QuestTypes.VersusFree ? CoinsForAMatch : 0, i_lyt = "", sprt = 1, hide = 1, notitm = 1, notcon = 1,
        };
        Quests.quests = [.. Quests.quests, quest];
        Say<QuestParam>(questTexts, quest.iname, quest.name, quest.expr);
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "COND")] = quest.cond;
    }

    private void AddRankSeasons()
    {
        var classes = Sheet.Records<JSON_VersusRankClassParam>("RankClasses");
        string[] grounds = [.. Quests.quests.Where(static quest => quest.type == (int)QuestTypes.RankMatch).Select(static quest => quest.iname)];
        var missions = Quests.VersusRankMission = Sheet.Records<JSON_VersusRankMissionParam>("RankMissions");
        foreach (var mission in missions) questTexts[typeof(VersusRankMissionParam).GenerateLocalizedID(mission.iname, "NAME")] = mission.name;
        Quests.VersusRankReward = Sheet.Records<JSON_VersusRankRewardParam>("RankRewards");
        int[] bands = [.. Quests.VersusRankReward.Where(static set => set.reward_id.StartsWith("RR_RANK_", StringComparison.Ordinal)).Select(static set => int.Parse(set.reward_id[8..], CultureInfo.InvariantCulture))];

        int[] seasons = [.. Enumerable.Range(1, RankSeasons)];
        Quests.VersusRank = [.. seasons.Select(static season => new JSON_VersusRankParam
        {
            id = season, name = "Season " + FirstDuels.AddMonths(season - 1).ToString("MMMM", CultureInfo.InvariantCulture), limit = RankedPerDay, begin_at = Day(season - 1), end_at = Day(season), hurl = "",
        })];
        foreach (var season in Quests.VersusRank) texts[typeof(VersusRankParam).GenerateLocalizedID($"{season.id}", "NAME")] = season.name;
        Quests.versusenabletime =
        [
            .. Quests.versusenabletime ?? [], .. seasons.Select(season => new JSON_VersusEnableTimeParam
            {
                id = season, mode = (int)VERSUS_TYPE.RankMatch, begin_at = Day(season - 1), end_at = Day(season),
                schedule = [.. RankHours.Select((hours, i) => new JSON_VersusEnableTimeScheduleParam { begin_time = hours.Begin, open_time = hours.Open, quest_iname = grounds[(season + i) % grounds.Length] })],
            }),
        ];
        Quests.VersusRankClass = [.. seasons.SelectMany(season => classes.Select(rank => new JSON_VersusRankClassParam
        {
            schedule_id = season, type = rank.type, reward_id = $"RR_CLASS_{rank.type}", up_pt = rank.up_pt, down_pt = rank.down_pt, win_pt_min = rank.win_pt_min, win_pt_base = rank.win_pt_base,
            win_pt_max = rank.win_pt_max, lose_pt_min = rank.lose_pt_min, lose_pt_base = rank.lose_pt_base, lose_pt_max = rank.lose_pt_max,
        }))];
        Quests.VersusRankRankingReward = [.. seasons.SelectMany(season => bands.Select((first, i) => new JSON_VersusRankRankingRewardParam
        {
            schedule_id = season, rank_begin = first, rank_end = i + 1 < bands.Length ? bands[i + 1] - 1 : LastListedRank, reward_id = $"RR_RANK_{first}",
        }))];
        Quests.VersusRankMissionSchedule = [.. seasons.SelectMany(season => missions.Select(mission => new JSON_VersusRankMissionScheduleParam { schedule_id = season, iname = mission.iname }))];

        static string Day(int month) => FirstDuels.AddMonths(month).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
    }

    // The next crews in both directions can come up too, so that a player doesn't meet the same one over and over.
    private void AddRankCrews()
    {
        const int Members = 3;
        var rows = Sheet.Read("RankCrews").Rows;
        Quests.VersusRankNPCUnit = [.. rows.SelectMany((row, crew) => row.List("crew").Select((unit, i) => WindUp(crew * Members + i + 1, unit, row)))];
        Quests.VersusRankNPCParty = [.. rows.Select((row, crew) => new JSON_VersusRankNPCPartyParam
        {
            id = crew + 1, name = row["name"], lv = row.Int("level"), view_point = row.Int("points"), award_id = "",
            rankmatch_class = Quests.VersusRankClass.Last(rank => rank.schedule_id == 1 && rank.down_pt <= row.Int("points")).type,
            point_min = crew < 2 ? 0 : rows[crew - 2].Int("points"), point_max = crew + 2 < rows.Count ? rows[crew + 2].Int("points") : int.MaxValue,
            unit1_id = crew * Members + 1, unit2_id = crew * Members + 2, unit3_id = crew * Members + 3,
        })];
    }

    private JSON_VersusRankNPCUnitParam WindUp(int id, string name, Sheet.Row crew)
    {
        var unit = Master.Unit.First(unit => unit.iname == "UN_V2_" + name);
        var job = Master.Job.First(job => job.iname == Master.JobSet.First(set => set.iname == unit.jobsets[0]).job);
        return new()
        {
            id = id, unit_iname = unit.iname, rare = Math.Max(crew.Int("rare"), unit.rare), lv = crew.Int("level"), job1_iname = job.iname, job1_lv = crew.Int("rank"), job1_equip = 1,
            abil1_iname = job.fixabl, abil1_lv = crew.Int("rank"),
        };
    }
}

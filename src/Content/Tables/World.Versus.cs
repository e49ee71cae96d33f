/*
 * Builds what matches between players need: grounds copied from arena quests, ranked seasons with
 * their crews and rewards, monthly drafts, coin and streak bonuses, the belfry and the lobby's
 * news. AddVersus runs the steps, and their order matters. Ranked seasons take their grounds from
 * the quests that AddGround has just added; crews read the classes that the seasons leave in
 * Quests; drafts append to the opening times that the seasons have set. Units, jobs and arena
 * quests must already be there, since Prepared and AddVersus look them up.
 */
using System.Globalization;
using Content.Tool;

namespace Content.Tables;

// Matches between players are fought on the arena's grounds. Ranked ones have seasons of a month.
public sealed partial class World
{
    private const int TurnsOfAMatch = 40, CoinsForAMatch = 20, RankedPerDay = 5, LastListedRank = 20;

    // The grounds change with the hour; the last opening ends before midnight, since none may reach into the next day.
    private static readonly (string Begin, string Open)[] RankHours = [("00:00", "08:00"), ("08:00", "08:00"), ("16:00", "07:59:59")];

    /// <summary>
    /// An index into RankHours, not an hour: 1 is the opening from 08:00 to 16:00, the one that
    /// Openings splits by weekday.
    /// </summary>
    private const int CalmHours = 1;
    /// <summary>
    /// Ties the openings on Wednesdays to the condition of the same id in VersusUnitCond; the two
    /// must agree.
    /// </summary>
    private const string NoWind = "UC_NO_WIND";

    private void AddVersus()
    {
        // Arena quests that share the scene of their first map give one ground, made from the
        // first of them. Each ground becomes two quests with the same number, such as QE_VS_01 and
        // QE_RM_01.
        foreach (var (i, arena) in Quests.quests.Where(static quest => quest.type == (int)QuestTypes.Arena).DistinctBy(static quest => quest.map[0].scn).ToArray().Index())
        {
            AddGround($"QE_VS_{i + 1:00}", arena, QuestTypes.VersusFree);
            AddGround($"QE_RM_{i + 1:00}", arena, QuestTypes.RankMatch);
        }
        AddRankSeasons();
        AddRankCrews();
        AddDrafts();
        AddMatchBonuses();
        AddBelfry();
        AddLobbyNews();
    }

    /// <summary>Each month's beginning is told of on the ways to what changes with it.</summary>
    private void AddLobbyNews()
    {
        const int Days = 12, NewQuests = 1, NewDecks = 3;
        Quests.questLobbyNews = [.. Enumerable.Range(0, Months).SelectMany(static month => new[] { (QuestLobbyNews.QuestLobbyCategory.multi, NewQuests), (QuestLobbyNews.QuestLobbyCategory.draft, NewDecks) }
            .Select(news => new JSON_QuestLobbyNewsParam { category = (int)news.Item1, show_type = news.Item2, begin_at = MonthOf(month), end_at = Stamp(FirstDay.AddMonths(month).AddDays(Days)) }))];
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
        // Say only writes the name and the description, so title and condition are put in by hand.
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
        questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "COND")] = quest.cond;
    }

    private void AddRankSeasons()
    {
        var classes = Sheet.Records<JSON_VersusRankClassParam>("RankClasses");
        // At least one ground is needed, as the schedule below divides by their number.
        string[] grounds = [.. Quests.quests.Where(static quest => quest.type == (int)QuestTypes.RankMatch).Select(static quest => quest.iname)];
        var missions = Quests.VersusRankMission = Sheet.Records<JSON_VersusRankMissionParam>("RankMissions");
        foreach (var mission in missions) questTexts[typeof(VersusRankMissionParam).GenerateLocalizedID(mission.iname, "NAME")] = mission.name;
        Quests.VersusRankReward = Sheet.Records<JSON_VersusRankRewardParam>("RankRewards");
        // The first rank of each band is read from the set's name: RR_RANK_4 starts at 4. Sets
        // have to stand in rising order, and without leading zeros, since the id is put together
        // again from the number.
        int[] bands = [.. Quests.VersusRankReward.Where(static set => set.reward_id.StartsWith("RR_RANK_", StringComparison.Ordinal)).Select(static set => int.Parse(set.reward_id[8..], CultureInfo.InvariantCulture))];

        Quests.VersusUnitCond = [new() { id = NoWind, mode = (int)UnitCondType.SallyConditionOR, condition = [new() { elem = [(int)EElement.Wind] }] }];
        int[] seasons = [.. Enumerable.Range(1, Months)];
        // A season's number is its month counted from 1, and it ends on the day the next one
        // begins: season 1 runs from Day(0) to Day(1).
        Quests.VersusRank = [.. seasons.Select(static season => new JSON_VersusRankParam
        {
            id = season, name = "Season " + FirstDay.AddMonths(season - 1).ToString("MMMM", CultureInfo.InvariantCulture),
            limit = RankedPerDay, begin_at = Day(season - 1), end_at = Day(season), hurl = "guide/ranked",
        })];
        foreach (var season in Quests.VersusRank) texts[typeof(VersusRankParam).GenerateLocalizedID($"{season.id}", "NAME")] = season.name;
        // Earlier opening times are kept. Grounds move on by one with each opening and each
        // season: with five of them, season 1 uses indices 1, 2 and 3, and season 2 uses 2, 3 and
        // 4.
        Quests.versusenabletime =
        [
            .. Quests.versusenabletime ?? [], .. seasons.Select(season => new JSON_VersusEnableTimeParam
            {
                id = season, mode = (int)VERSUS_TYPE.RankMatch, begin_at = Day(season - 1), end_at = Day(season),
                schedule = [.. RankHours.SelectMany((hours, i) => Openings(season, hours, grounds[(season + i) % grounds.Length], isCalm: i == CalmHours))],
            }),
        ];
        Quests.VersusRankClass = [.. seasons.SelectMany(season => classes.Select(rank => new JSON_VersusRankClassParam
        {
            schedule_id = season, type = rank.type, reward_id = $"RR_CLASS_{rank.type}", up_pt = rank.up_pt, down_pt = rank.down_pt, win_pt_min = rank.win_pt_min, win_pt_base = rank.win_pt_base,
            win_pt_max = rank.win_pt_max, lose_pt_min = rank.lose_pt_min, lose_pt_base = rank.lose_pt_base, lose_pt_max = rank.lose_pt_max,
        }))];
        // A band ends just before the next one starts, and the last at LastListedRank: starts of
        // 1, 2 and 4 give 1–1, 2–3 and 4–20.
        Quests.VersusRankRankingReward = [.. seasons.SelectMany(season => bands.Select((first, i) => new JSON_VersusRankRankingRewardParam
        {
            schedule_id = season, rank_begin = first, rank_end = i + 1 < bands.Length ? bands[i + 1] - 1 : LastListedRank, reward_id = $"RR_RANK_{first}",
        }))];
        Quests.VersusRankMissionSchedule = [.. seasons.SelectMany(season => missions.Select(mission => new JSON_VersusRankMissionScheduleParam { schedule_id = season, iname = mission.iname }))];

        static string Day(int month) => FirstDay.AddMonths(month).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
    }

    /// <summary>On Wednesdays a ground is hung with washing for some hours, and units of the wind have to stay away.</summary>
    private static IEnumerable<JSON_VersusEnableTimeScheduleParam> Openings(int season, (string Begin, string Open) hours, string ground, bool isCalm)
    {
        // No dates and no condition: one opening stands for the whole season.
        if (!isCalm) return [Opening([], "")];
        var first = FirstDay.AddMonths(season - 1);
        var days = Enumerable.Range(0, DateTime.DaysInMonth(first.Year, first.Month)).Select(day => first.AddDays(day)).ToLookup(static day => day.DayOfWeek == DayOfWeek.Wednesday);
        // The two lists of dates share out the month without overlap, so a day has either the
        // ground with the condition or the plain one. In a month of 30 days with four Wednesdays
        // they hold 4 and 26.
        return [Opening(days[true], NoWind), Opening(days[false], "")];

        JSON_VersusEnableTimeScheduleParam Opening(IEnumerable<DateTime> days, string condition) => new()
        {
            begin_time = hours.Begin, open_time = hours.Open, quest_iname = ground, unitcond = condition,
            add_date = [.. days.Select(static day => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture))],
        };
    }

    // The next crews in both directions can come up too, so that a player doesn't meet the same one over and over.
    private void AddRankCrews()
    {
        const int Members = 3;
        var rows = Sheet.Read("RankCrews").Rows;
        // Ids follow from the crew's place: the first has 1 to 3, the second 4 to 6. A crew must
        // have exactly three units, because the parties below work out the same ids without
        // looking; a fourth would take the next crew's first. Trade 0 is the unit's first job.
        Quests.VersusRankNPCUnit = [.. rows.SelectMany((row, crew) => row.List("crew").Select((unit, i) => Prepared<JSON_VersusRankNPCUnitParam>(crew * Members + i + 1, "UN_V2_" + unit, 0, row)))];
        // Rows must rise by points. With 0, 100, 200, 300 and 400, the third crew comes up from 0
        // to 400, the points of its neighbours two places off; the first two start at 0 and the
        // last two have no upper end. The class is the last whose down_pt the crew reaches, so
        // classes must rise as well, and a crew below them all throws.
        Quests.VersusRankNPCParty = [.. rows.Select((row, crew) => new JSON_VersusRankNPCPartyParam
        {
            id = crew + 1, name = row["name"], lv = row.Int("level"), view_point = row.Int("points"), award_id = "",
            rankmatch_class = Quests.VersusRankClass.Last(rank => rank.schedule_id == 1 && rank.down_pt <= row.Int("points")).type,
            point_min = crew < 2 ? 0 : rows[crew - 2].Int("points"), point_max = crew + 2 < rows.Count ? rows[crew + 2].Int("points") : int.MaxValue,
            unit1_id = crew * Members + 1, unit2_id = crew * Members + 2, unit3_id = crew * Members + 3,
        })];
    }

    // Each month deals from one deck, and friends may choose another.
    private void AddDrafts()
    {
        const int Trades = 3, FirstUnit = 900_000_000, FirstDraft = 1001; // no player's units and no ranked seasons have such numbers
        var rows = Sheet.Read("DraftDecks").Rows;
        string[] cast = [.. Sheet.Read("Units").Rows.Select(static unit => "UN_V2_" + unit["id"])];
        Quests.VersusDraftDeck = [.. rows.Select(static (row, i) => new JSON_VersusDraftDeckParam { id = i + 1, name = row["name"], secret_max = row.Int("secrets") })];
        foreach (var deck in Quests.VersusDraftDeck) questTexts[typeof(VersusDraftDeckParam).GenerateLocalizedID(deck.name, "NAME")] = deck.name;
        // Each deck holds each unit once for each of its first three jobs, so 30 units make 90
        // entries. Units with fewer than three jobs would fail in Prepared. The id given here is
        // the deck's, shared by all its entries.
        Quests.VersusDraftUnit = [.. rows.SelectMany((row, deck) => cast.SelectMany(unit => Enumerable.Range(0, Trades).Select(trade => Prepared<JSON_VersusDraftUnitParam>(deck + 1, unit, trade, row))))];
        // Numbers run on across decks, so that no two entries share one.
        foreach (var (i, unit) in Quests.VersusDraftUnit.Index()) (unit.draft_unit_id, unit.weight) = (FirstUnit + i, 1);
        // Decks take turns and start over: with four of them, the sixth month has month 5 and gets
        // deck 5 % 4 + 1 = 2.
        Quests.versusenabletime =
        [
            .. Quests.versusenabletime, .. Enumerable.Range(0, Months).Select(month => new JSON_VersusEnableTimeParam
            {
                id = FirstDraft + month, mode = (int)VERSUS_TYPE.Free, begin_at = MonthOf(month), end_at = MonthOf(month + 1), schedule = [],
                draft_type = (int)VersusDraftType.Draft, draft_id = month % rows.Count + 1, friend_draft_ids = [.. Quests.VersusDraftDeck.Select(static deck => deck.id)],
            }),
        ];
    }

    private void AddMatchBonuses()
    {
        const int GenerousDays = 3;
        Quests.versuscoincamp = [.. Enumerable.Range(0, Months).Select(static month => new JSON_VersusCoinCampParam
        {
            iname = $"COINS_{month + 1}", rate = 2, begin_at = MonthOf(month), end_at = Stamp(FirstDay.AddMonths(month).AddDays(GenerousDays)),
        })];
        var bonuses = Sheet.Records<JSON_VersusStreakWinBonus>("MatchBonuses");
        // The row with no wins in MatchBonuses is the bonus for a first win and has to exist; the
        // others are for streaks.
        Quests.versusfirstwinbonus = [new() { id = 1, begin_at = MonthOf(0), end_at = MonthOf(Months), rewards = bonuses.First(static bonus => bonus.wincnt == 0).rewards }];
        // Monthly schedules have the ids 1 to Months, which the bonuses below use too. The one for
        // the whole time takes the next free number.
        Quests.versusstreakwinschedule =
        [
            new() { id = Months + 1, judge = (int)STREAK_JUDGE.AllPriod, begin_at = MonthOf(0), end_at = MonthOf(Months) },
            .. Enumerable.Range(0, Months).Select(static month => new JSON_VersusStreakWinSchedule { id = month + 1, judge = (int)STREAK_JUDGE.Now, begin_at = MonthOf(month), end_at = MonthOf(month, 1) }),
        ];
        Quests.versusstreakwinbonus = [.. Enumerable.Range(1, Months).SelectMany(month => bonuses.Where(static bonus => bonus.wincnt > 0)
            .Select(bonus => new JSON_VersusStreakWinBonus { id = month, wincnt = bonus.wincnt, rewards = bonus.rewards }))];
    }

    private void AddBelfry()
    {
        const string Name = "BELFRY";
        Quests.versusTowerFloor = Sheet.Records<JSON_VersusTowerParam>("VersusTower");
        foreach (var floor in Quests.versusTowerFloor) (floor.vstower_id, floor.iname) = (Name, $"{Name}_{floor.floor:00}");
        // Gifts for a month are handed out in the following one, so the last month's reach past
        // the end of Months.
        Quests.versusschedule = [.. Enumerable.Range(0, Months).Select(static month => new JSON_VersusSchedule
        {
            tower_iname = Name, iname = $"{Name}_{month + 1}", begin_at = MonthOf(month), end_at = MonthOf(month, 1), gift_begin_at = MonthOf(month + 1), gift_end_at = MonthOf(month + 1, 1),
        })];
    }

    private T Prepared<T>(long id, string iname, int trade, Sheet.Row row) where T : JSON_VersusDraftUnitParam, new()
    {
        var unit = UnitOf(iname, row);
        // From the unit's job set to the job itself; First throws if either is missing from
        // Master.
        var job = Master.Job.First(job => job.iname == Master.JobSet.First(set => set.iname == unit.jobsets[trade]).job);
        // The table can raise a unit's rarity but not lower it: 3 in the row leaves a unit of 4 at
        // 4.
        return new()
        {
            id = id, unit_iname = unit.iname, rare = Math.Max(row.Int("rare"), unit.rare), lv = row.Int("level"), job1_iname = job.iname, job1_lv = row.Int("rank"), job1_equip = 1,
            abil1_iname = job.fixabl, abil1_lv = row.Int("rank"),
        };
    }
}

using System.Globalization;

namespace Content.Tables;

// The guilds' raid. A season is a month of the calendar, with a day of rest in the middle. Its last days are for looking at what came of it.
// In every third month, spent stamina earns attempts without a limit.
public sealed partial class World
{
    public const int RaidTurns = 20;
    private const int DaysAfterRaid = 4, RestingDay = 15, RaidLaps = 30, RaidLapsThatGrow = 10;
    private const string BossGrowth = "BUFF_GR_BOSS", EscortGrowth = "BUFF_GR_ESCORT";

    private void AddGuildRaids()
    {
        var bosses = Sheet.Read("RaidBosses").Rows;
        foreach (var row in bosses)
        {
            var quest = AddBareQuest(row, QuestTypes.GuildRaid, $"Do what harm you can in {RaidTurns} turns");
            (quest.notcon, quest.hide, quest.win) = (1, 0, 1); // the party's screen takes a hidden quest for one that has closed
            Say<GuildRaidBossParam>(questTexts, UnitOf(row), row["name"], null);
        }
        buffs[BossGrowth] = Growth(BossGrowth, health: 400);
        buffs[EscortGrowth] = Growth(EscortGrowth, health: 150);

        var seasons = Enumerable.Range(1, Months).ToList();
        Quests.GuildRaidPeriod = [.. seasons.Select(static id => new JSON_GuildRaidPeriodParam
        {
            id = id, default_bp = 2, bp = id % 3 == 2 ? 0 : 2, heal_ap = id % 3 == 2 ? 90 : 60, bp_type = id % 3 == 0 ? 0 : (int)GuildRaidManager.GuildRaidApDrawType.Loop,
            round_max = RaidLaps, round_buff_max = RaidLapsThatGrow, unit_lv_min = 1, reward_ranking_id = "GR_SEASON",
            begin_at = Month(id), main_begin_at = Month(id), end_at = Month(id + 1, -DaysAfterRaid, -1), reward_end_at = Month(id + 1, 0, -1),
            reward_ranking_begin_at = Month(id + 1, -DaysAfterRaid), reward_ranking_end_at = Month(id + 2, -DaysAfterRaid, -1),
        })];
        Quests.GuildRaidCoolDays = [.. seasons.Select(static id => new JSON_GuildRaidCoolDaysParam { period_id = id, schedule = [Month(id, RestingDay - 1)] })];
        Quests.GuildRaidBoss = [.. seasons.SelectMany(season => bosses.Select((place, i) => Boss(season, i + 1, bosses[(i + season) % bosses.Count], place.Int("hp"))))];
        Quests.GuildRaidScore =
            [new() { id = 1, score = [.. Enumerable.Range(1, RaidLaps).Select(static lap => new JSON_GuildRaidScoreDataParam { roud = lap, scale = 90 + 10 * lap })] }];

        var sets = Sheet.Read("GuildRewards").Rows.Where(static row => row["id"].StartsWith("GR_", StringComparison.Ordinal)).ToList();
        Quests.GuildRaidReward = [.. sets.Select(static row => new JSON_GuildRaidRewardParam
        {
            id = row["id"], rewards = [.. GuildPrizes(row).Select(static prize => new JSON_GuildRaidReward { item_type = (int)prize.Type, item_iname = prize.Iname, item_num = prize.Num })],
        })];
        Quests.GuildRaidRewardRound = [.. sets.Select(static row => new JSON_GuildRaidRewardRoundParam { id = row["id"], rewards = [new() { round = 1, reward_id = row["id"] }] })];
        Quests.GuildRaidRewardDmgRanking = [new() { id = "GR_PLACES", ranking = [Band(1, 1, "GR_FIRST"), Band(2, 2, "GR_SECOND"), Band(3, 50, "GR_THIRD")] }];
        Quests.GuildRaidRewardDmgRatio =
            [new() { id = "GR_SHARES", rewards = [new() { damage_ratio = 10, reward_round_id = "GR_TENTH" }, new() { damage_ratio = 50, reward_round_id = "GR_HALF" }] }];
        Quests.GuildRaidRewardRanking = [new() { id = "GR_SEASON", ranking = [Place(1, 1, 1), Place(2, 3, 2), Place(4, 999, 3)] }];

        static string Month(int season, int days = 0, int seconds = 0) => Stamp(FirstDay.AddMonths(season - 1).AddDays(days).AddSeconds(seconds));
        static string UnitOf(Sheet.Row boss) => "UN_V2_" + boss.List("foes")[0];
        static JSON_GuildRaidRewardDmgRankingRankParam Band(int from, int to, string id) => new() { rank_start = from, rank_end = to, reward_round_id = id };
        static JSON_GuildRaidRewardRankingDataParam Place(int from, int to, int set) => new() { rank_start = from, rank_end = to, reward_id = $"GR_SEASON_{set}" };

        static JSON_GuildRaidBossParam Boss(int season, int area, Sheet.Row row, int hp) => new()
        {
            id = season * 10 + area, period_id = season, area_no = area, name = row["name"], hp = hp, hp_warning = hp / 20, unit_iname = UnitOf(row),
            quest_iname = row["iname"], score_id = 1, buff_id = BossGrowth, mob_buff_id = EscortGrowth, beat_reward_id = "GR_BEAT", lastatk_reward_id = "GR_LAST",
            damage_ranking_reward_id = "GR_PLACES", damage_ratio_reward_id = "GR_SHARES",
        };

        static JSON_BuffEffectParam Growth(string iname, int health) => new()
        {
            iname = iname, type1 = (int)ParamTypes.HpMax, calc1 = (int)SkillParamCalcTypes.Scale, vmax1 = health,
            type2 = (int)ParamTypes.Atk, calc2 = (int)SkillParamCalcTypes.Scale, vmax2 = 120, type3 = (int)ParamTypes.Mag, calc3 = (int)SkillParamCalcTypes.Scale, vmax3 = 120,
        };
    }

    private static string Stamp(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private static IEnumerable<(RaidRewardType Type, string Iname, int Num)> GuildPrizes(Sheet.Row row)
    {
        if (row.Int("gold") > 0) yield return (RaidRewardType.Gold, "", row.Int("gold"));
        if (row.Int("gems") > 0) yield return (RaidRewardType.Coin, "", row.Int("gems"));
        foreach (string[] item in row.List("items").Select(static item => item.Split(','))) yield return (RaidRewardType.Item, "IT_" + item[0], int.Parse(item[1]));
        if (row.Find("emblem") is { } emblem) yield return (RaidRewardType.GuildEmblem, emblem, 1);
    }
}

namespace Content.Tables;

// The war of the guilds. A season is a week, fought from Monday to Saturday on the same map. On Sunday its results can be seen until noon,
// guilds choose until evening whether they take part in the next, and then that one is prepared.
public sealed partial class World
{
    private const string Weariness = "BUFF_GVG_WEARY";

    private static readonly (string Id, string Name, int From)[] Leagues = [("GL_CLAY", "Clay League", 0), ("GL_GLAZE", "Glaze League", 200), ("GL_GOLD", "Gold Leaf League", 450)];

    public static int LeagueCount => Leagues.Length;

    private void AddGuildWars()
    {
        buffs[Weariness] = new()
        {
            iname = Weariness, type1 = (int)ParamTypes.Atk, calc1 = (int)SkillParamCalcTypes.Scale, vmax1 = -60, type2 = (int)ParamTypes.Mag, calc2 = (int)SkillParamCalcTypes.Scale, vmax2 = -60,
        };
        var map = Sheet.Read("WarMap").Rows;
        Quests.GvGNode = [.. map.Select(row => new JSON_GvGNodeParam
        {
            id = row.Int("id"), name = row["name"], rank = row.Int("rank"), init_position = row.Int("rank") == 1 ? row.Int("id") : 0, defense_max = 4 + 2 * row.Int("rank"),
            quest_id = "QE_GVG_" + row["ground"].ToUpperInvariant(), first_half_point = 5 << row.Int("rank"), point = 15 << row.Int("rank"), node_reward_id = $"GW_PLACE_{row["rank"]}", npc_party_id = row.Int("id"),
            consecutive_debuff_id = Weariness, consecutive_debuff_max = 4,
            adjacent_node = [.. map.Where(other => row.List("roads").Contains(other["id"]) || other.List("roads").Contains(row["id"])).Select(static other => other.Int("id"))],
        })];
        AddWardens();
        Quests.GvGRule = [Rule("GW_ALL_HANDS", "All hands", 12), Rule("GW_PICKED", "A picked few", 9), Rule("GW_INLAND", "Only inland folk", 6, lands: 6)];
        Quests.GvGPeriod = [.. Enumerable.Range(0, SeasonsOf(days: 7)).Select(week => new JSON_GvGPeriodParam
        {
            id = week + 1, prepare_start_at = Week(week, -6), begin_at = Week(week), end_at = Week(week + 1, -24),
            exit_at = Week(week + 1, -12), url = "guide/guild-war", url_title = "The war of the guilds",
            declaration_start_time = "00:00", declaration_end_time = "08:00", battle_start_time = "08:00", battle_cool_start_time = "16:00", battle_cool_end_time = "16:30",
            battle_end_time = "23:55", declare_num = 2, declaration_cool_minites = 5, declared_cool_minutes = 10,
            battle_cool_seconds = 20, matching_count_min = 1, matching_count_max = 6, first_occupy_node_num = 1, defense_unit_min = 2,
            rule_cycle = ["GW_ALL_HANDS", "GW_PICKED", "GW_ALL_HANDS", "GW_PICKED", "GW_ALL_HANDS", "GW_INLAND"],
        })];

        // A league pays once more what the one below it does.
        var sets = Sheet.Read("GuildRewards").Rows.Where(static row => row["id"].StartsWith("GW_", StringComparison.Ordinal)).ToList();
        Quests.GvGReward = [.. Leagues.SelectMany((league, i) => sets.Select(row => new JSON_GvGRewardParam
        {
            id = $"{row["id"]}_{league.Id}",
            rewards = [.. GuildPrizes(row).Select(prize => new JSON_GvGRewardDetailParam { item_type = (int)prize.Type, item_iname = prize.Iname, item_num = prize.Num * (i + 1) })],
        }))];
        Quests.GvGNodeReward = [.. Quests.GvGNode.Select(static node => node.node_reward_id).Distinct().Select(static id => new JSON_GvGNodeRewardParam
        {
            id = id, rewards = [.. Leagues.Select(league => new JSON_GvGNodeReward { league_id = league.Id, reward = $"{id}_{league.Id}" })],
        })];
        Quests.GvGRewardRanking = [.. Leagues.Select(static league => new JSON_GvGRewardRankingParam
        {
            id = league.Id, reward_detail = [.. ((int[])[1, 2, 4]).Select(rank => new JSON_GvGRewardRankingDetailParam { ranking = rank, reward_id = $"GW_SEASON_{rank}_{league.Id}" })],
        })];
        Quests.GvGLeague = [.. Leagues.Select(static (league, i) => new JSON_GvGLeagueParam
        {
            id = league.Id, name = league.Name, min_rate = league.From, max_rate = i + 1 < Leagues.Length ? Leagues[i + 1].From - 1 : 0, ranking_reward = league.Id, sprite_key = i + 1,
        })];
        foreach (var league in Leagues) Say<GvGLeagueParam>(questTexts, league.Id, league.Name, null);

        static string Week(int week, int hours = 0) => Stamp(FirstMonday.AddDays(7 * week).AddHours(hours));

        // Of the places where units were born, the first are inland.
        JSON_GvGRuleParam Rule(string iname, string name, int units, int lands = 0)
        {
            Say<GvGRuleParam>(questTexts, iname, name, null);
            return new() { iname = iname, name = name, unit_cnt = units, def_unit_cnt = units, cnds_birth = [.. Enumerable.Range(1, lands)] };
        }
    }

    // Places of one rank share their parties, but each begins with another.
    private void AddWardens()
    {
        const int Members = 3, FirstUnit = 910_000_000; // no player's units have such numbers
        var parties = Sheet.Read("Wardens").Rows.Index().ToList();
        Quests.GvGNPCUnit = [.. parties.SelectMany(party => party.Item.List("crew").Select((unit, i) => Prepared<JSON_GvGNPCUnitParam>(IdOf(party.Index, i), "UN_V2_" + unit, 0, party.Item)))];
        Quests.GvGNPCParty = [.. Quests.GvGNode.Select(node =>
        {
            var own = parties.FindAll(party => party.Item.Int("place") == node.rank);
            return new JSON_GvGNPCPartyParam
            {
                id = node.npc_party_id,
                party = [.. own.Select((party, i) => new JSON_GvGNPCPartyDetailParam
                {
                    order = (i + node.id) % own.Count, unit1_id = IdOf(party.Index, 0), unit2_id = IdOf(party.Index, 1), unit3_id = IdOf(party.Index, 2),
                })],
            };
        })];

        static int IdOf(int party, int member) => FirstUnit + party * Members + member;
    }
}

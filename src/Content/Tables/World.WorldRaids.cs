/*
 * Makes the weekly world raid from the WorldBosses table. WorldBossPlaces writes a battle map for
 * each boss and is run by AuthoredFile.In through its attribute, apart from any World.
 * AddWorldRaids fills Quests with the bosses' quests, the weeks and the rewards. Both read the
 * same rows and count the first foe of a row as the boss.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Content.Tool;
using Content.World;

namespace Content.Tables;

// The world raid: a week for the same bosses, again and again.
public sealed partial class World
{
    private const int WorldRaidTurns = 20;

    /// <summary>
    /// Needs no instance, as it is called by reflection. Names carry their own ".json", since
    /// FileAttribute adds no extension; the results land under LocalMaps.
    /// </summary>
    [File("LocalMaps")]
    private static IEnumerable<(string Name, byte[] Bytes)> WorldBossPlaces() => Sheet.Read("WorldBosses").Rows.Select(static row =>
    {
        var (field, level) = (Fields.Of(row), row.Int("level"));
        int facing = field.Facing;
        // Property names become the keys of the JSON, so renaming one changes the file. The first
        // foe is e1, which the winning condition watches; the rest get half its level, cut to a
        // whole number: 45 gives 22.
        var places = new
        {
            party = field.Party.Select((cell, i) => new { name = $"p{i + 1}", x = cell.X, y = cell.Y, dir = facing }),
            enemy = Footing.For(Foe.Of(row), field).Select((foe, i) => new
            {
                name = $"e{i + 1}", iname = "UN_V2_" + foe.Id, side = 1, lv = i == 0 ? level : level / 2, x = foe.Cell.X, y = foe.Cell.Y, dir = facing + 2,
                ai = Sheet.Read("Monsters").Named(foe.Id, row, "id")["ai"], elem = Foe.ElementOf(foe.Id), gems = 10, abils = Placements.Abilities(foe.Id, level), search = 20,
                is_raid_boss = i == 0 ? 1 : 0,
            }),
            w_cond = new { withdraw = new[] { new { tag = "e1" } } },
            l_cond = new { actions = new[] { Goals.TurnsPassed(WorldRaidTurns) } },
        };
        return (SetOf(row["iname"]) + ".json", Encoding.UTF8.GetBytes(JsonSerializer.Serialize(places)));
    });

    private void AddWorldRaids()
    {
        var rows = Sheet.Read("WorldBosses").Rows;
        // The quests are only added as this loop draws them from the lazy query.
        foreach (var quest in rows.Select(row => AddBareQuest(row, QuestTypes.WorldRaid, $"Do what harm you can in {WorldRaidTurns} turns"))) (quest.notcon, quest.notitm, quest.hide) = (1, 1, 0);
        Quests.WorldRaidBoss = [.. rows.Select(static row => new JSON_WorldRaidBossParam
        {
            iname = row["iname"], name = row["name"], hp = row.Int("hp"), unit_id = "UN_V2_" + row.List("foes")[0], quest_id = row["iname"],
            detail_url = "raids/" + row["iname"], detail_title = row["name"],
        })];
        JSON_WorldRaidParam.BossInfo[] bosses = [.. rows.Select(row => new JSON_WorldRaidParam.BossInfo
        {
            boss_id = row["iname"], is_last_boss = row == rows[^1] ? 1 : 0, beat_reward_id = "WR_BEATEN", la_reward_id = "WR_LAST", dmg_reward_id = "WR_HIT", rank_reward_id = "WR_RANK",
        })];
        // All weeks share one array of bosses. The 168 hours are seven days, so a raid ends as the
        // next begins.
        Quests.WorldRaid = [.. Enumerable.Range(0, SeasonsOf(days: 7)).Select(week => new JSON_WorldRaidParam
        {
            iname = $"WR_{week + 1}", event_day = FirstMonday.AddDays(week * 7).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
            begin_time = "0:00", ch_end_time = "166:00", ch_perm_time = "166:00", end_time = "168:00", boss = bosses, desc_url = "raids/week", desc_title = "World raid",
        })];

        Quests.WorldRaidReward = Sheet.Records<JSON_WorldRaidRewardParam>("WorldRaidRewards");
        Quests.WorldRaidDamageLottery = Sheet.Records<JSON_WorldRaidDamageLotteryParam>("WorldRaidDrops");
        var ranks = Bands("WR_RANK_", Quests.WorldRaidReward.Select(static set => set.iname));
        var hits = Bands("WR_HIT_", Quests.WorldRaidDamageLottery.Select(static set => set.iname));
        Quests.WorldRaidRankingReward = [new() { iname = "WR_RANK", rewards = Array.ConvertAll(ranks, static band =>
            new JSON_WorldRaidRankingRewardParam.Reward { rank_begin = band.From, rank_end = band.To, reward_id = band.Set }) }];
        Quests.WorldRaidDamageReward = [new() { iname = "WR_HIT", rewards = Array.ConvertAll(hits, static band =>
            new JSON_WorldRaidDamageRewardParam.Reward { dmg_min = band.From, dmg_max = band.To, lottery_id = band.Set }) }];

        // Reads where bands start from the names of sets: WR_RANK_1, WR_RANK_2 and WR_RANK_11 give
        // 1–1, 2–10 and 11 upwards. Names must rise in the table and have no leading zeros, as the
        // set's name is rebuilt from the number.
        static (int From, int To, string Set)[] Bands(string stem, IEnumerable<string> sets)
        {
            int[] starts = [.. sets.Where(set => set.StartsWith(stem, StringComparison.Ordinal)).Select(set => int.Parse(set[stem.Length..]))];
            return [.. starts.Select((from, i) => (from, i + 1 < starts.Length ? starts[i + 1] - 1 : int.MaxValue, stem + from))];
        }
    }
}

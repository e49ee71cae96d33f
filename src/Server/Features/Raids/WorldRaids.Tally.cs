using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;
using Boss = VIDA.JSON_WorldRaidParam.BossInfo;
using Tally = Server.Players.Commons.Tally;

namespace Server.Features;

// Who has done how much, what the neighbours add hour by hour, and what it all pays.
internal static partial class WorldRaids
{
    private const int KeptBlows = 8, MostBlows = 1_000_000, DamageALevel = 30, SparedPercent = 10;

    /// <summary>A raid that is over pays by mail: for each boss that was beaten, and for the rank at each.</summary>
    [Owes("WORLD_RAID")]
    public static IEnumerable<Json_Gift> Close(Call call)
    {
        if (Array.Find(World.WorldRaid, raid => raid.iname == call.Player.WorldRaid.Now.Unpaid) is not { } over || call.Date < TimeOf(over).End) return [];
        var notes = call.Player.WorldRaid.Change();
        notes.Unpaid = "";
        if (!Dues.PaysPlace(call, over.iname)) return [];
        notes.IsNews = true;
        var tally = TallyOf(call, over);
        return over.boss.Where(boss => DamageTo(tally, boss).ContainsKey(call.Player.Id)).SelectMany(boss =>
        {
            int rank = RankOf(DamageTo(tally, boss), call.Player.Id);
            var band = World.WorldRaidRankingReward.First(table => table.iname == boss.rank_reward_id).rewards.FirstOrDefault(band => band.rank_begin <= rank && rank <= band.rank_end);
            return RewardsOf(band?.reward_id).Concat(RewardsOf(HealthOf(tally, boss) == 0 ? boss.beat_reward_id : null));
        }).Select(static reward => Store.GiftOf((RaidRewardType)reward.item_type, reward.item_iname, reward.item_num));
    }

    private static (DateTime Begin, DateTime End) TimeOf(JSON_WorldRaidParam raid)
    {
        var day = MasterDate.Parse(raid.event_day);
        return (day + Span(raid.begin_time), day + Span(raid.ch_end_time));
    }

    private static TimeSpan Span(string text) => new(int.Parse(text.Split(':')[0]), int.Parse(text.Split(':')[1]), 0);

    /// <summary>The raid whose bosses can be fought.</summary>
    private static JSON_WorldRaidParam? RaidAt(DateTime date) => Array.Find(World.WorldRaid, raid => TimeOf(raid) is var (begin, end) && begin <= date && date < end);

    private static (JSON_WorldRaidParam Raid, Tally Tally) Running(Call call)
    {
        Call.Check(RaidAt(call.Date) is not null, EErrCode.WorldRaid_OutOfPeriod);
        return Shown(call);
    }

    /// <summary>The week's raid, which can be looked at for a while after its end.</summary>
    private static (JSON_WorldRaidParam Raid, Tally Tally) Shown(Call call)
    {
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.WorldRaid), EErrCode.WorldRaid_OutOfPeriod);
        var raid = Call.Need(Array.FindLast(World.WorldRaid, raid => TimeOf(raid).Begin <= call.Date && call.Date < MasterDate.Parse(raid.event_day) + Span(raid.end_time)), EErrCode.WorldRaid_OutOfPeriod);
        return (raid, TallyOf(call, raid));
    }

    /// <summary>For the town: whether the last boss has come out, and how it fares.</summary>
    public static HomeWindow.WorldRaidLastBossStatus LastBossStatus(Call call)
    {
        if (RaidAt(call.Date) is not { } raid || !Rivals.HasUnlocked(call.Player, UnlockTargets.WorldRaid)) return HomeWindow.WorldRaidLastBossStatus.None;
        var tally = TallyOf(call, raid);
        var last = raid.boss.First(static boss => boss.is_last_boss != 0);
        return HealthOf(tally, last) == 0 ? HomeWindow.WorldRaidLastBossStatus.Dead : IsOut(raid, tally, last) ? HomeWindow.WorldRaidLastBossStatus.Alive : HomeWindow.WorldRaidLastBossStatus.None;
    }

    // One neighbour strikes each hour. They leave the end of the last boss to players.
    private static Tally TallyOf(Call call, JSON_WorldRaidParam raid)
    {
        if (call.Commons.WorldRaids.Find(raid.iname) is null) call.Commons.WorldRaids.Add(new Tally { Raid = raid.iname });
        var (tally, (begin, end)) = (call.Commons.WorldRaids.Change(raid.iname)!, TimeOf(raid));
        PlayerState[] neighbours = [.. call.Locals];
        for (; tally.Hours < ((call.Date < end ? call.Date : end) - begin).TotalHours && neighbours.Length > 0; tally.Hours++)
        {
            if (Array.Find(raid.boss, boss => HealthOf(tally, boss) > 0) is not { } boss) continue;
            var neighbour = neighbours[tally.Hours * 7 % neighbours.Length];
            long spared = boss.is_last_boss != 0 ? MostOf(boss) * SparedPercent / 100 : 0;
            Strike(tally, boss, neighbour, Math.Min(neighbour.Data.Now.lv * DamageALevel + tally.Hours * 37 % 200, HealthOf(tally, boss) - spared));
        }
        return tally;
    }

    private static Dictionary<long, long> DamageTo(Tally tally, Boss boss) => tally.Damage.GetValueOrDefault(boss.boss_id) ?? [];

    private static long MostOf(Boss boss) => Raids.Strengthened(RecordOf(boss).hp, boss.eb_buff_id, 1, 1);

    private static long HealthOf(Tally tally, Boss boss) => MostOf(boss) - DamageTo(tally, boss).Values.Sum();

    private static bool IsOut(JSON_WorldRaidParam raid, Tally tally, Boss boss) =>
        boss.is_last_boss == 0 || Array.TrueForAll(raid.boss, other => other.is_last_boss != 0 || HealthOf(tally, other) == 0);

    private static int RankOf(Dictionary<long, long> damage, long player) => damage.TryGetValue(player, out long own) ? 1 + damage.Values.Count(other => other > own) : 0;

    private static long Strike(Tally tally, Boss boss, PlayerState player, long damage)
    {
        if ((damage = Math.Min(damage, HealthOf(tally, boss))) <= 0) return 0;
        var all = tally.Damage[boss.boss_id] = DamageTo(tally, boss);
        all[player.Id] = all.GetValueOrDefault(player.Id) + damage;
        var blow = new JSON_WorldRaidLogData { log_id = (tally.Blows.FirstOrDefault()?.log_id ?? FirstBlow(tally)) + 1, boss_iname = boss.boss_id, player_name = player.Data.Now.name, damage = damage };
        tally.Blows = [blow, .. tally.Blows.Take(KeptBlows - 1)];
        return damage;
    }

    // Games remember the newest blow that they have shown, so the numbers go on from raid to raid.
    private static int FirstBlow(Tally tally) => Array.FindIndex(World.WorldRaid, raid => raid.iname == tally.Raid) * MostBlows;

    private static IEnumerable<JSON_WorldRaidBattleRewardData> RewardsOf(string? set) => (Array.Find(World.WorldRaidReward, table => table.iname == set)?.rewards ?? [])
        .Select(static reward => new JSON_WorldRaidBattleRewardData { item_type = reward.item_type, item_iname = reward.item_iname, item_num = reward.item_num });

    // Each of the hardest hits knocks something off.
    private static IEnumerable<JSON_WorldRaidBattleRewardData> Drops(Boss boss, int[] hits) => hits.OrderDescending().Take(Tables.World.Master.Fix[0].wr_dmg_drop_max)
        .Select(hit => World.WorldRaidDamageReward.First(table => table.iname == boss.dmg_reward_id).rewards.FirstOrDefault(band => band.dmg_min <= hit && hit <= band.dmg_max))
        .SelectMany(static band => World.WorldRaidDamageLottery.Where(lottery => lottery.iname == band?.lottery_id))
        .Select(static lottery => Call.Draw(lottery.rewards, static lot => lot.weight))
        .Select(static lot => new JSON_WorldRaidBattleRewardData { item_type = lot.item_type, item_iname = lot.item_iname, item_num = lot.item_num });

    private static JSON_WorldRaidBattleRewardData[] Give(Call call, IEnumerable<JSON_WorldRaidBattleRewardData> rewards)
    {
        JSON_WorldRaidBattleRewardData[] given = [.. rewards];
        foreach (var reward in given) Guilds.Pay(call, reward.item_type, reward.item_iname, reward.item_num);
        return given;
    }
}

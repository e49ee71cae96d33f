using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;
using Boss = VIDA.JSON_WorldRaidParam.BossInfo;

namespace Server.Features;

/// <summary>Bosses whose health all players share. Each unit fights each of them once a day.</summary>
internal static partial class WorldRaids
{
    private const int Listed = 10, BlowsToldAgain = 4;

    private static Json_QuestList World => Tables.World.Quests;

    [Answers("worldraid")]
    public static object Enter(Call call)
    {
        var (raid, tally) = Shown(call);
        return new ReqWorldRaid.Response
        {
            bosses = Array.ConvertAll(raid.boss, boss => new JSON_WorldRaidBossChallengedData
            {
                boss_iname = boss.boss_id, current_hp = HealthOf(tally, boss), challenged = DamageTo(tally, boss).ContainsKey(call.Player.Id) ? 1 : 0,
            }),
            total_challenge = tally.Damage.Values.SelectMany(static players => players.Keys).Distinct().Count(),
            logs = [.. tally.Blows.TakeWhile((blow, i) => i < BlowsToldAgain || blow.log_id > call.Number("last_log_id")).Reverse()], refresh_wait_sec = 5, auto_refresh_wait_sec = 60,
        };
    }

    [Answers("worldraid/boss")]
    public static object Look(Call call)
    {
        var (raid, tally) = Shown(call);
        var boss = BossOf(raid, call.Text("boss_iname"));
        return new ReqWorldRaidBoss.Response { boss = new() { boss_iname = boss.boss_id, current_hp = HealthOf(tally, boss), selected_units = FoughtToday(call, boss) } };
    }

    [Answers("worldraid/ranking")]
    public static object Ranking(Call call)
    {
        var (raid, tally) = Shown(call);
        var damage = DamageTo(tally, BossOf(raid, call.Text("boss_iname")));
        var best = damage.OrderByDescending(static one => one.Value).Skip(((int)Math.Max(call.Number("page"), 1) - 1) * Listed).Take(Listed).Select(one => call.FindPlayer(one.Key)).OfType<PlayerState>();
        return new ReqWorldRaidRanking.Response { worldraid_ranking = [.. best.Select(Line)], my_info = Line(call.Player), total_page = Math.Max((damage.Count + Listed - 1) / Listed, 1) };

        JSON_WorldRaidRankingData Line(PlayerState player)
        {
            var leader = Rivals.PartyOf(player, PlayerPartyTypes.Normal).FirstOrDefault() ?? player.Units.All.First();
            return new()
            {
                rank = RankOf(damage, player.Id), score = damage.GetValueOrDefault(player.Id), name = player.Data.Now.name, lv = player.Data.Now.lv,
                unit = new() { iname = leader.iname, cur_skin = Array.Find(leader.jobs ?? [], job => job.iid == leader.select?.job)?.cur_skin ?? "" },
                guild = Guilds.ViewOf(call, player)!, selected_award = player.Data.Now.selected_award,
            };
        }
    }

    /// <summary>Pays for a raid that ended since the last sign-in, and says whether there is anything new in the letterbox.</summary>
    [Answers("worldraid/reward")]
    public static object Settle(Call call)
    {
        Dues.Pay(call);
        var notes = call.Player.WorldRaid.Change();
        bool isNews = notes.IsNews;
        notes.IsNews = false;
        return new ReqWorldRaidReward.Response { status = isNews ? ReqWorldRaidReward.RewardStatus.Granted : ReqWorldRaidReward.RewardStatus.None };
    }

    [Answers("worldraid/btl/req")]
    public static object Start(Call call)
    {
        var (raid, tally) = Running(call);
        var boss = BossOf(raid, call.Text("boss_iname"));
        Call.Check(HealthOf(tally, boss) > 0, EErrCode.WorldRaid_AlreadyBeat);
        Call.Check(IsOut(raid, tally, boss), EErrCode.WorldRaid_NotAppearLastBoss);
        var crew = Array.ConvertAll(call.Player.Parties.Find(PartyData.GetStringFromPartyType(PlayerPartyTypes.WorldRaid))?.units ?? [], id => call.Player.Units.Find(id));
        string[] names = [.. crew.OfType<Json_Unit>().Select(static unit => unit.iname)];
        Call.Check(names.Length > 0, EErrCode.WorldRaid_IncorrectParam);
        Call.Check(!names.Intersect(FoughtToday(call, boss)).Any(), EErrCode.WorldRaid_AlreadyUsedUnit);
        string[] fought = [.. FoughtToday(call, boss), .. names];
        var notes = call.Player.WorldRaid.Change();
        if (notes.Day != call.Today) (notes.Day, notes.Fought) = (call.Today, []);
        notes.Fought[boss.boss_id] = fought;

        var (battle, player) = (call.Player.Battle.Change(), call.Player.Data.Change());
        (player.btlid, player.btltype) = (battle.btlid = call.Player.NextId(), QuestParam.NameOf(QuestTypes.WorldRaid));
        battle.btlinfo = new Json_BtlInfo
        {
            qid = RecordOf(boss).quest_id, units = Array.ConvertAll(crew, static unit => new Json_BtlUnit { iid = (int)(unit?.iid ?? 0) }), drops = [],
            seed = Battles.DrawSeed(call), key = RandomNumberGenerator.GetHexString(16, true), start_at = call.Now,
            worldraid = new() { worldraid_iname = raid.iname, boss_iname = boss.boss_id, current_hp = HealthOf(tally, boss) },
        };
        return battle;
    }

    [Answers("worldraid/btl/resume")]
    public static object Resume(Call call)
    {
        var met = Call.Need(call.Player.Battle.Now.btlinfo?.worldraid, EErrCode.NoBtlInfo);
        return Battles.Resume(call, counts: RaidAt(call.Date)?.iname == met.worldraid_iname);
    }

    /// <summary>Damage counts against what others have left meanwhile. After the raid's end the battle is only closed.</summary>
    [Answers("worldraid/btl/end")]
    public static object End(Call call)
    {
        var (battle, told) = (call.Player.Battle.Now, call.Read<EndRequest>());
        var met = Call.Need(battle.btlid == call.Number("btlid") ? battle.btlinfo?.worldraid : null, EErrCode.WorldRaid_AlreadyBtlEnd);
        Battles.Close(call);
        Battles.UseUp(call, told.btlendparam?.inputs);
        var answer = new ReqWorldRaidBtlEnd.Response { boss_info = new() { boss_iname = met.boss_iname, current_hp = met.current_hp }, reward = new() { drop_lottery = [], last_attack = [] } };
        if (RaidAt(call.Date)?.iname != met.worldraid_iname || told.status is "retire" or "cancel" || told.boss_info is null) return answer;

        var (raid, tally) = Running(call);
        var boss = BossOf(raid, met.boss_iname);
        long done = met.current_hp - told.boss_info.current_hp, dealt = Strike(tally, boss, call.Player, Math.Min(done, met.current_hp));
        if (dealt > 0)
        {
            Dues.Pay(call);
            call.Player.WorldRaid.Change().Unpaid = raid.iname;
        }
        answer.boss_info.current_hp = HealthOf(tally, boss);
        answer.total_damage = DamageTo(tally, boss).GetValueOrDefault(call.Player.Id) + Math.Max(done - dealt, 0); // beside the battle's own, which the result shows to the full
        if (told.boss_info.current_hp < met.current_hp) answer.reward.drop_lottery = Give(call, Drops(boss, told.btlendparam?.damages ?? []));
        if (dealt > 0 && answer.boss_info.current_hp == 0) answer.reward.last_attack = Give(call, RewardsOf(boss.la_reward_id));
        return answer;
    }

    private static string[] FoughtToday(Call call, Boss boss) =>
        call.Player.WorldRaid.Now is var notes && notes.Day == call.Today ? notes.Fought.GetValueOrDefault(boss.boss_id) ?? [] : [];

    private static Boss BossOf(JSON_WorldRaidParam raid, string iname) => Call.Need(Array.Find(raid.boss, boss => boss.boss_id == iname), EErrCode.WorldRaid_NotFound);

    private static JSON_WorldRaidBossParam RecordOf(Boss boss) => World.WorldRaidBoss.First(record => record.iname == boss.boss_id);

    private sealed record EndRequest(string status, Outcome btlendparam, Left? boss_info = null);

    private sealed record Outcome(int[] damages, Battles.UsedItem[]? inputs = null);

    private sealed record Left(long current_hp);
}

using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Notes = Server.Players.PlayerState.HuntNotes;

namespace Server.Features;

// The bosses themselves, and the battles against them.
internal static partial class Raids
{
    [Answers("raidboss/btl/req")]
    public static object Start(Call call)
    {
        var notes = Own(call);
        CheckIsOpen(call);
        var boss = AskedBoss(call, notes);
        bool helps = boss.Owner != call.Player.Id;
        Call.Check(!IsDown(boss), EErrCode.Raid_AlreadyBeat);
        if (IsOver(call, boss))
        {
            Call.Check(!helps, EErrCode.Raid_CanNotRescueTimeOver);
            return new Json_Battle { is_timeover = 1 };
        }
        if (helps) CheckMayHelp(call, notes, boss);
        long[] crew = Array.ConvertAll(call.Player.Parties.Find(PartyData.GetStringFromPartyType(PlayerPartyTypes.Raid))?.units ?? [], id => call.Player.Units.Find(id) is null ? 0 : id);
        Call.Check(Array.Exists(crew, static id => id != 0), EErrCode.Raid_IncorrectBtlparam);
        Call.Check(notes.Tries > 0 || (helps && notes.Rescue != boss.Id), EErrCode.Raid_CanNotSubBp); // whoever only begins to help may do so without
        notes.Tries = Math.Max(notes.Tries - 1, 0);
        notes.Fighting = boss.Id;
        if (helps) (notes.Rescue, notes.RescueAt) = (boss.Id, call.Now);

        var battle = Battles.Begin(call, Tables.World.Find<JSON_QuestParam>(RecordOf(boss).quest_iname)!, crew);
        (battle.btlinfo!.boss_id, battle.btlinfo.round, battle.btlinfo.boss_info) = (boss.Boss, boss.Round, StateOf(call, boss));
        battle.rescue_member_relation = helps ? (int)RelationOf(call, call.As(boss.Owner).Player) : 0;
        return battle;
    }

    [Answers("raidboss/btl/resume")]
    public static object Resume(Call call) => Battles.Resume(call, counts: Fought(call) is not null);

    /// <summary>A blow counts as long as the boss has not been settled, even if its time ran out during the battle.</summary>
    [Answers("raidboss/btl/end")]
    public static object End(Call call)
    {
        var (battle, told, notes) = (call.Player.Battle.Now, call.Read<EndRequest>(), call.Player.Hunt.Change());
        var met = Call.Need(battle.btlid == call.Number("btlid") ? battle.btlinfo?.boss_info : null, EErrCode.QuestEnd);
        Battles.Close(call);
        var boss = Fought(call);
        notes.Fighting = 0;
        var answer = new ReqRaidBtlEnd.Response { damage_ratio_reward_ids = [], damage_amount_reward_ids = [] };
        if (boss is null)
        {
            answer.is_timeover = 1;
            return answer;
        }
        Battles.UseUp(call, told.btlendparam?.inputs);
        int damage = told.boss_info.boss_id == met.boss_id ? (int)Math.Clamp((long)met.current_hp - told.boss_info.current_hp, 0, 2L * MostHealth(boss)) : 0;
        var (ratio, amount) = Steps(boss, call.Player.Id);
        if (damage > 0)
        {
            Strike(boss, call.Player.Id, damage, call.Now);
            var drops = Array.Find(World.RaidBattleReward, table => table.id == RecordOf(boss).battle_reward_id)?.rewards ?? [];
            if (drops.Length > 0) answer.raid_battle_reward = Give(call, [Call.Draw(drops, static drop => drop.weight).reward_id]);
        }
        var (ratioNow, amountNow) = Steps(boss, call.Player.Id);
        (answer.damage_ratio_reward_ids, answer.damage_amount_reward_ids) = (ratioNow[ratio.Length..], amountNow[amount.Length..]);
        answer.total_damage = boss.Shares.GetValueOrDefault(call.Player.Id)?.Damage ?? 0;
        return answer;
    }

    /// <summary>The boss that the open battle is against, unless it has been settled or its season is over.</summary>
    private static RaidBoss? Fought(Call call)
    {
        var notes = call.Player.Hunt.Now;
        var boss = notes.Fighting == notes.Own || notes.Fighting == notes.Rescue ? BossAt(call, notes.Fighting) : null;
        return boss is not null && SeasonAt(call)?.id == RecordOf(boss).period_id ? boss : null;
    }

    private static JSON_RaidBossParam RecordOf(RaidBoss boss) => World.RaidBoss.First(record => record.id == boss.Boss);

    private static int MostHealth(RaidBoss boss)
    {
        var record = RecordOf(boss);
        return boss.Round <= 1 ? record.hp : (int)Strengthened(record.hp, record.buff_id, boss.Round, World.RaidPeriod.First(season => season.id == record.period_id).round_buff_max);
    }

    /// <summary>A boss's health under its buff, reckoned as its battles do.</summary>
    public static long Strengthened(long health, string buffId, int rank, int highest)
    {
        var buff = new BuffEffectParam();
        return buff.Deserialize(Tables.World.Find<JSON_BuffEffectParam>(buffId)) ? buff.CalcMaxHP(health, rank, highest) : health;
    }

    private static bool IsDown(RaidBoss boss) => boss.Lost() >= MostHealth(boss);

    private static long EndOf(RaidBoss boss) => boss.At + (long)RaidManager.GetTimeSpan(RecordOf(boss).time_limit).TotalSeconds;

    private static bool IsOver(Call call, RaidBoss boss) => EndOf(boss) < call.Now;

    /// <summary>A boss with what everybody has done to it until now; null if there is none of that id.</summary>
    private static RaidBoss? BossAt(Call call, long id)
    {
        if (id == 0 || call.Commons.RaidBosses.Change(id) is not { } boss) return null;
        foreach (var (i, helper) in boss.Coming.Index())
        {
            long at = boss.CalledAt + (i + 1) * Minute * MinutesBetweenHelpers;
            if (at <= Math.Min(call.Now, EndOf(boss)) && !boss.Shares.ContainsKey(helper) && !IsDown(boss)) Strike(boss, helper, call.As(helper).Player.Data.Now.lv * DamagePerLevel, at);
        }
        return boss;
    }

    private static void Strike(RaidBoss boss, long player, int damage, long at)
    {
        if (!boss.Shares.TryGetValue(player, out var share)) boss.Shares.Add(player, share = new());
        (share.Damage, share.At) = (share.Damage + damage, at);
    }

    /// <summary>The player's own boss is named by nobody or by themselves.</summary>
    private static bool IsOwn(Call call) => call.Text("uid") is var uid && (uid.Length == 0 || uid == call.Player.Data.Now.fuid);

    /// <summary>The boss that a request names by its owner, its record and its round: of several the latest.</summary>
    private static RaidBoss AskedBoss(Call call, Notes notes)
    {
        var (id, round) = (call.Number("boss_id"), call.Number("round"));
        if (IsOwn(call)) return Call.Need(BossAt(call, notes.Own) is { } own && (own.Boss, own.Round) == (id, round) ? own : null, EErrCode.Raid_NotRaidbossCurrent);
        if (BossAt(call, notes.Rescue) is { } helped && (helped.Boss, helped.Round) == (id, round) && call.FindPlayer(call.Text("uid"))?.Id == helped.Owner) return helped;
        long owner = Call.Need(call.FindPlayer(call.Text("uid")), EErrCode.Raid_NotFound).Id;
        var found = call.Commons.RaidBosses.All.Where(boss => boss.Owner == owner && (boss.Boss, boss.Round) == (id, round) && boss.CalledAt > 0).MaxBy(static boss => boss.At);
        return Call.Need(BossAt(call, found?.Id ?? 0), EErrCode.Raid_NotFound);
    }

    private static JSON_RaidBossInfo StateOf(Call call, RaidBoss boss) => new()
    {
        no = boss.Stage, boss_id = boss.Boss, round = boss.Round, current_hp = Math.Max(MostHealth(boss) - boss.Lost(), 0), start_time = boss.At,
        is_reward = IsDown(boss) && (boss.Owner == call.Player.Id || boss.Shares.ContainsKey(call.Player.Id)) ? 1 : 0, is_timeover = !IsDown(boss) && IsOver(call, boss) ? 1 : 0,
    };

    private static JSON_RaidBossData? Describe(Call call, RaidBoss? boss)
    {
        if (boss is null) return null;
        var asOwner = call.As(boss.Owner);
        var owner = asOwner.Player.Data.Now;
        var helpers = boss.Shares.Where(share => share.Key != boss.Owner).Select(share => (share.Value.At, call.As(share.Key).Player));
        if (boss.Id == call.Player.Hunt.Now.Rescue && !boss.Shares.ContainsKey(call.Player.Id)) helpers = helpers.Prepend((call.Player.Hunt.Now.RescueAt, call.Player)); // hasn't hit it yet
        return new JSON_RaidBossData
        {
            uid = owner.fuid, name = owner.name, area_id = boss.Area, boss_info = StateOf(call, boss),
            sos_status = (int)(boss.CalledAt > 0 ? RaidSOSStatus.Done : IsDown(boss) || IsOver(call, boss) ? RaidSOSStatus.Invalid : RaidSOSStatus.Valid),
            sos_member = [.. helpers.Select(helper => new JSON_RaidSOSMember
            {
                fuid = helper.Player.Data.Now.fuid, name = helper.Player.Data.Now.name, lv = helper.Player.Data.Now.lv, unit = Supports.UnitOf(helper.Player),
                member_type = (int)RelationOf(asOwner, helper.Player), last_battle_time = helper.At,
            })],
        };
    }

    /// <summary>One that was beaten and paid for, for who looks back.</summary>
    private static JSON_RaidBossData Trophy(Call call, Notes notes) => new()
    {
        uid = call.Player.Data.Now.fuid, name = call.Player.Data.Now.name, area_id = AreaOf(notes).id, sos_member = [],
        boss_info = new() { boss_id = (int)call.Number("boss_id"), round = notes.Round, no = notes.Fallen.First(fallen => fallen.Value == call.Number("boss_id")).Key },
    };

    private sealed record EndRequest(JSON_RaidBossInfo boss_info, Outcome? btlendparam);

    private sealed record Outcome(Battles.UsedItem[]? inputs = null);
}

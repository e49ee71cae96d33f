using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A season of bosses that a guild wears down together, lap after lap.</summary>
internal static partial class GuildRaids
{
    private const int RefreshWait = 5, PageSize = 20, MostGifts = 100, DamagePerLevel = 40, NeighbourFights = 45 * 60;

    private static Json_QuestList World => Tables.World.Quests;

    /// <summary>The season that runs or whose results can still be seen, or null.</summary>
    public static JSON_GuildRaidPeriodParam? PeriodAt(long time) =>
        Array.Find(World.GuildRaidPeriod, period => Guilds.SeasonTime(period.begin_at) <= time && time <= Guilds.SeasonTime(period.reward_end_at));

    /// <summary>Whether a member has fought in earnest today.</summary>
    public static bool HasFought(Call call, PlayerState member) => member.InRaid.Now is { Attempts: > 0 } notes && notes.Day == call.Today;

    /// <summary>Energy that is spent on quests earns further attempts.</summary>
    public static void NoteEnergy(Call call, int amount)
    {
        if (Guilds.Of(call, call.Player) is null || PeriodAt(call.Now) is not { } period || !IsRaidDay(period, call.Now)) return;
        var notes = Today(call);
        int before = EarnedBy(period, notes);
        notes.Energy += amount;
        notes.Earned += EarnedBy(period, notes) - before;
    }

    /// <summary>How many attempts were earned since the player was last told.</summary>
    public static int TellEarned(PlayerState player)
    {
        int earned = player.InRaid.Now.Earned;
        if (earned > 0) player.InRaid.Change().Earned = 0;
        return earned;
    }

    [Answers("guildraid")]
    public static object Look(Call call)
    {
        var (raid, period, notes) = (Own(call), Period(call), Today(call));
        var boss = BossOf(raid);
        var seen = new JSON_GuildRaidPrev { round = BossById(notes.SeenBoss)?.period_id == period.id ? notes.SeenRound : 0, boss_id = notes.SeenBoss };
        (notes.SeenRound, notes.SeenBoss) = (raid.Round, boss.id);
        int free = Math.Max(period.default_bp - notes.Attempts, 0);
        return new ReqGuildRaid.Response
        {
            facilities = Guilds.Buildings(call, Guilds.Own(call)), prev = seen, boss_info = StateOf(raid, boss, raid.Round),
            current = new() { period_id = period.id, round = raid.Round, is_finish = IsFinished(raid) ? 1 : 0 },
            bp = new() { defbp = free, pt = AttemptsLeft(period, notes) - free, max = period.default_bp + period.bp, ap = notes.Energy },
            refresh_wait_sec = RefreshWait, receive_mail_count = call.Player.RaidGifts.All.Count(), selected_units = [.. notes.Tired],
            forced_deck = DeckOf(call.Player, notes.Carried), battle_log = Log(call, raid).FirstOrDefault()!,
            ranking = Totals(Counted(raid)).FindIndex(total => total.Player == call.Player.Id) + 1,
        };
    }

    [Answers("guildraid/info")]
    public static object LookAtBoss(Call call)
    {
        var (raid, boss) = (Own(call), AskedBoss(call));
        var fighting = Guilds.MembersOf(call, Guilds.Own(call)).Select(member => (Member: member, Since: AtBossSince(call, raid, boss, member))).Where(static line => line.Since > 0);
        return new ReqGuildRaidInfo.Response
        {
            boss_info = StateOf(raid, boss, (int)call.Number("round")),
            players_challenging = [.. fighting.Select(static line => new JSON_GuildRaidChallengingPlayer
            {
                name = line.Member.Data.Now.name, unit = Guilds.LeaderOf(line.Member).iname, lv = line.Member.Data.Now.lv, role_id = line.Member.Membership.Now.role_id,
                selected_award = line.Member.Data.Now.selected_award ?? "", challenge_time = (int)line.Since,
            })],
        };
    }

    /// <summary>When a member set out against a boss, or 0. Neighbours take their time for the blow that counts at the hour of their visit.</summary>
    private static long AtBossSince(Call call, GuildRaid raid, JSON_GuildRaidBossParam boss, PlayerState member)
    {
        if (!Neighbours.Has(member))
            return member.Battle.Now.btlinfo is { battle_type: (int)GuildRaidBattleType.Main } battle && battle.boss_id == boss.id ? battle.start_at : 0;
        if (IsFinished(raid) || BossOf(raid).id != boss.id || !IsOpen(Period(call), call.Now)) return 0;
        long blow = Guilds.VisitOf(member.Id, call.Today) is var today && today > call.Now ? today : Guilds.VisitOf(member.Id, call.Today + 1);
        return blow - call.Now <= NeighbourFights && IsOpen(Period(call), blow) ? blow - NeighbourFights : 0;
    }

    [Answers("guildraid/mail")]
    public static object Gifts(Call call)
    {
        Own(call);
        return new ReqGuildRaidMail.Response { mails = GiftsOf(call) };
    }

    [Answers("guildraid/mail/read")]
    public static object TakeGifts(Call call)
    {
        Guilds.Own(call);
        List<JSON_GuildRaidMailListItem> taken = [];
        foreach (int id in call.Read<GiftRequest>().mailids)
        {
            taken.Add(Call.Need(call.Player.RaidGifts.Find(id), EErrCode.GuildRaid_AlreadyMailReceived));
            call.Player.RaidGifts.Remove(id);
            foreach (var reward in RewardSet(taken[^1].reward_id)) Guilds.Pay(call, reward.item_type, reward.item_iname, reward.item_num);
        }
        return new ReqGuildRaidMailRead.Response { mails = GiftsOf(call), processed = [.. taken], gift_mailids = [] };
    }

    /// <summary>The game never asks for a second page, so all of them lie on the first.</summary>
    private static JSON_GuildRaidMail GiftsOf(Call call) => new() { list = [.. call.Player.RaidGifts.All], option = new() { totalPage = 1 } };

    private static JSON_GuildRaidReward[] RewardSet(string? id) => Array.Find(World.GuildRaidReward, set => set.id == id)?.rewards ?? [];

    private static JSON_GuildRaidPeriodParam Period(Call call) => Call.Need(PeriodAt(call.Now), EErrCode.GuildRaid_OutOfPeriod);

    private static JSON_GuildRaidPeriodParam PeriodOf(int id) => World.GuildRaidPeriod.First(period => period.id == id);

    private static JSON_GuildRaidBossParam? BossById(long id) => Array.Find(World.GuildRaidBoss, boss => boss.id == id);

    private static JSON_GuildRaidBossParam BossOf(GuildRaid raid) => World.GuildRaidBoss.First(boss => boss.period_id == raid.Period && boss.area_no == raid.Area);

    private static JSON_GuildRaidBossParam AskedBoss(Call call) =>
        Call.Need(BossById(call.Number("boss_id")) is { } boss && boss.period_id == Period(call).id ? boss : null, EErrCode.GuildRaid_CanNotChallengeByThereIsNoBoss);

    private static bool IsFinished(GuildRaid raid) => raid.Round > PeriodOf(raid.Period).round_max;

    /// <summary>The first effect of a boss's buff is the percentage of health that it gains over the laps.</summary>
    private static int MaxHp(JSON_GuildRaidBossParam boss, int round) => round > 1 && Tables.World.Find<JSON_BuffEffectParam>(boss.buff_id) is { } buff
        ? boss.hp + boss.hp * GuildRaidBossParam.GetRankValue(round, PeriodOf(boss.period_id).round_buff_max, buff.vini1, buff.vmax1) / 100 : boss.hp;

    private static JSON_GuildRaidBossInfo StateOf(GuildRaid raid, JSON_GuildRaidBossParam boss, int round) => new()
    {
        boss_id = boss.id,
        current_hp = (round, boss.area_no).CompareTo((raid.Round, raid.Area)) switch { < 0 => 0, 0 => MaxHp(boss, round) - raid.Damage, _ => MaxHp(boss, round) },
    };

    /// <summary>Whether the bosses can be fought: some seasons have hours for it.</summary>
    private static bool IsOpen(JSON_GuildRaidPeriodParam period, long time) => IsRaidDay(period, time) && (period.schedule is not { Length: > 0 } hours ||
        Array.Exists(hours, slot => new GuildRaidPeriodTime(slot.begin_time, slot.open_time).Holds(TimeManager.FromUnixTime(time))));

    /// <summary>Not a day of rest, nor one after the season.</summary>
    private static bool IsRaidDay(JSON_GuildRaidPeriodParam period, long time) => time <= Guilds.SeasonTime(period.end_at) &&
        Array.Find(World.GuildRaidCoolDays, days => days.period_id == period.id)?.schedule.Any(day => MasterDate.Parse(day).Date == TimeManager.FromUnixTime(time).Date) != true;

    /// <summary>Some seasons set no limit.</summary>
    private static int EarnedBy(JSON_GuildRaidPeriodParam period, PlayerState.RaidNotes notes) =>
        period.heal_ap == 0 ? 0 : Math.Min(notes.Energy / period.heal_ap, period.bp == 0 ? int.MaxValue : period.bp);

    private static int AttemptsLeft(JSON_GuildRaidPeriodParam period, PlayerState.RaidNotes notes) =>
        Math.Max(period.default_bp + EarnedBy(period, notes) - notes.Attempts, 0);

    private static PlayerState.RaidNotes Today(Call call)
    {
        var notes = call.Player.InRaid.Change();
        if (notes.Day != call.Today) (notes.Day, notes.Attempts, notes.Energy, notes.Tired, notes.Carried) = (call.Today, 0, 0, [], []);
        return notes;
    }

    private static JSON_GuildRaidDeck DeckOf(PlayerState player, IEnumerable<long> units) => new() { units = [.. units.Select(id => player.Units.Find(id) ?? new Json_Unit())] };

    /// <summary>For reading only.</summary>
    private static GuildRaid Own(Call call) => CaughtUp(call, Guilds.Own(call), Period(call));

    private static GuildRaid Change(Call call) => call.Commons.GuildRaids.Change(GuildRaid.KeyOf(Guilds.Own(call).Id, Own(call).Period))!;

    /// <summary>
    /// Each neighbour has struck once a day, at the hour of their visit. A season's raid is long, and a ranking looks at those of all
    /// guilds, so it is stored only when somebody has struck.
    /// </summary>
    private static GuildRaid CaughtUp(Call call, Guild guild, JSON_GuildRaidPeriodParam period)
    {
        long begin = Guilds.SeasonTime(period.begin_at), until = Math.Min(call.Now, Guilds.SeasonTime(period.end_at));
        string key = GuildRaid.KeyOf(guild.Id, period.id);
        var raid = call.Commons.GuildRaids.Find(key) ?? Begin(call, new GuildRaid { Guild = guild.Id, Period = period.id, At = begin });
        if (raid.At > Math.Max(begin, until)) call.Commons.GuildRaids.Change(key)!.At = until; // the clock was ahead
        long first = (TimeManager.FromUnixTime(raid.At) - DateTime.UnixEpoch).Days;
        var visits = (from neighbour in Guilds.MembersOf(call, guild).Where(Neighbours.Has)
                      from day in Enumerable.Range((int)first, (int)Math.Max(call.Today - first + 1, 0))
                      let at = Guilds.VisitOf(neighbour.Id, day)
                      where at > raid.At && at <= until && at >= neighbour.Membership.Now.joined_at && IsOpen(period, at)
                      orderby at
                      select (neighbour, at)).ToList();
        if (visits.Count == 0) return raid;
        call.Commons.GuildRaids.Change(key);
        foreach (var (neighbour, at) in visits.TakeWhile(_ => !IsFinished(raid)))
        {
            int damage = neighbour.Data.Now.lv * DamagePerLevel * (80 + (int)(at / 60 % 41)) / 100;
            Strike(call, raid, new() { Player = neighbour.Id, At = at, Boss = BossOf(raid).id, Round = raid.Round, Damage = damage, Strength = -1 });
        }
        raid.At = until;
        return raid;
    }

    /// <summary>Only this season and the last are kept. Whoever hasn't come back since an older one is paid before it goes.</summary>
    private static GuildRaid Begin(Call call, GuildRaid raid)
    {
        var gone = call.Commons.GuildRaids.All.Where(old => old.Period < raid.Period - 1).ToList();
        foreach (long id in gone.SelectMany(Counted).Select(static blow => blow.Player).Distinct().ToList())
            if (call.FindPlayer(id) is { } fighter && !Neighbours.Has(fighter)) Dues.Pay(call.As(id));
        foreach (var old in gone) call.Commons.GuildRaids.Remove(GuildRaid.KeyOf(old.Guild, old.Period));
        return call.Commons.GuildRaids.Add(raid);
    }

    /// <summary>The guild's talk tells only what happened within a day; whoever was away longer finds the rest in the log.</summary>
    internal static bool IsNews(Call call, long at) => at > call.Now - 24 * 60 * 60;

    /// <summary>A blow at a boss that somebody else has finished meanwhile still scores.</summary>
    private static void Strike(Call call, GuildRaid raid, GuildRaid.Blow blow)
    {
        var boss = BossById(blow.Boss)!;
        int scale = Array.Find(World.GuildRaidScore, table => table.id == boss.score_id)?.score.FirstOrDefault(line => line.roud == blow.Round)?.scale ?? 100;
        (blow.Report, blow.Score) = ((int)call.Commons.NextId(), (long)blow.Damage * scale / 100);
        raid.Blows.Add(blow);
        if (blow.IsMock || (blow.Round, boss.area_no) != (raid.Round, raid.Area) || (raid.Damage += blow.Damage) < MaxHp(boss, raid.Round)) return;
        blow.IsLast = true;
        if (IsNews(call, blow.At)) Chat.Announce(call, call.Commons.Guilds.Find(raid.Guild)!, Telling.Of("sys.TOLD_BOSS_DOWN", call.As(blow.Player).Player.Data.Now.name, new Telling.Word(boss.name)));
        Reward(call, raid, boss, blow);
        bool isLapDone = raid.Area == World.GuildRaidBoss.Count(other => other.period_id == raid.Period);
        (raid.Round, raid.Area, raid.Damage) = isLapDone ? (raid.Round + 1, 1, 0) : (raid.Round, raid.Area + 1, 0);
    }

    /// <summary>Everybody who was in the guild when the boss fell gets something, and those who fought it more.</summary>
    private static void Reward(Call call, GuildRaid raid, JSON_GuildRaidBossParam boss, GuildRaid.Blow last)
    {
        var totals = Totals(Counted(raid).Where(blow => (blow.Boss, blow.Round) == (boss.id, last.Round)), byDamage: true);
        var members = Guilds.MembersOf(call, call.Commons.Guilds.Find(raid.Guild)!);
        foreach (var member in members.Where(member => !Neighbours.Has(member) && member.Membership.Now.joined_at <= last.At))
        {
            Give(GuildRaidRewardType.Beat, boss.beat_reward_id);
            if (member.Id == last.Player) Give(GuildRaidRewardType.LastAttack, boss.lastatk_reward_id);
            int rank = totals.FindIndex(total => total.Player == member.Id) + 1;
            if (rank == 0) continue;
            long share = totals[rank - 1].Score * 100 / MaxHp(boss, last.Round);
            Give(GuildRaidRewardType.DamageRanking, Array.Find(World.GuildRaidRewardDmgRanking, table => table.id == boss.damage_ranking_reward_id)?.ranking
                .FirstOrDefault(band => band.rank_start <= rank && rank <= band.rank_end)?.reward_round_id);
            Give(GuildRaidRewardType.HpRatio, Array.Find(World.GuildRaidRewardDmgRatio, table => table.id == boss.damage_ratio_reward_id)?.rewards
                .LastOrDefault(step => step.damage_ratio <= share)?.reward_round_id);

            void Give(GuildRaidRewardType type, string? byRound)
            {
                if (Array.Find(World.GuildRaidRewardRound, table => table.id == byRound)?.rewards is not { } laps) return;
                if (member.RaidGifts.All.Count() >= MostGifts) PostOldest(call.As(member.Id));
                string set = (Array.Find(laps, lap => lap.round == last.Round) ?? laps[^1]).reward_id;
                member.RaidGifts.Add(new() { mid = (int)member.NextId(), round = last.Round, msg = "", boss_id = boss.id, reward_id = set, reward_type = (int)type });
            }
        }
    }

    /// <summary>Only members find their gifts, so what is left of them goes to the letterbox of whoever leaves.</summary>
    public static void SendLeft(Call call)
    {
        if (PeriodAt(call.Now) is not null) Own(call); // a boss may have fallen since the last look
        if (call.Player.RaidGifts.All.Any()) Post(call, [.. call.Player.RaidGifts.All]);
        var notes = call.Player.InRaid.Change();
        (notes.SeenRound, notes.SeenBoss) = (0, 0); // of another guild's raid
    }

    /// <summary>Makes room for another gift: the one that has waited longest goes to the letterbox.</summary>
    private static void PostOldest(Call call) => Post(call, [call.Player.RaidGifts.All.MinBy(static gift => gift.mid)!]);

    private static void Post(Call call, JSON_GuildRaidMailListItem[] gifts)
    {
        foreach (var gift in gifts) call.Player.RaidGifts.Remove(gift.mid);
        Guilds.Send(call, "GUILD_RAID", gifts.SelectMany(static gift => RewardSet(gift.reward_id)).Select(static reward => (reward.item_type, reward.item_iname, reward.item_num)));
    }

    private sealed record GiftRequest(int[] mailids);
}

using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// A battle against a boss, in earnest or for practice.
internal static partial class GuildRaids
{
    private const int KeptReports = 40;

    [Answers("guildraid/btl/req")]
    public static object Start(Call call)
    {
        var (raid, period, notes, boss) = (Own(call), Period(call), Today(call), AskedBoss(call));
        var (type, round) = ((GuildRaidBattleType)call.Number("battle_type"), (int)call.Number("round"));
        Call.Check(Enum.IsDefined(type) && round >= 1 && round <= period.round_max, EErrCode.IllegalParam);
        Call.Check(IsOpen(period, call.Now), EErrCode.GuildRaid_EnableTimeOutOfPeriod);
        bool counts = type == GuildRaidBattleType.Main, goesOn = counts && notes.Carried.Length > 0;
        long[] crew = goesOn ? notes.Carried : call.Player.Parties.Find(PartyData.GetStringFromPartyType(PlayerPartyTypes.GuildRaid))?.units ?? [];
        var units = crew.Select(id => call.Player.Units.Find(id)).OfType<Json_Unit>().ToList();
        Call.Check(units.Count > 0 && units.TrueForAll(unit => unit.lv >= period.unit_lv_min), EErrCode.IllegalParam);
        if (counts) Call.Check((round, boss.area_no) == (raid.Round, raid.Area), EErrCode.GuildRaid_AlreadyBeat);
        if (counts && !goesOn)
        {
            Call.Check(AttemptsLeft(period, notes) > 0 && !units.Exists(unit => notes.Tired.Contains(unit.iname)), EErrCode.GuildRaid_ChallengeLimit);
            notes.Attempts++;
            notes.Tired.AddRange(units.Select(static unit => unit.iname));
        }

        var battle = Battles.Begin(call, Tables.World.Find<JSON_QuestParam>(boss.quest_iname)!, crew);
        var info = battle.btlinfo!;
        info.boss_id = boss.id;
        info.round = round;
        info.battle_type = (int)type;
        info.turn = goesOn ? notes.Turns : int.MaxValue;
        info.boss_info = new() { boss_id = boss.id, round = round, current_hp = counts ? StateOf(raid, boss, round).current_hp : MaxHp(boss, round) };
        if (goesOn) (battle.forced_deck, notes.Carried) = (DeckOf(call.Player, crew), []);
        notes.Strength = (int)call.Number("unit_strength_total");
        return battle;
    }

    [Answers("guildraid/btl/resume")]
    public static object Resume(Call call) => Battles.Resume(call, counts: BossById(call.Player.Battle.Now.btlinfo?.boss_id ?? 0) is { } boss && !IsTooLate(call, boss));

    /// <summary>Whatever has happened to the guild or the season meanwhile, the battle is closed.</summary>
    [Answers("guildraid/btl/end")]
    public static object End(Call call)
    {
        var battle = call.Player.Battle.Now;
        var info = Call.Need(battle.btlid == call.Number("btlid") && battle.btlinfo is { boss_id: > 0 } ? battle.btlinfo : null, EErrCode.QuestEnd);
        var (told, boss, wentOn) = (call.Read<EndRequest>(), BossById(info.boss_id)!, battle.forced_deck is not null);
        Battles.Close(call);
        int before = info.boss_info!.current_hp, damage = told.boss_info.boss_id == boss.id ? (int)Math.Clamp((long)before - told.boss_info.current_hp, 0, 2L * MaxHp(boss, info.round)) : 0;
        var answer = new ReqGuildRaidBtlEnd.Response { total_damage = damage, boss_info = new() { boss_id = boss.id, current_hp = Math.Max(before - damage, 0) } };
        if (damage == 0) return answer;
        if (IsTooLate(call, boss))
        {
            answer.boss_info.current_hp = before; // the blow came too late to count
            return answer;
        }

        var (raid, notes, type) = (Change(call), Today(call), (GuildRaidBattleType)info.battle_type);
        long[] crew = [.. info.units!.Select(static unit => (long)unit.iid)];
        var blow = new GuildRaid.Blow
        {
            Player = call.Player.Id, At = call.Now, Boss = boss.id, Round = info.round, Damage = damage, Strength = notes.Strength, IsMock = type == GuildRaidBattleType.Mock,
        };
        Strike(call, raid, blow);
        call.Player.RaidReports.Add(new(ReportOf(blow, DeckOf(call.Player, crew)), raid.Period, type));
        foreach (var old in call.Player.RaidReports.All.Where(kept => kept.Type == type).OrderBy(static kept => kept.Report.report_id).SkipLast(KeptReports).ToList())
        {
            call.Player.RaidReports.Remove(old.Report.report_id);
            raid.Blows.RemoveAll(practice => practice.IsMock && practice.Report == old.Report.report_id);
        }
        answer.total_score = blow.Score;
        if (blow.IsMock) return answer;

        Battles.UseUp(call, told.btlendparam.inputs);
        if (blow.IsLast && !wentOn && told.btlendparam.turn > 0) (notes.Carried, notes.Turns) = (crew, told.btlendparam.turn);
        Guilds.Count(call, GuildTrophyConditionTypes.guildraid_attack);
        answer.boss_info = StateOf(raid, boss, info.round);
        return answer;
    }

    private static bool IsTooLate(Call call, JSON_GuildRaidBossParam boss) =>
        Guilds.Of(call, call.Player) is null || call.Now > Guilds.SeasonTime(PeriodOf(boss.period_id).end_at);

    [Answers("guildraid/report/self")]
    public static object OwnReports(Call call)
    {
        var (period, boss, type) = (Period(call).id, call.Number("boss_id"), (GuildRaidBattleType)call.Number("battle_type"));
        var (page, total) = PageOf(call, call.Player.RaidReports.All.Where(kept => kept.Period == period && kept.Type == type && (boss == 0 || kept.Report.boss_id == boss))
            .Select(static kept => kept.Report).OrderByDescending(static report => report.report_id));
        return new ReqGuildRaidReportSelf.Response { reports = page, totalPage = total };
    }

    /// <summary>Neighbours always fight with the party that they have.</summary>
    [Answers("guildraid/report/detail")]
    public static object Report(Call call)
    {
        var blow = AskedBlow(call);
        var member = call.As(blow.Player).Player;
        return Neighbours.Has(member) ? ReportOf(blow, new() { units = [.. member.Units.All] }) : Call.Need(member.RaidReports.Find(blow.Report), EErrCode.GuildRaid_NotChallenge).Report;
    }

    [Answers("guildraid/report/self/share")]
    public static object Share(Call call)
    {
        var blow = AskedBlow(call);
        Call.Check(blow.Player == call.Player.Id, EErrCode.GuildRaid_NotChallenge);
        Change(call);
        if (blow.SharedAt == 0) Chat.ShowReport(call, Guilds.Own(call), blow.Report, Telling.Of("sys.TOLD_LOOK_HOW", new Telling.Word(BossById(blow.Boss)!.name), blow.Damage));
        blow.SharedAt = call.Now;
        return new { };
    }

    [Answers("guildraid/btl/log")]
    public static object ReadLog(Call call) => new ReqGuildRaidBtlLog.Response { battle_logs = PageOf(call, Log(call, Own(call))).Lines };

    private static GuildRaid.Blow AskedBlow(Call call) => Call.Need(Own(call).Blows.Find(blow => blow.Report == call.Number("report_id")), EErrCode.GuildRaid_NotChallenge);

    private static JSON_GuildRaidReport ReportOf(GuildRaid.Blow blow, JSON_GuildRaidDeck deck) =>
        new() { report_id = blow.Report, boss_id = blow.Boss, round = blow.Round, damage = blow.Damage, posted_at = (int)blow.At, deck = deck };

    private static IEnumerable<JSON_GuildRaidBattleLog> Log(Call call, GuildRaid raid) =>
        Counted(raid).Select(static blow => (blow, blow.At, Deed: blow.IsLast ? "sys.TOLD_FINISHED" : "sys.TOLD_HIT"))
            .Concat(raid.Blows.Where(static blow => blow.SharedAt > 0).Select(static blow => (blow, At: blow.SharedAt, Deed: "sys.TOLD_SHOWN")))
            .Reverse().OrderByDescending(static line => line.At).Select(line => new JSON_GuildRaidBattleLog
            {
                message = Telling.Of(line.Deed, call.As(line.blow.Player).Player.Data.Now.name, new Telling.Word(BossById(line.blow.Boss)!.name), line.blow.Damage),
                report_id = line.blow.Report, posted_at = (int)line.At,
            });

    private sealed record EndRequest(JSON_GuildRaidBossInfo boss_info, Outcome btlendparam);

    private sealed record Outcome(int turn, Battles.UsedItem[]? inputs = null);
}

using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// A member's attack on the place that the guild has declared on.
internal static partial class GuildWars
{
    private const int MostActions = 60;

    [Answers("gvg/btl")]
    public static object OwnParty(Call call)
    {
        var (war, _, _) = Front(call);
        var (notes, gear) = (Today(call), GearInUse(call, war));
        return new ReqGvGBattle.Response
        {
            offense = notes.Party?.Units ?? [], win_num = notes.Party?.Wins ?? 0, beat_num = war.Attacks.GetValueOrDefault(call.Player.Id), seed = notes.Seed,
            used_units = UsedUnits(call, war), cool_time = (int)notes.RestsUntil, maxActionNum = MostActions,
            used_artifacts = Told(gear.Artifacts), used_cards = Told(gear.Cards), used_runes = Told(gear.Runes),
        };
    }

    [Answers("gvg/btl/enemy")]
    public static object Enemies(Call call)
    {
        var place = Front(call).Place;
        return new ReqGvGBattleEnemy.Response
        {
            defenses = GuardsOf(call, place), totalCount = place.Guards.Count, totalPage = PagesOf(place), total_beat_offense_num = place.Beaten,
            total_beat_defense_num = place.Repelled, refresh_wait_sec = RefreshWait, auto_refresh_wait_sec = AutoRefreshWait,
        };
    }

    /// <summary>Units count as used once they have fought, so a party can be changed until then. Who has won goes on until it is beaten.</summary>
    [Answers("gvg/node/offense/entry")]
    public static object FormParty(Call call)
    {
        var (war, _, period) = Front(call);
        var notes = Today(call);
        Call.Check(notes.Party is not { Wins: > 0 }, EErrCode.GvG_CanNotModifiedOffenseParty);
        var (party, missing) = Muster(call, war, period);
        if (missing.Length == 0) (notes.Party, notes.Seed) = (party, Battles.DrawSeed(call));
        return new ReqGvGNodeOffenseEntry.Response { offense = notes.Party?.Units ?? [], unavailable_items = missing };
    }

    /// <summary>Who doesn't win has lost; the winners keep their wounds.</summary>
    [Answers("gvg/btl/exec")]
    public static object Fought(Call call)
    {
        var (war, place, period) = Front(call);
        var (notes, told) = (Today(call), call.Read<EndRequest>().btlendparam);
        var party = Call.Need(notes.Party, EErrCode.GvG_NoAttackParty);
        var guard = Call.Need(place.Guards.Find(guard => guard.Id == told.defense.id), EErrCode.GvG_AlreadyBeat);
        Call.Check(guard.Wins == told.defense.win_num, EErrCode.GvG_OtherUserAttacking);
        Call.Check(call.Now >= notes.RestsUntil, EErrCode.GvG_IsCoolTime);
        SendOut(notes, party);
        (notes.Seed, notes.RestsUntil) = (Battles.DrawSeed(call), call.Now + period.BattleCoolSeconds);
        bool won = told.result == "win";
        var (winner, left) = won ? (party, told.units) : (guard, told.defense.units);
        foreach (var unit in winner.Units) unit.hp = Math.Min(Array.Find(left, same => same.iid == unit.iid)?.hp ?? 0, unit.hp < 0 ? int.MaxValue : unit.hp);
        winner.Units = Array.FindAll(winner.Units, static unit => unit.hp > 0);
        Settle(war, place, party, guard, won);
        if (!won || party.Units.Length == 0) notes.Party = null;
        Guilds.Count(call, GuildTrophyConditionTypes.gvg_btl_exec);
        return new ReqGvGBattleExec.Response { is_capture = place.Guards.Count == 0 ? 1 : 0 };
    }

    [Answers("gvg/btl/half_time")]
    public static object HalfTime(Call call) => new ReqGvGHalfTime.Response
    {
        half_times = [.. Ranked(call, Own(call).War).OrderByDescending(static line => line.Side.HalfTime)
            .Select(static line => new JSON_GvGHalfTime { gid = (int)line.Guild.Id, name = line.Guild.Name, point = line.Side.HalfTime })],
    };

    [Answers("gvg/btl/capture")]
    public static object Capture(Call call)
    {
        var (war, place, period) = Front(call);
        Call.Check(place.Guards.Count == 0, EErrCode.GvG_CanNotCapture);
        Take(call, place, call.Now);
        return new ReqGvGBattleCapture.Response
        {
            nodes = NodesOf(war, Own(call).Side, period), used_units = UsedUnits(call, war), refresh_wait_sec = RefreshWait, auto_refresh_wait_sec = AutoRefreshWait,
        };
    }

    /// <summary>The place that the request names, if the caller's guild may attack it now.</summary>
    private static (GuildWar War, GuildWar.Place Place, GvGPeriodParam Period) Front(Call call)
    {
        var (war, side, period) = Own(call);
        var (place, phase) = (Asked(call, war), period.PhaseAt(call.Date).Phase);
        Call.Check(phase != GvGManager.GvGStatus.OffenseCoolTime, EErrCode.GvG_BattleHalfTime);
        Call.Check(phase.IsOffence(), EErrCode.GvG_BtlOutOfPeriod);
        Call.Check(place.Holder != side.Guild, EErrCode.GvG_HasCapture);
        Call.Check(place.Attacker == side.Guild, EErrCode.GvG_HasNotDeclare);
        Call.Check(call.Now >= OpensAt(place, period), EErrCode.GvG_CanNotAttack);
        return (war, place, period);
    }

    private static void Settle(GuildWar war, GuildWar.Place place, GuildWar.Party attacker, GuildWar.Party guard, bool attackerWon)
    {
        var (winner, score) = attackerWon ? (attacker, war.Attacks) : (guard, war.Defences);
        winner.Wins++;
        if (attackerWon) place.Beaten++;
        else place.Repelled++;
        if (winner.Player != 0) score[winner.Player] = score.GetValueOrDefault(winner.Player) + 1;
        if (attackerWon || guard.Units.Length == 0) place.Guards.Remove(guard);
    }

    private sealed record EndRequest(Outcome btlendparam);

    private sealed record Outcome(string result, Wound[] units, Defence defense);

    private sealed record Defence(int id, int win_num, Wound[] units);

    private sealed record Wound(long iid, int hp);
}

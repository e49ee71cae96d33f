using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;

namespace Server.Features;

/// <summary>One ladder for everybody. Who beats a player above changes places with them.</summary>
internal static partial class Arena
{
    private const int Actions = 25, KeptBouts = 20, Listed = 50, Experience = 20, GemsAPlace = 5;

    // How many places above the player each opponent stands.
    private static readonly int[] Reach = [8, 5, 3, 2, 1];

    private static JSON_FixParam Rules => Tables.World.Master.Fix[0];

    [Answers("btl/colo")]
    public static object Enter(Call call)
    {
        call.CheckOpen(BlockedFeatures.ARENA);
        var (offer, notes) = (Offer(call), call.Player.Arena.Now);
        return new Json_ArenaPlayers
        {
            coloenemies = offer.coloenemies, quest_iname = offer.quest_iname, end_at = offer.end_at, rank_myself = Join(call), best_myself = notes.Best,
            btl_at = notes.LastAt, seed = Battles.DrawSeed(call), maxActionNum = Actions,
        };
    }

    [Answers("btl/colo/enemy")]
    public static Json_ArenaEnemies Offer(Call call)
    {
        var (quest, until) = Rivals.GroundOf(call, "QE_AR_");
        return new() { coloenemies = [.. Opponents(call).Select(other => Describe(call, other))], quest_iname = quest, end_at = until };
    }

    /// <summary>For clients that ask before they fight. Nothing is spent before the end.</summary>
    [Answers("btl/colo/req")]
    public static object Ask(Call call) => new Json_Battle { coloenemyunits = Rivals.OpponentsOf(Challenged(call), PlayerPartyTypes.ArenaDef) };

    [Answers("btl/colo/exec")]
    public static object Fight(Call call)
    {
        int rank = Join(call);
        Call.Check(call.Number("my_rank") == rank, EErrCode.ColoMyRankModify);
        var other = Challenged(call);
        var tickets = call.Player.Data.Change().arena;
        (tickets.num, tickets.at) = (tickets.num - 1, call.Now);
        var notes = call.Player.Arena.Change();
        notes.LastAt = call.Now;
        bool won = call.Read<EndRequest>().btlendparam.result == "win";
        Settle(call, call.Player, other, won);

        var result = new Json_ArenaBattleResponse { new_rank = RankOf(call, call.Player), def_rank = RankOf(call, other), got_pexp = Experience, reward_info = new() };
        if (won && Array.Find(Tables.World.Master.ArenaWinResult, band => result.new_rank <= band.rank) is { } prize)
            (result.got_gold, result.reward_info) = (prize.gold, new() { arenacoin = prize.ac, coin = Math.Max(notes.Best - result.new_rank, 0) * GemsAPlace });
        notes.Best = Math.Min(notes.Best, result.new_rank);
        call.Grant(new Json_Gift { gold = result.got_gold, coin = result.reward_info.coin, arenacoin = result.reward_info.arenacoin });
        call.GainExp(Experience);
        Seasons.Count(call, TrophyConditionTypes.arena);
        Guilds.Count(call, GuildTrophyConditionTypes.playcolo);
        if (won) Seasons.Count(call, TrophyConditionTypes.winarena);
        return new Json_ArenaPlayerDataAll { btlres = result };
    }

    [Answers("btl/colo/reset/cooldown")]
    public static object EndRest(Call call)
    {
        Call.Check(IsResting(call), EErrCode.IllegalParam);
        call.SpendCoin(Rules.arenaccost, EErrCode.ColoResetCostShort);
        call.Player.Data.Change().arena.at = 0;
        return new Json_PlayerDataAll();
    }

    [Answers("btl/colo/reset/colocost")]
    public static object BuyChallenges(Call call)
    {
        var tickets = Call.Need(call.Player.Data.Change().arena, EErrCode.IllegalParam);
        Call.Check(tickets.num < Rules.arenamax, EErrCode.IllegalParam);
        call.SpendCoin(Rules.arenatcost[Math.Min(tickets.cnt_resetcost++, Rules.arenatcost.Length - 1)], EErrCode.ColoResetCostShort);
        tickets.num = Rules.arenamax;
        return new Json_PlayerDataAll();
    }

    [Answers("btl/colo/ranking/world")]
    public static object Everybody(Call call) => Ranking(call, static _ => true);

    [Answers("btl/colo/ranking/friend")]
    public static object AmongFriends(Call call) => Ranking(call, other => other == call.Player || Friends.Are(call, other));

    [Answers("btl/colo/history/")]
    public static object History(Call call) => new JSON_ArenaHistory
    {
        colohistories = [.. call.Player.Arena.Now.History.Select(bout => new Json_ArenaPlayerHistory
        {
            type = bout.Attacked ? "challenge" : "defense", result = bout.Won ? "win" : "lose", at = bout.At, ranking = new() { rank = bout.Rank, up = bout.Gained },
            my = Describe(call, call.Player), enemy = call.FindPlayer(bout.Other) is { } other ? Describe(call, other) : null!,
        })],
    };

    private static JSON_ArenaRanking Ranking(Call call, Func<PlayerState, bool> counts) =>
        new() { coloenemies = [.. Ladder(call).Where(counts).Take(Listed).Select(player => Describe(call, player))] };

    private static IEnumerable<PlayerState> Ladder(Call call) => call.Commons.ArenaLadder.Now.Players.Select(call.FindPlayer).OfType<PlayerState>();

    private static int RankOf(Call call, PlayerState player) => call.Commons.ArenaLadder.Now.Players.IndexOf(player.Id) + 1;

    /// <summary>The player's rank. A newcomer begins at the foot, below the neighbours.</summary>
    private static int Join(Call call)
    {
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.Arena), EErrCode.ColoPlayerLvShort);
        if (RankOf(call, call.Player) is > 0 and var known) return known;
        var ladder = call.Commons.ArenaLadder.Change().Players;
        if (ladder.Count == 0) ladder.AddRange(call.Locals.OrderByDescending(static other => other.Data.Now.lv).Select(static other => other.Id));
        ladder.Add(call.Player.Id);
        return call.Player.Arena.Change().Best = ladder.Count;
    }

    // Near the top, where few stand above, those just below fill the list.
    private static IEnumerable<PlayerState> Opponents(Call call)
    {
        int own = Join(call) - 1;
        var ladder = call.Commons.ArenaLadder.Now.Players;
        return Reach.Select(step => own - step).Concat(Enumerable.Range(0, ladder.Count).OrderBy(place => Math.Abs(place - own)))
            .Where(place => place >= 0 && place != own).Distinct().Take(Reach.Length).Order().Select(place => call.FindPlayer(ladder[place])).OfType<PlayerState>();
    }

    private static PlayerState Challenged(Call call)
    {
        var other = Call.Need(call.FindPlayer(call.Text("fuid")), EErrCode.ColoCantSelect);
        Call.Check(call.Number("opp_rank") == RankOf(call, other), EErrCode.ColoRankModify);
        Call.Check(Opponents(call).Contains(other), EErrCode.ColoCantSelect);
        Call.Check(call.Player.Data.Now.arena is { num: > 0 }, EErrCode.ColoCostShort);
        Call.Check(!IsResting(call), EErrCode.ColoIntervalShort);
        return other;
    }

    private static bool IsResting(Call call) => call.Player.Data.Now.arena is { } arena && !call.HasPassed(Rules.arenasec, since: arena.at);

    private static void Settle(Call call, PlayerState attacker, PlayerState defender, bool won)
    {
        var (from, to) = (RankOf(call, attacker), RankOf(call, defender));
        int gained = won ? Math.Max(from - to, 0) : 0;
        var ladder = call.Commons.ArenaLadder.Change().Players;
        if (gained > 0) (ladder[to - 1], ladder[from - 1]) = (attacker.Id, defender.Id);
        if (!won) defender.Arena.Change().Defences++;
        Note(attacker, new(defender.Id, true, won, from - gained, gained, call.Now));
        Note(defender, new(attacker.Id, false, !won, to + gained, -gained, call.Now));

        static void Note(PlayerState player, PlayerState.Bout bout) => player.Arena.Change().History = [bout, .. player.Arena.Now.History.Take(KeptBouts - 1)];
    }

    private static Json_ArenaPlayer Describe(Call call, PlayerState player) => new()
    {
        fuid = player.Data.Now.fuid, name = player.Data.Now.name, lv = player.Data.Now.lv, award = player.Data.Now.selected_award, result = "", guild = Guilds.ViewOf(call, player)!,
        rank = RankOf(call, player), btl_at = player.Arena.Now.LastAt, units = Rivals.OpponentsOf(player, PlayerPartyTypes.ArenaDef),
    };

    private sealed record EndRequest(Outcome btlendparam);

    private sealed record Outcome(string result);
}

using System.Security.Cryptography;
using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;

namespace Server.Features;

/// <summary>A few duels a day, each against another player. They bring points, which are ranked by the day and by the season.</summary>
internal static partial class Duels
{
    private const int Actions = 25, Experience = 20;
    private const string Stall = nameof(EShopType.Duel);

    private static JSON_FixParam Rules => Tables.World.Master.Fix[0];

    [Answers("btl/duel")]
    public static object Enter(Call call)
    {
        var (offer, notes) = (Offer(call), call.Player.Duel.Now);
        return new ReqDuelTop.Response
        {
            map_data = offer.map_data, duel_enemies = offer.duel_enemies, my_rank = new() { rank = RankOf(call, Table.Season, call.Player), rank_point = Text(notes.Points) },
            bp = Rules.duel_max - notes.Fought.Count, win_streak = notes.Streak, last_btl_at = notes.LastAt, seed = notes.Seed, maxActionNum = Actions,
            today_duel_fuids = [.. notes.Fought.Select(call.FindPlayer).OfType<PlayerState>().Select(static other => other.Data.Now.fuid)],
            shop = Shops.Tell(call, Stall)!, shop_name_prefix = Stall,
        };
    }

    [Answers("btl/duel/enemy")]
    public static ReqDuelEnemy.Response Offer(Call call)
    {
        var notes = Today(call);
        var (quest, until) = Rivals.GroundOf(call, "QE_DU_");
        var ladder = LadderOf(call, Table.Season);
        return new()
        {
            map_data = new() { quest_iname = quest, end_at = until },
            duel_enemies = [.. notes.Opponents.Select(call.FindPlayer).OfType<PlayerState>().Select(other => Describe(call, Table.Season, ladder, other))],
        };
    }

    [Answers("btl/duel/exec")]
    public static object Fight(Call call)
    {
        var (notes, season) = (Today(call), Season(call));
        var other = Call.Need(call.FindPlayer(call.Text("enemy_fuid")), EErrCode.Duel_CantSelect);
        Call.Check(call.Date.AddSeconds(Rules.duel_calc_ranking_sec) <= MasterDate.Parse(season.end_at), EErrCode.Duel_CalcRankingNow);
        Call.Check(notes.Fought.Count < Rules.duel_max, EErrCode.Duel_CostOver);
        Call.Check(notes.Opponents.Contains(other.Id) && !notes.Fought.Contains(other.Id) && call.Number("seed") == notes.Seed, EErrCode.Duel_CantSelect);
        Call.Check(call.HasPassed(Rules.duel_cooltime, since: notes.LastAt), EErrCode.Duel_IntervalNow);
        Call.Check(call.Number("turn") is >= 0 and <= Actions, EErrCode.IllegalParam);

        bool won = call.Number("is_win") == 1;
        int before = RankOf(call, Table.Season, call.Player);
        notes.Fought.Add(other.Id);
        (notes.Streak, notes.LastAt, notes.Seed) = (won ? notes.Streak + 1 : 0, call.Now, Battles.DrawSeed(call));
        notes.Losses = won ? 0 : notes.Losses + 1;
        var points = won ? PointsForWin(call, season, other, before) : new() { win = Rules.duel_base_pt };
        int sum = points.win + points.unit_bonus + points.win_streak + points.turn + points.rank_rate;
        (notes.Points, notes.DayPoints) = (notes.Points + sum, notes.DayPoints + sum);

        var given = Give(call, won ? season.win_reward : season.lose_reward);
        var forStreak = Give(call, Tables.World.Find<JSON_DuelChainWinRewardParam>(season.chain_win_reward)?.rewards is { Length: > 0 } steps
            ? Array.Find(steps, step => won && step.chain == (notes.Streak - 1) % steps.Max(static step => step.chain) + 1)?.reward : null); // and again from the first
        call.GainExp(Experience);
        Guilds.Count(call, GuildTrophyConditionTypes.playduel);
        int after = RankOf(call, Table.Season, call.Player);
        CountRank(call, after, TrophyConditionTypes.becomeduelrank, TrophyConditionTypes.overduelrank);
        return new ReqBtlDuelEnd.Response
        {
            btl_result = new()
            {
                before_my_rank = before, after_my_rank = after, my_rank_point = Text(notes.Points), win_streak = notes.Streak,
                got_pexp = Experience, got_gold = given.Concat(forStreak).Where(static reward => reward.item_type == (int)RaidRewardType.Gold).Sum(static reward => reward.item_num),
                rank_point_breakdown = points,
            },
            reward_break_down = new() { win = won ? given : [], lose = won ? [] : given, win_streak = forStreak },
            chain_win_reward = forStreak,
        };
    }

    private static JSON_DuelResultRankPointData PointsForWin(Call call, JSON_DuelSeasonParam season, PlayerState other, int ownRank)
    {
        int favour = Rivals.PartyOf(call.Player, PlayerPartyTypes.Arena).Sum(unit => season.bonus_units.FirstOrDefault(group => group.units.Contains(unit.iname))?.rate ?? 0);
        bool higher = RankOf(call, Table.Season, other) is > 0 and var rank && (ownRank < 0 || rank < ownRank);
        return new()
        {
            win = Rules.duel_win_pt, unit_bonus = Rules.duel_win_pt * favour / 100, turn = (int)call.Number("turn") * Rules.duel_rest_act_pt,
            win_streak = Tables.World.Quests.DuelChainWinPoint.LastOrDefault(step => step.chain <= call.Player.Duel.Now.Streak)?.pt_bonus ?? 0,
            rank_rate = Rules.duel_win_pt * (higher ? Rules.duel_btl_high_ranker_coef : Rules.duel_btl_low_ranker_coef) / 100,
        };
    }

    private static JSON_DuelSeasonParam? SeasonAt(DateTime date) =>
        Array.Find(Tables.World.Quests.DuelSeason, season => MasterDate.Parse(season.begin_at) <= date && date < MasterDate.Parse(season.end_at));

    private static JSON_DuelSeasonParam Season(Call call) => Call.Need(SeasonAt(call.Date), EErrCode.Duel_OutOfPeriod);

    /// <summary>The player's notes, with what is past paid and today's opponents chosen: those whose strength is nearest, give or take.</summary>
    private static PlayerState.DuelNotes Today(Call call)
    {
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.Arena), EErrCode.Duel_PlayerLvShot);
        var notes = call.Player.Duel.Change();
        Close(call, Season(call));
        if (notes.Opponents.Count > 0) return notes;
        int own = Rivals.StrengthOf(call.Player, PlayerPartyTypes.Arena);
        PlayerState[] near = [.. call.Company.Where(static other => StrengthOf(other) > 0).OrderBy(other => Math.Abs(StrengthOf(other) - own * 9 / 10)).Take(Rules.duel_max + 3)];
        RandomNumberGenerator.Shuffle(near.AsSpan());
        (notes.Opponents, notes.Seed) = ([.. near.Take(Rules.duel_max).OrderBy(StrengthOf).Select(static other => other.Id)], Battles.DrawSeed(call));
        return notes;

        static int StrengthOf(PlayerState other) => Rivals.StrengthOf(other, PlayerPartyTypes.Arena);
    }

    private static JSON_DuelRewardData[] Give(Call call, string? set)
    {
        var rewards = Tables.World.Find<JSON_DuelRewardParam>(set)?.rewards ?? [];
        foreach (var reward in rewards) Guilds.Pay(call, reward.item_type, reward.item_iname, reward.item_num);
        return [.. rewards.Select(static reward => new JSON_DuelRewardData { item_type = reward.item_type, item_iname = reward.item_iname, item_num = reward.item_num })];
    }
}

using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Each month is a season. Its tasks earn points, points earn ranks, and each rank has two rewards: the second needs the pass.</summary>
internal static class Seasons
{
    private const int PointsPerRank = 100, EnergyPerPoint = 3;

    /// <summary>At this rank the pass has brought more than what else its buttons buy. Whoever comes daily gains a rank a day.</summary>
    private const int PassPaysAt = 10;

    private static readonly Lazy<Json_SeasonPassResponse?> Ranks = new(static () => Tables.ReadText<Json_SeasonPassResponse>("Data/SeasonRanks"));
    private static readonly Lazy<Json_SeasonPassMilestone[]> Tasks = new(static () => Tables.ReadText<Json_SeasonPassMilestone[]>("Data/SeasonTasks") ?? []);

    private static int TopRank => Ranks.Value?.normal_rewards.Length ?? 0;

    /// <summary>Counts a deed for the tasks that ask for it.</summary>
    /// <param name="day">Of a deed that is told later. It counts for no other day, and for no other season.</param>
    public static void Count(Call call, TrophyConditionTypes deed, int times = 1, DateTime? day = null)
    {
        foreach (var task in Tasks.Value.Where(task => task.type == deed.ToString() && BeginOf(task, day ?? call.Date) == BeginOf(task, call.Date)))
        {
            var kept = call.Player.SeasonTasks.Add(ProgressOf(call, task));
            kept.pts[0] = Math.Min(kept.pts[0] + times, task.ival);
        }
    }

    /// <summary>A battle that is won brings points for the stamina that it took.</summary>
    public static int Earn(Call call, int energy)
    {
        int points = energy / EnergyPerPoint;
        if (points > 0) call.Player.Seasons.Add(Current(call)).Points += points;
        return points;
    }

    /// <summary>Whoever has finished the handbook has it for good, from that season on; others buy it for a season.</summary>
    public static bool HasPass(Call call) => HasPass(call, Current(call));

    private static bool HasPass(Call call, PlayerState.Season season) =>
        season.HasPass || Missions.DayOfHandbook(call) is { } day && string.CompareOrdinal(IdOf(day.FromYMD()), season.Id) <= 0;

    public static bool PassPays(Call call) => !HasPass(call) && RankOf(Current(call)) + DaysLeft(call) >= PassPaysAt;

    public static void GivePass(Call call) => call.Player.Seasons.Add(Current(call)).HasPass = true;

    /// <summary>Tasks of a day or a season that is over count as collected, and all ranks that a past season has reached are paid.</summary>
    [Owes("SEASON_LEFT")]
    public static IEnumerable<Json_Gift> Close(Call call)
    {
        List<Json_Gift> owed = [];
        foreach (var task in Tasks.Value)
        {
            if (call.Player.SeasonTasks.Find(task.iname) is not { } kept || kept.ymd >= BeginOf(task, call.Date) || !IsDue(call, task, kept.ymd.FromYMD())) continue;
            call.Player.SeasonTasks.Change(task.iname)!.rewarded_at = call.Date.ToYMD();
            call.Player.Seasons.Add(SeasonOn(call, kept.ymd.FromYMD())).Points += task.season_points;
            owed.Add(new() { gold = task.reward_gold, coin = task.reward_coin });
        }
        string now = Current(call).Id;
        foreach (var past in call.Player.Seasons.All.Where(season => string.CompareOrdinal(season.Id, now) < 0).ToArray())
        {
            int rank = RankOf(past);
            var (free, pass) = (Unpaid(Ranks.Value?.normal_rewards, past.Free), HasPass(call, past) ? Unpaid(Ranks.Value?.vip_rewards, past.Pass) : []);
            if (free.Length + pass.Length == 0) continue;
            var season = call.Player.Seasons.Change(past.Id)!;
            (season.Free, season.Pass) = ([.. past.Free, .. free.Select(static row => row.rank)], [.. past.Pass, .. pass.Select(static row => row.rank)]);
            owed.AddRange(free.Concat(pass).SelectMany(GiftsOf));

            Json_SeasonPassRank[] Unpaid(Json_SeasonPassRank[]? rows, int[] fetched) => Array.FindAll(rows ?? [], row => row.rank <= rank && !fetched.Contains(row.rank));
        }
        return owed;
    }

    [When(Moment.NewDay)]
    public static void CountDay(Call call) => Count(call, TrophyConditionTypes.logincount);

    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        Count(call, TrophyConditionTypes.winquest, 17);
        var season = call.Player.Seasons.Add(Current(call));
        (season.Points, season.Free) = (PointsPerRank * 5 / 2, [1]);
    }

    [Answers("season_pass")]
    public static Json_SeasonPassResponse Board(Call call)
    {
        var (season, first, hasPass) = (Current(call), FirstDay(call), HasPass(call));
        int rank = RankOf(season);
        return new Json_SeasonPassResponse
        {
            is_premium = hasPass ? 1 : 0,
            pass_in_reach = PassPays(call) && Ware.SeasonPass.Price <= Store.Balance(call) ? 1 : 0,
            player_rank = rank,
            player_season_points = season.Points,
            needed_season_points_for_next_rank = rank < TopRank ? PointsPerRank - season.Points % PointsPerRank : 0,
            points_gap = PointsPerRank,
            unclaimed_milestones = Tasks.Value.Count(task => IsDue(call, task, call.Date)),
            season_pass = new()
            {
                season_id = season.Id, names = NamesOf(first),
                start_date = Date(first), end_date = Date(first.AddMonths(1)),
            },
            normal_rewards = Track(Ranks.Value?.normal_rewards, season.Free, rank),
            vip_rewards = Track(Ranks.Value?.vip_rewards, season.Pass, hasPass ? rank : 0),
        };

        static string Date(DateTime day) => day.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

        static Json_SeasonPassResponse.Json_SeasonPass.Json_SeasonNames NamesOf(DateTime month) => new()
        {
            name = month.ToString("'The' MMMM 'Round'", CultureInfo.InvariantCulture),
            name_de = month.ToString("MMMM'-Runde'", CultureInfo.GetCultureInfo("de")),
            name_fr = month.ToString(month.Month is 4 or 8 or 10 ? "'Manche d’'MMMM" : "'Manche de 'MMMM", CultureInfo.GetCultureInfo("fr")),
            name_es = month.ToString("'Ronda de 'MMMM", CultureInfo.GetCultureInfo("es")),
        };

        static Json_SeasonPassRank[] Track(Json_SeasonPassRank[]? ranks, int[] fetched, int reached) => Array.ConvertAll(ranks ?? [], row => new Json_SeasonPassRank
        {
            rank = row.rank, icon = row.icon, rewards = row.rewards, claimable = row.rank <= reached ? 1 : 0, claimed = fetched.Contains(row.rank) ? 1 : 0,
        });
    }

    [Answers("season_pass/home")]
    public static FlowNode_ReqSeasonPassHome.Json_SeasonPassHomeInfo InBrief(Call call)
    {
        var board = Board(call);
        return new()
        {
            active = 1, status = (int)SeasonPassInfo.TownIconStatus.ACTIVE, remaining_days = DaysLeft(call),
            rank = board.player_rank, unclaimed_milestones = board.unclaimed_milestones,
            unclaimed_rewards = board.normal_rewards.Concat(board.vip_rewards).Count(static reward => reward is { claimable: 1, claimed: 0 }),
        };
    }

    [Answers("season_pass/premium")]
    public static object TellPass(Call call) => new ReqSeasonPassPurchased.Response { is_premium = Board(call).is_premium };

    [Answers("season_pass/claim")]
    public static object ClaimRank(Call call)
    {
        var (asked, board) = (call.Read<ReqSeasonPassClaim.RequestParam>(), Board(call));
        bool withPass = asked.is_premium_reward == 1;
        Call.Check(asked.season_id == board.season_pass.season_id, EErrCode.TrophyOutOfDate);
        var rank = Array.Find(withPass ? board.vip_rewards : board.normal_rewards, row => row.rank == asked.reward_rank);
        Call.Check(rank is { claimable: 1 }, EErrCode.TrophyRollBack);
        Call.Check(rank.claimed == 0, EErrCode.TrophyRewarded);

        var season = call.Player.Seasons.Add(Current(call));
        if (withPass) season.Pass = [.. season.Pass, rank.rank];
        else season.Free = [.. season.Free, rank.rank];
        call.Post("SEASON_RANK", dated: false, GiftsOf(rank));
        return new Json_PlayerDataAll();
    }

    private static Json_Gift[] GiftsOf(Json_SeasonPassRank rank)
    {
        List<Json_Gift> gifts = [.. (rank.rewards.reward_items ?? []).Concat(rank.rewards.reward_artifacts ?? []).Select(static item => new Json_Gift { iname = item.iname, num = item.num })];
        gifts.AddRange((rank.rewards.reward_concept_cards ?? []).Select(static card => new Json_Gift { concept_card = new() { iname = card.iname, num = card.num } }));
        if (rank.rewards.reward_coin > 0) gifts.Add(new() { coin = rank.rewards.reward_coin });
        return [.. gifts];
    }

    [Answers("season_pass/milestones")]
    public static object Milestones(Call call) => Tasks.Value.Select(task =>
    {
        var kept = ProgressOf(call, task);
        return new Json_SeasonPassMilestone
        {
            iname = task.iname, name = task.name, type = task.type, ival = task.ival, day_reset = task.day_reset, season_id = Current(call).Id,
            season_points = task.season_points, reward_gold = task.reward_gold, reward_coin = task.reward_coin, season_pass_req = task.season_pass_req,
            flg_quests = [.. Before(call, task, call.Date).Select(static other => other.iname)],
            pts = kept.pts[0], claimable = kept.pts[0] >= task.ival ? 1 : 0, claimed = kept.rewarded_at != 0 ? 1 : 0,
        };
    }).OrderByDescending(static task => task.claimable).ToArray();

    [Answers("season_pass/milestones/exec")]
    public static object ClaimMilestone(Call call)
    {
        var asked = call.Read<ReqSeasonPassMilestoneClaim.RequestParam>();
        var task = Array.Find(Tasks.Value, task => task.iname == asked.milestone_iname);
        Call.Check(task is not null && asked.season_id == Current(call).Id, EErrCode.TrophyOutOfDate);
        Call.Check(ProgressOf(call, task).rewarded_at == 0, EErrCode.TrophyRewarded);
        Call.Check(IsDue(call, task, call.Date), EErrCode.TrophyRollBack);
        call.Player.SeasonTasks.Change(task.iname)!.rewarded_at = call.Date.ToYMD();
        call.Player.Seasons.Add(Current(call)).Points += task.season_points;
        call.Grant(new Json_Gift { gold = task.reward_gold, coin = task.reward_coin });
        Missions.Count(call, TrophyConditionTypes.milestone_completed);
        var data = call.Player.Data.Now;
        return new Json_TrophyPlayerDataAll { player = new() { exp = data.exp, gold = data.gold, coin = data.coin, stamina = call.Energy() } };
    }

    private static DateTime FirstDay(Call call) => call.Date.Date.AddDays(1 - call.Date.Day);

    private static int DaysLeft(Call call) => (FirstDay(call).AddMonths(1) - call.Date).Days;

    private static PlayerState.Season Current(Call call) => SeasonOn(call, call.Date);

    private static PlayerState.Season SeasonOn(Call call, DateTime day)
    {
        string id = IdOf(day);
        return call.Player.Seasons.Find(id) ?? new() { Id = id };
    }

    private static string IdOf(DateTime day) => day.ToString("'SEASON_'yyyy_MM", CultureInfo.InvariantCulture);

    /// <summary>Everybody begins on the first rank.</summary>
    private static int RankOf(PlayerState.Season season) => Math.Min(1 + season.Points / PointsPerRank, TopRank);

    /// <summary>The first day on which deeds count together with those of another day.</summary>
    private static int BeginOf(Json_SeasonPassMilestone task, DateTime day) => (task.day_reset == 1 ? day : day.AddDays(1 - day.Day)).ToYMD();

    private static JSON_TrophyProgress ProgressOf(Call call, Json_SeasonPassMilestone task) => ProgressOf(call, task, call.Date);

    private static JSON_TrophyProgress ProgressOf(Call call, Json_SeasonPassMilestone task, DateTime day)
    {
        int since = BeginOf(task, day);
        return call.Player.SeasonTasks.Find(task.iname) is { } kept && kept.ymd == since ? kept : new() { iname = task.iname, pts = [0], ymd = since };
    }

    /// <summary>The tasks that still stand before this one. What is collected no longer does.</summary>
    private static Json_SeasonPassMilestone[] Before(Call call, Json_SeasonPassMilestone task, DateTime day) =>
        Array.FindAll(Tasks.Value, other => task.flg_quests?.Contains(other.iname) == true && ProgressOf(call, other, day).rewarded_at == 0);

    /// <summary>Those before it need to be done, but not to be collected.</summary>
    private static bool IsDue(Call call, Json_SeasonPassMilestone task, DateTime day) => ProgressOf(call, task, day) is { rewarded_at: 0 } kept && kept.pts[0] >= task.ival
        && Array.TrueForAll(Before(call, task, day), other => ProgressOf(call, other, day).pts[0] >= other.ival) && (task.season_pass_req == 0 || HasPass(call, SeasonOn(call, day)));
}

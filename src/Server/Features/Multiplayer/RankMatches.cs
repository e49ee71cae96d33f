using System.Globalization;
using Server.Calls;
using Server.Players;
using Server.Rooms;
using VIDA;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Ranked matches: where players stand in the season, what it asks for and what it pays.</summary>
internal static partial class RankMatches
{
    private const int MostListed = 50, KeptBouts = 20;

    private static Json_QuestList World => Tables.World.Quests;

    [Answers("vs/rankmatch/status")]
    public static object Status(Call call) => SeasonAt(call.Date) is { } season
        ? new ReqRankMatchStatus.Response { schedule_id = season.id, enabletime = Opening(call, season) }
        : new ReqRankMatchStatus.Response { ranking_status = (int)ReqRankMatchStatus.RankingStatus.Rewarding };

    [Answers("vs/lobby")]
    public static object Lobby(Call call)
    {
        var (season, drafts) = (SeasonAt(call.Date), Drafts.SeasonAt(call.Date));
        return new ReqVersusLobby.Response
        {
            rankmatch_schedule_id = season?.id ?? -1, rankmatch_ranking_status = (int)(season is null ? ReqRankMatchStatus.RankingStatus.Rewarding : ReqRankMatchStatus.RankingStatus.Normal),
            rankmatch_enabletime = season is null ? null : Opening(call, season), draft_schedule_id = drafts?.id ?? 0, draft_type = drafts?.draft_type ?? 0,
        };
    }

    [Answers("vs/rankmatch/start")]
    public static object Enter(Call call)
    {
        call.CheckOpen(BlockedFeatures.RANK_MATCH);
        var (season, notes) = (Season(call), Notes(call));
        Battles.ShunBlocked(call);
        return new ReqRankMatchStart.Response
        {
            app_id = RoomService.Application, schedule_id = season.id, enabletime = Opening(call, season), rank = RankOf(call, season, call.Player), score = notes.Score, type = notes.Class,
            bp = season.limit - notes.Begun, streakwin = new() { num = notes.Streak, best = notes.Best }, wincnt = notes.Wins, losecnt = notes.Losses,
            enemies = [.. notes.Met.Select(call.FindPlayer).OfType<PlayerState>().Select(static other => other.Data.Now.fuid)],
        };
    }

    [Answers("vs/rankmatch/make")]
    public static object MakeRoom(Call call)
    {
        call.CheckOpen(BlockedFeatures.RANK_MATCH);
        string ground = Call.Need(Opening(call, Season(call))?.iname, EErrCode.VS_RankOutOfPeriod);
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.RankMatch, FlowNode_MP_JoinRankMatch.RANKMATCH_PLAYER_MAX, call.Now, "_rankmatch");
            (room.IsPublic, room.Terms.quest.iname) = (true, ground);
            room.Met.UnionWith(Notes(call).Met);
            return Coop.Address<ReqMPRoomJoin.Response>(room);
        }
    }

    [Answers("vs/rankmatch/mission")]
    public static object Missions(Call call)
    {
        var notes = Notes(call);
        return new ReqRankMatchMission.Response
        {
            missionprogs = [.. notes.Missions.Select(entry => new ReqRankMatchMission.MissionProgress
            {
                iname = entry.Key, prog = entry.Value,
                rewarded_at = notes.Rewarded.TryGetValue(entry.Key, out long at) ? DateTime.UnixEpoch.AddSeconds(at).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture) : "",
            })],
        };
    }

    [Answers("vs/rankmatch/mission/exec")]
    public static object Claim(Call call)
    {
        var (notes, mission) = (Notes(call), Call.Need(Tables.World.Find<JSON_VersusRankMissionParam>(call.Text("iname")), EErrCode.IllegalParam));
        Call.Check(IsReached(notes, mission), EErrCode.TrophyOutOfDate); // the list may be of a season that has ended since
        Call.Check(notes.Rewarded.TryAdd(mission.iname, call.Now), EErrCode.TrophyRewarded);
        Give(call, mission.reward_id);
        return new Json_PlayerDataAll();
    }

    [Answers("vs/rankmatch/ranking")]
    public static object Ranking(Call call)
    {
        var season = Season(call);
        var table = TableOf(call, season);
        return new ReqRankMatchRanking.Response
        {
            rankings = [.. LadderOf(call, season, table).Part(0, MostListed).Select(row => new ReqRankMatchRanking.ResponceRanking
            {
                type = table.TryGetValue(row.Player.Id, out var local) ? local.Class : row.Player.Ranked.Now.Class, score = (int)row.Score, rank = row.Rank,
                enemy = Friends.Describe(call, row.Player),
            })],
        };
    }

    [Answers("vs/rankmatch/history")]
    public static object History(Call call) => new ReqRankMatchHistory.Response
    {
        histories = new()
        {
            list = [.. Notes(call).History.Select(bout => (Bout: bout, Other: call.FindPlayer(bout.Other))).Where(static one => one.Bout.Other < 0 || one.Other is not null)
                .Select(one => new ReqRankMatchHistory.ResponceHistoryList
                {
                    value = one.Bout.Gained, enemyscore = one.Bout.OtherScore, type = one.Bout.OtherClass, time_end = one.Bout.At,
                    result = new() { result = one.Bout.Result }, enemy = one.Other is null ? new() { npc_id = (int)-one.Bout.Other } : Friends.Describe(call, one.Other),
                })],
        },
    };

    /// <summary>Tells how the last season ended, once. It is paid with the first sign-in after it.</summary>
    [Answers("vs/rankmatch/reward")]
    public static object TellPay(Call call)
    {
        Dues.Pay(call);
        var result = call.Player.Ranked.Now.Result;
        if (result is not null) call.Player.Ranked.Change().Result = null;
        return result ?? new ReqRankMatchReward.Response();
    }

    /// <summary>Pays for class and place at once, since a window tells of them, and by letter for the season's missions.</summary>
    [Owes("RANKED_MISSIONS")]
    public static IEnumerable<Json_Gift> Close(Call call)
    {
        var before = call.Player.Ranked.Now;
        if (Array.Find(World.VersusRank, season => season.id == before.Season) is not { } past || call.Date < MasterDate.Parse(past.end_at)) return [];
        call.Player.Ranked.Clear();
        var after = call.Player.Ranked.Change();
        (after.History, after.Result) = (before.History, before.Result);
        if (before.Wins + before.Losses > 0 && Dues.PaysPlace(call, $"ranked {past.id}"))
        {
            int rank = LadderOf(call, past).RankOf(before.Score);
            string forRank = Array.Find(World.VersusRankRankingReward, band => band.schedule_id == past.id && band.rank_begin <= rank && rank <= band.rank_end)?.reward_id ?? "";
            string forClass = ClassOf(past.id, before.Class).reward_id;
            Give(call, forRank);
            Give(call, forClass);
            (after.PaidSeason, after.PaidScore) = (past.id, before.Score);
            after.Result = new() { schedule_id = past.id, score = before.Score, rank = rank, type = before.Class, reward = new() { ranking = forRank, type = forClass } };
        }
        return Unpaid(before).SelectMany(static mission => RewardsOf(mission.reward_id))
            .Select(static reward => Store.GiftOf(((RewardType)reward.item_type).AsRaidReward(), reward.item_iname, reward.item_num));
    }

    /// <summary>Whether the player could collect for those of the season.</summary>
    public static bool HaveToPay(Call call) => SeasonAt(call.Date)?.id == call.Player.Ranked.Now.Season && Unpaid(call.Player.Ranked.Now).Any();

    private static JSON_VersusRankParam? SeasonAt(DateTime date) =>
        Array.Find(World.VersusRank, season => MasterDate.Parse(season.begin_at) <= date && date < MasterDate.Parse(season.end_at));

    private static JSON_VersusRankParam Season(Call call) => Call.Need(SeasonAt(call.Date), EErrCode.VS_RankOutOfPeriod);

    /// <summary>The player's notes, with the past settled.</summary>
    private static PlayerState.RankNotes Notes(Call call)
    {
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.RankMatch), EErrCode.VS_LvShort);
        Dues.Pay(call);
        var notes = call.Player.Ranked.Change();
        notes.Season = Season(call).id;
        if (notes.Day != call.Today) (notes.Day, notes.Begun, notes.Met) = (call.Today, 0, []);
        return notes;
    }

    /// <summary>The ground of this hour; between two openings there is none.</summary>
    private static ReqRankMatchStatus.EnableTimeSchedule? Opening(Call call, JSON_VersusRankParam season)
    {
        var openings = Array.Find(World.versusenabletime, time => time.id == season.id)!.schedule
            .Where(row => row.add_date is not { Length: > 0 } days || Array.Exists(days, day => MasterDate.Parse(day).Date == call.Date.Date))
            .Select(row => (row.quest_iname, Begin: Seconds(row.begin_time), End: Seconds(row.begin_time) + Seconds(row.open_time))).ToArray();
        double now = call.Date.TimeOfDay.TotalSeconds;
        var (ground, _, end) = Array.Find(openings, time => time.Begin <= now && now < time.End);
        double next = openings.Where(time => time.Begin > now).Select(static time => time.Begin).Append(openings[0].Begin + TimeSpan.SecondsPerDay).First();
        return ground is null ? null : new() { iname = ground, expired = call.Now + (long)(end - now), next = call.Now + (long)(next - now) };

        static double Seconds(string time) => TimeSpan.Parse(time, CultureInfo.InvariantCulture).TotalSeconds;
    }

    /// <summary>The missions that the player has done and not collected for.</summary>
    private static IEnumerable<JSON_VersusRankMissionParam> Unpaid(PlayerState.RankNotes notes) =>
        World.VersusRankMission.Where(mission => IsReached(notes, mission) && !notes.Rewarded.ContainsKey(mission.iname));

    private static bool IsReached(PlayerState.RankNotes notes, JSON_VersusRankMissionParam mission) => notes.Missions.GetValueOrDefault(mission.iname) >= mission.ival;

    private static JSON_VersusRankRewardRewardParam[] RewardsOf(string set) => Array.Find(World.VersusRankReward, known => known.reward_id == set)?.rewards ?? [];

    private static void Give(Call call, string set)
    {
        foreach (var reward in RewardsOf(set)) call.Grant((RewardType)reward.item_type, reward.item_iname, reward.item_num);
    }
}

using System.Text;
using System.Text.Json;
using Server.Calls;
using Server.Http;
using Server.Players;

namespace Server.Features;

/// <summary>Progress in missions. The client counts it and may send it with any request.</summary>
internal static partial class Missions
{
    /// <summary>Keeps the progress that a request brought along. What makes no sense is passed over, since the request is about something else.</summary>
    public static void TakeProgress(Call call) => Take(call, Told(call));

    /// <summary>The same for a request that carries it as texts, each with members of an object.</summary>
    public static void TakeProgress(Call call, params IEnumerable<string?> texts)
    {
        try
        {
            foreach (string? text in texts) Take(call, Told(call, RecordText.Read<Report>(Encoding.UTF8.GetBytes($"{{{text}}}"))));
        }
        catch (JsonException)
        {
            Call.Check(false, Network.EErrCode.IllegalParam);
        }
    }

    private static void Take(Call call, JSON_TrophyProgress[] progress)
    {
        foreach (var told in progress)
        {
            if (Find(told.iname) is not { } mission || !IsOpen(call, mission)) continue;
            Keep(call, mission, told);
            // Titles are not fetched: they come as soon as their mission is reported as done.
            if (mission.DispType == TrophyDispType.Award && told.rewarded_at != 0 && Refusal(call, mission, told) is null) Pay(call, mission, told);
        }
    }

    [Answers("trophy")]
    public static object Progress(Call call) => new JSON_TrophyResponse { trophyprogs = Known(call) };

    [Answers("bingo")]
    public static object ChallengeProgress(Call call) => new FlowNode_ReqBingoProgress.JSON_BingoResponse { bingoprogs = [.. call.Player.Challenges.All] };

    /// <summary>Makes up for missions that the game has spoilt: they count as done, and are paid when the player claims them.</summary>
    [Answers("compensate/receive/trophy")]
    public static object MakeUp(Call call)
    {
        TurnDay(call);
        foreach (var mission in call.Options.MissionsMadeUp.Select(Find).OfType<TrophyParam>().Where(mission => IsOpen(call, mission) && IsBorneOut(call, mission.Objectives[0])))
            Raise(call, mission, mission.Objectives[0].RequiredCount);
        return new ReqCompensateReceiveTrophy.Response();
    }

    public static int Yesterday(Call call) => call.Date.AddDays(-1).ToYMD();

    /// <summary>All ordinary missions that were begun, and yesterday's whose rewards still wait.</summary>
    public static JSON_TrophyProgress[] Known(Call call)
    {
        TurnDay(call);
        return [.. call.Player.LateTrophies.All.Where(static late => late.rewarded_at == 0 && IsReached(Find(late.iname), late)), .. call.Player.Trophies.All];
    }

    /// <summary>Only what the server judges is told here: for the rest, the client may have counted on since it asked.</summary>
    [Answers("trophy2/progress")]
    public static object JudgedProgress(Call call)
    {
        var asked = call.Has("trophies") || call.Has("trophyTypes") ? call.Read<Query>() : new Query();
        List<JSON_TrophyProgress> claimed = [];
        List<Json_Trophy> progress = [];
        foreach (var mission in Table.Value.Values.Where(mission => mission.IsNewTrophyType && IsOpen(call, mission)))
        {
            int type = (int)mission.Objectives[0].type;
            if (asked.trophies?.Contains(mission.iname) == false || asked.trophyTypes?.Contains(type) == false) continue;
            var kept = SectionOf(call, mission).Find(mission.iname);
            if (kept is { rewarded_at: not 0 }) claimed.Add(new() { iname = mission.iname, rewarded_at = (int)TimeManager.FromDateTime(kept.rewarded_at.FromYMD()) });
            else progress.Add(new() { iname = mission.iname, type = type, current_prog = Math.Max(Judge(call, mission) ?? 0, kept?.pts[0] ?? 0) });
        }
        return new JSON_NewTrophyResponse { trophies = new() { claimed = [.. claimed], progress = [.. progress] } };
    }

    private static JSON_TrophyProgress[] Told(Call call)
    {
        if (!call.Has("trophyprogs") && !call.Has("bingoprogs")) return [];
        return Told(call, call.Read<Report>());
    }

    private static JSON_TrophyProgress[] Told(Call call, Report report)
    {
        TurnDay(call);
        return [.. (report.trophyprogs ?? []).Concat(report.bingoprogs ?? []).OfType<JSON_TrophyProgress>()];
    }

    /// <summary>Counts only rise, and no further than to their goal. Null for a daily mission of a day that is over.</summary>
    private static JSON_TrophyProgress? Keep(Call call, TrophyParam mission, JSON_TrophyProgress told)
    {
        if (SectionOf(call, mission, told.ymd) is not { } section) return null;
        bool wasReached = section.Find(mission.iname) is { } before && IsReached(mission, before);
        var kept = Raise(section, mission, Judge(call, mission) ?? told.pts?.FirstOrDefault() ?? 0, Math.Min(told.ymd, call.Date.ToYMD()));
        if (!wasReached && IsReached(mission, kept) && mission.ContainsCondition(TrophyConditionTypes.dailyall)) Seasons.Count(call, TrophyConditionTypes.dailyall, day: kept.ymd.FromYMD());
        return kept;
    }

    private static void Raise(Call call, TrophyParam mission, int count) => Raise(SectionOf(call, mission), mission, count, call.Date.ToYMD());

    private static JSON_TrophyProgress Raise(Section<JSON_TrophyProgress> section, TrophyParam mission, int count, int day)
    {
        var kept = section.Find(mission.iname) ?? section.Add(new() { iname = mission.iname, pts = [0], ymd = day });
        count = Math.Min(count, mission.Objectives[0].RequiredCount);
        if (count > kept.pts[0]) section.Change(mission.iname)!.pts[0] = count;
        return kept;
    }

    private static Section<JSON_TrophyProgress> SectionOf(Call call, TrophyParam mission) => mission.IsChallengeMission ? call.Player.Challenges : call.Player.Trophies;

    private static Section<JSON_TrophyProgress>? SectionOf(Call call, TrophyParam mission, int ymd) =>
        !mission.IsDaily || ymd == call.Date.ToYMD() ? SectionOf(call, mission) : ymd == Yesterday(call) ? call.Player.LateTrophies : null;

    private static bool IsReached(TrophyParam? mission, JSON_TrophyProgress kept) => kept.pts[0] >= mission?.Objectives[0].RequiredCount;

    /// <summary>Daily missions begin anew, also for somebody who plays through midnight.</summary>
    private static void TurnDay(Call call)
    {
        var player = call.Player;
        int today = call.Date.ToYMD(), yesterday = Yesterday(call);
        // A clock put back over midnight makes nothing undone.
        foreach (var early in player.LateTrophies.All.Where(late => late.ymd > yesterday).ToArray()) player.LateTrophies.Change(early.iname)!.ymd = yesterday;
        foreach (var early in player.Trophies.All.Where(kept => kept.ymd > today && Find(kept.iname) is { IsDaily: true }).ToArray()) player.Trophies.Change(early.iname)!.ymd = today;

        // The day's first call has paid what is left, but not if a clock that was put back has come to the same midnight again.
        if (player.LateTrophies.All.Any(late => late.ymd < yesterday && late.rewarded_at == 0 && IsReached(Find(late.iname), late)) || TreasuresLeft(call).Any()) Dues.Pay(call);
        foreach (var late in player.LateTrophies.All.Where(late => late.ymd != yesterday).ToArray()) player.LateTrophies.Remove(late.iname);
        foreach (var old in player.Trophies.All.Where(kept => kept.ymd != today && Find(kept.iname) is { IsDaily: true }).ToArray())
        {
            player.Trophies.Remove(old.iname);
            if (old.ymd == yesterday) player.LateTrophies.Add(old);
        }
    }

    private sealed class Report
    {
        public JSON_TrophyProgress?[]? trophyprogs { get; init; }
        public JSON_TrophyProgress?[]? bingoprogs { get; init; }
    }

    private sealed class Query
    {
        public string[]? trophies { get; init; }
        public int[]? trophyTypes { get; init; }
    }
}

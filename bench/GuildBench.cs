/*
 * Measures how long a real server takes to answer each guild screen over HTTP. Run starts the
 * server on a temporary database, with this assembly's routes added so that Grow can be called as
 * bench/guild. The local Measure then founds the guilds, lets the members apply to the first one,
 * and asks for each screen as that guild's founder. When it is done, the server is shut down
 * before its database files are deleted.
 */
using System.Diagnostics;
using Server;
using Server.Calls;
using VIDA;
using Vrn.Network;

namespace Bench;

/// <summary>A league of twenty guilds, one of them with thirty members, in the middle of a season: how long the server needs for each screen.</summary>
internal static class GuildBench
{
    private const int Guilds = 20, Members = 30, Times = 40, BlowsADay = 3, Rate = 100;

    /// <summary>
    /// Each entry holds the printed name, the path and the parameters as JSON. The league has to
    /// stay last, because Measure reads total_count from the answer of the last entry.
    /// </summary>
    private static readonly (string Screen, string Path, string Parameters)[] Screens =
    [
        ("the yard", "guild", "{}"), ("the strongest guilds", "guild/ranking", "{}"), ("training", "guild_training", "{}"),
        ("the raid", "guildraid", "{}"), ("its log", "guildraid/btl/log", "{\"page\":1}"), ("guilds in the raid", "guildraid/ranking", "{\"page\":1}"),
        ("members in the raid", "guildraid/ranking/port", "{\"page\":1}"), ("laps", "guildraid/ranking/damage/summary", "{\"page\":1}"),
        ("the war", "gvg", "{}"), ("guilds at war", "gvg/ranking/group", "{}"), ("members at war", "gvg/ranking/beat", "{\"page\":1}"), ("a place", "gvg/node/detail", "{\"id\":1,\"page\":1}"),
        ("the leagues", "gvg/league", "{\"league_id\":\"\",\"target_rank\":1,\"limit\":50}"),
    ];

    public static void Run()
    {
        // The process id keeps two benches that run at once from sharing a database.
        string file = Path.Combine(Path.GetTempPath(), $"tessaril-guilds-{Environment.ProcessId}.db");
        EngineLog.Output = null;
        TimeManager.Device = new Calendar();
        var server = GameServer.Start(new ServerOptions { Database = file, Seasoned = true, Routes = Routes.In(typeof(GuildBench).Assembly) }).GetAwaiter().GetResult();
        Measure(server).GetAwaiter().GetResult();
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        foreach (string left in Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*")) File.Delete(left);
    }

    /// <summary>Gives the caller's guild all the room there is, and a month's worth of blows.</summary>
    [Answers("bench/guild")]
    public static object Grow(Call call)
    {
        var guild = call.Commons.Guilds.Change(call.Player.Membership.Now.gid)!;
        foreach (var building in Server.Players.Tables.World.Master.GuildFacility) guild.Points[building.iname] = 1_000_000;
        (guild.Rate, guild.IsOpen) = (Rate, true);
        var raid = call.Commons.GuildRaids.All.FirstOrDefault(raid => raid.Guild == guild.Id);
        // Without a raid no blows are added. Otherwise there are 30 × 3 × 20 = 1,800, spread over
        // the members the guild has at that moment, five bosses and four rounds: i = 31 has score
        // 131, boss Period × 10 + 2 and round 4.
        for (int i = 0; raid is not null && i < Members * BlowsADay * 20; i++)
        {
            raid.Blows.Add(new()
            {
                Player = guild.Members[i % guild.Members.Count], At = raid.At - i, Score = 100 + i, Damage = 100 + i, Boss = raid.Period * 10 + 1 + i % 5, Round = 1 + i % 4, Report = (int)call.Commons.NextId(),
            });
        }
        return new { gid = guild.Id };
    }

    /// <summary>
    /// Within this class the name Measure means this method and hides the class of that name, so
    /// the timing is done here by hand.
    /// </summary>
    private static async Task Measure(GameServer server)
    {
        var player = await BenchPlayer.SignIn(server);
        // The first guild must be founded and opened by Grow before the others apply to it.
        long guild = await Found(player, 0);
        for (int i = 1; i < Guilds; i++) await Found(await BenchPlayer.SignIn(server), i);
        for (int i = 1; i < Members; i++) await (await BenchPlayer.SignIn(server)).Ask("guild/apply/send", $"{{\"gid\":{guild}}}");
        Console.WriteLine($"{BenchPlayer.Cut(await player.Ask("guild", "{}"), "count")} members, {BenchPlayer.Cut(await player.Ask(Screens[^1].Path, Screens[^1].Parameters), "total_count")} guilds");
        foreach (var (screen, path, parameters) in Screens)
        {
            string answer = await player.Ask(path, parameters);
            // A refusal would be answered quickly and look like a good time, so anything but stat
            // 0 stops the bench. This first request also goes untimed.
            if (BenchPlayer.Cut(answer, "stat") != "0") throw new InvalidDataException($"{path}: {answer[..Math.Min(answer.Length, 200)]}");
            var (process, times) = (Process.GetCurrentProcess(), new List<double>());
            var before = process.UserProcessorTime;
            for (int i = 0; i < Times; i++)
            {
                long start = Stopwatch.GetTimestamp();
                await player.Ask(path, parameters);
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            // Process keeps the values it has read, so without Refresh the difference would be
            // zero. The time is that of the whole process, server and client together.
            process.Refresh();
            double used = (process.UserProcessorTime - before).TotalMilliseconds / Times;
            Console.WriteLine($"{screen,-24} {times.Order().ElementAt(Times / 2),7:0.0} ms, {used,6:0.0} ms of the processor (limit 50)");
        }
    }

    private static async Task<long> Found(BenchPlayer player, int number)
    {
        // The order matters: Grow changes the guild that the caller belongs to, and adds blows
        // only if that guild has a raid by then.
        await player.Ask("guild/create", $"{{\"name\":\"Guild {number}\",\"award_id\":\"ge_trowel\"}}");
        await player.Ask("guildraid", "{}");
        return long.Parse(BenchPlayer.Cut(await player.Ask("bench/guild", "{}"), "gid"), System.Globalization.CultureInfo.InvariantCulture);
    }
}

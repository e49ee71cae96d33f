using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>The whole program in its window, as a player who returns starts it.</summary>
internal static class StartBench
{
    private const int Runs = 5;

    /// <summary>Where the game was published to; without it, the one built beside this program is measured.</summary>
    public static string? Published { get; set; }

    public static void Run()
    {
        var save = Directory.CreateTempSubdirectory("tessaril");
        try
        {
            Start(save.FullName); // fills the cache
            Dictionary<string, int>[] runs = [.. Enumerable.Range(0, Runs).Select(_ => Start(save.FullName))];
            Console.WriteLine($"{"start to title, warm cache",-44} {Median("title"),8} ms   (limit 2500)");
            Console.WriteLine($"{"memory at home",-44} {Median("memory"),8} MB   (limit 420)");

            int Median(string figure) => runs.Select(run => run[figure]).Order().ElementAt(Runs / 2);
        }
        catch (InvalidOperationException e)
        {
            Console.WriteLine($"start and memory: not measured. {e.Message}");
        }
        finally
        {
            save.Delete(recursive: true);
        }
    }

    private static Dictionary<string, int> Start(string save)
    {
        var start = Published is null ? new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Tessaril.dll"), "pace", save])
            : new ProcessStartInfo(Path.Combine(Published, "Tessaril"), ["pace", save]);
        start.RedirectStandardOutput = true;
        using var game = Process.Start(start)!;
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries);
        game.WaitForExit();
        if (game.ExitCode != 0) throw new InvalidOperationException("The game did not reach home.");
        return lines.Select(static line => line.Split(' ')).Where(static words => words is ["title" or "memory", _])
            .ToDictionary(static words => words[0], static words => int.Parse(words[1], CultureInfo.InvariantCulture));
    }
}

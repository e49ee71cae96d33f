using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>The whole program in its window, as a player who returns starts it.</summary>
internal static class StartBench
{
    private const int Runs = 5;

    public static void Run()
    {
        var save = Directory.CreateTempSubdirectory("tessaril");
        try
        {
            Start(save.FullName); // fills the cache
            Dictionary<string, int>[] runs = [.. Enumerable.Range(0, Runs).Select(_ => Start(save.FullName))];
            Console.WriteLine($"{"start to title, warm cache",-44} {Median("title"),8} ms   (limit 3000)");
            Console.WriteLine($"{"memory at home",-44} {Median("memory"),8} MB   (limit 500)");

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
        string program = Path.Combine(AppContext.BaseDirectory, "Tessaril.dll");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "pace", save]) { RedirectStandardOutput = true })!;
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries);
        game.WaitForExit();
        if (game.ExitCode != 0) throw new InvalidOperationException("The game did not reach home.");
        return lines.Select(static line => line.Split(' ')).Where(static words => words is ["title" or "memory", _])
            .ToDictionary(static words => words[0], static words => int.Parse(words[1], CultureInfo.InvariantCulture));
    }
}

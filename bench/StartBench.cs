/*
 * Times the published game by starting it as a process of its own and reading the figures it
 * prints. Run publishes the game first if no folder is given, starts it once to fill the cache,
 * then takes the median of several starts that share the same save folder. Both temp folders are
 * deleted at the end, also after a failure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The whole program in its window, as a player who returns starts it.</summary>
internal static class StartBench
{
    private const int Runs = 5;

    /// <summary>Where the game was published to; without it, it is published first, since that is what players start.</summary>
    public static string? Published { get; set; }

    public static void Run()
    {
        var (save, made) = (Directory.CreateTempSubdirectory("tessaril"), Directory.CreateTempSubdirectory("tessaril"));
        try
        {
            string game = Path.Combine(Published ?? Publish(made.FullName), "Tessaril");
            Start(game, save.FullName); // fills the cache
            Dictionary<string, int>[] runs = [.. Enumerable.Range(0, Runs).Select(_ => Start(game, save.FullName))];
            Console.WriteLine($"{"start to title, warm cache",-44} {Median("title"),8} ms   (limit 2500)");
            Console.WriteLine($"{"memory at home",-44} {Median("memory"),8} MB   (limit 420)");

            // Sorts the five figures and takes index 2: 2100, 1900, 2600, 2000 and 2050 give 2050.
            // Each run must have printed the figure, or the lookup throws.
            int Median(string figure) => runs.Select(run => run[figure]).Order().ElementAt(Runs / 2);
        }
        catch (InvalidOperationException e)
        {
            Console.WriteLine($"start and memory: not measured. {e.Message}");
        }
        finally
        {
            save.Delete(recursive: true);
            made.Delete(recursive: true);
        }
    }

    /// <summary>
    /// The project's path is relative, so the bench must be started from the folder that holds src.
    /// </summary>
    private static string Publish(string folder)
    {
        using var publish = Process.Start("dotnet",
            ["publish", "src/Tessaril", "-r", RuntimeInformation.RuntimeIdentifier, "--self-contained", "-o", folder, "--nologo", "-v", "quiet"]);
        publish.WaitForExit();
        return publish.ExitCode == 0 ? folder : throw new InvalidOperationException("The game could not be published from here.");
    }

    private static Dictionary<string, int> Start(string program, string save)
    {
        using var game = Process.Start(new ProcessStartInfo(program, ["pace", save]) { RedirectStandardOutput = true })!;
        // Reads to the end before waiting for the exit; the other way round, a game that fills the
        // pipe would wait for a reader forever.
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries);
        game.WaitForExit();
        if (game.ExitCode != 0) throw new InvalidOperationException("The game did not reach home.");
        // Keeps lines of exactly two words that start with title or memory, such as "title 1843",
        // and passes over the rest. A second line for the same figure would throw in ToDictionary.
        return lines.Select(static line => line.Split(' ')).Where(static words => words is ["title" or "memory", _])
            .ToDictionary(static words => words[0], static words => int.Parse(words[1], CultureInfo.InvariantCulture));
    }
}

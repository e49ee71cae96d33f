using System.Diagnostics;
using System.Text;

namespace Visits.Tests;

/// <summary>A game that plays one visit after the other; starting it anew for each would take longer than most visits.</summary>
public sealed class Guest : IDisposable
{
    private const string Ended = "ended with "; // as the program writes it
    private static readonly TimeSpan Longest = TimeSpan.FromMinutes(8);

    private Process? game;

    /// <returns>What the game complained of.</returns>
    public string Play(string visit, out bool arrived)
    {
        game ??= Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Tessaril.dll"), "visits"])
        {
            RedirectStandardInput = true, RedirectStandardError = true,
        })!;
        using var limit = new CancellationTokenSource(Longest);
        using var end = limit.Token.Register(game.Kill);
        game.StandardInput.WriteLine(visit);
        var complaint = new StringBuilder();
        arrived = false;
        while (game.StandardError.ReadLine() is { } line)
        {
            arrived = line == Ended + "0";
            if (arrived) return complaint.ToString();
            complaint.AppendLine(line);
        }
        // It ends after a failure, so the next visit gets another.
        Dispose();
        game = null;
        return complaint.ToString();
    }

    public void Dispose()
    {
        if (game is null) return;
        game.StandardInput.Close();
        game.WaitForExit();
        game.Dispose();
    }
}

using System.Diagnostics;
using Engine.Window;
using VIDA;

namespace Tessaril;

/// <summary>
/// Goes from the start to home, and prints how long the title took and how much memory home needs. The game speaks the language that
/// TESSARIL_LANGUAGE names, as in visits.
/// </summary>
internal static class Pace
{
    private const int FramesAtHome = 30;
    private static readonly TimeSpan Longest = TimeSpan.FromMinutes(2);

    public static int Measure(GameWindow window)
    {
        using var process = Process.GetCurrentProcess();
        if (Environment.GetEnvironmentVariable("TESSARIL_LANGUAGE") is { Length: > 0 } language) GameUtility.Config_Language = language;
        PlayersLanguage.Speak();
        SceneManager.Load("Boot");
        // Every frame is drawn and takes its real time, as for a player.
        for (var frame = Stopwatch.StartNew(); SceneManager.ActiveScene != "Title";)
        {
            if (DateTime.Now - process.StartTime > Longest) throw new TimeoutException("The title never opened.");
            double seconds = frame.Elapsed.TotalSeconds;
            frame.Restart();
            window.Frame(seconds);
            Objects.Find("AgreeToTerms").OrNull()?.Get<Toggle>()?.IsOn = true;
        }
        window.Frame(0);
        Console.WriteLine($"title {(DateTime.Now - process.StartTime).TotalMilliseconds:0}");

        var visitor = new Visitor(window.Skip) { Patience = 900, Breath = 5 };
        visitor.Passes = [.. visitor.Passes, "Onward"];
        visitor.Tap("Begin");
        visitor.Until("The player is known or asked for a name", () => SceneManager.ActiveScene == "Home" || visitor.CanTap("Enter"));
        if (SceneManager.ActiveScene != "Home")
        {
            visitor.Tap("Name");
            visitor.Type("Tilda");
            visitor.Tap("Enter");
        }
        visitor.Until("The town stands", static () => HomeWindow.Current is { IsReadyInTown: true } && Objects.Find("Town").Exists());
        for (int i = 0; i < FramesAtHome; i++) window.Frame(1 / 30.0);
        process.Refresh();
        Console.WriteLine($"memory {process.WorkingSet64 >> 20}");
        return 0;
    }
}

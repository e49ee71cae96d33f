using System.Diagnostics;
using Engine.Window;
using VIDA;

namespace Tessaril;

/// <summary>
/// Plays the road through the game with scripted hands, as a new player and then once more as one who returns, and saves a picture
/// at each stop. Only the stops are drawn.
/// </summary>
internal sealed partial class Tour(GameWindow window, string folder)
{
    private const double LongestStart = 3; // seconds until the title of a second start
    private const int LongestBattle = 30 * 60 * 10; // frames
    private const string Again = "again";

    /// <summary>How they are dealt. The party wins the first, whoever has joined it at the kiln.</summary>
    public const int Battles = 1;

    private readonly Visitor visitor = new(window.Skip) { Patience = 900, Breath = 5 };
    private int stops;

    /// <summary>Whether these arguments ask for the second start, and on which save.</summary>
    public static bool IsReturn(string[] args, out string save)
    {
        save = args is ["tour", _, Again, var given] ? given : "";
        return save != "";
    }

    /// <summary>Starts the program anew on the save that the first start left, at the time that it is now.</summary>
    public static int Return(string folder, string save)
    {
        // Not the process's own path: that is "dotnet" when the program was started as a library.
        using var second = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, nameof(Tessaril)), ["tour", folder, Again, save])
        {
            Environment = { [Calendar.Variable] = TimeManager.Device.ToString() },
        })!;
        second.WaitForExit();
        return second.ExitCode;
    }

    /// <summary>0 when every stop was reached.</summary>
    public int Play() => Run(() =>
    {
        Open();
        Stop("title");
        visitor.Tap("Begin");
        visitor.Tap("Name");
        visitor.Type("Tilda");
        Stop("name");
        visitor.Tap("Enter");
        Opening();
        Home();
        Quest();
    });

    public int PlayAgain() => Run(() =>
    {
        stops = 50;
        double seconds = Open();
        Stop("title-again");
        if (seconds > LongestStart) Console.WriteLine($"That is longer than the {LongestStart} s that a quiet machine may take.");
        Questions();
        Windows();
        visitor.Tap("Begin");
        Home();
    });

    /// <summary>How many seconds after the start of the process the title stood.</summary>
    private double Open()
    {
        SceneManager.Load("Boot");
        window.Frame(0);
        Tell("First picture", SinceStart());
        Arrive("Title");
        double seconds = SinceStart();
        Tell("Title", seconds);
        return seconds;

        static double SinceStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        static void Tell(string what, double seconds) => Console.WriteLine($"{what} {seconds:0.00} s after the start of the process");
    }

    /// <summary>Whoever needs no guide still summons somebody, and keeps the first who comes.</summary>
    private void Opening()
    {
        visitor.Reach("No");
        Stop("guide");
        visitor.Tap("No");
        visitor.Tap("Open the kiln");
        visitor.Tap("Skip");
        visitor.Reach("Welcome!");
        Stop("first-summon");
        visitor.Tap("Welcome!");
    }

    private void Home()
    {
        Arrive("Home");
        visitor.Until("The town shows", static () => HomeWindow.Current is { IsSceneChanging: false } && Objects.Find("Town").Exists());
        string[] passes = visitor.Passes;
        visitor.Passes = [.. passes, "Onward"];
        visitor.Until("Home has told all", static () => HomeWindow.Current is { IsReadyInTown: true });
        visitor.Passes = passes;
        visitor.TapAway("Onward");
        Stop("home");
    }

    private void Settle() => visitor.Until("The room stands", static () => HomeWindow.Current is { IsSceneChanging: false } && !GameUtility.IsScreenFading);

    private void Arrive(string scene) => visitor.Until(scene + " opens", () => SceneManager.ActiveScene == scene);

    /// <summary>From home through one quest and back. The machine fights for the player.</summary>
    private void Quest()
    {
        visitor.Tap("Quest");
        visitor.Until("The quests show", static () => Objects.Find("QuestList").Exists());
        Settle();
        Stop("quests");
        visitor.Tap("Prepare");
        visitor.Until("The party shows", static () => Objects.First<PartyWindow2>().Exists());
        Stop("party");
        GameUtility.Config_UseAutoPlay.Value = true;
        visitor.Tap("Set out");
        Arrive("Battle");
        Story();
        visitor.Until("The battle begins", static () => SceneBattle.Instance.OrNull() is { QuestStart: true } && !GameUtility.IsScreenFading);
        visitor.Frames(30);
        Stop("battle");
        (visitor.Patience, visitor.Breath) = (LongestBattle, 0);
        visitor.Until("The battle is over", static () => Objects.First<QuestResult>().Exists());
        Stop("result");
        (visitor.Patience, visitor.Breath) = (900, 5);
        if (GlobalVars.PlayerLevelChanged)
        {
            visitor.Until("The new level shows", static () => Objects.First<PlayerLevelUpList>().Exists());
            Stop("level-up");
            visitor.Tap("Onward");
        }
        visitor.Tap("Next quest");
        visitor.Until("The next quest shows", static () => Objects.Find("QuestList").Exists());
        Settle();
        visitor.Back();
        Home();
    }

    /// <summary>A moment of the film and the first line of the scene. The visitor skips the rest, as he does with all stories.</summary>
    private void Story()
    {
        string[] passes = visitor.Passes;
        visitor.Passes = [];
        visitor.Until("The film runs", static () => Objects.First<MoviePlayer>() is { TimeMs: > 2000 });
        Stop("film");
        visitor.Tap("SkipStory");
        visitor.Tap("Auto");
        for (int taps = 0; taps < 10 && !EventScript.BackLogCanOpen; taps++) // captions wait for one
        {
            visitor.Tap(new Vector2(660, 300));
            visitor.Frames(60);
        }
        visitor.Until("Somebody speaks", static () => EventScript.BackLogCanOpen);
        Stop("story");
        visitor.Passes = passes;
    }

    private int Run(Action road)
    {
        Directory.CreateDirectory(folder);
        try
        {
            road();
            Console.WriteLine("The tour reached all its stops.");
            return 0;
        }
        catch (TimeoutException e)
        {
            Stop("stuck");
            Console.Error.WriteLine($"The tour got stuck. {e.Message}");
            return 1;
        }
    }

    private void Stop(string name)
    {
        visitor.Rest();
        window.SavePicture(Path.Combine(folder, $"{++stops:00}-{name}.png"));
    }
}

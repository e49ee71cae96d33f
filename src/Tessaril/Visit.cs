using System.Text.RegularExpressions;
using Engine.Window;
using Server;
using VIDA;

namespace Tessaril;

/// <summary>
/// Plays a script of steps, one a line, from home on and against the real server. It fails when a step can't be done or anything
/// logs an error. The player is a seasoned one, unless the script begins with "as new". The day's presents are put away first, unless
/// it says "with notices", and the guide stays away unless it says "with the guide". A new player has the opening behind him; one
/// "with the opening" has just typed his name. The gem shop asks for a birthday if the script says "with ages".
/// </summary>
internal sealed partial class Visit(LocalServer server, GameWindow? window, string? folder, FrameCosts? costs = null)
{
    /// <summary>Begins the line that tells a visit's outcome.</summary>
    public const string Ended = "ended with ";

    private const string AsNew = "as new", WithNotices = "with notices", WithGuide = "with the guide", WithOpening = "with the opening", WithAges = "with ages";

    private readonly Visitor visitor = new(costs is not null ? costs.Frame : window is null ? null : window.Skip)
    {
        Patience = 600, Breath = 1, IsHeard = static () => !CriticalSection.GetActive().HasFlag(CriticalSections.Network) || IsStopped,
    };
    private readonly List<string> errors = [];
    private int pictures;

    /// <summary>Whether it is played for pictures of another language.</summary>
    private bool ShowsLanguage { get; init; }

    private bool wantsNotices, wantsGuide;

    /// <summary>
    /// Plays the visits that are named on the input, one after the other and each as if the game had just been started. What went wrong
    /// and a line with the outcome go to the error output.
    /// </summary>
    public static int PlayAll(TextReader names)
    {
        var start = new Rewind();
        while (names.ReadLine() is { } name)
        {
            int result;
            using (new PassingSave())
            {
                Prefs.Reload();
                TimeManager.Device = new Calendar();
                result = Play(name, null);
                AssetManager.UnloadAll();
                GameLoop.Reset();
            }
            start.Restore();
            Console.Error.WriteLine(Ended + result);
            if (result != 0) return result; // who knows what it left half done
        }
        return 0;
    }

    /// <param name="script">Its name or file; a name may be followed by the language in which the game speaks.</param>
    /// <param name="folder">Where pictures go; without one, no window opens.</param>
    /// <param name="costs">Measures its frames.</param>
    public static int Play(string script, string? folder, FrameCosts? costs = null)
    {
        string? language = Environment.GetEnvironmentVariable("TESSARIL_LANGUAGE");
        if (!File.Exists(script) && script.Split(' ') is [var name, var chosen]) (script, language) = (name, chosen);
        string file = File.Exists(script) ? script : Path.Combine(AppContext.BaseDirectory, "Visits", script + ".txt");
        if (!File.Exists(file))
        {
            Console.Error.WriteLine($"There is no visit {script}.");
            return 2;
        }
        string[] lines = File.ReadAllLines(file);
        EngineLog.Output = Environment.GetEnvironmentVariable("TESSARIL_LOG") is null ? null : Console.Out;
        using var server = LocalServer.Start(new ServerOptions
        {
            Seasoned = !lines.Contains(AsNew), SkipsOpening = !lines.Contains(WithOpening), AsksAges = lines.Contains(WithAges), HasSampleNetwork = true,
            FriendsPort = lines.Any(ComesAsFriend) ? 0 : null, BattleSeed = BattleSeed,
        });
        using var window = folder is null ? null : GameWindow.ForLooking();
        if (folder is not null) Directory.CreateDirectory(folder);
        Application.IsPlaying = true;
        server.Connect();
        Friends.MayBeLetIn(server.Own, port: 0);
        if (lines.Any(InvitesPartner)) VIDA.Network.Hosting = Hosting.Open; // also to those who come on this machine
        if (!string.IsNullOrEmpty(language)) GameUtility.Config_Language = language;
        return new Visit(server, window, folder, costs) { ShowsLanguage = folder is not null && !string.IsNullOrEmpty(language) }.Follow(Path.GetFileName(file), lines);
    }

    /// <summary>Plays a script without a window and tells what its frames cost.</summary>
    public static int Measure(string script)
    {
        var costs = new FrameCosts(GameLoop.Step);
        int result = Play(script, null, costs);
        costs.Tell();
        return result;
    }

    private int Follow(string name, string[] lines)
    {
        EngineLog.Received += Note;
        int at = 0;
        (wantsNotices, wantsGuide) = (lines.Contains(WithNotices), lines.Contains(WithGuide));
        if (wantsGuide) visitor.Passes = [.. visitor.Passes.Except(["SkipGuide"])];
        try
        {
            PlayersLanguage.Speak();
            VisitWords.Follow();
            SceneManager.LoadAsync("Boot"); // as the game does
            SignIn(named: !lines.Contains(AsNew), toOpening: lines.Contains(WithOpening));
            int own = lines.TakeWhile(static line => !InvitesPartner(line)).Count();
            InvitePartners(lines[own..]);
            for (at = 1; at <= own; at++)
            {
                string line = lines[at - 1].Trim();
                costs?.Step = line;
                if (line is "" or AsNew or WithNotices or WithGuide or WithOpening or WithAges || line.StartsWith('#')) continue;
                string[] words = line.Split(' ', 2);
                try
                {
                    Step(words[0], words.ElementAtOrDefault(1) ?? "");
                }
                catch (TimeoutException e) when (ShowsLanguage)
                {
                    Console.Error.WriteLine($"{name}, line {at}: {e.Message}"); // the words may not be found in that language, and the pictures are what counts
                }
                if (errors.Count > 0) break;
            }
            AwaitPartner();
        }
        catch (TimeoutException e)
        {
            errors.Add(e.Message);
        }
        finally
        {
            partners.ForEach(static partner => partner.Kill());
            EngineLog.Received -= Note;
        }
        if (errors.Count == 0) return 0;
        Picture("stuck");
        Console.Error.WriteLine($"{name}, line {at}: {string.Join('\n', errors.Distinct())}");
        Console.Error.WriteLine("On the screen: " + string.Join(" | ", Objects.All<Label>().Select(static label => label.Text).Where(static text => text != "")));
        return 1;
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add($"{text}\n{stack}");
    }

    private void SignIn(bool named, bool toOpening = false)
    {
        Await("The title opens", static () => SceneManager.ActiveScene == "Title");
        visitor.Tap("Begin");
        if (!named)
        {
            visitor.Tap("Name");
            visitor.Type("Tilda");
            visitor.Tap("Enter");
        }
        if (!toOpening) ArriveHome();
    }

    private void ArriveHome()
    {
        visitor.Until("Home opens", static () => SceneManager.ActiveScene == "Home" && Objects.Find("Town").Exists());
        if (!wantsGuide) GameManager.Instance.UpdateTutorialFlags("Skipped");
        Settle();
        if (wantsNotices) return;
        string[] passes = visitor.Passes;
        visitor.Passes = [.. passes, "Onward"];
        visitor.Until("Home has told all", static () => HomeWindow.Current is { IsReadyInTown: true });
        visitor.Passes = passes;
        visitor.TapAway("Onward");
        visitor.Patience *= 3; // they come two at a time
        visitor.Until("The news have passed", static () => Objects.First<NotifyListItem>() is null || Objects.First<ContentHeight>() is not null); // or wait behind a window
        visitor.Patience /= 3;
    }

    private void Picture(string name)
    {
        // Between two rooms there is nothing to see but tiles; a dark scene of a story stays dark.
        for (int frame = 0; frame < 300 && FadeController.InstanceExists && FadeController.Instance.IsScreenFaded(0); frame += 10) visitor.Frames(10);
        visitor.Rest();
        Save(name);
    }

    private void Save(string name)
    {
        var texts = Texts().ToList();
        errors.AddRange(texts.Where(HasBareNumber).Select(static label => $"The number has no gaps in “{label.Text}”."));
        errors.AddRange(texts.Where(static label => EmptyPlace().IsMatch(label.Text)).Select(static label => $"A value is missing in “{label.Text}”."));
        if (folder is null) return;
        window!.SavePicture(Path.Combine(folder, $"{++pictures:00}-{name}.png"));
        File.WriteAllLines(Path.Combine(folder, $"{pictures:00}-{name}.texts"), texts.Select(static label => $"{label.Trouble()}\t{label.Text.ReplaceLineEndings(" ")}"));
    }

    private static IEnumerable<Label> Texts() =>
        Objects.All<Label>().Where(static label => label is { Enabled: true, Color.A: > 0.05f, Text: not "" } && Visitor.IsShown(label));

    // Some labels group their digits themselves, and what is typed has no groups. Neither have years, the long codes of players and those of rooms.
    private static bool HasBareNumber(Label label) =>
        label is not (CountingText or CurrencyBitmapText) && BareNumber().IsMatch(label.Text) && label.InParents<InputField>(inactive: true) is null &&
        label.Get<GameParameter>()?.ParameterType != ParameterTypes.MULTI_CURRENT_ROOM_PASSCODE;

    [GeneratedRegex(@"(?<![\w#.,:/&=-])(?!(19|20)\d\d\b)[1-9]\d{3,7}(?!\w)")]
    private static partial Regex BareNumber();

    /// <summary>Where a value belongs.</summary>
    [GeneratedRegex(@"\{\d")]
    private static partial Regex EmptyPlace();

    /// <summary>Only the title is left, and what the game was about to ask the server waits for ever.</summary>
    private static bool IsStopped => NetworkErrorWindow.IsOpen;

    private void Settle()
    {
        WaitForRest();
        visitor.Rest(30);
    }

    // A tap waits until its button can be touched, but a key is lost while a room that has just opened asks the server.
    private void Back()
    {
        WaitForRest();
        visitor.Back();
    }

    private void WaitForRest() => visitor.Until("The game is at rest", static () =>
        (!VIDA.Network.IsConnecting || VIDA.Network.IsStreamConnecting) && !GameUtility.IsScreenFading && HomeWindow.Current is not { IsSceneChanging: true } || IsStopped);
}

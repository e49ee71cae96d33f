using Server;
using VIDA;

namespace Tessaril;

/// <summary>Tells the player of trouble with files.</summary>
internal static class Notice
{
    private const int MostUrgent = 10_000;

    private static GameObject? lasting, passing, unsavedSettings;

    /// <summary>From now on, trouble that the game outlives is told at the title or at home, where it interrupts nothing, or where it has stopped the game.</summary>
    public static void TellTroubles() => GameLoop.On(Phase.Input, static () =>
    {
        if (Troubles.IsInstallationDamaged && SceneManager.ActiveScene != "" && !lasting.Exists()) ShowIncomplete(); // again in each scene
        if (!IsGoodMoment || passing.Exists() && !(passing == unsavedSettings && Troubles.AreUntold)) return;
        if (!Troubles.TryTake(out var trouble)) return;
        Objects.Destroy(unsavedSettings); // a full disk spoils more than those, and that mustn't wait until this is read
        string words = Words(trouble switch
        {
            Trouble.SettingsUnreadable => "SETTINGS_UNREADABLE",
            Trouble.SettingsUnsaved => "SETTINGS_UNSAVED",
            Trouble.DiskFull => "DISK_FULL",
            Trouble.SaveUnwritable => "SAVE_UNWRITABLE",
            Trouble.SaveDamaged => "SAVE_DAMAGED_NOW",
            Trouble.SaveUncopied => "SAVE_UNCOPIED",
            Trouble.PlayerUnsaved => "PLAYER_UNSAVED",
            _ => "DOWNLOAD_DAMAGED",
        }, Paths.Persistent);
        if (trouble is Trouble.DiskFull or Trouble.SaveUnwritable && NetworkRetryWindow.Shown is { } asking)
        {
            (asking.Trouble, asking.Body) = ("embed.DLERR_STORAGE_TITLE", words); // there the player can try again
            return;
        }
        var window = EmbedSystemMessage.Create(words, null);
        window?.Get<CanvasStack>()?.BecomeSystem(MostUrgent); // the screen is about to say that something went wrong, and this is what
        passing = window?.GameObject;
        unsavedSettings = trouble is Trouble.SettingsUnsaved ? passing : null;
    });

    private static bool IsGoodMoment => NetworkErrorWindow.IsOpen || NetworkRetryWindow.Shown is not null
        || SceneManager.ActiveScene is "Title" or "Home" && !VIDA.Network.IsConnecting; // the answer on its way may open such a window

    /// <summary>A text that is there before anything was downloaded.</summary>
    public static string Words(string text, params object[] values) => LocalizedText.Get("embed." + text, values);

    /// <summary>The game can't go on. The words stand here, since the tables of texts may be what is broken.</summary>
    public static void ShowIncomplete()
    {
        string text = $"Some of the game’s own files are missing or damaged, so it can’t go on. Start Tessaril in the folder that it came in. If it is there, unpack or build all of it again. Your saved game is safe.\n\n{Paths.Data}";
        if (!EventSystem.Current.Exists()) _ = new GameObject("Touch", typeof(VIDA_TouchInputModule)); // no scene has brought one
        if (EmbedSystemMessageEx.Create(text) is not { } window)
        {
            lasting = Show(text);
            return;
        }
        lasting = window.GameObject;
        window.AddCancelButton("Quit", true, static _ => Application.Quit(), isBackKey: true);
        window.Get<CanvasStack>()?.BecomeSystem(MostUrgent); // the game may take it for a lost connection, and say so
    }

    /// <summary>Says what keeps a save from being opened, and where it lies.</summary>
    /// <param name="again">Opens the game once more.</param>
    public static void ShowUnopened(Exception e, Action again) => AskAgain(GameServer.TroubleBehind(e) switch
    {
        Trouble.SaveUnwritable => Words("SAVE_LOCKED", Paths.Persistent),
        null when e is UnauthorizedAccessException => Words("SAVE_LOCKED", Paths.Persistent), // the folder can't even be made
        Trouble.DiskFull => Words("SAVE_NO_ROOM", Paths.Persistent),
        _ => Words("SAVE_UNOPENED", e.Message, Paths.Persistent),
    }, again);

    /// <param name="again">Null where trying again can't help.</param>
    public static void AskAgain(string text, Action? again) => Ask(text, again is null ? null : (Words("TRY_AGAIN"), again), Quit);

    public static (string Name, Action Deed) Quit => (Words("QUIT"), Application.Quit);

    /// <summary>A question before there is any scene. The last answer is also that of the back key.</summary>
    public static void Ask(string text, (string Name, Action Deed)? best, params ReadOnlySpan<(string Name, Action Deed)> others)
    {
        if (EmbedSystemMessageEx.Create(text) is not { } window)
        {
            Show(text);
            return;
        }
        var touch = new GameObject("Touch", typeof(VIDA_TouchInputModule));
        if (best is { } one) window.AddButton(one.Name, true, Does(one.Deed));
        for (int i = 0; i < others.Length; i++) window.AddCancelButton(others[i].Name, true, Does(others[i].Deed), isBackKey: i == others.Length - 1);

        EmbedSystemMessageEx.SystemMessageEvent Does(Action deed) => _ =>
        {
            Objects.Destroy(touch); // what follows brings its own
            deed();
        };
    }

    /// <summary>A plain page of text, for trouble that keeps the game from showing anything of its own.</summary>
    public static GameObject Show(string text)
    {
        var page = new GameObject("Notice", typeof(RectTransform), typeof(Canvas));
        var label = new GameObject("Text").Add<Label>();
        var rect = (RectTransform)label.Transform;
        rect.SetParent(page.Transform, keepWorld: false);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, new Vector2(-200, -200));
        (label.Text, label.Size, label.Align) = (text, 25, Align.MiddleCenter);
        return page;
    }
}

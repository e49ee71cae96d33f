using System.Diagnostics;
using Raylib_cs;

namespace Engine.Window;

/// <summary>The native window: opens it, runs the loop in it and shows the picture with bands where shapes differ.</summary>
public sealed class GameWindow : IDisposable
{
    // A window that was covered may have lost its picture, and nobody tells.
    private static readonly TimeSpan LongestRest = TimeSpan.FromSeconds(0.5);

    private readonly CanvasPainter painter;
    private readonly RaylibCard card = new();
    private readonly Stopwatch sinceDrawn = Stopwatch.StartNew();
    private readonly WindowDevices devices = new();
    private WindowPlace? place;
    private (int, int) drawnSize;
    private int rate;
    private bool mustDraw, isPainted, rests;

    public GameWindow(string title, int width, int height)
    {
        if (!Display.IsThere()) throw new NoWindowException();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Without the last one the library waits for a minimised window, and the game would never hear that it was put aside.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        WindowOpening.Open(width, height, title);
        WindowIcon.Wear();
        Raylib.SetExitKey(KeyboardKey.Null); // Escape means "back"
        FollowRate();
        PictureArea.Fit();
        painter = new CanvasPainter();
        GameLoop.On(Phase.Canvases, () =>
        {
            if (GraphicsCard.Present is null) return;
            rests = !(painter.Refresh() | mustDraw | card.HasDrawn);
            if (!rests) Paint();
        });
        DeviceInput.Source = devices;
        Application.ClipboardAccess = (static () => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText); // a picture has no text
        GraphicsCard.Present = card;
        card.BeforeRead = () =>
        {
            if (rests && !isPainted) Paint();
        };
        CardFacts.ReadExtensions = CardExtensions.Read;
    }

    /// <summary>A window for pictures that people look at. It has the size of a usual screen, since a smaller one hides hairlines and blurred signs.</summary>
    public static GameWindow ForLooking() => new("Tessaril", 1920, 1080);

    /// <summary>What the system's task bar shows.</summary>
    public string Title
    {
        set => Raylib.SetWindowTitle(value);
    }

    public bool IsAway => Raylib.IsWindowMinimized();

    /// <summary>Lays the window where the player had it last, or where it suits the screen. From then on it can also fill that.</summary>
    public void FindPlace() => (place = new()).Find();

    /// <summary>Lets a game that runs already come forward in place of this one, which the player has just started. Only Windows asks for that.</summary>
    public static void PassForeground()
    {
        if (OperatingSystem.IsWindows()) Display.PassForeground(Display.Anybody);
    }

    /// <summary>Shows the window to a player who is elsewhere.</summary>
    public void ComeForward()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>Runs frames until the player closes the window or the game ends itself. Only here sounds are heard.</summary>
    /// <param name="mayClose">Asked when the player closes the window.</param>
    public void Run(Func<bool>? mayClose = null)
    {
        using var speakers = new Speakers();
        using var vigil = new Vigil();
        var strain = new Strain();
        bool away = false;
        for (var frame = Stopwatch.StartNew(); !GameLoop.Ended;)
        {
            if (Raylib.WindowShouldClose() && mayClose?.Invoke() != false) Application.Quit();
            if (IsAway != away)
            {
                Mixer.IsAside = away = !away;
                GameLoop.Pause(away);
            }
            if (devices.TakeScreenSwitch()) place?.Switch();
            place?.Follow();
            vigil.Keep(Viewport.KeepAwake && !away);
            double seconds = frame.Elapsed.TotalSeconds;
            frame.Restart();
            Frame(seconds);
            if (card.HasDrawn && !away) strain.Count(frame.Elapsed.TotalSeconds);
        }
        place?.Keep();
    }

    /// <summary>Runs and shows one frame.</summary>
    public void Frame(double seconds) => Frame(seconds, null);

    /// <summary>Draws the picture once more, without any time passing, and saves it.</summary>
    public void SavePicture(string file) => Frame(0, file);

    /// <summary>Runs one frame without drawing it.</summary>
    public void Skip(double seconds)
    {
        var card = GraphicsCard.Present;
        GraphicsCard.Present = null;
        GameLoop.Step(seconds);
        GraphicsCard.Present = card;
    }

    public void Dispose()
    {
        (GraphicsCard.Present, CardFacts.ReadExtensions) = (null, null);
        Raylib.CloseWindow();
    }

    // The game may ask for another rate at any time, and the window may move to another screen. It asks for few frames, as phones need;
    // a screen that can show more gets them, up to what one sees.
    private void FollowRate()
    {
        const int smooth = 60;
        int screen = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        int wanted = Math.Max(Clock.TargetFrameRate, screen > 0 ? Math.Min(screen, smooth) : smooth);
        if (wanted != rate) Raylib.SetTargetFPS(rate = wanted);
    }

    private void Frame(double seconds, string? picture)
    {
        if (Clock.Frame % 60 == 0) FollowRate();
        long began = Stopwatch.GetTimestamp();
        var size = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        mustDraw = picture is not null || size != drawnSize || sinceDrawn.Elapsed > LongestRest || card.HasDrawn; // what was drawn last may be gone now
        isPainted = rests = false;
        card.BeginFrame();
        PictureArea.Fit();
        CardObject.FreeLost();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        if (IsAway && picture is null) Skip(seconds); // nobody would see it
        else GameLoop.Step(seconds);
        Rlgl.DrawRenderBatchActive();
        if (picture is not null) Save(picture);
        if (isPainted)
        {
            Raylib.EndDrawing();
            sinceDrawn.Restart();
            drawnSize = size;
            return;
        }
        // The window still shows the same, so only time has to pass.
        Raylib.PollInputEvents();
        Raylib.WaitTime(Math.Max(0, 1.0 / rate - Stopwatch.GetElapsedTime(began).TotalSeconds));
    }

    private void Paint()
    {
        isPainted = true;
        painter.Draw();
    }

    private static void Save(string file)
    {
        var image = Raylib.LoadImageFromScreen();
        bool saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"Can't write the picture {file}.");
    }
}

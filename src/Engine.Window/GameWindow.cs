using Raylib_cs;

namespace Engine.Window;

/// <summary>The native window: opens it, runs the loop in it and shows the picture with bands where shapes differ.</summary>
public sealed class GameWindow : IDisposable
{
    public GameWindow(string title, int width, int height)
    {
        if (!Display.IsThere()) throw new NoWindowException();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady()) throw new NoWindowException();
        Raylib.SetExitKey(KeyboardKey.Null); // Escape means "back"
        Raylib.SetTargetFPS(Clock.TargetFrameRate);
        PictureArea.Fit();
        var painter = new CanvasPainter();
        GameLoop.On(Phase.Canvases, () =>
        {
            if (GraphicsCard.Present is not null) painter.Draw();
        });
        DeviceInput.Source = new WindowDevices();
        Application.ClipboardAccess = (Raylib.GetClipboardText_, Raylib.SetClipboardText);
        GraphicsCard.Present = new RaylibCard();
        CardFacts.ReadExtensions = CardExtensions.Read;
    }

    /// <summary>Runs frames until the player closes the window or the game ends itself. Only here sounds are heard.</summary>
    public void Run()
    {
        using var speakers = new Speakers();
        bool away = false;
        while (!GameLoop.Ended)
        {
            if (Raylib.WindowShouldClose()) Application.Quit();
            if (Raylib.IsWindowMinimized() != away) GameLoop.Pause(away = !away);
            Frame(Raylib.GetFrameTime());
        }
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

    private void Frame(double seconds, string? picture)
    {
        PictureArea.Fit();
        CardObject.FreeLost();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        GameLoop.Step(seconds);
        Rlgl.DrawRenderBatchActive();
        if (picture is not null) Save(picture);
        Raylib.EndDrawing();
    }

    private static void Save(string file)
    {
        var image = Raylib.LoadImageFromScreen();
        bool saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"Can't write the picture {file}.");
    }
}

/// <summary>The system gives no window: there is no display, or it can't draw.</summary>
public sealed class NoWindowException() : Exception("No window could be opened. Is there a display with OpenGL 3.3?");

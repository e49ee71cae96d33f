using Raylib_cs;

namespace Engine.Window;

/// <summary>The native window: opens it, runs the loop in it and shows the picture with bands where shapes differ.</summary>
public sealed class GameWindow : IDisposable
{
    public GameWindow(string title, int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null); // Escape means "back"
        Raylib.SetTargetFPS(Clock.TargetFrameRate);
        PictureArea.Fit();
        GameLoop.On(Phase.Canvases, new CanvasPainter().Draw);
        DeviceInput.Source = new WindowDevices();
        Application.ClipboardAccess = (Raylib.GetClipboardText_, Raylib.SetClipboardText);
        GraphicsCard.Present = new RaylibCard();
    }

    /// <summary>Called when the picture is complete, before it is shown.</summary>
    public event Action? Drawn;

    /// <summary>Runs frames until the player closes the window or the game ends itself.</summary>
    public void Run()
    {
        while (!GameLoop.Ended)
        {
            if (Raylib.WindowShouldClose()) Application.Quit();
            Frame(Raylib.GetFrameTime());
        }
    }

    /// <summary>Runs and shows one frame.</summary>
    public void Frame(double seconds)
    {
        PictureArea.Fit();
        CardObject.FreeLost();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        GameLoop.Step(seconds);
        Rlgl.DrawRenderBatchActive();
        Drawn?.Invoke();
        Raylib.EndDrawing();
    }

    /// <summary>Saves what the window shows.</summary>
    public static void SavePicture(string file)
    {
        var image = Raylib.LoadImageFromScreen();
        bool saved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"Can't write the picture {file}.");
    }

    public void Dispose()
    {
        GraphicsCard.Present = null;
        Raylib.CloseWindow();
    }
}

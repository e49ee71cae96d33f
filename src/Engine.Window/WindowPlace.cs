using System.Globalization;
using Raylib_cs;

namespace Engine.Window;

/// <summary>Where the player's window lies, how large it is, and whether it fills the screen. All that is found again at the next start.</summary>
internal sealed class WindowPlace
{
    private const string Key = "WINDOW";
    private const int Pause = 10; // frames between two looks, since each waits for the desktop's answer
    private const int Steady = 3; // looks; a desktop tells of a new size first, and then that it has maximised the window

    private enum Filling
    {
        None,
        BesideBars,
        Whole,
    }

    // While the window fills the screen, this is where it goes back to.
    private Rect free;
    private Filling filling;
    private bool wasMaximized;
    private (Rect Place, int Looks) seen;
    private bool isSettled; // since it last filled the screen or was given back, which takes the desktop a moment

    /// <summary>Lays the window where it was last, or where it suits the screen if that place is gone.</summary>
    public void Find()
    {
        Raylib.SetWindowMinSize(640, 360); // in a smaller one nobody could read anything
        string[] kept = Prefs.GetString(Key).Split(' ');
        float[] numbers = [.. kept.SkipLast(1).Select(static text => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0)];
        Lay(numbers is [var x, var y, var width, var height] && IsReachable(new(x, y, width, height)) ? new(x, y, width, height) : Suiting());
        if (!Enum.TryParse(kept[^1], out Filling last)) return;
        if (last == Filling.BesideBars) Raylib.MaximizeWindow();
        if (last == Filling.Whole) Switch();
    }

    /// <summary>Notes what the player has done to the window. To be asked once a frame.</summary>
    public void Follow()
    {
        if (Clock.Frame % Pause != 0) return;
        var place = Now();
        seen = place == seen.Place ? (place, seen.Looks + 1) : (place, 0);
        if (seen.Looks != Steady) return;
        Note(place);
        isSettled = true;
    }

    /// <summary>Keeps also what the player did just before closing the window.</summary>
    public void Keep()
    {
        Note(Now());
        Prefs.Save();
    }

    private void Note(Rect place)
    {
        if (Raylib.IsWindowMinimized()) return;
        if (filling != Filling.Whole) filling = Raylib.IsWindowMaximized() ? Filling.BesideBars : Filling.None;
        if (filling == Filling.None) free = place;
        Prefs.SetString(Key, string.Create(CultureInfo.InvariantCulture, $"{free.X} {free.Y} {free.Width} {free.Height} {filling}"));
    }

    /// <summary>Fills the whole screen, or gives the window back.</summary>
    public void Switch()
    {
        bool fills = filling != Filling.Whole;
        if (fills && isSettled) Note(Now()); // it may have been moved just before
        isSettled = false;
        if (fills) wasMaximized = Raylib.IsWindowMaximized();
        if (OperatingSystem.IsWindows())
        {
            // In the other way, the window would lie over all others there, also while the player is elsewhere.
            Raylib.ToggleBorderlessWindowed();
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        else
        {
            int screen = Raylib.GetCurrentMonitor();
            if (fills) Raylib.SetWindowSize(Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen)); // or the screen would take the window's size
            Raylib.ToggleFullscreen();
        }
        filling = fills ? Filling.Whole : Filling.None;
        if (fills) return;
        Lay(free);
        if (wasMaximized) Raylib.MaximizeWindow();
    }

    private static Rect Now() => new(Raylib.GetWindowPosition(), new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));

    private void Lay(Rect place)
    {
        free = place;
        Raylib.SetWindowSize((int)place.Width, (int)place.Height);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
    }

    /// <summary>As large as there is room on the screen, beside the window's title and the system's bars.</summary>
    private static Rect Suiting()
    {
        var screen = Screen(Raylib.GetCurrentMonitor());
        var size = Viewport.Size * MathF.Min(screen.Width * 0.95f / Viewport.Width, screen.Height * 0.85f / Viewport.Height);
        return new(screen.Min + (screen.Size - size) / 2, size);
    }

    /// <summary>Whether the player could see all of a window there, and take hold of its title.</summary>
    private static bool IsReachable(Rect place) => place is { Width: > 0, Height: > 0 } && Enumerable.Range(0, Raylib.GetMonitorCount()).Select(Screen).Any(screen =>
        place.Width <= screen.Width && place.Height <= screen.Height && screen.Contains(new Vector2(place.X + place.Width / 2, place.Y)));

    private static Rect Screen(int number) => new(Raylib.GetMonitorPosition(number), new(Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number)));
}

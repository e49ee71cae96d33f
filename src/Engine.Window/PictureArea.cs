using Raylib_cs;

namespace Engine.Window;

/// <summary>Where the game's picture lies in the window, in its pixels from the lower left. The rest are black bands.</summary>
internal static class PictureArea
{
    public static int X { get; private set; }
    public static int Y { get; private set; }
    public static int Width { get; private set; }
    public static int Height { get; private set; }

    /// <summary>Follows the window's size.</summary>
    public static void Fit()
    {
        int wide = Raylib.GetRenderWidth(), high = Raylib.GetRenderHeight();
        if (wide < 1 || high < 1) return; // minimized
        Viewport.Scaling = MathF.Min(wide / (float)Viewport.Width, high / (float)Viewport.Height);
        Width = (int)MathF.Round(Viewport.Width * Viewport.Scaling);
        Height = (int)MathF.Round(Viewport.Height * Viewport.Scaling);
        (X, Y) = ((wide - Width) / 2, (high - Height) / 2);
    }

    /// <summary>Has the card draw into the picture.</summary>
    public static void Select() => Rlgl.Viewport(X, Y, Width, Height);
}

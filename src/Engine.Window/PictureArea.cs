using Raylib_cs;

namespace Engine.Window;

/// <summary>Where the game's picture lies in the window, in its pixels from the lower left. The rest are black bands.</summary>
internal static class PictureArea
{
    // Most screens have nearly the picture's shape. There it loses a pixel or two at the sides, since a black line that thin looks like a fault.
    private const float Hair = 0.001f;

    public static int X { get; private set; }
    public static int Y { get; private set; }
    public static int Width { get; private set; }
    public static int Height { get; private set; }

    /// <summary>Follows the window's size.</summary>
    public static void Fit() => Fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    internal static void Fit(int wide, int high)
    {
        if (wide < 1 || high < 1) return; // minimized
        float across = wide / (float)Viewport.Width, up = high / (float)Viewport.Height;
        Viewport.Scaling = MathF.Abs(across - up) < Hair * up ? MathF.Max(across, up) : MathF.Min(across, up);
        Width = Math.Min(wide, (int)MathF.Round(Viewport.Width * Viewport.Scaling));
        Height = Math.Min(high, (int)MathF.Round(Viewport.Height * Viewport.Scaling));
        (X, Y) = ((wide - Width) / 2, (high - Height) / 2);
    }

    /// <summary>Has the card draw into the picture.</summary>
    public static void Select() => Rlgl.Viewport(X, Y, Width, Height);
}

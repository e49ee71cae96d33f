namespace Engine;

/// <summary>
/// The picture that the game lays itself out for. Its size never changes while the program runs; the window scales it and
/// fills other shapes with bands.
/// </summary>
public static class Viewport
{
    public static int Width => 1334;
    public static int Height => 750;

    /// <summary>Window pixels per picture unit, for sharp glyphs and drawing targets.</summary>
    public static float Scaling { get; internal set; } = 1;

    /// <summary>The world is drawn with more pixels than the window has.</summary>
    internal static bool IsFine { get; set; } = true;

    public static bool KeepAwake { get; set; }

    public static Vector2 Size => new(Width, Height);
}

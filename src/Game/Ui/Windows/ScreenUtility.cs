namespace VIDA;

/// <summary>Compares the size of the picture with the one that it had at first.</summary>
public static class ScreenUtility
{
    public static int DefaultScreenWidth { get; } = Viewport.Width;
    public static int DefaultScreenHeight { get; } = Viewport.Height;

    public static float ScreenWidthScale => (float)DefaultScreenWidth / Viewport.Width;
    public static float ScreenHeightScale => (float)DefaultScreenHeight / Viewport.Height;
}

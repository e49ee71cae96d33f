using Raylib_cs;

namespace Engine.Window;

/// <summary>The picture that the window has in its title and in the task bar.</summary>
internal static unsafe class WindowIcon
{
    private static readonly int[] Sizes = [256, 48, 32, 16]; // made smaller by the desktop, it would look ragged

    public static void Wear()
    {
        string file = Path.Combine(Paths.Streaming, "Tessaril.png");
        if (OperatingSystem.IsMacOS() || !File.Exists(file)) return; // there, only programs have icons
        var whole = Raylib.LoadImage(file);
        Raylib_cs.Image[] icons = [.. Sizes.Select(size => Sized(whole, size))];
        Raylib.UnloadImage(whole);
        fixed (Raylib_cs.Image* first = icons) Raylib.SetWindowIcons(first, icons.Length);
        foreach (var icon in icons) Raylib.UnloadImage(icon);
    }

    private static Raylib_cs.Image Sized(Raylib_cs.Image whole, int size)
    {
        var icon = Raylib.ImageCopy(whole);
        Raylib.ImageResize(&icon, size, size);
        return icon;
    }
}

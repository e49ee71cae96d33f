namespace Engine;

/// <summary>A typeface by its name; the window knows its outlines.</summary>
public sealed class Font : Asset;

public static class Fonts
{
    /// <summary>Titles, names, buttons and all numbers.</summary>
    public static Font Title { get; } = new() { Name = "Title" };

    /// <summary>Everything else.</summary>
    public static Font Body { get; } = new() { Name = "Body" };

    /// <summary>Set by the window; without one, texts have fixed measures.</summary>
    internal static TextShaper Shaper { get; private set; } = new FixedShaper();

    /// <summary>The font of that name; unknown names answer the house font.</summary>
    public static Font Get(string name) => name.Equals(Title.Name, StringComparison.OrdinalIgnoreCase) ? Title : Body;

    internal static void Use(TextShaper shaper)
    {
        Shaper = shaper;
        TextLayouts.Clear();
    }
}

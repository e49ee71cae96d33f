namespace Engine;

/// <summary>A typeface by its name; the window knows its outlines.</summary>
public sealed class Font : Asset;

public static class Fonts
{
    private static readonly Dictionary<string, Font> Known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Titles, names, buttons and all numbers.</summary>
    public static Font Title { get; } = new() { Name = "Title" };

    /// <summary>Everything else.</summary>
    public static Font Body { get; } = new() { Name = "Body" };

    /// <summary>The font of that name; unknown names answer the house font.</summary>
    public static Font Get(string name) => Known.GetValueOrDefault(name, name == Title.Name ? Title : Body);
}

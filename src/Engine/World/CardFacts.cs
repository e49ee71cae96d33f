namespace Engine;

public enum CardUse
{
    Mesh,
    Texture,
    Target,
}

/// <summary>What the graphics card can do and what lies on it, for development tools.</summary>
public static class CardFacts
{
    private static readonly (int Count, long Bytes)[] Used = new (int, long)[Enum.GetValues<CardUse>().Length];

    /// <summary>The names of the driver's extensions; none without a window.</summary>
    public static string[] Extensions => ReadExtensions?.Invoke() ?? [];

    internal static Func<string[]>? ReadExtensions { get; set; }

    public static (int Count, long Bytes) Of(CardUse use) => Used[(int)use];

    internal static void Add(CardUse use, int count, long bytes) => Used[(int)use] = (Of(use).Count + count, Of(use).Bytes + bytes);
}

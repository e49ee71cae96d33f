namespace Engine;

public enum LightKind
{
    Spot = 0,
    Directional = 1,
    Point = 2,
}

/// <summary>A fact about a map: its light is baked, so nothing reads this while drawing.</summary>
public sealed class Light : Component
{
    public LightKind Kind = LightKind.Point;
    public Color Color = Color.White;
    public float Intensity = 1;
    public float Range = 10;
    public bool Shadows;
}

/// <summary>The pictures of baked light that renderers name by number.</summary>
public static class Lightmaps
{
    public static List<Texture?> All { get; } = [];
}

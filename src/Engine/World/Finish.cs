namespace Engine;

/// <summary>Materials of the drawn look, which answer light each in their own way.</summary>
public enum FinishKind : byte
{
    Cloth,
    Skin,
    Hair,
    Leaf,
    Clay,
    Glow,
    Jelly,
    Metal,

    /// <summary>Clay with a pattern under the glaze; <see cref="Finish.Trim"/> is its number in the texture.</summary>
    Painted,

    /// <summary>Like <see cref="Painted"/>, but the pattern drifts and the surface glints.</summary>
    Water,
}

/// <summary>
/// The surface at a corner. <see cref="Open"/> is 1 where light comes from everywhere and 0 deep in a fold. Where
/// <see cref="Trim"/> runs through zero between two corners lies a sharp border; its positive side has the trim's colour.
/// </summary>
public record struct Finish(FinishKind Kind, float Open = 1, float Trim = -1, Color32 TrimColor = default);

namespace Engine;

/// <summary>A picture that the graphics card can draw. The bottom row comes first.</summary>
public abstract class Texture : Asset
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>Whether the edge goes on outside, rather than the picture starting again.</summary>
    public bool Clamp { get; set; }

    /// <summary>Whether neighbouring pixels blend when the picture is drawn larger.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>The card's side of this picture, kept by whoever draws.</summary>
    internal CardObject? Card;
}

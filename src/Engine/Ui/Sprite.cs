namespace Engine;

/// <summary>Widths of the edges that keep their size when a sprite is stretched.</summary>
public record struct Border(float Left, float Bottom, float Right, float Top)
{
    public readonly bool IsEmpty => this == default;
}

/// <summary>A part of a texture, used as one picture.</summary>
public sealed class Sprite : Asset
{
    public Sprite(Texture texture, Rect? part = null, Border border = default)
    {
        Texture = texture;
        texture.Clamp = true; // else its edges would mix with those on the other side
        Name = texture.Name;
        Rect = part ?? new Rect(0, 0, texture.Width, texture.Height);
        Border = border;
    }

    public Texture Texture { get; }

    /// <summary>In pixels of the texture.</summary>
    public Rect Rect { get; }
    public Border Border { get; }

    /// <summary>How much of each edge, such as a shadow, lies outside the rectangle that the sprite is shown in.</summary>
    public Border Outside { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Pixels of the texture per unit of a canvas, times a hundred.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The part in texture coordinates.</summary>
    public Rect Uv => new(Rect.X / Texture.Width, Rect.Y / Texture.Height, Rect.Width / Texture.Width, Rect.Height / Texture.Height);
}

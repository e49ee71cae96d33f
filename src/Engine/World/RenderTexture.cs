namespace Engine;

/// <summary>A texture that cameras and passes draw into.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, int depthBits)
    {
        (Width, Height, DepthBits) = (width, height, depthBits);
        Clamp = true;
    }

    public int DepthBits { get; }

    public Surface Color => new(this);
    public Surface Depth => new(this);

    /// <summary>Where drawing goes now; null is the window's picture.</summary>
    public static RenderTexture? Active { get; set; }

    /// <summary>Takes one from the pool; give it back with <see cref="Return"/>.</summary>
    public static RenderTexture Take(int width, int height, int depthBits) => new(width, height, depthBits);

    public static void Return(RenderTexture texture)
    {
    }

    /// <summary>Makes the card's side now rather than at first use.</summary>
    public bool Create() => true;

    /// <summary>Gives the card's memory back; the texture may be used again.</summary>
    public void Release()
    {
    }
}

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

    /// <summary>Where drawing goes now; null is the window's picture.</summary>
    public static RenderTexture? Active { get; set; }
}

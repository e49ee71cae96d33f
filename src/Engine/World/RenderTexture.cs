namespace Engine;

/// <summary>A texture that cameras and passes draw into.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<RenderTexture> Pool = [];

    public RenderTexture(int width, int height, int depthBits)
    {
        (Width, Height, DepthBits) = (Math.Max(1, width), Math.Max(1, height), depthBits);
        Clamp = true;
    }

    /// <summary>Zero for a texture without depths.</summary>
    public int DepthBits { get; }

    public Surface Color => new(this);
    public Surface Depth => new(this);

    /// <summary>Where drawing goes now; null is the window's picture.</summary>
    public static RenderTexture? Active
    {
        get => Graphics.ActiveColor;
        set => Graphics.SetTargets(new(value), new(value));
    }

    /// <summary>
    /// Pixels on the card for each of the texture's own. Pictures about as large as the screen get more, which smooths their
    /// edges and keeps them sharp in a large window; weak cards go without the smoothing.
    /// </summary>
    internal float Density => Width * 4 > Viewport.Width || DepthBits > 0 ? (Viewport.IsFine ? 2 : 1) * Math.Clamp(Viewport.Scaling, 0.5f, 2) : 1;

    /// <summary>Takes one from the pool, with whatever it shows; give it back with <see cref="Return"/>.</summary>
    public static RenderTexture Take(int width, int height, int depthBits)
    {
        int at = Pool.FindIndex(t => t.Width == width && t.Height == height && t.DepthBits == depthBits);
        if (at < 0) return new(width, height, depthBits);
        var texture = Pool[at];
        Pool.RemoveAt(at);
        return texture;
    }

    public static void Return(RenderTexture texture)
    {
        if (texture && !Pool.Contains(texture)) Pool.Add(texture);
    }

    /// <summary>Makes the card's side now rather than at first use.</summary>
    public bool Create()
    {
        var before = Graphics.Save();
        Active = this;
        Graphics.Restore(before);
        return true;
    }

    /// <summary>Gives the card's memory back; the texture may be used again.</summary>
    public void Release()
    {
        Card?.Release();
        Card = null;
    }

    internal override void Discard()
    {
        Pool.Remove(this);
        Release();
        base.Discard();
    }
}

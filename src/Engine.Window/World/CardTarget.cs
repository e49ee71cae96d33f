using Raylib_cs;

namespace Engine.Window;

/// <summary>A texture that can be drawn into, with depths of its own if it wants them.</summary>
internal sealed unsafe class CardTarget : CardTexture
{
    private readonly uint frame;

    // Colours of this one with depths of another. The card deletes depths together with a frame that holds them.
    private readonly Dictionary<CardTarget, uint> borrowing = [];
    private readonly uint depths;

    private CardTarget(int width, int height, bool deep) : base(Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1))
    {
        (Width, Height) = (width, height);
        Takes(CardUse.Target, (deep ? 8L : 4L) * width * height);
        depths = deep ? Rlgl.LoadTextureDepth(width, height, true) : 0;
        frame = NewFrame(depths);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>The card's side of a target in the size that it needs now.</summary>
    public static CardTarget Of(RenderTexture texture)
    {
        int width = (int)MathF.Ceiling(texture.Width * texture.Density), height = (int)MathF.Ceiling(texture.Height * texture.Density);
        if (texture.Card is CardTarget card)
        {
            if (card.Width == width && card.Height == height) return card;
            card.Release(); // the window has another size now
        }
        texture.Card = card = new CardTarget(width, height, texture.DepthBits > 0);
        return card;
    }

    public void Bind(CardTarget? lender)
    {
        if (lender is null || lender == this || lender.depths == 0)
        {
            Rlgl.EnableFramebuffer(frame);
            return;
        }
        if (!borrowing.TryGetValue(lender, out uint shared)) borrowing[lender] = shared = NewFrame(lender.depths);
        Rlgl.EnableFramebuffer(shared);
    }

    protected override void Free()
    {
        foreach (uint shared in borrowing.Values)
        {
            Rlgl.FramebufferAttach(shared, 0, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
            Rlgl.UnloadFramebuffer(shared);
        }
        Rlgl.UnloadFramebuffer(frame);
        base.Free();
    }

    private uint NewFrame(uint depth)
    {
        uint made = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(made, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (depth != 0) Rlgl.FramebufferAttach(made, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return made;
    }
}

using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// Brings textures to the graphics card. Everything there has its colours multiplied by alpha (blend with
/// <see cref="BlendMode.AlphaPremultiply"/>): edges stay free of dark rims when pixels are mixed, and a target that was drawn
/// on a clear ground can be laid over a picture.
/// </summary>
internal static class CardTextures
{
    private static CardTexture? white, clear;

    /// <summary>One white pixel.</summary>
    public static uint White => (white ??= Upload(1, 1, [new Color32(255, 255, 255)], mipmaps: false, smooth: false)).Id;

    /// <summary>The card's number of a texture, brought up to date; a white pixel for none.</summary>
    public static uint Of(Texture? texture)
    {
        if (texture is null || texture.Gone) return White;
        var card = texture.Card as CardTexture;
        if (texture is Texture2D picture && card?.State.Version != picture.Version) card = Refresh(picture, card);
        if (card is null) return (clear ??= Upload(1, 1, [default], mipmaps: false, smooth: false)).Id; // nothing was drawn into it yet
        if (card.State.Smooth != texture.Smooth || card.State.Clamp != texture.Clamp)
            Configure(card, texture.Smooth, texture.Clamp, texture is Texture2D);
        return card.Id;
    }

    public static bool IsOld(Texture2D picture) => !picture.Gone && (picture.Card as CardTexture)?.State.Version != picture.Version;

    /// <summary>Makes a texture of pixels that are multiplied already.</summary>
    public static unsafe CardTexture Upload(int width, int height, ReadOnlySpan<Color32> pixels, bool mipmaps, bool smooth)
    {
        uint id;
        fixed (Color32* data = pixels) id = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        int levels = 1;
        if (mipmaps) Rlgl.GenTextureMipmaps(id, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        var card = new CardTexture(id);
        card.Takes(CardUse.Texture, 4L * width * height);
        Configure(card, smooth, clamp: true, mipmaps);
        return card;
    }

    private static unsafe CardTexture Refresh(Texture2D picture, CardTexture? card)
    {
        using var pixels = picture.ForCard();
        if (card is null)
        {
            card = Upload(picture.Width, picture.Height, pixels.All, mipmaps: true, picture.Smooth);
            picture.Card = card;
        }
        else
        {
            fixed (Color32* data = pixels.All)
                Rlgl.UpdateTexture(card.Id, 0, 0, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, data);
            int levels;
            Rlgl.GenTextureMipmaps(card.Id, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        }
        card.State.Version = picture.Version;
        return card;
    }

    private static void Configure(CardTexture card, bool smooth, bool clamp, bool mipmaps)
    {
        const int magnify = 0x2800, minify = 0x2801, wrapAcross = 0x2802, wrapUp = 0x2803;
        const int nearest = 0x2600, linear = 0x2601, linearMipmaps = 0x2703, repeat = 0x2901, toEdge = 0x812F;
        Rlgl.TextureParameters(card.Id, magnify, smooth ? linear : nearest);
        Rlgl.TextureParameters(card.Id, minify, !smooth ? nearest : mipmaps ? linearMipmaps : linear);
        Rlgl.TextureParameters(card.Id, wrapAcross, clamp ? toEdge : repeat);
        Rlgl.TextureParameters(card.Id, wrapUp, clamp ? toEdge : repeat);
        (card.State.Smooth, card.State.Clamp) = (smooth, clamp);
    }
}

using Jx;

namespace Content.Screens;

/// <summary>The picture whose pixels hold the key that client and server share before anything was downloaded.</summary>
internal static class KeyImage
{
    [File("ScriptableTexture2D.png")]
    private static byte[] Picture()
    {
        var noise = new RandXorshift("key");
        noise.Seed(0x7E55A211);
        var picture = new Texture2D(32, 32);
        for (int i = 0; i < picture.Pixels.Length; i++) picture.Pixels[i] = new Color32((byte)noise.Get(), (byte)noise.Get(), (byte)noise.Get(), 255);
        return picture.ToPng();
    }
}

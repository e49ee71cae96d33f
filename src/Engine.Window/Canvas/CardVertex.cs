using System.Runtime.InteropServices;

namespace Engine.Window;

/// <summary>A corner as the card takes it: place in pixels of the picture, place in the texture, premultiplied colour.</summary>
[StructLayout(LayoutKind.Sequential)]
internal record struct CardVertex(Vector2 Position, Vector2 Uv, Color32 Color)
{
    public const int Size = 20;

    /// <summary>A colour dimmed by an alpha from 0 to 256 and multiplied by its own.</summary>
    public static Color32 Mix(Color32 c, int alpha)
    {
        int a = c.A * alpha >> 8, part = a + (a >> 7);
        return new((byte)(c.R * part >> 8), (byte)(c.G * part >> 8), (byte)(c.B * part >> 8), (byte)a);
    }
}

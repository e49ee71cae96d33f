using SkiaSharp;

namespace Art.Skin;

/// <summary>The colours of all tiles.</summary>
internal static class Palette
{
    public static readonly SKColor Ink = Hex(0x1B2350), Cobalt = Hex(0x2F56C2), Glaze = Hex(0xFDFCF6), Mist = Hex(0xE3EBF8);
    public static readonly SKColor Line = Hex(0xB7C5E2), Clay = Hex(0xD98D60), DeepClay = Hex(0xA9603C), Yolk = Hex(0xFFC53D);
    public static readonly SKColor Iron = Hex(0xE2553A), Slate = Hex(0xA5AFC6), DeepSlate = Hex(0x8F9AB5), Track = Hex(0x4A5688);

    public static SKColor Hex(uint rgb) => new(rgb | 0xFF000000);

    public static SKColor Part(this SKColor color, double alpha) => color.WithAlpha((byte)Math.Round(color.Alpha * alpha));

    /// <summary>The same colour, nearer to white.</summary>
    public static SKColor Lighter(this SKColor c, double part) =>
        new(Up(c.Red, part), Up(c.Green, part), Up(c.Blue, part), c.Alpha);

    private static byte Up(byte value, double part) => (byte)Math.Round(value + (255 - value) * part);
}

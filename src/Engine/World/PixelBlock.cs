using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pixels on their way to the card, with their colours multiplied by alpha. They are megabytes that are needed for a moment, so they lie outside the
/// collected memory, where they would stay until the next full collection.
/// </summary>
internal sealed unsafe class PixelBlock(int count) : IDisposable
{
    private Color32* pixels = (Color32*)NativeMemory.AllocZeroed((nuint)count, (nuint)sizeof(Color32));

    ~PixelBlock() => Free();

    public Span<Color32> All => new(pixels, count);

    /// <summary>Multiplies colours by their alpha.</summary>
    public static PixelBlock Of(ReadOnlySpan<Color32> from)
    {
        var block = new PixelBlock(from.Length);
        from.CopyTo(block.All);
        return block.Multiply();
    }

    /// <summary>The pixels of a file that <see cref="Png.SizeOf"/> has checked.</summary>
    public static PixelBlock OfPng(ReadOnlySpan<byte> file, int count)
    {
        var block = new PixelBlock(count);
        Png.Read(file, block.All);
        return block.Multiply();
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private PixelBlock Multiply()
    {
        foreach (ref var c in All)
            if (c.A != 255) c = new(Part(c.R, c.A), Part(c.G, c.A), Part(c.B, c.A), c.A);
        return this;

        static byte Part(int value, int alpha) => (byte)((value * alpha + 127) / 255);
    }

    private void Free()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }
}

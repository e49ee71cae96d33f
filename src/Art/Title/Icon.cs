using System.Buffers.Binary;
using System.Text;
using Art.Skin;
using SkiaSharp;

namespace Art.Title;

/// <summary>What desktops show for the game: the i of its name on a tile, in the forms that windows and programs take.</summary>
internal static class Icon
{
    private const int Size = 512;

    [Makes("Icon", "Skin", Streams = true)]
    public static void Make(Output to)
    {
        using var picture = Draw();
        to.Write("Tessaril.png", Sized(picture, 256));
        to.Write("Tessaril.ico", ForWindows([.. new[] { 16, 32, 48, 256 }.Select(size => (size, Sized(picture, size)))]));
        to.Write("Tessaril.icns", ForApple(("icp4", Sized(picture, 16)), ("icp5", Sized(picture, 32)), ("ic07", Sized(picture, 128)), ("ic08", Sized(picture, 256)), ("ic09", Sized(picture, 512))));
    }

    private static SKImage Draw()
    {
        using var drawn = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(drawn);
        var pen = new Pen(canvas);
        using var tile = Pen.Oct(16, 16, Size - 32, Size - 32, 84);
        pen.Fill(tile, Palette.Cobalt.Lighter(0.45), Palette.Cobalt, 0, Size);
        pen.Stroke(tile, Palette.Ink, 24);

        using var letter = Logo.DrawIcon(Size);
        float height = Size * 1.04f, width = height * letter.Width / letter.Height;
        using var image = SKImage.FromBitmap(letter);
        canvas.DrawImage(image, SKRect.Create((Size - width) / 2, Size * -0.055f, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
        return SKImage.FromBitmap(drawn);
    }

    private static byte[] Sized(SKImage picture, int size)
    {
        using var small = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(small))
            canvas.DrawImage(picture, SKRect.Create(size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var data = small.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    // A head, an entry of 16 bytes for each picture, then the pictures. A size of 256 is written as 0.
    private static byte[] ForWindows((int Size, byte[] Picture)[] all)
    {
        var file = new List<byte> { 0, 0, 1, 0, (byte)all.Length, 0 };
        int place = file.Count + 16 * all.Length;
        foreach (var (size, picture) in all)
        {
            byte[] entry = [(byte)size, (byte)size, 0, 0, 1, 0, 32, 0, 0, 0, 0, 0, 0, 0, 0, 0];
            BinaryPrimitives.WriteInt32LittleEndian(entry.AsSpan(8), picture.Length);
            BinaryPrimitives.WriteInt32LittleEndian(entry.AsSpan(12), place);
            file.AddRange(entry);
            place += picture.Length;
        }
        return [.. file, .. all.SelectMany(static one => one.Picture)];
    }

    // Pieces within one piece: each has its kind and its length, the head of 8 bytes included.
    private static byte[] ForApple(params (string Kind, byte[] Picture)[] all) => Piece("icns", [.. all.SelectMany(static one => Piece(one.Kind, one.Picture))]);

    private static byte[] Piece(string kind, byte[] content)
    {
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        return [.. Encoding.ASCII.GetBytes(kind), .. length, .. content];
    }
}

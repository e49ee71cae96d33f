/*
 * Checks that Png gives back the pixels it wrote and refuses cut or altered files, and that
 * Texture2D hands the card colours multiplied by alpha.
 */
namespace Engine.Tests;

public class PngTests
{
    [Fact]
    public void Pictures_come_back_as_they_were_written()
    {
        var pixels = new Color32[37 * 5];
        // The casts wrap, and each channel follows its own formula, so swapped channels or rows
        // would show.
        for (int i = 0; i < pixels.Length; i++) pixels[i] = new((byte)(i * 37), (byte)(255 - i), (byte)(i * i), (byte)(i * 7));

        var (width, height, read) = Png.Read(Png.Write(37, 5, pixels));

        Assert.Equal((37, 5), (width, height));
        Assert.Equal(pixels, read);
    }

    [Fact]
    public void Cut_files_are_refused()
    {
        byte[] file = Png.Write(8, 8, new Color32[64]);

        // The last 12 bytes are the empty closing chunk, so every cut tried here also damages
        // something before it.
        for (int length = 0; length < file.Length - 12; length++)
        {
            Assert.Throws<InvalidDataException>(() => Png.Read(file.AsSpan(0, length)));
            Assert.Throws<InvalidDataException>(() => Png.SizeOf(file.AsSpan(0, length)));
        }
        Assert.Equal((8, 8), Png.SizeOf(file));
        // This byte lies before the closing chunk, so SizeOf must check more than the header.
        file[^20] ^= 1;
        Assert.Throws<InvalidDataException>(() => Png.SizeOf(file));
    }

    [Fact]
    public void The_card_gets_colours_multiplied_by_alpha_and_what_was_painted_on_a_file()
    {
        // 200 * 128 / 255 is about 100.4 and becomes 100; full alpha changes nothing.
        var picture = Texture2D.FromPng(Png.Write(2, 1, [new(200, 100, 50, 128), new(9, 8, 7, 255)]));
        using (var first = picture.ForCard()) Assert.Equal([new(100, 50, 25, 128), new(9, 8, 7, 255)], first.All.ToArray());
        picture[1, 0] = new(1, 2, 3, 255);
        using var second = picture.ForCard();
        Assert.Equal([new(100, 50, 25, 128), new(1, 2, 3, 255)], second.All.ToArray());
    }
}

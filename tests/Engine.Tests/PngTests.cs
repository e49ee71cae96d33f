namespace Engine.Tests;

public class PngTests
{
    [Fact]
    public void Pictures_come_back_as_they_were_written()
    {
        var pixels = new Color32[37 * 5];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = new((byte)(i * 37), (byte)(255 - i), (byte)(i * i), (byte)(i * 7));

        var (width, height, read) = Png.Read(Png.Write(37, 5, pixels));

        Assert.Equal((37, 5), (width, height));
        Assert.Equal(pixels, read);
    }

    [Fact]
    public void Cut_files_are_refused()
    {
        byte[] file = Png.Write(8, 8, new Color32[64]);

        for (int length = 0; length < file.Length - 12; length++)
        {
            Assert.Throws<InvalidDataException>(() => Png.Read(file.AsSpan(0, length)));
            Assert.Throws<InvalidDataException>(() => Png.SizeOf(file.AsSpan(0, length)));
        }
        Assert.Equal((8, 8), Png.SizeOf(file));
        file[^20] ^= 1;
        Assert.Throws<InvalidDataException>(() => Png.SizeOf(file));
    }
}

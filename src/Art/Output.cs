using SkiaSharp;

namespace Art;

/// <summary>Takes the files that one maker writes.</summary>
public sealed class Output(string data, string path)
{
    /// <summary>Paths below the folder of made data.</summary>
    public List<string> Files { get; private init; } = [];

    /// <summary>Where other forms of the same files go, for players of that language.</summary>
    public Output In(string language) => new(data, path.Replace("Resources/", $"Resources/UlmyDevelopment/Loc/{language}/Images/", StringComparison.Ordinal)) { Files = Files };

    public void Write(string name, ReadOnlySpan<byte> bytes)
    {
        string file = $"{path}/{name}", place = Path.Combine(data, file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllBytes(place, bytes);
        lock (Files) Files.Add(file);
    }

    public void Write(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Writes a drawn picture as "name.png".</summary>
    public void Picture(string name, SKBitmap picture)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        Write(name + ".png", data.Span);
    }
}

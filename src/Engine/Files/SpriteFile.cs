using System.Text.Json;

namespace Engine;

/// <summary>
/// Sprites: a picture is one as it is; a ".sprite" file beside it, or alone, says more: "border" and "rect" (left, bottom,
/// right, top and left, bottom, width, height), "outside" as the border, "pivot", "ppu", and "texture" when the pixels belong to another picture.
/// </summary>
internal static class SpriteFile
{
    public static Sprite ReadWhole(AssetFile file) => new(TextureOf(file.Path));

    public static Sprite Read(AssetFile file)
    {
        try
        {
            using var json = JsonDocument.Parse(file.Read());
            var facts = json.RootElement;
            var texture = TextureOf(facts.TryGetProperty("texture", out var name) ? name.GetString()! : file.Path);
            float[] border = Numbers(facts, "border", 4) ?? new float[4];
            float[] outside = Numbers(facts, "outside", 4) ?? new float[4];
            float[] pivot = Numbers(facts, "pivot", 2) ?? [0.5f, 0.5f];
            Rect? part = Numbers(facts, "rect", 4) is { } r ? new Rect(r[0], r[1], r[2], r[3]) : null;
            return new Sprite(texture, part, new Border(border[0], border[1], border[2], border[3]))
            {
                Outside = new Border(outside[0], outside[1], outside[2], outside[3]),
                Pivot = new Vector2(pivot[0], pivot[1]),
                PixelsPerUnit = facts.TryGetProperty("ppu", out var ppu) ? ppu.GetSingle() : 100,
            };
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException($"The sprite file is broken: {e.Message}", e);
        }
    }

    private static Texture TextureOf(string path) =>
        (Texture?)AssetTable.Find(path, typeof(Texture2D)) ??
        throw new InvalidDataException($"The sprite's texture {path} is missing.");

    private static float[]? Numbers(JsonElement facts, string name, int count)
    {
        if (!facts.TryGetProperty(name, out var list)) return null;
        float[] numbers = [.. list.EnumerateArray().Select(static n => n.GetSingle())];
        return numbers.Length == count ? numbers : throw new FormatException($"\"{name}\" needs {count} numbers.");
    }
}

using System.Globalization;

namespace VIDA;

/// <summary>Colours as stories name them.</summary>
public static class ColorUtility
{
    private static readonly Dictionary<string, Color32> mNamedColors = new()
    {
        ["aqua"] = new(0, 255, 255), ["black"] = new(0, 0, 0), ["blue"] = new(0, 0, 255), ["brown"] = new(165, 42, 42),
        ["cyan"] = new(0, 255, 255), ["darkblue"] = new(0, 0, 160), ["fuchsia"] = new(255, 0, 255), ["green"] = new(0, 128, 0),
        ["grey"] = new(128, 128, 128), ["lightblue"] = new(173, 216, 230), ["lime"] = new(0, 255, 0), ["magenta"] = new(255, 0, 255),
        ["maroon"] = new(128, 0, 0), ["navy"] = new(0, 0, 128), ["olive"] = new(128, 128, 0), ["orange"] = new(255, 165, 0),
        ["purple"] = new(128, 0, 128), ["red"] = new(255, 0, 0), ["silver"] = new(192, 192, 192), ["teal"] = new(0, 128, 128),
        ["white"] = new(255, 255, 255), ["yellow"] = new(255, 255, 0),
    };

    /// <summary>Black for a name that nobody knows.</summary>
    public static Color32 GetColor(string name) => mNamedColors.GetValueOrDefault(name, new Color32(0, 0, 0));

    /// <summary>A name, or # and one decimal number that holds all four parts.</summary>
    public static Color32 ParseColor(string text)
    {
        if (!text.StartsWith('#') || !int.TryParse(text.AsSpan(1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int parts)) return GetColor(text);
        return new((byte)(parts >> 24), (byte)(parts >> 16), (byte)(parts >> 8), (byte)parts);
    }
}

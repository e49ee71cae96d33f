using SkiaSharp;

namespace Art;

/// <summary>The typeface of all words in pictures.</summary>
internal static class Lettering
{
    private const string Family = "Averia Serif GWF";

    /// <summary>Without it the machine's own typeface steps in.</summary>
    public static bool IsInstalled { get; } = Find() is not null;

    public static SKTypeface Open() => Find() ?? SKTypeface.Default;

    /// <summary>The typeface at a size, or smaller where a line needs more room than there is.</summary>
    public static SKFont Fitting(SKTypeface face, float size, float room, params IEnumerable<string> lines)
    {
        var font = new SKFont(face, size);
        font.Size *= Math.Min(1, room / lines.Max(line => font.MeasureText(line)));
        return font;
    }

    private static SKTypeface? Find() => SKFontManager.Default.MatchFamily(Family, SKFontStyle.Bold);
}

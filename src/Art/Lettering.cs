using SkiaSharp;

namespace Art;

/// <summary>The typeface of all words in pictures.</summary>
internal static class Lettering
{
    private const string Family = "Averia Serif GWF";

    /// <summary>Without it the machine's own typeface steps in.</summary>
    public static bool IsInstalled { get; } = Find() is not null;

    public static SKTypeface Open() => Find() ?? SKTypeface.Default;

    private static SKTypeface? Find() => SKFontManager.Default.MatchFamily(Family, SKFontStyle.Bold);
}

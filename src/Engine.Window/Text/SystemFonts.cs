using System.Text;
using SkiaSharp;

namespace Engine.Window;

/// <summary>
/// Finds typefaces: the house fonts that lie beside the game's files or are installed, else the nearest of a short list, and for a
/// character that they lack whatever the system has.
/// </summary>
internal sealed class SystemFonts : TextShaper
{
    private static readonly string[] TitleFamilies = ["Averia Serif GWF", "Noto Serif", "Georgia", "DejaVu Serif"];
    private static readonly string[] BodyFamilies = ["Cabin", "Noto Sans", "Segoe UI", "Helvetica Neue", "DejaVu Sans"];

    private readonly SKFontManager manager = SKFontManager.Default;
    private readonly HarfBuzzSharp.Buffer buffer = new();
    private readonly List<Face> faces = [];
    private readonly Dictionary<LetterStyle, Face> chosen = [];
    private readonly Dictionary<(int, LetterStyle), Face> substitutes = [];
    private readonly Dictionary<LetterStyle, List<Face>> helpers = [];
    private readonly Dictionary<(string, int, bool), Face> byName = [];

    public Face this[int number] => faces[number];

    private const string NoBreaks = "\u00A0\u202F";

    public override (float Ascent, float Descent, float Line) Measures(LetterStyle style) => FaceOf(style).Measures;

    public override void Shape(ReadOnlySpan<char> text, LetterStyle style, List<ShapedGlyph> into)
    {
        if (text.Contains('\'')) text = text.ToString().Replace('\'', '’'); // as printers set it, whichever was typed
        if (text.ContainsAny(NoBreaks)) text = text.ToString().Replace(NoBreaks[0], ' ').Replace(NoBreaks[1], ' '); // few typefaces have them
        var main = FaceOf(style);
        if (text.Contains('ẞ') && !main.Has('ẞ')) text = text.ToString().Replace('ẞ', 'ß'); // another typeface would stand out more
        int start = 0;
        Face? run = null;
        for (int i = 0; i < text.Length;)
        {
            Rune.DecodeFromUtf16(text[i..], out var rune, out int length);
            var face = main.Has(rune.Value) ? main : run is not null && Joins(rune) ? run : Substitute(rune, style, main);
            if (run is not null && face != run)
            {
                run.Shape(text[start..i], start, buffer, into);
                start = i;
            }
            run = face;
            i += length;
        }
        run?.Shape(text[start..], start, buffer, into);
    }

    // Marks and joiners belong to the character before them, in its typeface.
    private static bool Joins(Rune rune) =>
        Rune.GetUnicodeCategory(rune) is System.Globalization.UnicodeCategory.NonSpacingMark or
            System.Globalization.UnicodeCategory.Format or System.Globalization.UnicodeCategory.EnclosingMark;

    private static SKFontStyle StyleOf(LetterStyle style)
    {
        int weight = style.Bold || style.Font == Fonts.Title ? 700 : 500;
        return new SKFontStyle(weight, (int)SKFontStyleWidth.Normal, style.Italic ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);
    }

    private Face FaceOf(LetterStyle style)
    {
        if (chosen.TryGetValue(style, out var known)) return known;
        var look = StyleOf(style);
        var typeface = OfHouse(style);
        foreach (string family in style.Font == Fonts.Title ? TitleFamilies : BodyFamilies)
            typeface ??= manager.MatchFamily(family, look);
        return chosen[style] = Open(typeface ?? SKTypeface.Default, style);
    }

    /// <summary>The build lays them there (Typefaces.targets), so that everybody sees the same letters.</summary>
    private SKTypeface? OfHouse(LetterStyle style)
    {
        string name = (style.Font == Fonts.Title ? "AveriaSerifGWF-Bold" : style.Bold ? "Cabin-Bold" : "Cabin-Medium") + (style.Italic ? "Italic" : "");
        return manager.CreateTypeface(Path.Combine(Paths.Data, "Typefaces", name + (style.Font == Fonts.Title ? ".ttf" : ".otf")));
    }

    private Face Substitute(Rune rune, LetterStyle style, Face main)
    {
        if (substitutes.TryGetValue((rune.Value, style), out var known)) return known;

        // The system takes a millisecond to answer, and one typeface usually has all characters of a script.
        if (!helpers.TryGetValue(style, out var list)) helpers[style] = list = [];
        var face = list.Find(f => f.Has(rune.Value));
        if (face is null)
        {
            string kind = style.Font == Fonts.Title ? "serif" : "sans-serif";
            if (manager.MatchCharacter(kind, StyleOf(style), ["ja"], rune.Value) is { } typeface) face = Open(typeface, style);
            if (face is { HasOutlines: false }) face = null; // coloured pictures show as a box, like what nobody has
            if (face is not null) list.Add(face);
        }
        return substitutes[(rune.Value, style)] = face ?? main;
    }

    private Face Open(SKTypeface typeface, LetterStyle style)
    {
        bool slanted = style.Italic && typeface.FontSlant == SKFontStyleSlant.Upright;
        var key = (typeface.FamilyName, typeface.FontWeight * 4 + (int)typeface.FontSlant, slanted);
        if (byName.TryGetValue(key, out var known)) return known;
        var face = new Face(faces.Count, typeface, slanted);
        faces.Add(face);
        return byName[key] = face;
    }
}

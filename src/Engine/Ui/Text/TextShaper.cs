using System.Globalization;

namespace Engine;

/// <summary>How letters look beside their font.</summary>
internal readonly record struct LetterStyle(Font Font, bool Bold, bool Italic);

/// <summary>The drawn form of one character. All lengths count in font sizes.</summary>
/// <param name="Index">The character's place in the text.</param>
/// <param name="Face">The typeface that has it, as the shaper numbers them.</param>
/// <param name="Glyph">Its number there.</param>
/// <param name="Advance">How far the next one stands.</param>
/// <param name="Offset">Shift from the place on the line.</param>
/// <param name="Ink">What it covers, seen from its place; empty for a space.</param>
internal readonly record struct ShapedGlyph(int Index, int Face, int Glyph, float Advance, Vector2 Offset, Rect Ink);

/// <summary>Turns characters into glyphs and knows their measures.</summary>
internal abstract class TextShaper
{
    /// <summary>Height above and depth below the line, both positive, and the distance of lines.</summary>
    public abstract (float Ascent, float Descent, float Line) Measures(LetterStyle style);

    /// <summary>Adds one glyph for each shown character, left to right.</summary>
    public abstract void Shape(ReadOnlySpan<char> text, LetterStyle style, List<ShapedGlyph> into);
}

/// <summary>
/// The same measures on every machine, for running without a window: half a font size for each character, a whole one for
/// wide ones.
/// </summary>
internal sealed class FixedShaper : TextShaper
{
    public override (float Ascent, float Descent, float Line) Measures(LetterStyle style) => (0.95f, 0.25f, 1.2f);

    public override void Shape(ReadOnlySpan<char> text, LetterStyle style, List<ShapedGlyph> into)
    {
        for (int i = 0; i < text.Length; i++)
        {
            if (char.IsLowSurrogate(text[i])) continue;
            float width = char.GetUnicodeCategory(text[i]) is UnicodeCategory.Control or UnicodeCategory.NonSpacingMark ? 0
                : LineBreaks.IsWide(text[i]) || char.IsHighSurrogate(text[i]) ? 1 : 0.5f;
            var ink = char.IsWhiteSpace(text[i]) ? default : new Rect(0, 0, width, 0.7f);
            into.Add(new(i, 0, text[i], width, Vector2.Zero, ink));
        }
    }
}

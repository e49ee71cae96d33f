namespace Engine.Tests.Ui;

/// <summary>Without a window each letter is half its size wide, a Japanese one as wide as its size.</summary>
public class TextTests : UiTest
{
    private static Label Text(string text, float width = 100, float height = 100)
    {
        var rect = (RectTransform)Box(Screen(), "box", 0, 0, width, height).Transform;
        var o = new GameObject("label");
        o.Add<RectTransform>().SetParent(rect, false);
        var label = o.Add<Label>();
        ((RectTransform)o.Transform).SizeDelta = new(width, height);
        (label.Size, label.Text) = (20, text);
        return label;
    }

    /// <summary>
    /// Measures at width 100 whatever the label's own size. The slices keep the spaces and line
    /// feeds that end a line, which is why they show up in the expected texts.
    /// </summary>
    private static string Lines(Label label, string text) =>
        string.Join('|', label.Measure(text, new(100, 1000)).Lines.Select(l => text[l.Start..l.End]));

    [Theory]
    [InlineData("one two three", "one two |three")]
    [InlineData("one two\u00A0three", "one |two\u00A0three")]
    [InlineData("longer × 12", "longer |× 12")] // a count stays whole
    [InlineData("abcdefghijklm", "abcdefghij|klm")]
    [InlineData("a\n\nb\n", "a\n|\n|b\n|")]
    [InlineData("日本語の文章", "日本語の文|章")]
    [InlineData("日本語の文。", "日本語の|文。")] // no line begins with a full stop
    [InlineData("", "")]
    public void Lines_end_where_they_may(string text, string lines) => Assert.Equal(lines, Lines(Text(""), text));

    [Fact]
    public void Measures_are_right_at_once()
    {
        var label = Text("one two three");
        Assert.Equal(130, label.PreferredWidth);
        // Two lines of 24 at the label's width of 100, while the preferred width of 130 is that of
        // the unbroken text.
        Assert.Equal(48, label.PreferredHeight, 0.01f);
        label.Text = "one";
        Assert.Equal(30, label.PreferredWidth);
        label.Truncate = true;
        Assert.Equal(4, label.Measure("one two", new(40, 30)).VisibleCount);
    }

    [Theory]
    [InlineData("one two", 70)]
    [InlineData("one two\n", 70)] // only an empty line is missing
    [InlineData("one two three", 80)]
    [InlineData("one two ab three", 100)] // "b" gives way to them
    [InlineData("abcdefghijklm", 100)]
    public void What_is_cut_short_ends_in_dots(string text, float width)
    {
        var label = Text("");
        label.Truncate = true;
        // A height of 30 has room for one line. The dots take 10: "one two" becomes 80, while "one
        // two ab" already fills 100 and must lose its last letter to stay there.
        var line = Assert.Single(label.Measure(text, new(100, 30)).Lines);
        Assert.Equal(width, line.Width);
    }

    [Fact]
    public void Tags_colour_letters_and_leave_the_lines_alone()
    {
        // The unknown tag c stays as text, so eight characters remain, and seven of them have four
        // corners each.
        const string tagged = "<color=red>a</color><color=\"#0000ff80\">b</color> <c>c<b>d</b>";
        var label = Text(tagged);
        Assert.Equal("ab <c>cd", RichText.Parse(tagged, true).Plain);
        Frame();
        Assert.Equal(4 * 7, label.Mesh.Count); // the space has no corners
        Assert.Equal(new Color32(255, 0, 0), label.Mesh[0].Color);
        Assert.Equal(new Color32(0, 0, 255, 128), label.Mesh[4].Color);
        // The third visible character is the "<" of the unknown tag, in the label's own white.
        Assert.Equal(new Color32(255, 255, 255), label.Mesh[8].Color);
        Assert.True(label.Mesh[0].Position.Y > label.Mesh[3].Position.Y && label.Mesh[1].Position.X > label.Mesh[0].Position.X);

        label.Rich = false;
        Assert.Equal(tagged.Length * 10, label.PreferredWidth);
    }

    [Fact]
    public void The_largest_fitting_size_is_taken()
    {
        var label = Text("one two three", 65, 60);
        (label.BestFit, label.MinSize, label.MaxSize) = (true, 5, 60);
        Frame();
        // At 19 "one two" would take 66.5 of 65, and three lines would need 68.4 of 60.
        Assert.Equal(18, label.Mesh.Glyphs[0].Size); // "one two" takes 63, two lines 43.2
        label.Text = "incomprehensible";
        Frame();
        // 16 letters take 64 at size 8 and 72 at size 9.
        Assert.Equal(8, label.Mesh.Glyphs[0].Size); // a word is not cut for it
    }

    [Theory]
    [InlineData("one two", 24, 20, 1)]
    [InlineData("one two thr", 24, 16, 1)]
    [InlineData("one two thr", 40, 16, 1)] // two lines would stand out above and below
    [InlineData("one two three4", 24, 12, 1)] // no room for a second line
    [InlineData("one two three4", 36, 15, 2)]
    [InlineData("one two three4", 60, 20, 2)]
    [InlineData("one two three four", 24, 12, 2)] // at the sides nothing may stand out
    [InlineData("incomprehensible", 60, 12, 1)] // a word is not cut for it
    [InlineData("one two three four", 60, 18, 2, 16)]
    public void A_text_shrinks_before_it_touches_the_sides(string text, float height, int size, int lines, int smallest = 12)
    {
        // The margins leave 90 of 100. "one two thr" takes 88 at 16 and 93.5 at 17; "one two
        // three4" fits one line only at 12, but at a height of 36 two lines of 18 allow 15. In the
        // last case "three four" needs exactly 90 at 18.
        var label = Text(text, 100, height);
        (label.Shrinks, label.Margin, label.MinSize) = (true, 5, smallest);
        Frame();
        // Letters of one line share their origin's height, so the distinct heights count the
        // lines.
        Assert.Equal((size, lines), (label.Mesh.Glyphs[0].Size, label.Mesh.Glyphs.Select(static glyph => glyph.Origin.Y).Distinct().Count()));
    }

    [Fact]
    public void Texts_of_a_row_shrink_together()
    {
        var (shorter, longer) = (Text("one", 100, 24), Text("one two thr", 100, 24));
        longer.Transform.SetParent(shorter.Transform);
        // Both name the same transform as their row, so the 16 that the longer text needs also
        // holds for "one", which would fit at 20.
        foreach (var label in (Label[])[shorter, longer]) (label.Shrinks, label.Margin, label.Row) = (true, 5, shorter.Transform);
        Frame();
        Assert.Equal(16, shorter.Mesh.Glyphs[0].Size);

        // Only the longer label changes, yet the shorter one has to grow back as well.
        longer.Text = "two";
        Frame();
        Assert.Equal(20, shorter.Mesh.Glyphs[0].Size);
    }

    [Fact]
    public void Pointers_find_carets_and_links()
    {
        var label = Text("ab <link=https://x.test>cd</link>");
        label.Align = Align.MiddleCenter;
        // Indices count visible letters, not tags: "ab cd" is 50 wide and centred, so it starts at
        // -25 and index 3 lies at -25 + 30 = 5.
        Assert.Equal(new Vector2(-25, -12), Round(label.CaretAt(0)));
        Assert.Equal(new Vector2(5, -12), Round(label.CaretAt(3)));
        Assert.Equal(3, label.IndexAt(new(6, 0)));
        Assert.Equal(5, label.IndexAt(new(40, 0)));
        // LinkAt takes screen positions, unlike the two calls above, which count from the label's
        // middle at (50, 50). Ten to the right lies on "c", ten to the left on "b".
        Assert.Equal("https://x.test", label.LinkAt(new(50 + 10, 50)));
        Assert.Null(label.LinkAt(new(50 - 10, 50)));

        static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
    }
}

/*
 * Checks what LocalizedText, Written, Words and Telling make of numbers, dates and names in
 * different languages. The language and the dictionary of Words are static, so the tests set them,
 * read the result and put them back, in Dispose or in a finally block. Without that, a later test
 * would start in a foreign language.
 */
using System.Globalization;

namespace VIDA.Tests;

/// <summary>Numbers, months and plural forms as each language writes them, whatever the machine's own is.</summary>
public sealed class LanguageTests : IDisposable
{
    private readonly string? before = GameUtility.Config_Language;
    private readonly CultureInfo machine = CultureInfo.CurrentCulture;

    /// <summary>
    /// Arabic (Saudi Arabia) has its own calendar and signs, so a format that falls back on the
    /// machine's culture shows up in the results.
    /// </summary>
    public LanguageTests() => CultureInfo.CurrentCulture = new CultureInfo("ar-SA");

    public void Dispose() => (GameUtility.Config_Language, CultureInfo.CurrentCulture) = (before, machine);

    [Theory]
    [InlineData("english", "1,214,000", "10 Jun 2026", "0 b")]
    [InlineData("french", "1\u202F214\u202F000", "10 juin 2026", "0 a")]
    [InlineData("german", "1.214.000", "10 Juni 2026", "0 b")]
    [InlineData("spanish", "1.214.000", "10 jun 2026", "0 b")]
    public void Each_language_writes_in_its_own_way(string language, string number, string date, string none)
    {
        GameUtility.Config_Language = language;
        // The sign in front is the true minus, U+2212, and not the hyphen.
        Assert.Equal([number, "−" + number], new[] { 1_214_000, -1_214_000 }.Select(static value => Written.Number(value)));
        Assert.Equal(number, LocalizedText.Get("{0}", 1_214_000));
        // The format 0 keeps a year free of group separators, and MMM turns the number 6 into the
        // month's name.
        Assert.Equal(date, LocalizedText.Get("{2} {1:MMM} {0:0}", 2026, 6, 10));
        Assert.Equal("1 a", LocalizedText.Get("{0} {0:a|b}", 1));
        Assert.Equal("2 b", LocalizedText.Get("{0} {0:a|b}", 2));
        // French counts zero as singular, the other three as plural.
        Assert.Equal(none, LocalizedText.Get("{0} {0:a|b}", 0));
        Assert.Equal("once", LocalizedText.Get("{0:once|# times}", 1));
        Assert.Equal("0 times", LocalizedText.Get("{0:once|# times}", 0));
    }

    [Fact]
    public void What_players_have_written_is_never_translated()
    {
        var (mine, theirs) = (new JSON_ViewGuild { name = "Gong" }, new JSON_ViewGuild { name = "Noon Ringers" });
        try
        {
            Dictionary<string, string> sayings = new() { ["Noon Ringers"] = "Mittagsläuter" };
            // Gong has a translation among the words but not among the people. A guild's name is
            // looked up among the people, so Gong stays as it is.
            Words.Speak(new Dictionary<string, string>(sayings) { ["Gong"] = "Glocke" }, people: sayings);
            Words.Translate(mine);
            Words.Translate(theirs);
            Assert.Equal(("Gong", "Mittagsläuter"), (mine.name, theirs.name));
        }
        finally
        {
            Words.Speak(null);
        }
    }

    [Fact]
    public void What_the_server_tells_is_written_by_the_readers_game()
    {
        // A plain string is kept as written, with its U+001F read as a space, while a Telling.Word
        // is translated. The language is chosen after this call, so numbers get their form in
        // Read.
        string told = Telling.Of("{2}: {0}, {1}, {3:0.0}", "Gong\u001f#1", new Telling.Word("Gong"), 12_000, 2.5f);
        GameUtility.Config_Language = "german";
        try
        {
            Words.Speak(new Dictionary<string, string> { ["Gong"] = "Glocke" });
            Assert.Equal("12.000: Gong #1, Glocke, 2,5", Telling.Read(told));
            // A text that Telling.Of didn't make comes back untouched, braces included.
            Assert.Equal("Gong {0}", Telling.Read("Gong {0}"));
        }
        finally
        {
            Words.Speak(null);
        }
    }
}

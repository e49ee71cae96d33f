/*
 * Runs TextsCommand on a temporary folder and checks which translations it keeps, moves or
 * refuses. List writes the English table, Texts runs the command, Put hands in one translation
 * through a file, and Find reads the resulting entry back from the German files. The files are the
 * only state between these steps, so List and Texts have to run before Find or Put can look
 * anything up.
 */
using Content.Translation;

namespace Content.Tests;

/// <summary>Translators' work outlives whatever happens to the English.</summary>
public sealed class TranslationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_translation_follows_its_English()
    {
        List("rooms\tsys.A\t\t\tSell all {0}", "rooms\tsys.B\t\t\tThe kiln is \"warm\" \\n again", "rooms\tsys.C\t\t\tGood evening");
        Assert.Equal(0, Texts("german"));
        Put("Sell all {0}", "Alle {0} verkaufen");
        Put("The kiln is \"warm\" \\n again", "Der Ofen ist „warm“ \\n und \"heiß\"");
        Put("Good evening", "Good evening\tGuten Abend"); // a line of a list with translations, changed in place

        // The new list holds three cases: the kiln text has moved to another group and key, the
        // selling text has grown by a word, and the morning text is new. The evening text is
        // missing until the last list.
        List("general\tsys.Z\t\t\tThe kiln is \"warm\" \\n again", "rooms\tsys.A\t\t\tSell all {0} now", "rooms\tsys.D\t\t\tGood morning");
        Texts("german");
        Assert.Equal("Der Ofen ist „warm“ \\n und \"heiß\"", Find("The kiln is \"warm\" \\n again").Translation); // moved
        // Before holds the English that the translation was made for, which shows the translator
        // what has changed.
        Assert.Equal(("Alle {0} verkaufen", "Sell all {0}"), (Find("Sell all {0} now").Translation, Find("Sell all {0} now").Before)); // changed a little
        Assert.Equal("", Find("Good morning").Translation);

        List("rooms\tsys.C\t\t\tGood evening");
        Texts("german");
        Assert.Equal(("Guten Abend", null), (Find("Good evening").Translation, Find("Good evening").Before)); // was gone, and came back
    }

    /// <summary>
    /// Placeholders may change their order but not their number or index, and a plural form or a
    /// choice keeps its count of options: two forms cannot become three. Line breaks and closing
    /// tags have to survive as well.
    /// </summary>
    [Theory]
    [InlineData("{0} {0:gem|gems} for {1}", "{1}: {0} {0:Edelstein|Edelsteine}", true)]
    [InlineData("{0} gems", "Edelsteine", false)]
    [InlineData("{0} gems", "{1} {0}", false)]
    [InlineData("{0:a|b}", "{0:a|b|c}", false)]
    [InlineData("Sell it? [Sell|Keep]", "Verkaufen? [Verkaufen|Behalten]", true)]
    [InlineData("Sell it? [Sell|Keep]", "Verkaufen?", false)]
    [InlineData("One<br>two", "Eins zwei", false)]
    [InlineData("Good night", "Gute\tNacht", false)]
    [InlineData("Good night", "Good night\t", false)]
    [InlineData("<color=#fff>A</color>", "<color=#fff>A</color>", true)]
    [InlineData("<color=#fff>A</color>", "<color=#fff>A", false)]
    public void What_the_game_puts_in_has_to_be_there(string english, string translation, bool fits)
    {
        List("rooms\tsys.A\t\t\t" + english);
        Texts("german");
        // A refused translation gives 1 and leaves the entry empty.
        Assert.Equal(fits ? 0 : 1, Put(english, translation));
        Assert.Equal(fits ? translation : "", Find(english).Translation);
    }

    private void List(params string[] lines) => File.WriteAllLines(Path.Combine(folder, "texts.tsv"), lines);

    private int Texts(params string[] wish) => new TextsCommand(Path.Combine(folder, "texts.tsv"), Path.Combine(folder, "Texts")).Run(wish);

    /// <summary>
    /// Single throws if the English is missing or occurs twice, so the texts within one list have
    /// to differ.
    /// </summary>
    private PoEntry Find(string english) => Directory.GetFiles(Path.Combine(folder, "Texts", "german")).SelectMany(PoFile.Read).Single(entry => entry.English == english);

    private int Put(string english, string translation)
    {
        // A line is the entry's number, a tab and the translation. The number is looked up at each
        // call because the entries change with the list.
        string file = Path.Combine(folder, "back.txt");
        File.WriteAllText(file, $"{Find(english).Number}\t{translation}\n");
        return Texts("german", "put", file);
    }
}

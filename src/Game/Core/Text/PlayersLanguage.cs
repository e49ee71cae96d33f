using System.Globalization;

namespace VIDA;

/// <summary>Gives everything that is loaded from now on the words of the player's language.</summary>
public static class PlayersLanguage
{
    /// <summary>Stands in a third column beside what neighbours say where players write, too.</summary>
    public const string Saying = "said";

    private static string? spoken;
    private static string? read;

    /// <summary>Begins the very first start in the system's language, if it is one of the game's.</summary>
    public static void Choose(CultureInfo system)
    {
        if (Prefs.GetString(GameUtility.CONFIG_LANGUAGE, GameUtility.Lang_none) != GameUtility.Lang_none) return;
        GameUtility.Config_Language = system.TwoLetterISOLanguageName switch { "fr" => GameUtility.Lang_fr, "de" => GameUtility.Lang_de, "es" => GameUtility.Lang_es, _ => GameUtility.Lang_en };
    }

    /// <summary>Takes up the chosen language, or a newer book of it.</summary>
    public static void Speak()
    {
        CultureInfo.CurrentCulture = GameUtility.CultureSetting; // the machine's own has another calendar, or writes numbers that nobody here can read
        string language = GameUtility.Config_Language is GameUtility.Lang_fr or GameUtility.Lang_de or GameUtility.Lang_es ? GameUtility.Config_Language : GameUtility.Lang_en;
        string? words = language == GameUtility.Lang_en ? null : AssetManager.LoadTextData($"Loc/{language}/words");
        if (language == spoken && words == read) return;
        (spoken, read) = (language, words);
        LocalizedText.UnloadAll();
        var (book, sayings) = Read(words ?? "");
        Words.Speak(words is null ? null : book, AssetManager.FormsIn(language), sayings);
    }

    /// <summary>Reads a book: lines of English, a tab and the translation.</summary>
    public static (Dictionary<string, string> Book, Dictionary<string, string> Sayings) Read(string words)
    {
        var (book, sayings) = (new Dictionary<string, string>(), new Dictionary<string, string>());
        foreach (string line in words.Split('\n'))
        {
            if (line.Split('\t') is not [var english, var said, .. var kind]) continue;
            book[Broken(english)] = Broken(said);
            if (kind is [Saying]) sayings[Broken(english)] = Broken(said);
        }
        return (book, sayings);

        static string Broken(string text) => text.Replace("<br>", "\n", StringComparison.Ordinal);
    }
}

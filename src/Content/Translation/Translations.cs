namespace Content.Translation;

/// <summary>All that has been translated into one language.</summary>
public sealed class Translations
{
    /// <summary>The languages that the game speaks besides English, by the names that it stores.</summary>
    public static readonly string[] Languages = [GameUtility.Lang_fr, GameUtility.Lang_de, GameUtility.Lang_es];

    private readonly Dictionary<(string, string), PoEntry> entries = [];

    public Translations(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var entry in Directory.GetFiles(folder, "*.po").Order(StringComparer.Ordinal).SelectMany(PoFile.Read))
            if (entry.Translation != "" && (!entries.TryGetValue(entry.Key, out var known) || known.Before is not null)) entries[entry.Key] = entry;
    }

    /// <summary>The translation, or the English where there is none that fits. One whose English has changed a little serves until somebody looks at it.</summary>
    public string Of(string english, string sense = "") =>
        entries.TryGetValue((sense, english), out var entry) && TextShape.Problem(english, entry.Translation) is null ? entry.Translation : english;
}

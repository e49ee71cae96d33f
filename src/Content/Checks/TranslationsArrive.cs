/*
 * Compares the finished translations of each language with that language's tables, and reports
 * places where the English line still stands. Tables turns the lines of a language into a
 * dictionary from "table.key" to all that follows the key.
 */
using Content.Translation;

namespace Content.Checks;

/// <summary>A text that has been translated doesn't show in English, whatever else stands on its line.</summary>
internal sealed class TranslationsArrive : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        var english = Tables(GameUtility.Lang_en);
        foreach (string language in Translations.Languages)
        {
            var said = Tables(language);
            // Passed over are translations equal to their English and those whose English is no
            // longer the table's. The rest of the line must match too, further columns included.
            foreach (var (_, entry) in FinishedTranslations.Of(language))
                if (entry.Translation != entry.English && english.GetValueOrDefault(entry.Place) is { } words && words.Split('\t')[0] == entry.English && said.GetValueOrDefault(entry.Place) == words)
                    report.Error($"Loc/{language}", $"{entry.Place} is still English, though its translation is there");
        }

        // The first line of a key wins; without DistinctBy a second would make ToDictionary throw.
        Dictionary<string, string> Tables(string language) =>
            (from file in content.Files
             where file.StartsWith($"Loc/{language}/", StringComparison.OrdinalIgnoreCase)
             from line in Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n')
             where line.Contains('\t')
             select (Key: $"{Path.GetFileNameWithoutExtension(file)}.{line.Split('\t')[0]}", Text: line.Split('\t', 2)[1]))
            .DistinctBy(static line => line.Key).ToDictionary(static line => line.Key, static line => line.Text);
    }
}

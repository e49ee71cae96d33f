/*
 * Looks in the English tables and in the content's labels for words the glossary rules out, and
 * reports each with the word players know. Run gathers the texts and Check tries the glossary on
 * one text. The place given with a text is its key for a table line and its file for a label; it
 * decides the one exception, that for training.
 */
using System.Text.RegularExpressions;

namespace Content.Checks;

/// <summary>Players read one word for one thing, wherever it stands. Stories may speak as they like.</summary>
internal sealed class OneWordForOneThing : IContentCheck
{
    private const string Texts = "Loc/english/";

    private static readonly (Regex Wrong, string Right)[] Glossary =
    [
        (Word("enem(y|ies)"), "foe"), (Word("combination"), "teamwork"), (Word("advised"), "recommended"), (Word("job levels?"), "job rank"),
        (Word("tap|taps|tapping"), "click"), (Word("hone|honed"), "level up"), (Word("(concept|picture) cards?"), "card"), (Word("premium|paid gems?"), "bought gems"),
        (Word("pieces? of gear"), "artifact"), (Word("energy"), "stamina"),
        (Word("devices?|machines?"), "computer"), (Word("health"), "HP"), (Word("help aside|without help"), "borrowed unit"), (Word("without continuing|after a continue"), "get up again"),
        (Word("co-op"), "together"), (Word("near by"), "nearby"), (Word("ability levels?"), "ability rank"),
    ];

    /// <summary>The guild's training ground runs on energy indeed.</summary>
    private static readonly Regex Training = new("guild|34002", RegexOptions.IgnoreCase | RegexOptions.Compiled);

    public void Run(BakedContent content, Report report)
    {
        foreach (string file in content.Files.Where(static file => file.StartsWith(Texts, StringComparison.OrdinalIgnoreCase)))
        {
            foreach (string line in Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n'))
            {
                // Only a line of exactly two columns is checked; others are passed over.
                if (line.Split('\t') is [var key, var text]) Check(text, key, problem => report.Error(file, $"{key} {problem}"));
            }
        }
        foreach (var (file, label) in content.All<Label>()) Check(label.Text, file, problem => report.Error(file, label, problem));
    }

    private static void Check(string text, string place, Action<string> complain)
    {
        foreach (var (wrong, right) in Glossary)
        {
            // Match finds the first place alone, so a row complains once per text. The exception
            // lifts only the stamina row: where the place has "guild" in it, "energy" passes and
            // "enemy" is still reported.
            if (wrong.Match(text) is { Success: true } found && !(right == "stamina" && Training.IsMatch(place)))
                complain($"says \"{found.Value}\", for which players know the word \"{right}\"");
        }
    }

    /// <summary>
    /// The brackets keep both word boundaries around the whole choice: "tap|taps" finds "Tap" but
    /// not "tape".
    /// </summary>
    private static Regex Word(string word) => new($@"\b({word})\b", RegexOptions.IgnoreCase | RegexOptions.Compiled);
}

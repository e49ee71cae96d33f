/*
 * Searches the English tables, the labels and the yes/no dialogs for slips in writing. Run checks
 * the signs in all two-column lines, then leaves out MasterParam.txt for the tests on plurals and
 * key names. From the remaining lines it also builds byKey, so that a dialog or label holding a
 * key is judged by the text behind it.
 */
using System.Text.RegularExpressions;

namespace Content.Checks;

/// <summary>Questions say what their buttons do, words agree with the numbers before them, signs are those of print, and no key shows where its text belongs.</summary>
internal sealed partial class TextsReadWell : IContentCheck
{
    private const string Tables = "Loc/english/";

    /// <summary>
    /// Each rule pairs a pattern with the advice that ends the complaint. The rule for the minus
    /// reports "-5" but lets "3-5" pass, because a letter, digit or closing brace before the hyphen
    /// rules it out.
    /// </summary>
    private static readonly (Regex Wrong, string Right)[] Signs =
    [
        (StraightApostrophe(), "’"), (StraightQuotes(), "“ ”"), (new(@"\.\.\.| …"), "… right after the word"), (new(@"\{\d:time\|times\}"), "{0:once|# times}"),
        (new(@"^ *- *$|(?<![\w}])-\{?\d"), "– for nothing, − for less"), (new(@"\{(\d)\}/\{\d\} \{\d:00\}"), "{1} {0:MMM} for a date"),
    ];

    public void Run(BakedContent content, Report report)
    {
        var all = content.Files.Where(static file => file.StartsWith(Tables, StringComparison.OrdinalIgnoreCase))
            .SelectMany(static file => Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n').Select(line => (File: file, Parts: line.Split('\t'))))
            .Where(static line => line.Parts.Length == 2).ToList();
        foreach (var (file, parts) in all) CheckSigns(parts[1], problem => report.Error(file, $"{parts[0]} {problem}"));
        // The master data's own texts are about numbers that are known.
        var texts = all.Where(static line => !line.File.EndsWith("MasterParam.txt", StringComparison.Ordinal)).ToList();
        // The plurals come from the tables themselves: once some text has "{0:day|days}", "days"
        // counts as one, and a text with "{0} days" is reported.
        var plurals = texts.SelectMany(static line => TextPlaces.All().Matches(line.Parts[1])).Select(TextPlaces.Forms).Where(static forms => forms.Length == 2).Select(static forms => forms[1]).ToHashSet();
        // A key may stand only once in a table: ToDictionary throws on a second, which would end
        // the run.
        var byKey = texts.ToDictionary(static line => $"{Path.GetFileNameWithoutExtension(line.File)}.{line.Parts[0]}", static line => line.Parts[1]);
        foreach (var (file, parts) in texts)
        {
            if (Counted().Matches(parts[1]).FirstOrDefault(found => plurals.Contains(found.Groups[1].Value)) is { } counted)
                report.Error(file, $"{parts[0]} says \"{counted.Value}\" even of one: write {{0:one|many}}");
            if (KeyName().IsMatch(parts[1])) report.Error(file, $"{parts[0]} shows a key: {parts[1]}");
        }
        foreach (var (file, question) in content.All<FlowNode_YesNoDialog>())
        {
            // The dialog's text may be a key or the words themselves; what byKey doesn't know is
            // taken as words.
            if (question.yesText == "" && QuestionWords.Of(byKey.GetValueOrDefault(question.Text, question.Text)).Yes is null)
                report.Error(file, question, $"asks \"{question.Text}\" without saying what its buttons do: end the text with \"[Sell|Keep]\"");
        }
        foreach (var (file, label) in content.All<Label>())
        {
            CheckSigns(label.Text, problem => report.Error(file, label, problem));
            if (KeyName().IsMatch(label.Text)) report.Error(file, label, $"shows a key: {label.Text}");
            if (QuestionWords.Of(byKey.GetValueOrDefault(label.Text, label.Text)).Yes is not null) report.Error(file, label, $"shows what only a question's buttons say: {label.Text}");
        }
    }

    private static void CheckSigns(string text, Action<string> complain)
    {
        foreach (var (wrong, right) in Signs)
            if (wrong.Match(text) is { Success: true } found) complain($"says \"{found.Value}\" in \"{text}\": write {right}");
    }

    /// <summary>Not that of a tag's value.</summary>
    [GeneratedRegex(@"(?<=\p{L})'|'(?=\p{L})")]
    private static partial Regex StraightApostrophe();

    /// <summary>
    /// A quote right after an equals sign or a word character doesn't count, so a tag's value such
    /// as ="20" passes. The second half finds a lone quote at the start or after a space.
    /// </summary>
    [GeneratedRegex(@"(?<![=\w])""[^""<>]*""(?![>])|(?<=\s|^)""")]
    private static partial Regex StraightQuotes();

    [GeneratedRegex(@"\{\d+(?::N0)?\} (\p{L}+)")]
    private static partial Regex Counted();

    /// <summary>
    /// "QUEST_TITLE" is found but "sys.QUEST_TITLE" isn't, as neither a dot nor a word character
    /// may stand before it.
    /// </summary>
    [GeneratedRegex(@"(?<![\w.])[A-Z]{2,}_[A-Z][A-Z_]+(?!\w)")]
    private static partial Regex KeyName();
}

using System.Text.RegularExpressions;

namespace Content.Checks;

/// <summary>What looks like a text key has an entry in its English table.</summary>
internal sealed partial class TextsExist : IContentCheck
{
    private const string Tables = "Loc/english/";

    public void Run(BakedContent content, Report report)
    {
        var tables = content.Files.Where(static f => f.StartsWith(Tables, StringComparison.OrdinalIgnoreCase))
            .ToDictionary(static f => Path.GetFileNameWithoutExtension(f), IdsOf, StringComparer.Ordinal);
        foreach (var (file, component) in content.All<Component>())
        {
            foreach (string text in StoredTexts.Of(component))
            {
                var key = Key().Match(text);
                if (key.Success && tables.TryGetValue(key.Groups[1].Value, out var ids) && !ids.Contains(key.Groups[2].Value))
                    report.Error(file, component, $"asks for the text {text}, which {Tables}{key.Groups[1]} lacks");
            }
        }
    }

    [GeneratedRegex(@"^([A-Za-z_]\w*)\.([A-Za-z_][\w.]*)$")]
    private static partial Regex Key();

    private static HashSet<string> IdsOf(string file) =>
        [.. Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n').Select(static line => line.Split('\t')[0])];
}

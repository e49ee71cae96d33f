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
        void Check(object holder, Action<string> complain)
        {
            foreach (string text in StoredValues.Of<string>(holder))
            {
                var key = Key().Match(text);
                if (key.Success && tables.TryGetValue(key.Groups[1].Value, out var ids) && !ids.Contains(key.Groups[2].Value))
                    complain($"asks for the text {text}, which {Tables}{key.Groups[1]} lacks");
            }
        }
        foreach (var (file, component) in content.All<Component>()) Check(component, problem => report.Error(file, component, problem));
        foreach (var (file, asset) in content.Data) Check(asset, problem => report.Error(file, problem));
    }

    [GeneratedRegex(@"^([A-Za-z_]\w*)\.([A-Za-z_][\w.]*)$")]
    private static partial Regex Key();

    private static HashSet<string> IdsOf(string file) =>
        [.. Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n').Select(static line => line.Split('\t')[0])];
}

using System.Text.RegularExpressions;

namespace Content.Checks.LooseEnds;

/// <summary>Load paths that the game's code names and nothing makes.</summary>
internal static partial class LostPaths
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var made = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in parts.Content.Files)
        {
            made.Add(file);
            for (string? path = Path.ChangeExtension(file, null); path is { Length: > 0 }; path = Path.GetDirectoryName(path)) made.Add(path);
        }
        return
            from method in parts.Program
            where method.Source.StartsWith("Game/", StringComparison.Ordinal)
            from text in method.Texts
            where LooksLikePath().IsMatch(text.Text) && !NoLoad().IsMatch(text.To) && !IsMade(text.Text)
            select new LooseEnd(method, $"nothing makes {text.Text}");

        // What doesn't end in a letter or a number goes on with a name that only the running game knows.
        bool IsMade(string path) =>
            made.Contains(path.TrimEnd('/')) || !char.IsLetterOrDigit(path[^1]) && made.GetViewBetween(path, path + '\uffff').Count > 0;
    }

    [GeneratedRegex(@"^(?!Assets/|Custom/|EncryptedAsset/|StreamingAssets/|Text/|Tessaril/|FlowNode_|MM/)[A-Z]\w+/[\w/-]*$")]
    private static partial Regex LooksLikePath();

    /// <summary>Whoever gets the text doesn't load it: it is looked for in another, logged, names a shader, or is fetched in good time if it is anywhere.</summary>
    [GeneratedRegex(@"::(StartsWith|Contains|Replace|Substring|get_Length|op_Equality|Log\w*)\(|Shader::Find|BackgroundDownloader::Prepare")]
    private static partial Regex NoLoad();
}

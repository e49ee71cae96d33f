using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Content.Checks;

/// <summary>What looks like a text key, in the content or in the code, has an entry in its English table.</summary>
internal sealed partial class TextsExist : IContentCheck
{
    internal const string Tables = "Loc/english/";

    public void Run(BakedContent content, Report report)
    {
        var tables = content.Files.Where(static f => f.StartsWith(Tables, StringComparison.OrdinalIgnoreCase))
            .ToDictionary(static f => Path.GetFileNameWithoutExtension(f), IdsOf, StringComparer.Ordinal);
        void Check(IEnumerable<string> texts, Action<string> complain)
        {
            foreach (string text in texts)
            {
                var key = Key().Match(text);
                // Numbered texts are asked for without their number; they begin at 1. A stem ends in an underscore.
                if (key.Success && !text.EndsWith('_') && tables.TryGetValue(key.Groups[1].Value, out var ids) &&
                    !ids.Contains(key.Groups[2].Value) && !ids.Contains(key.Groups[2].Value + "1"))
                    complain($"asks for the text {text}, which {Tables}{key.Groups[1]} lacks");
            }
        }
        foreach (var (file, component) in content.All<Component>())
            Check(StoredValues.Of<string>(component), problem => report.Error(file, component, problem));
        foreach (var (file, asset) in content.Data) Check(StoredValues.Of<string>(asset), problem => report.Error(file, problem));
        // What ends so is put together with the rest of a key.
        var literals = Literals(typeof(FlowNode).Assembly.Location).Where(static text => !text.EndsWith('_'));
        Check(literals, problem => report.Error("Game", "The code " + problem));
    }

    /// <summary>The texts that stand in a compiled program.</summary>
    private static IEnumerable<string> Literals(string program)
    {
        using var file = new PEReader(File.OpenRead(program));
        var reader = file.GetMetadataReader();
        var texts = new List<string>();
        var text = MetadataTokens.UserStringHandle(0);
        do texts.Add(reader.GetUserString(text));
        while (!(text = reader.GetNextHandle(text)).IsNil);
        return texts;
    }

    [GeneratedRegex(@"^([A-Za-z_]\w*)\.([A-Za-z_][\w.]*)$")]
    private static partial Regex Key();

    internal static HashSet<string> IdsOf(string file) =>
        [.. Resources.Load<TextAsset>(Path.ChangeExtension(file, null))!.Text.Split('\n').Select(static line => line.Split('\t')[0])];
}

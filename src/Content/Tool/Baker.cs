using System.Reflection;
using System.Text;
using Content.Translation;

namespace Content.Tool;

/// <summary>
/// Writes everything authored in an assembly, and the files that lie ready, into the folder of resources. Only what changed
/// is written; what an earlier run made and this one doesn't is removed.
/// </summary>
public sealed class Baker(string resources)
{
    private const string English = "Loc/english/";

    private readonly Dictionary<string, string> authors = new(StringComparer.OrdinalIgnoreCase);
    private readonly SortedDictionary<string, string[]> tables = new(StringComparer.Ordinal);

    public List<string> Problems { get; } = [];

    public int Written { get; private set; }

    /// <summary>All that players will read, for those who translate it.</summary>
    public TextList Words { get; } = new();

    public void Bake(Assembly assembly)
    {
        Application.IsPlaying = false;
        List<AuthoredFile> files = [.. AuthoredFile.In(assembly, Problems.Add)];
        var templates = files.Where(static f => f.Extension == AssetFiles.Tree).ToLookup(static f => f.Path, static f => f.Content as GameObject);
        Graph.Connect(templates.ToDictionary(static t => t.Key, static t => t.First()!), Problems.Add);
        foreach (var file in files)
        {
            string path = file.Path + file.Extension;
            if (BytesOf(file) is { } bytes) Write(path, bytes, file.Author);
            if (file.Content is string text)
            {
                if (path.StartsWith(English, StringComparison.Ordinal)) AddTable(Path.GetFileNameWithoutExtension(path), text.Split('\n').Select(line => ("", line)));
                else Words.Take(path, text);
            }
        }
    }

    /// <summary>Takes the English text tables. A table is a file, and whatever lies in a folder of the same name.</summary>
    public void Texts(string from)
    {
        if (!Directory.Exists(from)) return;
        var files = Directory.EnumerateFiles(from, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        foreach (var table in files.GroupBy(file => Path.ChangeExtension(Path.GetRelativePath(from, file), null).Split('/', '\\')[0]))
        {
            var lines = table.SelectMany(static file => File.ReadLines(file).Select(line => (File: Path.GetFileName(file), Line: line))).ToArray();
            foreach (var twice in lines.Where(static l => l.Line.Contains('\t')).GroupBy(static l => l.Line.Split('\t')[0]).Where(static id => id.Count() > 1))
                Problems.Add($"The text {twice.Key} of {table.Key} stands in {string.Join(" and ", twice.Select(static l => l.File))}.");
            Write($"{English}{table.Key}.txt", Encoding.UTF8.GetBytes(string.Concat(lines.Select(static l => l.Line + "\n"))), table.First());
            AddTable(table.Key, lines);
        }
    }

    /// <summary>Writes the tables of the other languages. What nobody has translated yet is English there.</summary>
    /// <param name="from">Holds a folder of translations for each language.</param>
    public void Translate(string from)
    {
        var senses = new Senses(from);
        foreach (string language in Translations.Languages)
        {
            var known = new Translations(Path.Combine(from, language));
            foreach (var (table, lines) in tables)
            {
                // A line of the story may have a voice behind its words.
                var said = lines.Select(line => line.Split('\t', 3) is [var id, var text, .. var voice]
                    ? string.Join('\t', [id, known.Of(text, senses.Of($"{table}.{id}")), .. voice]) + "\n" : "");
                Write($"Loc/{language}/{table}.txt", Encoding.UTF8.GetBytes(string.Concat(said)), from);
            }
            var loose = Words.Loose.Order(StringComparer.Ordinal).Select(text => (Text: text, Said: known.Of(text))).Where(static word => word.Said != word.Text);
            Write($"Loc/{language}/words.txt", Encoding.UTF8.GetBytes(string.Concat(loose.Select(word => $"{word.Text}\t{word.Said}{(Words.Sayings.Contains(word.Text) ? "\t" + PlayersLanguage.Saying : "")}\n"))), from);
        }
    }

    /// <summary>Removes what an earlier run left, by the list that it kept.</summary>
    public void Finish(string list)
    {
        string[] before = File.Exists(list) ? File.ReadAllLines(list) : [];
        foreach (string file in before.Except(authors.Keys, StringComparer.OrdinalIgnoreCase)) File.Delete(Path.Combine(resources, file));
        File.WriteAllLines(list, authors.Keys.Order(StringComparer.Ordinal));
    }

    private void AddTable(string table, IEnumerable<(string File, string Line)> lines)
    {
        var texts = lines.Where(static l => l.Line is not ("" or [';', ..]) && l.Line.Contains('\t')).ToArray();
        tables[table] = [.. texts.Select(static text => text.Line)];
        foreach (var (file, line) in texts)
            // Some languages write a colon, a percent sign and quotation marks in their own way.
            if (line.Split('\t') is [var id, var english, ..] && (english.Any(char.IsLetter) || english.Contains(": ", StringComparison.Ordinal) || english.AsSpan().ContainsAny('%', '“', '”')))
                Words.TakeTable(table, Path.GetFileNameWithoutExtension(file), id, english);
    }

    private byte[]? BytesOf(AuthoredFile file)
    {
        void Report(string problem) => Problems.Add($"{file.Author}: {problem}");
        switch (file.Content)
        {
            case GameObject top:
                return WriteTrees([top]);
            case GameObject[] tops:
                return WriteTrees(tops);
            case DataAsset asset:
                Words.Take(file.Path, asset, "text");
                return ObjectFileWriter.Write(asset, Report);
            case byte[] bytes:
                return bytes;
            case string text:
                return Encoding.UTF8.GetBytes(text);
            default:
                Report($"a {file.Content.GetType().Name} can't be written.");
                return null;
        }

        byte[] WriteTrees(GameObject[] tops)
        {
            foreach (var top in tops)
            {
                Prepare(top, Report);
                Words.Take(file.Path, top);
            }
            return ObjectFileWriter.Write(tops, Report);
        }
    }

    private static void Prepare(GameObject o, Action<string> report)
    {
        // Some components fire their graph as soon as they wake; its nodes must be awake by then.
        var components = o.Components;
        Component[] ordered = [.. components.OrderBy(static c => c is Transform ? 0 : c is FlowNode ? 1 : 2)];
        components.Clear();
        components.AddRange(ordered);
        foreach (var label in ordered.OfType<Label>()) Ui.LetShrink(label);
        foreach (var c in ordered) LostValues.Find(c, report);
        foreach (var request in ordered.OfType<FlowNode_Network>()) LostAnswers.Find(request, report);
        foreach (var child in o.Transform.Children) Prepare(child.GameObject, report);
    }

    private void Write(string path, byte[] bytes, string author)
    {
        if (!authors.TryAdd(path, author))
        {
            Problems.Add($"{author} and {authors[path]} both make {path}.");
            return;
        }
        string file = Path.Combine(resources, path);
        if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
        Written++;
    }
}

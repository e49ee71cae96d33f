using System.Reflection;
using System.Text;

namespace Content.Tool;

/// <summary>
/// Writes everything authored in an assembly, and the files that lie ready, into the folder of resources. Only what changed
/// is written; what an earlier run made and this one doesn't is removed.
/// </summary>
public sealed class Baker(string resources)
{
    private readonly Dictionary<string, string> authors = new(StringComparer.OrdinalIgnoreCase);

    public List<string> Problems { get; } = [];

    public int Written { get; private set; }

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
        }
    }

    /// <summary>Takes the text tables of all languages. A table is a file, and whatever lies in a folder of the same name.</summary>
    public void Texts(string from, string to)
    {
        if (!Directory.Exists(from)) return;
        var files = Directory.EnumerateFiles(from, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        foreach (var table in files.GroupBy(file => string.Join('/', Path.ChangeExtension(Path.GetRelativePath(from, file), null).Split('/', '\\').Take(2))))
        {
            var lines = table.SelectMany(static file => File.ReadLines(file).Select(line => (File: Path.GetFileName(file), Line: line))).ToArray();
            foreach (var twice in lines.Where(static l => l.Line.Contains('\t')).GroupBy(static l => l.Line.Split('\t')[0]).Where(static id => id.Count() > 1))
                Problems.Add($"The text {twice.Key} of {table.Key} stands in {string.Join(" and ", twice.Select(static l => l.File))}.");
            Write($"{to}/{table.Key}.txt", Encoding.UTF8.GetBytes(string.Concat(lines.Select(static l => l.Line + "\n"))), table.First());
        }
    }

    /// <summary>Removes what an earlier run left, by the list that it kept.</summary>
    public void Finish(string list)
    {
        string[] before = File.Exists(list) ? File.ReadAllLines(list) : [];
        foreach (string file in before.Except(authors.Keys, StringComparer.OrdinalIgnoreCase)) File.Delete(Path.Combine(resources, file));
        File.WriteAllLines(list, authors.Keys.Order(StringComparer.Ordinal));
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
            foreach (var top in tops) Prepare(top, Report);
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

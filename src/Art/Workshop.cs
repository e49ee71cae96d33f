using System.Diagnostics;
using System.IO.Hashing;
using System.Reflection;

namespace Art;

/// <summary>Runs the makers whose sources changed since they last ran, side by side.</summary>
public sealed class Workshop(string artifacts, string sources)
{
    private readonly string data = Path.Combine(artifacts, "Data");
    private readonly string notes = Path.Combine(artifacts, "art");
    private readonly Store store = new(Path.Combine(artifacts, "Data"));

    /// <summary>Whether everything could be made.</summary>
    public bool Run()
    {
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var makers = (
            from type in typeof(Workshop).Assembly.GetTypes()
            from method in type.GetMethods(statics)
            let mark = method.GetCustomAttribute<MakesAttribute>()
            where mark is not null
            select (Folder: FolderOf(type), Method: method, Mark: mark)).ToList();
        string shared = HashOf(sources, [.. makers.Select(static m => m.Folder)]);
        // The forms in which it is written count too.
        foreach (string forms in (string[])["World/Files", "Files", "Sound"]) shared += HashOf(Path.Combine(sources, "../Engine", forms), []);
        if (!Lettering.IsInstalled) shared += "0"; // what was lettered without the typeface is made again once it is there
        var hashes = makers.SelectMany(static m => m.Mark.Uses.Prepend(m.Folder)).Distinct()
            .ToDictionary(static f => f, f => HashOf(Path.Combine(sources, f), []));
        Directory.CreateDirectory(notes);
        bool[] fine = [.. makers.AsParallel().Select(
            maker => Make(maker.Method, maker.Mark, shared + string.Concat(maker.Mark.Uses.Prepend(maker.Folder).Select(f => hashes[f]))))];
        foreach (string note in Directory.GetFiles(notes).Except(makers.Select(m => NoteOf(m.Mark.Path)))) Remove(note);
        return fine.All(static made => made);
    }

    private bool Make(MethodInfo method, MakesAttribute mark, string key)
    {
        string path = mark.Path, note = NoteOf(path);
        if (File.Exists(note) && File.ReadAllLines(note) is [var last, .. var made] && last == key
            && made.All(file => File.Exists(Path.Combine(data, file)))) return true;
        Remove(note);
        string name = Path.GetFileNameWithoutExtension(note);
        if (store.Take(name, key) is { } before)
        {
            File.WriteAllLines(note, [key, .. before.Order(StringComparer.Ordinal)]);
            return true;
        }
        var watch = Stopwatch.StartNew();
        var output = new Output(data, mark.Streams ? "Streaming" : "Resources/" + path);
        try
        {
            method.Invoke(null, [output]);
        }
        catch (TargetInvocationException e)
        {
            Console.WriteLine($"art : error ART1: {path}: {e.InnerException}");
            return false;
        }
        File.WriteAllLines(note, [key, .. output.Files.Order(StringComparer.Ordinal)]);
        store.Keep(name, key, output.Files);
        Console.WriteLine($"{path}: {output.Files.Count} files in {watch.Elapsed.TotalSeconds:0.0} s");
        return true;
    }

    private void Remove(string note)
    {
        if (!File.Exists(note)) return;
        foreach (string file in File.ReadLines(note).Skip(1).Select(file => Path.Combine(data, file)))
            if (File.Exists(file)) File.Delete(file);
        File.Delete(note);
    }

    private string NoteOf(string path) => Path.Combine(notes, path.Replace('/', '.') + ".txt");

    // Namespaces follow folders.
    private static string FolderOf(Type type) => type.Namespace!["Art".Length..].TrimStart('.').Replace('.', '/');

    private static string HashOf(string folder, string[] without)
    {
        var hash = new XxHash3();
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string place = Path.GetRelativePath(folder, Path.GetDirectoryName(file)!).Replace('\\', '/');
            if (without.Append("bin").Append("obj").Any(other => (place + "/").StartsWith(other + "/", StringComparison.Ordinal))) continue;
            hash.Append(File.ReadAllBytes(file));
        }
        return hash.GetCurrentHashAsUInt64().ToString("x16");
    }
}

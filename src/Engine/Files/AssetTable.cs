using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Loads files and remembers, weakly, what came of them: the same file and kind gives the same object while it lives.
/// Any thread may load; what the objects do in a scene belongs to the main one.
/// </summary>
internal static class AssetTable
{
    private static readonly ConcurrentDictionary<(string Source, string Path, FileKind Kind), Entry> Known = new(new KeyComparer());

    /// <summary>Held while a file with objects is read. Such files refer to each other, so two threads could wait for one another's.</summary>
    private static readonly Lock Making = new();

    /// <summary>Open bundles, in the order in which they were opened.</summary>
    public static List<AssetSource> Bundles { get; } = [];

    /// <summary>Loads a path from the open bundles or, if none has it, from what the program was installed with.</summary>
    public static EngineObject? Find(string path, Type type)
    {
        foreach (var source in Sources())
            if (Load(path, type, source) is { } found) return found;
        return null;
    }

    /// <summary>Loads a path from one source; null when it has no fitting file, or a broken one.</summary>
    public static EngineObject? Load(string path, Type type, AssetSource source)
    {
        path = Words.FormOf(path);
        foreach (var kind in AssetFiles.For(type))
        {
            if (!source.Has(path + kind.Extension)) continue;
            var found = Load(path, kind, source);
            if (found is GameObject top && typeof(Component).IsAssignableFrom(type)) return top.Get(type);
            if (type.IsInstanceOfType(found)) return found;
        }
        return null;
    }

    /// <summary>The content of the first source that has a file, or null.</summary>
    public static byte[]? Read(string file)
    {
        foreach (var source in Sources())
            if (source.Read(file) is { } bytes) return bytes;
        return null;
    }

    /// <summary>
    /// Reads a path ahead, on any thread, with all that it needs. The answer keeps it alive until somebody asks for it. Broken files are
    /// left to the real load, which reports them.
    /// </summary>
    public static List<EngineObject> Prefetch(string path, Type type, AssetSource source)
    {
        var kept = new List<EngineObject>();
        Prefetch(path, type, [source], kept, []);
        return kept;
    }

    public static List<EngineObject> Prefetch(ObjectFile file)
    {
        var kept = new List<EngineObject>();
        Prefetch(file, kept, []);
        return kept;
    }

    /// <summary>Drops the entries of objects that are gone.</summary>
    public static void Forget()
    {
        foreach (var (key, entry) in Known)
        {
            if (!Monitor.TryEnter(entry)) continue; // somebody is just reading it
            if (entry.Loaded is null) entry.Forgotten = Known.TryRemove(key, out _);
            Monitor.Exit(entry);
        }
    }

    /// <summary>Whatever holds objects is read anew from now on. What is in use stays as it is.</summary>
    public static void Reread()
    {
        lock (Making)
        {
            foreach (var (key, entry) in Known)
                if (key.Kind.HoldsObjects) lock (entry) entry.Forgotten = Known.TryRemove(key, out _);
        }
    }

    private static void Prefetch(ObjectFile file, List<EngineObject> kept, HashSet<string> seen)
    {
        file.Prepare();
        int first = kept.Count;
        foreach (var (path, type) in file.Outside)
            if (type is not null) Prefetch(path, type, Sources(), kept, seen);
        if (!file.Uses(typeof(MeshCollider))) return;
        foreach (var ground in kept.Skip(first).OfType<Mesh>())
            if (ground.Weights.Length == 0) _ = ground.Tree; // ordering its triangles takes longer than a frame
    }

    private static void Prefetch(string path, Type type, AssetSource[] sources, List<EngineObject> kept, HashSet<string> seen)
    {
        path = Words.FormOf(path);
        foreach (var source in sources)
        {
            foreach (var kind in AssetFiles.For(type))
            {
                if (!source.Has(path + kind.Extension)) continue;
                if (!kind.HoldsObjects)
                {
                    if (Load(path, kind, source) is { } found) kept.Add(found);
                }
                else if (seen.Add(path))
                {
                    if (Known.TryGetValue((source.Identity, path, kind), out var entry) && entry.Loaded is { } there)
                    {
                        kept.Add(there); // with all that it needs
                        return;
                    }
                    try
                    {
                        Prefetch(ObjectFile.Open(source.Read(path + kind.Extension)!), kept, seen);
                    }
                    catch (Exception e) when (e is InvalidDataException or IOException)
                    {
                        return;
                    }
                    if (Load(path, kind, source) is { } made) kept.Add(made);
                }
                return;
            }
        }
    }

    private static AssetSource[] Sources()
    {
        lock (Bundles) return [.. Bundles, Resources.Source];
    }

    private static EngineObject? Load(string path, FileKind kind, AssetSource source)
    {
        if (!kind.HoldsObjects) return Read(path, kind, source);
        lock (Making) return Read(path, kind, source);
    }

    private static EngineObject? Read(string path, FileKind kind, AssetSource source)
    {
        var entry = Known.GetOrAdd((source.Identity, path, kind), static _ => new Entry());
        lock (entry)
        {
            if (entry.Forgotten) return Read(path, kind, source);
            if (entry.Loaded is { } known) return known;
            try
            {
                var fresh = kind.Read(new AssetFile(path, kind, source, loaded => entry.Loaded = loaded));
                if (fresh is Asset asset) asset.Name = path[(path.LastIndexOf('/') + 1)..];
                return entry.Loaded = fresh;
            }
            catch (Exception e) when (e is InvalidDataException or IOException)
            {
                entry.Loaded = null;
                EngineLog.Error($"{path}{kind.Extension} can't be read: {e.Message}");
                return null;
            }
        }
    }

    private sealed class Entry
    {
        private WeakReference<EngineObject>? loaded;

        /// <summary>No longer in the table, though somebody may still have it in hand.</summary>
        public bool Forgotten;

        public EngineObject? Loaded
        {
            get => loaded?.TryGetTarget(out var o) == true ? o.OrNull() : null;
            set => loaded = value is null ? null : new WeakReference<EngineObject>(value);
        }
    }

    private sealed class KeyComparer : IEqualityComparer<(string Source, string Path, FileKind Kind)>
    {
        public bool Equals((string Source, string Path, FileKind Kind) a, (string Source, string Path, FileKind Kind) b) =>
            a.Source == b.Source && ReferenceEquals(a.Kind, b.Kind) && a.Path.Equals(b.Path, StringComparison.OrdinalIgnoreCase);

        public int GetHashCode((string Source, string Path, FileKind Kind) key) => key.Path.GetHashCode(StringComparison.OrdinalIgnoreCase);
    }
}

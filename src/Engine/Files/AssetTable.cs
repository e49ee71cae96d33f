using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Loads files and remembers, weakly, what came of them: the same path and kind gives the same object while it lives.
/// </summary>
internal static class AssetTable
{
    private static readonly ConcurrentDictionary<(string Source, string Path, FileKind Kind), WeakReference<EngineObject>> Loaded = new(new KeyComparer());

    /// <summary>Loads a path from one source; null when it has no fitting file, or a broken one.</summary>
    public static EngineObject? Load(string path, Type type, AssetSource source)
    {
        foreach (var kind in AssetFiles.For(type))
        {
            if (!source.Has(path + kind.Extension)) continue;
            var found = Load(path, kind, source);
            if (found is GameObject top && typeof(Component).IsAssignableFrom(type)) return top.Get(type);
            if (type.IsInstanceOfType(found)) return found;
        }
        return null;
    }

    private static EngineObject? Load(string path, FileKind kind, AssetSource source)
    {
        var key = (source.Identity, path, kind);
        if (Loaded.TryGetValue(key, out var weak) && weak.TryGetTarget(out var known) && !known.Gone) return known;
        try
        {
            var fresh = kind.Read(new AssetFile(source, path, source.Read(path + kind.Extension)!));
            if (fresh is Asset asset) asset.Name = path[(path.LastIndexOf('/') + 1)..];
            Loaded[key] = new WeakReference<EngineObject>(fresh);
            return fresh;
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            EngineLog.Error($"{path}{kind.Extension} can't be read: {e.Message}");
            return null;
        }
    }

    private sealed class KeyComparer : IEqualityComparer<(string Source, string Path, FileKind Kind)>
    {
        public bool Equals((string Source, string Path, FileKind Kind) a, (string Source, string Path, FileKind Kind) b) =>
            a.Source == b.Source && ReferenceEquals(a.Kind, b.Kind) && a.Path.Equals(b.Path, StringComparison.OrdinalIgnoreCase);

        public int GetHashCode((string Source, string Path, FileKind Kind) key) => key.Path.GetHashCode(StringComparison.OrdinalIgnoreCase);
    }
}

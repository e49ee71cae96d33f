/*
 * Opens a zip archive from disk or memory and offers its files as a source of assets. A new bundle
 * enters its source in AssetTable.Bundles, where searches by path find it; Load and LoadAsync go
 * to the source directly, after turning a bare name into a path. The archive's content is read by
 * one thread at a time, under its lock. Unload takes the source off the list first and then closes
 * it, while reads already promised still finish.
 */
using System.IO.Compression;
using System.IO.Hashing;

namespace Engine;

/// <summary>
/// An archive of asset files under their load paths, scenes included. While it is open, other files find what they need in
/// it. Assets are asked for by file name without folder and extension.
/// </summary>
public sealed class AssetBundle
{
    private readonly ArchiveSource source;

    private AssetBundle(ArchiveSource source)
    {
        this.source = source;
        lock (AssetTable.Bundles) AssetTable.Bundles.Add(source);
    }

    /// <summary>Null when there is no such file, or a damaged one.</summary>
    public static AssetBundle? FromFile(string path)
    {
        var file = new FileInfo(path);
        // Time and length are part of the identity, so a file replaced on disk doesn't get the
        // objects that AssetTable remembers from the old one.
        return !file.Exists ? null : Open(() => file.OpenRead(), $"{file.FullName}?{file.LastWriteTimeUtc.Ticks}+{file.Length}");
    }

    public static AssetBundle? FromBytes(byte[] data) =>
        Open(() => new MemoryStream(data, writable: false), $"{XxHash3.HashToUInt64(data):x}+{data.Length}");

    public EngineObject? Load(string name, Type? type = null) =>
        source.PathOf(name) is { } path ? AssetTable.Load(path, type ?? typeof(EngineObject), source) : null;

    public AssetLoad LoadAsync(string name) => new FileLoad(source.PathOf(name) ?? name, typeof(EngineObject), source);

    /// <summary>Closes the file. What was loaded from it stays.</summary>
    public void Unload()
    {
        lock (AssetTable.Bundles) AssetTable.Bundles.Remove(source);
        source.Close();
    }

    private static AssetBundle? Open(Func<Stream> open, string identity)
    {
        try
        {
            // The archive's directory is listed in the source's constructor, so a damaged one
            // fails here, before the bundle is registered.
            return new AssetBundle(new ArchiveSource(new ZipArchive(open()), identity));
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"A bundle can't be opened: {e.Message}");
            return null;
        }
    }

    private sealed class ArchiveSource : AssetSource
    {
        private readonly ZipArchive archive;
        private readonly Dictionary<string, ZipArchiveEntry> files = new(StringComparer.OrdinalIgnoreCase);
        private readonly Dictionary<string, string> paths = new(StringComparer.OrdinalIgnoreCase);
        private volatile bool closed; // others may be reading just then
        private int promised; // files that somebody waits for, even when it is closed

        public ArchiveSource(ZipArchive archive, string identity)
        {
            this.archive = archive;
            Identity = identity;
            foreach (var entry in archive.Entries)
            {
                files[entry.FullName] = entry;
                // The entry ui/Main.png is found as Main and gives the path ui/Main. When two
                // folders hold the same file name, the later entry wins.
                paths[Path.GetFileNameWithoutExtension(entry.FullName)] = Path.ChangeExtension(entry.FullName, null);
            }
        }

        public override string Identity { get; }

        public string? PathOf(string name) => paths.GetValueOrDefault(name);

        /// <summary>
        /// Without the lock the answer may be outdated at once, so Open and ReadBeside check again
        /// under it.
        /// </summary>
        public override bool Has(string file) => !closed && files.ContainsKey(file);

        public override byte[]? Read(string file) => Open(file, Whole);

        public override byte[]? Start(string file, int count) => Open(file, (entry, stream) => StartOf(stream, count));

        public override Task<byte[]>? ReadBeside(string file)
        {
            if (!files.TryGetValue(file, out var entry)) return null;
            // The read is counted under the lock before its task starts, so that a Close in
            // between leaves the archive open for it.
            lock (archive)
            {
                if (closed) return null;
                promised++;
            }
            return Task.Run(() =>
            {
                lock (archive)
                {
                    try
                    {
                        using var stream = entry.Open();
                        return Whole(entry, stream);
                    }
                    finally
                    {
                        // After a Close the last promised read disposes of the archive, even when
                        // that read failed.
                        if (--promised == 0 && closed) archive.Dispose();
                    }
                }
            });
        }

        public void Close()
        {
            lock (archive)
            {
                closed = true;
                if (promised == 0) archive.Dispose();
            }
        }

        private static byte[] Whole(ZipArchiveEntry entry, Stream stream)
        {
            byte[] bytes = new byte[entry.Length];
            // A stream that ends sooner than the unpacked length throws EndOfStreamException
            // instead of giving half a file.
            stream.ReadExactly(bytes);
            return bytes;
        }

        private byte[]? Open(string file, Func<ZipArchiveEntry, Stream, byte[]> read)
        {
            if (!files.TryGetValue(file, out var entry)) return null;
            lock (archive)
            {
                if (closed) return null;
                using var stream = entry.Open();
                return read(entry, stream);
            }
        }
    }
}

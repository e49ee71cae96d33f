/*
 * Keeps a list of files by name, read from lines of name and size parted by a tab, together with
 * the download approval of each. Setup replaces all entries, so approvals given before it are lost
 * with them.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Files that are downloaded by name, with their sizes.</summary>
public class UnManagedAssetList
{
    private readonly Dictionary<string, Item> mAssets = [];

    public IReadOnlyCollection<Item> Assets => mAssets.Values;

    /// <summary>Reads the server's list. A damaged line costs only its own file.</summary>
    public void Setup(string path)
    {
        mAssets.Clear();
        foreach (string line in File.ReadLines(path))
        {
            // Further columns are ignored, and a line without a whole number in second place is
            // skipped. The first of two equal names wins.
            if (line.Split('\t') is [var name, var length, ..] && int.TryParse(length, CultureInfo.InvariantCulture, out int size))
                mAssets.TryAdd(name, new Item(name, size));
        }
    }

    /// <summary>
    /// An unknown name gives 0, the same as a file listed with size 0.
    /// </summary>
    public int GetSize(string name) => FindByItemName(name)?.Size ?? 0;

    public Item? FindByItemName(string name) => mAssets.GetValueOrDefault(name);

    public sealed class Item(string path, int size)
    {
        public string Path => path;
        public int Size => size;
        public bool IsAssetDownloadApproved { get; private set; }
        public void SetDownloadApproved(bool approved) => IsAssetDownloadApproved = approved;
        public void ResetDownloadApproved() => IsAssetDownloadApproved = false;
    }
}

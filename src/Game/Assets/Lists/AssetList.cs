using System.Globalization;

namespace VIDA;

/// <summary>All files that the content server offers, found by load path or by number.</summary>
public partial class AssetList(int revision = 0)
{
    public const string AssetsPrefix = "Assets/";
    public const string ResourcesPrefix = "Assets/Resources/";
    public const string StreamingAssetsPrefix = "Assets/StreamingAssets/";

    private readonly Dictionary<string, Item> mPath2Item = [];
    private readonly Dictionary<uint, Item> mID2Item = [];
    private List<Item> mItems = [];

    public int Revision { get; set; } = revision;

    /// <summary>The files for the player's language.</summary>
    public Item[] Assets => [.. mItems.Where(static item => item.IsMatchLanguageItem)];

    public Item[] Assets_Original => [.. mItems];

    /// <summary>Gives the entry with that number, a new one if need be.</summary>
    public Item AddItem(uint id)
    {
        if (mID2Item.TryGetValue(id, out var item)) return item;
        item = new Item { ID = id };
        mItems.Add(item);
        return mID2Item[id] = item;
    }

    public Item AddItem(string id) => AddItem(Parse(id));

    public void SetPath(Item item, string path)
    {
        if (!string.IsNullOrEmpty(item.Path)) mPath2Item.Remove(item.Path);
        item.SetPath(path);
        if (path.Length > 0) mPath2Item[path] = item;
    }

    public Item? FindItemByID(uint id) => mID2Item.GetValueOrDefault(id);
    public Item? FindItemByID(string id) => FindItemByID(Parse(id));
    public Item? FastFindItemByID(uint id) => FindItemByID(id);
    public Item? FastFindItemByID(string id) => FindItemByID(id);

    public Item? FindItemByPath(string? path) => string.IsNullOrEmpty(path) ? null : mPath2Item.GetValueOrDefault(path);

    public Item? GetItem(int index) => index >= 0 && index < mItems.Count ? mItems[index] : null;

    public void UpdateIndex()
    {
        for (int i = 0; i < mItems.Count; i++) mItems[i].Index = i;
    }

    public void SetDependencies(uint id, uint[] dependencies) => AddItem(id).Dependencies = [.. dependencies.Select(AddItem)];

    /// <summary>The file at a path and all that it needs, itself first.</summary>
    public List<Item> GetAssetDependencies(string path)
    {
        List<Item> found = [];
        HashSet<uint> seen = [];
        Visit(path);
        return found;

        void Visit(string at)
        {
            if (FindItemByPath(at) is not { } item || !seen.Add(item.ID)) return;
            found.Add(item);
            foreach (var next in item.Dependencies.Concat(item.AdditionalDependencies).Concat(item.AdditionalStreamingAssets)) Visit(next.Path);
        }
    }

    private static uint Parse(string id) => uint.Parse(id, NumberStyles.AllowHexSpecifier | NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite, CultureInfo.InvariantCulture);

    public sealed class Item
    {
        private uint mID;

        public uint ID
        {
            get => mID;
            set => (mID, IDStr) = (value, value.ToString("x8", CultureInfo.InvariantCulture));
        }

        /// <summary>The number as the file is named in the cache.</summary>
        public string IDStr { get; private set; } = "00000000";

        public int Size, CompressedSize, PathHash, Index;
        public string Path = "";
        public uint Hash;
        public AssetBundleFlags Flags;

        /// <summary>What must be open when this is used.</summary>
        public Item[] Dependencies = [];

        /// <summary>What is downloaded with this, though it isn't opened with it.</summary>
        public Item[] AdditionalDependencies = [], AdditionalStreamingAssets = [];

        /// <summary>The file lies in the cache. Worker threads set this too.</summary>
        public volatile bool Exist;

        public bool IsAssetDownloadApproved { get; private set; }

        public bool IsMatchLanguageItem => (Flags & AssetBundleFlags.IsLanguage) == 0 || Path.IndexOf(GameUtility.Config_Language!, StringComparison.Ordinal) > 0;

        public void SetPath(string path) => (Path, PathHash) = (path, HashOf(path));
        public void SetDownloadApproved(bool approved) => IsAssetDownloadApproved = approved;
        public void ResetDownloadApproved() => IsAssetDownloadApproved = false;

        // The same on every run, unlike the runtime's own.
        private static int HashOf(string path) => path.Aggregate(17, static (hash, letter) => unchecked(hash * 31 + letter));
    }
}

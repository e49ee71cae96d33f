namespace VIDA;

// What the content server offers, and where it lies here.
public partial class AssetManager
{
    private static readonly Lock Gate = new();
    private static FileLists? mLists;

    /// <summary>Bundles and plain files.</summary>
    public static AssetList AssetList => Lists.Main;

    /// <summary>Texts and tables.</summary>
    public static AssetList TxtAssetList => Lists.Text;

    public static UnManagedAssetList UnManagedAsset => Lists.UnManaged;

    public static int AssetRevision => AssetList.Revision;

    /// <summary>The lists were read and nobody forgot them since.</summary>
    internal static bool HasLists => mLists is not null;

    // Also asked for by the threads that read master data.
    private static FileLists Lists
    {
        get
        {
            lock (Gate) return mLists ??= FileLists.Read();
        }
    }

    public static bool IsAssetBundle(string path) => AssetList.FindItemByPath(path) is not null;

    public static string GetPath(AssetList.Item item) => AssetDownloader.CachePath + item.IDStr;

    public static string GetStreamingAssetPath(string name) =>
        AssetList.FindItemByPath(name) is { } item ? GetPath(item) : Paths.Streaming + "/" + Path.GetFileName(name);

    public static string GetUnManagedStreamingAssetPath(string name) => AssetDownloader.DemoCachePath + name;

    public static bool IsExistResourcesFile(string path, string extension) =>
        IsAssetBundle(path) || (!string.IsNullOrEmpty(extension) && File.Exists(Paths.Data + "/Resources/" + path + extension));

    public static string? LoadTextData(string path)
    {
        if (Unpack(path, TxtAssetList, AssetDownloader.TextCachePath) is { } text) return Decode(text.Bytes);
        return Unpack(path, AssetList, AssetDownloader.CachePath) is { } other ? Decode(other.Bytes) : Resources.Load<TextAsset>(path).OrNull()?.Text;

        static string? Decode(byte[]? bytes) => bytes is null ? null : new TextAsset { Bytes = bytes }.Text;
    }

    /// <summary>The bytes of a data file.</summary>
    public static byte[]? LoadBinaryData(string path, bool fromTextList) =>
        (fromTextList ? Unpack(path, TxtAssetList, AssetDownloader.TextCachePath) : Unpack(path, AssetList, AssetDownloader.CachePath)) is { } found
            ? found.Bytes
            : Resources.Load<TextAsset>(path).OrNull()?.Bytes;

    // Nothing when the list doesn't name the path; named but unreadable, the file doesn't give way to an older, installed one.
    private static Content? Unpack(string path, AssetList list, string folder)
    {
        if (list.FindItemByPath(path) is not { } item) return null;
        if ((item.Flags & AssetBundleFlags.IsLanguage) != 0 && !File.Exists(folder + item.IDStr)) return null; // just chosen, and not here yet
        byte[]? bytes = NativePlugin.DecompressFile(folder + item.IDStr);
        if (bytes is null && (item.Flags & AssetBundleFlags.Compressed) != 0) DiscardDamaged(folder + item.IDStr);
        return new Content(bytes);
    }

    /// <summary>A file that rotted since the start goes, so that the next download brings it again.</summary>
    private static void DiscardDamaged(string file)
    {
        if (!File.Exists(file)) return;
        Troubles.Note(Trouble.DamagedDownload);
        try
        {
            File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning($"The damaged file {file} can't be removed: {e.Message}");
        }
    }

    private sealed record Content(byte[]? Bytes);

    private sealed record FileLists(AssetList Main, AssetList Text, UnManagedAssetList UnManaged)
    {
        public static FileLists Read()
        {
            var lists = new FileLists(new AssetList(), new AssetList(), new UnManagedAssetList());
            // A list that was just fetched counts before it takes the old one's place.
            Fill(lists.Main, AssetDownloader.AssetListTmpPath, AssetDownloader.AssetListPath);
            Fill(lists.Text, AssetDownloader.TxtAssetListTmpPath, AssetDownloader.TxtAssetListPath);
            if (File.Exists(AssetDownloader.UnmanagedListFilePath)) lists.UnManaged.Setup(AssetDownloader.UnmanagedListFilePath);
            return lists;
        }

        private static void Fill(AssetList list, params string[] files)
        {
            if (Array.Find(files, File.Exists) is { } file) list.ReadAssetList(file);
        }
    }
}

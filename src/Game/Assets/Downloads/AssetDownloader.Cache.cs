/*
 * Keeps the download folder and its records in step. OpenCache reads EXISTLIST and the list of
 * unmanaged files into two static lists, other methods change those lists, and CreateExistFile and
 * CreateUnManagedExistFile write them back. Changing a list in memory doesn't change its file, so
 * methods that remove many entries write once at the end. Managed files are named by their id as
 * eight hex digits. Beside them lie version files, which tie a version to the hash of its asset
 * list, and BASEHASH, from which the shared download address is built.
 */
using System.Text;

namespace VIDA;

// The folder of downloaded files, and what it remembers about itself.
public partial class AssetDownloader
{
    private const string FileAssetListName = "ASSETLIST", FileExistName = "EXISTLIST", FileUnManagedExistName = "UNMANAGEDEXISTLIST",
        FileUnManagedAssetListName = "UnManagedAssetList", FileBaseAssetName = "BASEHASH";

    private static readonly List<ExistAssetList> mExistFile = [];
    /// <summary>
    /// New names belong at the end, because DeleteOldUnmanagedData takes the oldest from the front.
    /// </summary>
    private static readonly List<string> mUnmanagedExistFile = [];
    private static string mDownloadBaseRoot = "";

    /// <summary>Where files lie that all versions of the world share; empty when the server keeps none apart.</summary>
    public static string DownloadBaseURL { get; private set; } = "";

    /// <summary>
    /// The names below are appended without a slash, so the format's ToPath has to end with one.
    /// </summary>
    public static string CachePath => FolderOf(AssetManager.Format);
    public static string OldDownloadPath => Paths.Persistent + "/" + Folder;
    public static string TextCachePath => FolderOf(AssetManager.AssetFormats.Text);
    public static string DemoCachePath => CachePath + "cache/";
    public static string ExistFilePath => CachePath + FileExistName;
    public static string AssetListPath => CachePath + FileAssetListName;
    public static string AssetListTmpDir => CachePath + "tmp/";
    public static string AssetListTmpPath => AssetListTmpDir + FileAssetListName;
    public static string TxtAssetListPath => TextCachePath + FileAssetListName;
    public static string TxtAssetListTmpPath => TextCachePath + "tmp/" + FileAssetListName;
    public static string TxtExistFilePath => TextCachePath + FileExistName;
    public static string AssetListHashPath => CachePath + "AssetListHash";
    public static string UnmanagedListHashPath => CachePath + "UnmanagedAssetListHash";
    public static string UnmanagedListFilePath => CachePath + "UnmanagedAssetList";
    public static string UnmanagedExistFilePath => CachePath + FileUnManagedExistName;
    public static string BaseAssetFilePath => CachePath + FileBaseAssetName;
    /// <summary>
    /// A list that still lies in the temporary folder counts as well.
    /// </summary>
    public static bool AssetListExists => File.Exists(AssetListPath) || File.Exists(AssetListTmpPath);

    private static string Folder => AssetManager.Format.ToPath();

    public static void SetBaseDownloadURL(string url) => mDownloadBaseRoot = url;

    /// <summary>Forgets files that somebody removed from the cache.</summary>
    public static void VerifyExistList()
    {
        // An entry is dropped when no file bears its id: id 255 is looked for as "000000ff".
        mExistFile.RemoveAll(static file =>
        {
            string id = file.FileID.ToString("x8", System.Globalization.CultureInfo.InvariantCulture);
            if (File.Exists(CachePath + id)) return false;
            DebugUtility.LogError($"file not found in exist list. => <color=#00ffff>{id}</color>");
            return true;
        });
        // Writes the shortened list back, or the missing files would return with the next
        // OpenCache.
        CreateExistFile();
    }

    public static void ForceCreateExistFile() => CreateExistFile();

    /// <summary>Forgets that a file is there, so that it is fetched again when somebody needs it.</summary>
    public static void DestroyAsset(string path)
    {
        if (AssetManager.AssetList.FindItemByPath(path) is { } item) DestroyAsset(item);
    }

    public static void DestroyAsset(AssetList.Item item)
    {
        // Changes only memory: the file stays in the folder and EXISTLIST keeps the entry until
        // CreateExistFile runs.
        item.Exist = false;
        mExistFile.RemoveAll(file => file.FileID == item.ID);
    }

    public static void DestroyAssets(List<AssetList.Item>? items)
    {
        if (items is not { Count: > 0 }) return;
        items.ForEach(DestroyAsset);
        // Written once after the whole batch, not once for each item.
        CreateExistFile();
    }

    public static void DestroyAssetsAll()
    {
        mExistFile.Clear();
        // EXISTLIST lies in this folder and goes with it, so nothing has to be written.
        DeleteFolder(CachePath);
    }

    /// <summary>Deletes all files of some groups, one a frame.</summary>
    public static void DestroyAssetStart(AssetBundleFlags flags) => Instance.StartTask(Instance.DestroyAsset(flags));

    /// <summary>Deletes everything that was ever downloaded. May run on another thread while nothing is loading.</summary>
    public static void ClearCache()
    {
        DeleteFolder(FolderOf(AssetManager.AssetFormats.Windows));
        DeleteFolder(TextCachePath);
        mExistFile.Clear();
        mUnmanagedExistFile.Clear();
        // Without loaded lists there are no items whose Exist mark would need clearing.
        if (!AssetManager.HasLists) return;
        foreach (var item in AssetManager.AssetList.Assets_Original.Concat(AssetManager.TxtAssetList.Assets_Original)) item.Exist = false;
    }

    /// <summary>Keeps only so many of the files that no list manages; the oldest go.</summary>
    public static void DeleteOldUnmanagedData(int max)
    {
        // With a max of 2, the names a, b and c lose a. A name leaves the list only after its file
        // was deleted, so a failed deletion keeps it. The max must not be negative, or the loop
        // would reach into an empty list. The record on disk isn't rewritten here.
        for (; mUnmanagedExistFile.Count > max; mUnmanagedExistFile.RemoveAt(0)) File.Delete(DemoCachePath + FileNameOf(mUnmanagedExistFile[0]));
    }

    /// <summary>Deletes what was only fetched for another language.</summary>
    public static void DeleteLocalFGSAssets()
    {
        if (!Directory.Exists(CachePath)) return;
        Remove(AssetManager.AssetList, CachePath, static path => path.Contains("UlmyDevelopment/Loc", StringComparison.Ordinal) || path.Contains("99_Ulmy", StringComparison.Ordinal));
        // Among the texts, English is spared: a path with "Loc" goes unless it also holds
        // "english". Upper and lower case matter in both tests.
        Remove(AssetManager.TxtAssetList, TextCachePath, static path => path.Contains("Loc", StringComparison.Ordinal) && !path.Contains("english", StringComparison.Ordinal));

        static void Remove(AssetList list, string folder, Predicate<string> which)
        {
            foreach (var item in list.Assets_Original)
            {
                if (!item.Exist || !which(item.Path)) continue;
                File.Delete(folder + item.IDStr);
                item.Exist = false;
            }
        }
    }

    private System.Collections.IEnumerator DestroyAsset(AssetBundleFlags flags)
    {
        // An item qualifies when it has at least one of the given flags, not necessarily all of
        // them.
        foreach (var item in AssetManager.AssetList.Assets.Reverse().Where(item => (item.Flags & flags) != 0))
        {
            Guard(() => File.Delete(AssetManager.GetPath(item)));
            DestroyAsset(item);
            yield return null;
        }
        // Written after the last item, so until then the record on disk still names files that are
        // already gone.
        Guard(CreateExistFile);
    }

    private static void OpenCache()
    {
        Directory.CreateDirectory(CachePath);
        mExistFile.Clear();
        if (File.Exists(ExistFilePath))
        {
            byte[] bytes = File.ReadAllBytes(ExistFilePath);
            // Each entry takes 8 bytes, the id and then the index, in the order CreateExistFile
            // writes them. A cut entry at the end is ignored: 20 bytes give two entries.
            for (int at = 0; at + 8 <= bytes.Length; at += 8) mExistFile.Add(new ExistAssetList(BitConverter.ToUInt32(bytes, at), BitConverter.ToInt32(bytes, at + 4)));
        }
        mUnmanagedExistFile.Clear();
        if (!File.Exists(UnmanagedExistFilePath)) return;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(UnmanagedExistFilePath));
            // The count at the start says how many names follow. If the file ends too early, the
            // names read so far stay in the list.
            for (int left = reader.ReadInt32(); left > 0; left--) mUnmanagedExistFile.Add(reader.ReadString());
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            DebugUtility.LogError("UNMANAGEDEXISTLIST is damaged.");
        }
    }

    private static void CreateExistFile()
    {
        // Creating the file would throw without its folder, and with no folder there is nothing to
        // record.
        if (!Directory.Exists(CachePath)) return;
        using var writer = new BinaryWriter(File.Create(ExistFilePath));
        foreach (var (id, index) in mExistFile)
        {
            writer.Write(id);
            writer.Write(index);
        }
    }

    private static void CreateUnManagedExistFile()
    {
        // An empty list writes nothing and leaves an existing file as it is;
        // DestroyUnManagedExistFile is what removes it.
        if (mUnmanagedExistFile.Count == 0) return;
        using var writer = new BinaryWriter(File.Create(UnmanagedExistFilePath), Encoding.UTF8);
        writer.Write(mUnmanagedExistFile.Count);
        mUnmanagedExistFile.ForEach(writer.Write);
    }

    private static void DestroyUnManagedExistFile()
    {
        File.Delete(UnmanagedExistFilePath);
        mUnmanagedExistFile.Clear();
    }

    private static void DestroyDemoCacheDirectory() => DeleteFolder(DemoCachePath);

    private static bool CheckDemoCacheDirectory()
    {
        // An existing folder is no error. False means that the disk or the access rights refused;
        // other exceptions go on to the caller.
        try
        {
            Directory.CreateDirectory(DemoCachePath);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogError($"キャッシュディレクトリの生成に失敗しました。({e.Message})");
            return false;
        }
    }

    private static void LoadBaseAsset()
    {
        // Only the first line counts; a missing file and a blank line both give an empty address.
        string? name = File.Exists(BaseAssetFilePath) ? File.ReadLines(BaseAssetFilePath).FirstOrDefault() : null;
        // SetBaseDownloadURL has to run before this, with an address that ends in a slash: "base/"
        // and the line "v1" give "base/v1/".
        DownloadBaseURL = string.IsNullOrWhiteSpace(name) ? "" : mDownloadBaseRoot + name.Trim() + "/";
    }

    private static void SaveAssetListVersion() => SaveVersion(AssetListHashPath, AssetListPath, Network.AssetVersion);
    private static void SaveUnManagedAssetListVersion() => SaveVersion(UnmanagedListHashPath, UnmanagedListFilePath, Network.AssetVersionEx);
    private static bool LoadAssetListVersion(out string hash) => LoadVersion(AssetListHashPath, AssetListPath, out hash);
    private static bool LoadUnManagedAssetListVersion(out string hash) => LoadVersion(UnmanagedListHashPath, UnmanagedListFilePath, out hash);

    /// <summary>
    /// The hash is taken from the list at this moment, so the new list must be in its place before
    /// its version is saved.
    /// </summary>
    private static void SaveVersion(string path, string list, string version) => File.WriteAllText(path, $"FileVersion:1\n{version}\n{HashOf(list)}\n");

    // A file of another form counts as missing, and so does one whose list is no longer as it came.
    private static bool LoadVersion(string path, string list, out string hash)
    {
        hash = "";
        // Needs three lines, the first with exactly one colon and "1" after it; otherwise hash
        // stays empty.
        if (!File.Exists(path) || File.ReadAllLines(path) is not [var first, var second, var check, ..] || first.Split(':') is not [_, "1"]) return false;
        hash = second;
        // If only the check fails, hash already holds the stored version, so callers must go by
        // the returned value.
        return check == $"{HashOf(list)}";
    }

    private static string FolderOf(AssetManager.AssetFormats format) => Paths.Persistent + "/new_" + format.ToPath();

    private static void DeleteFolder(string folder)
    {
        // Deleting a folder that isn't there would throw.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>A file that lies in the cache, and its place in the list at that time.</summary>
    private readonly record struct ExistAssetList(uint FileID, int AssetID);
}

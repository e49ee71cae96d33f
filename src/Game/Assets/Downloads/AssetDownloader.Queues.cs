/*
 * Keeps the lists of what to fetch and the sums shown to the player. Bundles go through Add into
 * one of two queues, one for files of the current version and one for those shared through
 * DownloadBaseURL; unmanaged files have a queue of their own, keyed by name. Each queue pairs a
 * list of keys with a dictionary of items, and approval is marked on the items while
 * ApproveAssetDownload is set. When a run starts, Queue adds the required files, or on a retry
 * drops those that have come, and then lets BatchFolders swap many files for one. The state is
 * static, so callers all fill the same queues.
 */
namespace VIDA;

// What is to be fetched, and how much that is.
public partial class AssetDownloader
{
    private const int SIZE_MB = 1048576;
    private const long downloadThreshold = SIZE_MB;
    /// <summary>
    /// One pack replaces the required files from 30 missing ones on; one folder file replaces
    /// single files from 65 on.
    /// </summary>
    private const int SmallestPackedCount = 30, MostFilesOfAFolder = 64;

    /// <summary>
    /// Keep these in step with the dictionaries below. The exception is BatchFolders, which changes
    /// mRequestIDs alone, so the item sums still describe the single files.
    /// </summary>
    private static readonly List<string> mRequestIDs = [], mRequestBaseAssetIDs = [], mRequestUnmanagedAssets = [];
    /// <summary>
    /// The value is null for a number the current list doesn't know. Such a request stays queued
    /// but adds nothing to the sizes.
    /// </summary>
    private static readonly Dictionary<string, AssetList.Item?> mRequestItems = [], mRequestBaseAssetItems = [];
    private static readonly Dictionary<string, UnManagedAssetList.Item> mRequestUnmanagedItems = [];
    /// <summary>
    /// All in bytes. agreedSize is what the player has already said yes to and AskForDownload
    /// hasn't used up yet.
    /// </summary>
    private static long currentQueueSize, agreedSize, totalDownloadSize, currentDownloadSize, downloadedSize;
    private static long mUnManagedCurrentDownloadSize, mUnManagedDownloadedSize;

    /// <summary>What is queued now was approved by the player.</summary>
    public static bool ApproveAssetDownload { get; private set; }

    /// <summary>
    /// Looks at bundles only; unmanaged files have their own test.
    /// </summary>
    public static bool HasRequests => mRequestIDs.Count > 0 || mRequestBaseAssetIDs.Count > 0;
    public static bool HasUnManagedAssetRequest => mRequestUnmanagedAssets.Count > 0;
    public static bool IsUnmanagedAssetsQueued => HasUnManagedAssetRequest;

    // All in whole megabytes, rounded up.
    public static int CurrentQueueSize => Megabytes(currentQueueSize);
    public static int TotalDownloadSize => Megabytes(totalDownloadSize);
    public static int CurrentDownloadSize => Megabytes(currentDownloadSize);
    public static int UnManagedCurrentDownloadSize => Megabytes(mUnManagedCurrentDownloadSize);

    /// <summary>
    /// Strictly less: a queue of exactly 1048576 bytes is no longer within it.
    /// </summary>
    public static bool IsDownloadWithinThreshold => currentQueueSize < downloadThreshold;

    public static List<AssetList.Item> GetDownloadRequests() => [.. mRequestItems.Values.Concat(mRequestBaseAssetItems.Values).OfType<AssetList.Item>()];

    /// <summary>
    /// Files whose size is 0 or unknown to the list as a positive number are left out, though they
    /// stay queued.
    /// </summary>
    public static List<(string Name, int Size)> GetUnmanagedDownloadRequests() =>
        [.. mRequestUnmanagedAssets.Select(static name => (name, AssetManager.UnManagedAsset.GetSize(name))).Where(static file => file.Item2 > 0)];

    /// <summary>
    /// The casts matter, since Sum over int throws once the total passes 2147483647 bytes, about 2
    /// GB.
    /// </summary>
    public static long CalcDownloadSize() =>
        GetDownloadRequests().Sum(static item => (long)item.Size) + GetUnmanagedDownloadRequests().Sum(static file => (long)file.Size);

    /// <summary>
    /// A flag and not a count: the end of an inner scope would end the outer one as well, so scopes
    /// mustn't be nested.
    /// </summary>
    public static void Begin_ApproveAssetDownload() => ApproveAssetDownload = true;
    public static void End_ApproveAssetDownload() => ApproveAssetDownload = false;

    /// <summary>Queues a bundle by its number.</summary>
    public static void Add(string assetID)
    {
        var item = CurrentList.FindItemByID(assetID);
        // Shared means that a base address is set, the list knows the item and it isn't flagged as
        // DiffAsset. An unknown number therefore goes to the ordinary queue.
        bool shared = !string.IsNullOrEmpty(DownloadBaseURL) && item is not null && (item.Flags & AssetBundleFlags.DiffAsset) == 0;
        var (ids, items) = shared ? (mRequestBaseAssetIDs, mRequestBaseAssetItems) : (mRequestIDs, mRequestItems);
        // A repeated number stops here, so its size is counted once. It also keeps the approval it
        // got the first time, even if the flag is set now.
        if (!items.TryAdd(assetID, item)) return;
        if (ApproveAssetDownload) item?.SetDownloadApproved(true);
        ids.Add(assetID);
        currentQueueSize += item?.Size ?? 0;
    }

    public static void AddUnManagedData(string name)
    {
        // Existing files are compared by bare name: "a/b.dat" is skipped when "b.dat" is there.
        if (mRequestUnmanagedAssets.Contains(name) || mUnmanagedExistFile.Contains(FileNameOf(name))) return;
        mRequestUnmanagedAssets.Add(name);
        // A name that the list doesn't know stays requested, but has no item to approve.
        if (AssetManager.UnManagedAsset.FindByItemName(name) is not { } item || !mRequestUnmanagedItems.TryAdd(name, item)) return;
        if (ApproveAssetDownload) item.SetDownloadApproved(true);
    }

    public static void ResetDownloadRequestApproved()
    {
        foreach (var item in GetDownloadRequests()) item.ResetDownloadApproved();
        foreach (var item in mRequestUnmanagedItems.Values) item.ResetDownloadApproved();
    }

    public static void ClearDownloadRequests(bool resetDownlaodApproved)
    {
        // The marks sit on the items and are reached through the queues, so this has to precede
        // the clearing.
        if (resetDownlaodApproved) ResetDownloadRequestApproved();
        ClearBundleRequests();
        mRequestUnmanagedAssets.Clear();
        mRequestUnmanagedItems.Clear();
    }

    /// <summary>
    /// Leaves the unmanaged queue alone, since a bundle run ends with this while unmanaged files
    /// may still be waiting.
    /// </summary>
    private static void ClearBundleRequests()
    {
        mRequestIDs.Clear();
        mRequestItems.Clear();
        mRequestBaseAssetIDs.Clear();
        mRequestBaseAssetItems.Clear();
        currentQueueSize = 0;
    }

    /// <summary>What every player needs. When much is missing, one file that holds it all comes instead.</summary>
    private static void AddRequiredAssets(AssetList list)
    {
        const string pack = "reqAssetPack";
        bool english = GameUtility.Config_Language == GameUtility.Lang_en;
        AssetList.Item? packed = null;
        List<string> missing = [];
        foreach (var item in list.Assets)
        {
            if ((item.Flags & AssetBundleFlags.Required) == 0)
            {
                if (item.Path == pack) packed = item;
                continue;
            }
            if (!IsText && !english && AssetManager.GetLocalizedObjectName(item.Path) is var form && form != item.Path)
            {
                // The localized form is queued together with what it depends on, in place of the
                // item itself.
                if (list.FindItemByPath(form) is { } localized) DownloadLocalizedAssetAndDependencies(localized);
            }
            else if (item is { Size: > 0, Exist: false })
            {
                missing.Add(item.IDStr);
            }
        }
        // With 29 missing files, 29 are queued; with 30, only the pack. This holds for English
        // alone, as the other languages may need localized forms instead.
        if (packed is not null && missing.Count >= SmallestPackedCount && english) missing = [packed.IDStr];
        missing.ForEach(Add);
    }

    private static void DownloadLocalizedAssetAndDependencies(AssetList.Item item)
    {
        AddMissing(item);
        foreach (var needed in item.Dependencies) AddMissing(needed);
        // Additional dependencies come in their localized form where there is one, while the
        // direct ones above are taken as listed.
        foreach (var needed in item.AdditionalDependencies) AddMissing(AssetManager.LocalizedItem(needed) ?? needed);
        foreach (var streamed in item.AdditionalStreamingAssets)
        {
            var localized = AssetManager.LocalizedItem(streamed);
            if (localized is { Exist: false }) DebugUtility.LogWarning("Downloading localized streaming dependency: " + localized.Path);
            AddMissing(localized ?? streamed);
        }

        static void AddMissing(AssetList.Item one)
        {
            if (!one.Exist) Add(one.IDStr);
        }
    }

    // A repetition fetches only what the first attempt didn't bring.
    private static void RemoveCompletedDownloadRequests(AssetList list)
    {
        foreach (var (ids, items) in new[] { (mRequestIDs, mRequestItems), (mRequestBaseAssetIDs, mRequestBaseAssetItems) })
        {
            ids.RemoveAll(id =>
            {
                // A number that is unknown or still missing stays queued. For the rest, the
                // predicate also removes the dictionary entry, which keeps both halves of the pair
                // alike.
                if (list.FindItemByID(id) is not { Exist: true } item) return false;
                item.ResetDownloadApproved();
                items.Remove(id);
                return true;
            });
        }
    }

    /// <summary>Many files of one folder come as one file, where the server has one.</summary>
    private static void BatchFolders()
    {
        var list = CurrentList;
        Dictionary<string, string> folders = [];
        foreach (var item in list.Assets)
        {
            if ((item.Flags & AssetBundleFlags.IsFolder) != 0 && (IsText || !item.Path.Contains("Loc/", StringComparison.Ordinal))) folders[item.Path] = item.IDStr;
        }
        foreach (var (folder, id) in folders)
        {
            // 64 files still come one by one; 65 are replaced by the folder's single number. Only
            // mRequestIDs is looked at, not the shared queue.
            if (mRequestIDs.Count(Inside) <= MostFilesOfAFolder) continue;
            mRequestIDs.RemoveAll(new Predicate<string>(Inside));
            // Added after the removal, because the folder's own path contains itself and its
            // number would be taken out again.
            mRequestIDs.Add(id);

            bool Inside(string one) => list.FindItemByID(one)?.Path.Contains(folder, StringComparison.Ordinal) == true;
        }
    }

    /// <summary>
    /// Subtracting 1 first makes whole megabytes come out even: 1 and 1048576 bytes give 1, 1048577
    /// gives 2. Zero and negative sizes give 0.
    /// </summary>
    internal static int Megabytes(long bytes) => bytes <= 0 ? 0 : (int)((bytes - 1) / SIZE_MB) + 1;

    /// <summary>
    /// Without a slash LastIndexOf gives -1, so the slice starts at 0 and the whole name is kept.
    /// </summary>
    private static string FileNameOf(string name) => name[(name.LastIndexOf('/') + 1)..];

    /// <summary>What is queued until this is disposed of counts as approved.</summary>
    public sealed class ApproveAssetDownloadScope : IDisposable
    {
        public ApproveAssetDownloadScope() => Begin_ApproveAssetDownload();

        /// <summary>
        /// Using calls this even when queueing throws, so later additions aren't marked by
        /// accident.
        /// </summary>
        public void Dispose() => End_ApproveAssetDownload();
    }
}

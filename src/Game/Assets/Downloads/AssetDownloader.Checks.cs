namespace VIDA;

// Which files in the cache still hold. Runs on another thread before the download.
public partial class AssetDownloader
{
    private static Dictionary<uint, AssetList.Item> ReadPreviousItems()
    {
        Dictionary<uint, AssetList.Item> items = [];
        try
        {
            if (File.Exists(AssetListPath)) AssetList.ReadSkipAssetList(AssetListPath, items);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            items.Clear();
            DebugUtility.Log(e.Message);
        }
        return items;
    }

    /// <summary>
    /// A file holds when it lies there whole and the server's list still describes it as it did when the file came. Without an
    /// earlier list nothing can be said for it, so it comes again.
    /// </summary>
    private static void CompareCache(AssetList list, Dictionary<uint, AssetList.Item>? before)
    {
        string folder = CachePath;
        int looked = 0, all = mExistFile.Count;
        mExistFile.RemoveAll(file =>
        {
            mCompareHashProgress = looked++ / (float)all;
            if (list.FindItemByID(file.FileID) is not { } item) return false;
            bool same = before is null || (before.TryGetValue(item.ID, out var old) && old.Size == item.Size && old.Hash == item.Hash);
            return !(item.Exist = same && new FileInfo(folder + item.IDStr) is { Exists: true } there && there.Length == item.Size);
        });
    }
}

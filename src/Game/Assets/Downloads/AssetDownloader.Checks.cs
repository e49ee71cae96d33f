using System.IO.Hashing;

namespace VIDA;

// Which files in the cache still hold. Runs on another thread before the download.
public partial class AssetDownloader
{
    /// <summary>A file holds when it is, byte for byte, what the server's list describes. Whatever rotted or changed comes again.</summary>
    private static void CompareFileListHashThread(AssetList list)
    {
        string folder = CachePath;
        int looked = 0, all = mExistFile.Count;
        mExistFile.RemoveAll(file =>
        {
            mCompareHashProgress = looked++ / (float)all;
            return list.FindItemByID(file.FileID) is { } item && !(item.Exist = HashOf(folder + item.IDStr) == item.Hash);
        });
    }

    /// <summary>Nothing for a file that can't be read.</summary>
    private static uint? HashOf(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            var hash = new XxHash32();
            hash.Append(file);
            return hash.GetCurrentHashAsUInt32();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}

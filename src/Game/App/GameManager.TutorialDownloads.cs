using System.Collections;

namespace VIDA;

// Files that the tutorial will need, fetched while the player is busy with earlier steps.
public partial class GameManager
{
    private readonly List<AssetList.Item> mTutorialDLAssets = [];
    private bool mScannedTutorialAssets;
    private GameTask? mWaitDownloadThread;

    public bool HasTutorialDLAssets()
    {
        RefreshTutorialDLAssets();
        return mTutorialDLAssets.Count > 0;
    }

    /// <summary>Finds out what is missing. Only the first call looks, unless forced.</summary>
    public void RefreshTutorialDLAssets(bool force = false)
    {
        if (mScannedTutorialAssets && !force) return;
        mScannedTutorialAssets = true;
        foreach (var item in AssetManager.AssetList.Assets)
        {
            if ((item.Flags & AssetBundleFlags.Tutorial) == 0) continue;
            if ((item.Flags & AssetBundleFlags.TutorialMovie) != 0 && (!IsTutorial || (Application.IsDebugBuild && PlayerPrefsUtility.GetInt("TUT_SKIP_FLAG", -1) != 0))) continue;
            string localized = AssetManager.GetLocalizedObjectName(item.Path);
            if (localized != item.Path)
            {
                if (AssetManager.AssetList.FindItemByPath(localized) is not { } own)
                {
                    DebugUtility.LogError($"Unable to find localized item: {localized} using {item.Path}");
                    continue;
                }
                if (!own.Exist)
                {
                    mTutorialDLAssets.AddRange([own, .. own.Dependencies]);
                    continue;
                }
            }
            if (!item.Exist) mTutorialDLAssets.Add(item);
        }
        mTutorialDLAssets.Sort(static (a, b) => a.Size.CompareTo(b.Size));
    }

    public void DownloadTutorialAssets()
    {
        DownloadTutorialAssetsByFolder("");
        mTutorialDLAssets.Clear();
    }

    /// <summary>Queues what lies in a folder.</summary>
    public void DownloadTutorialAssetsByFolder(string folder)
    {
        mTutorialDLAssets.RemoveAll(static item => item.Exist);
        foreach (var item in mTutorialDLAssets)
            if (item.Path.Contains(folder, StringComparison.Ordinal)) AssetDownloader.Add(item.IDStr);
    }

    /// <summary>Starts one small download; false if there is nothing to do or another one runs.</summary>
    public bool PartialDownloadTutorialAssets()
    {
        if (!AssetDownloader.isDone || mWaitDownloadThread is not null) return false;
        mTutorialDLAssets.RemoveAll(static item => item.Exist);
        List<AssetList.Item> queued = [];
        int budget = GameSettings.Instance.Network_BGDLChunkSize;
        foreach (var item in mTutorialDLAssets)
        {
            if (budget <= 0) break;
            queued.Add(item);
            AssetDownloader.Add(item.IDStr);
            budget -= item.Size;
        }
        if (queued.Count == 0) return false;
        if (AssetDownloader.StartDownload(checkUpdates: false, canRetry: false, ThreadPriority.Lowest) is not { } state) return false;
        mWaitDownloadThread = StartTask(WaitDownloadAsync(queued, state));
        return true;
    }

    private IEnumerator WaitDownloadAsync(List<AssetList.Item> queued, AssetDownloader.DownloadState state)
    {
        while (!state.Finished) yield return null;
        if (!state.HasError) mTutorialDLAssets.RemoveAll(queued.Contains);
        mWaitDownloadThread = null;
    }
}

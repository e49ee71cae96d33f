/*
 * Runs a download as one coroutine, InternalDownloadAssets: wait for consent, look for new lists,
 * check the cache, fill the queues, fetch, unzip and commit. Steps report failure not by throwing
 * but through the static mHasError, which Guard and Fail set and which is tested before the next
 * step. A new asset list stays in a temporary folder until Commit, so an interrupted run is
 * noticed and repeated. ComputeDownloadAssets takes the same way only as far as the queues, to
 * learn what would be fetched.
 */
using System.Collections;

namespace VIDA;

// The download from beginning to end.
public partial class AssetDownloader
{
    private IEnumerator InternalDownloadAssets(DownloadRun run)
    {
        while (mDLPopupStatus == DownloadPopupStatus.Waiting) yield return null;
        (mHasError, mStorageFailed) = (UserRefusedDownload, false);
        // Undone below on success and failure alike, before the player can be asked about a retry.
        GameUtility.SetNeverSleep();
        if (!mHasError)
        {
            mPhase = DownloadPhases.FileCheck;
            if (run.DispProgressBar && ProgressWindow.IsInstance) ProgressWindow.Close();
            else ProgressWindow.SetActiveWindow(false);
            // A retry goes on with the cache that the first attempt opened.
            if (!run.IsRetry) Guard(OpenCache);
            if (!mHasError && run.CheckUpdates) yield return CheckUpdates(run);
            if (!mHasError) yield return FetchQueued(run);
        }
        GameUtility.SetDefaultSleepSetting();
        // Waited for even after an error, and before mHasError decides whether to commit.
        yield return FinishUnzip();
        if (!mHasError) Guard(Commit);
        run.State.HasError = mHasError;
        // On this path the queues stay filled and neither Finished nor mBusy changes, so whoever
        // waits for the run goes on waiting through the retry.
        if (mHasError && mRetryOnError && !UserRefusedDownload)
        {
            // Commit ends with this same call, but is skipped or cut short after an error, so it
            // is made separately.
            Guard(CreateExistFile);
            StartTask(ConfirmRetry(run));
        }
        else
        {
            if (mHasError) Guard(CreateExistFile);
            ClearBundleRequests();
            mDownloadProgress = 1;
            // Set before Finished, so that whoever sees the run finished also finds its result.
            run.State.HasError = mHasError;
            run.State.Finished = true;
            if (IsText) mDownloadedText = !mHasError;
            if (IsText && GameUtility.Config_Language is { } language && language != GameUtility.Lang_en)
            {
                AssetManager.ReadLocalizedObjects(language);
                PlayersLanguage.Speak(); // with what has just arrived
            }
            mBusy = false;
        }
        currentQueueSize = 0;
    }

    /// <summary>
    /// Fills the queues and totalDownloadSize as a real run would, but fetches no bundles and
    /// leaves the queues as they are for the caller to read.
    /// </summary>
    private IEnumerator ComputeDownloadAssets(bool checkUpdates)
    {
        mPhase = DownloadPhases.FileCheck;
        mHasError = false;
        Guard(OpenCache);
        var run = new DownloadRun(checkUpdates, ThreadPriority.Normal, false, true);
        if (!mHasError && checkUpdates) yield return CheckUpdates(run);
        if (!mHasError) Queue(run);
        mBusy = false;
    }

    // Which lists changed, and which files in the cache still hold.
    private IEnumerator CheckUpdates(DownloadRun run)
    {
        ProgressWindow.SetActiveWindow(false);
        ProgressWindow.SetActiveCompleteCount(false);
        // Merely tells the player what is queued already; with null listeners the run goes on
        // whatever happens to the window.
        yield return StartConfirmDownloadContent(null, null, 0);
        // Deleted first, so that a failed download can't leave the previous file for LoadBaseAsset
        // to read.
        Guard(static () => File.Delete(BaseAssetFilePath));
        yield return DownloadWWW(DownloadURL + Folder, FileBaseAssetName, BaseAssetFilePath, isError: false);
        Guard(LoadBaseAsset);
        // Has to run before FetchAssetList, because it deletes the temporary folder that
        // FetchAssetList fills.
        run.NewAssetList = AssetListChanged();
        // Any one is enough: no list on disk, no readable version, or a version other than the
        // server's.
        run.NewUnmanagedList = !File.Exists(UnmanagedListFilePath) || !LoadUnManagedAssetListVersion(out string version) || version != Network.AssetVersionEx;
        if (IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true)) yield return ConfirmLists(run);
        if (run.DispProgressBar && (run.NewAssetList || run.NewUnmanagedList)) OpenWindow(run);
        if (run.NewUnmanagedList) yield return FetchUnmanagedList();
        if (run.NewAssetList && !mHasError) yield return FetchAssetList();
        CloseWindow(run);
        if (mHasError) yield break;
        mPhase = DownloadPhases.FileCheck;
        ProgressWindow.SetActiveCompleteCount(false);
        // Comes after the lists are fetched, as files are compared with the hashes of the list now
        // in force.
        yield return CheckCache(run.NewAssetList);
        if (!CheckDemoCacheDirectory()) Fail("Failed to check demo cache");
    }

    private IEnumerator FetchUnmanagedList()
    {
        ShowDownload();
        // Read before it takes the old one's place: half a list would hide files for good.
        string fresh = UnmanagedListFilePath + ".tmp";
        yield return DownloadWWW(ExDownloadURL, FileUnManagedAssetListName, fresh, isError: true);
        if (mHasError) yield break;
        Guard(() =>
        {
            AssetManager.UnManagedAsset.Setup(fresh);
            File.Move(fresh, UnmanagedListFilePath, overwrite: true);
            // Saved only after the list was read and moved. If either fails, Guard stops here, the
            // old version number stays and the next run fetches the list again.
            SaveUnManagedAssetListVersion();
            DestroyDemoCacheDirectory();
            DestroyUnManagedExistFile();
        });
    }

    private IEnumerator FetchAssetList()
    {
        ShowDownload();
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.mRelogin = false;
        Guard(static () => Directory.CreateDirectory(AssetListTmpDir));
        // Kept apart from the list in use until Commit moves it.
        if (!mHasError) yield return DownloadWWW(DownloadURL + Folder, FileAssetListName, AssetListTmpPath, isError: true);
        mDownloadProgress = 1;
    }

    private IEnumerator CheckCache(bool newList)
    {
        if (newList) AssetManager.UnloadAll(); // the next question reads the new list
        var list = CurrentList;
        mCompareHashProgress = 0;
        // The result is left in each item's Exist and in mExistFile. The run waits here, so it
        // doesn't read them while the other thread writes.
        yield return new BackgroundWork(() => CompareFileListHashThread(list));
    }

    private IEnumerator FetchQueued(DownloadRun run)
    {
        run.FullRetry = false;
        Queue(run);
        if (IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true))
        {
            if (run.CheckUpdates) yield return StartConfirmDownloadContent(null, null, 0);
            yield return ConfirmSize(GetDownloadRequests().Where(static item => !item.IsAssetDownloadApproved).Sum(static item => (long)item.Size));
        }
        // What a look for news brings is known only now.
        if (run is { CheckUpdates: true, IsRetry: false } && !IsText && GameUtility.Config_ToggleDownloadPrompt.Value) yield return StartConfirmDownloadContentYesNo(null, null);
        // Begins before the first file is asked for; its end is awaited in InternalDownloadAssets.
        StartUnzip(run.Priority);
        if (HasRequests)
        {
            mPhase = DownloadPhases.Download;
            if (run.DispProgressBar)
            {
                OpenWindow(run);
            }
            else
            {
                ShowDownload();
                ProgressWindow.SetAutoUpdateProgressText(run.AutoUpdateProgressText);
            }
        }
        yield return ParallelDonwloading(DownloadURL + Folder, mRequestIDs);
        // The shared files come second, from their own address, and only if the first queue went
        // through.
        if (!mHasError && !string.IsNullOrEmpty(DownloadBaseURL)) yield return ParallelDonwloading(DownloadBaseURL + Folder, mRequestBaseAssetIDs);
        CloseWindow(run);
        if (!run.DispProgressBar) ProgressWindow.SetActiveWindow(false);
    }

    private void Queue(DownloadRun run)
    {
        using (new ApproveAssetDownloadScope())
        {
            // The first attempt adds to whatever callers have queued before. A retry keeps that
            // queue and only takes out what has arrived.
            if (run.IsRetry) RemoveCompletedDownloadRequests(CurrentList);
            else AddRequiredAssets(CurrentList);
        }
        // Ordinal order is the same under every language setting. Folder numbers added by
        // BatchFolders come after the sorted ones.
        mRequestIDs.Sort(StringComparer.Ordinal);
        mRequestBaseAssetIDs.Sort(StringComparer.Ordinal);
        BatchFolders();
        // Sizes and progress are kept on a retry, so the display carries on from the first
        // attempt.
        if (run.IsRetry) return;
        itemCompressedSize.Clear();
        // Taken after batching: 65 files replaced by a folder file count with that one file's
        // size. The total can therefore differ from currentQueueSize, which summed the single
        // files.
        foreach (string id in mRequestIDs.Concat(mRequestBaseAssetIDs)) itemCompressedSize[id] = CurrentList.FindItemByID(id)?.Size ?? 0;
        totalDownloadSize = itemCompressedSize.Values.Sum(static size => (long)size);
        mDownloadProgress = 0;
        downloadedSize = currentDownloadSize = 0;
    }

    // A new list counts only from here on, when everything it asks for is there.
    private void Commit()
    {
        // There is no temporary list when the old one was still current.
        if (File.Exists(AssetListTmpPath))
        {
            File.Move(AssetListTmpPath, AssetListPath, overwrite: true);
            Directory.Delete(AssetListTmpDir, recursive: true);
            // Last on purpose: if the move or the deletion fails, the old version number or the
            // leftover folder makes AssetListChanged report a change next time.
            SaveAssetListVersion();
        }
        CreateExistFile();
    }

    private static bool AssetListChanged()
    {
        bool known = LoadAssetListVersion(out string old);
        bool changed = !known || old != Network.AssetVersion || !File.Exists(AssetListPath);
        if (Directory.Exists(AssetListTmpDir))
        {
            DebugUtility.Log("Exist AssetListTmpDir");
            // A leftover folder means that an earlier run didn't get through Commit, so the list
            // counts as changed even when the version matches.
            Directory.Delete(AssetListTmpDir, recursive: true);
            changed = true;
        }
        DebugUtility.Log(changed
            ? $"The \"AssetList\" has been changed. <color=#00ff00>New: </color>{Network.AssetVersion} ⇒ <color=#ff0000>Old: </color>{old}"
            : "There was no difference in the \"AssetList\".");
        return changed;
    }

    private static void OpenWindow(DownloadRun run)
    {
        ProgressWindow.OpenGenericDownloadWindow(forceShow: false, autoUpdateProgressText: true);
        run.OpenedWindow = true;
    }

    /// <summary>
    /// Closes only a window that this run opened. A second call finds the flag cleared and does
    /// nothing.
    /// </summary>
    private static void CloseWindow(DownloadRun run)
    {
        if (run.OpenedWindow) ProgressWindow.Close();
        run.OpenedWindow = false;
    }

    private static void ShowDownload()
    {
        mPhase = DownloadPhases.Download;
        ProgressWindow.SetActiveWindow(true);
        ProgressWindow.SetActiveCompleteCount(true);
    }

    /// <summary>Work with files, which fails where the disk is full or locked. The player is then asked to try again.</summary>
    private static void Guard(Action work)
    {
        try
        {
            // Nothing is returned, so callers test mHasError afterwards. Exceptions of kinds not
            // listed below pass through.
            work();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or FormatException or ArgumentException)
        {
            Fail(e);
        }
    }

    private static void Fail(Exception e)
    {
        // Once set, it stays set for the rest of the run. A file that ends too early is an
        // IOException too, but is a matter of content and not of the disk, as are format errors.
        mStorageFailed |= e is UnauthorizedAccessException or (IOException and not EndOfStreamException);
        Fail(e.Message);
    }

    private static void Fail(string why)
    {
        DebugUtility.LogError(why);
        mHasError = true;
    }
}

/// <summary>Work on another thread that a task can wait for.</summary>
internal sealed class BackgroundWork(Action work) : AsyncOperation
{
    /// <summary>
    /// The work starts when the object is made, not when a task first waits for it.
    /// </summary>
    private readonly Task task = Task.Run(work);

    public override bool IsDone
    {
        get
        {
            // Frames of a scripted run would overtake it.
            if (Clock.Stepped) Task.WhenAny(task).Wait();
            // Failed work is logged and still counts as completed, so the waiting task isn't held
            // up for good.
            if (task.Exception is { } e) EngineLog.Exception(e.InnerException ?? e);
            return task.IsCompleted;
        }
    }
}

namespace VIDA;

/// <summary>
/// Brings the files on this device in line with the content server: compares lists, fetches what is missing, writes it into the
/// cache on another thread. Screens queue what they are about to show with <see cref="Add"/> and start a download.
/// </summary>
public partial class AssetDownloader : Component
{
    /// <summary>Where bundles, files by name and pictures of the day lie. The boot graph sets these.</summary>
    public static string DownloadURL = "", StreamingURL = "", ExDownloadURL = "", GachaBannerURL = "", EventBoardURL = "";

    private static AssetDownloader? mInstance;
    private static GameTask? mCoroutine;
    private static bool mBusy, mHasError, mRetryOnError, mDownloadedText;
    private static DownloadPhases mPhase;
    private static DownloadPopupStatus mDLPopupStatus;

    public enum DownloadPhases
    {
        FileCheck = 0,
        Download = 1,
    }

    public enum DownloadPopupStatus
    {
        Waiting = 0,
        Accepted = 1,
        Refused = 2,
    }

    public static AssetDownloader Instance
    {
        get
        {
            if (mInstance.Exists()) return mInstance;
            var o = new GameObject(nameof(AssetDownloader));
            Objects.Keep(o);
            return mInstance = o.Add<AssetDownloader>();
        }
    }

    /// <summary>Nothing runs and nothing is queued.</summary>
    public static bool isDone => isManagedAssetsDone && mRequestUnmanagedAssets.Count == 0;
    public static bool isManagedAssetsDone => isComputed && !HasRequests;
    public static bool isUnManagedAssetsDone => isComputed && mRequestUnmanagedAssets.Count == 0;
    public static bool isComputed => !mBusy;

    public static bool HasError => mHasError;
    public static bool HasDownloadedText => mDownloadedText;
    public static bool UserRefusedDownload => mDLPopupStatus == DownloadPopupStatus.Refused;
    public static DownloadPhases Phase => mPhase;

    private static bool IsText => AssetManager.Format == AssetManager.AssetFormats.Text;
    private static AssetList CurrentList => IsText ? AssetManager.TxtAssetList : AssetManager.AssetList;

    public static void ResetTextSetting() => mDownloadedText = false;
    public static void ApproveDownload() => mDLPopupStatus = DownloadPopupStatus.Accepted;

    /// <summary>Fetches what is queued, and what else changed when asked to look. Nothing when there is nothing to do.</summary>
    public static DownloadState? StartDownload(bool checkUpdates, bool canRetry = true, ThreadPriority threadPriority = ThreadPriority.Normal,
        bool dispProgressBar = false, bool autoUpdateProgressText = true, bool approveByDefault = false, Action? cancelEventListener = null)
    {
        if (!isComputed || (!checkUpdates && !HasRequests)) return null;
        AssetManager.Format = AssetManager.AssetFormats.Windows;
        AskForDownload();
        return Start(new DownloadRun(checkUpdates, threadPriority, dispProgressBar, autoUpdateProgressText), canRetry);
    }

    /// <summary>The same for texts and tables, which come first.</summary>
    public static DownloadState? StartTextDownload(bool checkUpdates, bool canRetry = true, ThreadPriority threadPriority = ThreadPriority.Normal)
    {
        if (!isComputed || mDownloadedText || (!checkUpdates && mRequestIDs.Count == 0)) return null;
        AssetManager.Format = AssetManager.AssetFormats.Text;
        mDLPopupStatus = DownloadPopupStatus.Accepted;
        return Start(new DownloadRun(checkUpdates, threadPriority, false, true), canRetry);
    }

    /// <summary>Finds out what would be fetched, and how much it is.</summary>
    public static void PrepareDownload(bool checkUpdates, bool canRetry = true) => Prepare(checkUpdates, canRetry, AssetManager.AssetFormats.Windows);

    public static void PrepareTextDownload(bool checkUpdates, bool canRetry = true)
    {
        if (!mDownloadedText) Prepare(checkUpdates, canRetry, AssetManager.AssetFormats.Text);
    }

    /// <summary>Forgets everything that was asked for.</summary>
    public static void Reset()
    {
        ClearDownloadRequests(resetDownlaodApproved: true);
        mHasError = mBusy = false;
        if (mInstance.OrNull() is { } downloader) Objects.Destroy(downloader.GameObject);
        mInstance = null;
    }

    /// <summary>Ends the download with an error that every screen knows how to show.</summary>
    public void SetError(Network.EErrCode code, string textID)
    {
        Network.ErrCode = code;
        Network.ErrMsg = LocalizedText.Get(textID);
        Network.ResetError();
        Network.KeepError();
        GlobalEvent.Invoke("ERROR_NETWORK");
        mCoroutine?.Stop();
        mBusy = false;
        mHasError = true;
        StopWorkers();
    }

    /// <summary>Ends what runs on other threads.</summary>
    public void Shutdown()
    {
        StopWorkers();
        mDownloadProgress = mCompareHashProgress = 0;
        totalDownloadSize = currentDownloadSize = downloadedSize = 0;
        mPhase = DownloadPhases.FileCheck;
    }

    protected override void OnDestroy()
    {
        Shutdown();
        if (ReferenceEquals(mInstance, this)) (mInstance, mBusy) = (null, false);
    }

    protected override void OnAppQuit() => Shutdown();

    private static DownloadState Start(DownloadRun run, bool canRetry)
    {
        mRetryOnError = canRetry;
        Run(Instance.InternalDownloadAssets(run));
        return run.State;
    }

    private static void Prepare(bool checkUpdates, bool canRetry, AssetManager.AssetFormats format)
    {
        if (!isComputed || (!checkUpdates && !HasRequests)) return;
        AssetManager.Format = format;
        mRetryOnError = canRetry;
        Run(Instance.ComputeDownloadAssets(checkUpdates));
    }

    private static void Run(System.Collections.IEnumerator steps)
    {
        mBusy = true; // first, since the steps may end at once
        mCoroutine = Instance.StartTask(steps);
    }

    /// <summary>How a download went, for whoever started it.</summary>
    public sealed class DownloadState
    {
        public bool Finished;
        public bool HasError;
    }

    /// <summary>One download with what it was asked for and what it found out, also for its repetition.</summary>
    private sealed class DownloadRun(bool checkUpdates, ThreadPriority priority, bool dispProgressBar, bool autoUpdateProgressText)
    {
        public DownloadState State { get; private init; } = new();
        public bool CheckUpdates => checkUpdates;
        public ThreadPriority Priority => priority;
        public bool DispProgressBar => dispProgressBar;
        public bool AutoUpdateProgressText => autoUpdateProgressText;

        /// <summary>Only the files that are still missing.</summary>
        public bool IsRetry { get; private init; }

        /// <summary>Nothing was queued yet, so a repetition has to begin with the lists.</summary>
        public bool FullRetry { get; set; } = true;

        public bool NewAssetList { get; set; }
        public bool NewUnmanagedList { get; set; }
        public bool OpenedWindow { get; set; }

        public DownloadRun Again() => new(checkUpdates && FullRetry, priority, dispProgressBar, autoUpdateProgressText) { State = State, IsRetry = !FullRetry };
    }
}

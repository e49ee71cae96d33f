/*
 * Carries files from the server to the code that stores them, and keeps the static progress and
 * speed figures that screens read. Transfer runs a list of names through a DownloadObserver:
 * ParallelDonwloading hands what arrives to the unzip worker, while DonwoloadUnmanagedAsset writes
 * it at once. DownloadWWW fetches a single file by itself and has its own retry loop. Trouble is
 * reported through mHasError, which these coroutines leave for their caller to read.
 */
using System.Collections;
using System.Diagnostics;

namespace VIDA;

// Files on their way from the server.
public partial class AssetDownloader
{
    private const int ConnectionSteamLimit = 16, maxRetryCount = 5, RememberedSpeeds = 128;

    private static float mDownloadProgress, mCompareHashProgress, mUnManagedDownloadProgress;
    /// <summary>
    /// Starts at a nonzero guess, so the average is usable before the first measurement.
    /// </summary>
    private static float mAverageDownloadSpeed = SIZE_MB;

    private readonly Queue<float> mSpeedHistory = new();
    private readonly Dictionary<string, int> itemCompressedSize = [];
    private DownloadObserver? mDownloadObserver;

    public static float Progress => mPhase == DownloadPhases.Download ? mDownloadProgress : mCompareHashProgress;
    public static float UnManagedProgress => mUnManagedDownloadProgress;

    /// <summary>Bytes a second.</summary>
    public static float AverageDownloadSpeed => mAverageDownloadSpeed;

    public static void StartDownloadUnmanagedData()
    {
        // Leaves before Run, which would otherwise set mBusy for an empty list.
        if (mRequestUnmanagedAssets.Count == 0) return;
        Run(Instance.DonwoloadUnmanagedAsset());
    }

    private IEnumerator ParallelDonwloading(string prefix, List<string> requestID)
    {
        yield return Transfer(prefix, requestID, (id, bytes, seconds) =>
        {
            // Adds the listed size rather than bytes.Length.
            downloadedSize += itemCompressedSize.GetValueOrDefault(id);
            ShowProgress(0);
            // Elapsed time is floored at one millisecond, so a file that arrives instantly can't
            // cause a division by zero.
            RecordDownloadSpeed(bytes.Length / (float)Math.Max(seconds, 0.001));
            BeginUnzip(bytes, id);
        }, ShowProgress);

        void ShowProgress(long underWay)
        {
            currentDownloadSize = downloadedSize + underWay;
            mDownloadProgress = totalDownloadSize > 0 ? currentDownloadSize / (float)totalDownloadSize : 0;
        }
    }

    private IEnumerator DonwoloadUnmanagedAsset()
    {
        mPhase = DownloadPhases.Download;
        mHasError = mStorageFailed = false;
        // DownloadObserver indexes this dictionary directly, and a name without an entry would
        // throw there.
        foreach (string name in mRequestUnmanagedAssets) itemCompressedSize[name] = AssetManager.UnManagedAsset.GetSize(name);
        Guard(() => Directory.CreateDirectory(DemoCachePath));
        if (IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true))
            yield return ConfirmSize(mRequestUnmanagedItems.Values.Where(static item => !item.IsAssetDownloadApproved).Sum(static item => (long)item.Size));
        if (!mHasError) yield return Transfer(ExDownloadURL, mRequestUnmanagedAssets, (name, bytes, _) =>
        {
            mUnManagedDownloadedSize += itemCompressedSize.GetValueOrDefault(name);
            ShowProgress(0);
            Guard(() => Store(name, bytes));
        }, ShowProgress);
        if (mHasError) StartTask(ConfirmRetryUnmanaged());
        else Guard(CreateUnManagedExistFile);
        mUnManagedDownloadProgress = 1;
        mBusy = false;

        static void ShowProgress(long underWay)
        {
            mUnManagedCurrentDownloadSize = mUnManagedDownloadedSize + underWay;
            // The remainder restarts the bar whenever another SIZE_MB is full: 0 bytes show 1 /
            // SIZE_MB, SIZE_MB - 1 bytes show 1, and SIZE_MB bytes start over.
            mUnManagedDownloadProgress = (mUnManagedCurrentDownloadSize % SIZE_MB + 1) / (float)SIZE_MB;
        }

        static void Store(string name, byte[] bytes)
        {
            string file = FileNameOf(name);
            File.WriteAllBytes(DemoCachePath + file, bytes);
            // Comes after the write, so a file that couldn't be written stays queued. Changing the
            // list during the transfer doesn't disturb the observer, which copied the names into
            // its own queue.
            mRequestUnmanagedAssets.RemoveAll(queued => queued == name);
            if (mRequestUnmanagedItems.Remove(name, out var item)) item.ResetDownloadApproved();
            mUnmanagedExistFile.Add(file);
        }
    }

    /// <summary>
    /// Returns once the observer has stopped. It sets mHasError on failure but doesn't clear it, so
    /// a caller has to reset it beforehand. An empty list leaves it untouched.
    /// </summary>
    private IEnumerator Transfer(string prefix, List<string> names, Action<string, byte[], double> arrived, Action<long> underWay)
    {
        if (names.Count == 0) yield break;
        var observer = mDownloadObserver = new DownloadObserver(this, ConnectionSteamLimit, maxRetryCount, IsUnZipWorkerThreadNotTight);
        observer.StartDownloads(prefix, names, itemCompressedSize,
            arrived, (_, _) => underWay(observer.GetDownloadInfo().Sum(static info => info.position)), static (prefix, name) => prefix + name);
        while (!observer.IsDone && !UnzipFailed) yield return null;
        // Must be read before Abort and covers two cases: a download failed for good, or the unzip
        // worker ended while files were still coming.
        if (!observer.IsCompleted) mHasError = true;
        observer.Abort();
        while (observer.IsAborting) yield return null;
        observer.Dispose();
        mDownloadObserver = null;
        DebugUtility.Log(mHasError ? "FAILURE:" : "SUCCESS:");
    }

    /// <summary>Fetches one file whole. It is written only once it is complete.</summary>
    private IEnumerator DownloadWWW(string prefix, string name, string writename, bool isError)
    {
        for (int retries = 0; ; retries++)
        {
            long start = Stopwatch.GetTimestamp();
            using var request = new HttpCall("GET", prefix + name);
            request.Send();
            while (!request.IsDone)
            {
                OnDownloadUpdate(request);
                yield return WaitFor.EndOfFrame;
            }
            if (request.Error is null)
            {
                RecordDownloadSpeed(request.Bytes.Length / (float)Math.Max(Stopwatch.GetElapsedTime(start).TotalSeconds, 0.001));
                Guard(() => File.WriteAllBytes(writename, request.Bytes));
                yield break;
            }
            // The server answered that it has no such file.
            if (!isError && !request.IsNetworkError) yield break;
            // The count starts at 0, so a maxRetryCount of 5 allows six attempts.
            if (retries == maxRetryCount) break;
            DebugUtility.Log($"WWW ERROR downloading: {prefix}{name} ({request.Error})");
        }
        // With isError false a missing file is acceptable, and even a lasting network error leaves
        // mHasError alone.
        if (isError) mHasError = true;
    }

    // Nobody knows how long a list is, so the bar runs once for each megabyte.
    private static void OnDownloadUpdate(HttpCall request)
    {
        // The whole part counts full megabytes and the fraction fills the bar: half of a
        // TotalDownloadSize of 5 gives 2.5, thus 2 * SIZE_MB and a bar at 0.5.
        float done = request.Progress * TotalDownloadSize;
        currentDownloadSize = (long)done * SIZE_MB;
        mDownloadProgress = done - (long)done;
    }

    private void RecordDownloadSpeed(float bytesPerSecond)
    {
        mSpeedHistory.Enqueue(bytesPerSecond);
        // Keeps a sliding window: the 129th speed pushes out the first.
        if (mSpeedHistory.Count > RememberedSpeeds) mSpeedHistory.Dequeue();
        mAverageDownloadSpeed = mSpeedHistory.Average();
    }
}

/*
 * Works through a queue of keys with one DownloadObseve for each, limited by number and by bytes
 * in memory. RunDownloadTask looks once a frame whether another may start, and the events of the
 * running downloads lead back here: a success passes its data to the caller's action, a final
 * failure aborts the whole list. The outcome is IsCompleted or IsFailured, and StartDownloads
 * resets both. Bytes waiting in AssetDownloader's unzip queue count against the same limit as the
 * downloads.
 */
using System.Collections;

namespace VIDA;

/// <summary>
/// Fetches a list of files, several at a time, without ever holding much in memory: a new one starts only when what is on its way
/// and what waits to be written leave room for it.
/// </summary>
public class DownloadObserver(Component coroutineExecuter, int parallelLimit, int retryNumber, Func<bool> downloadCondition)
{
    private const int LimitDownloadSize = 5 * 1048576;

    private readonly List<DownloadObseve> _downloadObserveList = [];
    private readonly Queue<string> _requestUrlList = new();
    private IReadOnlyDictionary<string, int> _itemCompressedSize = new Dictionary<string, int>();
    private Action<string, byte[], double>? _downloadedAction;
    private Action<string, int>? _downloadingAction;
    private Func<string, string, string> _uriAction = static (prefix, key) => prefix + key;
    private string _prefix = "";

    /// <summary>Holds new downloads back.</summary>
    public bool IsWait { get; set; }

    public bool IsAborting { get; private set; }
    public bool IsFailured { get; private set; }
    public bool IsCompleted { get; private set; }
    public bool IsDone => IsCompleted || IsFailured;
    public bool IsAllDownloaded => !IsFailured && !IsAborting && _requestUrlList.Count == 0 && _downloadObserveList.Count == 0;

    public void StartDownloads(string prefix, IEnumerable<string> keys, IReadOnlyDictionary<string, int> itemCompressedSize,
        Action<string, byte[], double>? downloadedAction, Action<string, int>? downloadingAction, Func<string, string, string> uriAction)
    {
        // The keys are copied, so the caller may change its own list as files arrive.
        _requestUrlList.Clear();
        foreach (string key in keys) _requestUrlList.Enqueue(key);
        (_prefix, _itemCompressedSize, _uriAction) = (prefix, itemCompressedSize, uriAction);
        (_downloadedAction, _downloadingAction) = (downloadedAction, downloadingAction);
        IsCompleted = IsAborting = IsFailured = false;
        coroutineExecuter.StartTask(RunDownloadTask());
    }

    public IEnumerable<DownloadObseve.DownloadInfo> GetDownloadInfo() => _downloadObserveList.Select(static one => one.getDownloadInfo);

    /// <summary>Stops all that runs, one a frame. Ends as a failure, whatever came before.</summary>
    public void Abort()
    {
        // If the executer is gone or disabled, IsAborting stays as it is, so nobody waits for a
        // stop that was never started.
        if (IsAborting || !coroutineExecuter.Exists() || !coroutineExecuter.Enabled) return;
        IsAborting = true;
        coroutineExecuter.StartTask(AllStopObserve());
    }

    public void Dispose()
    {
        foreach (var one in _downloadObserveList) one.Dispose();
        _downloadObserveList.Clear();
    }

    private IEnumerator RunDownloadTask()
    {
        while (!IsAllDownloaded)
        {
            if (IsFailured || IsAborting) yield break;
            if (!IsWait && _downloadObserveList.Count < parallelLimit && _requestUrlList.TryPeek(out string? next))
            {
                long underWay = AssetDownloader.UnZipFileSize;
                // The listed size stands in as long as the client reports a content length of 0.
                foreach (var one in _downloadObserveList) underWay += one.ContentsSize != 0 ? one.ContentsSize : one.CompressedSize;
                // With 3 MiB under way, a file of 1 MiB starts at once, but one of 2 MiB reaches
                // the limit of 5 and waits until nothing is running or unwritten.
                if (underWay + _itemCompressedSize[next] >= LimitDownloadSize)
                {
                    // One that is larger than all the room comes alone.
                    while (_downloadObserveList.Count > 0 || AssetDownloader.UnZipFileSize > 0)
                    {
                        // Needed in here too: aborting doesn't empty the list, so this loop would
                        // go on waiting.
                        if (IsFailured || IsAborting) yield break;
                        yield return null;
                    }
                }
                AddDownloadObserve(_requestUrlList.Dequeue());
            }
            yield return null;
        }
        IsCompleted = true;
    }

    private void AddDownloadObserve(string key)
    {
        var one = new DownloadObseve(key, _uriAction(_prefix, key), _itemCompressedSize[key], retryNumber) { CanWrite = CanWriteMemoryStreamEvent };
        one.Failure += FailureEvent;
        one.Loading += DownloadingEvent;
        one.Success += SuccessEvent;
        // Added before it starts, because the handlers look for it in the list and
        // CanWriteMemoryStreamEvent counts it.
        _downloadObserveList.Add(one);
        one.StartDownload(coroutineExecuter);
    }

    /// <summary>
    /// A refusal isn't final, as DownloadObseve asks again each frame. A length of 0 is refused. A
    /// file above the limit, say 8 MiB, gets leave when it is the only download and nothing waits
    /// to be written.
    /// </summary>
    private bool CanWriteMemoryStreamEvent(int length)
    {
        if (length == 0 || IsWait || !downloadCondition()) return false;
        return length <= LimitDownloadSize || (_downloadObserveList.Count == 1 && AssetDownloader.UnZipFileSize == 0);
    }

    private void DownloadingEvent(string key, int size) => _downloadingAction?.Invoke(key, size);

    /// <summary>
    /// Arrives when the retries of one download are used up, and that ends the whole list.
    /// </summary>
    private void FailureEvent(string why) => Abort();

    private void SuccessEvent(DownloadObseve one, string key, byte[] data, double seconds)
    {
        if (!IsFailured && !IsAborting)
        {
            // Taken out before the action runs, so that later progress sums don't count the file
            // both as arrived and as under way.
            _downloadObserveList.Remove(one);
            _downloadedAction?.Invoke(key, data, seconds);
        }
        one.Dispose();
    }

    private IEnumerator AllStopObserve()
    {
        // Walks over a copy, since Dispose may clear the list between two frames.
        foreach (var one in _downloadObserveList.ToArray())
        {
            if (one.State != DownloadObseve.StateEnum.IsDestroyed) one.Abort();
            yield return null;
        }
        // Both flags change without a yield between them, so RunDownloadTask can't find a moment
        // in which neither is set.
        IsAborting = false;
        IsFailured = true;
    }
}

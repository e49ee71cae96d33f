/*
 * Runs one download through a DLCDownloadClient and repeats it until it succeeds or its retries
 * are used up. StartDownload picks the client, and Begin starts the Download coroutine, which
 * polls the client each frame, raises Loading and asks CanWrite for leave to take in the content.
 * It ends in Success, in Failure, or in RetryDownload, which goes back to Begin with the same
 * client. The owner calls Dispose when it is finished with the download.
 */
using System.Collections;

namespace VIDA;

/// <summary>One download, repeated when it fails.</summary>
public class DownloadObseve(string identificationKey, string url, int compressedSize, int maxRetryNumber)
{
    private Component? _coroutineExecuter;
    private GameTask? _downloadEnumerator;
    private DLCDownloadClient? p_downloadClient;

    public enum StateEnum
    {
        IsRunning = 0,
        IsCompleted = 1,
        IsFailureFinished = 2,
        IsDestroying = 3,
        IsDestroyed = 4,
        IsNone = 5,
    }

    /// <summary>It failed for good; with the reason.</summary>
    public event Action<string>? Failure;

    /// <summary>Every frame while it runs.</summary>
    public event Action<string, int>? Loading;

    public event Action<DownloadObseve, string, byte[], double>? Success;
    public event Action? Retry;

    /// <summary>Asks whether there is room for so many bytes.</summary>
    public Func<int, bool>? CanWrite { get; set; }

    public StateEnum State { get; private set; } = StateEnum.IsNone;
    public int RetryCount { get; private set; }
    public int CompressedSize => compressedSize;
    public int ContentsSize => p_downloadClient?.ContentLength ?? 0;
    /// <summary>
    /// With a maxRetryNumber of 5, the first attempt and five repeats make six in all.
    /// </summary>
    public bool CanRetryDownload => RetryCount < maxRetryNumber;
    /// <summary>
    /// Position and length are 0 while there is no client, before the start and after Dispose.
    /// </summary>
    public DownloadInfo getDownloadInfo => new(identificationKey, p_downloadClient?.LoadingSize ?? 0, ContentsSize);

    public void StartDownload(Component coroutineExecuter)
    {
        _coroutineExecuter = coroutineExecuter;
        // Both classes have to derive from DLCDownloadClient, so HttpClient isn't the one from
        // System.Net.Http.
        p_downloadClient = Network.GetEnvironment.IsEnvironmentFlag(Vrn.App.Environment.EnvironmentFlagBit.ENV_FLG_DLC_DOWNLOAD_OLD) ? new HttpClient() : new DownloaderClient();
        State = StateEnum.IsRunning;
        Begin();
    }

    public void RetryDownload()
    {
        EngineLog.Info($"download retry[{RetryCount}]...");
        RetryCount++;
        Retry?.Invoke();
        Begin();
    }

    public void Abort()
    {
        State = StateEnum.IsDestroying;
        // The coroutine stops before the client does, so it can't take the aborted client for a
        // failure and start a retry.
        _downloadEnumerator?.Stop();
        p_downloadClient?.Abort();
        State = StateEnum.IsDestroyed;
    }

    public void Dispose()
    {
        _downloadEnumerator?.Stop();
        p_downloadClient?.Dispose();
        p_downloadClient = null;
    }

    private void Begin()
    {
        // On a retry this stops the very coroutine that is calling, so nothing that matters may
        // follow RetryDownload in Download.
        _downloadEnumerator?.Stop();
        _downloadEnumerator = _coroutineExecuter!.StartTask(Download(p_downloadClient!));
    }

    private IEnumerator Download(DLCDownloadClient client)
    {
        client.Download(url, compressedSize, _coroutineExecuter!);
        while (!client.IsDone)
        {
            yield return null;
            Loading?.Invoke(identificationKey, client.LoadingSize);
            // Asked again each frame until leave is given. Without a CanWrite handler it is never
            // given.
            if (!client.CanWriteStream && client.IsGotRest) client.CanWriteStream = CanWrite?.Invoke(client.ContentLength) == true;
        }
        if (client.HasError.Length == 0)
        {
            State = StateEnum.IsCompleted;
            RetryCount = 0;
            // The handler may dispose this object, so the data is read out beforehand and nothing
            // is done afterwards.
            Success?.Invoke(this, identificationKey, client.DataBytes, client.DownloadTime);
        }
        else if (CanRetryDownload)
        {
            RetryDownload();
        }
        else
        {
            State = StateEnum.IsFailureFinished;
            Failure?.Invoke(client.HasError);
        }
    }

    public readonly record struct DownloadInfo(string identificationKey, long position, int ContentLength);
}

using System.Diagnostics;

namespace VIDA;

/// <summary>Fetches one file for the downloader.</summary>
public abstract class DLCDownloadClient
{
    private long _downloadStart, _downloadEnd;

    /// <summary>The attempt has ended, well or not.</summary>
    public bool IsDone { get; protected set; }

    /// <summary>Why it failed; empty when it didn't.</summary>
    public string HasError { get; protected set; } = "";

    public int ContentLength { get; protected set; }

    /// <summary>The length is known, so that the owner can say whether there is room.</summary>
    public bool IsGotRest { get; protected set; }

    /// <summary>The owner's leave to take in the content.</summary>
    public bool CanWriteStream { get; set; }

    public int LoadingSize { get; protected set; }
    public byte[] DataBytes { get; protected set; } = [];
    public int DownloadedSize => DataBytes.Length;

    /// <summary>In seconds.</summary>
    public double DownloadTime => Stopwatch.GetElapsedTime(_downloadStart, _downloadEnd).TotalSeconds;

    public abstract void Download(string url, int size, Component coroutineExecuter);
    public abstract void Abort();
    public abstract void Dispose();

    protected void Begin(int contentLength)
    {
        IsDone = false;
        IsGotRest = false;
        CanWriteStream = false;
        HasError = "";
        (ContentLength, LoadingSize, DataBytes) = (contentLength, 0, []);
        _downloadStart = _downloadEnd = Stopwatch.GetTimestamp();
    }

    protected void End(byte[] data)
    {
        (DataBytes, LoadingSize) = (data, data.Length);
        _downloadEnd = Stopwatch.GetTimestamp();
        IsDone = true;
    }

    protected void Fail(string why)
    {
        HasError = why;
        EngineLog.Warning(why);
        IsDone = true;
    }
}

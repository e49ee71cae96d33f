/*
 * Fetches a file through HttpCall in a task run by the given component. Download drops the
 * previous attempt, calls Begin and starts Receive, which copies the received count into
 * LoadingSize and finishes with End or Fail. Dispose stops task and request alike, so it doubles
 * as the reset between downloads.
 */
using System.Collections;

namespace VIDA;

/// <summary>Takes a file in as it arrives.</summary>
public class DownloaderClient : DLCDownloadClient
{
    private const float timeoutTime = 10;

    private GameTask? _downloadEnumerator;
    private HttpCall? _request;

    public override void Download(string url, int size, Component coroutineExecuter)
    {
        Dispose();
        Begin(size);
        _downloadEnumerator = coroutineExecuter.StartTask(Receive(url));
    }

    public override void Abort()
    {
        EngineLog.Warning("Aborting");
        Dispose();
    }

    public override void Dispose()
    {
        _downloadEnumerator?.Stop();
        _request?.Dispose();
        _downloadEnumerator = null;
        _request = null;
        DataBytes = [];
        CanWriteStream = false;
    }

    private IEnumerator Receive(string url)
    {
        float silence = 0;
        var request = _request = new HttpCall("GET", url);
        request.Send();
        IsGotRest = true; // the list told the length
        while (!request.IsDone)
        {
            yield return null;
            // Measures time without new bytes, so a slow file may take longer than timeoutTime in
            // all. The comparison must come before LoadingSize takes the new count, or progress
            // would never show.
            silence = request.Received > LoadingSize ? 0 : silence + Clock.UnscaledDelta;
            LoadingSize = (int)request.Received;
            if (silence < timeoutTime) continue;
            request.Dispose();
            Fail("error WriteMemoryStreamResponse(): time out");
            yield break;
        }
        if (request.Error is null) End(request.Bytes);
        else Fail("error Download(): common error");
    }
}

using System.Collections.Concurrent;
using System.Net.Http;

namespace Engine;

/// <summary>
/// One request over HTTP. It runs on other threads and ends without the loop, so that a caller may hold the main thread and
/// wait; only chunks are handed over on the main thread, by the loop or by whoever asks <see cref="IsDone"/> there.
/// </summary>
public sealed class HttpCall(string method, string address) : AsyncOperation, IDisposable
{
    private const int ChunkSize = 64 * 1024, MostWaiting = 16, MostPromised = 16 * 1024 * 1024;

    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
        Proxy = new OuterProxy(),
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    private static int running;

    private readonly CancellationTokenSource stop = new();
    private readonly Dictionary<string, string> answerHeaders = new(StringComparer.OrdinalIgnoreCase);
    private readonly BlockingCollection<byte[]> chunks = new(MostWaiting);
    private volatile bool done;
    private long received, expected;

    public string Method => method;
    public string Address => address;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[] Body { get; set; } = [];

    /// <summary>0 waits for ever.</summary>
    public int TimeoutSeconds { get; set; }

    /// <summary>Takes the answer piece by piece instead of <see cref="Bytes"/>; false stops the call.</summary>
    public Func<byte[], bool>? ChunkHandler { get; set; }

    public int Status { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>How many bytes of the answer are here.</summary>
    public long Received => Volatile.Read(ref received);

    /// <summary>No answer came at all.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>What went wrong, also for answers that report an error; else null.</summary>
    public string? Error { get; private set; }

    public override bool IsDone
    {
        get
        {
            if (GameLoop.IsMainThread) DeliverChunks();
            return done && chunks.Count == 0;
        }
    }

    public override float Progress => IsDone ? 1 : expected > 0 ? Math.Min(1, received / (float)expected) : 0;

    public string? Header(string name) => answerHeaders.GetValueOrDefault(name);

    public void Send()
    {
        var handler = ChunkHandler;
        Interlocked.Increment(ref running);
        Task.Run(async () =>
        {
            await Run(handler is not null).ConfigureAwait(false);
            Interlocked.Decrement(ref running);
        });
    }

    /// <summary>Gives calls that are under way some real time to end, so that frames of a scripted run don't overtake them.</summary>
    internal static void Settle(int milliseconds)
    {
        if (Volatile.Read(ref running) > 0) SpinWait.SpinUntil(static () => Volatile.Read(ref running) == 0, milliseconds);
    }

    public void Abort() => stop.Cancel();

    public void Dispose() => Abort();

    private async Task Run(bool inChunks)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        if (TimeoutSeconds > 0) limit.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        try
        {
            using var request = Request();
            using var answer = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
            foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers)) answerHeaders[name] = string.Join(", ", values);
            expected = answer.Content.Headers.ContentLength ?? 0;
            await Receive(answer.Content, inChunks && answer.IsSuccessStatusCode, limit.Token).ConfigureAwait(false);
            Status = (int)answer.StatusCode;
            if (!answer.IsSuccessStatusCode) Error = $"{Status} {answer.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Fail(stop.IsCancellationRequested ? "Request aborted" : "Request timeout");
        }
        catch (Exception e) when (e is HttpRequestException or IOException or UriFormatException or InvalidOperationException or FormatException or NotSupportedException)
        {
            Fail(e.Message);
        }
        done = true;

        void Fail(string why) => (IsNetworkError, Error) = (true, why);
    }

    private HttpRequestMessage Request()
    {
        var request = new HttpRequestMessage(new HttpMethod(method), address);
        // Its type also says in which form the answer is wanted.
        if (Body.Length > 0 || method is "POST" or "PUT" || Headers.ContainsKey("Content-Type")) request.Content = new ByteArrayContent(Body);
        foreach (var (name, value) in Headers)
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content?.Headers.TryAddWithoutValidation(name, value);
        return request;
    }

    private async Task Receive(HttpContent content, bool inChunks, CancellationToken cancel)
    {
        using var stream = await content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        using var whole = new MemoryStream(inChunks ? 0 : (int)Math.Clamp(expected, 0, MostPromised));
        byte[] buffer = new byte[ChunkSize];
        for (int read; (read = await stream.ReadAsync(buffer, cancel).ConfigureAwait(false)) > 0;)
        {
            received += read;
            if (!inChunks)
            {
                whole.Write(buffer, 0, read);
                continue;
            }
            chunks.Add(buffer[..read], cancel);
            GameLoop.Post(DeliverChunks);
        }
        Bytes = whole.Length == whole.Capacity ? whole.GetBuffer() : whole.ToArray();
    }

    // What arrives meanwhile waits, or a fast server would hold the frame.
    private void DeliverChunks()
    {
        for (int left = chunks.Count; left > 0 && chunks.TryTake(out var chunk); left--)
        {
            if (stop.IsCancellationRequested) continue;
            if (ChunkHandler?.Invoke(chunk) == false) Abort();
        }
    }
}

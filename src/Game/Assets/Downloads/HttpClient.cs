/*
 * Speaks HTTP/1.0 over a TCP or TLS connection in a background task. Exchange connects, sends the
 * request, checks the status and reads the headers, then raises IsGotRest and polls CanWriteStream
 * until the owner sets it. Only then does it make the buffer and read the content, with
 * LoadingSize as progress. It finishes with End or Fail, but a cancelled exchange ends silently.
 */
using System.Globalization;
using System.Net.Security;
using System.Net.Sockets;
using System.Text;

namespace VIDA;

/// <summary>
/// Fetches a file with a plain exchange on a thread of its own. It reads no content before its owner has room, which some content
/// servers ask for.
/// </summary>
public class HttpClient : DLCDownloadClient
{
    /// <summary>
    /// Both are milliseconds. Patience limits one connect or one read, not the whole download.
    /// </summary>
    private const int SleepTime = 50, Patience = 10000;

    private CancellationTokenSource? _stop;

    public override void Download(string url, int size, Component coroutineExecuter)
    {
        Dispose();
        Begin(0);
        // The local keeps this exchange tied to its own token, even after a later Download has
        // replaced the field.
        var stop = _stop = new CancellationTokenSource();
        Task.Run(() => Exchange(new Uri(url), stop.Token), CancellationToken.None);
    }

    public override void Abort()
    {
        EngineLog.Warning("Aborting");
        Dispose();
    }

    public override void Dispose()
    {
        _stop?.Cancel();
        (_stop, DataBytes, CanWriteStream) = (null, [], false);
    }

    private async Task Exchange(Uri url, CancellationToken stop)
    {
        try
        {
            using var client = new TcpClient();
            await client.ConnectAsync(url.Host, url.Port, stop).AsTask().WaitAsync(TimeSpan.FromMilliseconds(Patience), stop).ConfigureAwait(false);
            using var stream = await Secure(client.GetStream(), url, stop).ConfigureAwait(false);
            await stream.WriteAsync(Encoding.ASCII.GetBytes(Question(url)), stop).ConfigureAwait(false);
            CheckStatus(await ReadLine(stream, stop).ConfigureAwait(false));
            // The blank line that ends the headers has no colon, so it ends the loop. Splitting
            // into at most two parts keeps further colons inside the value.
            while (await ReadLine(stream, stop).ConfigureAwait(false) is var line && line.Split(':', 2) is [var name, var value])
                if (name.Trim().Equals("content-length", StringComparison.OrdinalIgnoreCase)) ContentLength = int.Parse(value.Trim(), CultureInfo.InvariantCulture);
            if (ContentLength <= 0) throw new IOException("The server told no length."); // nobody could say whether there is room
            IsGotRest = true;
            while (!CanWriteStream) await Task.Delay(SleepTime, stop).ConfigureAwait(false);
            byte[] content = new byte[ContentLength];
            // LoadingSize is also the write offset, because one read may bring only a part: of
            // 1000 bytes, 600 may come first and then 400.
            while (LoadingSize < content.Length)
            {
                int read = await stream.ReadAsync(content.AsMemory(LoadingSize), stop).AsTask().WaitAsync(TimeSpan.FromMilliseconds(Patience), stop).ConfigureAwait(false);
                // Zero bytes means that the server closed early; without this check the loop would
                // never end.
                if (read == 0) throw new IOException("Terminated Stream");
                LoadingSize += read;
            }
            // After a Dispose the shared state may already belong to the next download.
            if (!stop.IsCancellationRequested) End(content);
        }
        catch (OperationCanceledException)
        {
            // Nobody waits for it any more.
        }
        catch (TimeoutException)
        {
            Fail("error WriteMemoryStreamResponse(): time out");
        }
        catch (Exception e)
        {
            Fail("error Download(): " + e.Message);
        }
    }

    private static async Task<Stream> Secure(Stream plain, Uri url, CancellationToken stop)
    {
        if (url.Scheme != Uri.UriSchemeHttps) return plain;
        var secure = new SslStream(plain);
        await secure.AuthenticateAsClientAsync(new SslClientAuthenticationOptions { TargetHost = url.Host }, stop).ConfigureAwait(false);
        return secure;
    }

    /// <summary>
    /// Version 1.0 keeps the server from sending a chunked body, which Exchange couldn't decode.
    /// Port 8080 is added to the host name, while 80 and 443 are left out.
    /// </summary>
    private static string Question(Uri url) =>
        $"GET {url.PathAndQuery} HTTP/1.0\r\nAccept: */*\r\nHost: {url.Host}{(url.Port is 80 or 443 ? "" : ":" + url.Port)}\r\n\r\n";

    private static void CheckStatus(string line)
    {
        // "HTTP/1.1 200 OK" gives 200 as its second part. Redirects count as failures, since only
        // 200 to 299 pass.
        if (line.Split(' ') is not [_, var code, ..] || !int.TryParse(code, CultureInfo.InvariantCulture, out int status))
            throw new IOException("Bad Status Code, server probably dropped the connection.");
        if (status is < 200 or > 299) throw new IOException($"bad status: {status}");
    }

    /// <summary>
    /// Reads single bytes because anything taken beyond the line break would be missing from the
    /// content that Exchange reads next.
    /// </summary>
    private static async Task<string> ReadLine(Stream stream, CancellationToken stop)
    {
        byte[] letter = new byte[1];
        var line = new StringBuilder();
        while (await stream.ReadAsync(letter, stop).AsTask().WaitAsync(TimeSpan.FromMilliseconds(Patience), stop).ConfigureAwait(false) > 0)
        {
            if (letter[0] == '\n') return line.ToString().Trim();
            line.Append((char)letter[0]);
        }
        throw new IOException("Unterminated Stream");
    }
}

/*
 * Checks `HttpCall` against a tiny local server and checks which addresses `OuterProxy` sends
 * through a proxy. `Answer` starts the server and returns its address; `Run` sends the call and
 * blocks until it is done. No engine loop is stepped here, so a call has to finish by itself.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public class HttpCallTests
{
    /// <summary>Answers one request with given bytes; without any it never answers.</summary>
    private static string Answer(string answer)
    {
        // Port 0 lets the system choose a free one, which is read back from `LocalEndpoint` for
        // the address.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Task.Run(async () =>
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            _ = await stream.ReadAsync(new byte[4096]);
            // Twenty seconds outlast both the one second timeout of that call and the ten seconds
            // `Run` waits, so the timeout is what ends the call.
            if (answer.Length == 0) await Task.Delay(TimeSpan.FromSeconds(20));
            await stream.WriteAsync(Encoding.ASCII.GetBytes(answer));
            listener.Stop();
        });
        return $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
    }

    private static HttpCall Run(HttpCall call)
    {
        call.Send();
        Assert.True(SpinWait.SpinUntil(() => call.IsDone, TimeSpan.FromSeconds(10)));
        return call;
    }

    [Fact]
    public void Ends_without_the_loop()
    {
        var call = Run(new HttpCall("GET", Answer("HTTP/1.1 200 OK\r\nContent-Length: 5\r\nX-Kind: a\r\n\r\nhello")));

        // The header is sent as `X-Kind` and asked for as `x-kind`, so the lookup must ignore
        // case.
        Assert.Equal((200, "hello", "a", null), (call.Status, call.Text, call.Header("x-kind"), call.Error));
    }

    [Theory]
    [InlineData("http://127.0.0.1:80/", false)]
    [InlineData("http://localhost/", false)]
    [InlineData("http://example.com/", true)]
    public void Only_other_machines_are_reached_through_a_proxy(string address, bool through)
    {
        var system = HttpClient.DefaultProxy;
        // The default proxy belongs to the whole process, hence the `finally` that puts the former
        // one back.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:1");
        try
        {
            Assert.Equal(through, new OuterProxy().GetProxy(new Uri(address)) is not null);
        }
        finally
        {
            HttpClient.DefaultProxy = system;
        }
    }

    [Theory]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 2\r\n\r\nno", false, "503 Busy")]
    [InlineData("", true, "Request timeout")]
    public void Reports_what_went_wrong(string answer, bool network, string error)
    {
        var call = Run(new HttpCall("GET", Answer(answer)) { TimeoutSeconds = answer == "" ? 1 : 20 });

        Assert.Equal((network, error), (call.IsNetworkError, call.Error));
    }
}

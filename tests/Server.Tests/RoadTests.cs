/*
 * Sends requests through VIDA.Network, the road the game itself uses, and checks what comes back
 * when they are queued, waited for or streamed. Each test calls Boot first; a queued request is
 * then awaited with Until, which ends once its Answer is set. Audience and LastPiece stand at the
 * receiving end of a stream: one notes what it hears, the other gives a fixed text.
 */
namespace Server.Tests;

public class RoadTests : ClientTest
{
    [Fact]
    public void A_new_device_finds_its_server_registers_and_asks()
    {
        Boot();
        var request = new Plain("setlanguage", "\"lang\":\"de\"");
        VIDA.Network.RequestAPI(request);

        Until(() => request.Answer is not null);

        // The messages are joined into one string, so that a failed comparison prints them.
        Assert.Equal("", string.Join("\n", Errors));
        Assert.Contains("\"stat\":0", request.Answer);
    }

    [Fact]
    public void A_caller_can_wait_for_an_answer()
    {
        Boot();
        Ask("test/gift");
        var request = new Plain("test/gift", "");

        // No Until follows, so the answer has to be there when this call returns.
        VIDA.Network.RequestAPIImmediate(request, autoRetry: false);

        Assert.Contains("\"stat\":0", request.Answer);
        Assert.False(VIDA.Network.IsImmediateMode || VIDA.Network.IsError);
    }

    [Fact]
    public void A_streamed_answer_goes_to_its_handler()
    {
        Boot();
        Ask("test/gift");
        var audience = new Audience();
        var request = new Plain("photon/test", "") { reqtype = WebAPI.RequestType.REQ_STREAM, dlHandler = new DownloadLogger { Manager = audience } };
        VIDA.Network.RequestAPI(request);

        Until(() => request.Answer is not null);
        Frame();

        Assert.Contains("a watched line", Assert.Single(audience.Heard));
        Assert.True(audience.Left);
        Assert.False(VIDA.Network.IsStreamConnecting || VIDA.Network.IsConnecting);
    }

    [Fact]
    public void A_last_piece_without_a_time_leaves_the_clock()
    {
        Boot();
        Ask("test/gift");
        long time = VIDA.Network.ServerTime;
        var request = new Plain("photon/test", "") { reqtype = WebAPI.RequestType.REQ_STREAM, dlHandler = new LastPiece() };
        VIDA.Network.RequestAPI(request);

        Until(() => request.Answer is not null);

        // Without this, a clock that was never set would pass the comparison below, zero against
        // zero.
        Assert.True(time > 0);
        Assert.Equal(time, VIDA.Network.ServerTime);
    }

    private sealed class LastPiece : StreamHandler
    {
        /// <summary>
        /// The text is the same whatever is streamed, since ReceiveData drops the bytes; so it can
        /// bring no time.
        /// </summary>
        public override string Text => "bye";

        public override bool ReceiveData(byte[]? data, int length) => true;
    }

    private sealed class Audience : DownloadLogger.IAudience
    {
        public List<string> Heard { get; } = [];
        public bool Left { get; private set; }

        public void Add(string message) => Heard.Add(message);
        public void Disconnect() => Left = true;
    }
}

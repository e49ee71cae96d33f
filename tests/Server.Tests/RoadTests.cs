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

        Assert.Equal("", string.Join("\n", Errors));
        Assert.Contains("\"stat\":0", request.Answer);
    }
}

using static VIDA.Network;

namespace Server.Tests;

/// <summary>The server has done its part, but its answer does not arrive as it was sent.</summary>
public class LostAnswerTests : ClientTest
{
    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{\"stat\":0,")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 13\r\nConnection: close\r\n\r\n<html></html>")]
    public void The_player_is_asked_to_try_again_and_pays_once(string instead)
    {
        using var relay = new Relay(Server.Address);
        SetDefaultHostConfigured(relay.Address);
        SignIn();
        int coins = Read(Ask("login")).player.coin.free;
        RequestResult = RequestResults.Success;

        relay.Instead = instead;
        var request = new Plain("item/addstmpaid", "");
        RequestAPI(request);
        Until(() => request.Answer is not null || RequestResult != RequestResults.Success);
        Assert.Equal((RequestResults.Retry, null), (RequestResult, request.Answer));

        relay.Instead = null;
        FlowNode_Network.RetryEvent(retry: true);
        Until(() => request.Answer is not null);

        var player = Read(Ask("login")).player;
        Assert.Equal((1, coins - GameManager.Instance.MasterParam.FixParam.StaminaAddCost![0]), (player.cnt_stmrecover, player.coin.free));
    }
}

using static VIDA.Network;

namespace Server.Tests;

/// <summary>A request that blocks the game while it waits.</summary>
public class BlockingRetryTests : ClientTest
{
    [Fact]
    public void One_whose_answer_was_lost_is_tried_again_and_paid_once()
    {
        using var relay = new Relay(Server.Address);
        SetDefaultHostConfigured(relay.Address);
        SignIn();
        int coins = Read(Ask("login")).player.coin.free;

        string? answer = null;
        relay.Instead = "";
        var request = new Plain("item/addstmpaid", "");
        request.callback = www =>
        {
            if (FlowNode_Network.HasCommonError(www)) return;
            answer = www.text;
            RemoveAPI();
        };
        long start = Environment.TickCount64;
        RequestAPIImmediate(request, autoRetry: true);
        Assert.Null(answer);
        Assert.InRange(Environment.TickCount64 - start, 0, 20_000); // the player stands still all that time

        relay.Instead = null;
        Until(() => answer is not null);
        var player = Read(Ask("login")).player;
        Assert.Equal((1, coins - GameManager.Instance.MasterParam.FixParam.StaminaAddCost![0]), (player.cnt_stmrecover, player.coin.free));
    }
}

using static VIDA.Network;

namespace Server.Tests;

public class EnergyTests : ClientTest
{
    [Fact]
    public void Food_restores_energy_and_coins_do_so_ten_times_a_day()
    {
        Boot();
        Ask("playnew", "\"permanent_id\":\"x\"");
        var before = Player();
        var bread = before.items.Single(static item => item.iname == "IT_BREAD");

        Ask("item/addstm", $"\"iid\":{bread.iid},\"num\":2");
        var fed = Player();
        Assert.Equal(before.player.stamina.pt + 40, fed.player.stamina.pt);
        Assert.Equal(bread.num - 2, fed.items.Single(static item => item.iname == "IT_BREAD").num);

        for (int i = 0; i < 10; i++) Ask("item/addstmpaid");
        Assert.Contains($"\"stat\":{(int)EErrCode.AddStaminaLimit}", Ask("item/addstmpaid"));
        var rested = Player();
        Assert.Equal((fed.player.stamina.pt + 600, fed.player.coin.free - 460), (rested.player.stamina.pt, rested.player.coin.free));

        Json_PlayerDataAll Player() => Read(Ask("login"));
    }
}

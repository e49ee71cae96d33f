using static VIDA.Network;

namespace Server.Tests;

public class EnergyTests : ClientTest
{
    [Fact]
    public void A_clock_that_was_a_month_ahead_stops_neither_energy_nor_the_next_days_presents()
    {
        SignIn();
        Calendar.Ahead = TimeSpan.FromDays(30);
        Ask("login");
        Ask("test/tire");
        var spent = Read(Ask("login")).player;

        Calendar.Ahead = TimeSpan.Zero;
        var back = Read(Ask("login")).player;
        Assert.Equal((spent.stamina.pt, spent.coin.free), (back.stamina.pt, back.coin.free));
        Calendar.Ahead = TimeSpan.FromHours(1);
        Assert.True(Read(Ask("login")).player.stamina.pt > spent.stamina.pt);
        Calendar.Ahead = TimeSpan.FromDays(1);
        int streak = Read(Ask("login")).player.logincont;
        Assert.Equal(back.logincont + 1, streak);
    }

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

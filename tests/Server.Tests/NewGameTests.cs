namespace Server.Tests;

/// <summary>The sample world's tables on both sides.</summary>
public class NewGameTests : ClientTest
{
    [Fact]
    public void A_new_player_owns_a_crew_that_can_fight()
    {
        Boot();
        var hub = GameManager.Instance;
        var loaded = hub.ReloadMasterDataWithLanguage("english", new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));
        Assert.Equal(GameManager.ELoadMasterDataResult.SUCCESS, loaded.Result);
        Assert.Null(Read(Ask("login")).player);

        Ask("playnew", "\"permanent_id\":\"x\"");
        Ask("setname", "'name':'Renn’s friend'");
        var player = Read(Ask("login"));

        Assert.Equal(("Renn’s friend", 1, 10000), (player.player.name, player.player.logincont, player.player.gold));
        Assert.Equal(4, player.units.Length);
        Assert.Equal(player.units.Select(static u => u.iid), player.parties[0].units);
        foreach (var json in player.units)
        {
            var unit = new UnitData();
            unit.Deserialize(json);
            Assert.True(unit.Status.param.hp > 0 && unit.CurrentJob is { Rank: 1 });
            Assert.NotEmpty(unit.BattleAbilitys);
        }
    }
}

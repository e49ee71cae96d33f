namespace VIDA.Tests;

public sealed class ContinueTests : GameTest
{
    [Fact]
    public void A_beaten_party_goes_on_whole_reserves_and_withered_ones_too()
    {
        using var run = new BattleRun(Scenario.Load("""
            skill WITHER is_mhm_dmg=1 eff_val=50
            party a 0,0 atk=1
            reserve b atk=1
            foe c 1,0 skills=WITHER
            """));
        Assert.Equal(BattleCore.QuestResult.Lose, run.FightOut());

        run.Continue();

        Assert.All(run.Battle.Player, static unit => Assert.Equal((100, 100), (unit.CurrentStatus.param.hp, unit.MaximumStatus.param.hp)));
    }
}

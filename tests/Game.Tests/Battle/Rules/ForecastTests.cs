namespace VIDA.Tests;

public sealed class ForecastTests : GameTest
{
    [Fact]
    public void It_tells_who_steps_in_even_if_that_unit_always_does()
    {
        using var run = new BattleRun(Scenario.Load("""
            cover NEAR
            skill COVER type=Passive timing=Passive eff_type=Protect target=SelfSideNotSelf protect_iname=NEAR
            party a 0,0
            foe b 1,0
            foe c 1,1 skills=COVER
            """));
        run.Advance();
        var (attacker, covered, guard) = (run.Battle.AllUnits[0], run.Battle.AllUnits[1], run.Battle.AllUnits[2]);

        var forecast = run.Battle.GetCommandResult(attacker, 0, 0, 1, 0, attacker.GetAttackSkill()!, true);

        Assert.Same(guard, Assert.Single(forecast.targets).unit);
        Assert.Same(guard, forecast.covers[covered]);
    }
}

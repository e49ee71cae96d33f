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

    [Theory]
    [InlineData("CURE", 100, 200, false)]
    [InlineData("CURE", 200, 200, true)]
    [InlineData("PIE", 200, 200, true)]
    [InlineData("ROUND", 200, 200, true)]
    [InlineData("ROUND", 200, 100, false)] // it reaches somebody else who is hurt
    [InlineData("SALTS", 200, 200, false)] // it does more than heal
    [InlineData("LATE", 200, 200, false)] // much may happen until then
    public void It_tells_whether_healing_would_be_wasted(string skill, int hp, int neighboursHp, bool wasted)
    {
        using var run = new BattleRun(Scenario.Load("""
            skill CURE eff_type=Heal target=SelfSide eff_val=50
            skill PIE eff_type=RateHeal target=SelfSide eff_val=20
            skill ROUND eff_type=Heal target=SelfSide eff_val=50 range=1 ssco=Cross scope=1
            cond CALM type=CureCondition conds=Poison
            skill SALTS eff_type=Heal target=SelfSide eff_val=50 t_cond=CALM
            skill LATE eff_type=Heal target=SelfSide eff_val=50 ct_spd=250
            party a 0,0 skills=CURE,PIE,ROUND,SALTS,LATE
            party b 1,0 hp=200
            party c 2,0 hp=200
            foe d 5,0
            """));
        run.Advance();
        var (healer, aim, neighbour) = (run.Battle.AllUnits[0], run.Battle.AllUnits[1], run.Battle.AllUnits[2]);
        (aim.CurrentStatus.param.hp, neighbour.CurrentStatus.param.hp) = (hp, neighboursHp);

        var forecast = run.Battle.GetCommandResult(healer, 0, 0, 1, 0, healer.BattleSkills.Find(known => known.SkillID == skill)!, true);

        Assert.NotEmpty(forecast.targets);
        Assert.Equal(wasted, forecast.IsHealingWasted);
    }

    /// <summary>Two blows of 20, and luck adds up to 3 to each or takes them away.</summary>
    [Theory]
    [InlineData(100, 40)]
    [InlineData(40, 39)]
    [InlineData(35, 34)]
    [InlineData(34, 40)]
    public void While_luck_may_save_somebody_the_bar_leaves_a_rest(int hp, int shown)
    {
        using var run = new BattleRun(Scenario.Load($"""
            rules yuragi=3
            skill TWICE combo_num=2 combo_rate=0
            party a 0,0 skills=TWICE
            foe b 1,0
            """));
        run.Advance();
        run.Battle.AllUnits[1].CurrentStatus.param.hp = hp;

        var forecast = run.Battle.GetCommandResult(run.Battle.AllUnits[0], 0, 0, 1, 0, run.Battle.AllUnits[0].GetSkillData("TWICE")!, true);

        var blow = Assert.Single(forecast.targets);
        Assert.Equal((2, 40, shown), (blow.blows, blow.hp_damage, blow.ShownLoss));
    }
}

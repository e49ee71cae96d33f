namespace VIDA.Tests;

public sealed class VerdictTests : GameTest
{
    [Fact]
    public void Things_that_break_are_no_ones_strength_when_a_match_runs_out_of_turns()
    {
        using var run = new BattleRun(Scenario.Load("party a 0,0\nfoe b 5,0\nfoe crate 3,0 type=BreakObj side=Neutral"));
        run.Battle.IsMultiVersus = true; // and no turns are left
        Assert.Equal(BattleCore.QuestResult.Draw, run.Battle.GetQuestResultConfirm());
    }

    [Fact]
    public void The_actions_left_never_go_up()
    {
        using var run = new BattleRun(Scenario.Load("lose actions tag=every_pall turn=4\nparty a 0,0 mov=0\nfoe b 7,0 spd=200 mov=0"));
        List<int> shown = [Left()];
        while (shown[^1] > 1 && run.Advance())
        {
            shown.Add(Left());
            run.LetMachineCommand();
        }
        Assert.Equal(shown.OrderDescending(), shown);
        Assert.Equal((3, 1), (shown[0], shown[^1]));

        int Left() => run.Battle.GetShownActionCount(run.Battle.CurrentMap!.LoseMonitorCondition);
    }

    [Fact]
    public void A_prize_is_told_once_though_each_map_of_a_quest_is_judged()
    {
        using var run = new BattleRun(Scenario.Load("weapon SPOON\nparty a 0,0\nfoe b 5,0"));
        run.Battle.AllUnits[1].CurrentStatus.param.hp = 0;
        run.Battle.Quest!.bonusObjective = [new() { Type = EMissionType.KillAllEnemy, itemType = RewardType.Artifact, item = "SPOON", itemNum = 2 }];
        for (int map = 0; map < 2; map++) run.Battle.CalcQuestRecord();
        Assert.Equal(["SPOON", "SPOON"], run.Battle.GetQuestRecord()!.artifacts.Select(static artifact => artifact.iname));
    }

    [Fact]
    public void Whoever_ends_a_battle_in_another_shape_has_not_fallen()
    {
        using var play = new ScenarioPlay(Scenario.Load("""
            unit wolf
            form WOLF tr_unit_id=wolf turn=9
            skill SHIFT eff_type=DynamicTransformUnit target=Self range=0 sonoba=1 dtu_id=WOLF
            party a 0,0 skills=SHIFT
            foe b 5,0 skills=SHIFT
            """));
        foreach (string name in new[] { "a", "b" }) play.Take([name, "uses", "SHIFT", "on", name]);
        int progress = 0;
        Assert.True(play.Battle.IsBonusObjectiveComplete(new() { Type = EMissionType.SurviveUnit, TypeParam = "a" }, ref progress));
        Assert.True(play.Battle.IsBonusObjectiveComplete(new() { Type = EMissionType.NoTargetDeath, TypeParam = "b" }, ref progress));
    }

    [Fact]
    public void Both_players_of_a_match_draw_alike_for_those_around_a_unit()
    {
        Assert.Equal(Poisoned(asOther: false), Poisoned(asOther: true));

        static int[] Poisoned(bool asOther)
        {
            using var run = new BattleRun(Scenario.Load("""
                cond MAYBE conds=Poison v=50
                skill SMELL type=Passive timing=Passive eff_type=FailCondition target=NotSelf t_cond=MAYBE
                party a 0,0 skills=SMELL
                party b 0,2
                foe c 5,0
                foe d 5,2
                """));
            var (battle, own, others) = (run.Battle, run.Battle.Player.ToArray(), run.Battle.Enemys!.ToArray());
            battle.IsMultiVersus = true;
            if (asOther)
            {
                battle.Player.Clear();
                battle.Player.AddRange(others);
                battle.Enemys!.Clear();
                battle.Enemys.AddRange(own);
            }
            for (int turn = 0; turn < 3; turn++) battle.UpdateBattlePassiveSkill();
            return [.. battle.AllUnits.Select(static unit => unit.CondAttachments.Count)];
        }
    }
}

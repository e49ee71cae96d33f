namespace VIDA.Tests;

/// <summary>Contests are worked out before anybody sees them, and then shown from their start.</summary>
public sealed class ContestTests : GameTest
{
    private const int Contests = 40;
    private const int StepsAtMost = 10_000;

    [Fact]
    public void A_contest_shows_as_it_was_worked_out()
    {
        var world = new ScenarioWorld();
        foreach (var line in Scenario.Lines(RandomScenarios.World(0) + "quest type=Arena")) line.Run(() => world.Read(line.Words));
        world.Load();
        var faults = new List<string>();
        for (int seed = 0; seed < Contests; seed++)
        {
            var start = new Scenario(RandomScenarios.Battle(seed, contest: true), world).Start();
            var battle = start.Build()!;
            battle.ArenaKeepQuestData(start.Quest, start.Record, 0);
            battle.ArenaCalcStart();
            for (int i = 0; !battle.ArenaCalcStep(); i++) Assert.True(i < StepsAtMost, $"Contest {seed} does not end.");
            battle.ArenaCalcFinish();
            string known = Health(battle);

            Assert.True(battle.ArenaResetQuestData());
            using var run = new BattleRun(battle);
            run.FightOut();
            if (Health(battle) is var shown && shown != known) faults.Add($"Contest {seed}: {known} shows as {shown}");
        }
        Assert.Empty(faults);
        Assert.Empty(Errors);
    }

    private static string Health(BattleCore battle) =>
        $"{battle.ArenaCalcResult}: " + string.Join(' ', battle.AllUnits.Select(static unit => $"{unit.UnitName} {unit.CurrentStatus.param.hp}"));
}

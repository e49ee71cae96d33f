/*
 * Plays generated battles and checks rules that hold whatever happens in them. Seeds are grouped
 * by world; each world is read and loaded on one thread, then its battles run in parallel through
 * Fight. Fight checks the units and the log after each step and finally replays the recording.
 * Exceptions are gathered by seed, and the lowest broken seed is written out as a scenario file
 * that stands by itself.
 */
using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace VIDA.Tests;

/// <summary>
/// What holds in every battle. A few are fought with the other tests, and <c>./play battles 10000</c> fights many. They run side by
/// side and are played again afterwards, so whatever threads share by mistake shows too.
/// </summary>
public sealed class RandomBattleTests(ITestOutputHelper output) : GameTest
{
    /// <summary>
    /// Seed divided by this gives the world: seeds 40 to 59 belong to world 2, wherever the run
    /// starts. A changed number gives old seeds another world, so known failures no longer come
    /// back under their seed.
    /// </summary>
    private const int BattlesInWorld = 20;
    private const int MostTurns = 3000;

    // A big unit that returns from a small form where the whole map has no room for it stays among the others, with this error.
    private const string NoRoom = "空きグリッドが見つからなかった";

    [Fact]
    public void Random_battles_end_keep_their_bounds_and_go_alike_when_played_again()
    {
        int count = Setting("BATTLES", 60), first = Setting("FIRST_BATTLE", 0);
        var (faults, results) = (new ConcurrentBag<(int Seed, string Text)>(), new ConcurrentBag<string>());
        // One world is finished before the next is loaded, because battles look up their records
        // through the one GameManager.Instance.
        foreach (var seeds in Enumerable.Range(first, count).GroupBy(static seed => seed / BattlesInWorld))
        {
            var world = new ScenarioWorld();
            foreach (var line in Scenario.Lines(RandomScenarios.World(seeds.Key))) line.Run(() => world.Read(line.Words));
            world.Load();
            Assert.NotNull(GameSettings.Instance); // only this thread may load it
            // The battles share this world, so their texts must add no record to it: each unit has
            // to be known, and each of its words has to fit its place on the map.
            Parallel.ForEach(seeds, seed =>
            {
                try
                {
                    results.Add(Fight(new Scenario(RandomScenarios.Battle(seed), world).Start(), seed));
                }
                catch (Exception e)
                {
                    // Failed assertions end up here too, so one broken battle does not keep the
                    // others from being played.
                    faults.Add((seed, e.ToString()));
                }
            });
        }
        output.WriteLine($"{count} battles: {string.Join(", ", results.CountBy(static result => result).Select(static kind => $"{kind.Value} {kind.Key}"))}");
        foreach (var (seed, text) in faults.Order().Take(20)) output.WriteLine($"Battle {seed}: {text}");
        // With no faults FirstOrDefault gives seed 0 and a null text. The text is tested because
        // seed 0 is a real battle.
        if (faults.Order().FirstOrDefault() is (var broken, not null))
        {
            string file = Path.Combine(Path.GetTempPath(), $"battle-{broken}.txt");
            // The records come before the battle, as a scenario needs them, and the division finds
            // the same world the battle was fought in.
            File.WriteAllText(file, RandomScenarios.World(broken / BattlesInWorld) + RandomScenarios.Battle(broken));
            Assert.Fail($"{faults.Count} battles break a rule. The first lies in {file}, to be cut down to a scenario.");
        }
        Assert.DoesNotContain(Errors, static error => !error.Contains(NoRoom));
    }

    /// <summary>
    /// A variable that is missing or is no whole number gives the usual value.
    /// </summary>
    private static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : usual;

    private static string Fight(BattleStart start, int seed)
    {
        using var run = new BattleRun(start, recorded: true);
        var (battle, tinkerer) = (run.Battle, new Tinkerer(run.Battle, seed));
        // Even seeds ask for automatic battle, odd ones do not. The loop still asks at each step
        // who commands the current unit.
        battle.RequestAutoBattle = seed % 2 == 0;
        var onlooker = new Onlooker(battle);
        run.Logged += onlooker.Hear;
        while (run.Advance())
        {
            Assert.True(run.Turns < MostTurns, "The battle does not end.");
            // Ends the battle early, without bounds check or replay, when a big unit on the map
            // has no position left. It is counted as a result of its own.
            if (battle.Units.Exists(unit => !unit.IsNormalSize && unit.CheckExistMap() && battle.GetCorrectDuplicatePosition(unit) is null))
                return "too cramped for the big unit";
            CheckBounds(battle, run.Turns);
            // The first call only notes who is there; later ones compare that with what the log
            // has told since.
            Assert.Null(onlooker.Missed());
            if (battle.IsUnitAuto(battle.CurrentUnit!)) run.LetMachineCommand();
            else tinkerer.Command();
        }
        Assert.NotEqual(BattleCore.QuestResult.Pending, run.Result);
        // The clock is asked first, so a battle past its limit counts as out of time whatever its
        // result says.
        string result = battle.ClockTimeTotal > battle.Quest!.clock_lose ? "out of time" : run.Result == BattleCore.QuestResult.Win ? "won" : "lost";
        Assert.Null(battle.Recording!.Replay());
        return result;
    }

    private static void CheckBounds(BattleCore battle, int turn)
    {
        var taken = new Dictionary<(int, int), Unit>();
        foreach (var unit in battle.Units)
        {
            var (now, full) = (unit.CurrentStatus.param, unit.MaximumStatus.param);
            if (now.hp < 0 || now.hp > full.hp || now.mp < 0 || now.mp > full.mp) Fail(unit, $"has {now.hp} of {full.hp} hp and {now.mp} of {full.mp} gems");
            if (unit.CheckExistMap())
            {
                if (unit.IsUnitFlag(EUnitFlag.EntryDead | EUnitFlag.UnitTransformed | EUnitFlag.UnitChanged)) Fail(unit, "has left the map and stands there");
                if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && unit.DtuFromUnit is { IsDead: false }) Fail(unit, "stands beside whoever took its shape");
            }
            // These hold no cell, so others may stand where they are: units in a jump, and
            // gimmicks other than breakable objects.
            if (!unit.CheckExistMap() || unit.IsJump || unit is { IsGimmick: true, IsBreakObj: false }) continue;
            foreach (var (dx, dy) in unit.Footprint())
            {
                var cell = (X: unit.x + dx, Y: unit.y + dy);
                // A cell beside the map gives null, which fails the pattern just like a cell that
                // cannot be stood on.
                if (battle.GetUnitGridPosition(cell.X, cell.Y) is not { IsDisableStopped: false }) Fail(unit, $"stands on {cell}, where nobody can");
                if (!taken.TryAdd(cell, unit)) Fail(unit, $"shares {cell} with {taken[cell].UnitName}");
            }
        }

        // Names the last six commands, without the steps that only ask, so the message shows what
        // led there.
        void Fail(Unit unit, string what) => Assert.Fail($"Turn {turn}: {unit.UnitName} {what}, after " +
            string.Join(' ', battle.Recording!.Commands.Where(static command => command.Step != BattleStep.Ask).TakeLast(6).Select(static command => command.Name ?? command.Step.ToString())));
    }
}

using Xunit.Abstractions;

namespace VIDA.Tests;

/// <summary>
/// A battle that was put away, or that another player sends, goes on as if nothing had happened. A few random ones are tried with the
/// other tests, and <c>./play battles 10000</c> tries a fifth of so many.
/// </summary>
public sealed class TakenUpBattleTests(ITestOutputHelper output) : GameTest
{
    private const int BattlesInWorld = 20;
    private const int TurnsCompared = 12;

    // Sums for missions and the result, which only the file carries.
    private static readonly string[] NotSent = ["damage dealt", "damage taken", "blows taken", "healed"];

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void Random_battles_go_on_alike_when_taken_up_again(bool fromOtherPlayer, bool afterDefeat)
    {
        int count = int.TryParse(Environment.GetEnvironmentVariable("BATTLES"), out int all) ? all / 5 : 40, compared = 0;
        var faults = new List<string>();
        Directory.CreateDirectory(Paths.Persistent);
        int first = afterDefeat ? 180 : 0; // battles 183, 201 and 204 once went apart
        foreach (var seeds in Enumerable.Range(first, count).GroupBy(static seed => seed / BattlesInWorld))
        {
            var world = new ScenarioWorld();
            foreach (var line in Scenario.Lines(RandomScenarios.World(seeds.Key))) line.Run(() => world.Read(line.Words));
            world.Load();
            foreach (int seed in seeds)
            {
                var scene = new GameObject("Scene").Add<SceneBattle>();
                try
                {
                    var scenario = new Scenario(RandomScenarios.Battle(seed), world);
                    var start = scenario.Start();
                    var expected = new List<BattleSnapshot>();
                    int turn = afterDefeat && !fromOtherPlayer ? 0 : 2 + seed % 9;
                    var takeUp = fromOtherPlayer ? Send(scene, start, turn, expected, afterDefeat) : PutAway(scene, start, turn, expected, afterDefeat);
                    if (takeUp is null || expected.Count < 2) continue; // over too soon
                    compared++;
                    world.Load(); // another run of the game, whose records bear no marks of a battle yet
                    if (GoOn(scene, scenario.Start(), takeUp, expected, fromOtherPlayer ? NotSent : []) is { } difference) faults.Add($"Battle {seed}, put away in turn {turn}: {difference}");
                }
                finally
                {
                    Objects.DestroyNow(scene.GameObject);
                }
            }
        }
        output.WriteLine($"{compared} battles of {count} were taken up again.");
        foreach (string fault in faults.Take(20)) output.WriteLine(fault);
        Assert.True(compared > count / (afterDefeat ? 3 : 2), "Hardly any battle lasted long enough.");
        Assert.Empty(faults);
    }

    private static readonly Dictionary<string, string> Battles = new()
    {
        ["gems that only a neighbour leaves room for"] = """
            buff ROOM Mp+20 timing=Eternal eff_range=NearAllyOnly
            skill PURSE type=Passive timing=Passive eff_type=Buff target=Self t_buff=ROOM
            party a 1,0 hp=900 inimp=0 mov=0
            party b 0,0 mov=0 skills=PURSE
            foe c 2,0 hp=900 mov=0
            """,
        ["a skill that the map had somebody use who doesn't know it"] = """
            buff HASTE Spd+50% turn=9
            skill ROUSE eff_type=Buff target=SelfSide range=9 sonoba=1 t_buff=HASTE
            happens ev_type=USE_SKILL skill=ROUSE su_tag=c st_tag=eall type=DamageCount ct_tag=c count=1
            party a 1,0 hp=900 mov=0
            foe c 2,0 hp=900 mov=0
            """,
        ["how long the doomed still have"] = """
            rules death_count=6
            cond DOOM conds=DeathSentence
            skill CURSE eff_type=FailCondition range=4 t_cond=DOOM
            party a 0,0 hp=900 mov=0
            foe c 3,0 hp=900 mov=0 skills=CURSE
            """,
        ["whom a taunt binds"] = """
            mind SPITE skil_prio=FailCondition,Damage
            cond DARK conds=Blindness t=9
            skill JEER eff_type=FailCondition range=3 t_cond=DARK ft_turn=9 count=1
            skill SHOT range=4
            party a 0,0 hp=900 mov=0 skills=SHOT
            foe c 3,0 hp=900 mov=0 ai=SPITE skills=JEER
            foe d 0,2 hp=300 def=0 mov=0
            """,
    };

    public static IEnumerable<object[]> Ways => Battles.Keys.SelectMany(static what => new object[][] { [what, false], [what, true] });

    [Theory]
    [MemberData(nameof(Ways))]
    public void It_is_kept(string what, bool fromOtherPlayer) => GoesOnAlike(fromOtherPlayer, Battles[what]);

    private static void GoesOnAlike(bool fromOtherPlayer, string battle)
    {
        var world = new ScenarioWorld();
        var start = new Scenario(battle, world);
        world.Load();
        Directory.CreateDirectory(Paths.Persistent);
        var scene = new GameObject("Scene").Add<SceneBattle>();
        var expected = new List<BattleSnapshot>();
        var takeUp = fromOtherPlayer ? Send(scene, start.Start(), 7, expected) : PutAway(scene, start.Start(), 7, expected);
        Assert.Null(GoOn(scene, start.Start(), takeUp!, expected, fromOtherPlayer ? NotSent : []));
        Objects.DestroyNow(scene.GameObject);
    }

    /// <summary>Each game works out the whole battle, so who leads a unit must never hang on what this player has switched on for their own.</summary>
    [Theory]
    [InlineData(QuestTypes.Multi, true)]
    [InlineData(QuestTypes.MultiTower, true)]
    [InlineData(QuestTypes.VersusFree, true)]
    [InlineData(QuestTypes.RankMatch, true)]
    [InlineData(QuestTypes.Story, false)]
    public void Where_several_play_the_scene_knows_who_leads_a_unit(QuestTypes type, bool asksScene)
    {
        var world = new ScenarioWorld();
        foreach (var line in Scenario.Lines(RandomScenarios.World(0))) line.Run(() => world.Read(line.Words));
        world.Load();
        var scene = new GameObject("Scene").Add<SceneBattle>();
        using var run = Begin(scene, new Scenario(RandomScenarios.Battle(0), world).Start());
        var before = run.Battle.Quest!.type;
        run.Battle.Quest.type = type;
        bool? led = new PlayerSupplies().IsLedByMachine(run.Battle.AllUnits[0]);
        run.Battle.Quest.type = before;
        Objects.DestroyNow(scene.GameObject);
        Assert.Equal(asksScene, led is not null);
    }

    /// <summary>Fights on after a turn was sent off, and answers how another game takes it.</summary>
    private static Action<BattleCore>? Send(SceneBattle scene, BattleStart start, int turn, List<BattleSnapshot> expected, bool afterDefeat = false)
    {
        byte[]? bytes = null;
        using var run = Begin(scene, start);
        if (afterDefeat && !ContinueAfterDefeat(run)) return null;
        int begun = 0;
        run.Logged += log =>
        {
            if (!IsTurn(log)) return;
            if (++begun == turn) bytes = GameUtility.Object2Binary(BattleSuspend.Share(scene));
            if (bytes is not null) expected.Add(BattleSnapshot.Of(run.Battle));
        };
        FightOn(run, expected);
        if (bytes is null) return null;
        return _ =>
        {
            Assert.True(GameUtility.Binary2Object(out MultiPlayResumeParam? record, bytes));
            BattleSuspend.TakeShared(scene, record, continues: afterDefeat ? 1 : 0);
        };
    }

    /// <summary>The same with the file, which the battle writes by itself whenever a unit of the party begins its turn, and when it goes on after a defeat.</summary>
    private static Action<BattleCore>? PutAway(SceneBattle scene, BattleStart start, int turn, List<BattleSnapshot> expected, bool afterDefeat = false)
    {
        byte[]? bytes = null;
        string file = BattleSuspend.mSuspendFileName;
        using var run = Begin(scene, start);
        if (afterDefeat)
        {
            if (!ContinueAfterDefeat(run)) return null;
            bytes = File.ReadAllBytes(file);
        }
        int begun = 0;
        BattleSnapshot? before = null;
        run.Logged += log =>
        {
            if (!IsTurn(log)) return;
            if (bytes is null && ++begun > turn && File.Exists(file))
            {
                bytes = File.ReadAllBytes(file);
                expected.Add(before!);
            }
            BattleSuspend.RemoveData();
            before = BattleSnapshot.Of(run.Battle);
            if (bytes is not null) expected.Add(before);
        };
        FightOn(run, expected);
        if (bytes is null) return null;
        return battle =>
        {
            File.WriteAllBytes(file, bytes);
            GlobalVars.BtlIDStatus.Set(true);
            Assert.True(battle.LoadSuspendData());
        };
    }

    // The turn that begins now still has to work out what depends on places, and to draw its seed: the next shows whether all is alike.
    private static string? GoOn(SceneBattle scene, BattleStart start, Action<BattleCore> takeUp, List<BattleSnapshot> expected, string[] except)
    {
        using var run = Begin(scene, start);
        takeUp(run.Battle);
        run.Battle.RequestAutoBattle = true;
        int turn = 0;
        string? found = null;
        run.Logged += log =>
        {
            if (!IsTurn(log) || found is not null || turn >= expected.Count) return;
            if (turn > 0 && expected[turn].FirstDifference(BattleSnapshot.Of(run.Battle), except) is { } difference) found = $"{turn} turns later: {difference}";
            turn++;
        };
        while (found is null && turn < expected.Count && run.Advance()) run.LetMachineCommand();
        return found ?? (turn < expected.Count ? $"It ends after {turn} turns instead of {expected.Count}." : null);
    }

    /// <summary>False when the battle isn't lost.</summary>
    private static bool ContinueAfterDefeat(BattleRun run)
    {
        if (run.FightOut() != BattleCore.QuestResult.Lose) return false;
        BattleSuspend.RemoveData();
        run.Continue();
        return true;
    }

    private static BattleRun Begin(SceneBattle scene, BattleStart start)
    {
        var run = new BattleRun(start);
        scene.Battle = run.Battle;
        run.Battle.RequestAutoBattle = true;
        return run;
    }

    private static void FightOn(BattleRun run, List<BattleSnapshot> seen)
    {
        while (seen.Count < TurnsCompared && run.Advance()) run.LetMachineCommand();
    }

    private static bool IsTurn(BattleLog log) => log is LogUnitStart or LogCastSkillStart;
}

/*
 * Drives a real battle scene frame by frame and feeds it hand-made log records. The constructor
 * opens the scene and starts the quest under auto play; Tell then puts records at the head of the
 * battle's log, and Until runs frames until the scene reaches a wanted state. Tests check what the
 * scene shows afterwards and that no errors were gathered. Settings and the game loop are shared
 * by the whole process, so Dispose puts them back.
 */
using VIDA;

namespace Content.Tests;

/// <summary>What ordinary battles rarely tell is played back too, and the battle goes on after it.</summary>
public sealed class PlaybackTests : WorldTest
{
    // With a chest and a gem on its map.
    private const string Quest = "QE_ST_01_02";

    private readonly Visitor visitor;
    private readonly SceneBattle scene;

    public PlaybackTests()
    {
        visitor = new() { Patience = 20_000 };
        SystemInstance.Instance.Ensure();
        visitor.Frames(1); // managers settle before they learn anything
        LoadTables();
        GameUtility.Config_UseAutoPlay.Value = true;
        var battle = Prepare(Quest, level: 20);
        // Loading only finishes while frames run, so the scene's instance is fetched after the
        // wait below.
        var load = SceneManager.LoadAsync("Battle")!;
        visitor.Until("The scene opens", () => load.IsDone);
        scene = SceneBattle.Instance!;
        scene.StartQuest(Quest, battle);
        // Once a unit has had its start, the battle and its units are there for the properties
        // below.
        Until("The battle begins", () => scene.UnitStartCountTotal > 0);
    }

    private BattleCore Battle => scene.Battle!;
    private Unit Friend => Battle.Player[0];
    /// <summary>
    /// Searched anew at each access, so it can name another unit once the first has died. A test
    /// that needs the same foe before and after playback keeps it in a local.
    /// </summary>
    private Unit Foe => Battle.Enemys!.Find(static unit => unit is { IsDead: false, IsGimmick: false })!;

    public override void Dispose()
    {
        base.Dispose();
        // These settings are static and would otherwise carry over into the next test.
        GameUtility.Config_UseAutoPlay.Value = false;
        GameUtility.Config_DirectionCut.Value = true;
        GameLoop.Reset();
    }

    [Fact]
    public void Harm_and_help_of_a_turn_show()
    {
        // Records only tell of harm that the battle has already reckoned, so playing them must
        // leave the health of the unit as it was.
        long hp = Friend.CurrentStatus.param.hp;
        var cell = Battle.GetUnitGridPosition(Friend);
        foreach (var condition in new[] { EUnitCondition.Poison, EUnitCondition.Slip, EUnitCondition.Bomb })
            Tell(new LogCondDamage { self = Friend, condition = condition, damage = 5, dead_grid = cell, DamageList = [new(Foe, 5)] });
        Tell(new LogAutoHeal { self = Friend, value = 7, beforeHp = 3 });
        Tell(new LogAutoHeal { self = Friend, type = LogAutoHeal.HealType.Jewel, value = 2 });
        Assert.Equal(hp, Friend.CurrentStatus.param.hp);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Damage_that_is_turned_aside_shows_with_all_its_kinds()
    {
        var log = new LogDamageManipulate();
        // MAX is skipped as no kind of its own. The flag after the empty text is true for Break
        // alone.
        foreach (var type in Enum.GetValues<ManipulateTypes>())
            if (type != ManipulateTypes.MAX) log.AddManipulate(Foe, Friend, type, 4, "", type == ManipulateTypes.Break, null, ManipulateTypes.Reflection);
        log.SetReflectDamage(Foe, [Friend], 9, true, Battle.GetUnitGridPosition(Foe));
        Tell(log);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_jumps_away_comes_down_again(bool direction)
    {
        // Both values are tried, as the jump must hide and show the unit with or without
        // directions.
        GameUtility.Config_DirectionCut.Value = direction;
        var jumper = scene.FindUnitController(Friend)!;
        Tell(new LogCast { self = Friend, type = ECastTypes.Jump });
        // Tell returns only when the cast has been played, so the unit must be hidden by now and
        // stay so until the fall is told.
        Assert.False(jumper.IsVisible);
        var fall = new LogFall();
        fall.Add(Friend, Battle.GetUnitGridPosition(Friend));
        Tell(fall);
        Assert.True(jumper.IsVisible);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Help_and_cover_come_before_the_blow()
    {
        // In this state the record at the head is the coming LogSkill, cast below, and the scene
        // has not yet chosen its way through the states. Later changes to the lists would come too
        // late to be shown.
        Until("Somebody strikes", () => scene.StateName == "State_PrepareSkill");
        Battle.ProtectUnits.Add(Friend);
        Battle.GuardUnits.Add(Battle.Player[1]);
        Battle.HelperUnits.Add(Battle.Player[2]);
        ((LogSkill)Battle.Logs.Peek!).targets[0].hitType |= EHitTypes.Combination;
        // Waiting for one after the other also proves the order: a state that came too early would
        // be missed, and the wait for it would time out.
        foreach (string state in new[] { "Protect", "Protect_Next", "Renkei1", "Renkei2" })
            Until(state, () => scene.StateName == "State_Map_LoadSkill_" + state);
        Until("The blow falls", () => scene.StateName == "State_Map_PlaySkill");
        Until("The battle goes on", () => scene.StateName == "State_WaitForLog");
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_battle_without_directions_ends_as_well()
    {
        Assert.True(scene.IsClosedSkillNamePlate(), "the first skill would wait for a banner that nobody opened");
        // Auto play, switched on in the constructor, fights the battle out from here.
        GameUtility.Config_DirectionCut.Value = false;
        Until("The battle ends", () => Battle.GetQuestResult() != BattleCore.QuestResult.Pending);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_leaves_or_dies_is_gone_and_leaves_a_chest()
    {
        // Both are kept, because the records are checked against the same two units after they
        // have gone.
        var (foe, friend) = (Foe, Battle.Player[1]);
        // With something to drop, the foe must leave a chest, which is the one counted below.
        foe.Drop.items = [new Unit.DropItem { itemParam = GameManager.Instance.MasterParam.GetItemParam("IT_BREAD"), num = 1 }];
        var dead = new LogDead();
        dead.Add(foe, DeadTypes.DeathSentence, false);
        // The three play in this order, and the wait is for the last, so all have been shown when
        // the checks begin.
        Tell(new LogInspiration { self = friend }, dead, new LogUnitWithdraw { self = friend });
        Assert.Null(scene.FindUnitController(foe));
        Assert.Null(scene.FindUnitController(friend));
        Assert.Equal(1, scene.TreasureCount);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(EUnitType.Treasure, EEventType.Treasure)]
    [InlineData(EUnitType.Gem, EEventType.Gem)]
    public void What_lies_on_the_map_is_picked_up_and_counts(EUnitType kind, EEventType type)
    {
        var found = scene.FindUnitController(Battle.AllUnits.Find(unit => unit.UnitType == kind))!;
        // Reckoned before the record plays. A find without gold leaves the expected sum unchanged.
        int gold = scene.GoldCount + (int)found.Unit!.Drop.gold;
        Tell(new LogMapEvent { self = Friend, target = found.Unit, type = type });
        Assert.Equal(gold, scene.GoldCount);
        Assert.False(found.GameObject.Active);
        Assert.Empty(Errors);
    }

    /// <summary>Puts records before those that wait already, and lets them play.</summary>
    private void Tell(params BattleLog[] records)
    {
        var logs = Battle.Logs;
        // Records are put in only while the scene is between two of them, so none is pulled away
        // half played.
        Until("The scene looks for the next record", () => scene.StateName == "State_WaitForLog" && logs.Num > 0);
        var waiting = new List<BattleLog>();
        // Empties the log from its head and fills it again. If A and B wait and X is told, the log
        // becomes X, A, B, and the battle goes on where it was.
        for (; logs.Num > 0; logs.RemoveLog()) waiting.Add(logs.Peek!);
        foreach (var record in records.Concat(waiting)) logs.Add(record);
        // What follows may be played within the same frame.
        Until($"{records[^1].GetType().Name} is played", () => !Enumerable.Range(0, logs.Num).Any(i => logs[i] == records[^1]) && scene.StateName == "State_WaitForLog");
    }

    /// <summary>
    /// Waits through the visitor, and adds the scene's state and the gathered errors to a timeout,
    /// which alone would not say where playback got stuck.
    /// </summary>
    private void Until(string what, Func<bool> condition)
    {
        try
        {
            visitor.Until(what, condition);
        }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"{e.Message} The scene stands in {scene.StateName}. {string.Join('\n', Errors)}");
        }
    }
}

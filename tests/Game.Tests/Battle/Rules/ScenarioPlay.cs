namespace VIDA.Tests;

/// <summary>Does what the steps of a scenario say. Whoever is not asked to do anything waits.</summary>
internal sealed class ScenarioPlay : IDisposable
{
    private const int MostWaits = 60;

    private readonly BattleRun run;
    private readonly List<BattleLog> logs = [];

    public ScenarioPlay(BattleStart start)
    {
        run = new BattleRun(start, recorded: true);
        run.Logged += logs.Add;
        run.Advance();
    }

    public BattleCore Battle => run.Battle;

    public void Dispose() => run.Dispose();

    public void Take(string[] words)
    {
        switch (words)
        {
            case ["expect", "order", .. var names]: Assert.Equal(names, names.Select(_ => NextInOrder())); break;
            case ["expect", var first, ..] when first.Contains('='): Expect(words[1..], OfBattle); break;
            case ["expect", var name, .. var claims]: Expect(claims, field => OfUnit(Find(name), field)); break;
            case ["set", var name, var claim]: Set(Find(name), claim); break;
            case ["treasure", ("wanted" or "unwanted") and var wish]:
                Battle.RequestAutoBattle = true;
                var kept = (BattleStart.Kept)Battle.Supplies;
                kept.Switches = wish == "wanted" ? kept.Switches | BattleSwitches.AutoSeeksTreasure : kept.Switches & ~BattleSwitches.AutoSeeksTreasure;
                break;
            case ["turn", "of", var name]: Turn(name, static _ => true); break;
            case ["all", "wait", var times]:
                for (int i = 0; i < int.Parse(times); i++) NextInOrder();
                break;
            case [var name, "waits"]: Then(Turn(name, static _ => true), _ => Battle.CommandWait(false)); break;
            case [var name, "thinks"]: Think(Turn(name, static _ => true)); break;
            case [var name, "moves", "to", var cell]: Move(Turn(name, static unit => !unit.IsCommandFlag(EUnitCommandFlag.Move)), cell); break;
            case [var name, "cannot", "move", "to", var cell]: Assert.False(CanMove(Turn(name, static _ => true), cell)); break;
            case [var name, "attacks", var aim, .. var how]: Use(Actor(name), "STRIKE", aim, how); break;
            case [var name, "uses", var skill, "on", var aim, .. var how]: Use(Actor(name), skill, aim, how); break;
            case [var name, "cannot", "use", var skill, "on", var aim]: Assert.False(CanUse(Actor(name), skill, aim)); break;
            case [var name, "swaps", "with", var other]:
                Then(Actor(name), unit =>
                {
                    Battle.UnitChange(unit, unit.x, unit.y, unit.Direction, Find(other));
                    Battle.MapCommandEnd(unit);
                    Battle.CommandWait(true);
                });
                break;
            default: throw new InvalidDataException("These words mean nothing.");
        }
    }

    private static void Expect(string[] claims, Func<string, object?> read) =>
        Assert.Equal(string.Join(' ', claims), string.Join(' ', claims.Select(claim => claim.Split('=')[0]).Select(field => $"{field}={read(field)}")));

    private static object? OfUnit(Unit unit, string field) => field switch
    {
        "hp" => unit.CurrentStatus.param.hp,
        "full" => unit.MaximumStatus.param.hp,
        "gems" => unit.Gems,
        "at" => unit.CheckExistMap() ? $"{unit.x},{unit.y}" : "none",
        "dir" => unit.Direction,
        "charge" => unit.ChargeTime,
        "turns" => unit.ActionCount,
        "kills" => unit.KillCount,
        "casts" => unit.CastSkill?.SkillID ?? "none",
        "shields" => Listed(unit.Shields.Where(static shield => shield.hp > 0).Select(static shield => shield.hp)),
        "conds" => Listed(Enum.GetValues<EUnitCondition>().Where(unit.IsUnitCondition)),
        _ => unit.CurrentStatus[Enum.Parse<StatusTypes>(field, ignoreCase: true)],
    };

    private static string Listed<T>(IEnumerable<T> things) => things.Any() ? string.Join(',', things) : "none";

    private object? OfBattle(string field) => field switch
    {
        "result" => run.Result,
        "clock" => Battle.ClockTimeTotal,
        "healed" => Battle.TotalHeal,
        "weather" => WeatherData.CurrentWeatherData?.WeatherParam.Iname ?? "none",
        "traps" => Listed(TrickData.GetEffectAll().Select(static trap => $"{trap.GridX},{trap.GridY}")),
        "foes" => Battle.Enemys!.Count(static unit => unit.CheckExistMap()),
        "gold" => Battle.GetQuestRecord()!.gold,
        _ => throw new InvalidDataException($"A battle has no {field}."),
    };

    private Unit Find(string name) => Battle.AllUnits.FindLast(unit => unit.UnitParam.iname == name) ?? throw new InvalidDataException($"There is no {name}.");

    private (int X, int Y) Where(string aim) => aim.Contains(',') ? Scenario.Cell(aim) : (Find(aim).x, Find(aim).y);

    private void Set(Unit unit, string claim)
    {
        using var change = Battle.Change();
        int value = int.Parse(claim.Split('=')[1]);
        if (claim.StartsWith("hp=")) unit.CurrentStatus.param.hp = value;
        else unit.Gems = claim.StartsWith("gems=") ? value : throw new InvalidDataException("Only hp and gems can be set.");
    }

    private Unit Actor(string name) => Turn(name, static unit => !unit.IsCommandFlag(EUnitCommandFlag.Action));

    private Unit Turn(string name, Func<Unit, bool> fresh)
    {
        for (int i = 0; i < MostWaits; i++)
        {
            Assert.Equal(BattleCore.QuestResult.Pending, run.Result);
            if (Battle.CurrentUnit is { } unit && unit.UnitParam.iname == name && fresh(unit)) return unit;
            NextInOrder();
        }
        throw new InvalidOperationException($"The turn of {name} never comes.");
    }

    private string NextInOrder()
    {
        Assert.Equal(BattleCore.QuestResult.Pending, run.Result);
        string name = Battle.CurrentUnit!.UnitParam.iname;
        Then(Battle.CurrentUnit, _ => Battle.CommandWait(false));
        return name;
    }

    private void Then(Unit unit, Action<Unit> command)
    {
        logs.Clear();
        command(unit);
        run.Advance();
    }

    private void Think(Unit unit)
    {
        for (int turn = run.Turns; run.Turns == turn && run.Result == BattleCore.QuestResult.Pending;)
        {
            Battle.IsAutoBattle = true;
            Then(unit, _ => run.LetMachineCommand());
        }
    }

    private bool CanMove(Unit unit, string cell) => Scenario.Cell(cell) is var (x, y) && unit.IsEnableMoveCondition() &&
        Battle.MoveMap!.get(x, y, -1) >= 0 && Battle.CheckMove(unit, Battle.GetUnitGridPosition(x, y));

    private void Move(Unit unit, string cell)
    {
        Assert.True(CanMove(unit, cell), "It can't get there.");
        var (x, y) = Scenario.Cell(cell);
        Then(unit, _ => Battle.Move(unit, Battle.GetUnitGridPosition(x, y), BattleCore.UnitDirectionFromVector(unit, x - unit.x, y - unit.y), true, false));
    }

    private bool CanUse(Unit unit, string name, string aim)
    {
        var (skill, (x, y)) = (unit.GetSkillData(name) ?? throw new InvalidDataException($"It doesn't know {name}."), Where(aim));
        return unit.CheckEnableUseSkill(skill) && Battle.CreateSelectGridMap(unit, unit.x, unit.y, skill).get(x, y, false);
    }

    private void Use(Unit unit, string name, string aim, string[] how)
    {
        Assert.True(CanUse(unit, name, aim), "It can't do that.");
        var (skill, (x, y)) = (unit.GetSkillData(name)!, Where(aim));
        var (ux, uy) = how is ["throwing", var thrown] ? Where(thrown) : default;
        var before = BattleSnapshot.Of(Battle);
        var forecast = Battle.GetCommandResult(unit, unit.x, unit.y, x, y, skill, true);
        Assert.Null(before.FirstDifference(BattleSnapshot.Of(Battle)));

        Then(unit, _ => Assert.True(Battle.UseSkill(unit, x, y, skill, how is ["locked"], ux, uy)));
        if (skill.IsCastSkill() || !skill.IsDamagedSkill() && !skill.IsHealSkill() && skill.ControlChargeTimeRate == 0) return;
        var foreseen = (forecast.targets ?? []).Select(static hit => (hit.unit.UnitName, hit.hp_damage, hit.hp_heal, hit.ct_change));
        var done = (logs.OfType<LogSkill>().FirstOrDefault(log => log.skill == skill)?.targets ?? [])
            .Select(static hit => (hit.target.UnitName, hit.GetTotalHpDamage(), hit.GetTotalHpHeal(), hit.ChangeValueCT));
        if (how is ["unforeseen"]) Assert.NotEqual(foreseen, done);
        else Assert.Equal(foreseen, done);
    }
}

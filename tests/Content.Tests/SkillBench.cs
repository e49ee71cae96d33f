using VIDA;

namespace Content.Tests;

/// <summary>A small floor on which somebody of the crew, at the left, tries skills on others. Nobody else does anything.</summary>
internal sealed class SkillBench : IDisposable
{
    public const int Middle = 2;
    private const int Wide = 8, Deep = 5, MostWaits = 60;

    private readonly BattleRun run;

    /// <param name="job">The user knows all that it teaches.</param>
    /// <param name="who">Friends, by the id of a unit, and foes, by that of a monster, with their cells in the middle row.</param>
    public SkillBench(string user, string job, params (string Id, int X)[] who)
    {
        var quest = GameManager.Instance.FindQuest("QE_ST_02_01")!;
        bool IsFriend((string Id, int X) one) => GameManager.Instance.MasterParam.GetUnitParam("UN_V2_" + one.Id).jobsets is { Length: > 0 };
        (string Id, int X)[] party = [(user, 1), .. who.Where(IsFriend)], foes = [.. who.Where(one => !IsFriend(one))];
        Json_Unit[] units = [.. party.Select((one, i) => Sparring.Recruit(i + 1, "UN_V2_" + one.Id, i == 0 ? "JB_" + job : null, 40, 20, learned: true, jobRank: 9))];
        var cells = new JSON_Map { w = Wide, h = Deep, grid = [.. Enumerable.Range(0, Wide * Deep).Select(static _ => new JSON_MapGrid { tile = "NORMAL" })] };
        var places = new JSON_MapUnit
        {
            party = [.. party.Select(static (one, i) => new JSON_MapPartyUnit { name = $"p{i}", x = one.X, y = Middle })],
            enemy = [.. foes.Select(static (one, i) => new JSON_MapEnemyUnit
            {
                name = $"e{i}", iname = "UN_V2_" + one.Id, side = (int)EUnitSide.Enemy, lv = 80, x = one.X, y = Middle, dir = (int)EUnitDirection.NegativeX, search = 40, abils = [],
            })],
            w_cond = new(), l_cond = new(),
        };
        Dictionary<string, string> maps = new()
        {
            [AssetPath.LocalMap(quest.map[0].mapSceneName)] = RecordJson.Write(cells), [AssetPath.LocalMap(quest.map[0].mapSetName)] = RecordJson.Write(places),
        };
        run = new BattleRun(BattleStart.For(quest, units, 1, maps) with { Party = new(party.Length, 0) });
        run.Logged += log => Log.Add(log);
        run.Advance();
    }

    public BattleCore Battle => run.Battle;
    public List<BattleLog> Log { get; } = [];
    public Unit User => Battle.Player[0];

    public Unit this[string id] => Battle.AllUnits.First(unit => unit.UnitParam.iname == "UN_V2_" + id);

    public void Dispose() => run.Dispose();

    /// <summary>Everybody waits until the unit's next turn. Tells how many turns of others passed.</summary>
    public int Await(Unit unit)
    {
        for (int turns = 0; turns < MostWaits; turns++)
        {
            if (Battle.CurrentUnit == unit) return turns;
            Wait();
        }
        throw new InvalidOperationException($"The turn of {unit.UnitName} never comes.");
    }

    /// <summary>How often a unit can do something until another has had so many turns.</summary>
    public int TurnsOf(Unit unit, Unit other, int turns)
    {
        int own = 0;
        for (int others = 0; others < turns; Wait())
        {
            if (Battle.CurrentUnit == other) others++;
            else if (Battle.CurrentUnit == unit && unit.IsEnableActionCondition()) own++;
        }
        return own;
    }

    public void Afflict(Unit unit, EUnitCondition ailment)
    {
        using var call = Battle.Change();
        Battle.FailCondition(User, unit, null, SkillEffectTargets.Target, null, ConditionEffectTypes.FailCondition, ESkillCondition.None, ailment,
            EffectCheckTargets.Target, EffectCheckTimings.ActionStart, 0, false, false, null, false);
        unit.CalcCurrentStatus();
    }

    public void Wait()
    {
        Battle.CommandWait(false);
        run.Advance();
    }

    /// <summary>The user uses a skill of its job on a cell of the middle row.</summary>
    public LogSkill? Use(string skill, int x) => Use(User, skill, x);

    public LogSkill? Use(Unit user, string skill, int x)
    {
        Await(user);
        var data = user.GetSkillData(skill) ?? throw new InvalidOperationException($"{user.UnitName} doesn't know {skill}.");
        using (Battle.Change()) user.Gems = 100;
        Log.Clear();
        if (!Battle.UseSkill(user, x, Middle, data)) return null;
        run.Advance();
        return Log.OfType<LogSkill>().FirstOrDefault(log => log.skill == data);
    }
}

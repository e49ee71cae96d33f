using Content.Tables;
using VIDA;

namespace Content.Tests;

/// <summary>A small floor on which somebody of the crew, at the left, tries skills on others. Nobody else does anything.</summary>
internal sealed class SkillBench : IDisposable
{
    public const int Middle = 2;

    /// <summary>How far one can get aslant from the user.</summary>
    public const int Slant = 2;
    private const int Wide = 8, Deep = Middle + Slant + 1, MostWaits = 60, Level = 40, Ranks = 20;

    private readonly BattleRun run;

    /// <param name="job">The user knows all that it teaches.</param>
    /// <param name="who">Friends, by the id of a unit, and foes, by that of a monster, with their cells in the middle row.</param>
    public SkillBench(string user, string job, params (string Id, int X)[] who)
        : this(Sparring.Recruit(1, "UN_V2_" + user, "JB_" + job, Level, Ranks, learned: true, jobRank: 9), 1, [.. who.Select(static one => new Place(one.Id, one.X))])
    {
    }

    /// <param name="height">Of the cell on which the user stands.</param>
    private SkillBench(Json_Unit user, int seed, Place[] who, int height = 0)
    {
        var quest = GameManager.Instance.FindQuest("QE_ST_02_01")!;
        static bool IsFriend(Place one) => GameManager.Instance.MasterParam.GetUnitParam("UN_V2_" + one.Id).jobsets is { Length: > 0 };
        Place[] party = [new(user.iname[6..], 1), .. who.Where(IsFriend)], foes = [.. who.Where(static one => !IsFriend(one))];
        Json_Unit[] units = [user, .. party.Skip(1).Select(static (one, i) => Sparring.Recruit(i + 2, "UN_V2_" + one.Id, null, Level, Ranks, learned: true, jobRank: 9))];
        foreach (var unit in units) unit.c_abil = Shared(unit.iname)!;
        var cells = new JSON_Map { w = Wide, h = Deep, grid = [.. Enumerable.Range(0, Wide * Deep).Select(static _ => new JSON_MapGrid { tile = "NORMAL" })] };
        cells.grid[Middle * Wide + 1].h = height;
        var places = new JSON_MapUnit
        {
            party = [.. party.Select(static (one, i) => new JSON_MapPartyUnit { name = $"p{i}", x = one.X, y = one.Y })],
            enemy = [.. foes.Select(static (one, i) => new JSON_MapEnemyUnit
            {
                name = $"e{i}", iname = "UN_V2_" + one.Id, side = (int)EUnitSide.Enemy, lv = one.Level, x = one.X, y = one.Y, dir = (int)EUnitDirection.NegativeX, search = 40, abils = one.Ability is { } known ? [new() { iname = known, rank = 1, skills = [] }] : [],
            })],
            w_cond = new(), l_cond = new(),
        };
        Dictionary<string, string> maps = new()
        {
            [AssetPath.LocalMap(quest.map[0].mapSceneName)] = RecordJson.Write(cells), [AssetPath.LocalMap(quest.map[0].mapSetName)] = RecordJson.Write(places),
        };
        run = new BattleRun(BattleStart.For(quest, units, seed, maps) with { Party = new(party.Length, 0) });
        run.Logged += log => Log.Add(log);
        run.Advance();
    }

    public BattleCore Battle => run.Battle;
    public List<BattleLog> Log { get; } = [];
    public Unit User => Battle.Player[0];

    public Unit this[string id] => Battle.AllUnits.First(unit => unit.UnitParam.iname == "UN_V2_" + id);

    /// <summary>Skills that belong to no ability: plain attacks, items, and what follows another one.</summary>
    public static bool IsLoose(Sheet.Row row) => row["owner"] is "BAG" or "THEN" or "LAST" or "RISE";

    /// <summary>What comes by itself with other skills can be tried like an item.</summary>
    public static string OwnerOf(Sheet.Row row) => IsLoose(row) ? "BAG" : row["owner"];

    /// <summary>The user knows these abilities, whoever else has them, at a rank.</summary>
    /// <param name="job">Where it is one, somebody comes who has it.</param>
    public static SkillBench Knowing(IEnumerable<string> abilities, int rank, int seed, string job, Place[] who, int height = 0)
    {
        var fit = Sheet.Read("Units").Rows.Find(unit => unit.List("jobs").Contains(job) && !who.Any(other => other.Id == unit["id"]));
        var user = Sparring.Recruit(1, "UN_V2_" + (fit?["id"] ?? "RENN"), "JB_" + (fit is null ? "SETTER" : job), Level, rank);
        var own = user.jobs[0];
        own.abils = [own.abils[0], .. abilities.Select((name, i) => new Json_Ability { iid = 100 + i, iname = name, exp = rank - 1 })];
        long[] slots = own.select.abils;
        Array.Clear(slots, 1, slots.Length - 1);
        foreach (var ability in own.abils.Skip(1))
        {
            var kind = GameManager.Instance.MasterParam.GetAbilityParam(ability.iname)!.slot;
            int free = Enumerable.Range(1, slots.Length - 1).FirstOrDefault(slot => JobData.ABILITY_SLOT_TYPES[slot] == kind && slots[slot] == 0);
            if (free > 0) slots[free] = ability.iid;
        }
        return new SkillBench(user, seed, who, height);
    }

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
        if (run.Result != BattleCore.QuestResult.Pending) return;
        Battle.CommandWait(false);
        run.Advance();
    }

    /// <summary>The user uses a skill of its job on a cell of the middle row.</summary>
    public LogSkill? Use(string skill, int x) => Use(User, skill, x);

    /// <summary>Whoever doesn't know the skill uses it all the same, at its first rank.</summary>
    public LogSkill? Use(Unit user, string skill, int x, int y = Middle) => Use(user, Known(user, skill), x, y);

    public LogSkill? Use(Unit user, SkillData data, int x, int y = Middle)
    {
        Await(user);
        using (Battle.Change()) user.Gems = Math.Max(user.Gems, 100);
        Log.Clear();
        if (!Battle.UseSkill(user, x, y, data)) return null;
        run.Advance();
        return Log.OfType<LogSkill>().FirstOrDefault(log => log.skill == data);
    }

    /// <summary>A unit uses a skill out of turn, or begins to cast it.</summary>
    public void Slip(Unit unit, string skill, Unit target)
    {
        using (Battle.Change()) unit.Gems = 100;
        Battle.UseSkill(unit, target.x, target.y, Known(unit, skill));
        run.Advance();
    }

    /// <summary>Ends the user's turn, and waits for what it casts.</summary>
    public void Finish(Unit user)
    {
        do Wait();
        while (user.CastSkill != null && run.Result == BattleCore.QuestResult.Pending);
    }

    public static SkillData Known(Unit user, string skill)
    {
        if (user.GetSkillData(skill) is { } known) return known;
        var lent = new SkillData();
        lent.Setup(skill, 1);
        return lent;
    }

    /// <summary>What the unit has learnt to do together with another one.</summary>
    private static Json_CollaboAbility? Shared(string unit) => GameManager.Instance.MasterParam.mCollaboSkillParam!.Find(pair => pair.UnitIname == unit) is not { } pair ? null : new()
    {
        iid = 99, iname = pair.AbilityIname, skills = [.. pair.LearnSkillLists.Select(static lesson => new Json_CollaboSkill { iname = lesson.SkillIname })],
    };

    public readonly record struct Place(string Id, int X, int Y = Middle, int Level = 80, string? Ability = null);
}

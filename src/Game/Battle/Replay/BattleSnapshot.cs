namespace VIDA;

/// <summary>The state of a battle as numbers with names, so that two of them can say where they part.</summary>
/// <param name="Names">Of the units.</param>
/// <param name="Values">Those of the battle, then those of each unit.</param>
public sealed record BattleSnapshot(string[] Names, long[] Values)
{
    private static readonly (string Name, Func<BattleCore, long> Read)[] OfBattle =
    [
        ("units", static battle => battle.AllUnits.Count),
        ("clock", static battle => battle.ClockTimeTotal),
        ("acting unit", static battle => battle.AllUnits.IndexOf(battle.CurrentUnit!)),
        ("draws", static battle => Mix(battle.Rand.GetSeed(), static word => word)),
        ("damage seed", static battle => battle.DamageSeed),
        ("damage dealt", static battle => battle.TotalDamages),
        ("damage taken", static battle => battle.TotalDamagesTaken),
        ("blows taken", static battle => battle.TotalDamagesTakenCount),
        ("healed", static battle => battle.TotalHeal),
        ("traps", static battle => IsUnderWay(battle) ? Mix(TrickData.GetEffectAll(), static trap => trap.GridX * 10_000 + trap.GridY * 100 + trap.RestActionCount) : 0),
        ("weather", static battle => IsUnderWay(battle) && WeatherData.CurrentWeatherData is { } weather ? Mix(weather.WeatherParam.Iname) + weather.FinishClock : 0),
    ];

    private static readonly (string Name, Func<Unit, long> Read)[] OfUnit =
    [
        ("x", static unit => unit.x),
        ("y", static unit => unit.y),
        ("direction", static unit => (int)unit.Direction),
        ("hp", static unit => unit.GetCurrentHP()),
        ("full hp", static unit => unit.IsDead ? 0 : unit.GetMaximumHP()), // the fallen keep what their place gave them last, which counts for nothing
        ("gems", static unit => unit.Gems),
        ("charge", static unit => unit.ChargeTime),
        ("cast", static unit => Mix(unit.CastSkill?.SkillID) + unit.CastTime),
        ("turns", static unit => unit.ActionCount),
        ("kills", static unit => unit.KillCount),
        ("flags", static unit => unit.UnitFlag),
        ("reserve", static unit => unit.IsSub ? 1 : 0),
        ("status", static unit => unit.IsDead ? 0 : Mix(unit.CurrentStatus.param.values, static value => value)),
        ("buffs", static unit => unit.IsDead ? 0 : Mix(unit.BuffAttachments.Select(static buff => Mix(buff.Param?.iname) + buff.turn).Order(), static buff => buff)), // what a place gives moves to the end
        ("conditions", static unit => Mix(unit.CondAttachments, static cond => (long)cond.Condition * 100 + cond.turn)),
        ("shields", static unit => Mix(unit.Shields, static shield => shield.hp * 100L + shield.turn)),
        ("cover", static unit => Mix(unit.Protects, static cover => cover.value) + unit.ProtectDamageCount),
        ("uses left", static unit => Mix(unit.GetSkillUseCount().Values, static left => left)),
    ];

    public static BattleSnapshot Of(BattleCore battle)
    {
        var units = battle.AllUnits;
        var snapshot = new BattleSnapshot(new string[units.Count], new long[OfBattle.Length + OfUnit.Length * units.Count]);
        int at = 0;
        foreach (var (_, read) in OfBattle) snapshot.Values[at++] = read(battle);
        for (int i = 0; i < units.Count; i++)
        {
            snapshot.Names[i] = units[i].UnitName ?? "";
            foreach (var (_, read) in OfUnit) snapshot.Values[at++] = read(units[i]);
        }
        return snapshot;
    }

    /// <summary>None when they are alike. Units are compared first: a unit's field says more than the sums that follow from it.</summary>
    /// <param name="except">Values of the battle that may differ.</param>
    public BattleDifference? FirstDifference(BattleSnapshot other, params string[] except)
    {
        int common = Math.Min(Values.Length, other.Values.Length);
        for (int i = OfBattle.Length; i < common; i++)
        {
            if (Values[i] == other.Values[i]) continue;
            var (unit, field) = Math.DivRem(i - OfBattle.Length, OfUnit.Length);
            return new BattleDifference($"{Names[unit]} (unit {unit + 1})", OfUnit[field].Name, Values[i], other.Values[i]);
        }
        for (int i = 0; i < OfBattle.Length; i++)
            if (Values[i] != other.Values[i] && !except.Contains(OfBattle[i].Name)) return new BattleDifference("the battle", OfBattle[i].Name, Values[i], other.Values[i]);
        return null;
    }

    // Until its map starts, the thread's traps and weather are those of the battle before.
    private static bool IsUnderWay(BattleCore battle) => battle.IsBattleFlag(BattleCore.EBattleFlag.MapStart);

    private static long Mix(string? text) => Mix(text ?? "", static letter => letter);

    // Short enough to be read, and the same in every process.
    private static long Mix<T>(IEnumerable<T> things, Func<T, long> read)
    {
        uint sum = 0;
        foreach (var thing in things)
        {
            long value = read(thing);
            sum = (sum + (uint)value + (uint)(value >> 32) + 1) * 16777619;
        }
        return sum;
    }
}

/// <param name="Turn">Counted from 1, casts that go off among them; 0 is the start, or not known.</param>
public sealed record BattleDifference(string Unit, string Field, long Expected, long Found, int Turn = 0)
{
    public override string ToString() => $"{(Turn > 0 ? $"Turn {Turn}, " : "")}{Unit}, {Field}: {Expected} became {Found}.";
}

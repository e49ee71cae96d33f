/*
 * Checks the monitors of a quest: units that reach a cell, use up their actions or withdraw, and
 * how many actions are left before a limit. A monitor names its units by tag or by iname.
 * AllActions handles tags that ask for a summed count, Group those that mean many units, and
 * FindUnitByUniqueName those that mean one. Meets applies a condition to the units found, while
 * CountRemaining takes the smallest remainder among them.
 */
namespace VIDA;

/// <summary>Deeds, places and withdrawals that decide a map.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Starting value for the search of the smallest remainder. One of 255 or more looks the same
    /// as no monitor at all.
    /// </summary>
    private const int NoLimit = 255;

    public bool CheckMonitorGoalUnit(QuestMonitorCondition condition) => condition.goals.Exists(goal => Meets(goal, CheckMonitorGoalCondition));

    /// <summary>
    /// A tag for a summed count compares the total with the limit; other monitors need one single
    /// unit that reaches it.
    /// </summary>
    public bool CheckMonitorActionCount(QuestMonitorCondition condition) => condition.actions.Exists(monitor =>
        AllActions(monitor.tag) is { } all ? all >= GetAddBtlTrun(monitor.turn) : Meets(monitor, CheckMonitorActionCountCondition));

    public bool CheckMonitorWithdrawUnit(QuestMonitorCondition condition) =>
        condition.withdraw.Exists(monitor => Meets(monitor, static (unit, _) => CheckMonitorWithdrawCondition(unit)));

    /// <summary>
    /// A turn below 1 sets no time limit. With turn = 3, a unit standing on the cell after its
    /// fourth action no longer counts.
    /// </summary>
    public static bool CheckMonitorGoalCondition(Unit? unit, UnitMonitorCondition monitor) =>
        unit is { IsGimmick: false } && IsOnMap(unit) && unit.x == monitor.x && unit.y == monitor.y && (monitor.turn < 1 || unit.ActionCount <= monitor.turn);

    public bool CheckMonitorActionCountCondition(Unit? unit, UnitMonitorCondition monitor) =>
        unit is { IsGimmick: false } && IsOnMap(unit) && unit.ActionCount >= GetAddBtlTrun(monitor.turn);

    /// <summary>
    /// A withdrawn unit is marked dead, so this asks for death and the flag together and not for a
    /// place on the map.
    /// </summary>
    public static bool CheckMonitorWithdrawCondition(Unit? unit) => unit is { IsDead: true } && unit.IsUnitFlag(EUnitFlag.UnitWithdraw);

    /// <summary>
    /// Shapes that were left behind are skipped: units that transformed, and dynamic transforms
    /// that died. With all set, side is ignored.
    /// </summary>
    public int GetMonitorAllActionCount(EUnitSide side, bool all) => mUnits
        .Where(unit => (all || unit.Side == side) && !unit.IsUnitFlag(EUnitFlag.UnitTransformed) && !(unit.IsDead && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)))
        .Sum(static unit => unit.ActionCount);

    /// <summary>
    /// The name may belong to a unit that has since transformed, so its present form is returned.
    /// </summary>
    public Unit? FindUnitByUniqueName(string? name) =>
        string.IsNullOrEmpty(name) ? null : DtuFindActUnit(mUnits.Find(unit => unit.UniqueName == name));

    /// <summary>
    /// True when some action monitor has a positive limit and something to count; a missing
    /// condition gives false.
    /// </summary>
    public bool CheckEnableRemainingActionCount(QuestMonitorCondition? condition) => condition?.actions.Exists(monitor => monitor.turn > 0 &&
        (AllActions(monitor.tag) is not null || Group(monitor.tag) is not null || FindUnitByUniqueName(monitor.tag) is not null || HasUnitOf(monitor.iname))) == true;

    /// <summary>How many actions are left until a monitor decides; -1 when none counts.</summary>
    public int GetRemainingActionCount(QuestMonitorCondition? condition) => CountRemaining(condition, taken: 0);

    /// <summary>The same as players count: a turn is spent as it begins, so the first is taken off before it comes.</summary>
    public int GetShownActionCount(QuestMonitorCondition? condition) => CountRemaining(condition, taken: 1);

    private int CountRemaining(QuestMonitorCondition? condition, int taken)
    {
        int left = NoLimit;
        foreach (var monitor in condition?.actions ?? [])
        {
            // A tag goes before iname here, which is read only when the tag is empty; Meets may
            // try both. With turn = 5 and 2 actions done, 3 are left.
            if (AllActions(monitor.tag) is { } all) left = Math.Min(left, monitor.turn - Math.Max(all, taken));
            else if (string.IsNullOrEmpty(monitor.tag)) Take(monitor, Named(monitor.iname));
            else Take(monitor, Group(monitor.tag) ?? OneOrNone(FindUnitByUniqueName(monitor.tag)));
        }
        if (left == NoLimit) return -1;
        // The shift applies to all limits alike, so it is taken off once at the end. A negative
        // AddBtlTrun is ignored here, and the result stops at 0.
        return Math.Max(left - Math.Max(AddBtlTrun, 0), 0);

        static IEnumerable<Unit> OneOrNone(Unit? unit) => unit is null ? [] : [unit];

        // The unit with the most actions decides, as it has the least left.
        void Take(UnitMonitorCondition monitor, IEnumerable<Unit> units)
        {
            foreach (var unit in units)
                left = Math.Min(left, monitor.turn - Math.Max(unit.ActionCount, taken));
        }
    }

    /// <summary>
    /// Lowers a limit by the battle's shift: turn 10 with AddBtlTrun 3 is reached at 7.
    /// </summary>
    public int GetAddBtlTrun(int turn) => turn - AddBtlTrun;

    private bool Meets(UnitMonitorCondition monitor, Func<Unit?, UnitMonitorCondition, bool> condition)
    {
        // A group tag settles the matter alone, and iname is not tried. Otherwise either the
        // tagged unit or any unit of that iname will do; the tagged one may be null, so conditions
        // must accept null.
        if (Group(monitor.tag) is { } group) return group.Any(unit => condition(unit, monitor));
        return !string.IsNullOrEmpty(monitor.tag) && condition(FindUnitByUniqueName(monitor.tag), monitor) ||
               Named(monitor.iname).Any(unit => condition(unit, monitor));
    }

    /// <summary>
    /// Null means that the tag names no group and callers should try a unique name; an empty
    /// sequence is a group without units.
    /// </summary>
    private IEnumerable<Unit>? Group(string? tag) => tag switch
    {
        "all" => mUnits,
        null or "" => null,
        _ => SideNamed(tag) is { } side ? mUnits.Where(unit => unit.Side == side) : null,
    };

    /// <summary>
    /// Null means another kind of tag, whereas 0 is a real total. For "every_all" the side passed
    /// has no effect.
    /// </summary>
    private int? AllActions(string? tag) => tag switch
    {
        "every_pall" => GetMonitorAllActionCount(EUnitSide.Player, false),
        "every_eall" => GetMonitorAllActionCount(EUnitSide.Enemy, false),
        "every_nall" => GetMonitorAllActionCount(EUnitSide.Neutral, false),
        "every_all" => GetMonitorAllActionCount(EUnitSide.Neutral, true),
        _ => null,
    };

    private IEnumerable<Unit> Named(string? iname) => string.IsNullOrEmpty(iname) ? [] : mUnits.Where(unit => unit.UnitParam?.iname == iname);

    private bool HasUnitOf(string? iname) => Named(iname).Any();
}

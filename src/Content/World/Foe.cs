using System.Globalization;
using System.Text.RegularExpressions;
using Content.Tables;

namespace Content.World;

/// <summary>
/// A foe as the tables write it: MONSTER, with its cell where the ground has no places (":4,6"). Behind it may stand how many levels it is above the
/// others ("*3"), when it comes ("-2": when so many others have fallen; "@200": when so much health is left to the first foe), its own
/// mind ("=POST"), the cells of its round, which it walks until it sees somebody ("~4,6~7,6"), and those of its way, from which nobody keeps it ("&gt;0,5"),
/// and at how many percent of its health it leaves, with whatever it carried staying behind ("!40").
/// </summary>
internal sealed partial record Foe(string Id, (int X, int Y) Cell, int Above, int Falls, int Calls, string? Mind, (int X, int Y)[] Round, (int X, int Y)[] Way, int Leaves)
{
    // Further than any map is wide: whoever sees nobody sleeps through the battle. On its round, a foe looks about itself only.
    private const int Sight = 20, NearSight = 4;

    /// <summary>Has no pockets.</summary>
    private const string Straw = "STRAW";

    private static readonly Lazy<Dictionary<string, Sheet.Row>> Monsters = new(static () => Sheet.Read("Monsters").Rows.ToDictionary(static row => row["id"]));

    private static readonly Lazy<Dictionary<string, string[]>> Plans = new(static () => Sheet.Read("Plans").Rows.ToDictionary(static row => row["foe"], static row => row.List("plan")));

    /// <summary>All whom a row names.</summary>
    public static Foe[] Of(Sheet.Row row, string column = "foes") => Array.ConvertAll(row.List(column), text => Read(text, row));

    public static Foe Read(string text, Sheet.Row by)
    {
        var match = Form().Match(text);
        string id = match.Groups["id"].Value;
        if (id != Lots.Anybody && !Monsters.Value.ContainsKey(id)) throw by.Wrong($"names {text}, which is no foe");
        return new(id, At(match.Groups["cell"]), Number("above"), Number("falls"), Number("calls"),
            match.Groups["mind"] is { Success: true } mind ? mind.Value : null, [.. match.Groups["round"].Captures.Select(At)], [.. match.Groups["way"].Captures.Select(At)], Number("leaves"));

        int Number(string name) => match.Groups[name] is { Success: true } group ? int.Parse(group.Value, CultureInfo.InvariantCulture) : 0;
        static (int X, int Y) At(Capture capture) => capture.Length == 0 ? default : Placements.Cell(capture.Value);
    }

    /// <summary>The game takes a foe's element from the map alone, so whatever places one has to write it.</summary>
    public static int ElementOf(string monster) => (int)Monsters.Value[monster].Enum<EElement>("element");

    /// <summary>How many cells it is wide and deep.</summary>
    public int Size => Id == Lots.Anybody ? 1 : Monsters.Value[Id].Int("size");

    /// <summary>Its record in the file of a map.</summary>
    /// <param name="level">Of the quest's foes; what it gives follows from it.</param>
    public object Place(string name, int level, int facing, string drops, EventTriggerRecord? trigger = null, bool boss = false, int side = (int)EUnitSide.Enemy) => new
    {
        name, iname = "UN_V2_" + Id, side, lv = level + Above, x = Cell.X, y = Cell.Y, dir = facing, ai = Mind ?? Monsters.Value[Id]["ai"], elem = ElementOf(Id),
        exp = 5 * level, gold = Id == Straw ? 0 : 10 * level, gems = 10, abils = Abilities(level), search = Round.Length > 0 ? NearSight : Sight,
        notice_members = Round.Length > 0 ? new[] { name } : null, // whoever is hit from afar leaves its round
        drop = drops, need_dead = Falls + Calls > 0 ? 1 : 0, is_raid_boss = boss ? 1 : 0, withdraw_drop = Leaves > 0 ? 1 : 0,
        trg = trigger ?? (Leaves > 0 ? new((int)EEventTrigger.WdHpDownRate, (int)EEventType.Withdraw, ival: Leaves) : null),
        entries = Falls > 0 ? [new { type = (int)UnitEntryTypes.DecrementMember, value = Falls }]
            : Calls > 0 ? new object[] { new { type = (int)UnitEntryTypes.DecrementHp, unit = "e1", value = Calls } } : null,
        acttbl = Plans.Value.TryGetValue(Id, out string[]? plan) ? new { looped = 1, actions = plan.Select(Step) } : null,
        patrol = Way.Length > 0 ? Route(Way, keeped: 1) : Round.Length > 0 ? Route(Round.Append(Cell), looped: 1) : null,
    };

    // The game reads no way and no round of somebody for whom no ability is written, so those without any get a nameless one.
    private object[] Abilities(int level)
    {
        object[] known = Placements.Abilities(Id, level + Above);
        return known.Length == 0 && Way.Length + Round.Length > 0 ? [new { iname = "" }] : known;
    }

    private static object Route(IEnumerable<(int X, int Y)> cells, int looped = 0, int keeped = 0) =>
        new { looped, keeped, routes = cells.Select(static cell => new { x = cell.X, y = cell.Y, length = 0 }) };

    // What has a border ("<200") waits until no more health is left.
    private object Step(string step)
    {
        if (step == "FREE") return new { type = 2 };
        string[] parts = step.Split('<');
        return new
        {
            skill = $"SK_{Id}_{parts[0]}", noExecAct = (int)eAIActionNoExecAct.AI, nextTurnAct = (int)eAIActionNextTurnAct.THIS_ACTION,
            cond = parts.Length == 1 ? null : new { type = (int)SkillLockTypes.HpLower, value = int.Parse(parts[1], CultureInfo.InvariantCulture) },
        };
    }

    [GeneratedRegex(@"^(?<id>[A-Z]+)(:(?<cell>\d+,\d+))?(\*(?<above>\d+))?(-(?<falls>\d+)|@(?<calls>\d+))?(=(?<mind>[A-Z_]+))?(~(?<round>\d+,\d+))*(>(?<way>\d+,\d+))*(!(?<leaves>\d+))?$")]
    private static partial Regex Form();

    /// <summary>What happens to the battle when a unit falls.</summary>
    public sealed record EventTriggerRecord(int trg, int type, int cnt = 1, int ival = 0);
}

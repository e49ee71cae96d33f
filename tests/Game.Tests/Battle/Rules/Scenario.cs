/*
 * Reads a scenario text and turns it into the start of a battle. The constructor runs the lines
 * above the dashes: map, units and events are collected here, and lines it does not know go to the
 * world as records. The steps below the dashes are only kept, for others to run. The world has to
 * be loaded between the constructor and Start, since reading still adds records and Start looks up
 * the quest among the loaded ones.
 */
namespace VIDA.Tests;

/// <summary>
/// A small battle in a text file: records, a map and units, then, below a line of dashes, what they do and what must come of it.
/// "Scenarios/README.md" tells the words. Every scenario has master data of its own, so no change to the world can break one.
/// </summary>
internal sealed class Scenario
{
    /// <summary>
    /// One entry for each map line, from y = 0 on.
    /// </summary>
    private readonly List<JSON_MapGrid[]> rows = [];
    private readonly JSON_MapUnit places = new() { party = [], enemy = [], w_cond = new(), l_cond = new() };
    /// <summary>
    /// Names in the order written. Start derives the id of each unit from its position here.
    /// </summary>
    private readonly List<string> party = [], reserves = [], rivals = [];
    private readonly ScenarioWorld world;
    private int seed = 1;

    /// <param name="world">Takes the records. One that has them already can be shared by many scenarios.</param>
    public Scenario(string text, ScenarioWorld world)
    {
        this.world = world;
        var lines = Lines(text);
        foreach (var line in lines.TakeWhile(static line => line.Words[0] != "---")) line.Run(() => Read(line.Words));
        // Without a line of dashes this is empty.
        Steps = [.. lines.SkipWhile(static line => line.Words[0] != "---").Skip(1)];
    }

    public Line[] Steps { get; }

    /// <summary>The start of a battle that needs no steps, in a world of its own.</summary>
    public static BattleStart Load(string text)
    {
        // Keeps the needed order: reading fills the world, Load puts the records in force, and
        // Start uses them.
        var world = new ScenarioWorld();
        var scenario = new Scenario(text, world);
        world.Load();
        return scenario.Start();
    }

    /// <summary>
    /// Numbers are given before empty lines are dropped, so an error names the line as it stands in
    /// the text. Whatever follows a # is cut off, also behind other words.
    /// </summary>
    public static Line[] Lines(string text) =>
    [
        .. text.Split('\n').Select(static (line, i) => new Line(i + 1, line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            .Where(static line => line.Words.Length > 0),
    ];

    /// <summary>
    /// "7,4" gives (7, 4); more or fewer than two numbers are refused.
    /// </summary>
    public static (int X, int Y) Cell(string text) => Array.ConvertAll(text.Split(','), int.Parse) is [var x, var y] ? (x, y) : throw new FormatException(text);

    /// <summary>The world must be loaded.</summary>
    public BattleStart Start()
    {
        // A scenario without a map gets flat floor, 8 wide and 5 high. The rows are kept, so a
        // second Start finds them and adds none.
        if (rows.Count == 0) rows.AddRange(Enumerable.Range(0, 5).Select(static _ => Array.ConvertAll(new int[8], static _ => Ground("0"))));
        // The width comes from the first row, so all rows need the same length.
        var cells = new JSON_Map { w = rows[0].Length, h = rows.Count, grid = [.. rows.SelectMany(static row => row)] };
        Json_Unit[] units = [.. party.Concat(reserves).Select((iname, i) => world.Member(iname, i + 1))];
        // Ids run on from the own side: with two party members and one reserve, who have 1 to 3,
        // the first rival gets 4.
        Json_Unit[] others = [.. rivals.Select((iname, i) => world.Member(iname, units.Length + i + 1))];
        Dictionary<string, string> maps = new() { [AssetPath.LocalMap("cells")] = RecordJson.Write(cells), [AssetPath.LocalMap("places")] = RecordJson.Write(places) };
        return BattleStart.For(GameManager.Instance.FindQuest(ScenarioWorld.Quest)!, units, seed, maps) with { Party = new(party.Count, reserves.Count), Rivals = others };
    }

    /// <summary>
    /// Any other word must be a whole number, the height of the floor.
    /// </summary>
    private static JSON_MapGrid Ground(string word) => word switch
    {
        "x" => new JSON_MapGrid { tile = "HOLE" },
        "~" => new JSON_MapGrid { tile = "WATER" },
        _ => new JSON_MapGrid { tile = "FLOOR", h = int.Parse(word) },
    };

    private void Read(string[] words)
    {
        switch (words)
        {
            case ["seed", var number]: seed = int.Parse(number); break;
            case ["map", .. var cells]: rows.Add(Array.ConvertAll(cells, Ground)); break;
            case ["party", var name, var cell, .. var rest]:
                party.Add(name);
                Fields.Append(places, "party", Place(new JSON_MapPartyUnit { dir = (int)EUnitDirection.PositiveX }, name, cell, rest));
                break;
            // Reserves share the list of places with the party, while Start puts all party names
            // before them. Only when party lines come before reserve lines do places and units
            // have the same order.
            case ["reserve", var name, .. var rest]:
                reserves.Add(name);
                Fields.Append(places, "party", Place(new JSON_MapPartyUnit(), name, "0,0", rest)); // a reserve counts as one more place
                break;
            case ["rival", var name, var cell, .. var rest]:
                rivals.Add(name);
                Fields.Append(places, "arena", Place(new JSON_MapPartyUnit { dir = (int)EUnitDirection.NegativeX }, name, cell, rest));
                break;
            case ["foe", var name, var cell, .. var rest]: Fields.Append(places, "enemy", Foe(name, cell, rest)); break;
            case ["lay", var trap, var cell]: Fields.Append(places, "tricks", new JSON_MapTrick { id = trap, gx = Cell(cell).X, gy = Cell(cell).Y }); break;
            case ["happens", .. var rest]: Fields.Append(places, "gs", Fields.Fill(new JSON_GimmickEvent(), rest)); break;
            case ["gate", var cell, .. var rest]:
                // The group is added only if words follow the cell, and those words override its
                // defaults of 1.
                Fields.Append(places, "inf_spawn", new JSON_InfinitySpawn { x = Cell(cell).X, y = Cell(cell).Y, dir = (int)EUnitDirection.NegativeX });
                if (rest.Length > 0) Fields.Append(places, "inf_spawn_group", Fields.Fill(new JSON_InfinitySpawnGroup { interval = 1, spawn_max = 1, spawn_unit_num = 1 }, rest));
                break;
            // The default weight stands before the words of the line, so a weight given there is
            // set later and wins. The cell is only a filler.
            case ["comes", var name, .. var rest]: Fields.Append(places, "inf_deck", Foe(name, "0,0", ["weight=1", .. rest])); break;
            // The second word names the list, within the conditions for winning or losing, that
            // takes the new condition.
            case [("win" or "lose") and var outcome, var list, .. var rest]:
                Fields.Append(outcome == "win" ? places.w_cond! : places.l_cond!, list, Fields.Fill(new UnitMonitorCondition(), rest));
                break;
            default: world.Read(words); break;
        }
    }

    private JSON_MapEnemyUnit Foe(string name, string cell, string[] words)
    {
        // The defaults are set first, so a word such as search=3 replaces the 40.
        var foe = Place(new JSON_MapEnemyUnit { iname = name, side = (int)EUnitSide.Enemy, dir = (int)EUnitDirection.NegativeX, search = 40 }, name, cell, words);
        (foe.elem, foe.abils) = (world.ElementOf(foe.iname), world.Abilities(foe.iname));
        return foe;
    }

    // Words that the place has no use for describe the unit.
    private T Place<T>(T place, string name, string cell, string[] words) where T : JSON_MapPartyUnit
    {
        (place.name, (place.x, place.y)) = (name, Cell(cell));
        // TrySet does the work while it filters: words that fit are written to the place, and
        // those it refuses are left over. An elem word is always left for the unit, from whose
        // record Foe then takes the element.
        string[] own = [.. words.Where(word => word.StartsWith("elem=") || !Fields.TrySet(place, word))];
        // Writes a unit record when words are left over or the name is new. In a world that
        // battles share, neither may happen, since this would change it for the others.
        if (own.Length > 0 || !world.Knows(name)) world.Read(["unit", name, .. own]);
        return place;
    }

    public sealed record Line(int Number, string[] Words)
    {
        /// <summary>Whatever goes wrong names the line.</summary>
        public void Run(Action work)
        {
            try
            {
                work();
            }
            catch (Exception e)
            {
                // Keeps the first exception inside, so its stack still shows where the work
                // failed.
                throw new InvalidOperationException($"Line {Number}, \"{string.Join(' ', Words)}\": {e.Message}", e);
            }
        }
    }
}

using System.Text;
using System.Text.Json;
using Content.Tables;

namespace Content.World;

/// <summary>Who stands where when a quest's battle begins.</summary>
internal static class Placements
{
    private const int Away = 1, Towards = 3, Enemy = 1, Neutral = 2;

    // Further than any map is wide: whoever sees nobody sleeps through the battle.
    private const int Sight = 20;

    // In percent of the turns in which a foe could use one.
    private const int SkillRate = 60;

    [File("LocalMaps")]
    public static IEnumerable<(string Name, byte[] Bytes)> All()
    {
        var minds = Sheet.Read("Monsters").Rows.ToDictionary(static row => row["id"], static row => row["ai"]);
        foreach (var row in Sheet.Read("Placements").Rows)
        {
            var (quest, level) = (row["quest"], row.Int("level"));
            var party = row.List("party").Select(static (cell, i) => new { name = $"p{i + 1}", x = Cell(cell).X, y = Cell(cell).Y, dir = Away });
            var foes = row.List("foes").Select(static foe => foe.Split(':', '+')).Select(object (foe, i) => new
            {
                name = $"e{i + 1}", iname = "UN_V2_" + foe[0], side = Enemy, lv = level, x = Cell(foe[1]).X, y = Cell(foe[1]).Y, dir = Towards, ai = minds[foe[0]],
                exp = 5 * level, gold = 10 * level, gems = 10, abils = Abilities(foe[0], level), search = Sight,
                drop = Tables.World.DropsOf(foe[0]), wait_e = foe.Length > 2 ? int.Parse(foe[2]) : 0,
            });
            var enemy = foes.Concat(Laid(quest, "things").Select((thing, i) => Thing($"t{i + 1}", thing.Id, thing.Cell, level)));
            var tricks = Traps(quest);
            yield return (quest.ToLowerInvariant() + "_set.json", Encoding.UTF8.GetBytes(JsonSerializer.Serialize(new { party, enemy, tricks })));
        }
    }

    /// <summary>What a monster can do besides its plain attack; it gets better at it with its level, and can't at the first.</summary>
    public static object[] Abilities(string monster, int level) => level > 1 && Tables.World.AbilityOf(monster) is { } iname
        ? [new { iname, rank = 1 + (level / 5), skills = Tables.World.SkillsOf(monster).Select(static iname => new { iname, rate = SkillRate }) }]
        : [];

    public static IEnumerable<object> Traps(string quest) => Laid(quest, "traps").Select(static trap => new { id = "TR_" + trap.Id, gx = trap.Cell.X, gy = trap.Cell.Y });

    private static IEnumerable<(string Id, (int X, int Y) Cell)> Laid(string quest, string column) =>
        Tables.World.FieldOf(quest, column).Select(static word => word.Split(':')).Select(static word => (word[0], Cell(word[1])));

    // Chests and jewels go to whoever stops on them; crates are in the way until somebody breaks them.
    private static object Thing(string name, string id, (int X, int Y) cell, int level)
    {
        var (iname, x, y) = ("UN_V2_" + id, cell.X, cell.Y);
        return id switch
        {
            Tables.World.Chest => new { name, iname, side = Enemy, lv = level, x, y, dir = Towards, gold = 50 * level, drop = Tables.World.DropsOf(id), trg = Taken(EEventType.Treasure) },
            Tables.World.Gem => new { name, iname, side = Enemy, lv = level, x, y, dir = Towards, trg = Taken(EEventType.Gem) },
            _ => (object)new { name, iname, side = Neutral, lv = level, x, y, dir = Towards, break_obj = new { is_ui = 1 } },
        };

        static object Taken(EEventType type) => new { trg = (int)EEventTrigger.Stop, type = (int)type, cnt = 1 };
    }

    public static (int X, int Y) Cell(string text)
    {
        int[] numbers = Array.ConvertAll(text.Split(','), int.Parse);
        return (numbers[0], numbers[1]);
    }
}

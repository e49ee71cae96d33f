using System.Text;
using System.Text.Json;
using Content.Tables;

namespace Content.World;

/// <summary>Who stands where when a quest's battle begins.</summary>
internal static class Placements
{
    private const int Away = 1, Towards = 3, Enemy = 1;

    // Further than any map is wide: whoever sees nobody sleeps through the battle.
    private const int Sight = 20;

    [File("LocalMaps")]
    public static IEnumerable<(string Name, byte[] Bytes)> All()
    {
        var quests = Sheet.Read("Quests").Rows.ToDictionary(static row => row["iname"]);
        var minds = Sheet.Read("Monsters").Rows.ToDictionary(static row => row["id"], static row => row["ai"]);
        foreach (var row in Sheet.Read("Placements").Rows)
        {
            int level = quests[row["quest"]].Int("level");
            var party = row.List("party").Select(static (cell, i) => new { name = $"p{i + 1}", x = Cell(cell).X, y = Cell(cell).Y, dir = Away });
            var enemy = row.List("foes").Select(static foe => foe.Split(':')).Select((foe, i) => new
            {
                name = $"e{i + 1}", iname = "UN_V2_" + foe[0], side = Enemy, lv = level, x = Cell(foe[1]).X, y = Cell(foe[1]).Y, dir = Towards, ai = minds[foe[0]],
                exp = 5 * level, gold = 10 * level, gems = 10, abils = Abilities(foe[0], level), search = Sight,
                drop = Tables.World.DropsOf(foe[0]),
            });
            yield return (row["quest"].ToLowerInvariant() + "_set.json", Encoding.UTF8.GetBytes(JsonSerializer.Serialize(new { party, enemy })));
        }
    }

    /// <summary>What a monster can do besides its plain attack; it gets better at it with its level.</summary>
    private static object[] Abilities(string monster, int level) =>
        Tables.World.AbilityOf(monster) is { } iname ? [new { iname, rank = 1 + (level / 5) }] : [];

    private static (int X, int Y) Cell(string text)
    {
        int[] numbers = Array.ConvertAll(text.Split(','), int.Parse);
        return (numbers[0], numbers[1]);
    }
}

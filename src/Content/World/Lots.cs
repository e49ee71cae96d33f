using System.Text.Json;
using System.Text.Json.Nodes;
using Content.Tables;

namespace Content.World;

/// <summary>Foes whom the server draws: a symbol holds their place on the map, and beside it lie those who may come.</summary>
internal static class Lots
{
    public const string Anybody = "ANYBODY";

    public static object Symbol(string name, int level, int facing, (int X, int Y) cell) =>
        new { name, iname = "enemy_0", side = (int)EUnitSide.Enemy, lv = level, x = cell.X, y = cell.Y, dir = facing };

    /// <summary>None for a quest that draws nobody.</summary>
    public static JsonNode[]? Deck(string quest, int level)
    {
        if (Sheet.Read("Lots").Rows.Find(row => row["quest"] == quest) is not { } lots) return null;
        return [.. Foe.Of(lots).Select(foe => Candidate(foe, quest, level))];
    }

    /// <summary>The record of somebody who may be drawn, each as likely as the others.</summary>
    public static JsonNode Candidate(Foe foe, string quest, int level)
    {
        var record = JsonSerializer.SerializeToNode(foe.Place("", level, 0, Tables.World.DropsOf(quest)), Placements.WithoutNothing)!;
        record["weight"] = 1;
        return record;
    }
}

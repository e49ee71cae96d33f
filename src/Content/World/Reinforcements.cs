using System.Text.Json.Nodes;
using Content.Tables;

namespace Content.World;

/// <summary>Foes who keep coming for as long as a battle lasts.</summary>
internal static class Reinforcements
{
    private const int Group = 1;
    private const string Nobody = "NOBODY";

    /// <summary>Their parts of a map's file. Most quests have none.</summary>
    public static (IEnumerable<object>? Cells, object[]? Groups, IEnumerable<JsonNode>? Deck) Of(string quest, int facing, int level)
    {
        if (Sheet.Read("Reinforcements").Rows.Find(row => row["quest"] == quest) is not { } row) return default;
        var cells = row.List("cells").Select(Placements.Cell).Select(cell => new { x = cell.X, y = cell.Y, dir = facing, group = Group });
        object[] groups = [new { tag = Group, deck = Group, interval = row.Int("every"), spawn_max = row.Int("most"), spawn_unit_num = 1 }];
        var deck = row.List("foes").Select(foe => foe == Nobody ? new JsonObject { ["iname"] = "EMPTY", ["weight"] = 1 } : Lots.Candidate(Foe.Read(foe, row), quest, level));
        return (cells, groups, deck.Select(static record =>
        {
            record["tag"] = Group;
            return record;
        }));
    }
}

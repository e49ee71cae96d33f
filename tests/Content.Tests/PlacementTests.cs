/*
 * Loads the tables, then reads the two JSON files that a quest map names, one with the grid and
 * one with the people placed on it. Cells are compared by their index in the grid, so the same
 * number serves to find both doubles and bad ground.
 */
using System.Text.Json;
using VIDA;

namespace Content.Tests;

public sealed class PlacementTests : WorldTest
{
    /// <summary>
    /// Other properties of the set file are passed over.
    /// </summary>
    private static readonly string[] Sides = ["party", "enemy", "arena"];

    [Fact]
    public void Everybody_stands_on_firm_ground_of_their_own()
    {
        LoadTables();
        var places = GameManager.Instance.Quests.SelectMany(static quest => quest.map).ToArray();
        Assert.NotEmpty(places);
        foreach (var place in places)
        {
            var (map, people) = (Read(place.mapSceneName), Read(place.mapSetName));
            int width = map.GetProperty("w").GetInt32();
            var cells = map.GetProperty("grid").EnumerateArray().Select(static c => c.GetProperty("tile").GetString()).ToArray();
            // Row by row, as the grid is listed: with a width of 8, x 3 and y 2 give 2 * 8 + 3 =
            // 19.
            int[] taken = [.. people.EnumerateObject().Where(static side => Sides.Contains(side.Name)).SelectMany(static side => side.Value.EnumerateArray())
                .Select(one => one.GetProperty("y").GetInt32() * width + one.GetProperty("x").GetInt32())];
            Assert.True(taken.Length == taken.Distinct().Count(), $"{place.mapSetName}: two share a cell.");
            Assert.All(taken, at => Assert.True(cells[at] is not ("WALL" or "HOLE"), $"{place.mapSetName}: somebody stands in a {cells[at]}."));
        }
    }

    private static JsonElement Read(string name) =>
        JsonDocument.Parse(File.ReadAllText(Path.Combine(Paths.Data, "Resources", "LocalMaps", name + ".json"))).RootElement;
}

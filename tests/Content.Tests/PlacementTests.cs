using System.Text.Json;

namespace Content.Tests;

public class PlacementTests
{
    [Fact]
    public void Everybody_stands_on_firm_ground_of_their_own()
    {
        string folder = Path.Combine(Paths.Data, "Resources", "LocalMaps");
        string[] sets = Directory.GetFiles(folder, "*_set.json");
        Assert.NotEmpty(sets);
        foreach (string set in sets)
        {
            var map = JsonDocument.Parse(File.ReadAllText(set.Replace("_set", ""))).RootElement;
            var people = JsonDocument.Parse(File.ReadAllText(set)).RootElement;
            int width = map.GetProperty("w").GetInt32();
            var cells = map.GetProperty("grid").EnumerateArray().Select(static c => c.GetProperty("tile").GetString()).ToArray();
            int[] taken = [.. people.GetProperty("party").EnumerateArray().Concat(people.GetProperty("enemy").EnumerateArray())
                .Select(one => one.GetProperty("y").GetInt32() * width + one.GetProperty("x").GetInt32())];
            Assert.Equal(taken.Length, taken.Distinct().Count());
            Assert.All(taken, at => Assert.True(cells[at] is not ("WALL" or "HOLE"), $"{Path.GetFileName(set)}: somebody stands in a {cells[at]}."));
        }
    }
}

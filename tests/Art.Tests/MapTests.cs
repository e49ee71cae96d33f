using System.Text.Json;

namespace Art.Tests;

public class MapTests
{
    [Fact]
    public void Cells_lie_where_one_sees_them()
    {
        string[] maps = [.. Directory.GetFiles(Path.Combine(Paths.Data, "Resources/LocalMaps"), "*.json").Where(static file => !file.EndsWith("_set.json"))];
        Assert.True(maps.Length >= 15);
        foreach (string file in maps)
        {
            string name = Path.GetFileNameWithoutExtension(file);
            var plan = JsonDocument.Parse(File.ReadAllText(file)).RootElement;
            int width = plan.GetProperty("w").GetInt32(), depth = plan.GetProperty("h").GetInt32();
            var cells = plan.GetProperty("grid").EnumerateArray().ToArray();
            Assert.Equal(width * depth, cells.Length);

            var tops = Resources.Load<Mesh>($"Maps/{name}/tops")!;
            int seen = 0;
            foreach (int[] triangle in tops.GetTriangles().Chunk(3))
            {
                var middle = (tops.Vertices[triangle[0]] + tops.Vertices[triangle[1]] + tops.Vertices[triangle[2]]) / 3;
                var cell = cells[(int)middle.Z * width + (int)middle.X];
                Assert.True(MathF.Abs(middle.Y - cell.GetProperty("h").GetInt32() * 0.5f) < 0.01f, $"{name}: a tile floats at {middle}.");
                seen++;
            }
            Assert.Equal(cells.Count(static c => c.GetProperty("tile").GetString() != "HOLE") * 2, seen);
        }
    }
}

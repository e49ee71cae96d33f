/*
 * Writes the map files in three separate runs. Cells turns the plans of Grounds into JSON;
 * Pictures takes those and the plans of Views and writes meshes, weather and scattered things into
 * a folder for each, then the materials and small meshes they share; Behind paints a sky for each
 * weather. The runs are tied together by paths alone: the SKY line from Facts has to match the
 * names under which Behind writes its pictures.
 */
using System.Globalization;
using System.Text;
using Art.Maps;
using Engine;

namespace Art.Plans;

/// <summary>Writes each map twice from one plan: as the cells that the battle reckons with, and as what one sees.</summary>
internal static class MapMaker
{
    [Makes("LocalMaps", "Maps")]
    public static void Cells(Output to)
    {
        foreach (var plan in Grounds.All)
        {
            var cells = new StringBuilder($"{{\"w\":{plan.Width},\"h\":{plan.Depth},\"grid\":[");
            for (int z = 0; z < plan.Depth; z++)
            {
                for (int x = 0; x < plan.Width; x++)
                {
                    // What stands on a cell wins over its ground: a blocking thing makes it WALL
                    // whatever tile lies below.
                    string ground = Props.Blocks(plan.Prop(x, z)) ? "WALL" : Tiles.Of(plan, x, z).Ground;
                    // The grid is one flat list, row after row, so cell x, z is entry z * width +
                    // x. Only the very first cell goes without a comma; the first of each later
                    // row also starts a new line.
                    cells.Append(x + z == 0 ? "\n" : x == 0 ? ",\n" : ",")
                        .Append(CultureInfo.InvariantCulture, $"{{\"h\":{plan.Height(x, z)},\"tile\":\"{ground}\"}}");
                }
            }
            to.Write(plan.Name + ".json", cells.Append("]}\n").ToString());
        }
    }

    /// <summary>Flat tops, on which marks and shadows fall, the cliffs between them, and what stands there.</summary>
    [Makes("Maps", "Maps")]
    public static void Pictures(Output to)
    {
        // Plans are worked on side by side. That holds as long as each has a name of its own,
        // since the name is the folder written to.
        Grounds.All.Concat(Views.All).AsParallel().ForAll(plan =>
        {
            Draft[]? beside = plan.IsRound ? [.. Diorama.Sides.Select(static _ => new Draft())] : null;
            var (tops, cliffs, things) = Diorama.Make(plan, beside);
            to.Write(plan.Name + "/tops.mesh", MeshFile.Write(tops.ToMesh()));
            to.Write(plan.Name + "/cliffs.mesh", MeshFile.Write(cliffs.ToMesh()));
            to.Write(plan.Name + "/things.mesh", MeshFile.Write(things.ToMesh()));
            // For a plan that is not round, beside is null, so Zip pairs the sides with an empty
            // list and no side mesh is written.
            foreach (var (side, standing) in Diorama.Sides.Zip(beside ?? [])) to.Write($"{plan.Name}/{side}.mesh", MeshFile.Write(standing.ToMesh()));
            to.Write(plan.Name + "/weather.tsv", Facts(plan.Weather));
            to.Write(plan.Name + "/scatter.tsv", string.Concat(Diorama.Scatter(plan).Select(static one =>
                string.Create(CultureInfo.InvariantCulture, $"{one.Thing}\t{one.At.X:0.##}\t{one.At.Y:0.##}\t{one.At.Z:0.##}\t{one.Turn:0}\t{one.Size:0.##}\t{one.Color:x6}\n"))));
        });
        to.Write("tuft.mesh", MeshFile.Write(Props.Tuft().ToMesh()));
        to.Write("pebble.mesh", MeshFile.Write(Props.Small().ToMesh()));
        to.Write("puff.mesh", MeshFile.Write(Props.Puff().CloseOutline().ToMesh()));
        using var patterns = TilePaint.Make();
        to.Picture("patterns", patterns);
        var tiles = new Material(Shader.Find(Shader.Names.Map)!);
        // Stretched over 1 / Count of the width, a tile shows a single pattern of the picture
        // instead of the whole row.
        tiles.SetTextureScale("_MainTex", new(1f / TilePaint.Count, 1), default);
        to.Write("tiles.material", MaterialFile.Write(tiles, ("_MainTex", "Maps/patterns")));
        to.Write("things.material", MaterialFile.Write(new Material(Shader.Find(Shader.Names.Map)!)));
    }

    [Makes("Skies", "Maps")]
    public static void Behind(Output to)
    {
        // Weathers are gathered from Grounds alone, and Distinct keeps a sky shared by several
        // maps from being painted again.
        foreach (var weather in Grounds.All.Select(static g => g.Weather).Distinct())
        {
            using var sky = Skies.Draw(weather);
            to.Picture(weather.Sky, sky);
            to.Write(weather.Sky + ".material", MaterialFile.Write(new Material(Shader.Find(Shader.Names.Sky)!), ("_MainTex", "Skies/" + weather.Sky)));
        }
        using var corners = Skies.Corners();
        to.Picture("corners", corners);
        var sheet = new Mesh { Vertices = [new(-.5f, -.5f, 0), new(.5f, -.5f, 0), new(-.5f, .5f, 0), new(.5f, .5f, 0)], Uv = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)] };
        // Both triangles share the edge from 1 to 2 and wind the same way, clockwise with x to the
        // right and y up, so they face the same side.
        sheet.SetTriangles([0, 2, 1, 1, 2, 3]);
        to.Write("sheet.mesh", MeshFile.Write(sheet));
    }

    private static string Facts(Weather w) => string.Create(CultureInfo.InvariantCulture,
        $"SKY\tSkies/{w.Sky}\nSUN\t{w.Sun:x6}\nAROUND\t{w.Around:x6}\nSKY_HIGH\t{w.SkyHigh:x6}\nSKY_LOW\t{w.SkyLow:x6}\nFOG\t{w.Fog:x6}\nFOG_FROM\t{w.FogFrom}\nFOG_TO\t{w.FogTo}\n");
}

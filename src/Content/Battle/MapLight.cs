using System.Globalization;

namespace Content.Battle;

/// <summary>What the sun, lamps and trees of a map do to the light on figures and on the ground.</summary>
internal static class MapLight
{
    /// <summary>Higher than this nobody stands.</summary>
    private const int Height = 4;
    private const float LampLight = 1.6f;

    /// <summary>Figures get the colours of the same sky as the ground. Beside a lamp they are warmer, the more the darker the day, and under trees a little cooler.</summary>
    public static void Shine(GameObject map, GameObject light, string name, Color sun)
    {
        var day = Lamp("Sun", sun);
        (day.Kind, day.Intensity) = (LightKind.Directional, 1);
        float dark = 1 - (sun.R + sun.G + sun.B) / 3;
        foreach (string[] line in Lines(name).Skip(1))
        {
            if (line[0] == "tree")
            {
                var shade = new GameObject("Shade").Add<ColorBlendVolume>();
                shade.Transform.SetParent(map.Transform, keepWorld: false);
                (shade.Transform.LocalPosition, shade.Transform.LocalScale) = (new(Number(1), Number(2) + 0.5f, Number(3)), Vector3.One);
                shade.Color = Color.FromRgb(0xd0dae8);
            }
            else
            {
                var lamp = Lamp("Lamp", Color.FromRgb(uint.Parse(line[4], NumberStyles.HexNumber, CultureInfo.InvariantCulture)));
                (lamp.Transform.LocalPosition, lamp.Range, lamp.Intensity) = (new(Number(1), Number(2), Number(3)), Number(5), LampLight * dark);
            }

            float Number(int column) => float.Parse(line[column], CultureInfo.InvariantCulture);
        }

        // One probe far above for all that lies around, and one for each cell and metre.
        Volume("Sky", new(0, Maps.EverywhereSize / 4, 0), new(Maps.EverywhereSize), Vector3.One);
        var floor = CellsOf(name);
        var cells = new Vector3(floor.X, Height, floor.Y);
        Volume("Cells", cells / 2 - new Vector3(0, 0.5f, 0), cells, cells);

        Light Lamp(string called, Color color)
        {
            var lamp = new GameObject(called).Add<Light>();
            lamp.Transform.SetParent(light.Transform, keepWorld: false);
            lamp.Color = color;
            return lamp;
        }

        void Volume(string called, Vector3 middle, Vector3 size, Vector3 probes)
        {
            var volume = new GameObject(called).Add<StaticLightVolume>();
            volume.Transform.SetParent(map.Transform, keepWorld: false);
            (volume.Transform.LocalPosition, volume.Transform.LocalScale) = (middle, size);
            (volume.XSize, volume.YSize, volume.ZSize) = ((int)probes.X, (int)probes.Y, (int)probes.Z);
            (volume.AmbientLitToDirectLit, volume.AmbientLitToIndirectLit) = (0, 1); // the sky's colours are those that figures take
            volume.Bake();
        }
    }

    /// <summary>After sunset the ground is bright only around lamps. The picture of that has a cell of edge on each side.</summary>
    public static void Fall(GameObject ground, string name)
    {
        if (!File.Exists(PathOf(name, ".png"))) return;
        var tops = ground.Transform.Find("tops")!;
        tops.Get<MeshFilter>()!.Mesh = Ref.To<Mesh>("Lights/" + name);
        var (layout, cells) = (tops.GameObject.Add<LightmapLayout>(), CellsOf(name));
        (layout.Tex, layout.Position) = (Ref.To<Texture2D>("Lights/" + name), new(cells / (cells + new Vector2(2)), 1 / (cells.X + 2), 1 / (cells.Y + 2)));
    }

    /// <summary>The tops of cells again, whose second places run once over the whole map.</summary>
    [File("Lights")]
    private static IEnumerable<(string Name, byte[] Mesh)> LitTops()
    {
        foreach (string picture in Directory.EnumerateFiles(PathOf("", ""), "*.png").Order(StringComparer.Ordinal))
        {
            string name = Path.GetFileNameWithoutExtension(picture);
            var (mesh, cells) = (MeshFile.Read(File.ReadAllBytes(Path.Combine(Paths.Data, "Resources", "Maps", name, "tops.mesh"))), CellsOf(name));
            mesh.Uv2 = [.. mesh.Vertices.Select(corner => new Vector2(corner.X, corner.Z) / cells)];
            yield return (name + ".mesh", MeshFile.Write(mesh));
        }
    }

    private static string PathOf(string name, string kind) => Path.Combine(Paths.Data, "Resources", "Lights", name + kind);

    private static IEnumerable<string[]> Lines(string name) => File.ReadLines(PathOf(name, ".tsv")).Select(static line => line.Split('\t'));

    private static Vector2 CellsOf(string name) => Lines(name).First() is [_, var wide, var deep]
        ? new(int.Parse(wide, CultureInfo.InvariantCulture), int.Parse(deep, CultureInfo.InvariantCulture)) : default;
}

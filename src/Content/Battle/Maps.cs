using System.Globalization;
using Content.World;

namespace Content.Battle;

/// <summary>Each ground as a battle map: with its sky behind it, its light and its fog.</summary>
internal static class Maps
{
    internal const float EverywhereSize = 1000;

    /// <summary>So many degrees to both sides an edge is in the way.</summary>
    private const float Over = 62;

    [Scene("")]
    private static IEnumerable<(string Name, GameObject Scene)> All() => Grounds.All().Select(static ground => (ground.Name, Map(ground.Name, ground.Tree)));

    internal static GameObject Map(string name, GameObject ground)
    {
        var facts = File.ReadLines(Path.Combine(Paths.Data, "Resources", "Maps", name, "weather.tsv"))
            .Select(static line => line.Split('\t')).ToDictionary(static parts => parts[0], static parts => parts[1]);
        var map = new GameObject(name);
        var settings = map.Add<TacticsSceneSettings>();
        (settings.BackgroundImage, settings.ScreenFilter) = (Ref.To<Texture2D>(facts["SKY"]), Ref.To<Texture2D>("Skies/corners"));
        ground.Name = "ground";
        ground.Transform.SetParent(map.Transform, keepWorld: false);

        var light = new GameObject("light");
        light.Transform.SetParent(map.Transform, keepWorld: false);
        var around = new GameObject("Ambient Light").Add<AmbientLightSettings>();
        around.Transform.SetParent(light.Transform, keepWorld: false);
        around.Transform.LocalScale = new(EverywhereSize);
        (around.AmbientLightColor, around.FogColor) = (ColorOf("AROUND"), ColorOf("FOG"));
        (around.FogStartDistance, around.FogEndDistance) = (Number("FOG_FROM"), Number("FOG_TO"));

        MapLight.Shine(map, light, name, ColorOf("SUN"));
        MapLight.Fall(ground, name);
        LookAround(map, ground);
        Scatter(map, name);
        return map;

        Color ColorOf(string fact) => Color.FromRgb(uint.Parse(facts[fact], NumberStyles.HexNumber, CultureInfo.InvariantCulture));
        float Number(string fact) => float.Parse(facts[fact], CultureInfo.InvariantCulture);
    }

    // Where the edges are apart, the camera goes all the way round, and the edge that it looks over is left out.
    private static void LookAround(GameObject map, GameObject ground)
    {
        if (ground.Transform.Find(Grounds.Sides[0]) is null) return;
        var camera = map.Add<TacticsSceneCamera>();
        camera.CreateAllRange();
        camera.isAllRange = true;
        camera.allRange!.groups = [.. Grounds.Sides.Zip([180f, 90f, 270f], (side, behind) => new TacticsSceneCamera.AllRange.Group
        {
            name = side, min = behind - Over, max = behind + Over, prange = 4, gobjs = [ground.Transform.Find(side)!.GameObject],
        })];
    }

    // Grass and pebbles are many: each kind is drawn at once.
    private static void Scatter(GameObject map, string name)
    {
        var (grass, stones) = (new GameObject("grass").Add<BatchGroup>(), new GameObject("pebbles"));
        foreach (var top in new[] { grass.GameObject, stones }) top.Transform.SetParent(map.Transform, keepWorld: false);
        foreach (string[] line in File.ReadLines(Path.Combine(Paths.Data, "Resources", "Maps", name, "scatter.tsv")).Select(static line => line.Split('\t')))
        {
            var (one, isPlant) = (new GameObject(line[0]), line[0] == "tuft");
            one.Transform.SetParent(isPlant ? grass.Transform : stones.Transform, keepWorld: false);
            (one.Transform.LocalPosition, one.Transform.LocalEulerAngles, one.Transform.LocalScale) = (new(Number(1), Number(2), Number(3)), new(0, Number(4), 0), new(Number(5)));
            var (mesh, material) = (Ref.To<Mesh>("Maps/" + line[0]), Ref.To<Material>("Maps/things"));
            if (isPlant)
            {
                var plant = one.Add<Foliage>();
                var color = Color.FromRgb(uint.Parse(line[6], NumberStyles.HexNumber, CultureInfo.InvariantCulture));
                plant.Mesh = mesh;
                plant.Material = material;
                plant.BottomColor = (color * 0.78f) with { A = 1 };
                plant.TopColor = Color.Lerp(color, Color.White, 0.25f);
            }
            else
            {
                one.Add<MeshFilter>().Mesh = mesh;
                one.Add<MeshRenderer>().SharedMaterial = material;
                one.Add<StaticBatchGroup>();
            }

            float Number(int column) => float.Parse(line[column], CultureInfo.InvariantCulture);
        }
    }
}

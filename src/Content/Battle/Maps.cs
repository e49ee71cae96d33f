using System.Globalization;
using Content.World;

namespace Content.Battle;

/// <summary>Each ground as a battle map: with its sky behind it, its light and its fog.</summary>
internal static class Maps
{
    private const float EverywhereSize = 1000;

    [Scene("")]
    private static IEnumerable<(string Name, GameObject Scene)> All() => Grounds.All().Select(static ground => (ground.Name, Map(ground.Name, ground.Tree)));

    internal static GameObject Map(string name, GameObject ground)
    {
        var facts = File.ReadLines(Path.Combine(Paths.Data, "Resources", "Maps", name, "weather.tsv"))
            .Select(static line => line.Split('\t')).ToDictionary(static parts => parts[0], static parts => parts[1]);
        var map = new GameObject(name);
        map.Add<TacticsSceneSettings>().BackgroundImage = Ref.To<Texture2D>(facts["SKY"]);
        ground.Name = "ground";
        ground.Transform.SetParent(map.Transform, keepWorld: false);

        var light = new GameObject("light");
        light.Transform.SetParent(map.Transform, keepWorld: false);
        var around = new GameObject("Ambient Light").Add<AmbientLightSettings>();
        around.Transform.SetParent(light.Transform, keepWorld: false);
        around.Transform.LocalScale = new(EverywhereSize);
        (around.AmbientLightColor, around.FogColor) = (ColorOf("AROUND"), ColorOf("FOG"));
        (around.FogStartDistance, around.FogEndDistance) = (Number("FOG_FROM"), Number("FOG_TO"));

        // Figures get the colours of the same sky as the ground. Lights are taken out once the map is there, but this is none.
        var sun = new GameObject("Sun").Add<StaticLightVolume>();
        sun.Transform.SetParent(map.Transform, keepWorld: false);
        sun.Transform.LocalScale = new(EverywhereSize);
        (sun.XSize, sun.YSize, sun.ZSize) = (1, 1, 1);
        sun.mVoxel = [new() { DirectLightColor = ColorOf("SUN"), IndirectLightColor = ColorOf("AROUND") }];
        return map;

        Color ColorOf(string fact) => Color.FromRgb(uint.Parse(facts[fact], NumberStyles.HexNumber, CultureInfo.InvariantCulture));
        float Number(string fact) => float.Parse(facts[fact], CultureInfo.InvariantCulture);
    }
}

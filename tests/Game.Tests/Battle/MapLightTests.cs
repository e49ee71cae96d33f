namespace VIDA.Tests;

public class MapLightTests : GameTest
{
    [Fact]
    public void Probes_know_the_lamp_beside_them_and_the_shade_over_them()
    {
        var map = new GameObject("Map");
        var lamp = Part<Light>(map, new(0.5f, 0.8f, 0.5f), Vector3.One);
        (lamp.Color, lamp.Range) = (new(1, 0, 0), 3);
        var sun = Part<Light>(map, default, Vector3.One);
        (sun.Kind, sun.Color) = (LightKind.Directional, Color.White);
        var shade = Part<ColorBlendVolume>(map, new(7.5f, 0.5f, 0.5f), Vector3.One);
        (shade.Color, shade.Radius) = (new Color(0.5f, 0.5f, 0.5f), 0.1f);
        var volume = Part<StaticLightVolume>(map, new(4, 1.5f, 0.5f), new(8, 4, 1));
        (volume.XSize, volume.YSize, volume.ZSize) = (8, 4, 1);
        volume.Bake();

        var (beside, away, shaded) = (At(1.5f), At(5.5f), At(7.5f));
        Assert.True(beside.Indirect.R > 0.4f && beside.Indirect.G == 0);
        Assert.Equal((1, 0), (away.Direct.R, away.Indirect.R));
        Assert.Equal(0.5f, shaded.Direct.G, 0.01f);

        (Color Direct, Color Indirect) At(float x)
        {
            volume.CalcLightColor(new(x, 0, 0.5f), out var direct, out var indirect);
            return (direct, indirect);
        }
    }

    private static T Part<T>(GameObject map, Vector3 place, Vector3 size) where T : Component
    {
        var part = new GameObject(typeof(T).Name).Add<T>();
        part.Transform.SetParent(map.Transform);
        (part.Transform.Position, part.Transform.LocalScale) = (place, size);
        return part;
    }
}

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
        Part<LightMultipler>(map, new(6.5f, 0, 0.5f), Vector3.One);
        var volume = Part<StaticLightVolume>(map, new(4, 1.5f, 0.5f), new(8, 4, 1));
        (volume.XSize, volume.YSize, volume.ZSize) = (8, 4, 1);
        volume.Bake();

        var (beside, away, shaded) = (At(1.5f), At(5.5f), At(7.5f));
        Assert.True(beside.Indirect.R > 0.4f && beside.Indirect.G == 0);
        Assert.Equal((1, 0), (away.Direct.R, away.Indirect.R));
        Assert.Equal(0.5f, shaded.Direct.G, 0.01f);
        Assert.Equal(0, At(6.5f).Direct.G);

        (Color Direct, Color Indirect) At(float x)
        {
            volume.CalcLightColor(new(x, 0, 0.5f), out var direct, out var indirect);
            return (direct, indirect);
        }
    }

    [Theory]
    [InlineData(2, 2, 1, 0.875f)] // half way, a quarter of it counts
    [InlineData(2, 2, 2, 1)]
    [InlineData(2, 0, 5, 0.5f)]
    [InlineData(0, 2, 0, 1)]
    public void A_multipler_fades_out_towards_its_radius(float radius, float exponent, float distance, float expected)
    {
        var multipler = Part<LightMultipler>(new GameObject("Map"), new(3, 0, 0), Vector3.One);
        (multipler.Radius, multipler.Exponent, multipler.Multipler) = (radius, exponent, new(0.5f));
        multipler.Cache();
        multipler.Transform.Position = default; // where it stood then is what counts
        Assert.Equal(new(expected), multipler.CalcMultiplerAtPoint(new(3, distance, 0), Vector3.UnitY));
        Assert.False(multipler.Enabled);
    }

    private static T Part<T>(GameObject map, Vector3 place, Vector3 size) where T : Component
    {
        var part = new GameObject(typeof(T).Name).Add<T>();
        part.Transform.SetParent(map.Transform);
        (part.Transform.Position, part.Transform.LocalScale) = (place, size);
        return part;
    }
}

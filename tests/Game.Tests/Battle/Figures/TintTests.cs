namespace VIDA.Tests.Battle.Figures;

public class TintTests : FigureTest
{
    [Fact]
    public void After_a_battle_nobody_is_shaded_or_tinted()
    {
        Light(new(1000), Color.White);
        Light(new(8), new(0.5f, 0.5f, 0.5f)); // beneath trees
        var figure = Figure(new(1, 0, 1));
        var material = new Material(Shader.Find(Shader.Names.Figure)!);
        figure.CharacterMaterials.Add(material);
        figure.SetMonochrome(true);
        figure.ColorMod = Color.Black;
        figure.FadeBlendColor(Color.Black, 100);
        Step(0.1f);
        Assert.Equal((true, true, true, true), Tints());
        figure.ClearTints();
        Step(0.1f);
        Assert.Equal((false, false, false, false), Tints());

        (bool Shaded, bool Grey, bool Darkened, bool Blended) Tints() => (material.Values.GetColor("_directLitColor").R < 0.9f,
            material.HasKeyword("MONOCHROME_ON"), material.HasKeyword("USE_COLORMOD"), material.HasKeyword("COLORBLEND_ON"));

        static void Light(Vector3 size, Color color)
        {
            var volume = new GameObject("Light").Add<StaticLightVolume>();
            (volume.GameObject.Active, volume.Transform.LocalScale) = (false, size);
            (volume.XSize, volume.YSize, volume.ZSize) = (1, 1, 1);
            volume.mVoxel = [new() { DirectLightColor = color, IndirectLightColor = color }];
            volume.GameObject.Active = true;
        }
    }
}

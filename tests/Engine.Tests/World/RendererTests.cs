/*
 * Tests that reading a renderer's Material replaces the shared material by a copy of its own, made
 * once and kept, and that destroying this copy leaves the renderer without a material.
 */
namespace Engine.Tests;

public class RendererTests : EngineTest
{
    [Fact]
    public void Reading_the_material_gives_each_object_its_own()
    {
        var shared = new Material(Shader.Define("Test")) { Name = "Skin" };
        var template = new GameObject("Unit").Add<MeshRenderer>();
        template.SharedMaterial = shared;
        var unit = Objects.Copy(template);

        unit.Material!.SetColor("_fadeColor", Color.Red);

        Assert.Equal("Skin (Instance)", unit.Material.Name);
        Assert.Same(unit.Material, unit.Material);
        Assert.Same(unit.Material, unit.SharedMaterial);
        Assert.Same(shared, template.SharedMaterial);
        Assert.False(shared.Has("_fadeColor"));

        // unit has its own copy by now; twin must still get another, or its blue would show on
        // unit.
        var twin = Objects.Copy(unit);
        twin.Material!.SetColor("_fadeColor", Color.Blue);
        Assert.Equal(Color.Red, unit.Material.GetColor("_fadeColor"));
    }

    [Fact]
    public void Destroyed_copies_count_as_absent_and_may_be_destroyed_again()
    {
        var renderer = new GameObject("Unit").Add<MeshRenderer>();
        renderer.SharedMaterial = new(Shader.Define("Test"));
        var own = renderer.Material!;
        Objects.DestroyNow(own);
        Objects.DestroyNow(own);
        // Reading again must not make a new copy in place of the destroyed one.
        Assert.True(renderer.Material == null);
        Assert.Empty(Errors);
    }
}

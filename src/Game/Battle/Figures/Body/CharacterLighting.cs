namespace VIDA;

/// <summary>Lets the light of the map fall on a model that is no unit.</summary>
public class CharacterLighting : Component
{
    protected override void Start() => UpdateLighting();

    protected override void Update() => UpdateLighting();

    private void UpdateLighting() =>
        CharacterColors.Light([.. this.AllInChildren<Renderer>().Select(static renderer => renderer.Material).OfType<Material>()], Transform.Position, true);
}

/// <summary>For a camera that films characters alone: writes depth as alpha, and passes the picture through a material.</summary>
public class CharacterRenderEffect : Component, ICameraHooks, IImageFilter
{
    public Material? RenderMaterial;

    public void BeforeRender() => WriteDepth(true);

    public void AfterRender() => WriteDepth(false);

    public void Filter(RenderTexture source, RenderTexture? target)
    {
        if (RenderMaterial) Graphics.Blit(source, target, RenderMaterial);
    }

    private static void WriteDepth(bool on)
    {
        Shader.SetGlobalKeyword("ALPHA_EMISSIVE", !on);
        Shader.SetGlobalKeyword("ALPHA_DEPTH", on);
    }
}

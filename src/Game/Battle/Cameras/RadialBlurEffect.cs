namespace VIDA;

/// <summary>Blurs the camera's picture away from a point.</summary>
public class RadialBlurEffect : Component, IImageFilter
{
    public Material? BlurMaterial;
    public float Strength;

    /// <summary>From 0 to 1 across the picture.</summary>
    public Vector2 Focus = new(0.5f);

    public void Filter(RenderTexture source, RenderTexture? target) => Filter((Texture)source, target);

    /// <summary>The same for a picture that no camera has made.</summary>
    public void Filter(Texture source, RenderTexture? target)
    {
        bool blurs = BlurMaterial && Strength > 0;
        if (blurs)
        {
            BlurMaterial!.SetVector("_focus", new(Focus, 0, 0));
            BlurMaterial.SetFloat("_strength", Strength);
        }
        Graphics.Blit(source, target, blurs ? BlurMaterial : null);
    }
}

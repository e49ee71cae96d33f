namespace VIDA;

/// <summary>Where on the map's pictures of light its renderer finds its own part.</summary>
public class LightmapLayout : Component
{
    public int Index;

    /// <summary>Scale and offset.</summary>
    public Vector4 Position;

    /// <summary>A picture of its own in place of the map's.</summary>
    public Texture2D? Tex;

    private MaterialValues? mMaterialProperty;

    public Vector4 lightmapTilingOffset => Position;
    public int lightmapIndex => Index;

    public void ApplyLayout()
    {
        if (this.Get<Renderer>() is { } renderer) (renderer.LightmapIndex, renderer.LightmapScaleOffset) = (Index, Position);
        UpdateMaterialBlock();
    }

    public void UpdateMaterialBlock()
    {
        if (Tex)
        {
            mMaterialProperty ??= new();
            mMaterialProperty.SetTexture("_Lightmap", Tex);
            mMaterialProperty.SetVector("_Lightmap_ST", Position);
        }
        else
        {
            mMaterialProperty = null;
        }
        if (this.Get<Renderer>() is { } renderer) renderer.Values = mMaterialProperty;
    }

    protected override void Awake() => ApplyLayout();

    protected override void OnEnable() => UpdateMaterialBlock();

    protected override void OnDisable()
    {
        if (GameObject.ActiveInHierarchy && this.Get<Renderer>() is { } renderer) renderer.Values = null;
    }
}

/*
 * Keeps a small texture with one pixel for each cell, which the material of the object's
 * MeshRenderer reads as _indexTex. UpdateGrid fills it, and has it made anew when the size
 * changes. Show and Hide set the opacity to aim for; Update moves towards it and switches the
 * object off once it has faded out.
 */
namespace VIDA;

/// <summary>Lays one colour over each cell of a battle map.</summary>
public partial class GridLayer : Component
{
    private const float FadeSpeed = 2;
    private const string DefaultMaterial = "BG/GridMaterial";

    public int LayerID;

    private int mXSize, mYSize;
    private Texture2D? mTex;
    private float mDesiredOpacity;
    private float mCurrentOpacity;

    private Material Look => this.Get<MeshRenderer>()!.Material!;

    public void UpdateGrid(GridMap<Color32> grid)
    {
        if ((grid.w, grid.h) != (mXSize, mYSize)) Resize(grid.w, grid.h);
        for (int y = 0; y < grid.h; y++)
            for (int x = 0; x < grid.w; x++) mTex![x + 1, y + 1] = grid.get(x, y);
        mTex!.Apply();
    }

    public void Show()
    {
        // Ignored while shown or fading in; during a fade-out it starts again from 0.
        if (mDesiredOpacity >= 1) return;
        (mDesiredOpacity, mCurrentOpacity) = (1, 0);
        GameObject.SetActive(true);
    }

    public void Hide() => mDesiredOpacity = 0;

    public void ChangeMaterial(string? mat_path)
    {
        // An empty path, or a material that can't be loaded, leaves the present one in place.
        if (!string.IsNullOrEmpty(mat_path) && Resources.Load<Material>(mat_path) is { } material && this.Get<MeshRenderer>() is { } renderer)
            renderer.Material = material;
    }

    public void SetMask(bool enable) => Look.Keywords = [enable ? "WITH_MASK" : "WITHOUT_MASK"];

    protected override void Awake() => ChangeMaterial(DefaultMaterial);

    protected override void Update()
    {
        // At 2 a second, a full fade takes half a second.
        float step = FadeSpeed * Clock.Delta;
        mCurrentOpacity = Math.Clamp(mCurrentOpacity + (mDesiredOpacity < mCurrentOpacity ? -step : step), 0, 1);
        Look.SetFloat("_opacity", mCurrentOpacity);
        if (mCurrentOpacity <= 0 && mDesiredOpacity <= 0) GameObject.SetActive(false);
    }

    protected override void OnDestroy() => Objects.DestroyNow(mTex);

    // One pixel a cell, with an empty one around them all.
    private void Resize(int width, int height)
    {
        (mXSize, mYSize) = (width, height);
        Objects.DestroyNow(mTex);
        // A map 20 cells wide needs 22 pixels with its border and gets 32.
        mTex = new((int)BitOperations.RoundUpToPowerOf2((uint)width + 2), (int)BitOperations.RoundUpToPowerOf2((uint)height + 2)) { Clamp = true, Smooth = false };
        var texel = new Vector2(1f / mTex.Width, 1f / mTex.Height);
        Look.SetTexture("_indexTex", mTex);
        // Scale and offset are both one pixel, so with 32 pixels an x of 0 lands on 1/32, just
        // past the border.
        Look.SetTextureScale("_indexTex", texel, texel);
    }
}

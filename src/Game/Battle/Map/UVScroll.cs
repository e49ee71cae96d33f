namespace VIDA;

/// <summary>Lets the texture of the renderer beside it run.</summary>
public class UVScroll : Component
{
    /// <summary>Whole textures a second.</summary>
    public Vector2 Speed;

    /// <summary>Where it begins again, for each axis; 0 means never.</summary>
    public Vector2 Limit;

    private Vector2 mOffset;

    protected override void Update()
    {
        mOffset += Speed * Clock.Delta;
        mOffset = new(Wrap(mOffset.X, Limit.X), Wrap(mOffset.Y, Limit.Y));
        if (this.Get<Renderer>()?.Material is { } material) material.MainTextureOffset = mOffset;
    }

    private static float Wrap(float offset, float limit) => limit != 0 && Math.Abs(offset) >= limit ? offset % limit : offset;
}

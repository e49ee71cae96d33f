namespace VIDA;

/// <summary>Tints the light of a part of the map, fully inside and fading out around it.</summary>
public class ColorBlendVolume : Component
{
    public static readonly List<ColorBlendVolume> Volumes = [];

    public Color32 Color;
    public float Radius = 1.5f;

    private Bounds mBoundsInner;

    /// <summary>The part with what fades around it.</summary>
    public Bounds Bounds { get; private set; }

    /// <summary>Where several overlap, the first counts.</summary>
    /// <param name="among">Those of a map that isn't shown yet.</param>
    public static ColorBlendVolume? FindVolume(Vector3 position, IReadOnlyList<ColorBlendVolume>? among = null) =>
        (among ?? Volumes).FirstOrDefault(volume => volume.Bounds.Contains(position));

    public void UpdateBounds()
    {
        mBoundsInner = AmbientLightSettings.BoxOf(this);
        Bounds = mBoundsInner with { Size = mBoundsInner.Size + new Vector3(2 * Radius) };
    }

    /// <summary>The tint, with how much of it counts as alpha.</summary>
    public Color32 CalcBlendColor32(Vector3 position)
    {
        var beyond = Vector3.Max(Vector3.Abs(position - Bounds.Center) - mBoundsInner.Size / 2, Vector3.Zero) / Radius;
        float away = Math.Clamp(Math.Max(beyond.X, Math.Max(beyond.Y, beyond.Z)), 0, 1);
        return Color with { A = (byte)((1 - away) * 255) };
    }

    protected override void OnEnable()
    {
        UpdateBounds();
        Volumes.Add(this);
    }

    protected override void OnDisable() => Volumes.Remove(this);
}

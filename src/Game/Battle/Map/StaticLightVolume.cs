namespace VIDA;

/// <summary>Knows how light falls in a part of the map: a box of probes, as large as its object's scale.</summary>
public class StaticLightVolume : Component
{
    public static readonly List<StaticLightVolume> Volumes = [];

    /// <summary>How much of each light goes into the light that falls from one side, and into the light from all around.</summary>
    public float AmbientLitToDirectLit = 0.2f;
    public float AmbientLitToIndirectLit = 0.1f;
    public float PointLitToDirectLit = 0.1f;
    public float PointLitToIndirectLit = 1;
    public float DirectLightingScale = 1;
    public float IndirectLightingScale = 1;
    public int XSize = 5, YSize = 5, ZSize = 5;

    /// <summary>Row by row, layer by layer.</summary>
    public LightProbe[] mVoxel = [];

    public Bounds Bounds { get; private set; }

    [Serializable]
    public struct LightProbe
    {
        public Color32 DirectLightColor;
        public Color32 IndirectLightColor;
    }

    /// <summary>The part that a place lies in, if any; where several overlap, the latest.</summary>
    public static StaticLightVolume? FindVolume(Vector3 position) => Volumes.FindLast(volume => volume.Bounds.Contains(position));

    public Bounds CalcBounds() => AmbientLightSettings.BoxOf(this);

    /// <summary>Where a probe stands.</summary>
    public Vector3 CalcCenter(int x, int y, int z) => Bounds.Min + (new Vector3(x, y, z) + new Vector3(0.5f)) / new Vector3(XSize, YSize, ZSize) * Bounds.Size;

    /// <summary>The light between the eight nearest probes.</summary>
    public void CalcLightColor(Vector3 position, out Color direct, out Color indirect)
    {
        position = Vector3.Clamp(position, Bounds.Min, Bounds.Max) - Bounds.Min - new Vector3(0.5f);
        var (x0, x1, fx) = Between(position.X, Bounds.Size.X, XSize);
        var (y0, y1, fy) = Between(position.Y, Bounds.Size.Y, YSize);
        var (z0, z1, fz) = Between(position.Z, Bounds.Size.Z, ZSize);
        direct = Blend(static probe => probe.DirectLightColor);
        indirect = Blend(static probe => probe.IndirectLightColor);

        Color Blend(Func<LightProbe, Color> of)
        {
            return Color.Lerp(Layer(z0), Layer(z1), fz);

            Color Layer(int z) => Color.Lerp(Row(y0, z), Row(y1, z), fy);
            Color Row(int y, int z) => Color.Lerp(At(x0, y, z), At(x1, y, z), fx);
            Color At(int x, int y, int z) => of(mVoxel[x + XSize * (y + YSize * z)]);
        }
    }

    /// <summary>Measures the light of its map at each probe. Authors do that, long before any part of the map is enabled.</summary>
    public void Bake()
    {
        Bounds = CalcBounds();
        var map = Transform;
        while (map.Parent is { } parent) map = parent;
        var lights = map.AllInChildren<Light>(inactive: true);
        var airs = map.AllInChildren<AmbientLightSettings>(inactive: true);
        var tints = map.AllInChildren<ColorBlendVolume>(inactive: true);
        var multiplers = map.AllInChildren<LightMultipler>(inactive: true);
        var sun = Vector3.Zero;
        foreach (var light in lights)
            if (light.Kind == LightKind.Directional) sun += Rgb(light.Color) * light.Intensity;
        sun *= DirectLightingScale;
        foreach (var volume in tints) volume.UpdateBounds();
        foreach (var multipler in multiplers) multipler.Cache();
        mVoxel = new LightProbe[XSize * YSize * ZSize];
        for (int i = 0; i < mVoxel.Length; i++)
        {
            var place = CalcCenter(i % XSize, i / XSize % YSize, i / XSize / YSize);
            var around = Rgb(AmbientLightSettings.State.Of(AmbientLightSettings.FindVolume(place, airs)).AmbientLightColor);
            var (direct, indirect) = (sun + around * AmbientLitToDirectLit, Vector3.Zero);
            foreach (var light in lights)
            {
                if (light.Kind != LightKind.Point) continue;
                var shine = Rgb(light.Color) * (Math.Clamp(1 - Vector3.Distance(place, light.Transform.Position) / light.Range, 0, 1) * light.Intensity);
                direct += shine * PointLitToDirectLit;
                indirect += shine * PointLitToIndirectLit;
            }
            indirect = indirect * IndirectLightingScale + around * AmbientLitToIndirectLit;
            Color tint = ColorBlendVolume.FindVolume(place, tints)?.CalcBlendColor32(place) ?? default;
            var filter = multiplers.Aggregate(Vector3.Lerp(Vector3.One, Rgb(tint), tint.A), (light, multipler) => light * multipler.CalcMultiplerAtPoint(place, Vector3.UnitY));
            mVoxel[i] = new() { DirectLightColor = ColorOf(direct * filter), IndirectLightColor = ColorOf(indirect * filter) };
        }
    }

    protected override void OnEnable()
    {
        Bounds = CalcBounds();
        Volumes.Add(this);
    }

    protected override void OnDisable() => Volumes.Remove(this);

    // Places before the middle of the first probe give a share below 0, which blending cuts.
    private static (int From, int To, float Share) Between(float at, float size, int count)
    {
        float cell = size / count;
        int from = Math.Clamp((int)MathF.Floor(at / cell), 0, count - 1);
        return (from, Math.Min(from + 1, count - 1), Math.Clamp(at % cell / cell, 0, 1));
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);

    private static Color32 ColorOf(Vector3 rgb)
    {
        rgb = Vector3.Clamp(rgb, Vector3.Zero, Vector3.One);
        return new Color(rgb.X, rgb.Y, rgb.Z);
    }
}

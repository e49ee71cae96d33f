namespace VIDA;

/// <summary>The light and the fog of a part of the map, a box as large as its object's scale.</summary>
public class AmbientLightSettings : Component
{
    public static readonly List<AmbientLightSettings> Volumes = [];

    public Color AmbientLightColor;
    public Color FogColor;
    public float FogStartDistance;
    public float FogEndDistance;

    public Bounds Bounds => BoxOf(this);

    /// <summary>The part around a place; where several overlap, the latest counts.</summary>
    /// <param name="among">Those of a map that isn't shown yet.</param>
    public static AmbientLightSettings? FindVolume(Vector3 position, IReadOnlyList<AmbientLightSettings>? among = null) =>
        (among ?? Volumes).LastOrDefault(volume => volume.Bounds.Contains(position));

    protected override void OnEnable() => Volumes.Add(this);

    protected override void OnDisable() => Volumes.Remove(this);

    internal static Bounds BoxOf(Component volume) => new(volume.Transform.Position, volume.Transform.LocalScale);

    public readonly record struct State(Color AmbientLightColor, Color FogColor, float FogStartDistance, float FogEndDistance)
    {
        /// <summary>Outside all parts it is dark and clear.</summary>
        public static State Of(AmbientLightSettings? volume) => volume.OrNull() is { } v
            ? new(v.AmbientLightColor, v.FogColor, v.FogStartDistance, v.FogEndDistance)
            : new(Color.Black, default, 0, 0);

        public static State Lerp(State a, State b, float t)
        {
            t = Math.Clamp(t, 0, 1);
            return new(
                Color.Lerp(a.AmbientLightColor, b.AmbientLightColor, t), Color.Lerp(a.FogColor, b.FogColor, t),
                float.Lerp(a.FogStartDistance, b.FogStartDistance, t), float.Lerp(a.FogEndDistance, b.FogEndDistance, t));
        }
    }
}

namespace VIDA;

/// <summary>Knows how light falls in a part of the map.</summary>
public partial class StaticLightVolume : Component
{
    public static readonly List<StaticLightVolume> Volumes = [];

    /// <summary>The part that a place lies in, if any.</summary>
    public static StaticLightVolume? FindVolume(Vector3 position) => Volumes.Count == 0 ? null : throw new NotImplementedException();

    public void CalcLightColor(Vector3 position, out Color direct, out Color indirect) => throw new NotImplementedException();

    protected override void OnEnable() => Volumes.Add(this);

    protected override void OnDisable() => Volumes.Remove(this);
}

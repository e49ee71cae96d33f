namespace VIDA;

/// <summary>A unit as it stands on the battle map.</summary>
public partial class TacticsUnitController : Component
{
    /// <summary>All that are there, in order of creation.</summary>
    public static readonly List<TacticsUnitController> Instances = new(16);

    /// <summary>Tints the figure.</summary>
    public Color ColorMod { get; set; } = Color.White;

    public void ResetColorMod() => ColorMod = Color.White;

    protected override void Awake() => Instances.Add(this);

    protected override void OnDestroy() => Instances.Remove(this);
}

namespace VIDA;

/// <summary>A floor of a tower.</summary>
public partial class TowerFloorParam
{
    public string tower_id;

    /// <summary>How many guests may help there.</summary>
    public int can_help;
}

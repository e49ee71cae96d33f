namespace VIDA;

/// <summary>A unit's figure on the map.</summary>
public partial class TacticsUnitController
{
    /// <summary>The figure keeps showing what ails the unit, whatever heals.</summary>
    public bool mIsProhibitedUpdateBadStatus;

    public Vector3 CenterPosition => throw new NotImplementedException();

    public void LockUpdateBadStatus(EUnitCondition condition, bool is_force) => throw new NotImplementedException();
}

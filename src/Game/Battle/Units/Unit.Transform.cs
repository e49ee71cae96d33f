namespace VIDA;

/// <summary>What a unit's forms hand on to each other.</summary>
public partial class Unit
{
    /// <summary>Builds a form of another unit in this place.</summary>
    public bool SetupDynamicTransform(Unit? base_unit, DynamicTransformUnitParam? param, bool is_no_equip = false) => throw new NotImplementedException();

    public void DtuCopyTo(Unit from_unit, bool is_cancel) => throw new NotImplementedException();

    public void DtuSkillUseCountCopyTo(Unit from_unit) => throw new NotImplementedException();
}

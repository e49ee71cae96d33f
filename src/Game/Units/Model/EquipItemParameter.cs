namespace VIDA;

/// <summary>One slot of equipment, as a screen binds it.</summary>
public partial class EquipItemParameter
{
    public EquipData equip;
    public int param_index;
}

namespace VIDA;

/// <summary>A piece of equipment on the screen that strengthens it.</summary>
public partial class EnhanceEquipData
{
    public EquipData equip;
    public int gainexp;
    public bool is_enhanced;
}

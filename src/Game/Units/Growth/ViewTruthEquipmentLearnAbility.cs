namespace VIDA;

public partial class ViewTruthEquipmentLearnAbility
{
    public AbilityData LearnAbility;
    public bool IsUnlocked;
    public int Lv; // that teaches it
}

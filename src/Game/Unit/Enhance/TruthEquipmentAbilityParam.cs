namespace VIDA;

public partial class TruthEquipmentAbilityParam
{
}

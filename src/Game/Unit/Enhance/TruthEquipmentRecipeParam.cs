namespace VIDA;

public partial class TruthEquipmentRecipeParam
{
}

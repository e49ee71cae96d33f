namespace VIDA;

public partial class TruthEquipmentParam
{
}

namespace VIDA;

public partial class TruthEquipmentStatusParam
{
}

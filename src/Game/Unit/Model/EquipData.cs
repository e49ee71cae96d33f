namespace VIDA;

public partial class EquipData;

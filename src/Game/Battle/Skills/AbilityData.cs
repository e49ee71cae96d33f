namespace VIDA;

public partial class AbilityData;

namespace VIDA;

public partial class AbilityDeriveParam;

namespace VIDA;

public partial class MixedAbilityData : AbilityData;

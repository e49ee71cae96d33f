namespace VIDA;

public partial class SkillAbilityDeriveData
{
}

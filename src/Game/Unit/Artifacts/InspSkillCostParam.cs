namespace VIDA;

public partial class InspSkillCostParam
{
}

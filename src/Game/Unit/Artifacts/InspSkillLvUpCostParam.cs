namespace VIDA;

public partial class InspSkillLvUpCostParam
{
}

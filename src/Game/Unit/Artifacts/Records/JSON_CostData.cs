/*
 * Carries a gold amount, one entry in the costs of JSON_InspSkillLvUpCostParam.
 */
namespace VIDA;

public partial class JSON_CostData
{
    public int gold;
}

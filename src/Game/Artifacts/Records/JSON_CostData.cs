/*
 * Carries one gold amount, as listed in JSON_InspSkillLvUpCostParam.costs.
 */
namespace VIDA;

[Wire]
public partial class JSON_CostData
{
    public int gold;
}

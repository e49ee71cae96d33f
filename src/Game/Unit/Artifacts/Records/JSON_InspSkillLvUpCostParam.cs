/*
 * Ties an integer id to an array of gold costs.
 */
namespace VIDA;

public partial class JSON_InspSkillLvUpCostParam
{
    public int id;
    public JSON_CostData[] costs;
}

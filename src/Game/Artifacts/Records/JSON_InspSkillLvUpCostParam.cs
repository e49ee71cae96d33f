/*
 * Groups a list of JSON_CostData gold amounts under one id.
 */
namespace VIDA;

[Wire]
public partial class JSON_InspSkillLvUpCostParam
{
    public int id;
    public JSON_CostData[] costs;
}

/*
 * Carries one cost row as three plain integers, without checks.
 */
namespace VIDA;

[Wire]
public partial class JSON_InspSkillCostParam
{
    public int count;
    public int item;
    public int num;
}

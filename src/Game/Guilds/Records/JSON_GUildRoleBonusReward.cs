/*
 * Carries one reward of a role bonus: type, item and number.
 */
namespace VIDA;

[Wire]
public partial class JSON_GUildRoleBonusReward
{
    public int item_type;
    public string item_iname;
    public int item_num;
}

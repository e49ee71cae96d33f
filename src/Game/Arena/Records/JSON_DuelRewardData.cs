/*
 * Names one reward by item, type and number.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelRewardData
{
    public string item_iname;
    public int item_type;
    public int item_num;
}

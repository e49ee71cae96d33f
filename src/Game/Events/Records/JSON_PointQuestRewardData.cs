/*
 * Wire record of one gift: item type, name and number.
 */
namespace VIDA;

[Wire]
public partial class JSON_PointQuestRewardData
{
    public int item_itype;
    public string item_iname;
    public int item_num;
}

/*
 * One reward in a world raid battle's answer, for lottery drops and last attacks.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidBattleRewardData
{
    public string item_iname;
    public int item_type;
    public int item_num;
}

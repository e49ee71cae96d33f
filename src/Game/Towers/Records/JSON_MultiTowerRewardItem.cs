/*
 * Carries one reward entry, which JSON_MultiTowerRewardParam collects under a name.
 */
namespace VIDA;

[Wire]
public partial class JSON_MultiTowerRewardItem
{
    public int round_st;
    public int round_ed;
    public int type;
    public string itemname;
    public int num;
}

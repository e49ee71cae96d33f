/*
 * Holds a list of rewards under one iname, each with a weight beside its item.
 */
namespace VIDA;

public partial class JSON_WorldRaidDamageLotteryParam
{
    public string iname;
    public Reward[] rewards;

    public partial class Reward
    {
        public int weight;
        public int item_type;
        public string item_iname;
        public int item_num;
    }
}

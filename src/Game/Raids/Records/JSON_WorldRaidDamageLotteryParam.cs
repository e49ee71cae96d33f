/*
 * Groups weighted rewards under an iname; each row names its item and count itself, not through a
 * reward_id.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidDamageLotteryParam
{
    public string iname;
    public Reward[] rewards;

    [Wire]
    public partial class Reward
    {
        public int weight;
        public int item_type;
        public string item_iname;
        public int item_num;
    }
}

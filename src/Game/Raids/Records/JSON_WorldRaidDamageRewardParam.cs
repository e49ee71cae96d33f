/*
 * Leads from a range of damage to a lottery_id, so the damage picks a lottery and not a fixed
 * reward.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidDamageRewardParam
{
    public string iname;
    public Reward[] rewards;

    [Wire]
    public partial class Reward
    {
        public int dmg_min;
        public int dmg_max;
        public string lottery_id;
        public int eff_idx;
    }
}

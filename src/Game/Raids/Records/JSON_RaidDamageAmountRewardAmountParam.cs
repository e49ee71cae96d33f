/*
 * Pairs an amount of damage with the reward that it earns.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidDamageAmountRewardAmountParam
{
    public int damage_Amount;
    public string reward_id;
}

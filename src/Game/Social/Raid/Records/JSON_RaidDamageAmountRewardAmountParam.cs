/*
 * Ties one amount of damage to the id of its reward.
 */
namespace VIDA;

public partial class JSON_RaidDamageAmountRewardAmountParam
{
    public int damage_Amount;
    public string reward_id;
}

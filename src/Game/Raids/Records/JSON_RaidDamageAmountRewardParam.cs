/*
 * Groups rewards for amounts of damage under one id, as damage_amount_reward_id names them.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidDamageAmountRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidDamageAmountRewardAmountParam[] rewards;
}

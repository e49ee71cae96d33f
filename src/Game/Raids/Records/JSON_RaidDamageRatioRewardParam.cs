/*
 * Groups rewards for ratios of damage under one id, as damage_ratio_reward_id names them.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidDamageRatioRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidDamageRatioRewardRatioParam[] rewards;
}

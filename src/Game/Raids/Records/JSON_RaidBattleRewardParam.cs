/*
 * Groups weighted battle rewards under one id, as battle_reward_id names them.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidBattleRewardParam : JSON_RaidMasterParam
{
    public int id;
    public JSON_RaidBattleRewardWeightParam[] rewards;
}

/*
 * Pairs a damage ratio, a whole number, with the reward that it earns.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidDamageRatioRewardRatioParam
{
    public int damage_ratio;
    public string reward_id;
}

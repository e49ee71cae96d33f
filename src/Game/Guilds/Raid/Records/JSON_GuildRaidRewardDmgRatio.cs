namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardDmgRatio
{
    public int damage_ratio;
    public string reward_round_id;
}

namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardRound
{
    public int round;
    public string reward_id;
}

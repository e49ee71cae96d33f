namespace VIDA;

[Wire]
public partial class JSON_GuildRoleBonusRewardParam
{
    public string id;
    public JSON_GUildRoleBonusReward[] rewards;
}

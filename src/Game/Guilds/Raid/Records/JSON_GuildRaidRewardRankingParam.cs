namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardRankingParam : JSON_GuildRaidMasterParam
{
    public string id;
    public JSON_GuildRaidRewardRankingDataParam[] ranking;
}

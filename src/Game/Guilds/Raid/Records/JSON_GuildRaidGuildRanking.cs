namespace VIDA;

[Wire]
public partial class JSON_GuildRaidGuildRanking
{
    public JSON_GuildRaidGuildData guild;
    public JSON_GuildRaidRankingRewardData ranking;
}

/*
 * Pairs a guild's data with its rank, score and reward id.
 */
namespace VIDA;

public partial class JSON_GuildRaidGuildRanking
{
    public JSON_GuildRaidGuildData guild;
    public JSON_GuildRaidRankingRewardData ranking;
}

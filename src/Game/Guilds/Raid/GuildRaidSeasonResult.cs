namespace VIDA;

/// <summary>How the player's guild did in the last season of guild raids.</summary>
public partial class GuildRaidSeasonResult
{
    public int Id { get; private set; }
    public JSON_GuildRaidGuildData? Guild { get; private set; }
    public JSON_GuildRaidRankingRewardData? Ranking { get; private set; }

    public void Deserialize(ReqGuildRaidRankingReward.Response json) =>
        (Id, Guild, Ranking) = (json.period_id, json.my_guild_info?.guild, json.my_guild_info?.ranking);
}

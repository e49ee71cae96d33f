namespace VIDA;

/// <summary>Whose members have beaten and helped most. Two pages of the rankings.</summary>
public class RaidGuildRankingWindow : GuildScreen<RaidGuildRankingWindow>
{
    public GameObject mBeatItem, mBeatSelf;

    public RaidRankingGuildList? RankingBeat { get; private set; }
    public RaidRankingGuildList? RankingRescue { get; private set; }

    /// <summary>What the answer doesn't tell stays as it was.</summary>
    public void Setup(ReqRaidRankingGuild.Response json)
    {
        if (json.beat is not null) RankingBeat = new(json.beat);
        if (json.rescue is not null) RankingRescue = new(json.rescue);
    }

    /// <param name="guilds">None empties the page.</param>
    public void Init_List(RaidRankingGuildList? guilds)
    {
        mBeatItem.Repeat(guilds?.Ranking, Bind);
        mBeatSelf.SetActive(guilds is { MyGuildInfo.ViewGuild: not null });
        if (guilds is not null) Bind(mBeatSelf, guilds.MyGuildInfo);

        static void Bind(GameObject row, RaidRankingGuildData guild)
        {
            DataSource.Bind(row, guild);
            DataSource.Bind(row, guild.ViewGuild);
        }
    }
}

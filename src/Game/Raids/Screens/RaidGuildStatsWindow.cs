namespace VIDA;

/// <summary>The player's guild in the hunt: its places, and what each member has done. A page of the rankings.</summary>
public class RaidGuildStatsWindow : GuildScreen<RaidGuildStatsWindow>
{
    public GameObject mListItem;

    /// <summary>The guild and its places.</summary>
    public GameObject mPlayerGuild;

    private ReqRaidGuildStats.Response? mStats;

    public void Setup(ReqRaidGuildStats.Response json) => mStats = json;

    public void Show(bool isShown, ViewGuildData? guild)
    {
        mPlayerGuild.SetActive(isShown && mStats is not null);
        mListItem.Repeat(isShown ? Members() : [], static (row, member) => member.BindTo(row));
        if (mStats?.my_guild_info is not { beat: { } beaten, rescue: { } helped }) return;
        DataSource.Bind(mPlayerGuild, new RaidGuildInfo(beaten, helped));
        DataSource.Bind(mPlayerGuild, guild);
    }

    /// <summary>The master first, then the deputies, then the others by what they have done.</summary>
    private IEnumerable<RaidGuildMemberData> Members() => (mStats?.member ?? []).Select(static member => new RaidGuildMemberData(member))
        .OrderBy(static member => member.RoleId switch { GuildMemberData.eRole.MASTAER => 0, GuildMemberData.eRole.SUB_MASTAER => 1, _ => 2 })
        .ThenByDescending(static member => member.BeatScore + member.RescueScore);
}

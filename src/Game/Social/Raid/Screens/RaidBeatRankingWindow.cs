namespace VIDA;

/// <summary>Who has beaten most bosses of their own and who has helped most, the same for guilds, and the own guild's members.</summary>
[Pin(PIN_INPUT_INIT, "ランキング初期化", PinTypes.Input, 1)]
public class RaidBeatRankingWindow : GuildScreen<RaidBeatRankingWindow>
{
    public const int PIN_INPUT_INIT = 1;

    /// <summary>Beaten, helped, guilds by both, and the own guild.</summary>
    public Toggle[] Tabs;
    public GameObject mBeatItem, mBeatSelf, mBeatGuildItem, mBeatGuildSelf, mBeatGuildNone, mListItem;
    public Label mGuildStanding;

    private ReqRaidRankingBeat.Response? mPlayers;
    private ReqRaidRankingGuild.Response? mGuilds;
    private ReqRaidGuildStats.Response? mOwnGuild;
    private int mTab = -1;

    public void Setup(ReqRaidRankingBeat.Response json) => mPlayers = json;

    public void Setup(ReqRaidRankingGuild.Response json) => mGuilds = json;

    public void Setup(ReqRaidGuildStats.Response json) => mOwnGuild = json;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) mTab = -1;
    }

    protected override void Update()
    {
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (mPlayers is null || mGuilds is null || wanted == mTab) return;
        mTab = wanted;
        var players = mTab switch { 0 => mPlayers.beat, 1 => mPlayers.rescue, _ => null };
        var guilds = mTab switch { 2 => mGuilds.beat, 3 => mGuilds.rescue, _ => null };
        mBeatItem.Repeat(players?.ranking.Select(static line => new RaidRankingData(line)), BindPlayer);
        mListItem.Repeat(mTab == 4 ? Mates() : [], static (row, mate) => mate.BindTo(row));
        mBeatGuildItem.Repeat(guilds?.ranking.Select(Line));
        mBeatSelf.SetActive(players is not null);
        if (players?.my_info is { } own) BindPlayer(mBeatSelf, new RaidRankingData(own));
        bool isMember = Player.IsGuildAssign;
        mBeatGuildSelf.SetActive(guilds is not null && isMember);
        mBeatGuildNone.SetActive(mTab >= 2 && !isMember);
        if (guilds?.my_guild_info is { guild: not null } mine) DataSource.Bind(mBeatGuildSelf, Line(mine));
        GameUtility.SetText(mGuildStanding, mTab == 4 && mOwnGuild?.my_guild_info is { beat: { } beaten, rescue: { } helped }
            ? LocalizedText.Get("sys.RAID_GUILD_STANDING", Place(beaten), beaten.score, Place(helped), helped.score) : "");
        UpdateWidgets();
    }

    private static string Place(Json_RaidGuildInfoData place) => place.rank > 0 ? $"{place.rank}" : "–";

    private static void BindPlayer(GameObject row, RaidRankingData player)
    {
        DataSource.Bind(row, player);
        DataSource.Bind(row, player.Unit);
        DataSource.Bind(row, player.Award);
        DataSource.Bind(row, player.ViewGuild);
    }

    private static GuildRaidRanking Line(Json_RaidRankingGuildData json) =>
        new(json.rank, json.score, ViewGuildData.From(json.guild)!, json.guild.count, json.guild.max_count);

    /// <summary>The master first, then the deputies, then the others by what they have done.</summary>
    private IEnumerable<RaidGuildMemberData> Mates() => (mOwnGuild?.member ?? []).Select(static member => new RaidGuildMemberData(member))
        .OrderBy(static member => member.RoleId switch { GuildMemberData.eRole.MASTAER => 0, GuildMemberData.eRole.SUB_MASTAER => 1, _ => 2 })
        .ThenByDescending(static member => member.BeatScore + member.RescueScore);
}

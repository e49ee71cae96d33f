/*
 * Draws five ranking tabs from two replies, which the Setup overloads store in either order.
 * Update redraws once both are there and the chosen tab differs from mTab; the init pin sets mTab
 * back to -1, so the next Update draws again. Rows carry their data through DataSource, and
 * OnPlayer and OnGuild read it back from the row to show a player or guild.
 */
namespace VIDA;

/// <summary>Who has beaten most bosses of their own and who has helped most, the same for guilds, and the player's own guild. Players and guilds can be looked at.</summary>
[Pin(PIN_INPUT_INIT, "ランキング初期化", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_PLAYER, "Show a player", PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_GUILD, "Show a guild", PinTypes.Output, 12)]
public class RaidBeatRankingWindow : GuildScreen<RaidBeatRankingWindow>
{
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_PLAYER = 11, PIN_OUTPUT_GUILD = 12;

    /// <summary>Beaten, helped, guilds by both, and the own guild.</summary>
    public Toggle[] Tabs;
    public GameObject mBeatItem, mBeatSelf, mBeatGuildItem, mBeatGuildSelf, mBeatGuildNone;

    private ReqRaidRankingBeat.Response? mPlayers;
    private ReqRaidRankingGuild.Response? mGuilds;
    /// <summary>
    /// The tab drawn last. The -1 for none equals what FindIndex gives when no toggle is on, so
    /// nothing is drawn in that case.
    /// </summary>
    private int mTab = -1;

    public void Setup(ReqRaidRankingBeat.Response json) => mPlayers = json;

    public void Setup(ReqRaidRankingGuild.Response json) => mGuilds = json;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) mTab = -1;
    }

    public void OnPlayer(GameObject row) => ShowPlayer(BoundAt<RaidRankingData>(row)?.UID, PIN_OUTPUT_PLAYER);

    public void OnGuild(GameObject row) => ShowGuild(BoundAt<RaidRankingGuildData>(row)?.ViewGuild?.id ?? 0, PIN_OUTPUT_GUILD);

    protected override void Update()
    {
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (mPlayers is null || mGuilds is null || wanted == mTab) return;
        mTab = wanted;
        // Tabs 0 and 1 list players, 2 and 3 list guilds. On tab 4 both sources are null, which
        // leaves the own guild's stats.
        var players = mTab switch { 0 => mPlayers.beat, 1 => mPlayers.rescue, _ => null };
        var guilds = mTab switch { 2 => mGuilds.beat, 3 => mGuilds.rescue, _ => null };
        mBeatItem.Repeat(players?.ranking.Select(static line => new RaidRankingData(line)), BindPlayer);
        mBeatGuildItem.Repeat(guilds?.ranking.Select(static line => new RaidRankingGuildData(line)), BindGuild);
        mBeatSelf.SetActive(players is not null);
        if (players?.my_info is { } own) BindPlayer(mBeatSelf, new RaidRankingData(own));
        bool isMember = Player.IsGuildAssign;
        mBeatGuildSelf.SetActive(guilds is not null && isMember);
        // From tab 2 on, a player without a guild gets this notice in place of the own guild's row
        // or stats.
        mBeatGuildNone.SetActive(mTab >= 2 && !isMember);
        if (guilds?.my_guild_info is { guild: not null } mine) BindGuild(mBeatGuildSelf, new RaidRankingGuildData(mine));
        // Called at each redraw, with false on the other tabs, so that the stats window also hears
        // when its tab is left.
        RaidGuildStatsWindow.Instance?.Show(mTab == 4 && isMember, mGuilds.beat.my_guild_info?.guild);
        UpdateWidgets();
    }

    private static void BindPlayer(GameObject row, RaidRankingData player)
    {
        DataSource.Bind(row, player);
        DataSource.Bind(row, player.Unit);
        DataSource.Bind(row, player.Award);
        DataSource.Bind(row, player.ViewGuild);
    }

    private static void BindGuild(GameObject row, RaidRankingGuildData guild)
    {
        DataSource.Bind(row, guild);
        DataSource.Bind(row, guild.ViewGuild);
    }
}

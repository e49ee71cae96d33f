namespace VIDA;

/// <summary>Who has beaten most bosses of their own and who has helped most. Further pages tell the same of guilds. Players and guilds can be looked at.</summary>
[Pin(PIN_INPUT_INIT, "ランキング初期化", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT_PLAYER, "Show a player", PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_GUILD, "Show a guild", PinTypes.Output, 12)]
public class RaidBeatRankingWindow : GuildScreen<RaidBeatRankingWindow>
{
    public const int PIN_INPUT_INIT = 1, PIN_OUTPUT_PLAYER = 11, PIN_OUTPUT_GUILD = 12;

    /// <summary>Beaten, helped, guilds by both, and the own guild.</summary>
    public Toggle[] Tabs;
    public GameObject mBeatItem, mBeatSelf;

    /// <summary>On the guilds' pages, for who is in none: in place of the own guild below the others, and of its members.</summary>
    public GameObject mBeatGuildNone, mMatesNone;

    private RaidRankingList? mRankingBeat, mRankingRescue;
    private int mTab = -1;

    /// <summary>What the answer doesn't tell stays as it was.</summary>
    public void Setup(ReqRaidRankingBeat.Response json)
    {
        if (json.beat is not null) mRankingBeat = new(json.beat);
        if (json.rescue is not null) mRankingRescue = new(json.rescue);
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) mTab = -1;
    }

    public void OnPlayer(GameObject row) => ShowPlayer(BoundAt<RaidRankingData>(row)?.UID, PIN_OUTPUT_PLAYER);

    public void OnGuild(GameObject row) => ShowGuild(BoundAt<RaidRankingGuildData>(row)?.ViewGuild?.id ?? 0, PIN_OUTPUT_GUILD);

    protected override void Update()
    {
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (mRankingBeat is null || wanted == mTab || RaidGuildRankingWindow.Instance is not { RankingBeat: not null } guilds) return;
        mTab = wanted;
        Init_BeatList(mTab switch { 0 => mRankingBeat, 1 => mRankingRescue, _ => null });
        guilds.Init_List(mTab switch { 2 => guilds.RankingBeat, 3 => guilds.RankingRescue, _ => null });
        RaidGuildStatsWindow.Instance?.Show(mTab == 4 && Player.IsGuildAssign, guilds.RankingBeat.MyGuildInfo.ViewGuild);
        mBeatGuildNone.SetActive(mTab is 2 or 3 && !Player.IsGuildAssign);
        mMatesNone.SetActive(mTab == 4 && !Player.IsGuildAssign);
        UpdateWidgets();
    }

    private void Init_BeatList(RaidRankingList? players)
    {
        mBeatItem.Repeat(players?.Ranking, Bind);
        mBeatSelf.SetActive(players is not null);
        if (players is not null) Bind(mBeatSelf, players.MyInfo);

        static void Bind(GameObject row, RaidRankingData player)
        {
            DataSource.Bind(row, player);
            DataSource.Bind(row, player.Unit);
            DataSource.Bind(row, player.Award);
            DataSource.Bind(row, player.ViewGuild);
        }
    }
}

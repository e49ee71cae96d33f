/*
 * Shows league standings in three tabs, drawing on the lists that GvGLeagueManager keeps for each
 * league and for all together. Open picks a tab and either draws what is already held or requests
 * a first page. A request hands its range to m_RequestNode and fires a pin; PIN_INPUT_REFRESH must
 * come back afterwards, or Update stays idle. Refresh first fills any gap between held pages, then
 * draws, and Update asks for pages above or below as the player scrolls.
 */
namespace VIDA;

/// <summary>The guilds by their rate: of all leagues, of the own or of a chosen one. Further pages come while the player scrolls.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 10)]
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input, 11)]
[Pin(PIN_OUTPUT_REQUEST_LEAGUE, "リーグの情報を取得", PinTypes.Output, 100)]
public class GvGLeagueRanking : GvGScreen
{
    public const int PIN_INPUT_INIT = 10, PIN_INPUT_REFRESH = 11, PIN_OUTPUT_REQUEST_LEAGUE = 100;

    public Toggle m_AllLeagueTab, m_MyLeagueTab, m_SelectLeagueTab;
    public Pulldown m_LeagueSelector;
    public ScrollView m_ScrollRect;
    public GameObject m_RankingTemplate;
    public FlowNode_ReqGvGLeague m_RequestNode;

    /// <summary>Guilds for each request, and the height that one takes in the list.</summary>
    public int REQUEST_GUILD_LIMIT = 20;
    /// <summary>
    /// Must match the real row height, since Refresh moves the scroll position by whole rows of
    /// this size.
    /// </summary>
    public float RowPitch;

    private GvGRankingTab mTab;
    /// <summary>
    /// Waiting from the start keeps Update idle until the first list is drawn.
    /// </summary>
    private bool mIsWaiting = true, mIsFirstView;
    /// <summary>
    /// The id of the guild that headed the list at the last draw, or 0 for none.
    /// </summary>
    private int mTopGuild;

    public enum GvGRankingTab { AllLeague, MyLeague, SelectLeague }

    private static List<GvGLeagueParam> Leagues => GvGLeagueParam.GetGvGLeagueParamAll()!;
    private static string OwnLeague => GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate);
    /// <summary>
    /// Empty for all leagues. GvGLeagueManager.SetupLeagueData reads an empty id the same way, so
    /// request and storage agree.
    /// </summary>
    private string LeagueId => mTab switch { GvGRankingTab.AllLeague => "", GvGRankingTab.MyLeague => OwnLeague, _ => Leagues[m_LeagueSelector.Selection].Id };

    /// <summary>
    /// Looked up anew on each use, as it depends on the tab and the selector. The manager's
    /// instance must exist by then.
    /// </summary>
    private GvGLeagueManager.GvGLeagueDataList Held =>
        LeagueId is { Length: > 0 } league ? GvGLeagueManager.Instance!.GetLeagueData(league) : GvGLeagueManager.Instance!.AllLeagueData;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT)
        {
            m_LeagueSelector.Offer(Leagues.Select(static league => league.Name), 0);
            // Set after the choices are offered. Picking a league reopens the same tab with that
            // league's list.
            m_LeagueSelector.OnSelectionChangeDelegate = _ => Open(GvGRankingTab.SelectLeague);
            foreach (var (i, tab) in new[] { m_AllLeagueTab, m_MyLeagueTab, m_SelectLeagueTab }.Index())
                tab.Changed.Add(isOn => { if (isOn) Open((GvGRankingTab)i); });
            // Opened directly rather than through the toggle, so the first list loads even if that
            // toggle is already on.
            Open(GvGRankingTab.AllLeague);
        }
        else if (pinID == PIN_INPUT_REFRESH)
        {
            Refresh();
        }
    }

    /// <summary>Keeps the touched guild for the window that tells more of it.</summary>
    public void OnListItemClick(GameObject row) => Values.SetField(GuildSVB_Key.GUILD_ID, BoundAt<JSON_GvGLeagueViewGuild>(row)!.id);

    protected override void Update()
    {
        if (mIsWaiting) return;
        var (held, list) = (Held, m_ScrollRect);
        // Below, the next page starts right after the last held rank. Above, it starts one page
        // higher but not before rank 1: a first rank of 31 asks from 11, one of 8 asks from 1.
        if (held.NeedsLower && list.IsNearEnd()) RequestLeagueData(held.Guilds[^1].league.rank + 1);
        else if (held.NeedsHigher && list.Content!.AnchoredPosition.Y < RowPitch) RequestLeagueData(Math.Max(held.Guilds[0].league.rank - REQUEST_GUILD_LIMIT, 1));
    }

    private void Open(GvGRankingTab tab)
    {
        (mTab, mTopGuild, mIsFirstView) = (tab, 0, tab == GvGRankingTab.MyLeague);
        m_LeagueSelector.GameObject.SetActive(tab == GvGRankingTab.SelectLeague);
        m_ScrollRect.ToTop();
        // Lists outlive a change of tab, so a league seen before is drawn without a request.
        // Otherwise the own league starts around the own guild and the others at rank 1.
        if (Held.Guilds.Count > 0) Refresh();
        else RequestLeagueData(tab == GvGRankingTab.MyLeague ? 0 : 1);
    }

    /// <param name="startRank">0 for the page around the own guild.</param>
    private void RequestLeagueData(int startRank)
    {
        // Set before the pin fires, so that Update doesn't send the same request again in the next
        // frame.
        mIsWaiting = true;
        m_RequestNode.SetRequest(LeagueId, startRank, REQUEST_GUILD_LIMIT);
        Fire(PIN_OUTPUT_REQUEST_LEAGUE);
    }

    private void Refresh()
    {
        mIsWaiting = false;
        var held = Held;
        // Pages needn't join: with ranks 1 to 20 and 41 to 60 held, the gap is 21. It is filled
        // before anything is drawn, and the answer comes through here again.
        if (held.Gap is > 0 and var gap)
        {
            RequestLeagueData(gap);
            return;
        }
        m_RankingTemplate.Repeat(held.Guilds, static (row, guild) => row.Get<GvGLeagueRankingContent>()!.Setup(guild));

        // What the player looked at stays where it was, though others have come above it.
        int before = held.Guilds.FindIndex(guild => guild.id == mTopGuild), own = mIsFirstView ? held.Guilds.FindIndex(static guild => guild.id == Player.PlayerGuild?.Gid) : 0;
        // If 20 guilds arrived above the former top one, its index is now 20 and the content moves
        // down by 20 rows. On the first view of the own league the own guild's index counts too,
        // which brings it to the top. An index of -1 or 0 moves nothing.
        if (Math.Max(before, own) is > 0 and var above) m_ScrollRect.Content!.AnchoredPosition += new Vector2(0, above * RowPitch);
        (mIsFirstView, mTopGuild) = (false, held.Guilds is [var top, ..] ? top.id : 0);
    }
}

/// <summary>A guild with its place in a league.</summary>
public class GvGLeagueRankingContent : Component
{
    public GameObject mOwnGuildBG;
    public ImageArray mRankImages;
    public Label mRankText, mNameText, mLevelText, mMasterText, mLeagueRate;
    public Image mEmblem;

    public void Setup(JSON_GvGLeagueViewGuild guild)
    {
        DataSource.Bind(GameObject, guild);
        mRankImages.ShowRank(mRankText, guild.league.rank);
        (mNameText.Text, mLevelText.Text, mMasterText.Text) = (guild.name, $"{guild.level}", guild.guild_master);
        mLeagueRate.Show(guild.league.rate);
        // Without a guild the right side is null, which equals no id, so no row is marked.
        mOwnGuildBG.SetActive(guild.id == GameManager.Instance.Player.PlayerGuild?.Gid);
        GuildManager.ShowEmblem(mEmblem, guild.award_id);
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>The own guild with its league, rate and rank.</summary>
public class GvGLeagueRankingTop : GvGScreen
{
    protected override void Start()
    {
        DataSource.Bind(GameObject, War.MyGuild);
        UpdateWidgets();
    }
}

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
    public float RowPitch;

    private GvGRankingTab m_ActiveTabType;
    private bool m_IsWaitingServerResponse = true, m_IsFirstViewMyLeague;
    private int m_TopGuildID;

    /// <summary>The tab for a chosen league begins with that of the best guild.</summary>
    private bool m_IsLeagueChosen;

    public enum GvGRankingTab { AllLeague, MyLeague, SelectLeague }

    private static List<GvGLeagueParam> Leagues => GvGLeagueParam.GetGvGLeagueParamAll()!;
    private string SelectedLeagueID => Leagues[m_LeagueSelector.Selection].Id;

    private GvGLeagueManager.GvGLeagueDataList Held => m_ActiveTabType switch
    {
        GvGRankingTab.AllLeague => GvGLeagueManager.Instance!.AllLeagueData,
        GvGRankingTab.MyLeague => GvGLeagueManager.Instance!.GetLeagueData(GvGLeagueParam.GetGvGLeagueId(Player.GuildLeagueRate)),
        _ => GvGLeagueManager.Instance!.GetLeagueData(SelectedLeagueID),
    };

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT)
        {
            m_LeagueSelector.Offer(Leagues.Select(static league => league.Name), 0);
            m_LeagueSelector.OnSelectionChangeDelegate = _ => SelectTab(GvGRankingTab.SelectLeague);
            foreach (var (i, tab) in new[] { m_AllLeagueTab, m_MyLeagueTab, m_SelectLeagueTab }.Index())
                tab.Changed.Add(isOn => { if (isOn) SelectTab((GvGRankingTab)i); });
            SelectTab(GvGRankingTab.AllLeague);
        }
        else if (pinID == PIN_INPUT_REFRESH)
        {
            Refresh();
        }
    }

    /// <summary>Keeps the touched guild for the window that tells more of it.</summary>
    public void OnListItemClick(GameObject row) => Values.SetField(GuildSVB_Key.GUILD_ID, BoundAt<GvGLeagueViewGuild>(row)!.id);

    protected override void Update()
    {
        if (m_IsWaitingServerResponse) return;
        var (held, list) = (Held, m_ScrollRect);
        if (held.IsNeedLowerRank && list.IsNearEnd()) RequestLeagueData(held.Guilds[^1].Rank + 1);
        else if (held.IsNeedHigherRank && list.Content!.AnchoredPosition.Y < RowPitch) RequestLeagueData(Math.Max(held.Guilds[0].Rank - REQUEST_GUILD_LIMIT, 1));
    }

    private void SelectTab(GvGRankingTab tab)
    {
        (m_ActiveTabType, m_TopGuildID, m_IsFirstViewMyLeague) = (tab, 0, tab == GvGRankingTab.MyLeague);
        m_LeagueSelector.GameObject.SetActive(tab == GvGRankingTab.SelectLeague);
        m_ScrollRect.ToTop();
        Refresh();
    }

    /// <param name="startRank">0 for the page around the own guild.</param>
    private void RequestLeagueData(int startRank)
    {
        m_IsWaitingServerResponse = true;
        if (m_ActiveTabType == GvGRankingTab.AllLeague) m_RequestNode.SetRequestAllLeague(startRank, REQUEST_GUILD_LIMIT);
        else if (m_ActiveTabType == GvGRankingTab.MyLeague) m_RequestNode.SetRequestMyLeague(startRank, REQUEST_GUILD_LIMIT);
        else m_RequestNode.SetRequesTargetLeague(SelectedLeagueID, startRank, REQUEST_GUILD_LIMIT);
        Fire(PIN_OUTPUT_REQUEST_LEAGUE);
    }

    private void Refresh()
    {
        m_IsWaitingServerResponse = false;
        var held = Held;
        if (!held.IsKnown || held.Gap > 0) // what has just come may be for a tab that was left meanwhile
        {
            RequestLeagueData(held.IsKnown ? held.Gap : m_ActiveTabType == GvGRankingTab.MyLeague ? 0 : 1);
            return;
        }
        if (!m_IsLeagueChosen && held == GvGLeagueManager.Instance!.AllLeagueData && held.Guilds is [var best, ..])
        {
            m_IsLeagueChosen = true;
            m_LeagueSelector.Selection = Math.Max(Leagues.FindIndex(league => league == GvGLeagueParam.GetGvGLeagueParam(best.league?.Rate ?? 0)), 0);
        }
        m_RankingTemplate.Repeat(held.Guilds, static (row, guild) => row.Get<GvGLeagueRankingContent>()!.Setup(guild));

        // What the player looked at stays where it was, though others have come above it.
        int before = held.Guilds.FindIndex(guild => guild.id == m_TopGuildID), own = m_IsFirstViewMyLeague ? held.Guilds.FindIndex(static guild => guild.id == Player.PlayerGuild?.Gid) : 0;
        if (Math.Max(before, own) is > 0 and var above) m_ScrollRect.Content!.AnchoredPosition += new Vector2(0, above * RowPitch);
        (m_IsFirstViewMyLeague, m_TopGuildID) = (false, held.Guilds is [var top, ..] ? top.id : 0);
    }
}

/// <summary>A guild with its place in a league.</summary>
public class GvGLeagueRankingContent : Component
{
    public GameObject mOwnGuildBG;
    public ImageArray mRankImages;
    public Label mRankText, mNameText, mLevelText, mMasterText, mLeagueRate;
    public Image mEmblem;

    public void Setup(GvGLeagueViewGuild guild)
    {
        DataSource.Bind(GameObject, guild);
        mRankImages.ShowRank(mRankText, guild.Rank);
        (mNameText.Text, mLevelText.Text, mMasterText.Text) = (guild.name, $"{guild.level}", guild.guild_master);
        mLeagueRate.Show(guild.league?.Rate ?? 0);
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

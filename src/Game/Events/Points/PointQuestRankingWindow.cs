/*
 * Shows an event's ranking in two pages, one of players and one for the guild, and loads the
 * players page by page. A request sets mIsRankingUpdate and fires an output pin; the ranking node
 * then reads GetNowRankingPage and hands its answer to SetPersonRankingData. That stores the rows
 * without drawing them: PIN_INPUT_UPDATE_RANK has to follow, which rebuilds the list and allows
 * the next request. Guild data arrives through SetPortData and is drawn at once.
 */
namespace VIDA;

/// <summary>Who has earned how many points in an event, and how the player's guild stands. Further pages come as the player scrolls to the end.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_INPUT_TAB, "ページ切り替え", PinTypes.Input, 11)]
[Pin(PIN_INPUT_UPDATE_RANK, "ランキング：更新", PinTypes.Input, 21)]
[Pin(PIN_OUTPUT_REQUEST_RANKING, "ランキング情報取得", PinTypes.Output, 111)]
[Pin(PIN_OUTPUT_TAB, "ページ変更", PinTypes.Output, 121)]
[Pin(PIN_OUTPUT_PORT_DETAIL, "詳細情報：ポート", PinTypes.Output, 132)]
public class PointQuestRankingWindow : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_TAB = 11, PIN_INPUT_UPDATE_RANK = 21;
    public const int PIN_OUTPUT_REQUEST_RANKING = 111, PIN_OUTPUT_TAB = 121, PIN_OUTPUT_PORT_DETAIL = 132;

    public Toggle? mPointPageTab, mPortPointPageTab;

    /// <summary>What each page shows.</summary>
    public GameObject? mPersonRanking, mPortRanking;
    public ContentController? mPersonRankingContentController;
    public PointQuestPersonRankingContentNode? MineInfoNode;
    public PointQuestPortInfo? PortInfo;

    private readonly List<PointQuestRankingData> PersonRankingDataList = [];
    private readonly PointQuestRankingData PersonMineRankingData = new();
    /// <summary>
    /// The page last asked for, and the number of pages that the server has reported. With 3
    /// reported, Update asks for pages 2 and 3 and then stops.
    /// </summary>
    private int mRequestRankingPage = 1, mGetRankingPage = 1;
    /// <summary>
    /// True from a request until its rows are drawn. It keeps Update from asking for a further page
    /// in every frame meanwhile.
    /// </summary>
    private bool mIsRankingUpdate;

    public enum RankingPage { PERSON, PORT }

    public RankingPage CurrentPage { get; private set; }

    /// <summary>
    /// The first caps how many rows are loaded and listed, the second is the last rank that is
    /// written as a number.
    /// </summary>
    private int RankingDisplayMax => Master.FixParam.PointQuestRankingLoadMax;
    private int RankingDrawMax => Master.FixParam.PointQuestRankingDrawMax;

    public int GetNowRankingPage() => mRequestRankingPage;

    public void SetPersonRankingData(ReqPointQuestRanking.Response body)
    {
        // The first page starts the list anew, later ones are appended. Null rows are left out.
        if (mRequestRankingPage <= 1) PersonRankingDataList.Clear();
        foreach (var row in body.ranking ?? [])
            if (new PointQuestRankingData() is var data && data.Deserialize(row)) PersonRankingDataList.Add(data);
        // An answer without an own row leaves the earlier one as it was.
        PersonMineRankingData.Deserialize(body.my_ranking);
        if (body.total_page > 0) mGetRankingPage = body.total_page;
    }

    public void SetPortData(ReqPointQuestGuild.Response body) => PortInfo!.Setup(body);

    public void OnPortDetail() => Fire(PIN_OUTPUT_PORT_DETAIL);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: RequestRanking(); break;
            case PIN_INPUT_TAB: ShowPage(); break;
            case PIN_INPUT_UPDATE_RANK:
                CreatePointRanking();
                RefreshMine();
                mIsRankingUpdate = false;
                break;
        }
    }

    protected override void Awake()
    {
        mPointPageTab!.Changed.Add(on => OnPageToggle(on, RankingPage.PERSON));
        mPortPointPageTab!.Changed.Add(on => OnPageToggle(on, RankingPage.PORT));
    }

    protected override void Update()
    {
        // Pages are added whole, so the count may pass the maximum: with 30 rows a page and a
        // maximum of 100, 90 rows still ask for a fourth page, and 120 then stop it.
        if (CurrentPage != RankingPage.PERSON || mIsRankingUpdate || mRequestRankingPage >= mGetRankingPage || PersonRankingDataList.Count >= RankingDisplayMax) return;
        var (grid, last) = (mPersonRankingContentController!.GetGrid(), mPersonRankingContentController.GetLastPageGrid());
        // Asks for more just when the list has somewhere to scroll and stands at its last page.
        if (last.y < 1 || grid.y < last.y) return;
        // Raised before the request fires, because the request node reads it to learn which page
        // to ask for.
        mRequestRankingPage++;
        RequestRanking();
    }

    /// <summary>The guild may have earned more since; the players' page waits as it was left.</summary>
    private void OnPageToggle(bool on, RankingPage page)
    {
        // A toggle also reports being switched off, which is ignored; the one switched on does the
        // work.
        if (!on || page == CurrentPage) return;
        CurrentPage = page;
        // The guild's page is not shown yet here. That happens in ShowPage when PIN_INPUT_TAB
        // comes in.
        if (page == RankingPage.PORT) Fire(PIN_OUTPUT_TAB);
        else ShowPage();
    }

    private void ShowPage()
    {
        GameUtility.SetGameObjectActive(mPersonRanking, CurrentPage == RankingPage.PERSON);
        GameUtility.SetGameObjectActive(mPortRanking, CurrentPage == RankingPage.PORT);
    }

    private void RequestRanking()
    {
        mIsRankingUpdate = true;
        Fire(PIN_OUTPUT_REQUEST_RANKING);
    }

    private void RefreshMine() => MineInfoNode!.Setup(PersonMineRankingData, RankingDrawMax);

    private void CreatePointRanking()
    {
        var source = new ContentSource();
        // Cuts off the rows by which the last page went past the maximum.
        source.SetTable([.. PersonRankingDataList.Take(RankingDisplayMax).Select(row => new PointQuestPersonRankingContentParam(row, RankingDrawMax))]);
        // The current position is passed on so that a rebuilt list stays where the player had
        // scrolled to.
        mPersonRankingContentController!.Initialize(source, mPersonRankingContentController.anchoredPosition);
        mPersonRankingContentController.ForceUpdate();
    }
}

/// <summary>How the player's guild stands in an event.</summary>
public class PointQuestPortInfo : Component
{
    public Image? mGuildSymbol;
    public Label? mGuildNameText, mGuildLevelText, mGuildPointText, Rank, Own;
    public GameObject? Guild, NoGuild;

    /// <summary>Hands the guild's number to the window that tells more of it.</summary>
    public SerializeValueBehaviour? mInfoParams;

    public void Setup(ReqPointQuestGuild.Response standing)
    {
        GameUtility.SetGameObjectActive(Guild, standing.guild_info is not null);
        GameUtility.SetGameObjectActive(NoGuild, standing.guild_info is null);
        // Without a guild the labels keep their old text, and NoGuild is shown in place of Guild.
        if (standing.guild_info is not { } guild) return;
        mInfoParams.OrNull()?.list.SetField(GuildSVB_Key.GUILD_ID, guild.id);
        GuildManager.ShowEmblem(mGuildSymbol, guild.award_id);
        GameUtility.SetText(mGuildNameText, guild.name);
        GameUtility.SetText(mGuildLevelText, LocalizedText.Get("sys.POINTS_LEVEL", guild.level));
        GameUtility.SetText(mGuildPointText, guild.total_point);
        GameUtility.SetText(Rank, LocalizedText.Get("sys.POINTS_RANK", guild.rank));
        GameUtility.SetText(Own, standing.guild_total_point);
    }
}

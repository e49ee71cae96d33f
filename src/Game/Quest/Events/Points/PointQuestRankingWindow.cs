/*
 * Shows an event's ranking, fetched page by page through the graph, and switches to the guild's
 * standing. Request raises the page number and fires pin 111; the answer must first go in through
 * SetPersonRankingData and only then pin 21, which turns the stored page into rows. Update asks
 * for the next page once the list is scrolled near its end and no answer is awaited. The row and
 * guild components below fill their widgets from the data handed to Setup.
 */
namespace VIDA;

/// <summary>Who has earned how many points in an event, and what their places bring. Further pages come as the player scrolls to the end.</summary>
[Pin(PIN_INPUT_INIT, "Open", PinTypes.Input, 1)]
[Pin(PIN_INPUT_TAB, "The guild's page has come", PinTypes.Input, 11)]
[Pin(PIN_INPUT_UPDATE_RANK, "Another page has come", PinTypes.Input, 21)]
[Pin(PIN_OUTPUT_REQUEST_RANKING, "A page is wanted", PinTypes.Output, 111)]
[Pin(PIN_OUTPUT_TAB, "The guild's page is wanted", PinTypes.Output, 121)]
public class PointQuestRankingWindow : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_TAB = 11, PIN_INPUT_UPDATE_RANK = 21, PIN_OUTPUT_REQUEST_RANKING = 111, PIN_OUTPUT_TAB = 121;
    private const float NearEnd = 0.05f;

    public ScrollView? List;
    public GameObject? RowTemplate;
    public PointQuestPersonRankingContentNode? MineInfoNode;

    /// <summary>Of all players, and of the guild.</summary>
    public Toggle[] mPageTabs = [];
    public GameObject? MineInfo;
    public PointQuestPortInfo? PortInfo;
    /// <summary>
    /// mPage is the last page asked for, not the last that came; mPages starts at 1, so scrolling
    /// asks for nothing until an answer tells of further pages.
    /// </summary>
    private int mPage, mPages = 1, mRows;
    private bool mIsRankingUpdate;
    private ReqPointQuestRanking.Response mLast = new();

    public int GetNowRankingPage() => mPage;

    /// <summary>
    /// Stores the page without drawing it; pin 21 makes the rows. The page count can grow but not
    /// shrink.
    /// </summary>
    public void SetPersonRankingData(ReqPointQuestRanking.Response body) => (mLast, mPages) = (body, Math.Max(mPages, body.total_page));

    public void SetPortData(ReqPointQuestGuild.Response body) => PortInfo!.Setup(body);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Request(); break;
            case PIN_INPUT_TAB: Turn(); break;
            case PIN_INPUT_UPDATE_RANK:
                // Take cuts the page at the load limit: with a limit of 100 and 95 rows there, a
                // page of 20 adds 5. A missing list adds none.
                var rows = (mLast.ranking ?? []).Take(Master.FixParam.PointQuestRankingLoadMax - mRows).ToArray();
                foreach (var row in rows) RowTemplate!.AddCopy(row).Get<PointQuestPersonRankingContentNode>()!.Setup(row);
                mRows += rows.Length;
                if (mLast.my_ranking is { } own) MineInfoNode!.Setup(own);
                // Update asks for nothing while this is set, so it is cleared after mRows has
                // counted the new rows.
                mIsRankingUpdate = false;
                break;
        }
    }

    protected override void Awake()
    {
        mPageTabs[0].Changed.Add(on =>
        {
            if (on) Turn();
        });
        mPageTabs[1].Changed.Add(on =>
        {
            // The guild's panel is not shown yet; it waits for pin 11, which calls Turn.
            if (on) Fire(PIN_OUTPUT_TAB);
        });
    }

    protected override void Update()
    {
        bool isMore = mPage > 0 && mPage < mPages && mRows < Master.FixParam.PointQuestRankingLoadMax;
        if (isMore && !mIsRankingUpdate && mPageTabs[0].IsOn && List!.VerticalPosition < NearEnd) Request();
    }

    private void Turn()
    {
        MineInfo!.SetActive(mPageTabs[0].IsOn);
        PortInfo!.GameObject.SetActive(mPageTabs[1].IsOn);
    }

    /// <summary>
    /// Page and flag change before the pin fires, so GetNowRankingPage already names the wanted
    /// page, and an answer that came during Fire could still clear the flag.
    /// </summary>
    private void Request()
    {
        (mPage, mIsRankingUpdate) = (mPage + 1, true);
        Fire(PIN_OUTPUT_REQUEST_RANKING);
    }
}

/// <summary>A player's place in an event's ranking.</summary>
public class PointQuestPersonRankingContentNode : Component
{
    public ImageArray? mRankingImages;
    public Label? mSingleRankText, mUserNameTxt, mUserLevelTxt, mPointTxt, mQuestTitleTxt;

    /// <summary>What the place brings when the event is over.</summary>
    public GameObject? PrizeTemplate;

    public void Setup(JSON_PointQuestRankingData data)
    {
        int medals = mRankingImages!.Images.Length - 1;
        // The last picture serves everyone without a medal. With 4 pictures, medals is 3: ranks 1
        // to 3 take indexes 0 to 2, rank 0 or 4 takes 3.
        mRankingImages.ImageIndex = data.rank >= 1 && data.rank <= medals ? data.rank - 1 : medals;
        bool isRanked = data.rank > 0 && data.rank <= Hub?.MasterParam.FixParam.PointQuestRankingDrawMax;
        // A medal picture already tells the place, so its text stays empty. A place of 0 or beyond
        // the draw limit, or no game manager yet, gives a dash.
        GameUtility.SetText(mSingleRankText, !isRanked ? "–" : data.rank > medals ? $"{data.rank}" : "");
        if (data.unit is not null)
        {
            var unit = new UnitData();
            unit.Deserialize(data.unit);
            DataSource.Bind(GameObject, unit);
            GameParameter.UpdateAll(GameObject);
        }
        GameUtility.SetText(mUserNameTxt, data.name);
        GameUtility.SetText(mUserLevelTxt, LocalizedText.Get("sys.POINTS_LEVEL", data.lv));
        GameUtility.SetText(mPointTxt, Written.Number(data.score));
        GameUtility.SetText(mQuestTitleTxt, Hub?.FindQuest(data.target_quest)?.name ?? "");
        var prizes = PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname);
        // Tests the rank itself, not isRanked, so a place too low to be drawn still has its prizes
        // looked up.
        PrizeTemplate.Repeat(data.rank > 0 ? PointQuestManager.GiftsOf(prizes?.GetPointQuestRankingRewardParam(data.rank)) : []);
    }

    private static GameManager? Hub => GameManager.GetInstanceIfInitialized();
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
        // Without a guild just the two panels are switched; the labels keep what they had.
        if (standing.guild_info is not { } guild) return;
        mInfoParams.OrNull()?.list.SetField(GuildSVB_Key.GUILD_ID, guild.id);
        GuildManager.ShowEmblem(mGuildSymbol, guild.award_id);
        GameUtility.SetText(mGuildNameText, guild.name);
        GameUtility.SetText(mGuildLevelText, LocalizedText.Get("sys.POINTS_LEVEL", guild.level));
        GameUtility.SetText(mGuildPointText, Written.Number(guild.total_point));
        GameUtility.SetText(Rank, LocalizedText.Get("sys.POINTS_RANK", guild.rank));
        GameUtility.SetText(Own, Written.Number(standing.guild_total_point));
    }
}

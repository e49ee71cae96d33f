/*
 * Shows either the guild ranking or one page of a member ranking. Update watches the tabs: the
 * guild tab is drawn at once from the manager's list, while the other two go through Turn, which
 * fires an output to ask for RankingPage. The answer has to reach SetRankingData before pin 11 or
 * 12 comes in, because Activated only draws what mScores and mTotalPage hold by then. The two
 * content classes each fill one row.
 */
namespace VIDA;

/// <summary>The guilds of the group by their points, and their members by the parties that they have beaten: in attack, and on guard.</summary>
[Pin(PIN_INPUT_INIT, "ランキング初期化", PinTypes.Input, 10)]
[Pin(PIN_INPUT_BEATINIT, "撃破ランキング初期化", PinTypes.Input, 11)]
[Pin(PIN_INPUT_DEFENSEINIT, "防衛ランキング初期化", PinTypes.Input, 12)]
[Pin(PIN_OUTPUT_BEATCHANGE, "撃破ランキング切り替え", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_DEFENSECHANGE, "防衛ランキング切り替え", PinTypes.Output, 101)]
public class GvGRankingWindow : GuildScreen<GvGRankingWindow>
{
    public const int PIN_INPUT_INIT = 10, PIN_INPUT_BEATINIT = 11, PIN_INPUT_DEFENSEINIT = 12, PIN_OUTPUT_BEATCHANGE = 100, PIN_OUTPUT_DEFENSECHANGE = 101;

    /// <summary>In the order of <see cref="GvGRankingTab"/>.</summary>
    public Toggle[] Tabs;
    public GameObject mRankingRoot, mScoreRankingRoot, mRankingTemplate, mScoreRankingTemplate, Nothing;
    public Label PageCurrentText, PageTotalText;
    public Button PageNextButton, PagePrevButton;

    /// <summary>
    /// The tab last acted on. It starts as Normal, so Update does nothing until another tab is
    /// chosen.
    /// </summary>
    private GvGRankingTab mTab;
    private List<GvGScoreRankingData> mScores = [];
    private int mTotalPage = 1;

    public enum GvGRankingTab { Normal, Beat, Defense }

    /// <summary>The page of the members' ranking to ask for.</summary>
    public int RankingPage { get; private set; } = 1;

    public override void Activated(int pinID)
    {
        bool isOfGuilds = pinID == PIN_INPUT_INIT;
        if (isOfGuilds) (RankingPage, mTotalPage) = (1, 1); // they all stand on one page
        mRankingRoot.SetActive(isOfGuilds);
        mScoreRankingRoot.SetActive(!isOfGuilds);
        if (isOfGuilds) mRankingTemplate.Repeat(GvGManager.Instance!.GvGRankingViewList, static (row, guild) => row.Get<GvGRankingContent>()!.Setup(guild));
        else mScoreRankingTemplate.Repeat(mScores, static (row, line) => row.Get<GvGScoreRankingContent>()!.Setup(line));
        // Only an empty member ranking brings up this notice; an empty guild list does not.
        Nothing.SetActive(!isOfGuilds && mScores.Count == 0);
        (PageCurrentText.Text, PageTotalText.Text) = ($"{RankingPage}", $"{mTotalPage}");
        (PageNextButton.Interactable, PagePrevButton.Interactable) = (RankingPage < mTotalPage, RankingPage > 1);
    }

    /// <summary>
    /// No lines count as an empty ranking, and a total of 0 becomes 1, so the window reads page 1
    /// of 1.
    /// </summary>
    public void SetRankingData(JSON_GvGScoreRanking[]? lines, int totalPage) =>
        (mScores, mTotalPage) = ([.. (lines ?? []).Select(GvGScoreRankingData.From)], Math.Max(totalPage, 1));

    public void NextPage() => Turn(RankingPage + 1);

    public void PrevPage() => Turn(RankingPage - 1);

    protected override void Update()
    {
        // FindIndex gives -1 when no toggle is on, which Math.Max turns into the guild tab.
        var wanted = (GvGRankingTab)Math.Max(Array.FindIndex(Tabs, static tab => tab.IsOn), 0);
        // During a connection mTab stays as it was, so the change is noticed again in a later
        // frame and not lost.
        if (wanted == mTab || Network.IsConnecting) return;
        mTab = wanted;
        if (mTab == GvGRankingTab.Normal) Activated(PIN_INPUT_INIT);
        else Turn(1);
    }

    /// <summary>
    /// Does not check the range itself; it relies on Activated enabling the buttons only where a
    /// next or previous page exists.
    /// </summary>
    private void Turn(int page)
    {
        // Set before the output fires, so that the request can read the new page.
        RankingPage = page;
        (PageNextButton.Interactable, PagePrevButton.Interactable) = (false, false); // until it is there
        Fire(mTab == GvGRankingTab.Beat ? PIN_OUTPUT_BEATCHANGE : PIN_OUTPUT_DEFENSECHANGE);
    }
}

/// <summary>A guild with its place and points.</summary>
public class GvGRankingContent : Component
{
    public ImageArray mRankImages;
    public Label mRankText, mNameText, mLevelText, mMemberText, mScoreText;
    public Image mEmblem, mColor;
    public GameObject mOwnGuild;

    public void Setup(GvGRankingGuildData guild)
    {
        mRankImages.ShowRank(mRankText, guild.Rank);
        (mNameText.Text, mLevelText.Text, mMemberText.Text) = (guild.name, $"{guild.level}", $"{guild.count}");
        mScoreText.Show(guild.Point);
        mColor.Color = GvGManager.Instance!.ColorOf(guild.id);
        // With no guild of one's own the comparison fails and the mark stays hidden.
        mOwnGuild.SetActive(guild.id == GvGManager.Instance.MyGuild?.id);
        GuildManager.ShowEmblem(mEmblem, guild.award_id);
    }
}

/// <summary>A member with the leader of their party, and how many parties they have beaten.</summary>
public class GvGScoreRankingContent : Component
{
    public ImageArray mRankImage, mRoleImage;
    public Label mRankText, mNameText, mLevelText, mGuildText, mBeat;
    public Image mEmblem;

    public void Setup(GvGScoreRankingData line)
    {
        mRankImage.ShowRank(mRankText, line.Rank);
        mRoleImage.GameObject.SetActive(line.Role != GuildMemberData.eRole.NONE);
        // Pictures start at 0 for the role of value 1, so value 2 takes picture 1. Math.Max keeps
        // a value of 0 from becoming -1.
        mRoleImage.ImageIndex = Math.Max((int)line.Role - 1, 0);
        (mNameText.Text, mLevelText.Text, mGuildText.Text) = (line.Name, $"{line.Level}", line.Guild?.name ?? "");
        mBeat.Show(line.Score);
        // Bound before UpdateAll below, which refreshes the row's parameters from the bound data.
        DataSource.Bind(GameObject, line.Unit);
        GuildManager.ShowEmblem(mEmblem, line.Guild?.award_id);
        GameParameter.UpdateAll(GameObject);
    }
}

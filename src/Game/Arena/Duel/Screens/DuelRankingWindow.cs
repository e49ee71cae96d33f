/*
 * Shows the total, previous and daily rankings, each with its own list of loaded pages. Choosing a
 * tab or scrolling to the end sets a busy flag and fires the request pin. The reply is stored by
 * SetRankingData or its stepwise form, and CreateRanking then draws the list and clears the flag.
 * While the flag is set, neither another tab nor another page is accepted, because a reply goes to
 * whichever tab is selected. A tab that is already loaded is drawn without a request.
 */
using System.Collections;

namespace VIDA;

/// <summary>Three rankings. Each is fetched page by page as the player scrolls, and stays while the window is open.</summary>
[Pin(PIN_INPUT_RANKING_UPDATE, "ランキング表示更新", PinTypes.Input, 1)]
[Pin(PIN_INPUT_SELECT_TAB_1, "デイリーランキング", PinTypes.Input, 2)]
[Pin(PIN_INPUT_SELECT_TAB_2, "ウィークリーランキング表示", PinTypes.Input, 3)]
[Pin(PIN_INPUT_SELECT_TAB_3, "前回のランキング表示", PinTypes.Input, 4)]
[Pin(PIN_OUTPUT_REQUEST_RANKING, "ランキング情報取得", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_RANKING_USER_DETAIL, "ランキングユーザーの詳細を開く", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_INPUT_LIMITATION, "入力制限", PinTypes.Output, 103)]
[Pin(PIN_OUTPUT_INPUT_RELEASE, "入力制限解放", PinTypes.Output, 104)]
public class DuelRankingWindow : Screen
{
    public const int PIN_INPUT_RANKING_UPDATE = 1, PIN_INPUT_SELECT_TAB_1 = 2, PIN_INPUT_SELECT_TAB_2 = 3, PIN_INPUT_SELECT_TAB_3 = 4;
    public const int PIN_OUTPUT_REQUEST_RANKING = 101, PIN_OUTPUT_RANKING_USER_DETAIL = 102, PIN_OUTPUT_INPUT_LIMITATION = 103, PIN_OUTPUT_INPUT_RELEASE = 104;

    private static DuelRankingWindow? mInstance;

    public DuelRankingContentNode? mRankingPlayer;
    public ContentController? mContentController;

    /// <summary>
    /// Indexed by ETabType, so there must be as many entries as tabs.
    /// </summary>
    private readonly Ranking[] mRankings = [new(), new(), new()];
    private ETabType mSelectTab;
    /// <summary>
    /// The first flag marks that a tab was chosen at all, the second that a request or drawing is
    /// under way, the third that the next drawing starts at the top.
    /// </summary>
    private bool mIsInitialized, mIsRankingUpdate, mIsScrollPosRest;

    public enum ETabType { TOTAL_RANKING, PRE_RANKING, DAILY_RANKING }

    public static DuelRankingWindow? Instance => mInstance.OrNull();

    private Ranking Shown => mRankings[(int)mSelectTab];

    public ETabType GetNowSelectTab() => mSelectTab;

    /// <summary>
    /// Update raises this before it fires the request pin, so it is the page to ask for and not the
    /// last one received.
    /// </summary>
    public int GetNowRankingPage() => Shown.Asked;

    public bool IsSelectTabPreview() => mSelectTab == ETabType.PRE_RANKING;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_RANKING_UPDATE: CreateRanking(); break;
            // The pins follow another order than ETabType: the first tab is the daily ranking,
            // whose value is 2.
            case PIN_INPUT_SELECT_TAB_1: SetViewRanking(ETabType.DAILY_RANKING); break;
            case PIN_INPUT_SELECT_TAB_2: SetViewRanking(ETabType.TOTAL_RANKING); break;
            case PIN_INPUT_SELECT_TAB_3: SetViewRanking(ETabType.PRE_RANKING); break;
        }
    }

    public void SetViewRanking(ETabType tab)
    {
        // mSelectTab starts as TOTAL_RANKING, so without mIsInitialized a first choice of that tab
        // would pass for a repeated one and load nothing.
        if (mIsRankingUpdate || (mIsInitialized && tab == mSelectTab))
        {
            // Input is released even when the choice is refused, or the flow could stay locked.
            Fire(PIN_OUTPUT_INPUT_RELEASE);
            return;
        }
        mIsInitialized = true;
        mIsRankingUpdate = true;
        mIsScrollPosRest = true;
        mSelectTab = tab;
        // Entries is null until a first reply was stored. An empty ranking has an empty list, so
        // it isn't requested again.
        if (Shown.Entries is null) Fire(PIN_OUTPUT_REQUEST_RANKING);
        else CreateRanking();
    }

    public void SetRankingData(ReqDuelRanking.Response? page)
    {
        // Runs all the steps at once, for callers that don't spread them over frames.
        for (var rest = SetRankingDataInSteps(page); rest.MoveNext();) { }
    }

    /// <summary>A player at a time, since each brings a whole party.</summary>
    public IEnumerator SetRankingDataInSteps(ReqDuelRanking.Response? page)
    {
        // Held for the whole run, so that later steps fill the same ranking as the first.
        var ranking = Shown;
        // The first page starts a new list and later ones are added to it, so storing page 1 again
        // doesn't double the entries.
        if (ranking.Entries is null || ranking.Asked <= 1) ranking.Entries = [];
        foreach (var row in page?.duel_ranking ?? [])
        {
            ranking.Entries.AddRange(DuelTop.Read([row]));
            yield return null;
        }
        ranking.Own.Deserialize(page?.my_ranking);
        // A missing page or a total of 0 keeps the old count, which starts at 1, so nothing
        // further is requested.
        if (page?.total_page > 0) ranking.Pages = page.total_page;
    }

    public void CreateRanking()
    {
        int listed = mSelectTab == ETabType.DAILY_RANKING ? DuelTop.Rules.DuelDailyRankingViewMax : DuelTop.Rules.DuelSeasonRankingViewMax;
        // A reply may lack the player's own row, in which case it is made here so that the top row
        // has something to show.
        if (string.IsNullOrEmpty(Shown.Own.Name)) Shown.Own.CreateUserData();
        GameUtility.SetGameObjectActive(mRankingPlayer, true);
        mRankingPlayer.OrNull()?.Setup(Shown.Own, listed, true);
        if (mContentController.OrNull() is { } list)
        {
            var source = new ContentSource();
            source.SetTable([.. (Shown.Entries ?? []).Select(entry => new DuelRankingParam(entry, listed))]);
            if (mIsScrollPosRest) list.scroller?.Stop();
            // A new tab starts at the top. A further page keeps the position, so the player goes
            // on from where the list ended.
            list.Initialize(source, mIsScrollPosRest ? Vector2.Zero : list.anchoredPosition);
            list.ForceUpdate();
        }
        // Cleared only after drawing. From here on tabs can be changed and Update can ask for the
        // next page.
        mIsScrollPosRest = mIsRankingUpdate = false;
        Fire(PIN_OUTPUT_INPUT_RELEASE);
    }

    public void OnClickOpenDetail(DuelPlayerData? player)
    {
        if (player is null || DuelTop.Instance is not { } top) return;
        top.SelectedEnemyPlayer = player;
        Fire(PIN_OUTPUT_RANKING_USER_DETAIL);
    }

    protected override void Awake()
    {
        mInstance = this;
        GameUtility.SetGameObjectActive(mRankingPlayer, false);
    }

    protected override void OnDestroy()
    {
        // A newer window may have registered itself before this one is destroyed, and its entry
        // must stay.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    protected override void Update()
    {
        // With 3 pages, Asked goes from 1 to 2 and then to 3, where the requests end. Before the
        // first reply both are 1, so nothing is asked for too early.
        if (Shown.Asked >= Shown.Pages || mIsRankingUpdate || mContentController.OrNull() is not { } list) return;
        // Waits until the grid has reached its last page. A last page below 1 means that there is
        // nothing to scroll, and then no further page is fetched.
        if (list.GetLastPageGrid().y is var last && (last < 1 || list.GetGrid().y < last)) return;
        (Shown.Asked, mIsRankingUpdate) = (Shown.Asked + 1, true);
        Fire(PIN_OUTPUT_REQUEST_RANKING);
    }

    private sealed class Ranking
    {
        public readonly DuelPlayerData Own = new();
        public List<DuelPlayerData>? Entries;
        public int Pages = 1, Asked = 1;
    }
}

public class DuelRankingParam(DuelPlayerData entry, int listed) : ContentSource.Param
{
    /// <summary>
    /// Passes the entry to the node that is to show it. Rows of the list never count as the
    /// player's own, which is what the false says.
    /// </summary>
    public override void OnEnable(ContentNode node) => (node as DuelRankingContentNode)?.Setup(entry, listed, false);
}

public class DuelRankingContentNode : ContentNode
{
    /// <summary>Medals, and last the plain plate for a number.</summary>
    public ImageArray? mRankingImages;
    public GameObject? mSingleRankObj, mOutRankObj, mGuildNoneObj;
    public Label? mSingleRankTxt, mUserNameTxt, mUserLevelTxt, mPointTxt, mGuildNameTxt;
    public AwardItem? mAwardItem;

    /// <summary>
    /// Kept for the click, which may come long after the setup.
    /// </summary>
    private DuelPlayerData? mDuelPlayerData;

    public void Setup(DuelPlayerData entry, int view_max, bool is_own)
    {
        mDuelPlayerData = entry;
        if (mRankingImages)
        {
            // Without a rank the place is that of the plain plate. With four images, rank 2 takes
            // the medal at index 1, while rank 7 or no rank takes the plate at index 3.
            int plain = mRankingImages!.Images.Length, place = entry.Rank > 0 ? entry.Rank : plain;
            // Only the player's own row can be out of the list, and then a separate mark replaces
            // the number.
            bool unlisted = is_own && entry.Rank > view_max;
            mRankingImages.ImageIndex = (unlisted ? plain : Math.Min(place, plain)) - 1;
            GameUtility.SetText(mSingleRankTxt, entry.Rank > 0 ? entry.RankText : LocalizedText.Get("sys.DUEL_RANKING_RANK_NULL"));
            GameUtility.SetGameObjectActive(mSingleRankObj, place >= plain && !unlisted);
            GameUtility.SetGameObjectActive(mOutRankObj, unlisted);
        }
        GameUtility.SetText(mUserNameTxt, entry.Name);
        GameUtility.SetText(mUserLevelTxt, entry.Lv);
        // Points are replaced by the placeholder only for a negative rank. Rank 0 has no number
        // above but still shows its points.
        GameUtility.SetText(mPointTxt, entry.Rank < 0 ? LocalizedText.Get("sys.DUEL_RANKING_POINT_NULL") : DuelPoints.Shown(entry.Point));
        // A guild counts only with both an id and a name. Otherwise the row shows the mark for
        // having none.
        var guild = entry.Guild is { id: > 0, name.Length: > 0 } ? entry.Guild : null;
        GameUtility.SetText(mGuildNameTxt, guild?.name ?? "");
        GameUtility.SetGameObjectActive(mGuildNoneObj, guild is null);
        if (guild is not null) this.Get<SerializeValueBehaviour>()?.list.SetField("guild_id", guild.id);
        // Bound even when null, because the player's own row is set up again for each tab and
        // would otherwise keep an earlier award.
        DataSource.Bind(GameObject, string.IsNullOrEmpty(entry.Award) ? null : GameManager.Instance.MasterParam.GetAwardParam(entry.Award, false));
        mAwardItem.OrNull()?.Initialize();
        GameObject.Show(entry.Units?.FirstOrDefault());
    }

    /// <summary>
    /// The node only knows its player. The window stores the selection and fires the pin, and
    /// without a window the click does nothing.
    /// </summary>
    public void OnClickOpenDetail() => DuelRankingWindow.Instance?.OnClickOpenDetail(mDuelPlayerData);
}

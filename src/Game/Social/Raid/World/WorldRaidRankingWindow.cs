/*
 * Shows a ranking or a reward table for one boss, chosen by tab. Update watches the tabs and the
 * scroll position; a new tab starts at page 1, and nearing the end of the list asks for the next
 * page. Load notes the page and fires the pin, and SetRankingData takes the answer and lets Update
 * ask again. The rows are filled by the two content widgets below.
 */
namespace VIDA;

/// <summary>Who has hurt each boss most, page by page, and what each place will get. It opens at the chosen boss.</summary>
[Pin(PIN_OUT_LOAD, "Load", PinTypes.Output, 100)]
public class WorldRaidRankingWindow : Screen
{
    public const int PIN_OUT_LOAD = 100;

    public ScrollView? mRankingTop, mRewardTop;
    public WorldRaidRankingContentNode? Template, Own;
    public WorldRaidRewardContent? mRewardDataTemplate;

    /// <summary>One for each boss of the week.</summary>
    public Toggle[] Tabs = [];

    /// <summary>Shows what each place will get instead of who holds it.</summary>
    public Toggle? RewardTab;

    /// <summary>
    /// At -1 no tab has been loaded yet, so the first tab that Update finds switched on always
    /// counts as new.
    /// </summary>
    private int mTab = -1, mTotalPage;
    /// <summary>
    /// Up from Load until SetRankingData. Meanwhile Update starts no other load, and a tab tapped
    /// in that time is picked up after the answer.
    /// </summary>
    private bool mIsRequestRankingAdd;

    private static List<WorldRaidParam.BossInfo> Bosses => WorldRaidManager.GetCurrentWorldRaidParam()?.BossInfoList ?? [];

    /// <summary>
    /// Null for a tab of -1 or one past the last boss, and also when no raid is running.
    /// </summary>
    private WorldRaidParam.BossInfo? Boss => Bosses.ElementAtOrDefault(mTab);

    private int mNowPage;

    public string GetTargetBossInfo() => Boss?.BossId ?? "";

    public int GetNowRankingPage() => mNowPage;

    /// <summary>
    /// Page 1 replaces the rows and later pages are added below them. This goes by mNowPage, which
    /// Load set before asking, not by anything in the answer.
    /// </summary>
    public void SetRankingData(ReqWorldRaidRanking.Response page)
    {
        mTotalPage = page.total_page;
        mIsRequestRankingAdd = false;
        if (mNowPage == 1) Template.Repeat(page.worldraid_ranking, static (row, line) => row.Setup(line));
        else foreach (var line in page.worldraid_ranking) Template!.AddCopy(row => row.Setup(line));
        Own.OrNull()?.Setup(page.my_info);
    }

    protected override void Start()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            // Tabs beyond the number of bosses are hidden: with 5 tabs and 3 bosses, the last two
            // go.
            GameUtility.SetGameObjectActive(tab, i < Bosses.Count);
            foreach (var name in tab.GameObject.AllInChildren<Label>(inactive: true)) name.Text = Bosses.ElementAtOrDefault(i)?.BossParam?.Name ?? "";
            tab.IsOn = Bosses.ElementAtOrDefault(i)?.BossId == WorldRaidBossManager.BossIname;
        }
    }

    protected override void Update()
    {
        // The two lists are swapped before the check for a running load, so this tab answers even
        // while waiting.
        bool showsRewards = RewardTab.OrNull()?.IsOn == true;
        GameUtility.SetGameObjectActive(mRankingTop, !showsRewards);
        GameUtility.SetGameObjectActive(mRewardTop, showsRewards);
        if (mIsRequestRankingAdd) return;
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        // A change of boss goes before the next page, so no further page is asked for a boss that
        // was just left.
        if (wanted >= 0 && wanted != mTab) BossSelect(wanted);
        else if (!showsRewards && mNowPage < mTotalPage && mRankingTop.OrNull()?.IsNearEnd() == true) Load(mNowPage + 1);
    }

    private void BossSelect(int tab)
    {
        mTab = tab;
        // The rewards come from the raid's own table and need no request, unlike the ranking.
        mRewardDataTemplate.Repeat(Boss?.RankRewardParam?.RewardList, static (row, tier) => row.Setup(tier));
        // A height of 1 is the top. Left at the bottom, the list could ask for page 2 as soon as
        // page 1 arrived.
        if (mRankingTop) mRankingTop!.NormalizedPosition = new Vector2(0, 1);
        Load(1);
    }

    private void Load(int page)
    {
        (mNowPage, mIsRequestRankingAdd) = (page, true);
        Fire(PIN_OUT_LOAD);
    }
}

/// <summary>A player's place against a boss.</summary>
public class WorldRaidRankingContentNode : Widget
{
    public ImageArray? mRankingImages;
    public Label? mRankingText, mUserNameTxt, mUserLevelTxt, mScoreTxt;
    public GameObject? Face;

    public void Setup(JSON_WorldRaidRankingData line)
    {
        // The last image serves every place without a medal of its own. With 4 images, places 1 to
        // 3 show images 0 to 2 and no number, while place 9 shows image 3 and "9". A rank of 0 or
        // less also takes image 3, with the text for no place.
        int medals = mRankingImages.OrNull()?.Images.Length ?? 1, rank = line.rank > 0 ? line.rank : medals;
        mRankingImages.OrNull()?.ImageIndex = Math.Min(rank, medals) - 1;
        GameUtility.SetText(mRankingText, line.rank <= 0 ? LocalizedText.Get("sys.WORLDRAID_BOSS_RANKING_NULL") : rank < medals ? "" : $"{rank}");
        GameUtility.SetText(mUserNameTxt, line.name);
        GameUtility.SetText(mUserLevelTxt, line.guild is { id: > 0 } guild ? LocalizedText.Get("sys.TOWER_CLIMBER_OF", line.lv, guild.name) : LocalizedText.Get("sys.TOWER_CLIMBER", line.lv));
        GameUtility.SetText(mScoreTxt, Written.Number(line.score));
        Face.Show(Master.GetUnitParam(line.unit.iname));
        // Binding null when no award is chosen keeps the row from showing one bound earlier.
        DataSource.Bind(GameObject, string.IsNullOrEmpty(line.selected_award) ? null : Master.GetAwardParam(line.selected_award));
    }
}

/// <summary>What a place, or several together, will get.</summary>
public class WorldRaidRewardContent : Widget
{
    public Label? mRankingSingleTxt;
    public GameObject? mRaidRewardIcon_ItemTemplate;

    public void Setup(WorldRaidRankingRewardParam.Reward tier)
    {
        // One place, an open end or a span: 1 to 1 names a single place, 4 to 10 names both ends,
        // and an end of int.MaxValue reads as "from" the first place on.
        GameUtility.SetText(mRankingSingleTxt, tier.RankBegin == tier.RankEnd ? LocalizedText.Get("sys.WORLDRAID_PLACE", tier.RankBegin)
            : tier.RankEnd == int.MaxValue ? LocalizedText.Get("sys.WORLDRAID_PLACES_FROM", tier.RankBegin) : LocalizedText.Get("sys.WORLDRAID_PLACES", tier.RankBegin, tier.RankEnd));
        mRaidRewardIcon_ItemTemplate.Repeat(WorldRaidManager.GiftsOf(tier.RewardParam));
    }
}

namespace VIDA;

/// <summary>Who has hurt each boss most, page by page, and what each place will get. It opens at the chosen boss, and leads to the guilds of those whom it names.</summary>
[Pin(PIN_OUTPUT_REQUEST_RANKING, "ランキング情報取得", PinTypes.Output, 100)]
[Pin(PIN_OUTPUT_GUILD, "Show a guild", PinTypes.Output, 110)]
public class WorldRaidRankingWindow : GuildScreen<WorldRaidRankingWindow>
{
    public const int PIN_OUTPUT_REQUEST_RANKING = 100, PIN_OUTPUT_GUILD = 110;

    public ScrollView? mRankingTop, mRewardTop;
    public WorldRaidRankingContentNode? mRankingDataTemplate, mPlayerRankingData;
    public WorldRaidRewardContent? mRewardDataTemplate;

    /// <summary>One for each boss that has come out, the last one first.</summary>
    public Toggle[] Tabs = [];

    /// <summary>Shows what each place will get instead of who holds it.</summary>
    public Toggle? RewardTab;

    private WorldRaidParam? mRaid;
    private List<WorldRaidParam.BossInfo> mBosses = [];
    private int mTab = -1, mNowPage, mTotalPage;
    private bool mIsRequestRankingAdd;

    private WorldRaidParam.BossInfo? Boss => mBosses.ElementAtOrDefault(mTab);

    public string GetTargetBossInfo() => Boss?.BossId ?? "";

    public int GetNowRankingPage() => mNowPage;

    public void SetRankingData(ReqWorldRaidRanking.Response page)
    {
        if (page.total_page > 0) mTotalPage = page.total_page;
        mIsRequestRankingAdd = false;
        if (mNowPage == 1) mRankingDataTemplate.ClearCopies();
        foreach (var line in page.worldraid_ranking ?? []) mRankingDataTemplate!.AddCopy(row => row.Setup(new(line)));
        if (page.my_info is not null) mPlayerRankingData.OrNull()?.Setup(new(page.my_info));
    }

    public void OnGuild(WorldRaidRankingContentNode row) => ShowGuild(row.GuildId, PIN_OUTPUT_GUILD);

    protected override void Update()
    {
        bool showsRewards = RewardTab.OrNull()?.IsOn == true;
        GameUtility.SetGameObjectActive(mRankingTop, !showsRewards);
        GameUtility.SetGameObjectActive(mRewardTop, showsRewards);
        if (WorldRaidManager.GetCurrentWorldRaidParam() is { } raid && raid != mRaid) ShowBosses(raid);
        if (mIsRequestRankingAdd) return;
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (wanted >= 0 && wanted != mTab) BossSelect(wanted);
        else if (!showsRewards && mNowPage < mTotalPage && mRankingTop.OrNull()?.IsNearEnd() == true) Load(mNowPage + 1);
    }

    /// <summary>Another week may begin while the player reads.</summary>
    private void ShowBosses(WorldRaidParam raid)
    {
        (mRaid, mTab) = (raid, -1);
        mBosses = [.. WorldRaidManager.GetChallengedList().Select(static boss => boss.BossInfo).OfType<WorldRaidParam.BossInfo>().OrderByDescending(static boss => boss.IsLastBoss)];
        foreach (var (i, tab) in Tabs.Index())
        {
            GameUtility.SetGameObjectActive(tab, i < mBosses.Count);
            foreach (var name in tab.GameObject.AllInChildren<Label>(inactive: true)) name.Text = mBosses.ElementAtOrDefault(i)?.BossParam?.Name ?? "";
            tab.IsOn = i == Math.Max(mBosses.IndexOf(WorldRaidBossManager.GetCurrentBossInfo()!), 0);
        }
    }

    private void BossSelect(int tab)
    {
        mTab = tab;
        mRewardDataTemplate.Repeat(Boss?.RankRewardParam?.RewardList, static (row, tier) => row.Setup(tier));
        foreach (var list in new[] { mRankingTop, mRewardTop }) list.OrNull()?.SetNormalizedPosition(Vector2.UnitY, blockRectSound: true);
        Load(1);
    }

    private void Load(int page)
    {
        (mNowPage, mIsRequestRankingAdd) = (page, true);
        Fire(PIN_OUTPUT_REQUEST_RANKING);
    }
}

/// <summary>A player's place against a boss.</summary>
public class WorldRaidRankingContentNode : Widget
{
    public ImageArray? mRankingImages;
    public Label? mRankingText, mUserNameTxt, mUserLevelTxt, mScoreTxt;

    public int GuildId { get; private set; }

    public void Setup(WorldRaidRankingData line)
    {
        GuildId = line.GuildId;
        int medals = mRankingImages.OrNull()?.Images.Length ?? 1, rank = line.Rank > 0 ? line.Rank : medals;
        mRankingImages.OrNull()?.ImageIndex = Math.Min(rank, medals) - 1;
        GameUtility.SetText(mRankingText, line.Rank <= 0 ? LocalizedText.Get("sys.WORLDRAID_BOSS_RANKING_NULL") : rank < medals ? "" : $"{rank}");
        GameUtility.SetText(mUserNameTxt, line.Name);
        GameUtility.SetText(mUserLevelTxt, line.GuildId > 0 ? LocalizedText.Get("sys.TOWER_CLIMBER_OF", line.Lv, line.GuildName) : LocalizedText.Get("sys.TOWER_CLIMBER", line.Lv));
        GameUtility.SetText(mScoreTxt, line.Score < 0 ? LocalizedText.Get("sys.WORLDRAID_BOSS_RANKING_NULL") : Written.Number(line.Score));
        DataSource.Bind(GameObject, line.Unit);
        DataSource.Bind(GameObject, string.IsNullOrEmpty(line.AwardId) ? null : Master.GetAwardParam(line.AwardId, false));
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>What a place, or several together, will get.</summary>
public class WorldRaidRewardContent : Widget
{
    public Label? mRankingSingleTxt;
    public GameObject? mRaidRewardIcon_ItemTemplate;

    public void Setup(WorldRaidRankingRewardParam.Reward tier)
    {
        GameUtility.SetText(mRankingSingleTxt, tier.RankBegin == tier.RankEnd ? LocalizedText.Get("sys.WORLDRAID_PLACE", tier.RankBegin)
            : tier.RankEnd == int.MaxValue ? LocalizedText.Get("sys.WORLDRAID_PLACES_FROM", tier.RankBegin) : LocalizedText.Get("sys.WORLDRAID_PLACES", tier.RankBegin, tier.RankEnd));
        mRaidRewardIcon_ItemTemplate.Repeat(WorldRaidManager.GiftsOf(tier.RewardParam));
    }
}

/*
 * Draws the raid's standings, damage lists, season reward and mail box from what the raid manager
 * holds. The paged windows ask for data by firing output pins: NextPagePin names the one for a
 * further page, or is null when there is no more. Refresh then draws all that the manager's lists
 * hold and returns the number of entries. Row handlers read the entry bound to the touched row,
 * leave the choice in the manager and fire a pin. That order matters, because whatever the pin
 * starts can only learn the choice from the manager.
 */
namespace VIDA;

/// <summary>The guilds by their score, and the members of the own guild: in all, and against each boss.</summary>
[Pin(PIN_GUILDS, "Load guilds", PinTypes.Output, 199)]
[Pin(PIN_MEMBERS, "Load members", PinTypes.Output, 200)]
[Pin(PIN_BOSS, "Load boss", PinTypes.Output, 201)]
[Pin(PIN_GUILDS + MORE, "More guilds", PinTypes.Output, 202)]
[Pin(PIN_MEMBERS + MORE, "More members", PinTypes.Output, 203)]
[Pin(PIN_BOSS + MORE, "More of a boss", PinTypes.Output, 204)]
[Pin(PIN_GUILD, "Show a guild", PinTypes.Output, 210)]
public class GuildRaidRankingWindow : GuildRaidPagedScreen
{
    /// <summary>
    /// The three load pins must stay consecutive and in tab order, since Pin adds the tab index to
    /// PIN_GUILDS. MORE is the distance from a load pin to its further-page pin: 200 + 3 = 203 for
    /// members.
    /// </summary>
    public const int PIN_GUILDS = 199, PIN_MEMBERS = 200, PIN_BOSS = 201, MORE = 3, PIN_GUILD = 210;
    /// <summary>
    /// Tabs 0 and 1 are guilds and members; tab 2 is the first boss, tab 3 the second, and so on.
    /// </summary>
    private const int FirstBossTab = 2;

    /// <summary>Guilds, members, and one for each boss.</summary>
    public Toggle[] Tabs;
    public GameObject GuildTemplate, MemberTemplate, OwnGuild, OwnLine;

    /// <summary>Tells which boss a tab is about.</summary>
    public GameObject BossLine;
    public Label mBossStage;
    public Button mPagePrev, mPageNext;

    /// <summary>
    /// No tab index equals -1, so the first Update that finds a tab on loads it.
    /// </summary>
    private int mTab = -1;

    protected override int? NextPagePin => (mTab == 0 ? Raid.Ranking.HasMore : Members.HasMore) ? Pin + MORE : null;

    /// <summary>
    /// All boss tabs share one pin: tab 4 gives 199 + min(4, 2) = 201. Which boss is meant goes
    /// through Raid.RankingPortBossId instead.
    /// </summary>
    private int Pin => PIN_GUILDS + Math.Min(mTab, FirstBossTab);
    private GuildRaidPages<GuildRaidRankingMember> Members => mTab < FirstBossTab ? Raid.RankingPort : Raid.RankingPortBoss;

    /// <summary>
    /// Passes guild id 0 when no ranking is bound to the row.
    /// </summary>
    public void OnGuild(GameObject row) => ShowGuild(BoundAt<GuildRaidRanking>(row)?.Guild.id ?? 0, PIN_GUILD);

    /// <summary>
    /// Only switches the toggle; Update notices the change and does the loading. Refresh leaves
    /// this button usable only past the first boss tab, so it can't step back to the members.
    /// </summary>
    public void OnPrev() => Tabs[mTab - 1].IsOn = true;

    public void OnNext() => Tabs[mTab + 1].IsOn = true;

    protected override void Start()
    {
        // Only the current ranking has boss tabs. With 5 bosses the tabs from index 7 on are
        // hidden; for other ranking types it is those from index 2 on.
        int bosses = Raid.RankingType == GuildRaidManager.GuildRaidRankingType.Current ? Raid.AreaBossCount : 0;
        foreach (var tab in Tabs.Skip(FirstBossTab + bosses)) tab.GameObject.SetActive(false);
        // Update loads nothing while this is set, so clearing it lets the first tab load.
        IsLoading = false;
    }

    protected override void Update()
    {
        base.Update();
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        // A tab chosen during a load isn't lost: mTab still differs from it once the load is over,
        // and a later frame picks it up.
        if (IsLoading || wanted < 0 || wanted == mTab) return;
        mTab = wanted;
        // Boss numbers start at 1, so tab 2 asks for boss 1 of the period. The id must be set
        // before Load fires the pin, and Refresh reads it again for the boss line.
        if (mTab >= FirstBossTab) Raid.RankingPortBossId = Hub.GetGuildRaidBossParam(Raid.PeriodId, mTab - FirstBossTab + 1)!.Id;
        Scroll.ToTop();
        Load(Pin);
    }

    protected override int Refresh()
    {
        // Both templates are repeated for every tab, one of them with an empty list, so that rows
        // of the other kind don't stay behind.
        GuildTemplate.Repeat(mTab == 0 ? Raid.Ranking.List : []);
        MemberTemplate.Repeat(mTab == 0 ? [] : Members.List, BindMember);
        DataSource.Bind(OwnGuild, Raid.Ranking.Self);
        BindMember(OwnLine, Raid.RankingPort.Self);
        BossLine.SetActive(mTab >= FirstBossTab);
        if (mTab >= FirstBossTab)
        {
            BindBoss(BossLine, Hub.GetGuildRaidBossParam(Raid.RankingPortBossId));
            // Shows the same number, from 1, that Update used to find the boss. The arrows below
            // are then limited to the boss tabs: with 5 bosses, "next" works on tabs 2 to 5 and
            // stops at tab 6.
            mBossStage.Text = LocalizedText.Get("sys.GUILDRAID_BOSSRANKING_STAGE", mTab - FirstBossTab + 1);
            (mPagePrev.Interactable, mPageNext.Interactable) = (mTab > FirstBossTab, mTab < FirstBossTab + Raid.AreaBossCount - 1);
        }
        OwnGuild.SetActive(mTab == 0);
        OwnLine.SetActive(mTab > 0 && Raid.RankingPort.Self is not null);
        return mTab == 0 ? Raid.Ranking.List.Count : Members.List.Count;
    }
}

/// <summary>Every boss that the guild has met, the latest first, with whoever hit it hardest.</summary>
[Pin(PIN_DETAIL, "Detail", PinTypes.Output, 100)]
[Pin(PIN_MORE, "More", PinTypes.Output, 101)]
public class GuildRaidBossDmgRankingLap : GuildRaidPagedScreen
{
    public const int PIN_DETAIL = 100, PIN_MORE = 101;

    public GameObject mBossTemplate;

    protected override int? NextPagePin => Raid.RankingDamageSummary.HasMore ? PIN_MORE : null;

    public void OnDetail(GameObject row)
    {
        var entry = BoundAt<GuildRaidRankingDamage>(row)!;
        (Raid.RankingDamageRoundBossId, Raid.RankingDamageRoundRound) = (entry.BossId, entry.Round);
        // GuildRaidBossDmgRankingBoss builds its title and rewards from the boss id and round
        // stored above, so they must be in place first.
        Fire(PIN_DETAIL);
    }

    protected override int Refresh()
    {
        // The lap of the row before. Rounds 5, 5, 4 give a heading on the first and third rows
        // only, which relies on entries of one lap standing together.
        int lap = 0;
        mBossTemplate.Repeat(Raid.RankingDamageSummary.List, (row, entry) =>
        {
            var heading = row.Transform.Find("Lap")!.Get<Label>()!;
            heading.GameObject.SetActive(entry.Round != lap);
            // Remembers the lap while making the text, so this must come after the comparison
            // above; the other way round no heading would ever show.
            heading.Text = LocalizedText.Get("sys.GUILDRAID_LAP", lap = entry.Round);
        });
        return Raid.RankingDamageSummary.List.Count;
    }
}

/// <summary>Who did how much to one boss in one lap, and what each place brings.</summary>
[Pin(PIN_MORE, "More", PinTypes.Output, 101)]
public class GuildRaidBossDmgRankingBoss : GuildRaidPagedScreen
{
    public const int PIN_MORE = 101;

    public GameObject mRankingTemplate, mRewardTemplate;
    public Label mTitle;

    protected override int? NextPagePin => Raid.RankingDamageRound.HasMore ? PIN_MORE : null;

    protected override int Refresh()
    {
        var (boss, round) = (Hub.GetGuildRaidBossParam(Raid.RankingDamageRoundBossId)!, Raid.RankingDamageRoundRound);
        mTitle.Text = LocalizedText.Get("sys.GUILDRAID_DMG_RANKING_TITLE", round, boss.Name);
        mRankingTemplate.Repeat(Raid.RankingDamageRound.List.Select(static entry => entry.Member), BindMember);
        // The boss names a table of place bands. Each band names a reward row, from which the
        // current round picks the rewards, so the same places can bring something else in another
        // lap.
        mRewardTemplate.Repeat(Hub.GetGuildRaidRewardDmgRanking(boss.DamageRankingRewardId)?.Ranking, (row, band) => row.Get<GuildRewardTier>()!.Setup(
            GuildWidgets.Places(band.RankStart, band.RankEnd), RewardsOf(Hub.GetGuildRaidRewardRound(band.RewardRoundId, round))));
        return Raid.RankingDamageRound.List.Count;
    }
}

/// <summary>What the guild's place in the last season brings.</summary>
public class GuildRaidRewardList : GuildRaidScreen
{
    public GameObject mListItem;

    protected override void Start()
    {
        // Without a ranking from the last season the window keeps its initial look.
        if (Player.mGuildRaidSeasonResult.Ranking is not { } place) return;
        // Found in two steps: the reward id and the rank lead to a reward's key, and that key to
        // the reward set.
        mListItem.ShowRewards(RewardsOf(Hub.GetGuildRaidRewardParam(Hub.GetGuildRaidRewardRankingParam(place.reward_id, place.rank))));
        UpdateWidgets();
    }
}

/// <summary>What beaten bosses have left for the player.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_RECEIVE_ALL, "Receive All", PinTypes.Input, 1)]
[Pin(PIN_RECEIVE, "Received", PinTypes.Output, 10)]
public class GuildRaidMailBox : GuildRaidScreen
{
    public const int PIN_REFRESH = 0, PIN_RECEIVE_ALL = 1, PIN_RECEIVE = 10;

    public Button ReceiveAllButton;
    public GuildRaidMailBoxItem mTemplate;
    public GameObject Nothing;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_RECEIVE_ALL)
        {
            Receive(Raid.MailCurrentPageItemList);
            return;
        }
        // Reached by every pin except "Receive All", so any of them redraws the page.
        mTemplate.Repeat(Raid.MailCurrentPageItemList, static (row, mail) => row.Setup(mail));
        ReceiveAllButton.Interactable = Raid.IsReceiveMail;
        Nothing.SetActive(!Raid.IsReceiveMail);
    }

    public void OnReceiveItem(GameObject row) => Receive([BoundAt<GuildRaidMailListItem>(row)!]);

    /// <summary>
    /// One mail and a whole page take the same way: the ids are left in the manager, then the pin
    /// starts the request that needs them.
    /// </summary>
    private void Receive(List<GuildRaidMailListItem> mails)
    {
        Raid.MailReceivingIdList = mails.ConvertAll(static mail => mail.MailId);
        Fire(PIN_RECEIVE);
    }
}

/// <summary>A present, and the boss that left it.</summary>
public class GuildRaidMailBoxItem : GuildRewardTier
{
    public void Setup(GuildRaidMailListItem mail)
    {
        var hub = GameManager.Instance;
        var boss = hub.GetGuildRaidBossParam(mail.BossId);
        DataSource.Bind(GameObject, mail);
        GuildRaidScreen.BindBoss(GameObject, boss);
        // The inherited Setup takes a title and the rewards. An unknown boss leaves the title
        // empty, but the rewards still show, as they hang on the mail's own reward id.
        Setup(boss?.Name ?? "", GuildRaidScreen.RewardsOf(hub.GetGuildRaidRewardParam(mail.RewardId)));
    }
}

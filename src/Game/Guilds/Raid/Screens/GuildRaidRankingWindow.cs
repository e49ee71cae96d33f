/*
 * Shows one of three rankings: guilds, members in all, or members against one boss. The tabs only
 * hold a state that Update polls; once it differs from mCurrentTab and nothing is loading,
 * OnClickTab shows the guilds at once or fires an output pin for fresh data. The input pin that
 * follows comes in through Activated, which sets mSelectType before the base class calls Refresh
 * and lets loading go on. Further pages take the same way, through NextPagePin.
 */
namespace VIDA;

/// <summary>The guilds by their score, and the members of the own guild: in all, and against each boss.</summary>
[Pin(PIN_INPUT_SELECT_GUILD, "ギルドランキング選択", PinTypes.Input, 10)]
[Pin(PIN_INPUT_SELECT_MEMBER, "個人トータルランキング選択", PinTypes.Input, 11)]
[Pin(PIN_INPUT_SELECT_BOSS, "個人BOSSランキング選択", PinTypes.Input, 12)]
[Pin(PIN_OUTPUT_REFRESHTOTAL, "個人トータルランキング読み込み", PinTypes.Output, 200)]
[Pin(PIN_OUTPUT_REFRESHBOSS, "個人BOSS読み込み", PinTypes.Output, 201)]
[Pin(PIN_OUTPUT_REFRESHADDGUILD, "ギルドランキング追加読み込み", PinTypes.Output, 202)]
[Pin(PIN_OUTPUT_REFRESHADDTOTAL, "個人トータルランキング追加読み込み", PinTypes.Output, 203)]
[Pin(PIN_OUTPUT_REFRESHADDBOSS, "個人BOSS追加読み込み", PinTypes.Output, 204)]
[Pin(PIN_GUILD, "Show a guild", PinTypes.Output, 210)]
public class GuildRaidRankingWindow : GuildRaidPagedScreen
{
    /// <summary>
    /// Must stay consecutive and in the order of SelectType, since Activated subtracts the first
    /// from the pin.
    /// </summary>
    public const int PIN_INPUT_SELECT_GUILD = 10, PIN_INPUT_SELECT_MEMBER = 11, PIN_INPUT_SELECT_BOSS = 12;
    public const int PIN_OUTPUT_REFRESHTOTAL = 200, PIN_OUTPUT_REFRESHBOSS = 201, PIN_OUTPUT_REFRESHADDGUILD = 202, PIN_OUTPUT_REFRESHADDTOTAL = 203, PIN_OUTPUT_REFRESHADDBOSS = 204, PIN_GUILD = 210;
    private const int TabsBeforeBosses = 2;

    /// <summary>Guilds, members, and one for each boss.</summary>
    public Toggle[] Tabs;
    public GameObject mGuildRankingTemplate, mMemberRankingTemplate, OwnGuild, OwnLine;

    /// <summary>Tells which boss a tab is about.</summary>
    public GameObject BossLine;
    public Label mBossStage;
    public Button mPagePrev, mPageNext;

    /// <summary>
    /// What the lines on screen show. It lags behind mCurrentTab while a newly chosen tab is still
    /// loading.
    /// </summary>
    private SelectType mSelectType;
    private int mCurrentTab;

    public enum SelectType { Guild, Member, Boss }

    /// <summary>
    /// Follows the shown list, not the chosen tab; null keeps the base Update from asking for more.
    /// </summary>
    protected override int? NextPagePin => mSelectType switch
    {
        SelectType.Guild => Raid.Ranking.HasMore ? PIN_OUTPUT_REFRESHADDGUILD : null,
        SelectType.Member => Raid.RankingPort.HasMore ? PIN_OUTPUT_REFRESHADDTOTAL : null,
        _ => Raid.RankingPortBoss.HasMore ? PIN_OUTPUT_REFRESHADDBOSS : null,
    };

    /// <summary>The shown boss's place in the lap, from 1.</summary>
    private int BossType => mCurrentTab - TabsBeforeBosses + 1;

    /// <summary>
    /// Pin 12 gives 12 - 10 = 2, which is Boss. The type has to be set first, because the base call
    /// runs Refresh, which reads it.
    /// </summary>
    public override void Activated(int pinID)
    {
        mSelectType = (SelectType)(pinID - PIN_INPUT_SELECT_GUILD);
        base.Activated(pinID);
    }

    public void OnGuild(GameObject row) => ShowGuild(BoundAt<GuildRaidRanking>(row)?.Guild.id ?? 0, PIN_GUILD);

    /// <summary>
    /// Only switches the toggle; Update notices and loads. Refresh disables the button at the first
    /// boss, so that this does not run on into the member tab.
    /// </summary>
    public void OnPrev() => Tabs[mCurrentTab - 1].IsOn = true;

    public void OnNext() => Tabs[mCurrentTab + 1].IsOn = true;

    /// <summary>Only the running season is also ranked by bosses.</summary>
    protected override void Start()
    {
        // With 5 bosses the tabs 0 to 6 stay and the rest are hidden; for a season other than the
        // current one just the first two stay.
        int bosses = Raid.RankingType == GuildRaidManager.GuildRaidRankingType.Current ? Raid.AreaBossCount : 0;
        foreach (var tab in Tabs.Skip(TabsBeforeBosses + bosses)) tab.GameObject.SetActive(false);
    }

    protected override void Update()
    {
        base.Update();
        // Gives -1 if no tab is on, and the old tab then stays. A switch made during loading is
        // not lost, but waits here until Refresh is through.
        int wanted = Array.FindIndex(Tabs, static tab => tab.IsOn);
        if (!IsLoading && wanted >= 0 && wanted != mCurrentTab) OnClickTab(wanted);
    }

    protected override int Refresh()
    {
        // At least one of the two lists is empty, so the sum returned below is the number of lines
        // shown.
        var guilds = mSelectType == SelectType.Guild ? Raid.Ranking.List : [];
        var members = mSelectType switch { SelectType.Guild => [], SelectType.Member => Raid.RankingPort.List, _ => Raid.RankingPortBoss.List };
        mGuildRankingTemplate.Repeat(guilds);
        mMemberRankingTemplate.Repeat(members, BindMember);
        DataSource.Bind(OwnGuild, Raid.Ranking.Self);
        BindMember(OwnLine, Raid.RankingPort.Self);
        OwnGuild.SetActive(mSelectType == SelectType.Guild);
        // The own line carries the total ranking's entry even on a boss tab, and is hidden if
        // there is none.
        OwnLine.SetActive(mSelectType != SelectType.Guild && Raid.RankingPort.Self is not null);
        BossLine.SetActive(mSelectType == SelectType.Boss);
        if (mSelectType == SelectType.Boss)
        {
            BindBoss(BossLine, Hub.GetGuildRaidBossParam(Raid.RankingPortBossId));
            // With 5 bosses, tab 2 is boss 1 and has no previous one, and tab 6 is boss 5 and has
            // no next one.
            mBossStage.Text = LocalizedText.Get("sys.GUILDRAID_BOSSRANKING_STAGE", BossType);
            (mPagePrev.Interactable, mPageNext.Interactable) = (BossType > 1, BossType < Raid.AreaBossCount);
        }
        return guilds.Count + members.Count;
    }

    /// <summary>The guilds have come with the window; members may have fought on.</summary>
    private void OnClickTab(int tab)
    {
        // Comes first: BossType below is worked out from it, and Update would otherwise take the
        // same tab for a new one again.
        mCurrentTab = tab;
        Scroll.ToTop();
        if (tab == 0)
        {
            // No request is needed, so the input is called directly, as if the data had just come.
            Activated(PIN_INPUT_SELECT_GUILD);
        }
        else if (tab < TabsBeforeBosses)
        {
            Load(PIN_OUTPUT_REFRESHTOTAL);
        }
        else
        {
            // Has to be set before loading, as Refresh reads the boss to show from it.
            Raid.RankingPortBossId = Hub.GetGuildRaidBossParam(Raid.PeriodId, BossType)!.Id;
            Load(PIN_OUTPUT_REFRESHBOSS);
        }
    }
}

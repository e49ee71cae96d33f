/*
 * Shows finished raid battles: the player's own list, one report in detail and the guild's log.
 * The list and the log put the touched report's id into GuildRaidReportInfo.WantedReportId and
 * fire a pin; the report itself must be in StaticReportData before the detail window starts. Rows
 * of the list and the detail window are drawn by the same static Show, which passes the party on
 * to GuildRaidPartyList. Both the list and the log load page by page, but the log counts its pages
 * itself.
 */
namespace VIDA;

/// <summary>A party as it fought: those in front, then the reserve, each with the main card. Nobody moves up into an empty place.</summary>
public class GuildRaidPartyList : Component
{
    public GameObject UnitSlotTemplate;
    public Transform MainMemberHolder, SubMemberHolder;

    public void Setup(List<UnitData?> party)
    {
        // Made only to learn how many places a raid party has and how many of them are in front.
        var shape = new PartyData(PlayerPartyTypes.GuildRaid);
        UnitSlotTemplate.ClearCopies();
        for (int i = 0; i < shape.MAX_UNIT; i++)
        {
            // A party list shorter than the shape yields null here, so its last places are drawn
            // empty.
            var unit = party.ElementAtOrDefault(i);
            UnitSlotTemplate.AddCopy(place =>
            {
                DataSource.Bind(place, unit);
                // Only the tile is hidden. The place itself stays, which keeps later units in
                // their own positions.
                place.InChildren<UnitTile>(inactive: true)!.GameObject.SetActive(unit is not null);
                place.InChildren<ConceptCardIcon>(inactive: true)!.Setup(unit?.MainConceptCard);
            }, i < shape.MAX_MAINMEMBER ? MainMemberHolder : SubMemberHolder);
        }
    }
}

/// <summary>The player's own battles of this season.</summary>
[Pin(PIN_LOAD, "Load", PinTypes.Output, 11)]
[Pin(PIN_MORE, "More", PinTypes.Output, 12)]
[Pin(PIN_DETAIL, "Detail", PinTypes.Output, 13)]
public class GuildRaidMyReportList : GuildRaidPagedScreen
{
    public const int PIN_LOAD = 11, PIN_MORE = 12, PIN_DETAIL = 13;

    /// <summary>
    /// Set in Start, so it refers to the window that started last.
    /// </summary>
    private static GuildRaidMyReportList? mInstance;

    public GameObject ReportTemplate;
    public Toggle MockTab;
    public Pulldown BossPulldown;

    private List<GuildRaidBossParam> mBosses = [];

    public static GuildRaidMyReportList? Instance => mInstance.OrNull();

    public GuildRaidPages<GuildRaidReportData> CurrentReportData { get; } = new();
    public GuildRaidBattleType BattleType { get; private set; }

    /// <summary>0 for all.</summary>
    public int BossId { get; private set; }

    protected override int? NextPagePin => CurrentReportData.HasMore ? PIN_MORE : null;

    public void OnDetail(GameObject row)
    {
        GuildRaidReportInfo.WantedReportId = BoundAt<GuildRaidReportData>(row)!.ReportId;
        Fire(PIN_DETAIL);
    }

    protected override void Start()
    {
        (mInstance, mBosses, IsLoading) = (this, Hub.GetGuildRaidBossByPeriod(Raid.PeriodId), false);
        // "All bosses" takes entry 0, which puts mBosses[i] at entry i + 1.
        BossPulldown.Offer([LocalizedText.Get("sys.GUILDRAID_ALL_BOSSES"), .. mBosses.Select(static boss => boss.Name)], 0);
    }

    protected override void Update()
    {
        base.Update();
        // Undoes that shift: entry 3 is mBosses[2]. Entry 0 looks up index -1, which yields null
        // and so id 0, meaning all bosses.
        var wanted = (MockTab.IsOn ? GuildRaidBattleType.Mock : GuildRaidBattleType.Main, mBosses.ElementAtOrDefault(BossPulldown.Selection - 1)?.Id ?? 0);
        // Compares with the last loaded choice, so a change made during a load is picked up when
        // the load ends.
        if (IsLoading || wanted == (BattleType, BossId)) return;
        (BattleType, BossId) = wanted;
        Scroll.ToTop();
        Load(PIN_LOAD);
    }

    protected override int Refresh()
    {
        ReportTemplate.Repeat(CurrentReportData.List, GuildRaidReportInfo.Show);
        return CurrentReportData.List.Count;
    }
}

/// <summary>One battle. Its party can be copied into one of the player's own teams.</summary>
[Pin(PIN_IN_COPY, "Copy", PinTypes.Input, 2)]
public partial class GuildRaidReportInfo : GuildRaidScreen
{
    public const int PIN_IN_COPY = 2;

    public Pulldown TeamPulldown;
    public GameObject PostButton;

    private GuildRaidReportData mReport;

    /// <summary>
    /// Static because the list and the log set it from outside this window.
    /// </summary>
    public static int WantedReportId { get; set; }

    /// <summary>What the request leaves for the next of these windows.</summary>
    public static GuildRaidReportData? StaticReportData { get; set; }

    /// <summary>
    /// Also draws the rows of GuildRaidMyReportList, so a change here affects both. The object must
    /// have a GuildRaidPartyList somewhere below it, or First throws.
    /// </summary>
    public static void Show(GameObject on, GuildRaidReportData report)
    {
        DataSource.Bind(on, report);
        BindBoss(on, Hub.GetGuildRaidBossParam(report.BossId));
        on.AllInChildren<GuildRaidPartyList>(inactive: true).First().Setup(report.Deck);
    }

    /// <summary>
    /// Takes the report over and clears the static, so that a later window can't show this one
    /// again. StaticReportData must therefore be filled before Start runs.
    /// </summary>
    protected override void Start()
    {
        (mReport, StaticReportData) = (StaticReportData!, null);
        Show(GameObject, mReport);
        var teams = Teams();
        TeamPulldown.Offer(teams.Select(static team => team.Name), 0);
        // With a single team there is nothing to choose.
        TeamPulldown.GameObject.SetActive(teams.Count > 1);
        PostButton.SetActive(mReport.CanPost);
        UpdateWidgets();
    }
}

/// <summary>A strip with the newest line of the guild's log. It unfolds into the whole log, newest first.</summary>
[Pin(PIN_RELOAD, "Reload", PinTypes.Input, 2)]
[Pin(PIN_TOGGLE, "Window Open or Close", PinTypes.Input, 11)]
[Pin(PIN_REQUEST_NEXT, "Request Next", PinTypes.Output, 101)]
[Pin(PIN_DETAIL, "Detail", PinTypes.Output, 102)]
public class GuildRaidBattleLogWindow : GuildScreen<GuildRaidBattleLogWindow>
{
    public const int PIN_RELOAD = 2, PIN_TOGGLE = 11, PIN_REQUEST_NEXT = 101, PIN_DETAIL = 102;
    /// <summary>
    /// Must equal the number of lines in a full page, because Update takes a shorter log as the
    /// sign that the end is reached.
    /// </summary>
    public const int LogCountByOneAPI = 20;
    private const float FoldSpeed = 2400;

    public int WindowHeightMin, WindowHeightMax;
    public ScrollView Scroll;
    public GameObject LogTemplate;

    private List<GuildRaidBattleLog> mLog = [];
    private bool mIsOpen, mIsLoading;

    public int CurrentPage { get; private set; }

    /// <summary>
    /// Starts the log over with at most one line and no page loaded.
    /// </summary>
    public void SetupBattleLog(JSON_GuildRaidBattleLog? newest)
    {
        (mLog, CurrentPage) = (newest is null ? [] : [GuildRaidBattleLog.From(newest)], 0);
        Activated(PIN_RELOAD);
    }

    /// <summary>
    /// The first page replaces the strip's single line; later ones are appended. The increment
    /// happens inside the test, so page 0 replaces and leaves CurrentPage at 1. A null page counts
    /// as an empty one. Nothing is redrawn here: that takes PIN_RELOAD afterwards, which also
    /// allows the next request.
    /// </summary>
    public void AddPage(JSON_GuildRaidBattleLog[]? lines) => mLog = [.. CurrentPage++ == 0 ? [] : mLog, .. (lines ?? []).Select(GuildRaidBattleLog.From)];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_TOGGLE)
        {
            mIsOpen = !mIsOpen;
            Scroll.ToTop();
        }
        else mIsLoading = false;
        LogTemplate.Repeat(mIsOpen ? mLog : mLog.Take(1));
    }

    public void OnDetail(GameObject line)
    {
        GuildRaidReportInfo.WantedReportId = BoundAt<GuildRaidBattleLog>(line)!.ReportId;
        // Lines with report id 0 have no report to open.
        if (GuildRaidReportInfo.WantedReportId != 0) Fire(PIN_DETAIL);
    }

    protected override void Update()
    {
        var rect = (RectTransform)Transform;
        // Moves toward the open or folded height at a steady speed and stops at the limits. With a
        // Delta of 1/60 that is 40 units a frame.
        float height = Math.Clamp(rect.SizeDelta.Y + (mIsOpen ? FoldSpeed : -FoldSpeed) * Clock.Delta, WindowHeightMin, WindowHeightMax);
        if (height != rect.SizeDelta.Y) rect.SizeDelta = rect.SizeDelta with { Y = height };
        // Unfolding asks for page 0 at once, without scrolling. After that, 45 lines from 3 pages
        // are fewer than 60, so the last page was short and nothing more is asked for. Exactly 40
        // lines from 2 pages cost one more request, whose empty page ends it.
        if (mIsLoading || !mIsOpen || mLog.Count < CurrentPage * LogCountByOneAPI || (CurrentPage > 0 && !Scroll.IsNearEnd())) return;
        mIsLoading = true;
        Fire(PIN_REQUEST_NEXT);
    }
}

using System.Collections;

namespace VIDA;

/// <summary>The player's own battles of this season. What was looked at once is there at once when it is chosen again.</summary>
[Pin(PIN_IN_INITIALIZE, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_OUT_REFRESH, "Refresh", PinTypes.Output, 11)]
[Pin(PIN_DETAIL, "Detail", PinTypes.Output, 13)]
public class GuildRaidMyReportList : GuildRaidPagedScreen
{
    public const int PIN_IN_INITIALIZE = 1, PIN_OUT_REFRESH = 11, PIN_DETAIL = 13;

    private static GuildRaidMyReportList? mInstance;

    public GameObject ReportTemplate;
    public Toggle MockTab;
    public Pulldown BossPulldown;

    private readonly Dictionary<(GuildRaidBattleType, int), GuildRaidPages<GuildRaidReportData>> Reports = [];
    private List<GuildRaidBossParam> mBosses = [];
    private GameTask? mDeckLoader;

    public static GuildRaidMyReportList? Instance => mInstance.OrNull();

    public GuildRaidBattleType BattleType { get; private set; } = GuildRaidBattleType.Main;

    /// <summary>0 for all.</summary>
    public int BossId { get; private set; }

    public GuildRaidPages<GuildRaidReportData> CurrentReportData =>
        Reports.TryGetValue((BattleType, BossId), out var pages) ? pages : Reports[(BattleType, BossId)] = new();

    protected override int? NextPagePin => CurrentReportData.HasMore ? PIN_OUT_REFRESH : null;

    public void SetupReport(JSON_GuildRaidReport[]? reports, int totalPage) =>
        CurrentReportData.Take(reports, static json => GuildRaidReportData.From(json, canPost: false), totalPage, overwrite: false);

    public void OnDetail(GameObject row)
    {
        GuildRaidReportInfo.WantedReportId = BoundAt<GuildRaidReportData>(row)!.ReportId;
        Fire(PIN_DETAIL);
    }

    protected override void Awake()
    {
        (mInstance, mBosses) = (this, Hub.GetGuildRaidBossByPeriod(Raid.PeriodId));
        BossPulldown.Offer([LocalizedText.Get("sys.GUILDRAID_ALL_BOSSES"), .. mBosses.Select(static boss => boss.Name)], 0);
    }

    protected override void Update()
    {
        base.Update();
        var wanted = (MockTab.IsOn ? GuildRaidBattleType.Mock : GuildRaidBattleType.Main, mBosses.ElementAtOrDefault(BossPulldown.Selection - 1)?.Id ?? 0);
        if (IsLoading || wanted == (BattleType, BossId)) return;
        (BattleType, BossId) = wanted;
        Scroll.ToTop();
        if (CurrentReportData.IsLoaded) Activated(PIN_IN_INITIALIZE);
        else Load(PIN_OUT_REFRESH);
    }

    protected override int Refresh()
    {
        var rows = ReportTemplate.Repeat(CurrentReportData.List, static (row, report) => BindBoss(row, Hub.GetGuildRaidBossParam(report.BossId)));
        mDeckLoader?.Stop();
        mDeckLoader = StartTask(LoadDecks([.. rows.Zip(CurrentReportData.List)]));
        return rows.Count;
    }

    /// <summary>Parties are many pictures, so each takes a frame of its own.</summary>
    private static IEnumerator LoadDecks(List<(GameObject Row, GuildRaidReportData Report)> rows)
    {
        foreach (var (row, report) in rows)
        {
            row.AllInChildren<GuildRaidPartyList>(inactive: true).First().Setup(report.Deck);
            GameParameter.UpdateAll(row);
            yield return null;
        }
    }
}

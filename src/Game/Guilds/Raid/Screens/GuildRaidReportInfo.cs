namespace VIDA;

/// <summary>One battle. Its party can be copied into one of the player's own teams.</summary>
[Pin(PIN_IN_COPY, "Copy", PinTypes.Input, 2)]
public partial class GuildRaidReportInfo : GuildRaidScreen
{
    public const int PIN_IN_COPY = 2;

    public Pulldown TeamPulldown;
    public GameObject PostButton;

    private bool IsPerfect, IsChangeCardLeader;

    public GuildRaidReportData ReportData { get; private set; }

    /// <summary>The report to ask for next.</summary>
    public static int WantedReportId { get; set; }

    /// <summary>What the request leaves for the next of these windows.</summary>
    public static GuildRaidReportData? StaticReportData { get; set; }

    protected override void Start()
    {
        (ReportData, StaticReportData) = (StaticReportData!, null);
        DataSource.Bind(GameObject, ReportData);
        BindBoss(GameObject, Hub.GetGuildRaidBossParam(ReportData.BossId));
        GameObject.AllInChildren<GuildRaidPartyList>(inactive: true).First().Setup(ReportData.Deck);
        var teams = Teams();
        TeamPulldown.Offer(teams.Select(static team => team.Name), 0);
        TeamPulldown.GameObject.SetActive(teams.Count > 1);
        PostButton.SetActive(ReportData.CanPost);
        UpdateWidgets();
    }
}

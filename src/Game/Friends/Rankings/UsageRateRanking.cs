namespace VIDA;

public class ReqRanking(string[] inames) : WebAPI("btl/usedunit/multiple", ("inames", inames));

/// <summary>Fetches which units are used most, in all kinds of battle at once.</summary>
[NodeType("System/ReqRanking", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Quest", PinTypes.Input, 1)]
[Pin(2, "Arena", PinTypes.Input, 2)]
[Pin(3, "TowerMuch", PinTypes.Input, 3)]
[Pin(100, "Success", PinTypes.Output, 100)]
public class FlowNode_ReqRanking : RequestNode<object>
{
    public override void OnActivate(int pinID)
    {
        if (pinID is < 0 or > 3) return;
        if (pinID > 0) this.Get<UsageRateRanking>()?.OnChangedToggle(pinID - 1);
        Send(static () => new ReqRanking(UsageRateRanking.ViewInfo), 100);
    }

    protected override void Read(WWWResult www) => Hub.Deserialize(ReadBody<RankingData[]>(www));
}

/// <summary>The units that players use most, by kind of battle.</summary>
[Pin(1, "Refresh", PinTypes.Input, 1)]
public class UsageRateRanking : Screen
{
    public static readonly string[] ViewInfo = ["quest", "arena", "tower_match"];

    public UsageRateRankingItem? ItemBase;

    /// <summary>Shown while the counting isn't done.</summary>
    public GameObject? Aggregating;
    public ScrollView? List;
    public Toggle[] RankingToggle = [];

    private ViewInfoType mNowViewInfoType;

    public enum ViewInfoType : byte { Quest, Arena, TowerMatch, Num }

    public int NowViewInfoIndex => (int)mNowViewInfoType;
    public string NowViewInfo => ViewInfo[NowViewInfoIndex];

    public override void Activated(int pinID)
    {
        if (pinID == 1) Refresh();
    }

    public void OnChangedToggle(int index) => OnChangedToggle((ViewInfoType)index);

    public void OnChangedToggle(ViewInfoType kind)
    {
        mNowViewInfoType = kind;
        List.OrNull()?.Content.OrNull()?.AnchoredPosition = default;
        foreach (var (i, tab) in RankingToggle.Index()) tab.IsOn = i == (int)kind;
        Refresh();
    }

    public void Refresh()
    {
        bool isReady = Hub.UnitRanking.GetValueOrDefault(NowViewInfo) is { isReady: 1 };
        GameUtility.SetGameObjectActive(Aggregating, !isReady);
        if (!isReady) return;
        var known = (Hub.UnitRanking[NowViewInfo].ranking ?? []).Index().Where(static place => Hub.MasterParam.ContainsUnitID(place.Item.unit_iname));
        ItemBase.Repeat(known, static (row, place) => row.Refresh(place.Index + 1, place.Item));
    }

    protected override void Start()
    {
        foreach (var (i, tab) in RankingToggle.Index())
            tab.Changed.Add(on =>
            {
                if (on && i != NowViewInfoIndex) OnChangedToggle(i);
            });
    }
}

public class UsageRateRankingItem : RankedRow
{
    public RawImage? JobIcon;

    public void Refresh(int rank, RankingUnitData used)
    {
        var hub = GameManager.Instance;
        var (unit, job) = (hub.GetUnitParam(used.unit_iname)!, hub.MasterParam.FindJobParam(used.job_iname));
        var shown = new UnitData();
        shown.Setup(used.unit_iname, 0, 1, 1, used.job_iname, 1, unit.element);
        Show(rank, LocalizedText.Get("sys.RANKING_UNIT_NAME", unit.name, job?.name), Written.Number(used.num), shown);
        if (JobIcon && job is not null) hub.ApplyTextureAsync(JobIcon, AssetPath.JobIconSmall(job));
    }
}

namespace VIDA;

/// <summary>All banners that run, in three tabs.</summary>
[Pin(50, "ToStory", PinTypes.Output)]
[Pin(51, "ToEvent", PinTypes.Output)]
[Pin(52, "ToMulti", PinTypes.Output)]
[Pin(53, "ToShop", PinTypes.Output)]
[Pin(54, "ToGacha", PinTypes.Output)]
[Pin(55, "ToURL", PinTypes.Output)]
[Pin(56, "ToArena", PinTypes.Output)]
[Pin(57, "ToPVP", PinTypes.Output)]
[Pin(58, "ToOrdeal", PinTypes.Output)]
[Pin(59, "ToBeginner", PinTypes.Output)]
[Pin(60, "ToAdvance", PinTypes.Output)]
[Pin(61, "ToGenesis", PinTypes.Output)]
[Pin(62, "ToGenesisTop", PinTypes.Output)]
[Pin(63, "ToGuild", PinTypes.Output)]
[Pin(64, "ToPointQuest", PinTypes.Output)]
public class EventPopup : Screen
{
    public EventPopupListItem? EventBannerTemplate;
    public Transform? ListRoot;
    public ScrollView? ScrollObj;
    public Toggle? EventTab, CampaignTab, InfomationTab;

    /// <summary>Shown on a tab without banners.</summary>
    public GameObject? Nothing;

    private BannerParam[] banners = [];

    /// <summary>Where the next window opens.</summary>
    public static BannerTabType InitTabType { get; set; } = BannerTabType.infomationTab;

    public static int PinOf(BannerWay way) => way switch
    {
        BannerWay.Multi => 52,
        BannerWay.Shop or BannerWay.Gacha or BannerWay.URL => EventBannerScroll.PinOf(way) + 1,
        _ => EventBannerScroll.PinOf(way),
    };

    public static BannerParam[] MakeValidBannerParams() => BannerWays.Sift(static banner =>
    {
        var hub = GameManager.Instance;
        bool named = !string.IsNullOrEmpty(banner.sval), inPeriod = banner.IsAvailablePeriod(TimeManager.ServerTime);
        return banner.type switch
        {
            BannerType.storyQuest => BannerWays.IsStoryOpen(banner.sval),
            BannerType.eventQuest or BannerType.multiQuest or BannerType.advanceQuest when named => inPeriod && BannerWays.IsOpen(BannerWays.Available(banner.sval)),
            BannerType.genesisQuest when named => inPeriod && BannerWays.IsOpen(hub.FindQuest(banner.sval)),
            BannerType.shop when !hub.IsLimitedShopOpen => false,
            BannerType.shop when named && hub.LimitedShopList is { } shops =>
                Array.Find(shops, shop => shop.gname == banner.sval) is { } shop && BannerWays.RunsFor(banner, shop.start, shop.end),
            BannerType.url => named && inPeriod,
            _ => inPeriod,
        };
    });

    protected override void Start()
    {
        banners = MakeValidBannerParams();
        var first = TabOf(InitTabType);
        foreach (var (toggle, tab) in new[] { (EventTab, BannerTabType.eventTab), (CampaignTab, BannerTabType.campaignTab), (InfomationTab, BannerTabType.infomationTab) })
        {
            if (tab == first) toggle.OrNull()?.IsOn = true;
            toggle.OrNull()?.Changed.Add(on =>
            {
                if (on) Setup(tab);
            });
        }
        Setup(first);
    }

    protected override void OnDestroy() => InitTabType = BannerTabType.infomationTab;

    private static BannerTabType TabOf(BannerTabType tab) => tab == BannerTabType.none ? BannerTabType.infomationTab : tab;

    private void Setup(BannerTabType tab)
    {
        var rows = EventBannerTemplate.Repeat(banners.Where(banner => TabOf(banner.tab_type) == tab), (row, banner) =>
        {
            row.Setup(banner);
            row.Get<Button>()?.Clicked.Add(() => Select(banner));
        }, ListRoot);
        GameUtility.SetGameObjectActive(Nothing, rows.Count == 0);
        ScrollObj.OrNull()?.VerticalPosition = 1;
    }

    private void Select(BannerParam banner)
    {
        if (BannerWays.Follow(banner) is { } way) Fire(PinOf(way));
    }
}

public class EventPopupListItem : Component
{
    public Label? EndAtText, MessageText;

    public void Setup(BannerParam banner)
    {
        foreach (var (label, text) in new[] { (EndAtText, banner.end_at), (MessageText, banner.message) })
        {
            GameUtility.SetGameObjectActive(label, !string.IsNullOrEmpty(text));
            GameUtility.SetText(label, text ?? "");
        }
    }
}

using Tracewell;

namespace VIDA;

/// <summary>The strip of banners at home. It turns by itself and can be dragged round and round, since a copy of the first page follows the last.</summary>
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_NEXT, "PageNext", PinTypes.Input)]
[Pin(PIN_PREV, "PagePrev", PinTypes.Input)]
[Pin(PIN_SELECT, "Select", PinTypes.Input)]
[Pin(PIN_OPEN_POPUP, "Select(ポップアップ開く)", PinTypes.Input)]
[Pin(PIN_REFRESHED, "Refreshed", PinTypes.Output)]
[Pin(PIN_EMPTY, "ItemEmpty", PinTypes.Output)]
[Pin(50, "ToStory", PinTypes.Output)]
[Pin(51, "ToEvent", PinTypes.Output)]
[Pin(52, "ToShop", PinTypes.Output)]
[Pin(53, "ToGacha", PinTypes.Output)]
[Pin(54, "ToURL", PinTypes.Output)]
[Pin(55, "ToMulti", PinTypes.Output)]
[Pin(56, "ToArena", PinTypes.Output)]
[Pin(57, "ToPVP", PinTypes.Output)]
[Pin(58, "ToOrdeal", PinTypes.Output)]
[Pin(59, "ToBeginner", PinTypes.Output)]
[Pin(60, "ToAdvanceEvent", PinTypes.Output)]
[Pin(61, "ToGenesisEvent", PinTypes.Output)]
[Pin(62, "ToGenesisEventTop", PinTypes.Output)]
[Pin(63, "ToGuild", PinTypes.Output)]
[Pin(64, "ToPointQuest", PinTypes.Output)]
[Pin(PIN_SCENE_CHANGE, "SceneChange", PinTypes.Output)]
[Pin(PIN_POPUP_CHOSEN, "Selected(ポップアップ開く)", PinTypes.Output)]
public partial class EventBannerScroll : VIDA_ScrollRect, IFlowInterface
{
    public const int PIN_REFRESH = 1, PIN_NEXT = 10, PIN_PREV = 11, PIN_SELECT = 12, PIN_OPEN_POPUP = 110;
    public const int PIN_REFRESHED = 48, PIN_EMPTY = 49, PIN_SCENE_CHANGE = 101, PIN_POPUP_CHOSEN = 111;

    public ToggleGroup? PageToggleGroup;
    public GameObject? TemplateBannerNormal, TemplateBannerShop;
    public Toggle? TemplatePageIcon;

    private readonly List<RectTransform> pages = [];
    private readonly List<Toggle> dots = [];
    private BannerParam[] banners = [];
    private string[] spentTabs = [];

    public int PageCount => banners.Length;
    public int PageNow { get; private set; }

    public static int PinOf(BannerWay way) => 50 + (int)way;

    public static BannerParam[] makeValidBannerParams() => BannerWays.Sift(static banner => banner.IsHomeBanner && IsUnlocked(banner.type) && Runs(banner));

    public void Activated(int pinID)
    {
        if (pinID == PIN_REFRESH) Fire(Refresh() ? PIN_REFRESHED : PIN_EMPTY);
        else if (pinID is PIN_NEXT or PIN_PREV) mMove ??= movePage(PageNow, PageNow + (pinID == PIN_NEXT ? 1 : -1));
        else if (pinID == PIN_SELECT && getCurrentPageBannerParam() is { } tapped) Select(tapped);
        else if (pinID == PIN_OPEN_POPUP && getCurrentPageBannerParam() is { } shown)
        {
            EventPopup.InitTabType = shown.tab_type;
            Fire(PIN_POPUP_CHOSEN);
        }
    }

    public BannerParam? getCurrentPageBannerParam() => banners.ElementAtOrDefault(PageNow);

    public bool Refresh()
    {
        foreach (var old in pages.Concat<Component>(dots))
        {
            old.GameObject.SetActive(false);
            Objects.Destroy(old.GameObject);
        }
        pages.Clear();
        dots.Clear();
        (banners, spentTabs) = (makeValidBannerParams(), GameManager.Instance.Player.SpentKilnTabs);
        foreach (var banner in banners.Concat(banners.Take(1)))
        {
            var page = Objects.Copy((banner.type == BannerType.shop ? TemplateBannerShop.OrNull() : null) ?? TemplateBannerNormal!, Content!);
            DataSource.Bind(page, banner);
            page.SetActive(true);
            pages.Add((RectTransform)page.Transform);
        }
        dots.AddRange(banners.Select(_ => Objects.Copy(TemplatePageIcon!, PageToggleGroup!.Transform)));
        dots.ForEach(static dot => dot.GameObject.SetActive(true));
        PageToggleGroup!.GameObject.SetActive(PageCount > 1);
        (mMove, mElapsed, Offset) = (null, 0, 0);
        onPageChanged(0);
        return PageCount > 0;
    }

    private static bool IsUnlocked(BannerType type) => type switch
    {
        BannerType.arena => UnlockTargets.Arena,
        BannerType.eventQuest => UnlockTargets.EventQuest,
        BannerType.ordealQuest => UnlockTargets.Ordeal,
        BannerType.towerQuest => UnlockTargets.Tower,
        BannerType.pvp => UnlockTargets.MultiVS,
        _ => (UnlockTargets?)null,
    } is not { } feature || GameManager.Instance.Player.CheckUnlock(feature);

    private static bool Runs(BannerParam banner)
    {
        var hub = GameManager.Instance;
        bool named = !string.IsNullOrEmpty(banner.sval), inPeriod = banner.IsAvailablePeriod(TimeManager.ServerTime);
        return banner.type switch
        {
            BannerType.storyQuest => named ? BannerWays.IsStoryOpen(banner.sval) : inPeriod && hub.Player.FindLastStoryQuest() is not null,
            BannerType.eventQuest or BannerType.multiQuest or BannerType.advanceQuest or BannerType.ordealQuest =>
                named ? BannerWays.IsOpen(BannerWays.Available(banner.sval)) : inPeriod,
            BannerType.gacha when named =>
                Array.Find(hub.Gachas, summons => summons.iname == banner.sval) is { } summons && BannerWays.RunsFor(banner, summons.startat, summons.endat),
            BannerType.shop => hub.IsLimitedShopOpen && (named && hub.LimitedShopList is not null || inPeriod),
            BannerType.url => named && inPeriod,
            BannerType.gacha or BannerType.towerQuest or BannerType.arena or BannerType.pvp => inPeriod,
            BannerType.genesisQuest => !named || BannerWays.IsOpen(hub.FindQuest(banner.sval)),
            _ => true,
        };
    }

    private static void SendLogBannerName(string? sprite)
    {
        var record = new FlowNode_SendLogMessage.SendLogGenerator();
        record.AddCommon(bDeviceID: true, bOsname: false, bOkyakusamaCode: false, bUserAgent: true);
        record.Add("msg", "banner");
        if (!string.IsNullOrEmpty(sprite)) record.Add("Image", sprite);
        FlowNode_SendLogMessage.SendLogMessage(record, "HomeBanner", Logger.Destination.ActionLog);
    }

    private void Select(BannerParam banner)
    {
        if (BannerWays.Follow(banner) is { } way)
        {
            Fire(PinOf(way));
            if (way != BannerWay.URL) Fire(PIN_SCENE_CHANGE);
        }
        SendLogBannerName(banner.banr_sprite);
    }

    private void onPageChanged(int page)
    {
        PageNow = page;
        foreach (var (i, dot) in dots.Index()) dot.IsOn = i == page;
    }

    private void Fire(int pinID) => FlowNode_GameObject.ActivateOutputLinks(this, pinID);
}

using Content.Home;
using Content.Missions;
using Content.Quests;
using Content.Shops;
using Content.Tables;
using static VIDA.EventBannerScroll;

namespace Content.News;

/// <summary>The strip of banners at home, and the window with all of them.</summary>
internal static class Banners
{
    public const string Pictures = "Banners/Home";

    private static readonly Vector2 Size = new(298, 108);

    // The tower has a banner among the events, and a room of its own.
    private static readonly (BannerWay Way, string Room, BannerType[] Types)[] Ways =
    [
        (BannerWay.Story, "QuestList", [BannerType.storyQuest]),
        (BannerWay.Event, Quests.EventRoom.Name, [BannerType.eventQuest, BannerType.towerQuest]),
        (BannerWay.Gacha, Summons.KilnRoom.Name, [BannerType.gacha]),
        (BannerWay.Shop, Shops.MarketRoom.Name, [BannerType.shop]),
        (BannerWay.Multi, Multiplayer.CoopBoard.Name, [BannerType.multiQuest]),
        (BannerWay.Arena, Arena.ArenaRoom.Name, [BannerType.arena]),
        (BannerWay.PVP, Multiplayer.VersusHall.Name, [BannerType.pvp]),
        (BannerWay.Ordeal, Events.SagaRooms.Ordeals, [BannerType.ordealQuest]),
        (BannerWay.Beginner, Missions.MissionRoom.Name, [BannerType.beginner]),
        (BannerWay.Advance, Events.SagaRooms.Advance, [BannerType.advanceQuest]),
        (BannerWay.Genesis, Events.SagaRooms.Genesis, [BannerType.genesisQuest]),
        (BannerWay.GenesisTop, Events.SagaRooms.Genesis, [BannerType.genesisQuest]),
        (BannerWay.Guild, Guilds.GuildRoom.Name, [BannerType.guild, BannerType.guildTraining]),
        (BannerWay.PointQuest, Events.SagaRooms.Points, [BannerType.pointevent, BannerType.dragongod]),
    ];

    public static bool LeadsSomewhere(BannerType type) => Array.Exists(Ways, way => way.Types.Contains(type) && Rooms.Has(way.Room));

    public static void AddTo(HomeWindow home, GameObject canvas)
    {
        var later = Home.Home.Later(canvas, canvas);
        var strip = Ui.Image(later, Color.Clear).Named("Banners").Place(Align.LowerLeft, 24, 176, Size.X, Size.Y).GameObject.Add<EventBannerScroll>();
        strip.ViewArea = Ui.Clear(strip, "View");
        strip.ViewArea.GameObject.Add<ClipArea>();
        strip.Content = Ui.Make<RectTransform>(strip.ViewArea, "Content").Place(Align.UpperLeft, 0, 0, Size.X, Size.Y);
        strip.Content.GameObject.Add<RowLayout>();
        strip.Content.GameObject.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        strip.TemplateBannerNormal = Ui.Press(Picture(strip.Content).Named("Banner")).Click("BANNERS_TAPPED").Hidden().GameObject;

        Crier.AddTo(home, canvas, Ui.Line(canvas).Named("Crier").Place(Align.LowerLeft, 24, 138, Size.X, 34));
        var foot = Ui.Line(later, 8, Align.MiddleRight).Place(Align.LowerLeft, 24, 138, Size.X, 34);
        var dots = Ui.Line(foot, 0).Named("Dots");
        strip.PageToggleGroup = dots.GameObject.Add<ToggleGroup>();
        strip.TemplatePageIcon = Ui.PageDot(dots).Hidden();
        Ui.Button(foot, "", size: ButtonSize.Small, icon: Sign.Menu).Named("AllBanners").Click("BANNERS_ALL");

        var pins = strip.Pins();
        canvas.Node<FlowNode_OnEnable>().Link("Enable - Output", canvas.Node<FlowNode_EventBannerStartCheck>()).Link(pins, PIN_REFRESH);
        canvas.Doorbell("BANNERS_TAPPED").Link(pins, PIN_SELECT);
        canvas.Doorbell("BANNERS_ALL").Link(pins, PIN_OPEN_POPUP);
        pins.Link(PIN_POPUP_CHOSEN, canvas.Popup(Window), "Create");
        Lead(pins, PinOf);
    }

    [Data(Pictures)]
    private static GachaTabSprites Table()
    {
        string[] names = [.. Sheet.Read("Banners").Rows.Select(static row => row["picture"]).Distinct()];
        return new() { SpriteNames = names, Sprites = Array.ConvertAll(names, static name => Summons.Kiln.Piece("tab_" + name)) };
    }

    [Tree("UI/Banners")]
    private static GameObject Window()
    {
        var window = Ui.Dialog<EventPopup>("AllBanners", WindowSize.Medium).KeepsHeight(500);
        Ui.Header(window, "sys.BANNERS_TITLE", exit: "Closed");
        var tabs = Ui.Tabs(window, "sys.BANNERS_EVENTS", "sys.BANNERS_CAMPAIGNS", "sys.BANNERS_NOTICES");
        (window.EventTab, window.CampaignTab, window.InfomationTab) = (tabs[0], tabs[1], tabs[2]);
        window.ScrollObj = Ui.List(window, 2, Size * 1.14f);
        window.ListRoot = window.ScrollObj.Content;
        window.EventBannerTemplate = Ui.Press(Picture(window.ScrollObj)).Hidden().GameObject.Add<EventPopupListItem>();
        window.Nothing = Ui.Text(window, "sys.BANNERS_NONE", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        foreach (var trigger in Lead(window.Pins(), EventPopup.PinOf)) trigger.Link(window.Exit("Closed"));
        return window.GameObject;
    }

    private static EventBanner2 Picture(EngineObject parent)
    {
        var plate = Ui.Image(parent, Skin.Of(Plate.Dark)).Size(Size.X, Size.Y); // its picture comes a moment later
        plate.Kind = ImageKind.Sliced;
        Ground.SetVivid(plate);
        var banner = plate.GameObject.Add<EventBanner2>();
        banner.Message = Ui.Text(plate, "", TextLook.Heading).Cover(22, 8, 128, 14);
        return banner;
    }

    /// <returns>The nodes that raise the ways to the rooms.</returns>
    private static List<FlowNode> Lead(FlowNode pins, Func<BannerWay, int> pinOf)
    {
        var isTower = pins.Node<FlowNode_EventPageListTypeIs>(static n => n.m_TargetEventQuestListType = GlobalVars.EventQuestListType.Tower);
        pins.Link(pinOf(BannerWay.Event), isTower);
        return
        [
            isTower.Link("==", pins.To(Towers.TowerRoom.Name)),
            .. Ways.Where(static way => Rooms.Has(way.Room)).Select(way => way.Way switch
            {
                BannerWay.Event => isTower.Link("!=", pins.To(way.Room)),
                BannerWay.Beginner => pins.LeadsToPage(pinOf(way.Way), MissionPages.Page.Handbook),
                BannerWay.Shop => pins.ToMarket(pinOf(way.Way), EShopType.Limited),
                _ => pins.Link(pinOf(way.Way), pins.To(way.Room)),
            }),
        ];
    }
}

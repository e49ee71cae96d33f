using Content.Home;
using Content.Quests;
using Content.Shops;
using Content.Store;
using Content.Tables;
using Scene = VIDA.LoginInfoParam.SelectScene;

namespace Content.News;

/// <summary>The town's newspaper, the poster that greets the player, and the window for any page of the site.</summary>
internal static class Crier
{
    private const string PosterPath = "UI/LoginInfo", GemShop = "POSTER_GEMS";

    // Where the links of a page may lead.
    private static readonly (string Menu, string Room)[] Menus =
    [
        ("MENU_QUEST", "QuestList"), ("MENU_GACHA", Summons.KilnRoom.Name), ("MENU_DAILY", Missions.MissionRoom.Name), ("MENU_UNITLIST", "UnitList"),
        ("MENU_SHOP", Shops.MarketRoom.Name), ("MENU_ARENA", "Arena"), ("MENU_MULTI", Multiplayer.CoopBoard.Name), ("MENU_MULTITOWER", Towers.CrewTowerRoom.Name),
        ("MENU_INN", Friends.InnRoom.Name), ("MENU_PARTY", "UnitList"), ("MENU_REPLAY", Quests.ReplayRoom.Name),
        ("MENU_SHOP_TABI", Shops.MarketRoom.Name), ("MENU_SHOP_KIMAGURE", Shops.MarketRoom.Name), ("MENU_SHOP_MONOZUKI", Shops.MarketRoom.Name),
    ];

    public static void AddTo(HomeWindow home, GameObject canvas, EngineObject line)
    {
        home.LoginInfoPath = PosterPath;
        canvas.Add<LoginNewsChecker>();
        Ui.Button(line, "sys.NEWS_BUTTON", size: ButtonSize.Small, icon: Sign.News).Named("News").Click("HOME_NEWS");
        canvas.Doorbell("HOME_NEWS").Link(canvas.Node<FlowNode_GUI>().SubPins(Paper), "Create");
        home.Hearing(GemShop).Link(home.Popup(Store.GemShop.Screen), "Create");
        foreach (var (menu, room) in Menus.Where(static way => Rooms.Has(way.Room)))
            home.Hearing(menu).Link(home.Pins(), Rooms.PinOf(room));
    }

    [File(ServerTables.Folder + "News.json")]
    private static string Articles() => ServerTables.Json("News");

    [File(ServerTables.Folder + "Pages.json")]
    private static string Pages() => ServerTables.Json("Pages");

    [Data("LoginInfo/Posters")]
    private static SpriteSheet Posters() => new()
    {
        Items = [.. ((string[])["storm", "street", "errands", "bargains"]).Select(static name => new SpriteSheet.Item { n = name, s = Ref.To<Sprite>("Posters/" + name) })],
    };

    [Tree(FlowNode_WebView.TemplatePath)]
    private static GameObject AnyPage() => Page("WebView", "").GameObject;

    /// <summary>What the help centre says about the hunt.</summary>
    [Tree("UI/HuntHelp")]
    public static GameObject AboutTheHunt()
    {
        var page = Page("HuntHelp", "How the hunt goes");
        var help = page.GameObject.Add<WebviewWindow>();
        (help.URL_Type, help.WebViewContainer) = (WebviewWindow.URLType.RaidInfo, page);
        return page.GameObject;
    }

    [Tree("UI/News")]
    public static GameObject Paper()
    {
        var page = Page("NewsPaper", "sys.NEWS_TITLE", reader: "Portraits/suzu");
        page.GameObject.Add<NewsWindow>().mWebView = page;
        return page.GameObject;
    }

    [Tree(PosterPath)]
    private static GameObject Poster()
    {
        var top = Ui.Sheet("LoginInfo");
        var window = Ui.Dialog<LoginInfoWindow>("Poster", WindowSize.Medium);
        window.Transform.SetParent(top.Transform, keepWorld: false);
        Ui.Header(window, "sys.NEWS_POSTER_TITLE");
        window.InfoImage = Ui.Image(Ui.Make<RectTransform>(window, "Wall").Size(700, 313)).Cover();

        var latest = Ui.Line(window);
        var news = latest.Node<LoginNewsInfo>(n => n.mRootNewsInfoObj = latest.GameObject);
        Ui.Icon(latest, Sign.News, 28);
        news.mTitleText = Ui.Text(Ui.Make<RectTransform>(latest, "Headline").Size(540, 36), "", TextLook.Strong).Place(Align.MiddleLeft, 0, 0, 540, 36);
        Ui.Button(latest, "sys.NEWS_READ", size: ButtonSize.Small).Named("ReadLatest").Click("POSTER_LATEST");
        Ui.Space(window);
        window.CheckToggle = Ui.Toggle(Ui.Line(window), "sys.NEWS_NOT_TODAY").Named("NotToday"); // beside four buttons it has no room
        var footer = Ui.Footer(window, Align.MiddleRight);
        window.Url = Ui.Button(footer, "sys.NEWS_MORE").Click("POSTER_MORE").GameObject;
        window.Movie = Ui.Button(footer, "sys.NEWS_FILM", icon: Sign.Next).Named("Film").Click(window.Activated, LoginInfoWindow.PIN_INPUT_PLAYMOVIE).GameObject;
        window.CloseBtn = Ui.Button(footer, "sys.NEWS_LATER").Or(ButtonKind.Yolk).Named("Onward").GoesBack().Click("POSTER_CLOSED");
        window.Move = Ui.Button(footer, "…", ButtonKind.Yolk).Named("Follow").Size(width: 170);
        window.MoveBtnText = window.Move.InChildren<Label>();

        var (pins, close) = (window.Pins(), window.Node<FlowNode_DestroyObject>(n => n.Target = top));
        var article = window.Node<FlowNode_WebView>(static n =>
            (n.Title, n.URL, n.useVariable, n.URLMode) = ("sys.NEWS_TITLE", LoginNewsInfo.URL_KEY, true, FlowNode_WebView.URL_Mode.NewsHost));
        window.Event("POSTER_CLOSED").Link(close);
        foreach (var (menu, _) in Menus) window.Hearing(menu).Link(close); // a link of the article leads on only from under it
        window.Event("POSTER_MORE").Link(pins, LoginInfoWindow.PIN_INPUT_URLJUMP).Link(LoginInfoWindow.PIN_OUTPUT_URLJUMP, article, "Create");
        window.Event("POSTER_LATEST").Link(news).Link(article, "Create");
        foreach (var scene in Enum.GetValues<Scene>()) pins.Link((int)scene, close);
        foreach (var (scene, room) in new[] { (Scene.Gacha, Summons.KilnRoom.Name), (Scene.EventQuest, "Events"), (Scene.TowerQuest, "Tower") })
            if (Rooms.Has(room)) pins.Link((int)scene, window.To(room));
        pins.ToMarket((int)Scene.LimitedShop, EShopType.Limited);
        pins.Link((int)Scene.BuyShop, window.Raising(GemShop));
        Rooms.GoesOnLeaving(top);
        return top;
    }

    /// <summary>Where the player says who he is elsewhere. The page's ways on are those whom he may be.</summary>
    [Tree(SocialPage.Template)]
    private static GameObject SignIn()
    {
        var page = Page("SignIn", "sys.SOCIAL_TITLE", size: WindowSize.Small, close: ButtonKind.Plain);
        page.Way = Ui.Button(page.Text_Page!.Transform.Parent!, "…", ButtonKind.Cobalt, icon: Sign.Unit).Size(width: 494).Hidden();
        return page.GameObject;
    }

    public static WebView Page(string name, string title, string? reader = null, WindowSize size = WindowSize.Large, ButtonKind close = ButtonKind.Yolk)
    {
        var page = Ui.Sheet(name).Add<WebView>();
        Ui.Stretch((RectTransform)page.Transform); // some open it inside their own canvas
        Rooms.GoesOnLeaving(page.GameObject);
        var window = Ui.Dialog<RectTransform>("Page", size);
        window.SetParent(page.Transform, keepWorld: false);
        page.Text_Title = Ui.Header(window, title);
        page.Text_Page = Ui.Text(Ui.List(window), "sys.WEB_PAGE_LOADING", align: Align.UpperLeft);
        page.Text_Page.GameObject.Add<LinkedText>();
        var footer = Ui.Footer(window, Align.MiddleRight);
        if (reader is not null)
        {
            Ui.Picture(footer, Ref.To<Texture2D>(reader)).Size(56, 56);
            Ui.Text(footer, "sys.NEWS_DELIVERED", TextLook.Secondary).Grow();
        }
        var shut = Ui.Button(footer, "sys.CMD_CLOSE", close).Named("ClosePage").Size(width: 180).GoesBack();
        shut.ClickSound = (int)SystemSound.ECue.WindowClose;
        page.Btn_Close = shut;
        return page;
    }
}

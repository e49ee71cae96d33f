namespace Content.Shops;

/// <summary>Shops that open as a screen over any other room, and leave by their exit "Closed".</summary>
internal static class Shops
{
    /// <summary>
    /// Leads from an output to a fixed shop (arena, crews, tour), the guild's, or the duel's, which came with the duels. Output 2 of the answer follows
    /// when it closes.
    /// </summary>
    public static FlowNode_GUI OpensShop(this FlowNode from, PinRef output, EShopType type)
    {
        if (type == EShopType.Duel) return OpensChosen(from, output, type);
        return from.Link(output, from.Node<FlowNode_SetShopType>(), FlowNode_SetShopType.PinOf(type)).Link(from.Popup(type switch
        {
            EShopType.Port => Port,
            EShopType.Normal or EShopType.Tabi => Tansys,
            _ => Fixed,
        }), "Create");
    }

    /// <summary>The same for the event shop that the code has chosen.</summary>
    public static FlowNode_GUI OpensChosenShop(this FlowNode from, PinRef output) => OpensChosen(from, output, EShopType.Event);

    [Tree("UI/Shop/Bazaar")]
    public static GameObject Bazaar()
    {
        var screen = Screen("Bazaar", "sys.SHOP_BAZAAR_TITLE", EShopType.Limited, "sys.MARKET_BAZAAR_GREETS", "tent");
        var (shelves, fetch) = Shelves.Bazaar(Stall.Board(screen, "Shelves", tabsAbove: false));
        var ask = screen.Node<FlowNode_RequestBazaarShopList>(n => n.Bazaar = shelves);
        var hours = screen.Node<FlowNode_CheckBazaarOpenTime>();
        var closed = screen.Message("sys.MARKET_BAZAAR_CLOSED");
        screen.Node<FlowNode_Startup>().Link(ask).Link("Success", hours).Link("Open", fetch).WhenOver("Period", screen.Exit("Closed"));
        screen.Hearing(GameManager.NewDay).Link(ask); // each month has its barge, and each day its crate
        ask.Link("Failure", closed);
        hours.Link("Closed", closed).Link("Done", screen.Exit("Closed"));
        return screen.GameObject;
    }

    private static FlowNode_GUI OpensChosen(FlowNode from, PinRef output, EShopType type) =>
        from.Link(output, from.Node<FlowNode_SetShopType>(), FlowNode_SetShopType.PinOf(type)).Link(from.Popup(Event), "Create");

    [Tree("UI/Shop/Fixed")]
    private static GameObject Fixed() => Fixed("FixedShop", EShopType.Tabi, "sys.MARKET_SAYS_WON");

    /// <summary>A shelf of the general shop, for those who need something from it elsewhere.</summary>
    [Tree("UI/Shop/Shelf")]
    private static GameObject Tansys() => Fixed("Shelf", EShopType.Normal, "sys.MARKET_SAYS_NORMAL");

    private static GameObject Fixed(string screenName, EShopType keeper, string greeting)
    {
        var screen = Screen(screenName, "sys.SHOP_BUY_TITLE", keeper, greeting);
        var name = Title(screen).GameObject.Add<ShopText>();
        (name.Tour, name.Arena, name.Multi) = ("sys.SHOPNAME_TOUR", "sys.SHOPNAME_ARENA", "sys.SHOPNAME_MULTI");
        (name.Normal, name.Tabi) = ("sys.SHOPNAME_NORMAL", "sys.MARKET_SHELF_TABI");
        (name.AwakePiece, name.Artifact) = ("sys.SHOPNAME_KAKERA", "sys.SHOPNAME_ARTIFACT");
        var fetch = Shelves.Fixed(Stall.Board(screen, "Shelves", tabsAbove: false), static head => Ui.Space(head).Size(height: 1), out _);
        screen.Node<FlowNode_Startup>().Link(fetch);
        return screen.GameObject;
    }

    [Tree("UI/Shop/Stall")]
    private static GameObject Event()
    {
        var screen = Screen("EventStall", "sys.SHOP_BUY_TITLE", EShopType.Monozuki, "sys.MARKET_NEARLY_GREETS", "tent");
        screen.Node<FlowNode_Startup>().Link(Shelves.Event(Stall.Board(screen, "Shelves", tabsAbove: false), name: Title(screen))).WhenOver("Period", screen.Exit("Closed"));
        return screen.GameObject;
    }

    [Tree("UI/Shop/Port")]
    public static GameObject Port()
    {
        var screen = Screen("GuildShop", "sys.SHOPNAME_PORT", EShopType.Kimagure, "sys.MARKET_SAYS_PORT");
        var manager = screen.GameObject.Add<TessalineShopManager>();
        var board = Stall.Board(screen, "Shelves", tabsAbove: false);
        var (shelves, fetch) = Shelves.Limited(board, (head, _) =>
        {
            var (button, bright) = Stall.Tab(head, "Stall", ButtonSize.Small);
            var tab = manager.TemplateCategory = button.Transform.Parent!.GameObject.Add<TessalineShopItemCategory>();
            (tab.BtnSelect, tab.TextTitle, tab.GoActive) = (button, button.InChildren<Label>(), bright.GameObject);
            tab.GoLocked = Ui.Icon(button, Sign.Lock, 18).Place(Align.MiddleLeft, 10, 2, 18, 18).GameObject;
            manager.WindowCategory = manager.GoCategoryParent = head.GameObject;
        });
        (manager.WindowShop, manager.SrControllerShop) = (board.GameObject, board.InChildren<ScrollView>());
        var veil = Ui.Image(manager.SrControllerShop!, Skin.Mist with { A = 0.55f }).Named("NotYet");
        veil.Transform.SetParent(manager.SrControllerShop!.Transform, false);
        veil.Cover().RaycastTarget = false;
        Ui.Word(Ui.Tag(veil, Align.MiddleCenter, 0, 0), "sys.MARKET_STALL_LOCKED");
        shelves.GoNoSellMask = veil.Hidden().GameObject;

        var ask = screen.Node<FlowNode_SetLimitedShopList>();
        screen.Node<FlowNode_Startup>().Link(ask, "Request").Link("Success", manager.Pins(), TessalineShopManager.PIN_IN_INIT)
            .Link(TessalineShopManager.PIN_OUT_INIT_FINISHED, shelves.Pins(), LimitedShopBuyWindow.PIN_IN_REFRESH);
        ask.Link(FlowNode_SetLimitedShopList.PIN_OUT_PORTSHOP_GUILD_NOTJOINED, screen.Message(Till.NoGuild)).Link("Done", screen.Exit("Closed"));
        foreach (var told in fetch.GameObject.GetAll<FlowNode_EmbedSystemMessage>().Where(static told => told.m_Msg == Till.NoGuild)) told.Link("Done", screen.Exit("Closed"));
        manager.Pins().Link(TessalineShopManager.PIN_OUT_CATEGORY_SELECTED, fetch).WhenOver("Period", ask, "Request");
        screen.Hearing(GameManager.NewDay).Link(ask, "Request");
        return screen.GameObject;
    }

    private static Label Title(RectTransform screen) => screen.Find("Title")!.GameObject.Get<Label>()!;

    private static RectTransform Screen(string name, string title, EShopType keeper, string greeting, string backdrop = "stall")
    {
        var screen = Stall.Screen(name, title, backdrop);
        Stall.Keeper(screen, keeper);
        var greets = screen.Node<FlowNode_Startup>().Link(screen.Says(greeting));
        if (backdrop == "tent") screen.SpeaksInTent();
        else greets.Link(screen.Node<FlowNode_ShopVoice2>(), FlowNode_ShopVoice2.SetHouse)
            .Link("Out", screen.Node<FlowNode_ShopVoice2>(), FlowNode_ShopVoice2.TimeOfDay);
        return screen;
    }
}

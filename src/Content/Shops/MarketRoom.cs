using Content.Home;
using Content.Summons;
using static Content.Summons.Kiln;
using static VIDA.ParameterTypes;

namespace Content.Shops;

/// <summary>The market: Tansy's shop, the passing traders, the fair and the shard stall, one at a time behind four tabs.</summary>
internal static class MarketRoom
{
    public const string Name = "Shop";

    // Names the tab that it opens with, once.
    private const string Wanted = "MARKET_TAB", Shown = "MARKET_TAB_SHOWN";

    /// <summary>A mark shows while the surprise shop is there.</summary>
    public static void DressDoor(VIDA_Button door) => door.GameObject.Add<ShopHomeIcon>().GuerrillaIcon = Quests.QuestShortcuts.Shines(door);

    /// <summary>Leads from elsewhere to one of the tabs. Answers the node that raises the way.</summary>
    public static FlowNode_TriggerGlobalEvent ToMarket(this FlowNode from, PinRef output, EShopType tab) =>
        from.Link(output, from.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (Wanted, tab.ToString())), "Set")
            .Link("Assigned", from.Raising(Rooms.Way(Name)));

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        root.Get<Canvas>()!.SortingOrder = -1; // windows open over it
        var screen = Stall.Screen("Market", "sys.MARKET_TITLE", close: Rooms.Return);
        screen.SetParent(root.Transform, false);
        var manager = screen.GameObject.Add<ShopManager>();
        manager.Shop_Parent = Ui.Clear(screen, "Shop");
        (manager.Shop_Normal, manager.Shop_Limited) = (Ref.To<GameObject>("UI/Shop/Normal"), Ref.To<GameObject>("UI/Shop/Limited"));
        (manager.Shop_Event, manager.Shop_Kakera) = (Ref.To<GameObject>("UI/Shop/Event"), Ref.To<GameObject>("UI/Shop/Kakera"));

        var line = Ui.Line(screen, 10).Named("Tabs").Place(Align.UpperRight, -20, -82, 930, 50);
        var menu = screen.GameObject.Add<ShopMenu>();
        (string Text, UnlockTargets Needs)[] tabs =
        [
            ("sys.SHOPNAME_NORMAL", UnlockTargets.Shop), ("sys.MARKET_TRADERS", UnlockTargets.LimitedShop), ("sys.MARKET_FAIR", UnlockTargets.EventShop),
            ("sys.MARKET_SHARDS", UnlockTargets.ShopAwakePiece),
        ];
        var choose = new FlowNode_SetShopType[tabs.Length];
        var bright = new GameObject[tabs.Length];
        foreach (var (i, tab) in tabs.Index())
        {
            choose[i] = screen.Node<FlowNode_SetShopType>();
            choose[i].Link(menu.Pins(), i + 1);
            choose[i].Link(manager.Pins(), ShopManager.PIN_IN_LOADSHOP);
            var (button, light) = Stall.Tab(line, tab.Text);
            Ui.LevelLock(button.Leads(choose[i], FlowNode_SetShopType.PinOf(ShopMenu.Tabs[i])), tab.Needs);
            bright[i] = light.GameObject;
        }
        // Bix and Nearly look over the edge of their tabs. Nearly's stalls are shut while no token is asked for.
        Face<LimitedShopBtnBaloon>(line.Transform.Child(1), "bix");
        Face<EventShopBtnBaloon>(line.Transform.Child(2), "nearly");
        var (traders, tokens) = (line.Transform.Child(1).InChildren<LevelLock>()!, line.Transform.Child(2).InChildren<LevelLock>()!);
        traders.GameObject.Add<LimitedShopLock>().LockObject = traders.ShowLocked;
        tokens.GameObject.Add<EventShopLock>().LockObject = tokens.ShowLocked;
        menu.ActiveShop = bright[0];
        menu.ActiveLimited = bright[1];
        menu.ActiveCoin = bright[2];
        menu.ActiveKakera = bright[3];
        // The open tab lies over it.
        menu.GuerrillaBallon = Ui.Icon(line.Transform.Child(0).Child(0), Sign.Clock).Place(Align.MiddleRight, -14, 2, 24, 24).Hidden().GameObject;
        screen.Hearing(GuerrillaShopTimeLimit.Over).Link(menu.Pins(), ShopMenu.PIN_IN_NORMAL);

        var start = screen.Node<FlowNode_Startup>();
        FlowNode ask = start.Link(screen.Node<FlowNode_Variable>(static n => n.Name = Wanted), "SetIfNull");
        int otherwise = 9;
        foreach (var (type, tab) in ShopMenu.Tabs.Zip(choose).Skip(1))
        {
            ask = ask.Link(otherwise, screen.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (Wanted, type.ToString())), "Compare");
            ask.Link("== Variable", tab, FlowNode_SetShopType.PinOf(type));
            ask.Link("== Variable", screen.Node<FlowNode_Variable>(static n => n.Name = Wanted), "Set");
            otherwise = 11;
        }
        ask.Link(otherwise, choose[0], FlowNode_SetShopType.PinOf(EShopType.Normal));
        // When the room opens anew, it shows the same tab.
        var anew = screen.Hearing(Rooms.Anew);
        foreach (var (type, tab) in ShopMenu.Tabs.Zip(choose))
        {
            tab.Link(screen.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (Shown, type.ToString())), "Set");
            anew.Link(screen.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (Shown, type.ToString())), "Compare")
                .Link("== Variable", screen.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (Wanted, type.ToString())), "Set");
        }
        manager.Pins().Link(ShopManager.PIN_OUT_EXITSHOP, screen.Speaks(FlowNode_ShopVoice2.EType.shop), FlowNode_ShopVoice2.Farewell);
        manager.Pins().Link(ShopManager.PIN_OUT_lOAD_LIMITED, screen.Says("sys.MARKET_BIX_GREETS"));
        manager.Pins().Link(ShopManager.PIN_OUT_lOAD_EVENT, screen.Says("sys.MARKET_NEARLY_GREETS"));
        manager.Pins().Link(ShopManager.PIN_OUT_lOAD_KAKERA, screen.Says("sys.MARKET_SHARDS_GREETS"));
        return [root];
    }

    [Tree("UI/Shop/Normal")]
    private static GameObject General()
    {
        var window = Front<ShopWindow>(EShopType.Normal);
        var board = Stall.Board(window, "Shelves");
        List<(FlowNode_SetShopType Choose, EShopType Type, LevelLock Gate, Transform Tab)> tabs = [];
        var fetch = Shelves.Fixed(board, head =>
        {
            foreach (var type in (EShopType[])[EShopType.Normal, EShopType.Tabi, EShopType.Kimagure, EShopType.Monozuki, EShopType.Artifact, EShopType.Guerrilla])
            {
                var (button, bright) = Stall.Tab(head, "sys.MARKET_SHELF_" + type.ToString().ToUpperInvariant(), ButtonSize.Small);
                var tab = button.GameObject.Add<ShopTab>();
                (tab.Type, tab.Highlight) = (type, bright.GameObject);
                var choose = board.Node<FlowNode_SetShopType>();
                choose.Link(board.Says("sys.MARKET_SAYS_" + type.ToString().ToUpperInvariant()));
                button.Leads(choose, FlowNode_SetShopType.PinOf(type));
                tabs.Add((choose, type, Ui.LevelLock(button, type == EShopType.Guerrilla ? UnlockTargets.Shop : type.ToUnlockTargets()), button.Transform.Parent!));
            }
        }, out var foot);
        foreach (var tab in tabs) tab.Choose.Link(fetch);
        window.ShopLevelLock = [.. tabs.SkipLast(1).Select(static tab => tab.Gate)];
        Surprise(window, tabs[^1].Tab, tabs[^1].Choose, tabs[0].Choose);
        fetch.WhenOver(FlowNode_RequestShopItems.PIN_OUT_SHOP_BUY_OUTOF_PERIOD, tabs[0].Choose, FlowNode_SetShopType.PinOf(EShopType.Normal));

        var purse = window.Updates();
        var valuables = window.Node<FlowNode_ReqSellItemAutoCheck>().Ignores(FlowNode_ReqSellItemAutoCheck.PIN_OUT_NOTFIND);
        var more = window.Pins().Link(ShopWindow.PIN_OUT_SELL, window.Node<FlowNode_MoreValuables>());
        var sold = more.Link("More", valuables).Link(FlowNode_ReqSellItemAutoCheck.PIN_OUT_FINDITEM, window.Popup(Selling.Offer, "Yes"), "Create")
            .Link("Yes", window.Popup(Selling.Valuables), "Create");
        sold.Link("Destroyed", purse, "Update");
        sold.Link("Destroyed", more); // counts what is left
        var sell = window.Popup(Selling.Things);
        sell.Link("Destroyed", purse, "Update");
        sell.Link("Destroyed", window.Pins(), ShopWindow.PIN_IN_SELL);
        Ui.Button(foot, "sys.MARKET_SELL", ButtonKind.Plain, ButtonSize.Small, Sign.Bag).Size(150, 40).Leads(sell, "Create");

        window.Pins().Link(ShopFront.PIN_OUT_EXIT, window.Node<FlowNode_ClosePopupPlayerStatus>());
        return window.GameObject;
    }

    /// <summary>The surprise shop's tab, which is there while its clock runs. The player is led to it once when it has turned up.</summary>
    private static void Surprise(ShopWindow window, Transform tab, FlowNode_SetShopType choose, FlowNode_SetShopType everyday)
    {
        window.GuerrillaShopBanner = tab.Hidden().GameObject;
        var clock = tab.GameObject.Add<GuerrillaShopTimeLimit>();
        var tag = Ui.Tag(window, Align.LowerLeft, 100, 96, look: TagLook.Danger);
        tag.Transform.SetParent(tab, false);
        tag.Place(Align.LowerLeft, 4, -13, 0, 20).Spacing = 0; // hangs from it, between the word and the offers
        clock.Hour = Ui.Word(tag, size: 14);
        Ui.Word(tag, ":", 14);
        clock.Minute = Ui.Word(tag, size: 14);
        Ui.Word(tag, ":", 14);
        clock.Second = Ui.Word(tag, size: 14);
        window.Hearing(GuerrillaShopTimeLimit.Over).Link(window.Switch(tab), "Disable");
        window.Hearing(GuerrillaShopTimeLimit.Leave).Link(everyday, FlowNode_SetShopType.PinOf(EShopType.Normal));

        var isNew = window.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.GUERRILLASHOP_IS_STARTED);
        var start = window.Node<FlowNode_Startup>();
        start.Link(window.Pins(), ShopWindow.PIN_IN_START);
        start.Link(isNew).Link(FlowNode_Condition.PIN_NO, everyday, FlowNode_SetShopType.PinOf(EShopType.Normal));
        isNew.Link(FlowNode_Condition.PIN_YES, window.Node<FlowNode_ResetGuerrillaShopStartedFlag>()).Link(choose, FlowNode_SetShopType.PinOf(EShopType.Guerrilla));
    }

    [Tree("UI/Shop/Limited")]
    private static GameObject Traders()
    {
        var window = Front<LimitedShopWindow>(EShopType.Limited);
        var (board, list) = Signs(window, "sys.MARKET_TRADERS_ABOUT", out _);
        var traders = list.Content!.GameObject.Add<LimitedShopList>();
        var row = Banner<LimitedShopListItem>(list, "cart");
        (row.banner, row.l_text, traders.ItemTemplate) = (row.Get<Image>(), row.InChildren<Label>(), row.Hidden().GameObject);
        Shelves.Countdown(row, Ui.Tag(row, Align.LowerLeft, 22, 24));

        var ask = window.Node<FlowNode_SetLimitedShopList>(n => n.limited_shop_list = traders)
            .Ignores("Success", FlowNode_SetLimitedShopList.PIN_OUT_PORTSHOP_GUILD_NOTJOINED);
        window.Node<FlowNode_Startup>().Link(ask, "Request");
        var page = Stall.Board(window, "Shelves");
        var (shelves, fetch) = Shelves.Limited(page, (head, shelves) =>
        {
            Back(head, board, page);
            shelves.ShopName = Ui.Text(head, "", TextLook.Name);
        });
        Turn(traders.Pins(), 101, board, page).Link(shelves.Pins(), LimitedShopBuyWindow.PIN_IN_CLEAR_ITEM);
        traders.Pins().Link(LimitedShopList.PIN_OUT_CHOSEN, fetch);
        fetch.WhenOver("Period", fetch.Switch(page), "Disable").Link(fetch.Switch(board), "Enable").Link(ask, "Request");
        page.Hidden();
        return window.GameObject;
    }

    [Tree("UI/Shop/Event")]
    private static GameObject Fair()
    {
        var window = Front<EventShopWindow>(EShopType.Monozuki);
        var (board, list) = Signs(window, "sys.MARKET_FAIR_ABOUT", out var head);
        var stalls = list.Content!.GameObject.Add<EventShopList>();
        var row = Banner<EventShopListItem>(list, "fair");
        (row.banner, row.l_text, stalls.ItemTemplate) = (row.Get<Image>(), row.InChildren<Label>(), row.Hidden().GameObject);
        var tags = Ui.Line(row, 8).Place(Align.LowerLeft, 22, 24, 240, 30);
        var coins = Ui.Tag(tags);
        (row.mPaidCoinIcon, row.mPaidCoinNum) = (Ui.Icon(coins, ITEM_ICON, 24).GameObject, Ui.Word(coins).Shows(EVENTCOIN_POSSESSION).GameObject);
        Shelves.Countdown(row, Ui.Tag(tags));
        (row.mLockObject, row.mLockText) = Veil(row);
        stalls.ArenaShopTemplate = Other("arena", "sys.SHOPNAME_ARENA", ESaleType.ArenaCoin, SHOP_ARENA_COIN);
        var arena = stalls.ArenaShopTemplate.Add<EventShopListItemArena>();
        (arena.mLockObject, arena.mLockText) = Veil(arena);
        stalls.MultiShopTemplate = Other("multi", "sys.SHOPNAME_MULTI", ESaleType.MultiCoin, SHOP_MULTI_COIN);
        Ui.LevelLock(stalls.MultiShopTemplate.Get<VIDA_Button>()!, UnlockTargets.MultiPlay);

        var pins = stalls.Pins();
        var ask = window.Node<FlowNode_SetEventShopList>(n => n.event_shop_list = stalls);
        window.Node<FlowNode_Startup>().Link(window.TellsOfLapsedCoins(ask, "Request"));
        ask.Link("Success", pins, EventShopList.PIN_IN_REFRESH_COINS);
        Ui.Button(head, "sys.CMD_COIN_LIST", size: ButtonSize.Small).Size(height: 40).Leads(Till.Asks(window, Coins, pins, 0), "Create");

        Image page = Stall.Board(window, "Shelves"), others = Stall.Board(window, "OtherShelves");
        var fetch = Shelves.Event(page, line => Back(line, board, page).Leads(pins, 1));
        var fetchOthers = Shelves.Fixed(others, line =>
        {
            Back(line, board, others).Leads(pins, 1);
            Ui.Text(line, "sys.MARKET_WON_COINS", TextLook.Name).Grow();
        }, out _);
        foreach (int chosen in (int[])[101, 102]) Turn(pins, chosen, board, page).Link(fetch);
        foreach (int chosen in (int[])[103, 104]) Turn(pins, chosen, board, others).Link(fetchOthers);
        fetch.WhenOver("Period", fetch.Switch(page), "Disable").Link(fetch.Switch(board), "Enable").Link(ask, "Request");
        pins.Link(EventShopList.PIN_OUT_SHARD_SHOP, window.Popup(ShardStall.Screen), "Create").Link("Destroyed", pins, EventShopList.PIN_IN_REFRESH_COINS);
        page.Hidden();
        others.Hidden();
        return window.GameObject;

        static (GameObject Veil, Label Reason) Veil(Component sign)
        {
            var veil = Ui.Image(sign, Skin.Shade).Named("Locked").Cover(6, 6, 6, 12);
            veil.RaycastTarget = false;
            return (veil.GameObject, Ui.Text(veil, "", TextLook.Heading, Align.MiddleCenter).Cover());
        }

        GameObject Other(string picture, string name, ESaleType money, ParameterTypes held)
        {
            var sign = Banner<ListItemEvents>(list, picture, name);
            var tag = Ui.Tag(sign, Align.LowerLeft, 22, 24);
            Ui.Image(tag, Stall.Currencies[(int)money]).Size(24, 24);
            Ui.Word(tag).Shows(held);
            return sign.Hidden().GameObject;
        }
    }

    /// <summary>Says once what became of the summons' coins whose month is over, in whichever room the player misses them first.</summary>
    /// <param name="next">What the room does then, also if the server says nothing.</param>
    public static FlowNode TellsOfLapsedCoins(this EngineObject room, FlowNode next, PinRef input = default)
    {
        var lapse = room.Node<FlowNode_ReqCoinConvert>()
            .Ignores(FlowNode_ReqCoinConvert.CONVERTED_NEW_OLD, FlowNode_ReqCoinConvert.CONVERTED_NEW, FlowNode_ReqCoinConvert.DO_NOTHING);
        var told = room.Node<FlowNode_SummonCoinConvertWindow>(static n => (n.Modal, n.coinType) = (true, GachaCoinChangeWindow.CoinType.Old)).GoesBy(CoinsLapsed, "Closed");
        lapse.Link(FlowNode_ReqCoinConvert.CONVERTED_OLD, told, "Create");
        lapse.Link([FlowNode_ReqCoinConvert.NEXT, lapse.OnBackPinIndex], next, input);
        return lapse;
    }

    [Tree("UI/Shop/CoinsLapsed")]
    private static GameObject CoinsLapsed()
    {
        var window = Ui.Dialog<GachaCoinChangeWindow>("CoinsLapsed");
        Ui.Header(window, "sys.MARKET_COINS_LAPSED");
        var line = Ui.Line(Ui.Panel(window, Plate.Inset, 16), 14, Align.MiddleCenter);
        window.OldIcon = Ui.Picture(line, Ref.To<Texture2D>("ItemIcon/it_coin_kiln")).Size(56, 56).GameObject;
        window.CoinNum = Ui.Text(line, "", TextLook.Title);
        Ui.Icon(line, Sign.Next, 24);
        Ui.Image(line, Skin.Of(Emblem.Gem)).Size(56, 56);
        window.StoneNum = Ui.Text(line, "", TextLook.Title);
        window.ChangeText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        Till.Done(window);
        return window.GameObject;
    }

    [Tree("UI/Shop/Coins")]
    private static GameObject Coins()
    {
        var window = Ui.Dialog<RectTransform>("ShopCoins", WindowSize.Medium);
        Ui.Header(window, "sys.CMD_COIN_LIST", exit: "Closed");
        var list = Ui.List(window, gap: 8);
        var coins = list.Content!.GameObject.Add<EventShopCoinList>();
        coins.ItemTemplate = Row(Skin.Of(Emblem.Coin), "", EVENTCOIN_POSSESSION);
        coins.ItemTemplate.Transform.Child(0).Shows(EVENTCOIN_SHOPTYPEICON);
        coins.ItemTemplate.Transform.Child(1).Shows(EVENTCOIN_ITEMNAME);
        coins.ArenaTemplate = Row(Stall.Piece("coin_arena"), "sys.ARENA_COIN", SHOP_ARENA_COIN);
        coins.MultiTemplate = Row(Stall.Piece("coin_multi"), "sys.MULTI_COIN", SHOP_MULTI_COIN);
        window.Node<FlowNode_Startup>().Link(coins.Pins(), EventShopCoinList.PIN_ID_REFRESH).Link(EventShopCoinList.PIN_ID_SHOPBTN, window.Exit("Yes"));
        return window.GameObject;

        GameObject Row(Sprite sign, string name, ParameterTypes held)
        {
            var row = Ui.Row<EventCoinListItem>(list, 80);
            Ui.Image(row, sign).Size(48, 48);
            Ui.Text(row, name, TextLook.Heading).Grow();
            Ui.Value(row, held, TextLook.Name);
            var button = Ui.Button(row, "sys.MARKET_SPEND", ButtonKind.Cobalt);
            row.button = button.Click(button.GameObject.Add<ListItemEvents>().Select).GameObject;
            return row.GameObject;
        }
    }

    [Tree("UI/Shop/Kakera")]
    private static GameObject Shards()
    {
        var window = Front<ShopWindow>(EShopType.Tabi);
        var fetch = Shelves.Fixed(Stall.Board(window, "Shelves"), static head => Ui.Text(head, "sys.SHOPNAME_KAKERA", TextLook.Name).Grow(), out var foot);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_SetShopType>(), FlowNode_SetShopType.PinOf(EShopType.AwakePiece)).Link(fetch);
        var sell = window.Popup(Selling.Shards);
        sell.Link("Destroyed", window.Updates(), "Update");
        Ui.Button(foot, "sys.MARKET_TRADE_IN", size: ButtonSize.Small).Or(ButtonKind.Yolk, ButtonSize.Small).Size(height: 40).Leads(sell, "Create").GameObject.Add<SpareShardsMark>();
        ShardExchange.Offers(window, foot);
        return window.GameObject;
    }

    private static void Face<T>(Transform tab, string who) where T : ShopBtnBaloon
    {
        var balloon = tab.GameObject.Add<T>();
        balloon.BaloonChar = Ui.Image(tab).Named("Keeper").Place(Align.MiddleRight, 2, 4, 48, 48);
        balloon.BaloonChar.RaycastTarget = false;
        balloon.CurrentCharSprite = Ref.To<Sprite>("Posters/face_" + who);
        tab.InChildren<LevelLock>()!.ShowUnlocked = balloon.BaloonChar.GameObject; // it would hide the lock
        for (int look = 0; look < 2; look++) tab.Child(look).InChildren<Label>(inactive: true)!.Cover(8, 0, 50); // the words end before the face
    }

    /// <summary>Whoever keeps the shop, and what lies on every counter.</summary>
    private static T Front<T>(EShopType keeper) where T : ShopFront
    {
        var window = Sheet(typeof(T).Name).GameObject.Add<T>();
        window.ImgNPC = Stall.Keeper(window, keeper);
        var purse = window.Updates();
        var gold = window.Node<FlowNode_BuyGold>(static n => n.Confirm = n.ShowResult = true)
            .Ignores(FlowNode_BuyGold.PIN_OUT_NOT_ENOUGH_COIN, FlowNode_BuyGold.PIN_OUT_BUY_LIMIT, FlowNode_BuyGold.PIN_OUT_CANCELLED);
        var stamina = window.Node<FlowNode_BuyStamina>(static n => n.Confirm = n.ShowResult = true).Ignores(Unheard.OfStamina);
        gold.Link("Success", purse, "Update");
        stamina.Link("Success", purse, "Update");
        Ui.Button(window, "sys.MARKET_BUY_GOLD").Place(Align.LowerLeft, 16, 18, 160, 52).Leads(gold);
        Ui.Button(window, "sys.MARKET_BUY_STAMINA", icon: Sign.Cup).Place(Align.LowerLeft, 186, 18, 170, 52).Leads(stamina);
        return window;
    }

    private static (Image Board, ScrollView List) Signs(Component window, string about, out RowLayout head)
    {
        var board = Stall.Board(window, "Signs");
        head = Ui.Line(board).Size(height: 44);
        Ui.Text(head, about, TextLook.Secondary).Grow();
        return (board, Ui.List(board, 2, new(424, 140), 16));
    }

    private static T Banner<T>(ScrollView list, string picture, string name = "") where T : Component
    {
        var sign = Ui.Image(list, Stall.Piece("banner_" + picture)).Named("Sign");
        Ground.SetVivid(sign);
        Ui.Text(sign, name, TextLook.Name).Place(Align.UpperLeft, 24, -22, 240, 40);
        var events = sign.GameObject.Add<ListItemEvents>();
        Ui.Press(sign).Click(events.Select);
        return events as T ?? sign.GameObject.Add<T>();
    }

    /// <summary>Goes from one board to another. Output 1 of the answer follows.</summary>
    private static FlowNode_ToggleGameObject Turn(FlowNode from, PinRef output, Image away, Image to) =>
        from.Link(output, from.Switch(away), "Disable").Link(from.Switch(to), "Enable");

    private static VIDA_Button Back(RowLayout head, Image signs, Image page) =>
        Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.Back).Named("AllStalls").Size(48, 40).GoesBack().Leads(page.Switch(page), "Disable").Leads(page.Switch(signs), "Enable");
}

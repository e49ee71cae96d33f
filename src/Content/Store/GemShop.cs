using Content.Screens;
using Content.Shops;
using static Content.Summons.Kiln;
using static VIDA.ParameterTypes;

namespace Content.Store;

/// <summary>Where buttons, the play money, buy gems, bundles and comforts.</summary>
internal static class GemShop
{
    /// <summary>Inputs of the node that says on which tab the shop opens.</summary>
    public const int AtBundles = FlowNode_SetPurchaseType.PIN_BUNDLES, AtGems = FlowNode_SetPurchaseType.PIN_GEMS;

    private const string HoldsPath = "UI/Store/Holds", Grown = "STORE_GREW";

    private const float CardHeight = 244, LowCardHeight = 217;

    /// <summary>How far tags stand out over the cards, so that they don't lie on the goods.</summary>
    private const float Raised = 8;

    /// <summary>Offers that the player hasn't seen open once, when he comes home. Their time begins then.</summary>
    public static void CallsAtHome(HomeWindow home)
    {
        var back = home.Pins();
        var known = back.Link("Req HotDealStart", home.Node<FlowNode_IsExistNewlyHotDeal>()); // from an answer, or since it came too late the last time
        var ask = known.Link("NotExist", home.Node<FlowNode_ReqHotDealGenerate>());
        ask.Link("Go home", back, "HotDealFinished");
        var unseen = ask.Link("Success", home.Node<FlowNode_IsUnLookedHotDeal>());
        unseen.Link("off", back, "HotDealFinished");
        var rest = unseen.Link("on", home.Node<FlowNode_IsHomeAtRest>());
        known.Link("Exist", rest);
        rest.Link("No", back, "HotDealFinished");
        var offer = rest.Opens("Yes", DealAtHome, "Agreed");
        offer.Link("Closed", back, "HotDealFinished");
        offer.Link("Agreed", home.Node<FlowNode_SetPurchaseType>(), "Hotdeal").Link(home.Popup(Screen), "Create").Link("Destroyed", back, "HotDealFinished");
    }

    /// <summary>For whoever has too few gems: input 10 says so, and offers the way here.</summary>
    public static FlowNode OffersGems(this GameObject on, string shortage)
    {
        var ask = on.Node<FlowNode_YesNoDialog>(n => (n.Text, n.yesText, n.noText) = (shortage, "To the gem shop", "Not now"));
        ask.Link("Yes", on.Node<FlowNode_SetPurchaseType>(), AtGems).Link(on.Popup(Screen), "Create").Link("Destroyed", on.Updates(), "Update");
        return ask;
    }

    /// <summary>
    /// As a screen begins, asks what is in the bundles, by the way that the server knows; the other node does nothing. The screen goes on all the
    /// same if that fails.
    /// </summary>
    public static void FetchBundles(EngineObject screen, FlowNode then, PinRef input)
    {
        var start = screen.Node<FlowNode_Startup>();
        start.Link(screen.Node<FlowNode_ReqBundleParam>()).Link(["Success", "Failed"], then, input);
        start.Link(screen.Node<FlowNode_ReqIAPBoard>(static n => n.InitMastersOnly = true), "Request All").Link(["Success", "Failure"], then, input);
    }

    /// <summary>The shop by itself, for whoever has run out of gems.</summary>
    [Tree("UI/Store/Alone")]
    public static GameObject Alone()
    {
        var top = Ui.Sheet("GemShop");
        var (tab, shop) = (top.Node<FlowNode_SetPurchaseType>(), top.Popup(Screen));
        var wish = top.Node<FlowNode_Startup>().Link(top.Add<BuyCoinWindow>().Pins(), "Request");
        wish.Link("Bundles", tab, AtBundles);
        wish.Link("Gems", tab, AtGems);
        tab.Link(shop, "Create").Link("Destroyed", top.Node<FlowNode_DestroyObject>(n => n.Target = top));
        return top;
    }

    [Tree("UI/Store/GemShop")]
    public static GameObject Screen()
    {
        var screen = Stall.Screen("GemShop", "sys.STORE_TITLE", "tent");
        Stall.Keeper(screen, EShopType.Limited);
        screen.GameObject.Add<Vrn.Purchase.PurchaseView>();
        var board = screen.GameObject.Add<IAPBoard>();
        var tabs = Ui.Line(screen, 10).Named("Tabs").Place(Align.UpperRight, -20, -82, 930, 50);
        var (button, bright) = Stall.Tab(tabs, "Tab");
        var tab = button.Transform.Parent!.GameObject.Add<IAPBoardCategoryButton>();
        (tab.button, tab.selectionFrame, tab.captions) = (button, bright.GameObject, [button.InChildren<Label>()!, bright.InChildren<Label>(true)!]);
        tab.mark = Ui.Waits(tab); // over both faces
        board.tabTemplate = tab.GameObject;

        var shelves = Stall.Board(screen, "Shelves");
        shelves.Get<ColumnLayout>()!.ChildAlign = Align.LowerLeft; // the purse stays below while the shelves are still empty
        var (products, productPage) = Products(shelves);
        var (bundles, bundlePage) = Bundles(shelves);
        var (parcels, parcelPage) = Parcels(screen, shelves);
        var deals = screen.GameObject.Add<HotDealManager>();
        var dealPage = Deals(shelves, deals);
        var sale = Ui.Tag(screen, "sys.STORE_SALE", TagLook.Danger).BesideTitle(screen).Hidden();
        (board.refreshTimeObj, board.refreshTime) = (sale.GameObject, Ui.Word(sale));
        var empty = Ui.Text(shelves, "sys.STORE_EMPTY", TextLook.Secondary, Align.MiddleCenter).Grow(1, 1).Hidden();
        var foot = Ui.Line(shelves, 10);
        var purse = Ui.Line(foot, 6).Named("Buttons").GameObject.Add<PlayMoneyPurse>();
        Ui.Image(purse, Stall.Piece("button")).Size(30, 30);
        (purse.Amount = Ui.Text(purse, "", TextLook.Heading)).Wrap = false;
        purse.Terms = Ui.Text(foot, "sys.STORE_PLAY_MONEY", TextLook.Small).Grow();
        LeadsToTheWeb(screen, foot);
        var extras = StoreExtras.Add(screen, foot, out var club);

        // One page shows at a time.
        var kind = screen.Node<FlowNode_CheckIAPType>();
        FlowNode[] pages = [screen.Switch(productPage), screen.Switch(bundlePage), screen.Switch(dealPage), screen.Switch(empty), screen.Switch(parcelPage)];
        foreach (int type in (int[])[FlowNode_CheckIAPType.PIN_GEMS, FlowNode_CheckIAPType.PIN_SUBSCRIPTIONS]) kind.Link(type, Lister(PaymentManager.IAPTypes.PRODUCT, products, 0));
        kind.Link("Bundles", Lister(PaymentManager.IAPTypes.BUNDLE, bundles, 1));
        var traded = screen.Node<FlowNode_IsExistBuyCoinShopType>(static n => n.mShopType = BuyCoinManager.BuyCoinShopType.LIMITED);
        kind.Link("Season Pass", traded).Link("Exist", Fetched(screen.Node<FlowNode_PaymentGetProducts>(), parcels, 4), "Start");
        Turn(traded, "NotExist", 3);
        Turn(kind, "Hotdeal", 2);
        kind.Link("Hotdeal", screen.Node<FlowNode_ReqHotDealStart>().Ignores("Go home")).Link("Success", deals.Pins(), "Banners");
        board.Pins().Link(IAPBoard.PIN_CREATE_DETAIL, kind);
        board.Pins().Link(IAPBoard.PIN_CLOSE_BOARD, screen.Exit("Closed"));

        var (fetchBundles, fetchProducts) = (screen.Node<FlowNode_ReqBundleParam>(), screen.Node<FlowNode_ReqProductParam>());
        var fetchAll = screen.Node<FlowNode_ReqIAPBoard>();
        var (start, fetchTabs, closed) = (screen.Node<FlowNode_Startup>(), screen.Node<FlowNode_ReqIAPBoardParam>(), screen.Message("sys.STORE_CLOSED"));
        start.Link(screen.Says("sys.STORE_GREETS"));
        screen.SpeaksInTent();
        start.Link(fetchTabs).Link("Success Legacy", fetchBundles).Link("Success", fetchProducts);
        fetchTabs.Link("Success Merge", fetchAll, "Request All");
        foreach (var (node, failure) in new (FlowNode, int)[] { (fetchTabs, 21), (fetchBundles, 2), (fetchProducts, 2), (fetchAll, 12) }) node.Link(failure, closed);
        foreach (var fetched in new FlowNode[] { fetchProducts, fetchAll })
        {
            fetched.Link("Success", extras);
            // A page that was chosen is drawn anew; at first none is.
            fetched.Link("Success", kind);
            fetched.Link("Success", board.Pins(), IAPBoard.PIN_REFRESH);
        }

        var growth = screen.Event(BundleMilestoneList.CollectEvent).Link(screen.Node<FlowNode_ReqUpdateBundle>());
        growth.Link("Success", screen.Raising(Grown));
        growth.Link("Success", UpdatesPurse(screen), "Update");
        growth.Link("Success", kind); // the answer has said how the steps stand

        // What was paid for and never delivered comes now.
        Renew(board.Pins().Link(IAPBoard.PIN_CREATE_DETAIL, screen.Node<FlowNode_PurchaseResume>()), ["Success"]);
        Renew(board.Pins(), [IAPBoard.PIN_NEW_DAY]);

        var check = Checkout(screen, Renew);
        products.Pins().Link(100, check, "Start");
        parcels.Pins().Link(100, AsksRegulars(screen, check), "OpenYesNo");
        club.Link("Yes", check);
        Till.Asks(bundles, BundleQuestion, check, "Start", 100);
        deals.Pins().Link(HotDealManager.BuyHotDeal, check);
        return screen.GameObject;

        // Of the two ways to fetch the goods, the one that the server doesn't know does nothing.
        void Renew(FlowNode from, PinRef[] outputs)
        {
            foreach (var fetch in new FlowNode[] { fetchBundles, fetchAll }) from.Link(outputs, fetch, 0);
        }

        FlowNode Lister(PaymentManager.IAPTypes type, WareList list, int page) => Fetched(screen.Node<FlowNode_PaymentGetBundles>(n => n.iapType = type), list, page);

        FlowNode Fetched(FlowNode lister, WareList list, int page)
        {
            Turn(lister, "Success", page);
            Turn(lister, "Empty", 3);
            Turn(lister, "Not Available", 3);
            lister.Link("Success", list.Pins(), WareList.PIN_IN_SHOW);
            lister.Link("WaitingForSetup", screen.Node<FlowNode_Delay>(static n => n.Timer = 0.1f), "Start").Link("Finished", lister, "Start");
            return lister;
        }

        void Turn(FlowNode from, PinRef output, int page)
        {
            foreach (var (i, other) in pages.Index()) from.Link(output, other, i == page ? "Enable" : "Disable");
        }
    }

    /// <summary>The same shop on the web. What the player finds there or buys is here as soon as he is back.</summary>
    private static void LeadsToTheWeb(RectTransform screen, EngineObject line)
    {
        var address = screen.Node<FlowNode_MOLURLSetter>(static n => n.molURL = "mol/?");
        Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Mail).Named("ByMail").Size(48, 40).Leads(address);
        var page = address.Link("done", Home.Account.PageOf(screen, "sys.STORE_BY_MAIL", address.urlVariableSaveName, isVariable: true), "Create");
        page.Link("Destroyed", screen.Node<FlowNode_ReqQRCodeAccess>(), "CheckQRCodeAccess");
        page.Link("Destroyed", screen.Node<FlowNode_UpdateUserCoinInfo>()).Link("Success", UpdatesPurse(screen), "Update");
    }

    private static FlowNode_UpdateParameter UpdatesPurse(RectTransform screen) =>
        screen.Node<FlowNode_UpdateParameter>(n => n.Target = screen.Find("Purse")!.GameObject);

    /// <summary>One shelf is for those who keep an address with their crew. Whoever wants something from it and has none is asked for one first.</summary>
    private static FlowNode_PaymentDravoDialog AsksRegulars(RectTransform screen, FlowNode check)
    {
        var (question, password) = (screen.Node<FlowNode_PaymentDravoDialog>(), screen.Popup(Home.Account.Password));
        screen.AtStart().Link(screen.Node<FlowNode_ReqDravoAuth>());
        question.Link(FlowNode_PaymentDravoDialog.PIN_OUT_NOTING, check, "Start");
        question.Link(FlowNode_PaymentDravoDialog.PIN_OUT_OPEN_DRAVO, password, "Create");
        var known = password.Link("Destroyed", screen.Node<FlowNode_ReqDravoAuth>()).Link("Success", screen.Node<FlowNode_DravoStatus>());
        known.Link(FlowNode_DravoStatus.PIN_ID_SYNCHRONIZED, check, "Start");
        return question;
    }

    /// <summary>From the server's leave to buy, which input 0 of the answer asks for, to the thanks.</summary>
    /// <param name="renew">Has outputs of a node fetch the goods anew.</param>
    private static FlowNode Checkout(RectTransform screen, Action<FlowNode, PinRef[]> renew)
    {
        var (check, prepare) = (screen.Node<FlowNode_PaymentCheckChargeLimit>(), screen.Node<FlowNode_PaymentPrepare>().Ignores("Error"));
        var buy = screen.Node<FlowNode_PaymentRequestPurchase>();
        var explains = screen.Node<FlowNode_PaymentDialog>(static n => n.CoinShopTitle = n.ExpansionShopTitle = "sys.STORE_TO_KNOW");
        check.Link("Success", explains, "OpenExpr").Link("CloseExpr", prepare).Link("Success", buy);
        var agreed = check.Link("NeedCheck", screen.Message("sys.STORE_TERMS")).Link("Done", screen.Node<FlowNode_PaymentOnAgree>());
        agreed.Link(explains, "OpenExpr");
        check.Link("LimitOver", screen.Message("sys.STORE_NO_BUTTONS"));
        check.Link(["VipRemains", "PremiumRemains", "ExpansionTermRemains"], screen.Message("sys.STORE_STILL_RUNS"));
        check.Link("NonAge", screen.Message("sys.STORE_YOUNG")).Link("Done", agreed);
        check.Link(["Error", "PremiumInvaid", "CanNotBuyUnlockLv"], screen.Message("sys.STORE_NOT_NOW"));
        buy.Link(["Error", "AlreadyOwn", "Deferred", "InsufficientBalances", "OverLimited", "Pending"], screen.Message("sys.STORE_NOT_NOW"));
        renew(buy, ["AlreadyOwn"]); // it was bought elsewhere, or its time is over

        var (birthday, told) = (screen.Popup(Birthday, "Yes"), screen.Node<FlowNode_PaymentRegisterBirthday>());
        foreach (var asks in new FlowNode[] { check, buy }) asks.Link("NeedBirthday", birthday, "Create");
        birthday.Link("Yes", told).Link("Success", check);
        told.Link("Error", screen.Message("sys.STORE_NO_BIRTHDAY")).Link("Done", birthday, "Create");
        buy.Link("Success", screen.Node<FlowNode_ShopVoice2>(static n => n.CueID = "action_0001"), FlowNode_ShopVoice2.Cue);
        buy.Link("Success", UpdatesPurse(screen), "Update");
        buy.Link("Success", screen.Node<FlowNode_UpdateUserCoinInfo>());

        // A comfort begins at once; all else lies in the purse or comes by post.
        const int Comfort = FlowNode_SwitchBuyShopType.PIN_OUTPUT_EXPANSION;
        var sold = buy.Link("Success", screen.Node<FlowNode_ClearPurchasedHotDeal>()).Link(screen.Node<FlowNode_SwitchBuyShopType>());
        PinRef[] others =
        [
            .. Enumerable.Range(FlowNode_SwitchBuyShopType.PIN_OUTPUT_COIN, (int)BuyCoinManager.BuyCoinShopType.ALL).Where(static pin => pin != Comfort),
            FlowNode_SwitchBuyShopType.PIN_OUTPUT_DEFAULT, FlowNode_SwitchBuyShopType.PIN_OUTPUT_UNKNOWN,
        ];
        sold.Link(others, screen.Says("sys.STORE_THANKS"));
        sold.Link(Comfort, screen.Says("sys.STORE_COMFORT_THANKS"));
        renew(sold, others);
        renew(sold.Link(Comfort, screen.Node<FlowNode_ReqExpansionPurchaseData>()), ["Success"]);
        return check;
    }

    private static (T List, ScrollView Page, ListItemEvents Card) Shelf<T>(EngineObject parent, float height = CardHeight) where T : WareList
    {
        var page = Ui.List(parent, 3, new(284, height), 12);
        var list = page.Content!.GameObject.Add<T>();
        var card = Ui.Cell<ListItemEvents>(page, Plate.Row);
        (card.Get<ColumnLayout>()!.Padding, card.Get<ColumnLayout>()!.Spacing) = (new Padding(12, 12, height < CardHeight ? 6 : 28, 12), 2);
        (list.ScrollRect, list.ItemTemplate) = (page, Ui.Press(card).Click(card.Select).GameObject);
        return (list, page.Hidden(), card);
    }

    /// <summary>Parcels stand on shelves of their own, some of which are there for a while only and have a page on the site.</summary>
    private static (ProductList, Component) Parcels(RectTransform screen, EngineObject parent)
    {
        var page = Ui.Stack(parent, 8).Named("Parcels").Grow(1, 1);
        var head = Ui.Line(page, 12);
        var manager = screen.GameObject.Add<BuyCoinManager>();
        var tabs = Ui.Tabs(head, "Baskets", "The attic", "Regulars");
        manager.mTabs = [null, null, tabs[0].GameObject, tabs[1].GameObject, tabs[2].GameObject, null, null, null];
        manager.mPeriodText = Ui.Text(head, "", TextLook.Secondary, Align.MiddleRight).Size(width: 330);
        manager.mPeriod = manager.mPeriodText.GameObject;
        var notice = Ui.Button(head, "", size: ButtonSize.Small, icon: Sign.Book).Named("AboutShelf").Size(48, 40).Click(manager.OnClickURLButton);
        manager.mNoticeButton = notice.GameObject;
        var (list, shelf) = Products(page, LowCardHeight);
        (list.IsOfTab, shelf.GameObject.Active) = (true, true);

        var pins = manager.Pins();
        screen.Node<FlowNode_Startup>().Link(pins, "InitTabLimited");
        screen.Hearing("CHANGE_TAB").Link(list.Pins(), ProductList.PIN_IN_SHOW);
        pins.Link("Close me", screen.Exit("Closed"));
        pins.Link("URL OPEN", Home.Account.PageOf(screen, "sys.STORE_TAB_PARCELS", BuyCoinManager.BUYCOIN_URL_KEY, isVariable: true), "Create");
        return (list, page.Hidden());
    }

    private static (ProductList, ScrollView) Products(EngineObject parent, float height = CardHeight)
    {
        var (list, page, card) = Shelf<ProductList>(parent, height);
        var item = card.GameObject.Add<PurchaseListItem>();
        bool isLow = height < CardHeight; // such cards have room beside their parcel only
        item.CoinIcon = Ui.Image<ImageArray>(card, Stall.Piece("ware_0")).Size(isLow ? 121 : 93, isLow ? 91 : 70);
        item.CoinIcon.Images = [.. Enumerable.Range(0, 1 + Tables.Sheet.Read("Plain/BuyCoinProduct").Rows.Max(static row => row.Int("img_array_idx"))).Select(static i => Stall.Piece("ware_" + i))];
        Ui.Value(card, PRODUCT_NAME, TextLook.Heading, Align.MiddleCenter);
        var amounts = isLow ? Ui.Line(card, 4).Named("Corner").Place(Align.UpperLeft, 8, -8, 200, 26) : Ui.Line(card, 6, Align.MiddleCenter);
        var amount = Ui.Tag(amounts).Size(height: 26).Shows(PRODUCT_NUMX, -1);
        Ui.Icon(amount, Emblem.Gem, 18).Shows(PRODUCT_NUMX, -2);
        Ui.Word(amount).Shows(PRODUCT_NUMX);
        var extra = isLow ? Ui.Tag(card, Align.UpperLeft, 8, -40, sign: Sign.Gift) : Ui.Tag(amounts, sign: Sign.Gift).Size(height: 26);
        Ui.Word(extra).Shows(PRODUCT_COINNUM, 1);
        item.BonusItem = extra.GameObject;
        Ui.Value(card, PRODUCT_BUYCOINDESC, TextLook.Small, Align.UpperCenter).Grow(1, 1);
        item.PurchaseBefore = Price(card, PRODUCT_PRICE).GameObject;
        item.Purchasable = Price(card, PRODUCT_PRICE).GameObject;
        item.Purchased = Ui.Text(card, "sys.STORE_YOURS", TextLook.Strong, Align.MiddleCenter).GameObject;
        item.PurchaseSoldOut = Ui.Text(card, "sys.STORE_SOLD_OUT", TextLook.Strong, Align.MiddleCenter).GameObject;

        float top = isLow ? -8 : Raised;
        var other = isLow ? Ui.Line(card, 4, Align.MiddleRight).Named("OtherCorner").Place(Align.UpperRight, -8, -8, 160, 26) : null; // both may stand there
        var limit = Note(Align.UpperLeft, 8);
        (item.PurchaseBuyCountObject, item.PurchaseBuyCountTitle, item.PurchaseBuyCountText) = (limit.GameObject, Ui.Word(limit), Ui.Word(limit));
        var step = Note(Align.UpperRight, -8).Shows(PRODUCT_BUYCOINSTEPUPACTIVE);
        Ui.Word(step, "sys.STORE_STEP");
        Ui.Word(step).Shows(PRODUCT_BUYCOINSTEPUPCOUNT);
        item.PurchaseBadge = Ui.Tag(card, Align.UpperRight, -8, top, "sys.STORE_BEST", TagLook.Danger).GameObject;
        item.SaleEnds = Ui.Word(Ui.Tag(card, Align.UpperRight, -8, top, "sys.STORE_SALE", TagLook.Danger));
        (var locked, item.LockText) = Locked(card);
        item.LockObject = locked.GameObject;
        item.BuyCoinItemDetailWindow = Ref.To<GameObject>(HoldsPath);
        item.HelpButton = Ui.Button(card, "", size: ButtonSize.Small, icon: Sign.Eye).Named("WhatIsInIt").Place(Align.UpperLeft, 10, -48, 44, 42).Click(item.OnButtonHelpClick);
        item.PurchaseIconList = RoomParts.Reward(card, 52).Get<RewardListItem>()!.Place(Align.UpperRight, -10, -42, 52, 52);
        foreach (var part in item.PurchaseIconList.AllInChildren<Graphic>(true)) part.RaycastTarget = false;
        return (list, page);

        RowLayout Note(Align corner, float x) =>
            other is null ? Ui.Tag(card, corner, x, top) : Ui.Tag(other).Size(height: 26);
    }

    private static (BundleList, ScrollView) Bundles(EngineObject parent)
    {
        var (list, page, card) = Shelf<BundleList>(parent);
        Ui.Icon(card, BUNDLE_ICON).Size(120, 90);
        Ui.Value(card, BUNDLE_NAME, TextLook.Heading, Align.MiddleCenter);
        Ui.Value(card, BUNDLE_DESC, TextLook.Small, Align.UpperCenter).Grow(1, 1);
        Price(card, BUNDLE_PRICE);
        Ui.Word(Ui.Tag(card, look: TagLook.Yolk).Size(height: 36).Shows(BUNDLE_PRICEFREE), "sys.TEXT_FREE", 20).Color = Skin.Ink;
        var off = Ui.Tag(card, Align.UpperLeft, 8, Raised);
        Ui.Word(off, "sys.STORE_SAVE");
        Ui.Word(off).Shows(BUNDLE_DISCOUNT);
        var limit = Ui.Tag(card, Align.UpperRight, -8, Raised);
        Ui.Word(limit, "sys.BUYCOIN_LIMITED");
        Ui.Word(limit).Shows(BUNDLE_LIMIT);
        Ui.Value(card, BUNDLE_ENDTIME, TextLook.Small, Align.MiddleRight).Place(Align.UpperRight, -10, -24, 90, 22).Outline = new(Color.White, 3); // a box may stand behind it
        Locked(card).Tag.Shows(BUNDLE_LOCKEDSTATUS);
        list.ItemMilestoneTemplate = Growing(page);
        return (list, page);
    }

    /// <summary>A bundle that was bought and still pays.</summary>
    private static GameObject Growing(ScrollView page)
    {
        var card = Ui.Cell<BundleMilestoneList>(page, Plate.Row);
        (card.Get<ColumnLayout>()!.Padding, card.Get<ColumnLayout>()!.Spacing) = (new Padding(12, 12, 8, 12), 8);
        Ui.Value(card, BUNDLE_NAME, TextLook.Heading, Align.MiddleCenter);
        var steps = Ui.Make<RectTransform>(card, "Steps").Grow(1, 1).GameObject.Add<GridLayout>();
        (steps.CellSize, steps.Spacing) = (new(82, 62), new(7));
        (steps.Constraint, steps.ConstraintCount) = (GridConstraint.Columns, 3);
        card.StepTemplate = Step(steps);
        card.Collect = Ui.Button(card, "Level", ButtonKind.Yolk, ButtonSize.Small).Named("CollectGrowth").Size(height: 42).Grow();
        var all = card.Hearing(Grown).Link(card.Node<FlowNode_CheckBundleData>(n =>
            (n.DataSourceObj, n.TypeCheck) = (card.GameObject, FlowNode_CheckBundleData.CheckType.All_Milestones_Completed)));
        all.Link("True", card.Says("sys.STORE_ALL_COLLECTED"));
        all.Link("False", card.Says("sys.STORE_GROWTH_THANKS"));
        return card.Hidden().GameObject;
    }

    private static BundleMilestone Step(GridLayout steps)
    {
        var step = Ui.Panel(steps, Plate.Inset, 0).GameObject.Add<BundleMilestone>();
        var due = Ui.Image(step, Skin.Of(Plate.Row_Chosen)).Cover();
        due.Kind = ImageKind.Sliced;
        step.Level = Ui.Text(step, "", TextLook.Small, Align.MiddleCenter).Place(Align.UpperCenter, 0, -6, 76, 20);
        var gems = Ui.Line(step, 4, Align.MiddleCenter).Place(Align.LowerCenter, 0, 7, 76, 28);
        Ui.Icon(gems, Emblem.Gem, 24);
        step.Gems = Ui.Word(gems, "", TextLook.Number);
        var paid = Ui.Image(step, Color.White with { A = 0.75f }).Cover(4, 4, 4, 4);
        Ui.Icon(paid, Sign.Check).Place(Align.MiddleCenter, 0, 0, 34, 34).Color = Skin.Copper;
        (step.Due, step.Paid) = (due.GameObject, paid.GameObject);
        return step;
    }

    /// <summary>It takes the place of the price.</summary>
    private static (RowLayout Tag, Label Text) Locked(EngineObject card)
    {
        var locked = Ui.Tag(card, sign: Sign.Lock).Place(Align.LowerCenter, 0, 11, 262, 40);
        locked.Get<Image>()!.Sprite = Skin.Piece("small_plain");
        var text = Ui.Word(locked, size: 18);
        locked.Transform.Child(0).Owner.Get<Image>()!.Color = text.Color = Skin.Ink2;
        return (locked, text);
    }

    [Tree(HoldsPath)]
    private static GameObject Holds()
    {
        var window = Ui.Dialog<BuyCoinItemDetail>("WhatIsInIt", WindowSize.Medium).OverAll();
        window.DetailTitle = Ui.Header(window);
        window.ItemIcon = Things.NamedGift(Ui.Line(window, 8, Align.MiddleCenter).Grow(1, 1)).GameObject;
        window.ItemIcon.InChildren<GiftRecieveItem>()!.Explained();
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        return window.GameObject;
    }

    /// <summary>Some stores have to know how old their buyers are.</summary>
    [Tree("UI/Store/Birthday")]
    private static GameObject Birthday()
    {
        var window = Ui.Dialog<RectTransform>("Birthday", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_BIRTHDAY");
        Ui.Text(window, "sys.STORE_ASK_BIRTHDAY", align: Align.MiddleCenter).Grow(1, 1);
        var (line, day) = (Ui.Line(window, 12, Align.MiddleCenter), window.Node<FlowNode_OnEndEditBirthday>());
        (day.TargetDay, day.TargetMonth, day.TargetYear) = (Part("Day", 2), Part("Month", 2), Part("Year", 4));
        day.ok = Till.Choice(window, "sys.CMD_DECIDE").Leads(window.Exit("Yes"));
        day.ok.Interactable = false;
        var button = window.Node<FlowNode_ToggleInteractable>(n => n.Target = day.ok.GameObject);
        day.Link("Valid", button, "Enable");
        day.Link("Invalid", button, "Disable");
        return window.GameObject;

        InputField Part(string name, int digits)
        {
            var field = Ui.Field(line, "sys.STORE_" + name.ToUpperInvariant(), digits).Named(name).Size(width: 110);
            field.ContentType = FieldContent.Whole;
            return field;
        }
    }

    private static RowLayout Price(EngineObject card, ParameterTypes price)
    {
        var tag = Ui.Tag(card, look: TagLook.Yolk).Size(height: 36);
        var mark = tag.GameObject.Add<BestBuyMark>();
        (mark.Bright, mark.Plain) = (tag.Get<Image>()!.Sprite, Skin.Piece("small_plain"));
        tag.Get<Image>()!.Sprite = mark.Plain; // until it is known what is best
        Ui.Image(tag, Stall.Piece("button")).Size(24, 24);
        Ui.Word(tag, size: 20).Shows(price).Color = Skin.Ink;
        return tag;
    }

    /// <summary>A row for each offer, and a card over them for the one that is looked at.</summary>
    private static Component Deals(EngineObject parent, HotDealManager manager)
    {
        var page = Ui.Stack(parent, 8).Named("Deals").Grow(1, 1);
        Ui.Text(page, "sys.STORE_DEALS_ABOUT", TextLook.Secondary, Align.MiddleCenter);
        var none = Ui.Text(page, "sys.STORE_EMPTY", TextLook.Body, Align.MiddleCenter).Hidden();
        var banner = Ui.Row<HotDeal_Banner>(Ui.List(page), 100);
        var words = Ui.Stack(banner);
        Tell(banner, words);
        banner.m_RewardListItem = RoomParts.Reward(Ui.Line(banner, 6), 68).Get<RewardListItem>();
        banner.m_BuyButton = Ui.Button(banner, "sys.STORE_LOOK", ButtonKind.Cobalt).Or(ButtonKind.Yolk).Size(width: 190).Click(banner.OnClickBuyButton);
        banner.m_price = banner.m_BuyButton.InChildren<Label>();
        banner.m_BuyCoinItemDetailWindow = Ref.To<GameObject>(HoldsPath);
        Ui.Button(banner, "", icon: Sign.Eye).Named("WhatIsInIt").Size(width: 60).Click(banner.OnClickHelpButton);
        banner.m_FoundBadge = Ui.Waits(banner.m_BuyButton);
        var deals = manager.m_HotDealBannerList = page.GameObject.Add<HotDeal_BannerList>();
        (deals.m_OriginalObj, deals.None) = (banner, none.GameObject);

        var card = Ui.Panel(page, Plate.Card, 28, 14).Named("Deal").Cover(0, 0, 0, 8);
        card.RaycastTarget = true;
        var dialog = Deal(card, manager);
        var foot = Ui.Line(card, 12, Align.MiddleCenter);
        var show = manager.Switch(card.Hidden());
        Ui.Button(foot, "sys.STORE_ALL_DEALS").Leads(show, "Disable").Leads(manager.Pins(), "Banners");
        Leaf(foot, dialog, () =>
        {
            dialog.m_BuyButton = Ui.Button(foot, "sys.MARKET_BUY", ButtonKind.Cobalt).Or(ButtonKind.Yolk).Named("BuyDeal").Size(width: 240).Click(dialog.SelectedItem);
            dialog.m_price = dialog.m_BuyButton.InChildren<Label>();
        });
        manager.Pins().Link("Banners shown", show, "Disable");
        manager.Pins().Link(HotDealManager.OpenDialog, show, "Enable");
        manager.Pins().Link(HotDealManager.OpenDialog, manager.Pins(), "Dialog");
        return page.Hidden();
    }

    [Tree("UI/HotDeal/AtHome")]
    private static GameObject DealAtHome()
    {
        var window = Ui.Dialog<HotDealManager>("HotDealAtHome", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_TAB_DEALS");
        var dialog = Deal(Ui.Stack(window, 14), window);
        var foot = Ui.Footer(window);
        Ui.Button(foot, "sys.STORE_LATER").Named("Onward").GoesBack().Leads(window.Exit("Closed"));
        Leaf(foot, dialog, () =>
            dialog.m_BuyButton = Ui.Button(foot, "sys.KILN_TO_GEM_SHOP").Or(ButtonKind.Yolk).Named("ToGemShop").Grow().Leads(window.Exit("Agreed")));
        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, "New ones").Link("New ones chosen", window.Node<FlowNode_ReqHotDealStart>().Ignores("Go home")).Link("Success", pins, "Dialog of a new one");
        return window.GameObject;
    }

    /// <summary>One offer with what it holds. Whichever is shown counts as seen.</summary>
    private static HotDeal_Dialog Deal(Component card, HotDealManager manager)
    {
        var dialog = manager.m_HotDealDialog = card.GameObject.Add<HotDeal_Dialog>();
        Tell(dialog, card);
        Ui.Space(dialog.m_timer!);
        Events.SagaRooms.Help(dialog.m_timer!, card.GameObject);
        dialog.m_LayoutParent = Ui.Stack(card).GameObject;
        var goods = Ui.Line(card, 12, Align.MiddleCenter).Grow(1, 1);
        dialog.m_SwitchItemDisplayLowReward = dialog.m_SwitchItemDisplayHighReward = RoomParts.Reward(goods, 110).Get<RewardListItem>();
        var seen = manager.Node<FlowNode_ReqHotDealConfirm>().Ignores("Success", "Go home");
        manager.Pins().Link("Dialog shown", seen);
        manager.Pins().Link("New one shown", seen);
        foreach (int turned in (int[])[0, 1])
        {
            dialog.Pins().Link(turned, dialog.Pins(), "RefreshDialog");
            dialog.Pins().Link(turned, seen);
        }
        return dialog;
    }

    /// <summary>The ways to the offers on both sides, with marks for those that weren't seen yet.</summary>
    private static void Leaf(RowLayout foot, HotDeal_Dialog dialog, Action between)
    {
        var left = Ui.Button(foot, "", icon: Sign.Back).Named("PreviousDeal").Size(width: 60).Click(dialog.OnClickLeft);
        between();
        var right = Ui.Button(foot, "", icon: Sign.Next).Named("NextDeal").Size(width: 60).Click(dialog.OnClickRight);
        (dialog.m_LeftButton, dialog.m_RightButton) = (left.GameObject, right.GameObject);
        (dialog.m_LeftBadge, dialog.m_RightBadge) = (Ui.Waits(left), Ui.Waits(right));
    }

    private static void Tell(HotDealView view, Component words)
    {
        view.m_title = Ui.Text(words, "", TextLook.Name);
        var left = Ui.Line(words, 6);
        Ui.Text(left, "sys.STORE_ENDS_IN", TextLook.Secondary);
        (view.m_timer = left.GameObject.Add<HotDeal_Timer>()).m_timer = Ui.Text(left, "", TextLook.Number);
    }

    /// <summary>What Bix says about an offer. A new one makes an entrance.</summary>
    [Tree("UI/HotDeal/Speech")]
    private static GameObject Speech()
    {
        var plate = Ui.Panel(Sheet("Speech"), Plate.Inset);
        plate.Transform.SetParent(null, false);
        var speech = plate.GameObject.Add<HotDeal_EffectDialog>();
        speech.m_Message = Ui.Text(plate, "", TextLook.Heading, Align.MiddleCenter);
        speech.Node<FlowNode_Startup>().Link(speech.Pins(), "Start").Link("Generate", speech.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0501"));
        speech.Plays(new MotionGraph().State("in", new MotionClip().Zoom(0.7f, 1, 0.35f, Ease.Pop)));
        return plate.GameObject;
    }

    /// <summary>Shows all that a bundle holds, and asks whether to pay: the store doesn't ask again.</summary>
    [Tree("UI/Store/Bundle")]
    private static GameObject BundleQuestion()
    {
        var window = Ui.Dialog<BundleBuyConfirmWindow>("BundleBuyConfirmWindow", WindowSize.Medium);
        Ui.Header(window).Shows(BUNDLE_NAME);
        Ui.Value(window, BUNDLE_DESC, TextLook.Body, Align.MiddleCenter);
        var gifts = Ui.Make<RectTransform>(window, "Gifts").Grow(1, 1).GameObject.Add<GridLayout>();
        (gifts.CellSize, gifts.Spacing, gifts.ChildAlign) = (Things.Cell, new(8), Align.MiddleCenter);
        window.ItemTemplate = Things.NamedGift(gifts).GameObject;
        window.ItemTemplate.InChildren<GiftRecieveItem>()!.Explained();
        var bill = Ui.Line(Ui.Panel(window, Plate.Inset, 12), 8);
        Ui.Image(bill, Stall.Piece("button")).Size(32, 32);
        Ui.Value(bill, BUNDLE_PRICE, TextLook.Name).Grow();
        Ui.Text(bill, "sys.STORE_BY_POST", TextLook.Secondary);
        Till.Choice(window, "sys.STORE_TAKE").Leads(window.Exit("Yes"));
        return window.GameObject;
    }
}

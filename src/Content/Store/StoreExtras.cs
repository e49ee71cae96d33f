using Content.Shops;
using static Content.Summons.Kiln;

namespace Content.Store;

/// <summary>The presents around the gem shop: for a first purchase, for gems bought and spent, and for members.</summary>
internal static class StoreExtras
{
    private const string Emblems = "Store/Memberships";

    /// <summary>At home, what the shop's door says of itself changes while play money is soon gone.</summary>
    public static void DressDoor(VIDA_Button door) => door.GameObject.Add<LastDaysSign>().Line = door.AllInChildren<Label>(inactive: true)[^1];

    /// <summary>Adds their buttons to a line. Input 0 of the answer asks the server how they stand.</summary>
    /// <param name="club">The members' window. It leaves by "Yes" for somebody who wants to join.</param>
    public static FlowNode Add(RectTransform screen, EngineObject line, out FlowNode_GUI club)
    {
        var (state, progress) = (screen.Node<FlowNode_ReqFirstChargeState>().Ignores("Failed"), screen.Node<FlowNode_ReqCoinBuyUseBonusProgress>().Ignores("End"));
        state.Link("Success", progress);

        var first = screen.GameObject.Add<FirstChargeButton>();
        var (invitation, present) = (screen.Popup(Invitation, "Yes"), screen.Popup(FirstPresent));
        invitation.Link("Yes", present, "Create").Link("Destroyed", state);
        // Both are wider than their words, so that the marks hide none.
        var gift = Ui.Button(line, "sys.STORE_FIRST", size: ButtonSize.Small, icon: Sign.Gift).Size(width: 186).Leads(invitation, "Create");
        (first.Button, first.Badge) = (gift.GameObject, Ui.Waits(gift));

        var icon = screen.GameObject.Add<CoinBuyUseBonusIcon>();
        icon.mIcon = Ui.Button(line, "sys.STORE_BONUSES", size: ButtonSize.Small, icon: Sign.Star).Size(width: 180).Leads(screen.Popup(Bonuses), "Create");
        icon.mBadge = Ui.Waits(icon.mIcon);

        var (table, calendar) = (screen.Node<FlowNode_ReqGetPremiumLoginBonus>(), club = screen.Popup(Calendar, "Yes"));
        Ui.Button(line, "sys.STORE_CLUB", size: ButtonSize.Small, icon: Sign.Crown).Named("Club").Leads(table);
        table.Link(FlowNode_ReqGetPremiumLoginBonus.OUTPUT_AlREADY_GET_LOGINBONUS, calendar, "Create");
        table.Link(FlowNode_ReqGetPremiumLoginBonus.OUTPUT_REQUEST_GET_LOGINBONUS, calendar, "Create");
        return state;
    }

    [Tree("UI/ChargeInfo")]
    private static GameObject Invitation()
    {
        var window = Ui.Dialog<ChargeInfoWindow>("ChargeInfo", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_FIRST", exit: "Closed");
        window.AppealObject = Ui.Image(Ui.Line(window, align: Align.MiddleCenter), Stall.Piece("ware_9")).Size(200, 150);
        Ui.Text(window, "sys.STORE_FIRST_ABOUT", align: Align.MiddleCenter).Grow(1, 1);
        var (footer, pins) = (Ui.Footer(window), window.Pins());
        window.MoveBuyButton = Ui.Button(footer, "sys.STORE_TO_SHELVES").Size(width: 260).Leads(pins, "ClickBuyCoin").GameObject;
        window.MoveResultButton = Ui.Button(footer, "sys.MAILBOX_RECEIVE", ButtonKind.Yolk).Size(width: 260).Leads(pins, "ClickResult").GameObject;
        pins.Link("ToBuyCoin", window.Exit("Closed"));
        pins.Link("ToResult", window.Exit("Yes"));
        return window.GameObject;
    }

    [Data(ChargeInfoWindow.SPRITE_SHEET_PATH)]
    private static SpriteSheet Invitations() => new()
    {
        Items = [new() { n = "before", s = Stall.Piece("ware_9") }, new() { n = "after", s = Stall.Piece("ware_9") }],
    };

    [Tree("UI/ChargeInfoResult")]
    private static GameObject FirstPresent()
    {
        var window = Ui.Dialog<ChargeInfoResultWindow>("ChargeInfoResult", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_FIRST");
        window.ItemTemplate = Things.NamedGift(Ui.Line(window, 8, Align.MiddleCenter).Grow(1, 1)).Plays(new MotionGraph()
            .State("waiting", new MotionClip().Zoom(0, 0, 0)).State("coming", new MotionClip().Zoom(0.3f, 1, 0.5f, Ease.Pop)).State(window.SkipToAnimState, new MotionClip().Zoom(1, 1, 0))
            .Go("coming", "on").Then("coming", window.SkipToAnimState).Go(window.SkipToAnimState, window.SkipAnimTrigger)).GameObject;
        Ui.Text(window, "sys.STORE_POSTED", TextLook.Secondary, Align.MiddleCenter);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack().Leads(window.Pins(), "Skip");
        var present = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqFirstChargeBonus>());
        present.Link("Success", window.Pins(), "Refresh").Link("Close", window.Exit("Closed"));
        present.Link(present.OnBackPinIndex, window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Store/Bonuses")]
    private static GameObject Bonuses()
    {
        var window = Ui.Dialog<CoinBuyUseBonusWindow>("GemBonuses", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_BONUSES", exit: "Closed");
        var (head, pins) = (Ui.Line(window, 12), window.Pins());
        window.mTitleBackground_Buy = Ui.Text(head, "sys.STORE_FOR_BUYING", TextLook.Name).Grow().GameObject;
        window.mTitleBackground_Use = Ui.Text(head, "sys.STORE_FOR_SPENDING", TextLook.Name).Grow().GameObject;
        (window.mSwitchButton_Buy, window.mSwitchButton_Buy_Badge) = Switch("sys.STORE_FOR_SPENDING", "Show Use");
        (window.mSwitchButton_Use, window.mSwitchButton_Use_Badge) = Switch("sys.STORE_FOR_BUYING", "Show Buy");
        var spans = Ui.Tabs(window, "sys.BUYCOIN_DAY", "sys.STORE_IN_ALL");
        foreach (var span in spans) span.Size(width: 240); // often only one of them shows
        (window.mDaliyToggle, window.mDaliyToggle_Badge) = (spans[0], Ui.Waits(spans[0]));
        (window.mPeriodToggle, window.mPeriodToggle_Badge) = (spans[1], Ui.Waits(spans[1]));

        window.mBonusPeriodText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        window.mBonusPeriodTextRoot = window.mBonusPeriodText.GameObject;

        var tier = window.mRewardContentTemplate = Ui.Row<CoinBuyUseBonusContent>(Ui.List(window), 88);
        var words = Ui.Stack(tier);
        tier.mTitleText = Ui.Text(words, "", TextLook.Heading);
        var count = Ui.Line(words, 4);
        tier.mCurrentValueText = Ui.Text(count, "", TextLook.Number);
        Ui.Text(count, "/", TextLook.Secondary);
        tier.mTargetValueText = Ui.Text(count, "", TextLook.Secondary);
        tier.mRewardIcon = Things.Gift(Ui.Line(tier, 6), 64).Explained().GameObject;
        tier.mReceivedImage = Ui.Icon(tier, Sign.Check, 36).GameObject;
        tier.mReceiveButton = Ui.Button(tier, "sys.MAILBOX_RECEIVE", ButtonKind.Yolk).Size(width: 160).Click(tier.OnClickReceiveReward);
        window.mUseDayResetExplainObject = Ui.Text(window, "sys.STORE_BEGINS_DAILY", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.mNoBonusText = Ui.Text(window, "sys.STORE_EMPTY", TextLook.Secondary, Align.MiddleCenter).GameObject;

        var claim = window.Node<FlowNode_Startup>().Link(pins, "Init").Link("Receive Reward", window.Node<FlowNode_ReqCoinBuyUseBonusReward>().Ignores("No data"));
        claim.Link("End", pins, "Refresh");
        claim.Link("End", pins, "Refresh Badge");
        claim.Link("End", window.Unpacks("GEM_BONUS"));
        var progress = window.Hearing(GameManager.NewDay).Link(window.Node<FlowNode_ReqCoinBuyUseBonusProgress>());
        foreach (string input in (string[])["Refresh", "Refresh Badge"]) progress.Link("End", pins, input);
        claim.Link(claim.OnBackPinIndex, progress);
        return window.GameObject;

        (GameObject, GameObject) Switch(string text, PinRef input)
        {
            var button = Ui.Button(head, text, size: ButtonSize.Small, icon: Sign.Swap).Named("OtherBonus").Leads(pins, input);
            return (button.GameObject, Ui.Waits(button));
        }
    }

    [Data(Emblems)]
    private static SpriteSheet MembersEmblems() => new()
    {
        Items = [.. Tables.Sheet.Read("Plain/Premium").Rows.Select(static row => new SpriteSheet.Item { n = row["image"], s = Stall.Piece("ware_6") })],
    };

    [Tree("UI/LoginBonus/Members")]
    private static GameObject Calendar()
    {
        var window = Ui.Dialog<LoginBonusWindowPremium>("Members", WindowSize.Medium);
        Ui.Header(window, "sys.STORE_CLUB", exit: "Closed");
        window.IsConfigWindow = true; // the presents come by post
        var join = Ui.Button(Days(window), "sys.STORE_JOIN", ButtonKind.Yolk).Named("Join").Size(width: 220);
        var membership = window.GameObject.Add<ProductPremium>();
        join.Click((membership.PremiumButton = join.GameObject.Add<ListItemEvents>()).Select);
        window.Node<FlowNode_Startup>().Link(membership.Pins(), ProductPremium.PIN_IN_SHOW);
        membership.Pins().Link(ProductPremium.PIN_OUT_CHOSEN, window.Exit("Yes"));
        return window.GameObject;
    }

    /// <returns>The line below the days, with the buttons that turn the page.</returns>
    private static RowLayout Days(LoginBonusWindowPremium window)
    {
        Vector2 cell = new(104, 122);
        var about = Ui.Line(window, 12, Align.MiddleCenter).Size(height: 68); // room for the marks above the first days
        var emblem = Ui.Image(about).Named("Emblem").Size(64, 48);
        window.WindowMessageText = Ui.Text(about, "", TextLook.Secondary);
        Ui.Text(about, "sys.LOGBO_DAYS_LEFT", TextLook.Secondary).Wrap = false;
        window.RemainingCount = Ui.Text(about, "", TextLook.Number);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_PremiumSpriteSheet>(n => (n.m_SpriteSheetName, n.m_Image) = (Emblems, emblem)));
        Mail.Presents.Days(window, Mail.Presents.Grid(window, 5, cell), cell);
        var (footer, pins) = (Ui.Footer(window), window.Pins());
        var (_, back, next) = Ui.Pager(footer, out window.PageCountText, out window.PageCountTextMax);
        (window.PrevPageButton, window.NextPageButton) = (back.Leads(pins, LoginBonusWindowPremium.PIN_PREV_BUTTON), next.Leads(pins, LoginBonusWindowPremium.PIN_NEXT_BUTTON));
        pins.Link(LoginBonusWindowPremium.PIN_SELECT_ITEM_ICON, window.Popup(Day), "Create");
        return footer;
    }

    [Tree("UI/LoginBonus/MembersDay")]
    private static GameObject Day()
    {
        var window = Ui.Dialog<LoginBonusPremiumItemListDetailWindow>("MembersDay");
        Ui.Header(window, "sys.STORE_CLUB");
        var row = Ui.Row<SetItemObject>(Ui.List(window));
        row.ItemIcon = row.GoldIcon = row.CoinIcon = row.ArtifactIcon = row.UnitIcon = row.AwardIcon = row.CardIcon = Things.Gift(row, 62).GameObject;
        row.ItemDesc = Ui.Text(row, "", TextLook.Heading).Grow();
        window.ItemBase = row.GameObject;
        Till.Done(window);
        return window.GameObject;
    }
}

using Content.Home;
using Content.Shops;
using Content.Store;
using static Content.Summons.Kiln;
using Exec = VIDA.FlowNode_ExecGacha2;

namespace Content.Summons;

// What leads to what: the offers, the summon with its show and results, and the windows at the side.
internal static partial class KilnRoom
{
    /// <summary>Leads to the gem shop, from a question that is just closing.</summary>
    public const string ShortOfGems = "KILN_SHORT_OF_GEMS";

    /// <summary>A player who left before keeping a result is told so at home, and led back to it.</summary>
    public static void CallsBack(HomeWindow home) => home.Pins()
        .Link("Gacha Redraw Notify", home.Message("sys.KILN_TILES_WAIT")).Link("Done", home.Pins(), "Gacha Redraw Notified").Link("Go to Gacha Redraw", home.Pins(), Rooms.PinOf(Name));

    private static void Graph(GameObject root, GachaWindow window)
    {
        var screen = root.Node<FlowNode_GameObject>(n => n.Target = window);
        var offers = root.Node<FlowNode_ReqGachaList>(static n => n.IsSetGachaOption = true);
        var files = root.Node<FlowNode_CheckGachaData>();
        var pending = root.Node<FlowNode_ReqGachaPending>().Ignores(FlowNode_ReqGachaPending.PIN_OT_FAILUED);
        var open = root.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        var marks = root.Node<FlowNode_UpdateBadge>(static n => n.type = GameManager.BadgeTypes.GoldGacha | GameManager.BadgeTypes.RareGacha);
        var pennies = root.TellsOfLapsedCoins(offers);
        root.Node<FlowNode_Startup>().Link(root.Node<FlowNode_PlayBGM>(static n => n.BGMName = "BGM_0010")).Link(pennies);
        screen.Link(GachaWindow.PIN_OT_OVER, pennies); // they may have ended with the month
        offers.Link("Success", files, "In").Link(FlowNode_CheckGachaData.PIN_OUT_DOWNLOADED, open, "Enable").Link(marks).Link(screen, GachaWindow.PIN_IN_REFRESH);
        files.Link(FlowNode_CheckGachaData.PIN_OUT_CANCELLED, open, "Enable");
        offers.Link("Failure", root.Message("sys.KILN_COLD")).Link("Done", open, "Enable");
        offers.Link(FlowNode_ReqGachaList.PIN_OUT_CHECK_PENDING, pending, FlowNode_ReqGachaPending.PIN_IN_REQUEST)
            .Link(FlowNode_ReqGachaPending.PIN_OT_SUCCESS, open, "Enable");
        pending.Link(FlowNode_ReqGachaPending.PIN_OT_NO_PENDING, open, "Enable");
        Summoning(root, screen, offers);
        Counts(root, screen);
        Choosing(root, screen);
        Vouchers(root, screen);
        var tells = root.Event(ChancesEvent).Link(root.Node<FlowNode_SelectGachaInfo>());
        tells.Link(FlowNode_SelectGachaInfo.PIN_OT_SELECT_DETAIL_RATE, root.Popup(KilnWindows.Chances), "Create");
        tells.Link(FlowNode_SelectGachaInfo.PIN_OT_SELECT_DETAIL_ONLY, root.Popup(KilnWindows.About), "Create");
        root.Hearing(Home.Rooms.Anew).Link(screen, GachaWindow.PIN_IN_ANEW);
        root.Event("KILN_ROOM").Link(screen, GachaWindow.PIN_IN_TAP_GACHA_TOP_BACKGROUND);
        root.Event(GachaWindow.LittleKiln).Link(root.Popup(PlainKiln.Window), "Create").Link("Destroyed", root.Updates(), "Update").Link(offers); // its tiles bring pennies, too
        root.Event("KILN_HISTORY").Link(root.Popup(KilnWindows.History), "Create");
        root.Event("KILN_OPTIONS").Link(root.Popup(KilnWindows.Options), "Create");
        root.Hearing(ShortOfGems).Link(root.Node<FlowNode_SetPurchaseType>(), GemShop.AtGems)
            .Link(root.Popup(GemShop.Screen), "Create").Link("Destroyed", root.Updates(), "Update");
        screen.Link(GachaWindow.PIN_OT_WEBVIEW, root.Popup(KilnWindows.Rules), "Create");
    }

    private static void Summoning(GameObject root, FlowNode_GameObject screen, FlowNode_ReqGachaList offers)
    {
        var exec = root.Node<Exec>();
        var show = root.Node<FlowNode_GUIGacha>(static n => n.LoadImmediately = true).SubPins(KilnShow.Screen, "Finished");
        // A friend's link leads away at once. It can wait until the player has seen who came.
        var undisturbed = root.Node<FlowNode_BlockInterrupt>(static n => n.Type = BlockInterrupt.EType.URL_SCHEME_LAUNCH);
        FlowNode_GUIGacha afterShow = Results(), withoutShow = Results();
        foreach (int pin in (int[])[Exec.Shown, Exec.ShownSimply])
        {
            exec.Link(pin, afterShow, "Destroy");
            exec.Link(pin, withoutShow, "Destroy");
            exec.Link(pin, undisturbed, "Create");
            exec.Link(pin, screen, GachaWindow.PIN_IN_VISIBLE_PREVIEWS); // nobody sees them until the offers are fetched anew
        }
        exec.Link(Exec.Shown, show, "Create").Link("Finished", afterShow, "Create").Link("Created", show, "Destroy");
        exec.Link(Exec.ShownSimply, withoutShow, "Create").Link("Created", withoutShow, "Quickly");
        screen.Link(GachaWindow.PIN_OT_TO_RESULT, withoutShow, "Create");
        foreach (int pin in (int[])[Exec.Decided, Exec.DecidedAndTakenApart])
        {
            exec.Link(pin, afterShow, "Kept");
            exec.Link(pin, withoutShow, "Kept");
            exec.Link(pin, root.Node<FlowNode_NotifyStatus>(), "Enable").Link(offers);
        }
        // What the server refuses has ended, or was used on another device, and a lost answer may have been a yes: the offers on the wall are old.
        // But tiles that can be drawn again still wait for the player. They come back, and those whose time is over are kept.
        var waiting = root.Node<FlowNode_ReqGachaPending>().Ignores(FlowNode_ReqGachaPending.PIN_OT_FAILUED);
        waiting.Link(FlowNode_ReqGachaPending.PIN_OT_NO_PENDING, offers);
        waiting.Link(FlowNode_ReqGachaPending.PIN_OT_SUCCESS, afterShow, "Destroy");
        waiting.Link(FlowNode_ReqGachaPending.PIN_OT_SUCCESS, withoutShow, "Destroy");
        waiting.Link(FlowNode_ReqGachaPending.PIN_OT_SUCCESS, withoutShow, "Create");
        (int Pin, string Text)[] refusals =
        [
            (Exec.Failure, "sys.ANSWER_LOST"), (Exec.GoldShort, "sys.KILN_GOLD_SHORT"),
            (Exec.PaidGachaLimitOver, "sys.KILN_TOMORROW"), (Exec.ItemExpired, "sys.KILN_EXPIRED"), (Exec.NoPickup, "sys.KILN_CHOOSE_FIRST"),
        ];
        foreach (var (pin, text) in refusals)
        {
            var told = exec.Link(pin, root.Message(text));
            told.Link("Done", screen, GachaWindow.PIN_IN_EXEC_FAILED);
            if (pin != Exec.GoldShort) told.Link("Done", waiting, FlowNode_ReqGachaPending.PIN_IN_REQUEST);
        }
        foreach (int pin in (int[])[exec.OnBackPinIndex, Exec.OutofPeriod])
        {
            exec.Link(pin, screen, GachaWindow.PIN_IN_EXEC_FAILED);
            exec.Link(pin, waiting, FlowNode_ReqGachaPending.PIN_IN_REQUEST);
        }
        exec.Link(Exec.CoinShort, root.OffersGems("sys.KILN_GEMS_SHORT"), "Open");
        exec.Link(Exec.PaidCoinShort, root.OffersGems("sys.KILN_PAID_SHORT"), "Open");

        FlowNode_GUIGacha Results()
        {
            var results = root.Node<FlowNode_GUIGacha>(static n => n.LoadImmediately = true)
                .SubPins(KilnResults.Screen, "Closed", "Again", "Keep", "Kept", "Left", "Quickly");
            results.Link("Closed", results, "Destroy");
            results.Link("Closed", root.Node<FlowNode_NotifyStatus>(), "Enable"); // notes would lie on the tiles
            results.Link("Closed", offers);
            results.Link(["Closed", "Left"], undisturbed, "Destroy");
            results.Link("Left", results, "Destroy");
            results.Link("Again", screen, GachaWindow.IN_GACHA_CONFIRM);
            results.Link("Keep", screen, GachaWindow.PIN_IN_DECISION_REDRAW_GACHA);
            return results;
        }
    }

    private static void Counts(GameObject root, FlowNode_GameObject screen)
    {
        foreach (var (asks, answer, gone) in new[]
        {
            (GachaWindow.PIN_OUTPUT_TICKET, GachaWindow.PIN_INPUT_TICKET_EXEC, GachaWindow.PIN_INPUT_TICKET_CANCEL),
            (GachaWindow.PIN_OUTPUT_SINGLE_ITEM, GachaWindow.PIN_INPUT_SINGLE_ITEM_EXEC, GachaWindow.PIN_INPUT_SINGLE_ITEM_CANCEL),
        })
        {
            var count = screen.Link(asks, root.Popup(KilnQuestions.Count, "Decided"), "Create");
            count.Link("Decided", screen, answer);
            count.Link("Closed", screen, gone);
        }
    }

    private static void Choosing(GameObject root, FlowNode_GameObject screen)
    {
        var fetch = root.Node<FlowNode_ReqGachaPickup>();
        var send = root.Node<FlowNode_ReqGachaSetPickup>();
        var offers = root.Node<FlowNode_ReqGachaList>().Ignores(FlowNode_ReqGachaList.PIN_OUT_CHECK_PENDING);
        var window = root.Popup(KilnQuestions.Pickup, "Chosen");
        root.Event("KILN_CHOOSE").Link(fetch);
        screen.Link(GachaWindow.PIN_OT_MOVE_GACHA_PICKUP_SELECT, fetch).Link("Success", window, "Create").Link("Chosen", send);
        window.Link("Closed", screen, GachaWindow.PIN_IN_RESET_MOVE_GACHAEXEC);
        send.Link("Success", offers).Link("Success", screen, GachaWindow.PIN_IN_REFRESH_NOT_REFRESH_BG);
        var trouble = offers.Link("Failure", root.Message("sys.KILN_COLD"));
        foreach (int pin in (int[])[GachaWindow.PIN_IN_EXEC_FAILED, GachaWindow.PIN_IN_RESET_MOVE_GACHAEXEC]) trouble.Link("Done", screen, pin);
        fetch.Link(["NotSetGachaId", "NoGacha", "NotPickupSelect", "NotPickupItems"], trouble);
        send.Link(["NoGacha", "NotPickupSelect", "IncorrectPickups", "CanNotChangePickups"], root.Message("sys.KILN_CHOICE_REFUSED")).Link("Done", offers);
    }

    private static void Vouchers(GameObject root, FlowNode_GameObject screen)
    {
        var apply = root.Node<FlowNode_ReqGachaDiscount>();
        var window = root.Popup(KilnQuestions.Vouchers, "Chosen");
        root.Event("KILN_VOUCHER").Link(window, "Create").Link("Chosen", apply).Link("Success", screen, GachaWindow.PIN_IN_REFRESH);
        apply.Link("CanNotDiscount", root.Message("sys.KILN_VOUCHER_REFUSED"));
        apply.Link("AlreadyDiscount", root.Message("sys.KILN_VOUCHER_TWICE"));
        apply.Link(FlowNode_ReqGachaDiscount.PIN_OT_ENOUGH_COST_ITEM, root.Message("sys.KILN_VOUCHER_NEEDLESS"));
    }
}

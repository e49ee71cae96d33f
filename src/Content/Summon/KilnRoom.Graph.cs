using Content.Home;
using Content.Market;
using static Content.Summon.Kiln;
using Exec = VIDA.FlowNode_ExecGacha2;

namespace Content.Summon;

// What leads to what: the offers, the summon with its show and results, and the windows at the side.
internal static partial class KilnRoom
{
    /// <summary>Leads to the gem shop, from a question that is just closing.</summary>
    public const string ShortOfGems = "KILN_SHORT_OF_GEMS";

    /// <summary>A player who left before keeping a result is told so at home, and led back to it.</summary>
    public static void CallsBack(HomeWindow home) => home.Pins()
        .Link(3000, home.Message("sys.KILN_TILES_WAIT"), 10).Link(1, home.Pins(), 3001).Link(3002, home.Pins(), Rooms.PinOf(Name));

    private static void Graph(GameObject root, GachaWindow window)
    {
        var screen = root.Node<FlowNode_GameObject>(n => n.Target = window);
        var offers = root.Node<FlowNode_ReqGachaList>(static n => n.IsSetGachaOption = true);
        var files = root.Node<FlowNode_CheckGachaData>();
        var pending = root.Node<FlowNode_ReqGachaPending>().Ignores(FlowNode_ReqGachaPending.PIN_OT_FAILUED);
        var open = root.Node<FlowNode_ToggleGameObject>(n => n.Target = window.GameObject);
        var marks = root.Node<FlowNode_UpdateBadge>(static n => n.type = GameManager.BadgeTypes.GoldGacha | GameManager.BadgeTypes.RareGacha);
        root.Node<FlowNode_Startup>().Link(1, root.Node<FlowNode_PlayBGM>(static n => n.BGMName = "BGM_0010"), 100).Link(1, offers, 0);
        offers.Link(1, files, 0).Link(11, open, 10).Link(1, marks, 1).Link(10, screen, GachaWindow.PIN_IN_REFRESH);
        files.Link(100, open, 10);
        offers.Link(2, root.Message("sys.KILN_COLD"), 10).Link(1, open, 10);
        offers.Link(3, pending, 0).Link(FlowNode_ReqGachaPending.PIN_OT_SUCCESS, open, 10);
        pending.Link(FlowNode_ReqGachaPending.PIN_OT_NO_PENDING, open, 10);
        Summoning(root, screen, offers);
        Counts(root, screen);
        Choosing(root, screen);
        Vouchers(root, screen);
        var tells = root.Event(ChancesEvent).Link(1, root.Node<FlowNode_SelectGachaInfo>(), 0);
        tells.Link(FlowNode_SelectGachaInfo.PIN_OT_SELECT_DETAIL_RATE, root.Opens(KilnWindows.Chances), Create);
        tells.Link(FlowNode_SelectGachaInfo.PIN_OT_SELECT_DETAIL_ONLY, root.Opens(KilnWindows.About), Create);
        root.Event("KILN_HISTORY").Link(1, root.Opens(KilnWindows.History), Create);
        root.Event("KILN_OPTIONS").Link(1, root.Opens(KilnWindows.Options), Create);
        root.Node<FlowNode_GlobalEvent>(static n => n.EventName = ShortOfGems).Link(1, root.Node<FlowNode_SetPurchaseType>(), GemShop.AtGems)
            .Link(1, root.Opens(GemShop.Screen), Create).Link(2, root.Node<FlowNode_UpdateParameter>(n => n.Target = root), 100);
        screen.Link(GachaWindow.PIN_OT_WEBVIEW, root.Opens(KilnWindows.Rules), Create);
    }

    private static void Summoning(GameObject root, FlowNode_GameObject screen, FlowNode_ReqGachaList offers)
    {
        const int again = 201, keep = 202, kept = 203, left = 204, quickly = 205;
        var exec = root.Node<Exec>();
        var show = root.Node<FlowNode_GUIGacha>(static n => n.LoadImmediately = true).SubPins(KilnShow.Screen, ("Finished", Closed));
        FlowNode_GUIGacha afterShow = Results(), withoutShow = Results();
        foreach (int pin in (int[])[Exec.Shown, Exec.ShownSimply])
        {
            exec.Link(pin, afterShow, Destroy);
            exec.Link(pin, withoutShow, Destroy);
        }
        exec.Link(Exec.Shown, show, Create).Link(Closed, afterShow, Create).Link(1, show, Destroy);
        exec.Link(Exec.ShownSimply, withoutShow, Create).Link(1, withoutShow, quickly);
        screen.Link(GachaWindow.PIN_OT_TO_RESULT, withoutShow, Create);
        foreach (int pin in (int[])[Exec.Decided, Exec.DecidedAndTakenApart])
        {
            exec.Link(pin, afterShow, kept);
            exec.Link(pin, withoutShow, kept);
            exec.Link(pin, root.Node<FlowNode_NotifyStatus>(), 0).Link(10, offers, 0);
        }
        (int Pin, string Text)[] refusals =
        [
            (Exec.Failure, "sys.KILN_COLD"), (Exec.GoldShort, "sys.KILN_GOLD_SHORT"),
            (Exec.PaidGachaLimitOver, "sys.KILN_TOMORROW"), (Exec.ItemExpired, "sys.KILN_EXPIRED"),
            (Exec.OutofPeriod, "sys.GACHA_REDRAW_CAUTION_OUTOF_PERIOD"), (Exec.NoPickup, "sys.KILN_CHOOSE_FIRST"),
        ];
        foreach (var (pin, text) in refusals) exec.Link(pin, root.Message(text), 10);
        exec.Link(Exec.CoinShort, root.OffersGems("sys.KILN_GEMS_SHORT"), 10);
        exec.Link(Exec.PaidCoinShort, root.OffersGems("sys.KILN_PAID_SHORT"), 10);

        FlowNode_GUIGacha Results()
        {
            var results = root.Node<FlowNode_GUIGacha>(static n => n.LoadImmediately = true)
                .SubPins(KilnResults.Screen, ("Closed", Closed), ("Again", again), ("Keep", keep), ("Kept", kept), ("Left", left), ("Quickly", quickly));
            results.Link(Closed, results, Destroy);
            results.Link(Closed, root.Node<FlowNode_NotifyStatus>(), 0); // notes would lie on the tiles
            results.Link(Closed, offers, 0);
            results.Link(left, results, Destroy);
            results.Link(again, screen, GachaWindow.IN_GACHA_CONFIRM);
            results.Link(keep, screen, GachaWindow.PIN_IN_DECISION_REDRAW_GACHA);
            return results;
        }
    }

    private static void Counts(GameObject root, FlowNode_GameObject screen)
    {
        const int decided = 201;
        foreach (var (asks, answer) in new[]
        {
            (GachaWindow.PIN_OUTPUT_TICKET, GachaWindow.PIN_INPUT_TICKET_EXEC), (GachaWindow.PIN_OUTPUT_SINGLE_ITEM, GachaWindow.PIN_INPUT_SINGLE_ITEM_EXEC),
        })
        {
            var count = screen.Link(asks, root.Opens(KilnQuestions.Count, ("Decided", decided)), Create);
            count.Link(decided, count, Destroy);
            count.Link(decided, screen, answer);
        }
    }

    private static void Choosing(GameObject root, FlowNode_GameObject screen)
    {
        const int chosen = 201;
        var fetch = root.Node<FlowNode_ReqGachaPickup>();
        var send = root.Node<FlowNode_ReqGachaSetPickup>();
        var offers = root.Node<FlowNode_ReqGachaList>().Ignores(3);
        var window = root.Opens(KilnQuestions.Pickup, ("Chosen", chosen));
        root.Event("KILN_CHOOSE").Link(1, fetch, 1);
        screen.Link(GachaWindow.PIN_OT_MOVE_GACHA_PICKUP_SELECT, fetch, 1).Link(10, window, Create).Link(chosen, window, Destroy).Link(chosen, send, 1);
        window.Link(Closed, screen, GachaWindow.PIN_IN_RESET_MOVE_GACHAEXEC);
        send.Link(10, offers, 0).Link(1, screen, GachaWindow.PIN_IN_REFRESH_NOT_REFRESH_BG);
        var trouble = offers.Link(2, root.Message("sys.KILN_COLD"), 10);
        foreach (int pin in (int[])[20, 21, 22, 23]) fetch.Link(pin, trouble, 10);
        foreach (int pin in (int[])[11, 12, 13, 14]) send.Link(pin, root.Message("sys.KILN_CHOICE_REFUSED"), 10);
    }

    private static void Vouchers(GameObject root, FlowNode_GameObject screen)
    {
        const int chosen = 201;
        var apply = root.Node<FlowNode_ReqGachaDiscount>();
        var window = root.Opens(KilnQuestions.Vouchers, ("Chosen", chosen));
        root.Event("KILN_VOUCHER").Link(1, window, Create).Link(chosen, window, Destroy).Link(chosen, apply, 0).Link(10, screen, GachaWindow.PIN_IN_REFRESH);
        apply.Link(11, root.Message("sys.KILN_VOUCHER_REFUSED"), 10);
        apply.Link(12, root.Message("sys.KILN_VOUCHER_TWICE"), 10);
        apply.Link(13, root.Message("sys.KILN_VOUCHER_NEEDLESS"), 10);
    }
}

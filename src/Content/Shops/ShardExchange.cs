using Content.Units;
using static VIDA.ShopExchangeCountWindow;

namespace Content.Shops;

/// <summary>At the shards' stall: shards that belong to nobody become those of one of the crew.</summary>
internal static class ShardExchange
{
    public static void Offers(ShopWindow shop, EngineObject foot)
    {
        var pins = shop.Pins();
        shop.Node<FlowNode_Startup>().Link(shop.Opener(UnitList.Window), "Create"); // it waits there, closed
        var open = shop.Raising(UnitList.Exchange);
        Ui.Button(foot, "Turn into others", ButtonKind.Cobalt, ButtonSize.Small).Size(height: 40).Leads(open);
        shop.Hearing(UnitList.Chosen).Link(pins, ShopWindow.PIN_IN_UNIT_SELECTED);
        pins.Link(ShopWindow.PIN_OUT_GOTO_PIECE_EXCHANGE, shop.Node<FlowNode_TriggerButtonEvent>(static n => (n.EventName, n.Force) = ("UNITLIST_BTN_CLOSE", true)));
        pins.Link(ShopWindow.PIN_OUT_GOTO_PIECE_EXCHANGE, shop.Popup(HowMany), "Create").Link("Destroyed", shop.Updates(), "Update");
    }

    [Tree("UI/Shop/ExchangeCount")]
    private static GameObject HowMany()
    {
        var window = Ui.Dialog<ShopExchangeCountWindow>("ExchangeCount", WindowSize.Medium);
        Ui.Header(window, "Turn shards into others", exit: "Closed");
        (window.ElementPieces, window.RainbowPiece) = (["", .. new[] { "FIRE", "WATER", "WIND", "THUNDER", "SHINE", "DARK" }.Select(static element => "IT_SHARD_" + element)], "IT_SHARD_ALL");
        var pins = window.Pins();
        var tabs = Ui.Tabs(window, "Of the element", "Of everybody");
        tabs[0].Heard(window, "EXCHANGE_ELEMENT").Link(pins, PIN_IN_TAB_CHANGE_ELEMENT);
        tabs[1].Heard(window, "EXCHANGE_ALL").Link(pins, PIN_IN_TAB_CHANGE_RAINBOW);

        var line = Ui.Line(window, 20, Align.MiddleCenter).Size(height: 140);
        (window.PieceIcon, window.PieceNumText) = Piece(line);
        Ui.Icon(line, Sign.Next, 34);
        (window.UnitIcon, window.UnitNumText) = Piece(line);

        var count = Ui.Line(window, 10);
        window.Slider = Ui.Slider(count, whole: true).Grow();
        var (minus, number, plus) = Ui.Counter(count, "");
        number.Hidden();
        var decide = Ui.Button(Ui.Footer(window), "Turn them", ButtonKind.Yolk).Size(width: 240).WhyNot("Choose how many first.");
        (window.MinusButton, window.PlusButton, window.DecideButton) = (minus, plus, decide);
        minus.Heard(window, "EXCHANGE_FEWER").Link(pins, PIN_IN_BTN_MINUS);
        plus.Heard(window, "EXCHANGE_MORE").Link(pins, PIN_IN_BTN_PLUS);
        decide.Heard(window, "EXCHANGE_DECIDED").Link(pins, PIN_IN_BTN_DO_CONVERT);

        window.Node<FlowNode_Startup>().Link(pins, PIN_IN_REFRESH);
        var ask = pins.Link(PIN_OUT_BTN_DO_CONVERT, window.Node<FlowNode_ReqConvertPiece>());
        ask.Link(FlowNode_ReqConvertPiece.PIN_IN_SUCCESS, window.Popup(Made), "Create").Link("Destroyed", window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/Shop/ExchangeResult")]
    private static GameObject Made()
    {
        var window = Ui.Dialog<ShopExchangeConfirmWindow>("ExchangeResult");
        Ui.Header(window, "Received");
        var icon = Things.Item(Ui.Line(window, 0, Align.MiddleCenter).Size(height: 110), 100, counted: false);
        (window.ItemIcon, window.ResultText) = (icon.GameObject, Ui.Text(window, "", TextLook.Name, Align.MiddleCenter));
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 200).GoesBack().Leads(window.Exit("Closed"));
        window.Node<FlowNode_Startup>().Link(window.Pins(), ShopExchangeConfirmWindow.PIN_IN_REFRESH);
        return window.GameObject;
    }

    private static (GameObject Icon, Label Count) Piece(EngineObject line)
    {
        var column = Ui.Stack(line, 4).Size(width: 200);
        var icon = Things.Item(Ui.Line(column, 0, Align.MiddleCenter).Size(height: 84), 80, counted: false);
        return (icon.GameObject, Ui.Text(column, "0", TextLook.KeyNumber, Align.MiddleCenter));
    }
}

using Content.Units;
using static VIDA.ParameterTypes;

namespace Content.Shops;

/// <summary>Selling things for gold, and trading shards in for points.</summary>
internal static class Selling
{
    [Tree("UI/Shop/Sell")]
    public static GameObject Things()
    {
        var sale = Sale("ShopSell", "sys.MARKET_SELL", ESaleType.Gold, static window => Ui.Tabs(
            window, "sys.MARKET_ALL", "sys.BAG_USED", "sys.BAG_EQUIP", "sys.MARKET_PARTS", "sys.BAG_MATERIAL", "sys.BAG_PIECES"), out var window, out var tabs);
        (sale.ToggleShowAll, sale.ToggleShowUsed, sale.ToggleShowEquip) = (tabs[0], tabs[1], tabs[2]);
        (sale.ToggleShowItemPierce, sale.ToggleShowMaterial, sale.ToggleShowUnitPierce) = (tabs[3], tabs[4], tabs[5]);
        var send = window.Node<FlowNode_SellItem>().Ignores(FlowNode_SellItem.PIN_OT_SHOP_REACHED_MAX_ZENNY);
        Connect(sale, send, "Request", send, Count, Confirm);
        return window.GameObject;
    }

    [Tree("UI/Shop/TradeIn")]
    public static GameObject Shards()
    {
        var sale = Sale("ShopTradeIn", "sys.MARKET_TRADE_IN", ESaleType.PiecePoint, static _ => [], out var window, out _);
        sale.ListConfig.MaxGentotuOnly = true;
        var (pickUp, send) = (window.GameObject.Add<KakeraShopWindow>().Pins(), window.Node<FlowNode_SellPiece>());
        pickUp.Link(KakeraShopWindow.PIN_OUT_DONE, send);
        Connect(sale, pickUp, 10, send, CountShards, ConfirmShards);
        return window.GameObject;
    }

    /// <summary>Shows all valuables and what they would bring, before they are sold.</summary>
    [Tree("UI/Shop/ValuablesOffer")]
    public static GameObject Offer()
    {
        var offer = Ui.Dialog<ItemConvertWindow>("ValuablesOffer");
        Ui.Header(offer, "sys.MARKET_VALUABLES");
        Ui.Text(offer, "sys.MARKET_VALUABLES_ASK", TextLook.Secondary, Align.MiddleCenter);
        offer.ItemTemplate = GrowthParts.Row(Ui.List(offer, gap: 8), isItem: true).Hidden();
        offer.ConvertResult = Ui.Text(offer, "", TextLook.Name, Align.MiddleCenter);
        Till.Choice(offer, "sys.MARKET_SELL").Leads(offer.Exit("Yes"));
        offer.Node<FlowNode_Startup>().Link(offer.Pins(), ItemConvertWindow.PIN_IN_INITIALIZE)
            .Link(ItemConvertWindow.PIN_OUT_OUTPUT, offer.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0501"));
        return offer.GameObject;
    }

    /// <summary>Sells all valuables as it opens, and tells what they brought.</summary>
    [Tree("UI/Shop/Valuables")]
    public static GameObject Valuables()
    {
        var window = Ui.Dialog<RectTransform>("Valuables");
        Ui.Header(window, "sys.MARKET_SOLD");
        var body = Ui.Stack(window, 8).Grow(1, 1);
        var result = body.GameObject.Add<ItemConvertSellAllWindow>();
        var list = Ui.List(body);
        var row = Ui.Row<Image>(list);
        Kit.Things.Item(row, 62, counted: false);
        (result.ConvertItemName, result.ConvertItemNum) = (Ui.Text(row, "", TextLook.Heading).Grow(), Ui.Text(row, "", TextLook.Name));
        (result.ItemLayout, result.ItemTemplate) = (list.Content, row.GameObject);
        result.ConvertResult = Ui.Text(body, "", TextLook.Name, Align.MiddleCenter);
        result.RemainItemObject = Ui.Text(body, "sys.MARKET_SOME_REMAIN", TextLook.Secondary, Align.MiddleCenter).GameObject;
        Till.Done(window);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_SellItemAuto>().Ignores(FlowNode_SellItemAuto.PIN_OT_SUCCESS))
            .Link(FlowNode_SellItem.PIN_OT_SHOP_REACHED_MAX_ZENNY, window.Exit("Closed"));
        return window.GameObject;
    }

    private static ShopSellWindow Sale(string name, string title, ESaleType money, Func<RectTransform, Toggle[]> filters, out RectTransform window, out Toggle[] tabs)
    {
        window = Ui.Dialog<RectTransform>(name, WindowSize.Large);
        Ui.Header(window, title, exit: "Closed");
        tabs = filters(window);
        var list = Ui.List(window, out VIDA_FixedList? plain, new(94, 126), 10, 10);
        // The window keeps the rows itself, from above them, so that the sum below finds the picks.
        var sale = window.GameObject.Add<ShopSellWindow>();
        (sale.ItemLayoutParent, sale.PageScrollBar) = (list.Content, plain.PageScrollBar);
        Objects.DestroyNow(plain);

        var cell = Ui.Cell<ListItemEvents>(list, Plate.Row);
        cell.Get<ColumnLayout>()!.Padding = new Padding(4, 4, 6, 8);
        Kit.Things.Item(cell, 80);
        var price = Ui.Line(cell, 3, Align.MiddleCenter);
        Ui.Image(price, Stall.Currencies[(int)money]).Size(20, 20);
        Ui.Value(price, money == ESaleType.Gold ? ITEM_SELLPRICE : ITEM_KAKERA_PRICE, TextLook.Strong).Wrap = false;
        var picked = Ui.Tag(cell, Align.UpperRight, 6, 8, look: TagLook.Danger).Shows(SHOP_ITEM_STATE_SELLSELECT);
        Ui.Word(picked).Shows(SHOP_ITEM_ICONSELLNUM);
        sale.ItemTemplate = Ui.Press(cell).Click(cell.Select).GameObject;

        var empty = Ui.Text(window, money == ESaleType.Gold ? "sys.BAG_EMPTY" : "sys.MARKET_NO_SPARE_SHARDS", TextLook.Secondary, Align.MiddleCenter).Cover(120, 0, 120, 0);
        (sale.ListConfig.ShowEmpty, sale.ListConfig.EmptyTemplate) = (true, empty.GameObject);
        var foot = Ui.Line(window, 16);
        Ui.Pager(foot, sale);
        sale.BtnSort = Ui.Button(foot, "Order", icon: Sign.Swap).Named("Order").Size(width: 170);
        sale.TxtSort = sale.BtnSort.InChildren<Label>();
        Ui.Space(foot).Size(height: 1);
        Sum(foot, money, money == ESaleType.Gold ? SHOP_SELLPRICETOTAL : SHOP_KAKERA_SELLPRICETOTAL);
        (sale.BtnCleared, sale.BtnSell) = (Ui.Button(foot, "sys.MARKET_CLEAR"), Ui.Button(foot, title).Or(ButtonKind.Yolk).Named("SellPicks").Size(width: 200));
        return sale;
    }

    private static void Connect(ShopSellWindow sale, FlowNode agreed, PinRef input, FlowNode send, Func<GameObject> count, Func<GameObject> confirm)
    {
        sale.Pins().Link(ShopSellWindow.PIN_OUT_CHOOSE_AMOUNT, sale.Popup(count), "Create").Link("Destroyed", sale.Pins(), "Refresh");
        Till.Asks(sale, confirm, agreed, input, 100);
        send.Link("Success", sale.Updates(), "Update").Link(sale.Pins(), "Refresh");
    }

    [Tree("UI/Shop/SellCount")]
    private static GameObject Count() => Count(ESaleType.Gold, SHOP_ITEM_SELLPRICE);

    [Tree("UI/Shop/TradeInCount")]
    private static GameObject CountShards() => Count(ESaleType.PiecePoint, SHOP_ITEM_KAKERA_SELLPRICE);

    [Tree("UI/Shop/SellConfirm")]
    private static GameObject Confirm() => Confirm(ESaleType.Gold, SHOP_SELLPRICETOTAL);

    [Tree("UI/Shop/TradeInConfirm")]
    private static GameObject ConfirmShards() => Confirm(ESaleType.PiecePoint, SHOP_KAKERA_SELLPRICETOTAL);

    private static GameObject Count(ESaleType money, ParameterTypes price)
    {
        var window = Ui.Dialog<ShopSellSelectNumWindow>("SellCount", WindowSize.Medium);
        window.TxtTitle = Ui.Header(window);
        var line = Ui.Line(window, 20).Grow(1, 1);
        Kit.Things.Item(line, 104);
        var words = Ui.Stack(line, 6);
        Ui.Value(words, ITEM_NAME, TextLook.Name);
        Sum(words, money, price);
        var amount = Ui.Line(window, 16);
        var (minus, number, plus) = Ui.Counter(amount);
        number.Shows(SHOP_ITEM_SELLNUM);
        (window.BtnMinus, window.BtnPlus, window.SellNumSlider) = (minus, plus.Named("Plus"), Ui.Slider(amount, 0, 1, whole: true).Grow());
        Ui.Button(amount, "sys.MARKET_ALL", size: ButtonSize.Small).Named("WholeStack").Size(height: 40).Click(window.OnAll);
        var footer = Ui.Footer(window);
        window.BtnCancel = Ui.Button(footer, "sys.CMD_CANCEL").Grow().GoesBack();
        window.BtnDecide = Ui.Button(footer, "sys.CMD_DECIDE", ButtonKind.Yolk).Named("Agree").Grow();
        window.Pins().Link([100, 101], window.Exit("Closed"));
        return window.GameObject;
    }

    private static GameObject Confirm(ESaleType money, ParameterTypes sum)
    {
        var window = Ui.Dialog<ShopSellConfirmWindow>("SellConfirm", WindowSize.Medium);
        bool isTrade = money == ESaleType.PiecePoint;
        Ui.Header(window, isTrade ? "sys.MARKET_TRADE_ASK" : "sys.MARKET_SELL_ASK");
        var list = Ui.List(window, 5, new(92), 12);
        (window.ItemLayoutParent, window.ItemTemplate) = (list.Content, Kit.Things.Item(list, 92).GameObject);
        window.TxtCaution = Ui.Text(window, "sys.MARKET_SELL_RARE", TextLook.Strong, Align.MiddleCenter);
        window.TxtCaution.Color = Skin.Iron;
        if (isTrade) Ui.Text(window, "sys.MARKET_TRADE_LOSES", TextLook.Strong, Align.MiddleCenter);
        Sum(window, money, sum).ChildAlign = Align.MiddleCenter;
        Till.Choice(window, isTrade ? "sys.MARKET_TRADE_IN" : "sys.MARKET_SELL").Leads(window.Exit("Yes"));
        return window.GameObject;
    }

    private static RowLayout Sum(EngineObject parent, ESaleType money, ParameterTypes value)
    {
        var line = Ui.Line(parent, 6).Named("Sum");
        Ui.Image(line, Stall.Currencies[(int)money]).Size(32, 32);
        Ui.Text<CurrencyBitmapText>(line, "0", TextLook.Name).Shows(value).Wrap = false;
        return line;
    }
}

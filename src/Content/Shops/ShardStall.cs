using Content.Units;
using static Content.Kit.GrowthParts;

namespace Content.Shops;

/// <summary>The stall where tokens from the kiln buy shards of the crew.</summary>
internal static class ShardStall
{
    private static readonly string[] Elements = ["All", "Fire", "Water", "Wind", "Thunder", "Shine", "Dark"];

    [Tree("UI/Shop/UnitPieces")]
    public static GameObject Screen()
    {
        var screen = Stall.Screen("ShardStall", "Glaze stall", "tent");
        Stall.Keeper(screen, EShopType.Monozuki);
        var board = Stall.Board(screen, "Shelves", tabsAbove: false);
        var stall = screen.GameObject.Add<UnitPieceShopBuyWindow>();
        var head = Ui.Line(board);
        stall.Tabs = Ui.Tabs(Ui.Line(head).Grow(), Elements);
        stall.TextCoinNum = Tokens(head);
        stall.Scroll = Ui.List(board, 2, new(440, 108), 8);
        stall.Template = Offer(stall.Scroll);
        stall.NobodyFits = Ui.Text(stall.Scroll.ViewArea!, "Nobody here fits.", TextLook.Heading, Align.MiddleCenter).Cover().Hidden().GameObject;
        var foot = Ui.Line(board, 10);
        Ui.Text(foot, "Anybody whom the kiln calls twice brings tokens. Prices begin anew each month.", TextLook.Secondary).Grow();
        Ui.SortMenu(screen, foot, "SHARD_STALL", stall, [("Rarity", "Rarity"), ("Level", "Level"), ("Awake", "Awakening"), ("Piece", "Shards you have")]);
        var filter = Ui.Button(foot, "Filter", icon: Sign.Eye);
        stall.mFilterImageOn = Ui.IsOn(filter);

        var (ask, buy, pins) = (screen.Node<FlowNode_RequestUnitPieceShopItems>(), screen.Node<FlowNode_UnitPieceBuyItem>(), stall.Pins());
        filter.Leads(pins, UnitPieceShopBuyWindow.PIN_IN_FILTER_WINDOW_OPEN);
        screen.Event("SHARDFILTER_CLOSE").Link(pins, UnitPieceShopBuyWindow.PIN_IN_FILTER_WINDOW_CLOSE);
        screen.Event("SHARDFILTER_OK").Link(pins, UnitPieceShopBuyWindow.PIN_IN_FILTER_WINDOW_OK);
        screen.Event("SHARDFILTER_ALL").Link(pins, UnitPieceShopBuyWindow.PIN_IN_FILTER_WINDOW_ALL);
        screen.Event("SHARDFILTER_CLEAR").Link(pins, UnitPieceShopBuyWindow.PIN_IN_FILTER_WINDOW_CLEAR);
        screen.Node<FlowNode_Startup>().Link(ask);
        ask.Link("Success", pins, UnitPieceShopBuyWindow.PIN_IN_REFRESH);
        pins.Link(UnitPieceShopBuyWindow.PIN_OUT_NEW_DAY, ask);
        ask.Link("Shop Out of Period", screen.Exit("Closed"));
        pins.Link(UnitPieceShopBuyWindow.PIN_OUT_OPEN_POPUP, screen.Opener(Confirm, "Agreed"), "Create").Link("Agreed", buy);
        buy.Link("Success", pins, UnitPieceShopBuyWindow.PIN_IN_BOUGHT);
        buy.Link("Success", screen.Says("sys.MARKET_THANKS"));
        buy.Link("Item Limit", screen.Message("sys.MARKET_NO_ROOM"));
        buy.Link(["Not Exists Shop", "Purchased", "Out of Period", "Refresh List", "Limit Over", "No Unit Party"], ask);
        buy.Link(buy.OnBackPinIndex, ask); // bought on another device meanwhile
        buy.Link("Shop Out of Period", screen.Exit("Closed"));
        return screen.GameObject;
    }

    [Tree(UnitPieceShopBuyWindow.FilterPath)]
    private static GameObject Filter() => UnitList.FilterWindow("SHARDFILTER");

    [Tree(UnitPieceShopBuyConfirmWindow.PATH)]
    private static GameObject Confirm()
    {
        var confirm = Popup<UnitPieceShopBuyConfirmWindow>("How many?", out var window, 640);
        confirm.Item = Row(window, 84, 60, isItem: true);
        var line = Ui.Line(window);
        (confirm.m_SoldText, confirm.Amount) = (Ui.Text(line, "", TextLook.Strong).Grow(), Count(line, 320));
        confirm.Short = Ui.Text(window, "", TextLook.Strong).Colored(Skin.Iron);
        var footer = Ui.Footer(window);
        var price = Ui.Stack(footer, 0);
        (confirm.m_ItemPriceText, confirm.HasCoin) = (Tokens(price), Ui.Text(price, "", TextLook.Secondary));
        Ui.Space(footer);
        confirm.BuyButton = UnitPages.Onward(footer, "Buy").WhyNot("You don’t have enough for one.").Agrees(confirm);
        confirm.CloseButtons = [.. confirm.CloseButtons, confirm.BuyButton];
        confirm.Begins();
        return confirm.GameObject;
    }

    private static Label Tokens(EngineObject line)
    {
        var sum = Ui.Line(line, 8);
        Ui.Image(sum, Stall.Piece("it_coin_shard")).Size(30, 30).Shows(ParameterTypes.UNIT_PIECE_SHOP_CURRENCY_ICON);
        return Ui.Text(sum, "", TextLook.Number);
    }

    private static UnitPieceShopBuyList Offer(ScrollView list)
    {
        var row = Row(list, 108, 64, isItem: true);
        var offer = row.GameObject.Add<UnitPieceShopBuyList>().Hidden();
        row.Detail!.Hidden();
        var words = row.Title!.Transform.Parent!;
        (offer.Row, offer.amount_text) = (row, Ui.Text(words, "", TextLook.Small));
        offer.cost_text = Tokens(words);
        offer.soldout = Ui.Tag(row, Align.MiddleRight, -12, 0, "Sold out").GameObject;
        (offer.TimeLimitBase, offer.TimeLimitPopup, offer.TimeLimitText) = Shelves.TimeLimit(row, atRight: true); // the names begin at the left
        offer.Pays = Ui.Grows(row);
        offer.Pays.Get<RowLayout>()!.Place(Align.UpperRight, -6, 4, 0, 30); // within the list, which cuts off what stands out
        offer.button = Ui.Press(row);
        return offer;
    }
}

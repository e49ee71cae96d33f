using static VIDA.ParameterTypes;

namespace Content.Shops;

/// <summary>The offers of each family of shops on a board, with everything that follows a tap on one.</summary>
internal static class Shelves
{
    private static readonly Vector2 Cell = new(282, 104);

    /// <summary>For the fixed shops. Input 0 of the node fetches and shows the goods of <see cref="GlobalVars.ShopType"/>.</summary>
    /// <param name="head">Fills the line above the offers.</param>
    public static FlowNode_RequestShopItems Fixed(Image board, Action<RowLayout> head, out RowLayout foot)
    {
        var shelves = board.GameObject.Add<ShopBuyWindow>();
        var top = Head(board);
        head(top);
        var money = Ui.Line(top, 6).Named("Money").Shows(SHOP_STATE_MAINCOSTFRAME);
        Ui.Image(money, Skin.Of(Emblem.Gem)).Size(32, 32).Shows(SHOP_MAINCOST_ICON);
        Ui.Value(money, SHOP_MAINCOST_AMOUNT, TextLook.Name);

        var row = Offers<ShopBuyList>(shelves);
        (row.discount_low, row.discount_middle, row.discount_high) = (Off(TagLook.Good), Off(TagLook.Cobalt), Off(TagLook.Danger));

        foot = Ui.Line(board, 8);
        (shelves.Updated, shelves.Lineup) = Restock(shelves, foot);
        var next = Ui.Line(foot, 5).Named("Next");
        shelves.TxtUpdateTime = Ui.Text(next, "", TextLook.Secondary);
        next.GameObject.Add<RestockCountdown>().Timer = Ui.Text(next, "", TextLook.Strong);
        var hourly = next.GameObject.Add<ShopTab>();
        (hourly.Type, hourly.Highlight) = (EShopType.Normal, next.GameObject);
        Ui.Space(foot).Size(height: 1);

        var fetch = board.Node<FlowNode_RequestShopItems>().Ignores(FlowNode_RequestShopItems.PIN_OUT_SHOP_BUY_OUTOF_PERIOD);
        Till.Connect<FlowNode_BuyItem>(shelves, fetch, Till.Single, Till.Set, Till.Received);
        board.Hearing(RestockCountdown.Changed).Link(fetch);
        return fetch;

        GameObject Off(TagLook plate)
        {
            var number = Discount(row, plate, out var tag);
            tag.Add<SerializeValueBehaviour>();
            number.Key("text");
            return tag;
        }
    }

    /// <summary>For limited shops and the guild's stalls.</summary>
    public static (LimitedShopBuyWindow Shelves, FlowNode_RequestLimitedShopItems Fetch) Limited(Image board, Action<RowLayout, LimitedShopBuyWindow> head)
    {
        var shelves = board.GameObject.Add<LimitedShopBuyWindow>();
        head(Head(board), shelves);
        Timed(Offers<LimitedShopBuyList>(shelves));
        var foot = Ui.Line(board, 8).Size(height: 40);
        (shelves.Updated, shelves.Lineup) = Restock(shelves, foot);
        Ui.Space(foot).Size(height: 1);
        var coins = Ui.Line(foot, 6).Named("Coins");
        (shelves.GoPaidCoinParent, shelves.GoPaidCoinIcon) = (coins.GameObject, Ui.Icon(coins, ITEM_ICON, 32).GameObject);
        shelves.GoPaidCoinNum = Ui.Value(coins, EVENTCOIN_POSSESSION, TextLook.Name).GameObject;
        Countdown(foot.GameObject.Add<LimitedShopTimeLimit>(), Ui.Tag(foot));
        return (shelves, FetchesLimited(shelves, bazaar: false));
    }

    public static (BazaarWindow Shelves, FlowNode_RequestLimitedShopItems Fetch) Bazaar(Image board)
    {
        var shelves = board.GameObject.Add<BazaarWindow>();
        var head = Ui.Line(board, 24).Size(height: 140);
        shelves.banner = Ui.Image(head, Stall.Piece("banner_bazaar")).Size(424, 140);
        Ground.SetDark(shelves.banner, true);
        shelves.ShopName = Ui.Text(shelves.banner, "", TextLook.Title).Place(Align.MiddleLeft, 24, 4, 230, 100);
        Ui.Text(head, "sys.MARKET_BAZAAR_ABOUT", TextLook.Secondary).Grow();
        var row = Timed(Offers<BazaarBuyList>(shelves));
        row.InParents<RoomyGrid>()!.Few = 4; // its banner takes room
        row.DiscountText = Discount(row, TagLook.Danger, out row.DiscountObject);
        return (shelves, FetchesLimited(shelves, bazaar: true));
    }

    /// <summary>For event shops and the duel's.</summary>
    /// <param name="name">Where the shop's name stands, if not above its goods.</param>
    public static FlowNode_RequestEventShopItems Event(Image board, Action<RowLayout>? lead = null, Label? name = null)
    {
        var shelves = board.GameObject.Add<EventShopBuyWindow>();
        var head = Head(board);
        lead?.Invoke(head);
        var above = Ui.Text(head, "", TextLook.Name).Grow();
        shelves.ShopName = name ?? above;
        shelves.ImgEventCoinType = Ui.Icon(head, ITEM_ICON, 36).GameObject;
        shelves.TxtPossessionCoinNum = Ui.Value(head, EVENTCOIN_POSSESSION, TextLook.Name);
        Timed(Offers<EventShopBuyList>(shelves));
        var foot = Ui.Line(board, 8).Size(height: 40);
        (shelves.ObjUpdateBtn, shelves.ObjLineup) = Restock(shelves, foot);
        shelves.ObjItemNumLimit = Ui.Text(foot, "sys.MARKET_WHILE_IT_LASTS", TextLook.Secondary).GameObject;
        Ui.Space(foot).Size(height: 1);
        shelves.CoinPeriodText = Ui.Text(foot, "", TextLook.Secondary);
        shelves.CoinPeriodBanner = shelves.CoinPeriodText.GameObject;
        Countdown(foot.GameObject.Add<EventShopTimeLimit>(), Ui.Tag(foot));
        var fetch = board.Node<FlowNode_RequestEventShopItems>().Ignores("Period");
        Till.Connect<FlowNode_EventBuyItem>(shelves, fetch, Till.EventSingle, Till.EventSet, Till.EventReceived);
        return fetch;
    }

    public static void Countdown(ShopCountdown clock, RowLayout tag) => (clock.Body, clock.Timer) = (tag.GameObject, Ui.Word(tag));

    private static RowLayout Head(Image board) => Ui.Line(board, 8).Named("Head").Size(height: 44);

    private static FlowNode_RequestLimitedShopItems FetchesLimited(ListedShopShelves shelves, bool bazaar)
    {
        var fetch = shelves.Node<FlowNode_RequestLimitedShopItems>(n => n.IsBazaar = bazaar).Ignores("Period");
        fetch.Link(FlowNode_RequestLimitedShopItems.PIN_OUT_PORTSHOP_GUILD_NOTJOINED, shelves.Message(Till.NoGuild));
        Till.Connect<FlowNode_LimitedBuyItem>(shelves, fetch, Till.LimitedSingle, Till.LimitedSet, Till.LimitedReceived);
        return fetch;
    }

    private static T Offers<T>(ShopShelves shelves) where T : ShopOfferRow
    {
        var list = Ui.List(shelves, 3, Cell, 10).Named("Offers");
        var grid = list.Content!.GameObject.Add<RoomyGrid>();
        grid.Few = 6;
        grid.FewColumns = 2;
        grid.FewCell = new(343, 104);
        grid.Zoom = 1.28f;
        Ui.Empty(list, "sys.MARKET_EMPTY");
        list.Content.Get<EmptyListActiveObject>()!.AlwaysCheck = false; // nobody reads so before the goods have come
        var row = Ui.Item<T>(list);
        (shelves.ItemLayoutParent, shelves.ItemTemplate) = (list.Content, row.GameObject);
        row.Get<RowLayout>()!.Spacing = 10;
        Things.Gift(row, 80);
        var words = Ui.Stack(row, 4);
        var name = row.InChildren<GiftRecieveItem>()!.NameText = Ui.Text(words, "", TextLook.Strong).Size(height: 44);
        name.Align = Align.LowerLeft;
        var price = Ui.Line(words, 4);
        Ui.Image(price, Skin.Of(Emblem.Coin)).Size(26, 26).Shows(SHOP_ITEM_BUYTYPEICON);
        Ui.Value(price, SHOP_ITEM_BUYPRICE, TextLook.Number).Wrap = false;
        row.icon_set = Ui.Text(price, "sys.MARKET_BOUGHT_ONLY", TextLook.Small).GameObject;
        Ui.Space(price).Size(height: 1);
        var left = Ui.Line(price, 3).Named("Left");
        (row.sold_count, row.amount_text) = (left.GameObject, Ui.Text(left, "", TextLook.Small));
        (row.limit, row.day_reset) = (Ui.Text(left, "sys.MARKET_LEFT", TextLook.Small).GameObject, Ui.Text(left, "sys.MARKET_TODAY", TextLook.Small).GameObject);

        var veil = Ui.Image(row, Skin.Mist with { A = 0.72f }).Named("SoldOut").Cover(4, 4, 4, 8).Shows(SHOP_ITEM_STATE_SOLDOUT);
        veil.RaycastTarget = false;
        Ui.Word(Ui.Tag(veil, Align.UpperLeft, -5, -4), "sys.MARKET_SOLD_OUT"); // on the picture and above the name, which can be read beside a long word, too
        return row;
    }

    private static T Timed<T>(T row) where T : TimedOfferRow
    {
        row.self_button = row.Get<Button>();
        (row.TimeLimitBase, row.TimeLimitPopup, row.TimeLimitText) = TimeLimit(row);
        return row;
    }

    /// <summary>A tag that says how long an offer lasts, with a sign for the last hour.</summary>
    public static (GameObject Plate, GameObject Hurry, Label Text) TimeLimit(Component row, bool atRight = false)
    {
        var tag = atRight ? Ui.Tag(row, Align.UpperRight, 2, 8) : Ui.Tag(row, Align.UpperLeft, 94, 8);
        return (tag.GameObject, Ui.Icon(tag, Sign.Burst, 16).GameObject, Ui.Word(tag, size: 15));
    }

    private static Label Discount(Component row, TagLook plate, out GameObject tag)
    {
        var line = Ui.Tag(row, Align.UpperRight, 2, 8, look: plate);
        (tag, line.Spacing) = (line.GameObject, 0);
        Ui.Word(line, "−");
        var number = Ui.Word(line);
        Ui.Word(line, "%");
        return number;
    }

    private static (GameObject Restock, GameObject Range) Restock(ShopShelves shelves, RowLayout foot)
    {
        var button = Ui.Button(foot, "sys.CMD_UPDATED", ButtonKind.Cobalt, ButtonSize.Small, Sign.Swap).Named("Restock").Size(height: 40).WhyNot("sys.MARKET_EMPTY");
        shelves.BtnUpdated = button;
        var range = Ui.Button(foot, "sys.MARKET_RANGE", size: ButtonSize.Small).Size(height: 40).Leads(shelves.Popup(Till.Range), "Create");
        return (button.GameObject, range.GameObject);
    }
}

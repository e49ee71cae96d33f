using Content.Screens;
using Content.Store;
using static Content.Summons.Kiln;
using static VIDA.ParameterTypes;

namespace Content.Shops;

/// <summary>From a chosen offer to the goods in the bag: the questions, the requests and what is said when they fail.</summary>
internal static class Till
{
    public const string NoGuild = "sys.MARKET_NO_GUILD";

    /// <param name="fetch">Input 0 brings the goods, output 1 follows.</param>
    public static void Connect<TBuy>(ShopShelves shelves, FlowNode fetch, Func<GameObject> single, Func<GameObject> set, Func<GameObject> received)
        where TBuy : ShopBuyNode
    {
        var pins = fetch.Link("Success", shelves.Pins(), ShopShelves.PIN_IN_REFRESH);
        var purse = shelves.Updates();
        purse.Link(pins, ShopShelves.PIN_IN_REFRESH);
        var thanks = shelves.Says("sys.MARKET_THANKS");
        thanks.Link(shelves.Node<FlowNode_ShopVoice2>(static n => n.CueID = "action_0001"), FlowNode_ShopVoice2.Cue);
        thanks.Link(purse, "Update");
        var guest = shelves.Node<FlowNode_ConceptCardGetUnit>();
        var dearer = shelves.Node<FlowNode_ShopStepupMessage>();
        var shortages = Enum.GetValues<ESaleType>().ToDictionary(static money => money, Short);

        Buy(single, ShopShelves.PIN_OUT_ITEM).Link("Success", dearer);
        Buy(set, ShopShelves.PIN_OUT_SET, ShopShelves.PIN_OUT_ARTIFACT).Link("Success", shelves.Popup(received), "Create").Link("Destroyed", dearer);
        if (shelves is ListedShopShelves) pins.Link(ListedShopShelves.PIN_OUT_TIME_OUT, shelves.Popup(LastHour), "Create");
        if (shelves is BazaarWindow) return;

        var restock = shelves.Node<FlowNode_BuyItemUpdate>().Ignores(FlowNode_BuyItemUpdate.PIN_OUT_NO_SHOP);
        Asks(shelves, RestockQuestion, restock, "Request", ShopShelves.PIN_OUT_UPDATE);
        restock.Link("Success", purse, "Update");
        restock.Link(restock.OnBackPinIndex, fetch);
        restock.Link(FlowNode_BuyItemUpdate.PIN_OUT_PORTSHOP_GUILD_NOTJOINED, shelves.Message(NoGuild));
        for (var money = ESaleType.Gold; money <= ESaleType.EventCoin; money++) restock.Link(FlowNode_BuyItemUpdate.PIN_OUT_SHORT + (int)money, shortages[money], "Open");

        TBuy Buy(Func<GameObject> question, params PinRef[] chosen)
        {
            var buy = shelves.Node<TBuy>();
            Asks(shelves, question, buy, "Request", chosen);
            buy.Link("Success", thanks);
            buy.Link("Success", guest);
            buy.Link(ShopBuyNode.PIN_OUT_BAG_FULL, shelves.Message("sys.MARKET_NO_ROOM"));
            foreach (var (money, told) in shortages) buy.Link(buy.ShortOf(money), told, "Open");
            buy.Link([104, 105, ShopBuyNode.PIN_OT_SHOP_BUY_OUTOF_ITEM_PERIOD, ShopBuyNode.PIN_OT_SHOP_REFRESH_ITEM_LIST, buy.OnBackPinIndex], fetch);
            if (buy is FlowNode_LimitedBuyItem) buy.Link(FlowNode_BuyItemUpdate.PIN_OUT_PORTSHOP_GUILD_NOTJOINED, shelves.Message(NoGuild));
            return buy.Ignores(ShopBuyNode.PIN_OT_SHOP_BUY_OUTOF_PERIOD);
        }

        FlowNode Short(ESaleType money)
        {
            string text = "sys.MARKET_SHORT_" + money.ToString().ToUpperInvariant();
            return money is ESaleType.Coin or ESaleType.Coin_P ? shelves.GameObject.OffersGems(text) : shelves.Message(text);
        }
    }

    /// <summary>Leads on from a shop whose time is over, whether the node that fetches its goods or one that buys has found out.</summary>
    public static T WhenOver<T>(this FlowNode fetch, PinRef period, T to, PinRef input = default) where T : FlowNode
    {
        foreach (var buy in fetch.GameObject.GetAll<ShopBuyNode>()) buy.Link(ShopBuyNode.PIN_OT_SHOP_BUY_OUTOF_PERIOD, to, input);
        return fetch.Link(period, to, input);
    }

    /// <summary>Opens a question from outputs of a screen; its exit "Yes" closes it and leads on.</summary>
    public static FlowNode_GUI Asks(Component screen, Func<GameObject> question, FlowNode then, PinRef input, params PinRef[] outputs)
    {
        var window = screen.Popup(question, "Yes");
        foreach (var output in outputs) screen.Pins().Link(output, window, "Create");
        window.Link("Yes", then, input);
        return window;
    }

    /// <summary>The buttons under a question. Answers the one that agrees.</summary>
    public static VIDA_Button Choice(Component window, string yes)
    {
        var footer = Ui.Footer(window);
        Ui.Button(footer, "sys.CMD_CANCEL").Grow().GoesBack().Leads(window.Exit("Closed"));
        return Ui.Button(footer, yes, ButtonKind.Yolk).Named("Agree").Grow();
    }

    public static void Done(Component window) =>
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack().Leads(window.Exit("Closed"));

    [Tree("UI/Shop/Buy")]
    public static GameObject Single() => Single<ShopBuyConfirmWindow, ShopItemDetail>();

    [Tree("UI/Shop/LimitedBuy")]
    public static GameObject LimitedSingle() => Single<LimitedShopBuyConfirmWindow, LimitedShopItemDetail>();

    [Tree("UI/Shop/EventBuy")]
    public static GameObject EventSingle() => Single<EventShopBuyConfirmWindow, ShopItemDetail>();

    [Tree("UI/Shop/BuySet")]
    public static GameObject Set() => Set<ShopBuySetConfirmWindow, ShopSetItemListElement>();

    [Tree("UI/Shop/LimitedBuySet")]
    public static GameObject LimitedSet() => Set<LimitedShopBuySetConfirmWindow, LimitedShopSetItemListElement>();

    [Tree("UI/Shop/EventBuySet")]
    public static GameObject EventSet() => Set<EventShopBuySetConfirmWindow, EventShopSetItemListElement>();

    [Tree("UI/Shop/Received")]
    public static GameObject Received() => Goods<ShopGiftWindow, ShopGiftItem>("sys.REWARD_RECEIVED");

    [Tree("UI/Shop/LimitedReceived")]
    public static GameObject LimitedReceived() => Goods<LimitedShopGiftWindow, LimitedShopGiftItem>("sys.REWARD_RECEIVED");

    [Tree("UI/Shop/EventReceived")]
    public static GameObject EventReceived() => Goods<EventShopGiftWindow, EventShopGiftItem>("sys.REWARD_RECEIVED");

    [Tree("UI/Shop/Range")]
    public static GameObject Range()
    {
        var window = Ui.Dialog<ShopLineupWindow>("ShopRange", WindowSize.Medium);
        window.title = Ui.Header(window, exit: "Closed");
        window.lineuplist = Ui.Text(Ui.List(window));
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqShopLineup>(n => n.Target = window.GameObject));
        return window.GameObject;
    }

    [Tree("UI/Shop/LastHour")]
    private static GameObject LastHour() => Goods<ShopTimeOutWindow, ShopTimeOutItem>("sys.MARKET_LAST_HOUR");

    [Tree(ItemCloseUp.PATH)]
    private static GameObject Item()
    {
        var look = GrowthParts.Popup<ItemCloseUp>("", out var window, 600);
        Ui.Value(window, ITEM_NAME, TextLook.Name);
        var line = Ui.Line(window, 20);
        Things.Item(line, 104, counted: false).Tooltip = false;
        var words = Ui.Stack(line, 8);
        Ui.Value(words, ITEM_DESC);
        var held = Ui.Line(words, 6);
        Ui.Text(held, "sys.BAG_YOU_HAVE", TextLook.Secondary);
        Ui.Text(held, "0", TextLook.Number).Shows(ITEM_AMOUNT);

        // Runes don't pile up in the bag: what matters is whether there is room in their box.
        var box = Ui.Line(words, 6).Hidden();
        Ui.Text(box, "Your rune box", TextLook.Secondary);
        Runes.RuneParts.BoxCount(box);
        held.Hidden();
        var kind = look.Node<FlowNode_Startup>().Link(look.Node<FlowNode_IsItemRune>());
        kind.Switches("True", box, on: true);
        kind.Switches("False", held, on: true);
        return look.GameObject;
    }

    [Tree(CloserLook.CardPath)]
    private static GameObject Card()
    {
        var top = Ui.Sheet("CardOnSale");
        top.Node<FlowNode_Startup>().Link(top.Popup(Cards.CardSheets.Detail), "Create").Link("Destroyed", top.Node<FlowNode_DestroyObject>(n => n.Target = top));
        return top;
    }

    [Tree("UI/Shop/Restock")]
    private static GameObject RestockQuestion()
    {
        var window = Ui.Dialog<ShopBuyUpdateConfirmWindow>("Restock");
        window.Title = Ui.Header(window);
        var line = Ui.Line(window, 16, Align.MiddleCenter).Grow(1, 1);
        var sign = Ui.Image<ImageArray>(line).Named("ShopSign").Size(48, 48);
        sign.Images = [Skin.Of(Sign.Shop), Skin.Of(Sign.Steps), Skin.Of(Sign.Bag), Skin.Of(Sign.Burst)];
        (sign.Color, sign.GameObject.Add<ShopTitle>().IamgeArray) = (Skin.Cobalt, sign);
        window.Message = Ui.Text(line, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        Choice(window, "sys.CMD_UPDATED").Leads(window.Exit("Yes"));
        return window.GameObject;
    }

    [Tree("e/UI/NetworkErrorWindowEx")]
    private static GameObject Closed()
    {
        var window = Ui.Dialog<NetworkErrorWindowEx>("NetworkErrorWindowEx").OverAll();
        window.Message = Ui.Text(window, "", align: Align.MiddleCenter).Grow(1, 1);
        window.ButtonOk = Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Grow().GoesBack().Click(window.GameObject.Add<WindowCloser>().Close);
        return window.GameObject;
    }

    private static GameObject Single<T, TTicket>() where T : ShopBuyConfirmWindow where TTicket : ShopItemDetail
    {
        var window = Question<T>(out var words);
        var held = Ui.Line(words, 6);
        Ui.Text(held, "sys.BAG_YOU_HAVE", TextLook.Secondary);
        Ui.Text(held, "0", TextLook.Number).Shows(ITEM_AMOUNT);
        window.HasCount = held.GameObject;

        var more = Ui.Stack(window, 6).Grow(1, 1);
        window.CardStatus = Artifacts.GearParts.Statuses(more, 3, 205).Hidden();
        window.ConceptCardDetail = window.CardStatus.GameObject;
        (window.EnableEquipUnitWindow, window.UnitLayoutParent, window.UnitTemplate) = Wearers(more);
        window.MoreWearers = Ui.Text(window.EnableEquipUnitWindow, "", TextLook.Small);

        var ticket = more.GameObject.Add<TTicket>();
        var choices = Ui.Stack(more, 6).Named("Choices");
        Ui.Text(choices, "sys.MARKET_CHOICES", TextLook.Secondary);
        var tiles = Ui.Line(choices, 8);
        ticket.ItemDetailPanel = choices.GameObject;
        ticket.ConceptCardDetailPanel = choices.GameObject;
        ticket.ItemHolder = tiles.Transform;
        ticket.ConceptCardHolder = tiles.Transform;
        string chosen = typeof(T).Name.ToUpperInvariant() + "_CHOICE";
        var choice = Things.Gift(tiles, 64);
        ticket.ItemTemplate = ticket.UnitTemplate = ticket.ArtifactTemplate = ticket.ConceptCardTemplate = choice.GameObject;
        Things.Eye(choice);
        Ui.Press(choice).Click(chosen).GameObject.Get<ButtonEvent>()!.events[^1].valueList.AddField("buttonobj", choice.GameObject);
        var tapped = more.Event(chosen);
        for (int kind = ShopItemDetail.PIN_IN_TAP_ITEM; kind <= ShopItemDetail.PIN_IN_TAP_CONCEPTCARD; kind++) tapped.Link(ticket.Pins(), kind);
        more.Node<FlowNode_Startup>().Link(ticket.Pins(), ShopItemDetail.PIN_IN_REFRESH);

        (window.SoldNum, window.HasZenny, window.HasJem, window.HasCoin) = Bill(window);
        return window.GameObject;
    }

    private static GameObject Set<T, TElement>() where T : ShopBuySetConfirmWindow where TElement : ShopSetItemListElement
    {
        var window = Question<T>(out _);
        var contents = Ui.Line(window, 8, Align.UpperCenter).Named("Contents").Grow(1, 1);
        (window.ItemWindow, window.ItemParent, window.ItemTemplate) = (contents.GameObject, contents.GameObject, Content<TElement>(contents).GameObject);

        var artifact = Ui.Stack(window, 6).Named("Artifact").Grow(1, 1);
        window.ArtifactWindow = artifact.GameObject;
        (window.ArtifactStatus, window.ArtifactAbility) = Worth(artifact);
        Artifacts.ArtifactPopups.Jobs<ArtifactJobList>(artifact);
        window.m_SetEffectsButton = Ui.Button(artifact, "sys.MARKET_WORN_TOGETHER", size: ButtonSize.Small, icon: Sign.Link).Click(window.OpenSets);
        (window.AmountNum, window.goldAmount, window.coinAmount, window.eventAmount) = Bill(window);
        return window.GameObject;
    }

    /// <summary>One thing of a set, which tells more when it is pressed.</summary>
    internal static T Content<T>(EngineObject line) where T : ShopSetItemListElement
    {
        var (cell, name) = Things.Named(line);
        var element = cell.GameObject.Add<T>();
        Things.Gift(cell).Explained(element.OnClickDetail);
        element.itemName = name;
        return element;
    }

    /// <summary>What an artifact gives and teaches.</summary>
    internal static (StatusList Status, GameObject Ability) Worth(EngineObject parent)
    {
        var status = Artifacts.GearParts.Statuses(parent, 3, 205);
        var ability = Ui.Stack(parent, 2);
        Ui.Value(ability, ABILITY_NAME, TextLook.Strong);
        Ui.Value(ability, ABILITY_DESC);
        return (status, ability.GameObject);
    }

    /// <summary>The units that could put something on.</summary>
    internal static (GameObject Wearers, RectTransform Faces, GameObject Face) Wearers(EngineObject parent)
    {
        var wearers = Ui.Stack(parent, 6).Named("Wearers");
        Ui.Text(wearers, "sys.MARKET_WEARERS", TextLook.Secondary);
        var faces = Ui.Line(wearers, 8);
        return (wearers.GameObject, (RectTransform)faces.Transform, UnitParts.Face(faces, 64).GameObject);
    }

    private static T Question<T>(out ColumnLayout words) where T : ShopConfirmation
    {
        var window = Ui.Dialog<T>(typeof(T).Name, WindowSize.Medium);
        var title = Ui.Header(window);
        var goods = Ui.Line(window, 20);
        Things.Gift(goods, 104).NameText = title;
        words = Ui.Stack(goods, 8);
        window.TextDesc = Ui.Text(words);
        window.DearerText = Ui.Text(words, "", TextLook.Strong);
        window.LookButton = Ui.Button(goods, "sys.MARKET_LOOK", size: ButtonSize.Small, icon: Sign.Eye).Named("LookCloser").Click(window.LookCloser);
        return window;
    }

    /// <summary>How many, for how much, out of which purse.</summary>
    private static (Label Left, GameObject Gold, GameObject Gems, GameObject Other) Bill(ShopConfirmation window)
    {
        var amount = Ui.Line(window, 16).Named("Amount");
        var (minus, number, plus) = Ui.Counter(amount);
        (window.AmountSliderHolder, window.AmountSliderNum, window.AmountSlider) = (amount.GameObject, number, Ui.Slider(amount, 1, 2, whole: true).Grow());
        (window.DecrementButton, window.IncrementButton) = (minus.Click(window.DecrementSliderValue), plus.Named("Plus").Click(window.IncrementSliderValue));

        var bill = Ui.Line(Ui.Panel(window, Plate.Inset, 12), 8);
        Ui.Image(bill, Skin.Of(Emblem.Coin)).Size(34, 34).Shows(SHOP_ITEM_BUYTYPEICON);
        window.LimitedItemPriceText = Ui.Value(bill, SHOP_ITEM_BUYPRICE, TextLook.Name).Grow();
        var limit = Ui.Line(bill, 4).Size(width: 110);
        var left = Ui.Text(limit, "", TextLook.Strong);
        Ui.Text(limit, "sys.MARKET_LEFT", TextLook.Secondary);
        window.Sold = limit.GameObject;
        Ui.Text(bill, "sys.BAG_YOU_HAVE", TextLook.Secondary);
        var other = Ui.Value(bill, window is EventShopBuyConfirmWindow or EventShopBuySetConfirmWindow ? EVENTCOIN_POSSESSION : SHOP_MAINCOST_AMOUNT, TextLook.Number);
        var all = Ui.Line(bill, 6);
        Ui.Text<CurrencyBitmapText>(all, "0", TextLook.Number).Shows(GLOBAL_PLAYER_COIN);
        Ui.Text(all, "·", TextLook.Secondary);
        Ui.Text(all, "sys.KILN_OF_THEM_BOUGHT", TextLook.Secondary);
        window.AllGems = all.GameObject;
        var (gold, gems) = (Held(GLOBAL_PLAYER_GOLD), Held(GLOBAL_PLAYER_COIN));
        Choice(window, "sys.MARKET_BUY").Click(window.UpdateBuyAmount).Leads(window.Exit("Yes"));
        return (left, gold.GameObject, gems.GameObject, other.GameObject);

        Label Held(ParameterTypes money) => Ui.Text<CurrencyBitmapText>(bill, "0", TextLook.Number).Shows(money);
    }

    private static GameObject Goods<T, TEntry>(string title) where T : ShopGoodsList where TEntry : ShopGoodsEntry
    {
        var window = Ui.Dialog<T>(typeof(T).Name, WindowSize.Medium);
        Ui.Header(window, title);
        var line = Ui.Line(window, 8, Align.MiddleCenter).Grow(1, 1);
        var (cell, name) = Things.Named(line);
        Things.Gift(cell);
        cell.GameObject.Add<TEntry>().NameText = name;
        (window.ItemParent, window.ItemTemplate) = (line.GameObject, cell.GameObject);
        Done(window);
        return window.GameObject;
    }
}

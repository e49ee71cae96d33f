namespace Content.Summons;

/// <summary>What the kiln asks before it fires: whether, how often, for whom, and with which voucher.</summary>
internal static class KilnQuestions
{
    [Tree(GachaWindow.CONFIRM_WINDOW_PATH)]
    private static GameObject Confirm()
    {
        var top = Ui.Sheet("GachaConfirmWindow");
        var ask = top.Add<GachaConfirmWindow>();
        var window = Ui.Window("Window", WindowSize.Small).Plays(Motions.Dialog());
        window.SetParent(top.Transform, false);
        Ui.Header(window, "sys.KILN_TITLE");
        var body = Ui.Stack(window, 12).Grow(1, 1);

        var first = Ui.Stack(body, 12);
        ask.m_Default = first.GameObject;
        (ask.Confirm, ask.ConfirmTicket) = (Question(first), Question(first));
        (ask.CurrentAmountCoin, ask.PaidCoin) = Gems(first, out ask.AmountBox);
        ask.CurrentAmountTicket = Ui.Text(Stock(first, out ask.AmountTicketBox), "", TextLook.Name);
        ask.CautionBox = Ui.Text(first, "sys.KILN_GIVEN_FIRST", TextLook.Small, Align.MiddleCenter).GameObject;

        var item = Ui.Stack(body, 12);
        (ask.ConfirmItemObj, ask.ConfirmItemText) = (item.GameObject, Question(item));
        var owned = Stock(item, out _);
        Ui.Icon(owned, ParameterTypes.ITEM_ICON, 36);
        Ui.Text(owned, "0", TextLook.Name).Shows(ParameterTypes.ITEM_AMOUNT);

        ask.m_Redraw = Question(body, "sys.KILN_REDRAW_ASK").GameObject;
        ask.RedrawText = Ui.Text(body, "", TextLook.Strong, Align.MiddleCenter);
        ask.CautionRedrawText = ask.RedrawText.GameObject;

        var footer = Ui.Footer(window);
        ask.CancelButton = Ui.Button(footer, "sys.CMD_CANCEL").Grow().GoesBack();
        ask.DecideButton = Ui.Button(footer, "sys.KILN_FIRE", ButtonKind.Yolk).Grow();
        ask.BuyCoinButton = Ui.Button(footer, "sys.KILN_TO_GEM_SHOP", ButtonKind.Yolk).Grow();
        var remove = top.Node<FlowNode_DestroyObject>(n => n.Target = top);
        ask.Pins().Link(GachaConfirmWindow.PIN_OUT_CLOSE, remove);
        ask.Pins().Link(GachaConfirmWindow.PIN_OUT_BUY_COIN, top.Raising(KilnRoom.ShortOfGems))
            .Link(remove);
        return top;
    }

    [Tree("UI/GachaCount")]
    public static GameObject Count()
    {
        var window = Ui.Dialog<GachaTicketSelectNumWindow>("GachaCount");
        Ui.Header(window, "sys.KILN_HOW_MANY");
        var stock = Ui.Line(Ui.Panel(window, Plate.Inset, 10));
        Things.Item(stock, 72);
        var words = Ui.Stack(stock);
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Heading);
        window.TopText = Ui.Text(words, "", TextLook.Secondary);
        window.AmountTicket = window.AmountItem = stock.GameObject;
        var line = Ui.Line(window, 16, Align.MiddleCenter);
        (window.BtnMinus, window.UsedNum, window.BtnPlus) = Ui.Counter(line);
        window.TicketNumSlider = Ui.Slider(line, 1, 10, whole: true).Grow();
        window.BtnMax = Ui.Button(line, "sys.KILN_MOST", size: ButtonSize.Small).Size(height: 40);
        window.SelectNumWarningText = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        window.BtnCancel = Ui.Button(footer, "sys.CMD_CANCEL").Grow().GoesBack();
        window.BtnDecide = Ui.Button(footer, "sys.KILN_FIRE", ButtonKind.Yolk).Grow().WhyNot("You have none of these.");
        window.Pins().Link(GachaTicketSelectNumWindow.PIN_OUTPUT_TICKET_DECISION, window.Exit("Decided"));
        for (int pin = GachaTicketSelectNumWindow.PIN_OUTPUT_CANCEL; pin <= GachaTicketSelectNumWindow.PIN_OUTPUT_NO_ITEM_DATA; pin++)
            window.Pins().Link(pin, window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/GachaPickup")]
    public static GameObject Pickup()
    {
        var window = Ui.Dialog<GachaPickupSelectWindow>("GachaPickup", WindowSize.Large).Tall(520);
        Ui.Header(window, "sys.KILN_CHOOSE_TITLE", exit: "Closed");
        Ui.Text(window, "sys.KILN_CHOOSE_HINT", TextLook.Secondary, Align.MiddleCenter);
        var list = Ui.List(window, out ContentController? choices, new(160, 226), 5, 8);
        (window.mPickupUnitList, window.mPickupCardList) = (list.GameObject, list.GameObject);
        window.mContentControllerUnit = window.mContentControllerCard = choices;
        var cell = Ui.Cell<GachaDropIconNode>(list, Plate.Inset);
        var chosen = Ui.Image(cell, Skin.Of(Plate.Row_Chosen)).Named("Chosen").Cover();
        (chosen.Kind, cell.SelectedBadge) = (ImageKind.Sliced, chosen.GameObject);
        Holds(cell, Kiln.Card(cell, 134));
        cell.SuitsBadge = Ui.Tag(cell, Align.UpperLeft, 4, 4, "Suits", TagLook.Cobalt).Hidden().GameObject;
        Ui.Press(cell).Click<VIDA_Button, ContentNode>(window.OnClickNode, cell);

        var foot = Ui.Line(window, 16);
        Ui.Text(foot, "sys.KILN_FEATURED", TextLook.Heading);
        var slots = Ui.Line(foot, 14).Named("Slots");
        var slot = Ui.Image(slots, Skin.Of(Plate.Inset)).Named("Slot").Size(88, 88);
        slot.Kind = ImageKind.Sliced;
        var node = slot.GameObject.Add<GachaDropIconNode>();
        Holds(node, Kiln.Face(slot, 88).Cover());
        Ui.Press(slot).Click(window.OnClickNodeSelectedList, node);
        (window.SelectedListParent, window.SelectedListItem) = (slots.Transform, slot.GameObject);
        window.LookButton = Ui.Button(foot, "sys.MARKET_LOOK", size: ButtonSize.Small, icon: Sign.Eye).Named("LookCloser").Click(window.LookCloser).GameObject;
        Ui.Space(foot).Size(height: 88);
        window.DecideButton = Ui.Button(foot, "sys.KILN_DECIDE", ButtonKind.Yolk, ButtonSize.Main).Size(width: 260).Click("GACHAPICKUP_DECIDE").WhyNot("Fill all the places first.");

        var pins = window.Pins();
        window.Node<FlowNode_Startup>().Link(pins, GachaPickupSelectWindow.PIN_IN_INIT);
        window.Event("GACHAPICKUP_DECIDE").Link(pins, GachaPickupSelectWindow.PIN_IN_DECIDE).Link(GachaPickupSelectWindow.PIN_OUT_DECIDE, window.Exit("Chosen"));
        pins.Link(GachaPickupSelectWindow.PIN_OUT_CONFIRM, window.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.KILN_CHOICE_FINAL"), "Open").Link("Yes", window.Exit("Chosen"));
        return window.GameObject;

        static void Holds(GachaDropIconNode node, GachaDropView view) => node.DropUnit = node.DropItem = node.DropArtifact = node.DropConceptCard = view.GameObject;
    }

    [Tree("UI/GachaVouchers")]
    public static GameObject Vouchers()
    {
        var window = Ui.Dialog<GachaDiscountWindow>("GachaVouchers", WindowSize.Medium);
        Ui.Header(window, "sys.KILN_VOUCHERS", exit: "Closed");
        var list = Ui.List(window);
        window.m_RootObject = list.Content;
        window.m_EmptyObject = Ui.Text(list, "sys.KILN_NO_VOUCHERS", TextLook.Heading, Align.MiddleCenter).Size(height: 200).GameObject;
        var row = Ui.Row<Image>(list, 100);
        Things.Item(row, 72);
        var words = Ui.Stack(row);
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Heading);
        Ui.Value(words, ParameterTypes.ITEM_DESC, TextLook.Secondary);
        Ui.Text(words, "", TextLook.Strong).Shows(ParameterTypes.ITEM_USE_PERIOD, instance: GameParameter.LimitItemInstanceType.GachaDiscount);
        Ui.Button(row, "sys.KILN_USE", ButtonKind.Yolk);
        window.m_TemplateObject = row.Hidden().GameObject;
        Ui.Text(window, "sys.KILN_VOUCHER_HINT", TextLook.Secondary, Align.MiddleCenter);
        window.Node<FlowNode_Startup>().Link(window.Pins(), GachaDiscountWindow.PIN_IN_INIT).Link(GachaDiscountWindow.PIN_OT_SELECT, window.Exit("Chosen"));
        return window.GameObject;
    }

    private static Label Question(EngineObject parent, string text = "") => Ui.Text(parent, text, TextLook.Name, Align.MiddleCenter);

    /// <summary>The gems that the player has, and how many of them were bought.</summary>
    public static (Label All, Label Bought) Gems(EngineObject parent, out GameObject? box)
    {
        var gems = Stock(parent, out box);
        Ui.Icon(gems, Emblem.Gem, 32);
        var all = Ui.Text(gems, "", TextLook.Name);
        Ui.Text(gems, "·", TextLook.Secondary);
        Ui.Text(gems, "sys.KILN_OF_THEM_BOUGHT", TextLook.Secondary);
        return (all, Ui.Text(gems, "", TextLook.Number));
    }

    private static RowLayout Stock(EngineObject parent, out GameObject? box)
    {
        var plate = Ui.Panel(parent, Plate.Inset, 12);
        box = plate.GameObject;
        var line = Ui.Line(plate, 8, Align.MiddleCenter);
        Ui.Text(line, "sys.KILN_YOU_HAVE");
        return line;
    }
}

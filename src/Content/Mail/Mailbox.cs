using Content.Guide;
using static VIDA.FlowNode_ReadMail2;
using static VIDA.MailWindow;

namespace Content.Mail;

/// <summary>Postmaster Heron's counter: parcels with gifts, and letters.</summary>
internal static class Mailbox
{
    private const float IconSide = 68;

    // In the order in which they stand, each with the pin that shows it and the one by which the window asks to begin there.
    private static readonly (string Text, int Shows, int Begins)[] Tabs =
    [
        ("sys.MAILBOX_TAB_PARCELS", PIN_ID_TAB_NOT_PERIOD, PIN_ID_INITIALIZED),
        ("sys.MAILBOX_TAB_DATED", PIN_ID_TAB_PERIOD, PIN_ID_INITIALIZED_EMPTY),
        ("sys.MAILBOX_TAB_LETTERS", PIN_ID_TAB_MESSAGE, PIN_ID_INITIALIZED_MESSAGES),
        ("sys.MAILBOX_TAB_RECEIVED", PIN_ID_TAB_READ, 0),
    ];

    private const string Shut = "MAILBOX_SHUT";

    /// <summary>The player's record tells only of gifts, so home asks for letters: on each arrival, and when the letterbox closes.</summary>
    public static void LooksForLetters(HomeWindow home)
    {
        var check = home.Pins().Link("Home Enter", home.Node<FlowNode_CheckForUnreadMessages>());
        var closed = home.Hearing(Shut);
        closed.Link(check);
        closed.Link(home.Node<FlowNode_ReqMailCheck>().Ignores("true", "false"));
    }

    [Tree("UI/Mailbox")]
    public static GameObject Screen()
    {
        var window = Ui.Dialog<MailWindow>("Mailbox", WindowSize.Large);
        Ui.Header(window, "sys.MAILBOX_TITLE", exit: "Closed");
        window.Event("MAILBOX_CLOSED").Link(window.Raising(Shut));
        window.flowParent = window.GameObject;
        window.Greets(Greeting.Presents);
        var pins = window.Pins();
        var tabs = Ui.Tabs(window, [.. Tabs.Select(static tab => tab.Text)]);
        window.WaitMarks = [.. tabs.SkipLast(1).Select(static tab => Ui.Waits(tab))];
        foreach (var (toggle, (_, shows, begins)) in tabs.Zip(Tabs))
        {
            toggle.Click($"MAILBOX_TAB_{shows}");
            window.Event($"MAILBOX_TAB_{shows}").Link(pins, shows);
            if (begins == 0) continue;
            pins.Link(begins, window.Node<FlowNode_ToggleChange>(n => n.Target = toggle), "enable");
            pins.Link(begins, pins, shows);
        }
        window.scrollRect = Ui.List<MailList2>(window, out var list);
        window.scrollRect.Size(height: 396); // or the tabs would move with what is in it
        list.ItemTemplate = Row(window.scrollRect);
        list.NoMail = Ui.Text(window.scrollRect.ViewArea!, "sys.MAILBOX_EMPTY", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        Footer(window);

        var page = window.Node<FlowNode_ReqMail>();
        window.Node<FlowNode_Startup>().Link(pins, PIN_ID_INITIALIZE);
        pins.Link(PIN_ID_REQUEST_PAGE, window.Node<FlowNode_ToggleGameObject>(n => n.Target = list.NoMail), "Disable"); // nobody knows yet
        pins.Link(PIN_ID_REQUEST_PAGE, page).Link(FlowNode_ReqMail.PIN_OUT_SUCCESS, pins, PIN_ID_CURRENT_PAGE);
        pins.Link(PIN_ID_SUCCESS, list.Pins(), MailList2.PIN_ID_REFRESH);
        window.Node<FlowNode_OnMailSelect>().Link(pins, PIN_ID_READ);
        Reading(window, list);
        return window.GameObject;
    }

    private static void Reading(MailWindow window, MailList2 list)
    {
        var pins = window.Pins();
        var read = window.Node<FlowNode_ReadMail2>().Ignores(OUTPUT_RECEIVED_MAILS);
        var rewards = window.Popup(Things.Window);
        pins.Link(PIN_ID_REQUEST_READ, read, INPUT_OPEN_MAIL);
        read.Link(read.OnBackPinIndex, pins, PIN_ID_OUTDATED);
        foreach (int received in (int[])[OUTPUT_RECEIVED_MAIL, OUTPUT_RECEIVED_SOME])
        {
            read.Link(received, pins, PIN_ID_REFRESH);
            read.Link(received, rewards, "Create");
        }
        var full = window.Message("sys.MAILBOX_ITEM_OVER_NOTE");
        read.Link(OUTPUT_RECEIVED_SOME, full);
        read.Link(OUTPUT_NOT_RECEIVED_ANYTHING, full);
        pins.Link(PIN_ID_ARTIFACT_OVER, full);
        pins.Link(PIN_ID_CONCEPT_CARD_OVER, full);

        read.Opens(OUTPUT_READ_MESSAGE, Letter).Link("Destroyed", read, INPUT_FINISH_MESSAGE);
        read.Link(OUTPUT_MESSAGE_NOGIFTS, list.Pins(), MailList2.PIN_ID_REFRESH);
        pins.Link(PIN_ID_DELETE, read, INPUT_DELETE_MESSAGE);

        Ticket(Units.UnitLooks.Choice, PIN_ID_UNIT_SELECT, INPUT_OPEN_SELECT_UNIT_SUMMON_TICKET);
        Ticket(ItemChoice, PIN_ID_ITEM_SELECT, INPUT_OPEN_SELECT_ITEM_SUMMON_TICKET);
        Ticket(Artifacts.ArtifactPopups.Choice, PIN_ID_ARTIFACT_SELECT, INPUT_OPEN_SELECT_ARTIFACT_SUMMON_TICKET);
        Cards.CardChoice.AddTo(window, read, rewards);

        void Ticket(Func<GameObject> offers, int asked, int redeem) => pins.Opens(asked, offers, "Chosen").Link("Chosen", read, redeem);
    }

    private static void Footer(MailWindow window)
    {
        var footer = Ui.Footer(window, Align.MiddleLeft);
        var (_, back, next) = Ui.Pager(footer, out window.currentPageText, out window.maxPageText);
        (window.prevPageButton, window.nextPageButton) = (Turns(back, PIN_ID_PREV_PAGE), Turns(next, PIN_ID_NEXT_PAGE));
        Ui.Space(footer);
        AsksTheStreet(window, Ui.Button(footer, "sys.MAILBOX_STREET"));
        Ui.Button(footer, "sys.MAILBOX_ALL").Heard(window, "MAILBOX_EVERYTHING").Opens("Triggered", AllMail.Window).Link("Destroyed", window.Pins(), PIN_ID_INITIALIZE);
        window.readAllButton = Ui.Button(footer, "sys.MAILBOX_RECEIVE_ALL", ButtonKind.Yolk).Click("MAILBOX_ALL").GameObject;
        window.Event("MAILBOX_ALL").Link(window.Pins(), PIN_ID_READ_PAGE);

        Button Turns(Button button, int pin)
        {
            window.Event($"MAILBOX_PAGE_{pin}").Link(window.Pins(), pin);
            return button.Click($"MAILBOX_PAGE_{pin}");
        }
    }

    /// <summary>Bears a sign while the place where the player lives has a present.</summary>
    private static void AsksTheStreet(MailWindow window, VIDA_Button button)
    {
        var sign = Ui.Icon(button, Sign.Gift, 30).Place(Align.UpperRight, 8, 10, 30, 30);
        sign.Color = Skin.Yolk;
        sign.GameObject.Add<GpsGiftIcon>();
        var (place, gift) = (window.Node<FlowNode_Location>(), window.Node<FlowNode_GpsGift>());
        var may = window.Node<FlowNode_CheckHasPermission>(static n => n.m_CheckPermissionType = ePermissionTypes.LOCATION);
        var ask = window.Node<FlowNode_RequestPermission>(static n => n.m_RequestPermissionType = ePermissionTypes.LOCATION);
        button.Leads(may);
        may.Link(FlowNode_CheckHasPermission.OUTPUT_APPROVED, place).Link(["Success", "Failed"], gift);
        may.Link(FlowNode_CheckHasPermission.OUTPUT_REJECTED, ask).Link(FlowNode_RequestPermission.OUTPUT_APPROVED, place);
        ask.Link([FlowNode_RequestPermission.OUTPUT_REJECTED, FlowNode_RequestPermission.OUTPUT_REJECTED_HIDE_DIALOG], gift); // whoever won't say where they live has a street all the same
        gift.Link(FlowNode_GpsGift.Received, window.Pins(), PIN_ID_DATED_CAME);
        gift.Link(FlowNode_GpsGift.ReceivedBefore, window.Message("sys.MAILBOX_STREET_HAD"));
        gift.Link(FlowNode_GpsGift.NotReceived, window.Message("sys.MAILBOX_STREET_NONE"));
    }

    public static MailListItem Row(ScrollView list)
    {
        var row = Ui.Row<MailListItem>(list, 90);
        Icons(row.GameObject.Add<MailIcon>());
        var words = Ui.Stack(row).Share();
        var gifts = Ui.Value(words, ParameterTypes.MAIL_GIFT_STRING, TextLook.Heading).Size(height: 28);
        gifts.Fits(gifts.Size, smallest: 14); // a parcel may hold much
        gifts.Truncate = true;
        row.Words = Ui.Value(words, ParameterTypes.MAIL_MESSAGE, TextLook.Secondary); // in full, on two lines if need be: a parcel has no window in which to read on
        var times = Ui.Stack(row).Size(width: 190);
        row.timeText = Ui.Text(times, "", TextLook.Small, Align.MiddleRight);
        var limit = Ui.Line(times, 5, Align.MiddleRight);
        Ui.Text(limit, "sys.MAILBOX_PERIOD", TextLook.Small).Color = Skin.Iron;
        Ui.Value(limit, ParameterTypes.MAIL_GIFT_LIMIT, TextLook.Small).Color = Skin.Iron;
        row.limit = limit.GameObject;
        row.button = Opener("sys.MAILBOX_RECEIVE", ButtonKind.Cobalt);
        row.MessageOpenButton = Opener("sys.MAILBOX_READ", ButtonKind.Plain);
        return row;

        GameObject Opener(string text, ButtonKind kind)
        {
            var button = Ui.Button(row, text, kind);
            return button.Click(button.GameObject.Add<ListItemEvents>().Select).GameObject;
        }
    }

    private static void Icons(MailIcon row)
    {
        row.ItemIconTemplate = Things.Item(row, IconSide, counted: false).Hidden().GameObject;
        row.ArtifactIconTemplate = row.ConceptCardIconTemplate = Things.Gift(row, IconSide).Hidden().GameObject;
        (row.CoinIconTemplate, row.GoldIconTemplate) = (Pictured("it_gem"), Pictured("it_gold"));
        (row.ArenaCoinIconTemplate, row.MultiCoinIconTemplate) = (Pictured("Market/coin_arena"), Pictured("Market/coin_multi"));
        row.KakeraCoinIconTemplate = Pictured("Market/coin_piece");
        row.SetIconTemplate = Signed(Sign.Gift, Skin.Cobalt);
        (row.MessageIconTemplate, row.MessageReadIconTemplate) = (Signed(Sign.Mail, Skin.Cobalt), Signed(Sign.Check, Skin.Ink2));

        GameObject Pictured(string icon) => Ui.Picture(row, Ref.To<Texture2D>("ItemIcon/" + icon)).Size(IconSide, IconSide).Hidden().GameObject;

        GameObject Signed(Sign sign, Color color)
        {
            var plate = Ui.Panel(row, Plate.Inset, 0).Size(IconSide, IconSide).Hidden();
            Ui.Icon(plate, sign).Place(Align.MiddleCenter, 0, 0, 44, 44).Color = color;
            return plate.GameObject;
        }
    }

    [Tree("UI/Letter")]
    private static GameObject Letter()
    {
        var window = Ui.Dialog<UIMessageWindow>("Letter", WindowSize.Medium);
        (window.mHeaderText, window.sysClaim, window.sysOk) = (Ui.Header(window), "sys.MAILBOX_RECEIVE", "sys.CMD_OK");
        window.mMessageText = Ui.Text(Ui.Panel(window, Plate.Inset, 22).Grow(1, 1), "", align: Align.UpperLeft).Grow(1, 1);
        var footer = Ui.Footer(window);
        window.mDeleteButton = Ui.Button(footer, "sys.MAILBOX_DELETE").Click(window.DeleteMessage).Click("LETTER_CLOSED");
        window.mButtonText = Ui.Button(footer, "OK", ButtonKind.Yolk).Named("Done").Size(width: 220).GoesBack().Click("LETTER_CLOSED").InChildren<Label>();
        window.Event("LETTER_CLOSED").Link(window.Exit("Closed"));
        return window.GameObject;
    }

    [Tree("UI/ItemChoice")]
    private static GameObject ItemChoice()
    {
        var window = Ui.Dialog<GetItemWindow>("ItemChoice", WindowSize.Medium);
        Ui.Header(window, "sys.MAILBOX_CHOOSE", exit: "Closed");
        var list = Ui.List(window, gap: 8);
        var row = Ui.Item<ListItemEvents>(list);
        Offer(row, IconSide);
        (window.ItemLayoutParent, window.ItemTemplate) = (list.Content, row.GameObject);

        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqItemSelectList>(n => n.mGetItemWindow = window));
        var question = window.Popup(ChosenItem, "Agreed");
        window.Pins().Link(GetItemWindow.PIN_OUT_CHOSEN, question, "Create");
        question.Link("Agreed", window.Exit("Chosen"));
        return window.GameObject;
    }

    [Tree("UI/ChosenItem")]
    private static GameObject ChosenItem()
    {
        var window = Ui.Dialog<ItemGetUnlockWindow>("ChosenItem", WindowSize.Medium);
        Ui.Header(window, "sys.MAILBOX_CHOSEN", exit: "Closed");
        Offer(Ui.Line(window, 16).Grow(1, 1), Things.Side);
        Ui.Button(Ui.Footer(window), "sys.MAILBOX_TAKE", ButtonKind.Yolk).Size(width: 220).Click("CHOSENITEM_AGREED");
        window.Event("CHOSENITEM_AGREED").Link(window.Exit("Agreed"));
        return window.GameObject;
    }

    private static void Offer(Component line, float side)
    {
        Things.Item(line, side, counted: false).Frame!.RaycastTarget = false;
        var words = Ui.Stack(line).Share();
        Ui.Value(words, ParameterTypes.ITEM_NAME, TextLook.Heading);
        Ui.Value(words, ParameterTypes.ITEM_DESC, TextLook.Secondary);
        var count = Ui.Line(line, 4);
        Ui.Text(count, "×", TextLook.Secondary);
        Ui.Text(count, "", TextLook.Name).GameObject.Add<ItemSelectAmount>();
    }
}

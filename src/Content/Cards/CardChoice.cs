using Content.Artifacts;
using Content.Units;
using static Content.Cards.CardParts;
using static VIDA.ConceptCardEquipWindow;

namespace Content.Cards;

/// <summary>Choosing one card: for a slot of a unit, or for a ticket from the letterbox.</summary>
internal static class CardChoice
{
    /// <summary>Lets the letterbox redeem tickets for cards, and present whoever came with a card.</summary>
    public static void AddTo(MailWindow mail, FlowNode_ReadMail2 read, FlowNode_GUI rewards)
    {
        mail.Pins().Opens(MailWindow.PIN_ID_CONCEPT_CARD_SELECT, ForTicket, "Agreed")
            .Link("Agreed", read, FlowNode_ReadMail2.INPUT_OPEN_SELECT_CONCEPT_CARD_SUMMON_TICKET);
        rewards.Link("Destroyed", mail.Node<FlowNode_ConceptCardGetUnit>());
    }

    [Tree("UI/ConceptCardChoice")]
    private static GameObject ForTicket()
    {
        var window = Ui.Dialog<GetConceptCardListWindow>("CardTicket", WindowSize.Medium);
        Ui.Header(window, "sys.MAILBOX_CHOOSE", exit: "Closed");
        var icon = window.m_ListItemTemplate = Picture<ConceptCardIcon>(Ui.List(window, 4, new(156, 216), 16), 156);
        icon.mExistSwitchOn!.Get<RectTransform>()!.Cover(0, 0, 0, 60);
        icon.mNameText = Ui.Text(icon, "", TextLook.Heading, Align.UpperCenter).Place(Align.LowerCenter, 0, -60, 156, 56).Colored(Skin.Ink);
        Ui.Press(icon).Click(icon.GameObject.Add<ListItemEvents>().Select);
        icon.Hidden();
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqMailSelectConceptCard>(n => n.m_GetConceptCardListWindow = window)).Ignores("Success");
        window.Pins().Opens(GetConceptCardListWindow.PIN_OPEN_DETAIL, Offered, "Agreed").Link("Agreed", window.Exit("Agreed"));
        return window.GameObject;
    }

    [Tree("UI/ConceptCardOffered")]
    private static GameObject Offered()
    {
        var detail = CardSheets.Detail("CardOffered");
        detail.ShowsFirstGetUnit = true;
        Ui.Button(Ui.Footer(detail.mConceptCardDescriptionRoot.Parent!, Align.MiddleRight), "sys.MAILBOX_TAKE", ButtonKind.Yolk).Named("Take it").Size(width: 220).Agrees(detail);
        return detail.GameObject;
    }

    [Tree(ConceptCardSlots.CONCEPT_CARD_EQUIP_WINDOW_PREFAB_PATH)]
    private static GameObject ForSlot()
    {
        var window = Ui.Sheet("CardSelect").Add<ConceptCardEquipWindow>();
        var screen = Ui.Screen("Screen").Over(window, shown: true);
        Ui.Header(screen, "Choose a card", "CARDSELECT_BACK");
        var pins = window.Pins();
        window.MementoEnhanceMenu = Ref.To<GameObject>(CardBench.MenuPath);
        List(window, Ui.Panel(screen, Plate.Window, 22));

        var side = Ui.Panel(screen, Plate.Dark, 18, 8).Size(width: 430);
        var wearer = Ui.Line(side);
        var face = UnitParts.Face(wearer, 48);
        face.Name = Ui.Text(wearer, "", TextLook.Name).Grow();
        window.SubslotBadge = Ui.Text(wearer, "Second slot", TextLook.Strong).Colored(Skin.Yolk).GameObject;
        Selected(window, Ui.Stack(side, 8));
        window.mEmptyParamViewObject = Ui.Text(side, "Click a card to see what it would do.", TextLook.Secondary).GameObject;
        Ui.Space(side);
        var buttons = Ui.Line(side);
        Hear(window.ReleaseButton = Ui.Button(buttons, "Take off").Grow(), PIN_CLICK_RELEASE);
        window.ButtonAutoEquip = Ui.Button(buttons, "Suggest").Grow();
        Hear(window.SelectButton = Ui.Button(side, "Carry it", ButtonKind.Yolk, ButtonSize.Main).Grow(), PIN_CLICK_OK);

        pins.Link(PIN_START_REQUEST_CARD_DATAS, window.Node<FlowNode_ReqConceptCard>())
            .Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, pins, PIN_END_REQUEST_CARD_DATAS);
        pins.Link(PIN_CHANGE_EQUIP, window.Node<FlowNode_ReqConceptCardSet>())
            .Link(FlowNode_ReqConceptCardSet.PIN_OUT_EQUIPPED, window.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0014")).Removes("Output", window);
        pins.Opens(PIN_SET_DETAIL_DATA_END, CardSheets.Detail);
        pins.Removes(PIN_CLOSE_WINDOW, window);
        window.Event("CARDSELECT_BACK").Removes("Triggered", window);
        window.Event("CARDSELECT_PICK").Link(pins, PIN_CARD_SELECT_ICON);
        window.Event("CARDSELECT_DETAIL").Link(pins, PIN_SET_DETAIL_DATA);
        window.ButtonAutoEquip.Heard(window, "CARDSELECT_AUTO").Opens("Triggered", Suggestion, "Agreed").Link("Agreed", window.Node<FlowNode_DestroyObject>(n => n.Target = window.GameObject));
        return window.GameObject;

        void Hear(Selectable button, int pin) => button.Heard(window, $"CARDSELECT_{pin}").Link(pins, pin);
    }

    private static void List(ConceptCardEquipWindow window, Image page)
    {
        var empty = Ui.Text(page, "No cards here. The kiln makes them.", TextLook.Secondary, Align.MiddleCenter).Cover();
        var head = Ui.Line(page);
        window.mIgnoreEquipedConceptCardToggle = Ui.Toggle(Ui.Stack(head), "Only cards that nobody keeps");
        var note = Ui.Filtered(head, empty);
        (window.SortText, window.FilterBgImages) = CardLists.Order(Ui.Stack(head).Size(width: 260), window, "CARDSELECT", PIN_SORT_DATAS, PIN_FILTER_DATAS);
        var list = window.mConceptCardEquipScrollList = page.GameObject.Add<ConceptCardEquipScrollList>();
        var node = Cell(Ui.List(page, out list.mContentController, new(Side), columns: 6, gap: 10));
        list.mContentController.m_Spacing = new(18, 10); // the rows are as wide as what stands over them
        node.DecreaseEffect = Ui.Tag(node.Icon, Align.LowerLeft, -4, 30, look: TagLook.Cobalt, sign: Sign.Down).Hidden().GameObject; // by how much stands beside the chosen one
        node.Icon.mNotSale = null; // nobody sells here
        Ui.Press(node.Icon).Click("CARDSELECT_PICK").WhyNot("");
        var none = Ui.Panel(node, Plate.Inset, 0).Cover();
        Ui.Text(none, "No card", TextLook.Secondary, Align.MiddleCenter).Cover();
        node.EmptyObject = Ui.Press(none).Click($"CARDSELECT_{PIN_CLICK_RELEASE}").GameObject;
        (list.mCardEmptyMessageText, list.Filtered) = (empty, note);
    }

    private static void Selected(ConceptCardEquipWindow window, ColumnLayout view)
    {
        window.mParamViewObject = view.GameObject;
        var head = Ui.Line(view);
        var icon = window.mIcon = Picture<ConceptCardIcon>(head, 108);
        var words = Ui.Stack(head, 4).Share();
        icon.mNameText = Ui.Text(words, "", TextLook.Heading);
        var level = Ui.Line(words, 5);
        (icon.mLevelText, icon.mLevelCapText, window.mExpText) = (Figure(level, "Level"), Figure(level, "/"), NextLevel(level));
        window.mExpSlider = Ui.Gauge(words, GaugeKind.Experience, thin: true);
        var trust = Ui.Line(words, 6);
        (window.mTrustObject, icon.mTrustText) = (Ui.Icon(trust, Sign.Gift, 20).GameObject, Figure(trust, "Trust"));
        window.mStatus = GearParts.Statuses(view, 2, 194, 28);
        window.DifferenceObject = GearParts.Difference(view, out window.Difference, 2, 194, 28);
        window.DecreaseEffectObject = (window.DecreaseEffectText = Ui.Text(view, "", TextLook.Strong).Colored(Skin.Yolk)).GameObject;
        var buttons = Ui.Line(view);
        Ui.Button(buttons, "All about it", size: ButtonSize.Small).Click("CARDSELECT_DETAIL");
        window.mButtonMementoEnhance = Ui.Button(buttons, "Improve it", size: ButtonSize.Small).Click(window.OpenMomentoEnhanceMenu).GameObject;
    }

    [Tree("UI/ConceptCardAutoEquip")]
    private static GameObject Suggestion()
    {
        var auto = Ui.Dialog<AutoEquipConceptCard>("CardSuggestion");
        Ui.Header(auto, "The best free card", exit: "Closed");
        var icon = auto.IconTemplate = Picture<ConceptCardIcon>(Ui.Line(auto, 0, Align.MiddleCenter), 170);
        Ui.Press(icon).Click(auto.OnClickItem);
        icon.mNameText = Ui.Text(auto, "", TextLook.Name, Align.MiddleCenter);
        auto.Node<FlowNode_Startup>().Link(auto.Pins(), AutoEquipConceptCard.PIN_IN_INIT).Opens(AutoEquipConceptCard.PIN_OUT_SHOW_DETAIL, CardSheets.Detail);
        Ui.Button(Ui.Footer(auto), "Carry it", ButtonKind.Yolk).Named("Keep that").Size(width: 220).Heard(auto, "CARDSUGGESTION_YES")
            .Link(auto.Pins(), AutoEquipConceptCard.PIN_IN_EQUIP).Link(AutoEquipConceptCard.PIN_OUT_EQUIP, auto.Node<FlowNode_ReqConceptCardSet>())
            .Link(FlowNode_ReqConceptCardSet.PIN_OUT_EQUIPPED, auto.Exit("Agreed"));
        return auto.GameObject;
    }
}

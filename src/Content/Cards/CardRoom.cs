using Content.Home;
using Content.Units;
using static VIDA.ConceptCardListBase;
using static VIDA.ConceptCardScrollList;

namespace Content.Cards;

/// <summary>The album: all of the player's cards, from where one is opened or several are sold.</summary>
internal static class CardRoom
{
    public const string Name = "ConceptCard";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var manager = Rooms.Root(Name).Add<ConceptCardManager>();
        var (album, sale) = (Album(manager), Sale(manager));
        var detail = CardBench.AddTo(manager);
        (manager.mConceptCardList, manager.mConceptCardSellList) = (album.GameObject, sale.GameObject);

        manager.Node<FlowNode_Startup>().Link(manager.Node<FlowNode_ReqConceptCard>())
            .Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, manager.Node<FlowNode_ReqConceptCardSkin>())
            .Link(FlowNode_ReqConceptCardSkin.PIN_OUT_FETCHED, manager.Node<FlowNode_ConceptCardGetUnit>()).Link(manager.Pins(), ConceptCardManager.PIN_INIT);
        Guide.Lessons.AtCards(manager.Pins(), ConceptCardManager.PIN_TIPS_EQUIPMENT_OUTPUT, album.EmptyMessage!.InParents<Image>()!);
        album.Pins().Switches(PIN_SELECTED, detail, true).Link(detail.Pins(), ConceptCardDetail.PIN_REFRESH_PARAM);
        var selling = manager.Event("CARDS_SELL").Switches("Triggered", sale, true);
        selling.Link(sale.Pins(), PIN_CLEAR);
        selling.Link(sale.Pins(), PIN_FILTER);
        foreach (var (back, screen) in new (string, Component)[] { (manager.Own(CardBench.Back), detail), ("CARDS_SALE_BACK", sale) })
        {
            var left = manager.Event(back).Switches("Triggered", screen, false);
            left.Link(manager.Pins(), ConceptCardManager.PIN_CLEAR_MAT);
            left.Link(album.Pins(), PIN_REFRESH);
        }
        return [manager.GameObject];
    }

    private static ConceptCardScrollList Album(ConceptCardManager manager)
    {
        var (list, side) = List("Album", "Cards", Rooms.Return);
        var cell = (ConceptCardIconNode)list.mContentController.m_Node!;
        cell.Grows = Ui.Grows(cell.Icon);
        var count = Ui.Line(side, 4, Align.MiddleCenter);
        (list.CurrentConceptCardNum, list.MaxConceptCardNum) = (Ui.Text(count, "0", TextLook.KeyNumber), CardParts.Figure(count, "of"));
        Ui.Space(side);
        list.Filtered!.Get<Label>()!.Align = Align.MiddleCenter;
        CardParts.Mount(Ui.Line(side, 0, Align.MiddleCenter), 150).Texture = Ref.To<Texture2D>("ConceptCard/cc_first_crew");
        Ui.Text(side, "Whoever keeps a card fights better. Click one to help it grow.", align: Align.MiddleCenter);
        Ui.Space(side);
        var give = Ui.Button(side, "", ButtonKind.Yolk).Named("ForMember").Grow();
        list.ForMember = give.GameObject.Add<CardForMember>();
        list.ForMember.Words = give.InChildren<Label>()!;
        give.Click(list.ForMember.Open);
        Ui.Button(side, "Sell").Grow().Click("CARDS_SELL");
        return list.Over(manager, shown: true);
    }

    private static ConceptCardScrollList Sale(ConceptCardManager manager)
    {
        var (list, side) = List("Sale", "Sell cards", "CARDS_SALE_BACK");
        list.Over(manager);
        (list.TapPin, list.FavoriteCardSelectable, list.HasOwnerCardSelectable) = (PIN_REGISTER, false, false);
        var icon = ((ConceptCardIconNode)list.mContentController.m_Node!).Icon;
        icon.mNotSale = Ui.Tag(icon, Align.LowerRight, 4, 30, "Not for sale", TagLook.Cobalt).Hidden().GameObject;
        list.mIgnoreFavariteConceptCardToggle = Ui.Toggle(side, "Hide favourites");
        var count = Ui.Line(side, 4);
        (list.CurrSelectedNum, list.MaxSelectedNum) = (CardParts.Figure(count, "Chosen"), CardParts.Figure(count, "of"));
        (list.TextSellZeny, list.TextSellCoin) = Proceeds(side);
        Ui.Space(side);
        list.SelectMaxButton = Ui.Button(side, "As many as can be").Grow();
        list.SelectMaxButton.Heard(list, "CARDS_SALE_ALL").Link(list.Pins(), PIN_SELECT_ALL);
        list.SelectedInteractableButton = [Ui.Button(side, "Clear").Grow(), Ui.Button(side, "Sell these", ButtonKind.Yolk, ButtonSize.Main).Grow()];
        list.SelectedInteractableButton[0].Heard(list, "CARDS_SALE_CLEAR").Link(list.Pins(), PIN_CLEAR);
        list.SelectedInteractableButton[1].Heard(list, "CARDS_SALE_GO").Link(list.Pins(), PIN_APPLY);

        var check = SaleCheck(manager);
        var unsellable = list.Pins().Link(PIN_APPLIED, manager.Node<FlowNode_ConceptCardNoSaleCheck>());
        unsellable.Opens(FlowNode_ConceptCardCheck.PIN_YES, CardQuestions.NotForSale);
        unsellable.Switches(FlowNode_ConceptCardCheck.PIN_NO, check, true).Link(check.Pins(), ConceptCardSellCheckList.PIN_IN_REFRESH);
        var sell = manager.Node<FlowNode_ReqConceptCardSell>();
        CardQuestions.WarnsOfRare(manager.Event("CARDS_SALE_AGREED").Switches("Triggered", check, false), sell, 0);
        sell.Link(FlowNode_ReqConceptCardSell.PIN_OUT_SOLD, list.Pins(), PIN_REFRESH);
        sell.Link(FlowNode_ReqConceptCardSell.PIN_OUT_SOLD, manager.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0501"))
            .Link(manager.Updates(), "Update");
        return list;
    }

    private static ConceptCardSellCheckList SaleCheck(ConceptCardManager manager)
    {
        var check = Ui.Dialog<ConceptCardSellCheckList>("SaleCheck", WindowSize.Large).Over(manager);
        Ui.Header(check, "Sell these cards?", "CARDS_SALE_NO");
        manager.Event("CARDS_SALE_NO").Switches("Triggered", check, false);
        var row = check.mCardObjectTemplate = Ui.Row<ConceptCardSellRarityList>(Ui.List(check, gap: 8), 104);
        row.RarityObj = Ui.Image(row, Things.Grounds[0]).Size(56, 44);
        var rank = Ui.Line(row.RarityObj, 2, Align.MiddleCenter).Cover(0, 0, 0, 4);
        row.Rank = Ui.Text(rank, "", TextLook.Number);
        Ui.Icon(rank, Emblem.Pip, 20);
        row.ConceptCardObj = CardParts.Tile<ConceptCardIcon>(Ui.Line(row, 4), 86).Hidden();
        var footer = Ui.Footer(check);
        (check.TextSellZeny, check.TextSellCoin) = Proceeds(footer);
        Ui.Space(footer);
        Ui.Button(footer, "Sell", ButtonKind.Yolk).Named("Sell them").Size(width: 220).Click("CARDS_SALE_AGREED");
        manager.mConceptCardSellCheckList = check.GameObject;
        return check;
    }

    private static (Label Gold, Label Tokens) Proceeds(EngineObject parent)
    {
        var line = Ui.Line(parent, 8);
        var gold = GrowthParts.Price(line);
        Ui.Picture(line, Ref.To<Texture2D>("ItemIcon/it_coin_card")).Size(34, 34);
        return (gold, Ui.Text(line, "0", TextLook.Number));
    }

    private static (ConceptCardScrollList List, Image Side) List(string name, string title, string back)
    {
        var list = Ui.Screen<ConceptCardScrollList>(name);
        Shortcuts.Header(list, title, back);
        Values.Purse(list);
        var page = Ui.Panel(list, Plate.Window, 22);
        var node = CardParts.Cell(Ui.List(page, out list.mContentController, new(CardParts.Side), columns: 7, gap: 12));
        Ui.Press(node.Icon).Click(node.OnClick).WhyNot("");
        var empty = Ui.Text(page, "No cards here. The kiln makes them, if asked nicely.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden();
        var side = Ui.Panel(list, Plate.Dark, 20).Size(width: 300);
        (list.SortTypeText, list.FilterBgImages) = CardLists.Order(side, list, $"CARDS_{name.ToUpperInvariant()}", PIN_FILTER, PIN_FILTER);
        (list.EmptyMessage, list.Filtered) = (empty.GameObject, Ui.Filtered(side, empty));
        return (list, side);
    }
}

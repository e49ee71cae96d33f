using Content.Units;
using static VIDA.ConceptCardDetail;
using static VIDA.ConceptCardManager;
using static VIDA.FlowNode_ConceptCardTrustError;
using static VIDA.FlowNode_ReqConceptCardGrowth;
using Cost = VIDA.FlowNode_ConceptCardMixCheck;

namespace Content.Cards;

/// <summary>One card on the easel, with all the ways in which it grows. The album has it, and so has the choice of a unit's card.</summary>
internal static class CardBench
{
    public const string Back = "CARD_BACK", MenuPath = "UI/ConceptCardEnhanceMenu";

    public static ConceptCardDetail AddTo(ConceptCardManager manager)
    {
        var detail = Detail(manager);
        var (pins, shown) = (manager.Pins(), detail.Pins());

        var favourite = manager.Node<FlowNode_ReqConceptCardFavorite>();
        manager.Event(manager.Own("CARD_LOVE")).Link(favourite, FlowNode_ReqConceptCardFavorite.PIN_IN_ADD)
            .Link(FlowNode_ReqConceptCardFavorite.PIN_OUT_ADDED, shown, PIN_REFRESH_ENH_PARAM);
        manager.Event(manager.Own("CARD_UNLOVE")).Link(favourite, FlowNode_ReqConceptCardFavorite.PIN_IN_REMOVE)
            .Link(FlowNode_ReqConceptCardFavorite.PIN_OUT_REMOVED, shown, PIN_REFRESH_ENH_PARAM);
        manager.Event(manager.Own("CARD_LOOK")).Opens("Triggered", CardSheets.Picture);
        manager.Local(TrustMasterEvent).Link(manager.Node<FlowNode_ReqConceptCardTrustMaster>())
            .Link(FlowNode_ReqConceptCardTrustMaster.PIN_OUT_CLAIMED, shown, PIN_TRUSTMASTER_START).Link(PIN_TRUSTMASTER_END, shown, PIN_ENHANCE_BULK_CHECK);

        var window = manager.Event(manager.Own("CARD_ENHANCE")).Opens("Triggered", CardGrowth.Window, "Fed", "Awakened");
        FlowNode[] requests = [manager.Node<FlowNode_ReqConceptCardMaterialMix>(), manager.Node<FlowNode_ReqConceptCardAwakeItemMix>(), Merging(manager, detail)];
        window.Link("Fed", requests[0]);
        window.Link("Awakened", requests[1]);

        // The shows follow each other, and the screen waits meanwhile.
        var cover = Ui.Image(manager, Color.Clear).Named("Wait").Cover().Hidden();
        foreach (var request in requests)
        {
            request.Link(PIN_DONE, pins, PIN_CLEAR_MAT); // not before: whoever thinks better of it finds the cards as they were chosen
            request.Switches(PIN_DONE, cover, true).Link(manager.Updates(), "Update").Link(pins, PIN_ENHANCE_ANIM);
        }
        pins.Link(PIN_ENHANCE_ANIM_OUTPUT, pins, PIN_AWAKE_ANIM).Link(PIN_AWAKE_ANIM_OUTPUT, pins, PIN_GROUPSKILL_POWERUP_ANIM)
            .Link(PIN_GROUPSKILL_POWERUP_ANIM_OUTPUT, pins, PIN_GROUPSKILL_MAX_POWERUP_ANIM).Link(PIN_GROUPSKILL_MAX_POWERUP_ANIM_OUTPUT, pins, PIN_TRUSTMASTER_ANIM)
            .Switches(PIN_TRUSTMASTER_ANIM_OUTPUT, cover, false).Link(shown, PIN_REFRESH_PARAM);
        return detail;
    }

    [Tree(MenuPath)]
    private static GameObject Menu()
    {
        var manager = Ui.MakeRect("CardMenu").GameObject.Add<ConceptCardManager>();
        Ui.Stretch((RectTransform)manager.Transform);
        var (detail, start) = (AddTo(manager), manager.Node<FlowNode_Startup>());
        start.Link(manager.Pins(), PIN_INIT);
        start.Switches("Output", detail, true).Link(detail.Pins(), PIN_REFRESH_PARAM);
        manager.Event(manager.Own(Back)).Removes("Triggered", manager);
        return manager.GameObject;
    }

    private static ConceptCardDetail Detail(ConceptCardManager manager)
    {
        var detail = Ui.Screen<ConceptCardDetail>("Easel");
        var name = Ui.Header(detail, "", manager.Own(Back));
        Values.Purse(detail);
        var face = detail.Face = CardParts.Face(detail, 424);
        Ui.TapArea(face).Named("Look").Click(manager.Own("CARD_LOOK"));
        (detail.mFavoriteOn, detail.mFavoriteOff) = (Heart("Unfavourite", manager.Own("CARD_UNLOVE"), Skin.Iron), Heart("Favourite", manager.Own("CARD_LOVE"), Skin.Line));

        var sheet = Ui.Panel(detail, Plate.Window, 24, 8);
        (face.mCardNameText, face.mFlavorText) = (name, Ui.Text(sheet, "", TextLook.Heading).Colored(Skin.Ink2));
        (detail.DescriptionTemplate, detail.mConceptCardDescriptionParent) =
            (Ref.To<ConceptCardDescription>(CardSheets.DescriptionPath), Ui.Make<RectTransform>(sheet, "Description").Grow(1, 1));
        var buttons = Ui.Line(sheet);
        Ui.Button(buttons, "Choose cards", ButtonKind.Plain).Click(manager.Own("CARD_CHOOSE"));
        detail.EnhanceExecButton = Ui.Button(buttons, "Merge", ButtonKind.Yolk).Click(manager.Own("CARD_MERGE"));
        Ui.Space(buttons).Size(height: 0);
        detail.EnhanceButton = Ui.Button(buttons, "Enhance", ButtonKind.Cobalt, ButtonSize.Main).Size(width: 240).Click(manager.Own("CARD_ENHANCE"));
        detail.Grows = Ui.Grows(detail.EnhanceButton);
        manager.mConceptCardDetail = detail.Over(manager).GameObject;
        return detail;

        GameObject Heart(string called, string click, Color color)
        {
            var button = Ui.Button(face, "", icon: Sign.Heart).Named(called).Place(Align.UpperRight, 10, 10, 52, 52).Click(click);
            button.Face!.InChildren<Image>()!.Color = color;
            return button.GameObject;
        }
    }

    /// <summary>From the choice of other cards, through the warnings, to the request.</summary>
    private static FlowNode_ReqConceptCardMix Merging(ConceptCardManager manager, ConceptCardDetail detail)
    {
        var (choice, check) = (Choice(manager), Check(manager, out var warnings));
        var opened = manager.Event(manager.Own("CARD_CHOOSE")).Switches("Triggered", choice, true);
        opened.Link(choice.Pins(), ConceptCardListBase.PIN_BACKUP);
        opened.Link(choice.Pins(), ConceptCardListBase.PIN_FILTER);
        manager.Event(manager.Own("CARD_CHOICE_BACK")).Link(choice.Pins(), ConceptCardListBase.PIN_REVERT);
        foreach (string done in (string[])[manager.Own("CARD_CHOICE_BACK"), manager.Own("CARD_CHOSEN")])
            manager.Event(done).Switches("Triggered", choice, false).Link(detail.Pins(), PIN_REFRESH_ENH_PARAM);

        var cost = manager.Event(manager.Own("CARD_MERGE")).Link(manager.Node<Cost>(), Cost.PIN_CARDS);
        cost.Link(Cost.PIN_TOO_DEAR, manager.Message("sys.CARD_TOO_DEAR"));
        foreach (var warning in warnings) cost.Switches(Cost.PIN_FINE, warning, false);
        var waste = cost.Link(Cost.PIN_FINE, manager.Node<FlowNode_ConceptCardTrustError>(), PIN_WARNINGS);
        waste.Switches(PIN_UNCLAIMED, warnings[0], true);
        Warns<FlowNode_ConceptCardAwakeCountMaterialCheck>(1, PIN_GROWN);
        Warns<FlowNode_ConceptCardTrustMaterialCheck>(2, PIN_GROWN);
        Warns<FlowNode_ConceptCardAwakeCountCheck>(3, PIN_OVER, PIN_GROWN_AND_OVER);
        Warns<FlowNode_ConceptCardTrustCheck>(4, PIN_OVER, PIN_GROWN_AND_OVER);
        foreach (int pin in (int[])[PIN_WARNED, PIN_HARMLESS]) waste.Switches(pin, check, true).Link(check.Pins(), ConceptCardListBase.PIN_REFRESH);
        manager.Event(manager.Own("CARD_MERGE_NO")).Switches("Triggered", check, false);
        manager.Event(manager.Own("CARD_MERGE_YES")).Link(waste, PIN_BONUSES);
        var request = manager.Node<FlowNode_ReqConceptCardMix>();
        CardQuestions.WarnsOfRare(waste.Switches(PIN_AGREED, check, false), request, PIN_START);
        return request;

        void Warns<T>(int warning, params int[] pins) where T : FlowNode_ConceptCardCheck
        {
            var found = manager.Node<T>();
            found.Switches(FlowNode_ConceptCardCheck.PIN_YES, warnings[warning], true);
            found.Switches(FlowNode_ConceptCardCheck.PIN_NO, warnings[warning], false);
            foreach (int pin in pins) waste.Link(pin, found, FlowNode_ConceptCardCheck.PIN_CHECK);
        }
    }

    private static ConceptCardList Choice(ConceptCardManager manager)
    {
        var list = Ui.Screen<ConceptCardList>("Materials");
        Ui.Header(list, "Cards to merge", manager.Own("CARD_CHOICE_BACK"));
        var page = Ui.Panel(list, Plate.Window, 22);
        Icons<ConceptCardIconMultiSelect>(list, page, ConceptCardList.ListType.ENHANCE, 7, CardParts.Side).Place(Align.UpperCenter, 0, -26, 890, 504);
        Ui.Press(list.mCardObjectTemplate).Click(list.mCardObjectTemplate.GameObject.Add<ListItemEvents>().Select).WhyNot("");
        var empty = Ui.Text(page, "No cards to spare.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden();
        Ui.Space(page);
        var (_, back, next) = Ui.Pager(page, out list.PageIndex, out list.PageIndexMax);
        (list.PrevButton, list.ForwardButton) = (back.Click(list.GotoPreviousPage), next.Click(list.GotoNextPage));

        var side = Ui.Panel(list, Plate.Dark, 20).Size(width: 300);
        (list.SortTypeText, list.FilterBgImages) = CardLists.Order(side, list, manager.Own("CARD_CHOICE"), ConceptCardListBase.PIN_FILTER, ConceptCardListBase.PIN_FILTER);
        (list.EmptyMessage, list.Filtered) = (empty.GameObject, Ui.Filtered(side, empty));
        list.mIgnoreSelectSameConceptCardToggle = Ui.Toggle(side, "Only copies").Named("Only copies");
        Ui.Text(side, "Any card gives experience. A copy also awakens, and brings its trust along.", TextLook.Secondary);
        Totals(list, side);
        list.TextWarningObject = Ui.Text(side, "", TextLook.Strong).Colored(Skin.Yolk).GameObject;
        Ui.Space(side);
        Ui.Button(side, "Clear").Grow().Heard(list, manager.Own("CARD_CHOICE_CLEAR")).Link(list.Pins(), ConceptCardListBase.PIN_CLEAR);
        Ui.Button(side, "Done", ButtonKind.Yolk, ButtonSize.Main).Grow().Click(manager.Own("CARD_CHOSEN"));
        manager.mConceptCardEnhanceList = list.Over(manager).GameObject;
        return list;
    }

    private static ConceptCardList Check(ConceptCardManager manager, out Label[] warnings)
    {
        var list = Ui.Dialog<ConceptCardList>("MergeCheck", WindowSize.Medium);
        Ui.Header(list, "Merge these cards?", manager.Own("CARD_MERGE_NO"));
        Icons<ConceptCardIcon>(list, list, ConceptCardList.ListType.MANAGER, 5, 100);
        list.mListIconCalc = ConceptCardList.ListIconCalc.SEPCIFY;
        string[] texts =
        [
            "One of them is on its way to a present.", "One of them is fully awakened.", "One of them is fully trusted.",
            "More awakenings than it has room for.", "More trust than it can hold as it is.",
        ];
        warnings = [.. texts.Select(text => Ui.Text(list, text, TextLook.Strong).Colored(Skin.Iron))];
        Ui.Space(list);
        var footer = Ui.Footer(list);
        Totals(list, Ui.Stack(footer, 0));
        Ui.Button(footer, "Merge", ButtonKind.Yolk).Named("Go ahead").Size(width: 220).Click(manager.Own("CARD_MERGE_YES"));
        manager.mConceptCardCheck = list.Over(manager).GameObject;
        return list;
    }

    private static RectTransform Icons<T>(ConceptCardList list, EngineObject parent, ConceptCardList.ListType type, int columns, float side) where T : ConceptCardIcon
    {
        var grid = GrowthParts.Grid(parent, columns, new(side), 12);
        (list.mListType, list.mCardObjectTemplate) = (type, CardParts.Tile<T>(grid, side));
        return list.mCardObjectParent = (RectTransform)grid.Transform;
    }

    private static void Totals(ConceptCardList list, EngineObject column)
    {
        var (gains, costs) = (Ui.Line(column, 6), Ui.Line(column, 6));
        (list.TextExp, list.TextTrust) = (CardParts.Figure(gains, "Experience"), CardParts.Figure(gains, "Trust"));
        (list.TextMixCost, list.CurrSelectedNum, list.MaxSelectedNum) = (GrowthParts.Price(costs), CardParts.Figure(costs, "Cards"), CardParts.Figure(costs, "of"));
    }
}

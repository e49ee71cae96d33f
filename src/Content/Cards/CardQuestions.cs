using Content.Units;
using static Content.Cards.CardParts;

namespace Content.Cards;

/// <summary>What the player is asked before cards or materials are gone.</summary>
internal static class CardQuestions
{
    private const int RareStars = 5;

    /// <summary>Leads from an output 1 to a request, by way of a warning where the rarest cards are chosen.</summary>
    public static void WarnsOfRare(FlowNode from, FlowNode request, int start)
    {
        var check = from.Link(from.Node<FlowNode_ConceptCardRarityCheck>(static n => n.Rarity = RareStars));
        check.Link(FlowNode_ConceptCardCheck.PIN_NO, request, start);
        check.Opens(FlowNode_ConceptCardCheck.PIN_YES, Rare, "Agreed").Link("Agreed", request, start);
    }

    [Tree("UI/ConceptCardNotSale")]
    public static GameObject NotForSale()
    {
        var window = Question<ConceptCardNotSaleCheck>("CardsNotForSale", "Not for sale");
        Ui.Text(window, "Nobody buys these. Take them out of the pile.", align: Align.MiddleCenter);
        window.mCardObjectTemplate = Icons(window);
        return window.GameObject;
    }

    [Tree("UI/ConceptCardMaterialCheck")]
    public static GameObject Materials()
    {
        var window = Question<ConceptCardCheckWindow>("CardMaterials", "Use these?");
        var icon = window.ListItemTemplate = Picture<ConceptCardIcon>(Ui.Line(window, 12, Align.MiddleCenter).Grow(1, 1), 104);
        icon.mCardNum = Figure(Strip(icon, 104), "×");
        icon.Hidden();
        var totals = Ui.Line(Ui.Panel(window, Plate.Dark, 12), 10, Align.MiddleCenter);
        (window.GetExp, window.GetTrust, window.UsedZenny) = (Figure(totals, "Experience"), Figure(totals, "Trust"), GrowthParts.Price(totals));
        return Yes(window, "sys.CMD_YES");
    }

    [Tree("UI/ConceptCardAwakeCheck")]
    public static GameObject Awakening()
    {
        var window = Question<ConceptCardAwakeCheckWindow>("CardAwakening", "Awaken the card?");
        window.ListItemTemplate = GrowthParts.Row(Ui.List(window, gap: 8), isItem: true).Hidden();
        var stars = Ui.Line(Ui.Panel(window, Plate.Dark, 12), 20, Align.MiddleCenter);
        window.StarStatusParent = Stars(stars, 34).GameObject;
        Ui.Icon(stars, Sign.Next);
        window.AfterStarStatus = Stars(stars, 34).GameObject;
        return Yes(window, "Awaken");
    }

    [Tree("UI/ConceptCardTrustOver")]
    public static GameObject TooMuchTrust()
    {
        var window = Question<RectTransform>("CardTrustOver", "Trust");
        Ui.Text(window, "sys.CARD_TRUST_OVER", align: Align.MiddleCenter).Grow(1, 1);
        return Yes(window, "Give it");
    }

    [Tree("UI/ConceptCardRarityCheck")]
    private static GameObject Rare()
    {
        var window = Question<ConceptCardRarityCheck>("CardsRare", "Rare cards");
        (window.mLText, window.Message, window.mCardObjectTemplate) = (Ui.Text(window, "", align: Align.MiddleCenter), "sys.CARD_RARE_WARNING", Icons(window));
        var footer = Ui.Footer(window);
        window.mButtonEnhance = Ui.Button(footer, "Merge them anyway", ButtonKind.Danger).Agrees(window).GameObject;
        window.mButtonSell = Ui.Button(footer, "Sell them anyway", ButtonKind.Danger).Click("CARDSRARE_AGREED").GameObject;
        return window.GameObject;
    }

    private static T Question<T>(string name, string title) where T : Component
    {
        var window = Ui.Dialog<T>(name, WindowSize.Medium);
        Ui.Header(window, title, exit: "Closed");
        return window;
    }

    private static ConceptCardIcon Icons(Component window) => Tile<ConceptCardIcon>(Ui.List(window, 5, new(104), 10), 104).Hidden();

    private static GameObject Yes(Component window, string text)
    {
        Ui.Button(Ui.Footer(window), text, ButtonKind.Yolk).Named("Go ahead").Size(width: 220).Agrees(window);
        return window.GameObject;
    }
}

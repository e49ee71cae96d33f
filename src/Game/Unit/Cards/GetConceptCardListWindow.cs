/*
 * Shows the cards on offer and records the player's pick. The request node turns each offered
 * iname into a card for display and gives them to Setup, which repeats the template for them. A
 * selected entry is stored before the output pin fires.
 */
namespace VIDA;

/// <summary>The cards that a ticket can be turned into, and the one that the player chose.</summary>
[Pin(1, "想札詳細　閉じ", PinTypes.Input)]
[Pin(PIN_OPEN_DETAIL, "想札詳細　開く", PinTypes.Output)]
public class GetConceptCardListWindow : Screen
{
    public const int PIN_OPEN_DETAIL = 100;

    /// <summary>
    /// Static, so the choice outlives the window until it is replaced or cleared.
    /// </summary>
    private static string s_SelectedConceptCardID = "";

    public ConceptCardIcon m_ListItemTemplate;

    public static string GetSelectedConceptCard() => s_SelectedConceptCardID;

    /// <summary>
    /// A null card, or one without a Param, clears the choice.
    /// </summary>
    public static void SetSelectedConceptCard(ConceptCardData? card) => s_SelectedConceptCardID = card?.Param?.iname ?? "";

    public static void ClearSelectedConceptCard() => s_SelectedConceptCardID = "";

    public override void Activated(int pinID) { }

    public void Setup(IEnumerable<ConceptCardData> cards) => m_ListItemTemplate.Repeat(cards, (icon, card) =>
    {
        icon.Setup(card);
        icon.Get<ListItemEvents>()?.OnSelect += OnListItemSelect;
    });

    private void OnListItemSelect(GameObject item)
    {
        // An entry without an icon or a bound card is ignored, and the earlier choice stays.
        if (item.Get<ConceptCardIcon>()?.ConceptCard is not { } card) return;
        // Both stores are filled before the pin fires, so that whatever follows it finds the new
        // card.
        GlobalVars.SelectedConceptCardData.Set(card);
        SetSelectedConceptCard(card);
        Fire(PIN_OPEN_DETAIL);
    }
}

/// <summary>Asks which cards the ticket in the chosen mail can be turned into.</summary>
[NodeType("System/ReqConceptCardSelectList", DefaultNodeColor)]
public class FlowNode_ReqConceptCardSelectList : FlowNode_TicketChoices<Json_ItemSelectResponse>
{
    public GetConceptCardListWindow Window;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectConceptCardItem, ReqMailSelect.Kind.conceptcard);

    protected override void Take(Json_ItemSelectResponse answer) =>
        Window.Setup(answer.select.Select(static offer => ConceptCardData.CreateConceptCardDataForDisplay(offer.iname)));
}

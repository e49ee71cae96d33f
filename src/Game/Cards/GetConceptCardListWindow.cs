/*
 * Lists cards as icons and remembers which one the player tapped. Setup fills the list, and a tap
 * stores the card for the detail view, keeps its ID and fires the pin that opens the detail. The
 * ID is static, so other code can read it without this window.
 */
namespace VIDA;

/// <summary>The cards that a ticket can be turned into, and the one that the player chose.</summary>
[Pin(PIN_DETAIL_CLOSED, "想札詳細　閉じ", PinTypes.Input)]
[Pin(PIN_OPEN_DETAIL, "想札詳細　開く", PinTypes.Output)]
public class GetConceptCardListWindow : Screen
{
    public const int PIN_DETAIL_CLOSED = 1, PIN_OPEN_DETAIL = 100;

    /// <summary>
    /// Outlives the window, so a choice stays until it is replaced or cleared.
    /// </summary>
    private static string s_SelectedConceptCardID = "";

    public ConceptCardIcon m_ListItemTemplate;

    public static string GetSelectedConceptCard() => s_SelectedConceptCardID;

    public static void SetSelectedConceptCard(ConceptCardData? card) => s_SelectedConceptCardID = card?.Param?.iname ?? "";

    public static void ClearSelectedConceptCard() => s_SelectedConceptCardID = "";

    /// <summary>
    /// The closing of the detail needs no reaction, and the choice made before it stays.
    /// </summary>
    public override void Activated(int pinID) { }

    public void Setup(IEnumerable<ConceptCardData> cards) => m_ListItemTemplate.Repeat(cards, (icon, card) =>
    {
        icon.Setup(card);
        // An icon without ListItemEvents is still shown, but a tap on it does not reach this
        // window.
        icon.Get<ListItemEvents>()?.OnSelect += OnListItemSelect;
    });

    private void OnListItemSelect(GameObject item)
    {
        if (item.Get<ConceptCardIcon>()?.ConceptCard is not { } card) return;
        // Both stores come before the pin, because the detail opened by it reads the selected
        // card.
        GlobalVars.SelectedConceptCardData.Set(card);
        SetSelectedConceptCard(card);
        Fire(PIN_OPEN_DETAIL);
    }
}

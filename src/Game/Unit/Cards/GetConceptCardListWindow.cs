namespace VIDA;

// The card that the player chose for a ticket.
public partial class GetConceptCardListWindow : Component
{
    private static string s_SelectedConceptCardID = "";

    public static string GetSelectedConceptCard() => s_SelectedConceptCardID;

    public static void SetSelectedConceptCard(ConceptCardData? card) => s_SelectedConceptCardID = card?.Param?.iname ?? "";

    public static void ClearSelectedConceptCard() => s_SelectedConceptCardID = "";
}

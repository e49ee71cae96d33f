namespace VIDA;

/// <summary>Asks which cards the ticket in the chosen mail can be turned into, and how many of each the player holds.</summary>
[NodeType("Mail/ReqMailSelectConceptCard", DefaultNodeColor)]
public class FlowNode_ReqMailSelectConceptCard : FlowNode_TicketChoices<FlowNode_ReqMailSelectConceptCard.Json>
{
    public GetConceptCardListWindow m_GetConceptCardListWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectConceptCardItem, ReqMailSelect.Kind.conceptcard);

    protected override void Take(Json answer)
    {
        if (answer.select is not { Length: > 0 } offers) return;
        foreach (var offer in offers) Player.SetConceptCardNum(offer.iname, offer.has_count);
        m_GetConceptCardListWindow.Setup(offers.Select(static offer => ConceptCardData.CreateConceptCardDataForDisplay(offer.iname)));
    }

    public class Json
    {
        public Json_SelectConceptCard[]? select;
    }

    public class Json_SelectConceptCard
    {
        public long id;
        public string iname;
        public int has_count;
    }
}

namespace VIDA;

/// <summary>Cards that brought a unit wait here to be presented.</summary>
public partial class FlowNode_ConceptCardGetUnit
{
    private static readonly List<ConceptCardData> s_ConceptCards = [];

    public static void AddConceptCardData(ConceptCardData card) => s_ConceptCards.Add(card);
}

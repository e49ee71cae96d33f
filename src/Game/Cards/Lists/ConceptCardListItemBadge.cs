using static VIDA.Showing;

namespace VIDA;

/// <summary>Marks where the bound card is in use.</summary>
public class ConceptCardListItemBadge : UseBadges
{
    protected override bool IsWorn => Card is { } card && PlayerNow.Units?.Exists(unit => unit.IsEquipConceptCard(card.UniqueID)) == true;

    private ConceptCardData? Card => DataSource.FindDataOfClass<ConceptCardData>(GameObject, null);

    protected override long WearerIn(eOverWritePartyType party) => UnitOverWriteUtility.GetEquipedUnitId(Card, party);
}

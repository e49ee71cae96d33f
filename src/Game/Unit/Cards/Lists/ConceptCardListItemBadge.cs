using static VIDA.Showing;

namespace VIDA;

/// <summary>Marks where the bound card is in use, and shows who wears it in the guild war.</summary>
public class ConceptCardListItemBadge : UseBadges
{
    public RawImage? mGvGOwnerIcon;

    private ConceptCardData? Card => DataSource.FindDataOfClass<ConceptCardData>(GameObject, null);

    public override void UpdateValue()
    {
        base.UpdateValue();
        if (PlayerNow.FindUnitDataByUniqueID(UnitOverWriteUtility.GetEquipedUnitId(Card, WarParty)) is { } warrior)
            LoadPicture(mGvGOwnerIcon, AssetPath.UnitIconSmall(warrior.UnitParam, null));
    }

    protected override bool IsUsedIn(eOverWritePartyType party) => Card is { } card
        && (party == eOverWritePartyType.None
            ? PlayerNow.Units?.Exists(unit => unit.IsEquipConceptCard(card.UniqueID)) == true
            : UnitOverWriteUtility.GetEquipedUnitId(card, party) != -1);
}

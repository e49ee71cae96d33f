using static VIDA.Showing;

namespace VIDA;

/// <summary>In the album, the way to a member of the party who keeps no card yet or a weaker one, as long as there is a free one.</summary>
public class CardForMember : Component
{
    public Label Words;

    private UnitData? member;

    public void Refresh()
    {
        var party = PlayerNow.Partys.FirstOrDefault()?.ToUnits().OfType<UnitData>() ?? [];
        member = party.FirstOrDefault(static unit => AutoEquipConceptCard.CanFill(unit, 0)) ?? party.FirstOrDefault(AutoEquipConceptCard.CanImprove);
        Reveal(this, member != null);
        if (member != null) Put(Words, LocalizedText.Get("sys.CARD_FOR_MEMBER", member.UnitParam.name));
    }

    public void Open() => ConceptCardUtility.OpenEquipWindow(member!, 0, () =>
    {
        if (this && !IsLeaving) this.InParents<ConceptCardScrollList>()?.Activated(ConceptCardListBase.PIN_REFRESH);
    });
}

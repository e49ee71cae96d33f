namespace VIDA;

/// <summary>A party as it fought: those in front, then the reserve, each with the main card. Nobody moves up into an empty place.</summary>
public class GuildRaidPartyList : Component
{
    public GameObject UnitSlotTemplate;
    public Transform MainMemberHolder, SubMemberHolder;

    public void Setup(List<UnitData?> party)
    {
        var shape = new PartyData(PlayerPartyTypes.GuildRaid);
        UnitSlotTemplate.ClearCopies();
        for (int i = 0; i < shape.MAX_UNIT; i++)
        {
            var unit = party.ElementAtOrDefault(i);
            UnitSlotTemplate.AddCopy(place =>
            {
                DataSource.Bind(place, unit);
                place.InChildren<UnitIcon>(inactive: true)!.GameObject.SetActive(unit is not null);
                place.InChildren<ConceptCardIcon>(inactive: true)!.Setup(unit?.MainConceptCard);
            }, i < shape.MAX_MAINMEMBER ? MainMemberHolder : SubMemberHolder);
        }
    }
}

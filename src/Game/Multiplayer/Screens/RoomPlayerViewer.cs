namespace VIDA;

/// <summary>A closer look at one member of a room: the units with all that they wear, and the guild.</summary>
public class RoomPlayerViewer : Widget
{
    public GameObject[] PartyUnitSlots = [];

    protected override void Start()
    {
        if (GlobalVars.SelectedMultiPlayerData is not { units: { } units } player) return;
        foreach (var (i, slot) in PartyUnitSlots.Index())
        {
            var unit = Array.Find(units, entry => entry.slot == i)?.unit;
            DataSource.Bind(slot, unit);
            slot.SetActive(unit is not null);
            foreach (var worn in slot.AllInChildren<ArtifactSlots>()) worn.Refresh(false);
            foreach (var worn in slot.AllInChildren<ConceptCardSlots>()) worn.Refresh(false);
        }
        DataSource.Bind(GameObject, player);
        DataSource.Bind(GameObject, player.guildId > 0 ? new ViewGuildData { id = player.guildId, name = player.guildName } : null);
        GameParameter.UpdateAll(GameObject);
    }
}

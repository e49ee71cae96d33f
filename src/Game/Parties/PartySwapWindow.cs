namespace VIDA;

/// <summary>
/// Exchanges members of the selected party while the rest of a room waits: a tap chooses a place, the next one who stands there.
/// The party changes at once; the graph around it sends it, or takes the changes back.
/// </summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
public class PartySwapWindow : Screen
{
    public const int PIN_IN_REFRESH = 0;

    public PartyUnitSlot[] Slots = [];
    public ScrollView UnitList;
    public UnitMethods UnitTemplate;

    private static PartyData Party => Player.FindPartyOfType((PlayerPartyTypes)GlobalVars.SelectedPartyIndex.Get());

    /// <summary>Stands in one of the places that count here.</summary>
    public bool Goes(UnitData unit) => Array.Exists(Slots, slot => slot.GameObject.Active && Party.GetUnitUniqueID(slot.Index) == unit.UniqueID);

    /// <summary>An empty place is the next to be filled.</summary>
    public override void Activated(int pinID)
    {
        var party = Party;
        var units = party.ToUnits();
        DataSource.Bind(GameObject, party);
        foreach (var slot in Slots) DataSource.Bind(slot.GameObject, units.ElementAtOrDefault(slot.Index));
        if (Array.Find(Slots, slot => slot.GameObject.Active && units.ElementAtOrDefault(slot.Index) is null) is { } free) free.Select();
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start()
    {
        var quest = Hub.FindQuest(GlobalVars.SelectedQuestID);
        foreach (var slot in Slots) slot.GameObject.SetActive(slot.Index < (quest?.unitNum ?? Slots.Length));
        Slots[0].Select();
        var able = Player.GetSortedUnits(GameUtility.UnitSortModes.Total).FindAll(unit => quest is null || (quest.IsUnitAllowed(unit) && quest.IsEntryQuestCondition(unit)));
        RowsInView.Show(UnitList, UnitTemplate, able, static (_, _) => { });
    }
}

/// <summary>Marks a unit that goes.</summary>
public class PartyMemberMark : Component, IGameParameter
{
    public GameObject Mark;

    public void UpdateValue() => Mark.SetActive(DataSource.FindDataOfClass<UnitData>(GameObject, null) is { } unit && this.InParents<PartySwapWindow>()!.Goes(unit));
}

/*
 * Shows a unit in each of the places, where the index is at once the position in both arrays and
 * the value of EElement. The overloads of Refresh lead from ids to units to a single place, which
 * gets its unit, its party type and its card. The player's own units are shown as copies in the
 * outfit of the place, so the originals keep theirs. A click on a card opens the equip window and
 * afterwards refreshes that one place.
 */
namespace VIDA;

/// <summary>The seven places of lent units. Each shows its unit with what it wears in that place.</summary>
public partial class SupportElementList : Component
{
    public GameObject?[] m_SupportUnits = [];

    /// <summary>Where the player lends units: the card of each, by the same places.</summary>
    public GenericSlot?[] mConceptCards = [];

    private static PlayerData Player => GameManager.Instance.Player;

    public void Clear() => Refresh(new UnitData?[SupportData.Slots]);

    public void Refresh(long[] ids) => Refresh(Array.ConvertAll(ids, static id => Player.FindUnitDataByUniqueID(id)));

    public void Refresh(UnitData?[] units)
    {
        // Too few units leave all places as they were, rather than filling some of them. Units
        // beyond the last place are ignored.
        if (units.Length < m_SupportUnits.Length)
        {
            DebugUtility.LogError("unitsの数が足りません。");
            return;
        }
        for (int i = 0; i < m_SupportUnits.Length; i++) Refresh(i, units[i]);
        GameParameter.UpdateAll(GameObject);
    }

    public void Refresh(int element, UnitData? unit)
    {
        // A list with fewer than seven places is refused for any element, since each element needs
        // its own position.
        if (m_SupportUnits.Length < SupportData.Slots || element >= m_SupportUnits.Length)
        {
            DebugUtility.LogError("m_SupportUnitsの数が足りません。Inspectorからの設定を確認してください。");
            return;
        }
        if (m_SupportUnits[element].OrNull() is not { } place) return;
        var type = UnitOverWriteUtility.Element2OverWritePartyType((EElement)element);
        var shown = unit is null ? null : Dressed(unit, type);
        DataSource.Bind(place, shown, is_clear: true);
        DataSource.Bind(place, type);
        if (place.Get<SerializeValueBehaviour>()?.list is { } values)
        {
            values.SetInteractable("btn", shown is not null);
            values.SetActive(1, shown is not null);
        }
        ShowCard(element, shown, type);
        GameParameter.UpdateAll(place);
    }

    public void OnCardSlotClick(GenericSlot slot, bool interactable)
    {
        // A slot that isn't in the array, or one without a unit, opens nothing.
        int element = Array.IndexOf(mConceptCards, slot);
        if (element < 0 || DataSource.FindDataOfClass<UnitData>(slot.GameObject, null) is not { } unit) return;
        // The party type tells which outfit is being changed and must be set before the window
        // opens. The callback sets it back first, whether or not this list still exists.
        GlobalVars.OverWritePartyType.Set(UnitOverWriteUtility.Element2OverWritePartyType((EElement)element));
        ConceptCardUtility.OpenEquipWindow(unit, 0, () =>
        {
            GlobalVars.OverWritePartyType.Set(eOverWritePartyType.None);
            // The unit is looked up anew because the bound one may be a dressed copy. Dressed
            // would hand such a copy back as it is, with the old card.
            if (this && !IsLeaving) Refresh(element, Player.FindUnitDataByUniqueID(unit.UniqueID));
        });
    }

    protected override void Awake()
    {
        foreach (var slot in mConceptCards) slot.OrNull()?.SetSlotData(new PartySlotData(PartySlotType.Free, null, PartySlotIndex.Main1));
    }

    // Only who is lent already has an outfit for the place.
    private void ShowCard(int element, UnitData? unit, eOverWritePartyType type)
    {
        // A list without card slots, or with fewer of them than units, simply shows no card for
        // the place.
        if (mConceptCards.ElementAtOrDefault(element).OrNull() is not { } slot) return;
        slot.GameObject.SetActive(unit is not null && UnitOverWriteUtility.GetPartyUnits(type, refresh_derive: false).Exists(lent => lent.UniqueID == unit.UniqueID));
        slot.OnSelect = OnCardSlotClick;
        slot.SetSlotData(unit?.MainConceptCard);
    }

    // Another player's unit may share its id with one of the player's own, whose dress it must not get.
    private static UnitData? Dressed(UnitData unit, eOverWritePartyType type)
    {
        // Compares the object, not the id: a borrowed unit with the same id is a different object
        // and is returned untouched. For the player's own unit the flags and the outfit go onto
        // the copy.
        if (Player.FindUnitDataByUniqueID(unit.UniqueID) != unit) return unit;
        var copy = new UnitData();
        copy.Setup(unit);
        copy.TempFlags |= UnitData.TemporaryFlags.TemporaryUnitData | UnitData.TemporaryFlags.AllowJobChange;
        return UnitOverWriteUtility.Apply(copy, type);
    }
}

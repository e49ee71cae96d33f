/*
 * Shows the cards of units in two settings. ConceptCardSlots draws the slots of one bound unit,
 * and in edit mode a tap opens the equip window, whose closing is reported to the host through
 * OnChanged. ConceptCardSlot draws one place in a party from the slot, unit and card bound above
 * it, and works out whether the leader's card skill covers that card. Both read their data at
 * refresh time, so the binding has to be in place before Refresh or UpdateValue runs.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The cards of the unit that is bound above. Where the host allows it, a tap changes them.</summary>
public class ConceptCardSlots : Component
{
    public const string CONCEPT_CARD_EQUIP_WINDOW_PREFAB_PATH = "UI/ConceptCardSelect";

    /// <summary>
    /// Position in the array is the unit's slot number, and the icons run parallel to it. There
    /// must be an icon for each slot, whereas CanFill may be shorter.
    /// </summary>
    public GenericSlot[] mConceptCardSlots = [];
    public ConceptCardIcon[] mConceptCardIcons = [];

    /// <summary>On each of them, a sign that a free card could go there.</summary>
    public GameObject[] CanFill = [];

    private UnitData? mUnit;
    private ConceptCardEquipWindow? mConceptCardSelector;
    private LoadRequest[]? mOpensNext;

    /// <summary>The host shows the unit anew, and with it these slots.</summary>
    public Action? OnChanged { get; set; }

    public void Refresh(bool editMode)
    {
        // The window's prefab is requested ahead of the first tap, once per component, and not at
        // all where editing is off.
        if (editMode) mOpensNext ??= Popup.Expect(CONCEPT_CARD_EQUIP_WINDOW_PREFAB_PATH);
        // Without a bound unit each slot is drawn locked and empty.
        mUnit = DataSource.FindDataOfClass<UnitData>(GameObject, null);
        foreach (var (i, slot) in mConceptCardSlots.Index())
        {
            bool isOpen = mUnit?.IsUnlockConceptCardSlot(i) == true;
            slot.SetLocked(!isOpen);
            slot.SetSlotData(mUnit?.GetConceptCardByIndex(i));
            slot.OnSelect = OnEquipCardSlot;
            mConceptCardIcons[i].Setup(mUnit?.GetConceptCardByIndex(i));
            Allow(slot.SelectButton, editMode && isOpen);
            // The unit cannot be null in the last test, because isOpen is true only when there is
            // one.
            Reveal(CanFill.ElementAtOrDefault(i), editMode && isOpen && AutoEquipConceptCard.CanFill(mUnit!, i));
        }
    }

    /// <summary>
    /// The equip window is a separate object, so it has to be taken down along with these slots.
    /// </summary>
    protected override void OnDestroy() => GameUtility.DestroyGameObject(mConceptCardSelector);

    private void OnEquipCardSlot(GenericSlot slot, bool interactable)
    {
        if (interactable && mUnit != null)
            mConceptCardSelector = ConceptCardUtility.OpenEquipWindow(mUnit, Array.IndexOf(mConceptCardSlots, slot), OnCloseEquipConceptCardWindow);
    }

    private void OnCloseEquipConceptCardWindow()
    {
        // The window may report back when this component is already destroyed or leaving, and the
        // host must not be asked to redraw then.
        if (this && !IsLeaving) OnChanged?.Invoke();
    }
}

/// <summary>The place for a card below a member of a party. It lights up when the leader's card strengthens the one in it.</summary>
public class ConceptCardSlot : Component, IGameParameter
{
    public GameObject? Disabled, OverlayImage, EnableGroupEffect, SettableIcon;

    public ConceptCardIcon? Icon;

    /// <summary>
    /// Takes precedence over the leader that FindLeader would work out from the global selection.
    /// Setting it redraws nothing until the next UpdateValue.
    /// </summary>
    private UnitData? LeaderUnit;

    public void SetLeaderUnit(UnitData? leader) => LeaderUnit = leader;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<PartySlotData>(GameObject, null) is not { } slot) return;
        var card = DataSource.FindDataOfClass<ConceptCardData>(GameObject, null);
        // A forced place counts as free if the player owns the named unit, since that unit can
        // then wear a card.
        bool isFree = slot.Type == PartySlotType.Free
            || (slot.Type is PartySlotType.Forced or PartySlotType.ForcedHero && PlayerNow.FindUnitDataByUnitID(slot.UnitName) != null);
        // A locked place that is still settable gets the overlay instead of the disabled look.
        bool isOverlaid = slot is { Type: PartySlotType.Locked, IsSettable: true };
        Icon.OrNull()?.Setup(card);
        Reveal(OverlayImage, isOverlaid);
        Reveal(Disabled, !isFree && !isOverlaid);
        // The support place is left out, so the sign for a settable card does not appear there.
        var unit = isFree && slot.Index != PartySlotIndex.Support ? DataSource.FindDataOfClass<UnitData>(GameObject, null) : null;
        Reveal(SettableIcon, unit != null && card == null);
        // The leader is looked up only when there is a card to strengthen. Reading its main card
        // without a null check relies on IsEquipConceptLeaderSkill being true only with one.
        Reveal(EnableGroupEffect, card != null && FindLeader() is { } leader && leader.IsEquipConceptLeaderSkill() &&
            MasterNow.IsContainsConceptCardLeaderSkill(leader.MainConceptCard!.LeaderSkillName, card.Param));
    }

    private UnitData? FindLeader()
    {
        var (id, type) = (GlobalVars.SelectedLSChangeUnitUniqueID.Get(), GlobalVars.OverWritePartyType.Get());
        return LeaderUnit ?? (UnitOverWriteUtility.MayLeadWithCard(id, type) ? UnitOverWriteUtility.Apply(PlayerNow.FindUnitDataByUniqueID(id), type) : null);
    }

    protected override void OnEnable() => UpdateValue();
}

namespace VIDA;

// The cards in the two slots.
public partial class UnitData
{
    public const int ConceptCardSlots = 2;

    internal ConceptCardData?[] mConceptCards = new ConceptCardData?[ConceptCardSlots];
    internal bool mLeaderSkillIsConceptCard;

    public ConceptCardData?[] ConceptCards
    {
        get => mConceptCards;
        set => mConceptCards = value;
    }

    public ConceptCardData? MainConceptCard => GetConceptCardByIndex(0);
    public ConceptCardData? SubConceptCard => GetConceptCardByIndex(1);

    public ConceptCardData? GetConceptCardByIndex(int index) =>
        (uint)index < (uint)mConceptCards.Length ? mConceptCards[index] : null;

    /// <summary>The caller refreshes the unit afterwards, see <see cref="UpdateConceptCardChanged"/>.</summary>
    public void SetConceptCardByIndex(int index, ConceptCardData? conceptCard)
    {
        if ((uint)index >= (uint)mConceptCards.Length) return;
        mConceptCards[index]?.ResetSlotIndex();
        conceptCard?.SetSlotIndex(index);
        mConceptCards[index] = conceptCard;
    }

    /// <summary>What the unit would gain and lose if it wore a card in a slot. One that it wears in the other slot changes places.</summary>
    public BaseStatus TryConceptCard(int index, ConceptCardData card) => Try(copy =>
    {
        foreach (var (slot, placed) in ConceptCardUtility.SetConceptCardData(ConceptCards, index, card).Index()) copy.SetConceptCardByIndex(slot, placed?.Clone());
        copy.UpdateConceptCardChanged();
    });

    public void SetConceptCardMainSlot(ConceptCardData? conceptCard) => SetConceptCardByIndex(0, conceptCard);

    public void DetachConceptCardMainSlot() => SetConceptCardByIndex(0, null);

    public bool IsEquipConceptCard(long iid) => FindIndexOfConceptCard(iid) >= 0;

    public int FindIndexOfConceptCard(long iid)
    {
        // Lists of cards ask this of all units for each card.
        for (int i = 0; iid != 0 && i < mConceptCards.Length; i++)
            if (mConceptCards[i]?.UniqueID == iid) return i;
        return -1;
    }

    public void DetachConceptCard(long iid) => SetConceptCardByIndex(FindIndexOfConceptCard(iid), null);

    /// <summary>The sub slot opens with one of the doors.</summary>
    public bool IsUnlockConceptCardSlot(int slotIndex)
    {
        if (MasterParam.Current is not { } master || (uint)slotIndex >= ConceptCardSlots) return false;
        if (ConceptCardData.IsMainSlot(slotIndex)) return true;
        var door = master.FixParam.ConceptcardSlot2UnlockTobira;
        return door != 0 && GetTobiraData((TobiraParam.Category)door) is { IsMaxLv: true };
    }

    /// <summary>Whether the main card's leader skill takes the place of the unit's own.</summary>
    public bool IsEquipConceptLeaderSkill() => mLeaderSkillIsConceptCard && MainConceptCard?.LeaderSkillIsAvailable() == true;
}

namespace VIDA;

/// <summary>The widgets of a page of the enhancement screen, which fills them. A page has only those of its own tab.</summary>
public class UnitEnhancePanel : Component
{
    public UnitEquipmentSlotEvents[] EquipmentSlots = [];
    public VIDA_Button JobRankUpButton, JobUnlockButton, EquipButton, AllEquipButton, JobRankupAllIn, PolishButton;
    public Label JobRankCapCaution;

    /// <summary>What the next rank teaches, or which materials it lacks.</summary>
    public Label NextRank;
    public ShelfWay ShopHasIt;

    /// <summary>They come with their features.</summary>
    public GameObject Artifacts, Cards;
    public EquipArtifactSlot[] ArtifactSlots = [];
    public EquipConceptCardSlot[] mConceptCardSlots = [];

    public GrowthRow ExpItemTemplate;
    public GameObject NoExpItems;
    public Label ExpItemHint;
    public VIDA_Button UnitLevelupButton;

    public UnitAbilityList AbilityList, AbilitySlots;

    /// <param name="onSelect">Also gets whether the place is open.</param>
    public void SetConceptCardOnSelect(Action<EquipConceptCardSlot, bool> onSelect)
    {
        foreach (var (i, slot) in mConceptCardSlots.Index()) (slot.m_SlotIndex, slot.OnSelect) = (i, (_, isOpen) => onSelect(slot, isOpen));
    }
}

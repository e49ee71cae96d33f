/*
 * Opens the card window for a tapped slot, or a tooltip naming the door that unlocks the slot when
 * it is closed. Queued enhancement goes out before the window opens, and closing the window
 * redraws the growth display.
 */
namespace VIDA;

// The unit's two cards.
public partial class UnitEnhanceV3
{
    /// <summary>The server has changed the unit's cards.</summary>
    public void OnEquipConceptCardSelect()
    {
        if (mCurrentUnit == null || OwnedUnit == null) return;
        mLastSyncTime = Clock.Real;
        SetUnitDirty();
        RebuildUnitData();
        RefreshUnitDetail();
        ReloadPreviewModels();
    }

    private void OnEquipCardSlotSelect(EquipConceptCardSlot slot, bool isOpen)
    {
        if (!isOpen)
        {
            ShowLockEquipCardSlotSelect(slot);
            return;
        }
        CloseTooltipIfOpened();
        ExecQueuedKyokaRequest();
        BeginStatusChangeCheck();
        ConceptCardUtility.OpenEquipWindow(Unit, slot.m_SlotIndex, OnCloseEquipConceptCardWindow);
    }

    private void ShowLockEquipCardSlotSelect(EquipConceptCardSlot slot)
    {
        string door = TobiraParam.GetCategoryName(Hub.MasterParam.FixParam.ConceptcardSlot2UnlockTobira);
        // A tap while a tooltip is up only takes that one away.
        if (!CloseTooltipIfOpened()) ShowTooltip(slot.Transform, LocalizedText.Get("sys.EQUIP_CONCEPT_CARD_SLOT_2_TOOLTIP", door));
    }

    private void OnCloseEquipConceptCardWindow()
    {
        // The window can close after this screen was destroyed or began to leave, and nothing may
        // be redrawn then.
        if (this && !IsLeaving) ShowGrowth();
    }
}

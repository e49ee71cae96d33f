/*
 * Handles taps on the artifact slots of the job on show. A closed slot answers with a tooltip on
 * what opens it, while an open one runs ChooseArtifact once the player's own level lock has been
 * passed. That coroutine lets the pending request finish, waits while the selector exists, sends
 * the choice, and then rebuilds the unit and the screen.
 */
using System.Collections;

namespace VIDA;

// The artifacts of the job on show.
public partial class UnitEnhanceV3
{
    private ArtifactWindow? mArtifactSelector;

    /// <summary>
    /// Counts the slot levels that the unit's awakening has reached, but gives at least 1. With
    /// levels 0, 2 and 4 and an AwakeLv of 3 it gives 2.
    /// </summary>
    public int GetUnlockAritfactSlot() => Math.Max(Hub.MasterParam.FixParam.EquipArtifactSlotUnlock?.Count(level => level <= Unit.AwakeLv) ?? 0, 1);

    private void OnArtifactClick(EquipArtifactSlot widget, int slot, bool isOpen)
    {
        if (mArtifactSelector || mKeepWindowLocked) return;
        if (!isOpen) ShowLockEquipArtifactTooltip(widget, slot);
        else if (!LevelLock.ShowLockMessage(Player.Lv, Player.VipRank, UnlockTargets.Artifact)) Run(ChooseArtifact(slot));
    }

    private void ShowLockEquipArtifactTooltip(EquipArtifactSlot widget, int slot)
    {
        if (CloseTooltipIfOpened()) return;
        ShowTooltip(widget.Transform, Job.IsActivated
            ? LocalizedText.Get("sys.EQUIP_ARTIFACT_SLOT_TOOLTIP", Hub.MasterParam.FixParam.EquipArtifactSlotUnlock![slot])
            : LocalizedText.Get("sys.TOOLTIP_ARIFACT_UNLOCK"));
    }

    /// <summary>Another window has changed what the unit wears.</summary>
    private void ShowArtifactSetResult()
    {
        BeginStatusChangeCheck();
        ShowGrowth();
        ReloadPreviewModels();
    }

    /// <summary>The window may also change artifacts by itself, so the unit is shown anew whatever was chosen.</summary>
    private IEnumerator ChooseArtifact(int slot)
    {
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        // A copy, because the last step compares it with the job's artifacts after the unit was
        // rebuilt.
        long[] before = [.. Job.Artifacts];
        long[]? chosen = null;
        mArtifactSelector = ArtifactSlots.OpenSelector(Unit, slot, ids => chosen = ids);
        while (mArtifactSelector) yield return null;
        // Closing the selector without a choice leaves this null, and then no request goes out.
        if (chosen != null) yield return Ask(answer => new ReqArtifactSet(mCurrentUnitID, Job.UniqueID, chosen, answer));
        Player.UpdateArtifactOwner();
        SetUnitDirty();
        ShowGrowth();
        if (!before.SequenceEqual(Job.Artifacts)) ReloadPreviewModels();
    }
}

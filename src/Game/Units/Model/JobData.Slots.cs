/*
 * Changes and checks what fills a job's ability, artifact and skin slots. Slots hold unique ids,
 * with 0 for empty, and SetEquipArtifact keeps the array of artifact objects in step with the
 * array of ids. Abilities and artifacts are compared with the type table of their slot, and a
 * mismatch is logged and refused. The skin is chosen by name, and its object is built when it is
 * asked for.
 */
namespace VIDA;

// What is set into the slots of abilities, artifacts and skin.
public partial class JobData
{
    /// <summary>The one that its first slot holds from the beginning, whether or not other jobs may borrow that.</summary>
    public bool IsOwnAbility(AbilityParam ability) => ability.is_fixed || ability.iname == Param.fixed_ability;

    public void SetAbilitySlot(int slot, AbilityData? ability)
    {
        DebugUtility.Assert((uint)slot < (uint)mAbilitySlots.Length, "EquipAbility Out of Length");
        if (ability?.Param is { } param)
        {
            if (param.slot != ABILITY_SLOT_TYPES[slot])
            {
                DebugUtility.LogError("指定スロットに対応するアビリティではない");
                return;
            }
            // Slots 0 and 1 both take the Action type, so the type test above would let a fixed
            // action ability into slot 1.
            if (slot != 0 && param.is_fixed)
            {
                DebugUtility.LogError("指定スロットには固定アビリティは装備不可能");
                return;
            }
        }
        mAbilitySlots[slot] = ability?.UniqueID ?? 0;
    }

    public bool SetEquipArtifact(int slot, ArtifactData? artifact, bool is_force = false)
    {
        DebugUtility.Assert((uint)slot < (uint)mArtifacts.Length, "SetArtifact Out of Length");
        // Null empties the slot without any check, and is_force skips the check for a given
        // artifact.
        if (artifact != null && !is_force && !CheckEquipArtifact(slot, artifact)) return false;
        mArtifacts[slot] = artifact?.UniqueID ?? 0;
        mArtifactDatas[slot] = artifact;
        return true;
    }

    /// <summary>An accessory fits any slot, everything else only its own.</summary>
    public bool CheckEquipArtifact(int slot, ArtifactData? artifact)
    {
        if (artifact == null || (uint)slot >= (uint)ARTIFACT_SLOT_TYPES.Length || mOwner == null) return false;
        // The artifact's own check needs the job's index, so a job that is not in its owner's list
        // can wear nothing.
        var index = Array.IndexOf(mOwner.Jobs ?? [], this);
        if (index < 0 || !artifact.CheckEnableEquip(mOwner, index)) return false;
        var type = artifact.ArtifactParam!.type;
        if (type == ArtifactTypes.Accessory || type == ARTIFACT_SLOT_TYPES[slot]) return true;
        DebugUtility.LogError("ArtifactSlot mismatch");
        return false;
    }

    /// <summary>
    /// Gives -1 for a type that has no slot.
    /// </summary>
    public static int GetArtifactSlotIndex(ArtifactTypes type) => Array.IndexOf(ARTIFACT_SLOT_TYPES, type);

    /// <summary>
    /// Empty slots are left out, and artifacts of equal type keep their slot order.
    /// </summary>
    public List<ArtifactData> GetSortArifactData() =>
        [.. mArtifactDatas.OfType<ArtifactData>().OrderBy(artifact => artifact.ArtifactParam!.type)];

    public ArtifactData? GetSelectedSkinData()
    {
        // The kept object serves only while its name matches; after SelectedSkin changes, the next
        // call builds a new one.
        if (SelectSkinData?.ArtifactParam?.iname == SelectedSkin) return SelectSkinData;
        if (Master.Artifacts?.Exists(artifact => artifact.iname == SelectedSkin) != true) return null;
        return SelectSkinData = SkinOf(SelectedSkin!);
    }
}

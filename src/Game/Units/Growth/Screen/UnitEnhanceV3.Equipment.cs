/*
 * Shows the job's equipment, artifact and card slots, and puts equipment on through the server.
 * InitEquipmentPanel wires a page's buttons, and RefreshEquipments works out what state the slots
 * are in. Equipping one piece or all of them ends in PostEquip, which sends the request, waits for
 * the equipment window to close, and compares the slots with a copy from before. Slots that were
 * filled get an effect, and PostJobMaster runs last.
 */
using System.Collections;
using static VIDA.Network;
using SlotState = VIDA.UnitEquipmentSlotEvents.SlotStateTypes;

namespace VIDA;

// The six pieces that a job's rank asks for.
public partial class UnitEnhanceV3
{
    public string Prefab_EquipOnly = "";
    public GameObject? EquipSlotEffect;

    public UnitEquipmentWindow? EquipmentWindow { get; private set; }

    /// <summary>
    /// Name of the job set that the equip requests ask for, or empty if the job on show has none.
    /// </summary>
    private string JobSet => Unit.GetJobSetParam(Unit.JobIndex)?.iname ?? "";

    /// <summary>Whether a unit is awake enough for an artifact in a slot.</summary>
    public static bool CheckEquipArtifactSlot(int slot, UnitData unit) =>
        Hub.MasterParam.FixParam.EquipArtifactSlotUnlock is { } levels && slot < levels.Length && unit.AwakeLv >= levels[slot];

    public void OpenEquipmentSlot(int slotIndex)
    {
        // A negative index stands for no slot and is ignored, so the selected slot stays as it
        // was.
        if (slotIndex < 0) return;
        GlobalVars.SelectedEquipmentSlot.Set(slotIndex);
        if ((EquipmentWindow = Popup.Open<UnitEquipmentWindow>(UnitManagementWindow.PATH_UNIT_EQUIPMENT_WINDOW, this)) is not { } window) return;
        (window.OnEquip, window.OnCommonEquip) = (OnEquipNoCommon, OnEquipCommon);
        window.OnReload = RefreshUnitDetail;
        window.Refresh(Unit, slotIndex);
    }

    private void InitEquipmentPanel(UnitEnhancePanel page)
    {
        // The loop variable is new in each round, so a handler keeps the index of its own slot.
        foreach (var (i, slot) in page.EquipmentSlots.Index()) slot.OnSelect = _ => OpenEquipmentSlot(i);
        foreach (var (i, slot) in page.ArtifactSlots.Index()) slot.OnSelect = (_, isOpen) => OnArtifactClick(slot, i, isOpen);
        Popup.Bind(page.JobRankUpButton, () => OnJobRankUpClick(false));
        Popup.Bind(page.JobUnlockButton, () => OnJobRankUpClick(false));
        Popup.Bind(page.JobRankupAllIn, () => OnJobRankUpClick(true));
        Popup.Bind(page.EquipButton, OnJobEquipClick);
        Popup.Bind(page.PolishButton, OnPolishClick);
        page.SetConceptCardOnSelect(OnEquipCardSlotSelect);
        // One button with two uses. It ranks the job up when everything can be equipped, and
        // otherwise offers to put on what there is.
        Popup.Bind(page.AllEquipButton, () =>
        {
            if (CanEquipAll()) OnJobRankUpClick(false);
            else OnJobEquipClick();
        });
    }

    private void RefreshEquipments(UnitEnhancePanel page)
    {
        // A job that is still to be learnt may ask for the same piece twice, and one in the bag fills only one slot.
        var promised = new List<ItemParam>();
        // The order of the slots matters: an earlier slot takes its item from the bag first, and a
        // later one sees what is left.
        foreach (var (slot, equip) in page.EquipmentSlots.Zip(Job.Equips))
        {
            slot.GameObject.SetActive(equip.IsValid());
            if (equip.IsValid()) slot.Show(equip, StateOf(equip, promised));
        }
        RefreshArtifactSlots(page);
        UpdateJobRankUpButtonState(page);
    }

    /// <summary>
    /// Tries the cheapest way first: worn already, in the bag, craftable from ordinary parts, then
    /// with common equipment. The first that works decides the state, and a unit below the item's
    /// level gets the variant that asks for more levels.
    /// </summary>
    private SlotState StateOf(EquipData equip, List<ItemParam> promised)
    {
        if (equip.IsEquiped()) return SlotState.Equipped;
        var item = equip.ItemParam!;
        bool isTooYoung = Unit.Lv < item.equipLv;
        if (Promise(item)) return isTooYoung ? SlotState.NeedMoreLevel : SlotState.HasEquipment;
        var needs = new NeedEquipItemList();
        if (Player.CheckEnableCreateItem(item, true, 1, needs)) return isTooYoung ? SlotState.EnableCraftNeedMoreLevel : SlotState.EnableCraft;
        // Only a common item of a job at rank 0 can be replaced whole by its common counterpart.
        // For other items this is null, and the parts decide.
        var soul = Job.Rank == 0 && item.IsCommon ? Hub.MasterParam.GetCommonEquip(item, true) : null;
        if (soul is null || !Promise(soul))
        {
            // Reached when no whole replacement is to be had. Common parts can still help, but if
            // a counterpart exists the item must also have a recipe. If the parts do not suffice
            // either, the slot is shown empty.
            bool areParts = soul is null || item.Recipe is not null;
            if (!areParts || !needs.IsEnoughCommon()) return SlotState.Empty;
        }
        return isTooYoung ? SlotState.EnableCommonSoulNeedMoreLevel : Job.Rank == 0 ? SlotState.EnableCommonSoul : SlotState.EnableCommon;

        bool Promise(ItemParam wanted)
        {
            // Sets one item aside for this slot. With one in the bag, the first slot finds 0
            // promised and gets it, while the second finds 1 promised and is refused.
            if (Player.GetItemAmount(wanted.iname) <= promised.Count(other => other == wanted)) return false;
            promised.Add(wanted);
            return true;
        }
    }

    private void RefreshArtifactSlots(UnitEnhancePanel page)
    {
        page.Artifacts.SetActive(Player.CheckUnlock(UnlockTargets.Artifact));
        page.Cards.SetActive(Player.CheckUnlock(UnlockTargets.ConceptCard));
        var artifacts = UnitData.GetSortedArtifactDatas(Job.ArtifactDatas);
        foreach (var (i, slot) in page.ArtifactSlots.Index()) RefreshArtifactSlot(slot, artifacts, i);
        foreach (var slot in page.mConceptCardSlots) slot.Show(Unit);
    }

    /// <summary>
    /// A job that is not yet activated shows its artifact slots empty and closed, whatever the
    /// unit's awakening.
    /// </summary>
    private void RefreshArtifactSlot(EquipArtifactSlot slot, IEnumerable<ArtifactData?> sorted, int index) =>
        slot.Show(Job.IsActivated ? sorted.ElementAtOrDefault(index)?.ArtifactParam : null, Job.IsActivated && CheckEquipArtifactSlot(index, Unit));

    private void OnEquipNoCommon() => OnEquip(false);
    private void OnEquipCommon() => OnEquip(true);

    private void OnEquip(bool isCommon) =>
        Run(PostEquip(answer => new ReqJobEquipV2(mCurrentUnitID, JobSet, GlobalVars.SelectedEquipmentSlot, isCommon, answer)));

    private void OnJobEquipClick() => Popup.Open<UnitJobEquipConfirm>(Prefab_EquipOnly, this)?.Init(Unit, OnEquipOnlyAllAccept);

    private void OnEquipOnlyAllAccept()
    {
        bool[] slots = Job.CheckJobEquip(Unit);
        Run(PostEquip(answer => new ReqJobEquipAll(mCurrentUnitID, JobSet, slots, answer)));
    }

    private IEnumerator PostEquip(Func<ResponseCallback, WebAPI> request)
    {
        // Recorded before the request, as the job's equipment will have changed by the time the
        // two are compared.
        bool[] wasWorn = [.. Job.Equips.Select(static equip => equip.IsEquiped())];
        yield return Ask(request, EErrCode.NoEquipItem, EErrCode.Equipped);
        while (EquipmentWindow) yield return null;
        ShowGrowth();
        // Takes the slots that were empty and are worn now. If slots 0 and 2 were filled this
        // gives 0 and 2. After a request that changed nothing it is empty, and the celebration is
        // skipped.
        int[] filled = [.. Enumerable.Range(0, wasWorn.Length).Where(slot => !wasWorn[slot] && Job.Equips[slot].IsEquiped())];
        if (filled.Length == 0) yield break;
        Player.OnSoubiSet(Unit.UnitID!, filled.Length);
        foreach (int slot in filled) SpawnEquipEffect(slot);
        MySound.Instance.PlaySEOneShot("SE_0014");
        PlayReaction();
        yield return WaitFor.Seconds(0.5f);
        yield return PostJobMaster();
    }

    private void SpawnEquipEffect(int slot)
    {
        // The equipment page may not exist at this moment, and then the effect is left out.
        if (Page<UnitEnhancePanel>(eTabButtons.Equipments) is { } page) SpawnEffect(EquipSlotEffect, page.EquipmentSlots[slot].Tile.Ground!.Transform);
    }

    private void OnPolishClick() => Popup.Open<EnhanceEquipDetailWindow>(EnhanceEquipDetailWindow.PATH, this)?.Init(mCurrentUnitID, Unit.JobIndex);
}

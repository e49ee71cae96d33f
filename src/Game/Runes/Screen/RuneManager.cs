namespace VIDA;

/// <summary>Keeps a unit's slots, the list and the two cards beside it in step.</summary>
public partial class RuneManager : Widget
{
    private static RuneManager? mInstance;

    public RuneSlotSelector mRuneSlotSelector;
    public RuneDrawEbaleSetEff mRuneDrawEbaleSetEff;
    public RuneSelectableListWindow mRuneSelectableListWindow;

    /// <summary>By <see cref="RuneEquip"/>: the rune in the chosen slot, and the one picked from the list.</summary>
    public RuneEquipWindow[] mRuneEquipWindow = [];
    public GameObject NothingSelected;
    public VIDA_Button UnequipAllButton;

    private List<BindRuneData> mPlayerRuneList = [];
    private UnitData? mCurrentUnit;

    public enum RuneEquip { UnEquip, Equip, Max }

    public static RuneManager? Instance => mInstance.OrNull();

    public UnitData CurrentUnit => mCurrentUnit!;

    private RuneEquipWindow WornWindow => mRuneEquipWindow[(int)RuneEquip.UnEquip];
    private RuneEquipWindow PickedWindow => mRuneEquipWindow[(int)RuneEquip.Equip];

    public void Initialize(UnitData unit)
    {
        EnhanceSettings.Reset();
        SetupBindRuneList();
        mRuneSelectableListWindow.SetOnSelectCallback(SelectedRuneAsEquip);
        mRuneSelectableListWindow.Initialize(this, mPlayerRuneList);
        ResetUnit(unit);
    }

    public void ResetUnit(UnitData unit)
    {
        mCurrentUnit = unit;
        CloseRuneWindow();
        RefreshUnit(is_play_equip_effect: false);
    }

    /// <summary>Shows what has become of the unit.</summary>
    public void RefreshUnit(bool is_play_equip_effect)
    {
        var unit = Player.FindUnitDataByUniqueID(CurrentUnit.UniqueID);
        if (UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType)) unit = UnitOverWriteUtility.Apply(unit, GlobalVars.OverWritePartyType);
        mCurrentUnit = unit ?? mCurrentUnit;
        mRuneSlotSelector.Refresh(CurrentUnit, FindRune, is_play_equip_effect);
        mRuneDrawEbaleSetEff.SetData(CurrentUnit);
        UnequipAllButton.Interactable = CurrentUnit.EquipRunes.Any(static rune => rune is not null);
        RuneBoxCount.Refresh();
    }

    /// <summary>The player taps one of the unit's places. An empty one leaves the card of the last worn rune open.</summary>
    public void SelectedRuneSlot(int slot)
    {
        CloseRuneEquipWindow();
        if (FindRune(CurrentUnit.EquipRune(slot)) is { } worn) OpenRuneUnEquipWindow(worn);
        mRuneSelectableListWindow.SelectedSlot((byte)slot);
        SelectedFilterSlot((byte)slot);
    }

    public void SelectedFilterSlot(byte slot) => mRuneSlotSelector.SelectedSlot(slot);

    public void CloseRuneWindow()
    {
        CloseRuneEquipWindow();
        CloseRuneUnEquipWindow();
        MarkSelected(null);
        mRuneSelectableListWindow.SelectedSlot(RuneSlotIndex.All);
        SelectedFilterSlot(RuneSlotIndex.All);
    }

    /// <summary>The player picks a rune from the list.</summary>
    public void SelectedRuneAsEquip(BindRuneData rune)
    {
        OpenRuneEquipWindow(rune);
        MarkSelected(rune);
    }

    public void SetDoEquipment(BindRuneData rune) => FlowNode_ReqRuneEquip.SetEquip(rune, CurrentUnit);

    public void SetDoUnEquipment(BindRuneData rune) => FlowNode_ReqRuneEquip.SetUnequip(rune, CurrentUnit);

    public void SetDoUnEquipmentAll() => FlowNode_ReqRuneEquip.SetUnequipAll(CurrentUnit);

    /// <summary>Others are worn now. A rune that was just put on stays on show.</summary>
    public void RefreshRuneEquipFinished()
    {
        var picked = PickedWindow.RuneData;
        CloseRuneEquipWindow();
        CloseRuneUnEquipWindow();
        RefreshUnit(is_play_equip_effect: true);
        if (picked?.Rune is { } rune && CurrentUnit.IsEquipRune(rune.UniqueID))
        {
            OpenRuneUnEquipWindow(picked);
            UnitEnhanceV3.Instance.OrNull()?.PlayRuneEquipmentEffect(CurrentUnit);
        }
        else MarkSelected(null);
        mRuneSelectableListWindow.Refresh(is_equip: true);
    }

    public void RefreshEquipWindow()
    {
        foreach (var window in mRuneEquipWindow) window.Refresh();
    }

    /// <summary>The box may hold others than before. A rune that is still there stays on show.</summary>
    public void RefreshSelectableList()
    {
        var shown = PickedWindow.RuneData ?? WornWindow.RuneData;
        SetupBindRuneList();
        mRuneSelectableListWindow.Initialize(this, mPlayerRuneList);
        CloseRuneWindow();
        RefreshUnit(is_play_equip_effect: false);
        if (FindRune(shown?.Rune) is { } kept) SelectedRuneAsEquip(kept);
    }

    protected override void Awake() => mInstance = this;

    private void SetupBindRuneList() => mPlayerRuneList = [.. Player.Runes.Keys.Select(static id => new BindRuneData(id))];

    private BindRuneData? FindRune(RuneData? rune) => rune is null ? null : mPlayerRuneList.Find(entry => entry.iid == rune.UniqueID);

    private bool IsRuneOwnerIsCurrentUnit(BindRuneData rune) => rune.GetOwner?.UniqueID == mCurrentUnit?.UniqueID;

    /// <summary>A rune that the unit wears is shown as worn; another beside the one in its place.</summary>
    private void OpenRuneEquipWindow(BindRuneData rune)
    {
        byte slot = rune.Rune!.Slot;
        var worn = FindRune(CurrentUnit.EquipRune(slot));
        if (worn is null) CloseRuneUnEquipWindow();
        else OpenRuneUnEquipWindow(worn);
        if (worn != rune) OpenOnlyRuneEquipWindow(rune, RuneEquip.Equip);
        else CloseRuneEquipWindow();
        SelectedFilterSlot(slot);
    }

    private void OpenRuneUnEquipWindow(BindRuneData rune) => OpenOnlyRuneEquipWindow(rune, RuneEquip.UnEquip);

    private void CloseRuneEquipWindow() => CloseOnlyRuneEquipWindow(RuneEquip.Equip);

    private void CloseRuneUnEquipWindow() => CloseOnlyRuneEquipWindow(RuneEquip.UnEquip);

    private void OpenOnlyRuneEquipWindow(BindRuneData rune, RuneEquip side)
    {
        mRuneEquipWindow[(int)side].Setup(this, CurrentUnit, rune);
        ShowWindows();
    }

    private void CloseOnlyRuneEquipWindow(RuneEquip side)
    {
        mRuneEquipWindow[(int)side].CloseSelf();
        ShowWindows();
    }

    private void ShowWindows()
    {
        NothingSelected.SetActive(WornWindow.RuneData is null && PickedWindow.RuneData is null);

        // There is room for the buttons of one.
        WornWindow.Actions.SetActive(PickedWindow.RuneData is null);
    }

    private void MarkSelected(BindRuneData? rune)
    {
        foreach (var entry in mPlayerRuneList) entry.is_selected = entry == rune;
        mRuneSelectableListWindow.Refresh(is_equip: false);
    }
}

/*
 * Holds the current unit, slot and picked rune, and passes them on to the slots, the list and the
 * two cards. Initialize comes first, and ResetUnit then switches between units. Choosing a slot or
 * a row redraws only the cards and marks, while Refresh looks the unit up again and redraws
 * everything. Equip requests and closed windows both end in Refresh. The slots, list and cards
 * share the entries of mPlayerRuneList, so runes can be compared as objects.
 */
namespace VIDA;

/// <summary>Keeps a unit's slots, the list and the two cards beside it in step, and opens the windows that change a rune.</summary>
public class RuneManager : Widget
{
    private static RuneManager? mInstance;

    public RuneSelectableListWindow mRuneSelectableListWindow;
    public RuneSlot[] Slots = [];
    public RuneDrawEbaleSetEff mRuneDrawEbaleSetEff;
    public GrowthRow UnitNamePlate;
    public Label Storage;

    /// <summary>The rune in the chosen slot, and the one picked from the list.</summary>
    public RuneEquipWindow Worn, Picked;

    public GameObject NothingSelected;
    public FlowNode_ReqRuneEquip EquipRequest;

    private List<BindRuneData> mPlayerRuneList = [];
    private UnitData? mCurrentUnit;
    /// <summary>
    /// The slot and the pick are separate: a slot can be chosen with nothing picked, and null means
    /// no choice has been made.
    /// </summary>
    private BindRuneData? mPicked;
    private int? mSlot;

    public static RuneManager? Instance => mInstance.OrNull();

    public void Initialize(UnitData unit)
    {
        // The entries must exist before ResetUnit, because its Refresh looks the worn runes up
        // among them.
        SetupBindRuneList();
        ResetUnit(unit);
    }

    public void ResetUnit(UnitData unit)
    {
        // The inventory screen reads this id to find the next or previous unit.
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        (mCurrentUnit, mPicked, mSlot) = (unit, null, null);
        Refresh();
    }

    /// <summary>Shows what has become of the unit and the runes.</summary>
    public void Refresh() => Refresh(playEquipEffect: false);

    public void Equip(BindRuneData rune)
    {
        var unit = mCurrentUnit!;
        // Only one question is asked, and the one about another owner comes before the one about a
        // full slot.
        string? question = rune.GetOwner is { } owner && owner.UnitID != unit.UnitID ? LocalizedText.Get("sys.RUNE_EQUIP_ANOTHER_UNIT_CONFIRM", owner.UnitParam.name)
            : unit.EquipRune(rune.Rune!.Slot) != null ? LocalizedText.Get("sys.RUNE_EQUIP_CONFIRM")
            : null;
        // Prepared before the question is answered, but sent only on a yes.
        EquipRequest.SetEquip(rune, unit);
        if (question is null) SendEquip();
        else UIUtility.ConfirmBox(question, _ => SendEquip(), null);
    }

    public void Unequip(BindRuneData rune)
    {
        EquipRequest.SetUnequip(rune, mCurrentUnit!);
        SendEquip();
    }

    public void UnequipAll()
    {
        EquipRequest.SetUnequipAll(mCurrentUnit!);
        SendEquip();
    }

    public void OpenOnlyRuneEnhanceWindow(BindRuneData rune) => Open<RuneEnhanceWindow>(RuneEnhanceWindow.PATH, rune);

    public void OpenOnlyRuneEvoWindow(BindRuneData rune) => Open<RuneEvoWindow>(RuneEvoWindow.PATH, rune);

    public void OpenRuneResetStatusWindow(BindRuneData rune) => Open<RuneResetStatusWindow>(RuneResetStatusWindow.PATH, rune);

    public void OpenRuneDisassemblyWindow() => Popup.Open<RuneDisassemblyWindow>(RuneDisassemblyWindow.PATH, this)?.OnClosed = Refresh;

    protected override void Awake()
    {
        mInstance = this;
        // The list knows nothing of the manager; it reports a pick through this callback.
        mRuneSelectableListWindow.OnSelected = SelectedRuneAsEquip;
        foreach (var (i, slot) in Slots.Index()) Popup.Bind(slot.Button, () => SelectedRuneSlot(i));
    }

    private void Open<T>(string path, BindRuneData rune) where T : RuneWindow
    {
        if (Popup.Open<T>(path, this) is not { } window) return;
        // Hooked up before Setup, so that closing is heard from the start.
        window.OnClosed = Refresh;
        window.Setup(rune);
    }

    /// <summary>
    /// One entry for each rune the player has at this moment. Later refreshes reuse them, and a
    /// newly gained rune is listed only after Initialize runs again.
    /// </summary>
    private void SetupBindRuneList() => mRuneSelectableListWindow.Initialize(mPlayerRuneList = [.. Player.Runes.Keys.Select(static id => new BindRuneData(id))]);

    /// <summary>
    /// An empty slot passes null, whose id equals no entry's, so the result is null.
    /// </summary>
    private BindRuneData? FindRune(RuneData? rune) => mPlayerRuneList.Find(entry => entry.iid == rune?.UniqueID);

    /// <summary>
    /// The effect is asked for only here, after the server has accepted the change.
    /// </summary>
    private void SendEquip() => EquipRequest.Send(() => Refresh(playEquipEffect: true));

    /// <summary>
    /// Drops the pick and narrows the list to the slot, so the player sees only runes that fit.
    /// </summary>
    private void SelectedRuneSlot(int slot)
    {
        (mSlot, mPicked) = (slot, null);
        mRuneSelectableListWindow.SelectedSlot((byte)slot);
        RefreshEquipWindow();
    }

    /// <summary>
    /// Moves the chosen slot to the rune's own, so the worn card shows what it would replace. The
    /// list is not narrowed.
    /// </summary>
    private void SelectedRuneAsEquip(BindRuneData rune)
    {
        (mSlot, mPicked) = (rune.Rune!.Slot, rune);
        RefreshEquipWindow();
    }

    private void Refresh(bool playEquipEffect)
    {
        // Looked up by id again, because an answer may have changed the player's units. If nothing
        // is found, the unit already held stays.
        var unit = Player.FindUnitDataByUniqueID(mCurrentUnit!.UniqueID);
        if (UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType)) unit = UnitOverWriteUtility.Apply(unit, GlobalVars.OverWritePartyType);
        mCurrentUnit = unit ?? mCurrentUnit;
        UnitNamePlate.Show(AssetPath.UnitIconSmall(mCurrentUnit.UnitParam, null), mCurrentUnit.UnitParam.name, mCurrentUnit.CurrentJob?.Name);
        foreach (var (i, slot) in Slots.Index()) slot.Initialize(FindRune(mCurrentUnit.EquipRune(i)), playEquipEffect);
        mRuneDrawEbaleSetEff.SetData(mCurrentUnit);
        Storage.Text = Written.Of(Player.CurrentRuneStorageUsed, Player.CurrentRuneStorageSize);
        // Keeps the scroll position, so the player does not lose the place after each change.
        mRuneSelectableListWindow.Rebuild();
        RefreshEquipWindow();
    }

    private void RefreshEquipWindow()
    {
        var worn = mSlot is { } index ? FindRune(mCurrentUnit!.EquipRune(index)) : null;
        // A rune that has lost its data, for instance by disassembly, can no longer be the pick.
        if (mPicked?.Rune is null) mPicked = null;
        // Marks are set before the list's Refresh at the end, so that the rows are redrawn with
        // them.
        foreach (var entry in mPlayerRuneList) entry.is_selected = entry == mPicked;
        foreach (var (i, slot) in Slots.Index()) slot.Selected(i == mSlot);
        // Picking the worn rune itself leaves the second card without one. If the slot wears A,
        // picking A marks the worn card as chosen, while picking B fills both cards and marks only
        // the second.
        var other = mPicked == worn ? null : mPicked;
        Worn.Setup(this, worn, isChosen: other is null);
        Picked.Setup(this, other, isChosen: true);
        NothingSelected.SetActive(worn is null && mPicked is null);
        // Redraws the rows only, as a new selection does not change which runes are listed.
        mRuneSelectableListWindow.Refresh();
    }
}

/// <summary>One of a unit's six places for a rune.</summary>
public class RuneSlot : Component
{
    public VIDA_Button Button;
    public RuneIcon mRuneIcon;
    public GameObject mSelectedGO;
    public GameObject? mEquipEffect;

    public void Initialize(BindRuneData? rune, bool is_play_effect)
    {
        // Has to come before Setup, as it compares with the rune still on the icon. The effect
        // plays only where a different rune has arrived, not in an emptied or unchanged slot.
        if (is_play_effect && rune is not null && rune != mRuneIcon.Rune && mEquipEffect) Objects.Copy(mEquipEffect!, Transform);
        mRuneIcon.GameObject.SetActive(rune is not null);
        mRuneIcon.Setup(rune);
    }

    public void Selected(bool selected) => mSelectedGO.SetActive(selected);
}

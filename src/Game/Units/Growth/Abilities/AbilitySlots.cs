namespace VIDA;

/// <summary>The abilities that the bound unit's job takes into battle. A tap on a slot changes it, in the party that is edited or for good.</summary>
[Pin(PIN_IN_EDIT, "Job Change(True)", PinTypes.Input)]
[Pin(PIN_IN_VIEW, "Job Change(False)", PinTypes.Input)]
public partial class AbilitySlots : Screen
{
    public const int PIN_IN_EDIT = 0, PIN_IN_VIEW = 1;

    public UnitAbilityList unitAbilityList;
    public string PickerPath = "";

    private bool button_enable;

    public Action? OnChanged { get; set; }

    private UnitData? CurrentUnit => DataSource.FindDataOfClass<UnitData>(GameObject, null);

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_EDIT or PIN_IN_VIEW) Refresh(pinID == PIN_IN_EDIT);
    }

    /// <param name="enable">The unit is the player's own, and its slots can be tapped.</param>
    public void Refresh(bool enable)
    {
        button_enable = enable;
        if (CurrentUnit is { } unit) unitAbilityList.DisplaySlots(unit);
    }

    protected override void Start() => unitAbilityList.OnSlotSelect = OnAbilitySlotSelect;

    private void OnAbilitySlotSelect(int slot)
    {
        if (button_enable && CurrentUnit is { } unit)
            Popup.Open<UnitAbilityPicker>(PickerPath, this)?.Refresh(unit, slot, ability => OnSlotAbilitySelect(unit, slot, ability));
    }

    private void OnSlotAbilitySelect(UnitData unit, int slot, AbilityData? ability)
    {
        var job = unit.CurrentJob!;
        long[] slots = [.. job.AbilitySlots];
        if (slots[slot] == (ability?.UniqueID ?? 0)) return;
        slots[slot] = ability?.UniqueID ?? 0;
        OutfitRequest.SetAbilities(unit, job, slots, () =>
        {
            Player.OnChangeAbilitySet(unit.UnitID!);
            if (this) OnChanged?.Invoke();
        });
    }
}

namespace VIDA;

/// <summary>Chooses the ability for one slot of a job.</summary>
[Pin(PIN_OUT_SELECTED, "アビリティが選択された", PinTypes.Output)]
public class UnitAbilityPicker : Popup
{
    public const int PIN_OUT_SELECTED = 100;

    public UnitAbilityList ListBody;
    public Label Title;
    public VIDA_Button ClearButton;
    public GameObject NoAbilityMessage;

    private Action<AbilityData?> mChoose = static _ => { };

    /// <param name="onSelect">
    /// Gets nothing when the slot is to be empty. Without it the unit takes the ability up at once, and the graph tells the server.
    /// </param>
    public void Refresh(UnitData unit, int slot, Action<AbilityData?>? onSelect = null)
    {
        var kind = JobData.ABILITY_SLOT_TYPES[slot];
        Title.Text = UnitAbilityList.NameOf(kind);
        ListBody.OnAbilitySelect = mChoose = Choose;
        ListBody.DisplaySlotType(unit, kind, hideEquipped: true);
        NoAbilityMessage.SetActive(ListBody.IsEmpty);
        ClearButton.Interactable = unit.CurrentJob!.AbilitySlots[slot] != 0;

        void Choose(AbilityData? ability)
        {
            Close();
            if (onSelect != null)
            {
                onSelect(ability);
                return;
            }
            unit.SetEquipAbility(slot, ability?.UniqueID ?? 0);
            Fire(PIN_OUT_SELECTED);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(ClearButton, () => mChoose(null));
    }
}

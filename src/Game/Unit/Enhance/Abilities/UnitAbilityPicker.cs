namespace VIDA;

/// <summary>Chooses the ability for one slot of a job.</summary>
public class UnitAbilityPicker : Popup
{
    public UnitAbilityList ListBody;
    public Label Title;
    public VIDA_Button ClearButton;
    public GameObject NoAbilityMessage;

    /// <param name="onSelect">Gets nothing when the slot is to be empty.</param>
    public void Refresh(UnitData unit, int slot, Action<AbilityData?> onSelect)
    {
        var kind = JobData.ABILITY_SLOT_TYPES[slot];
        Title.Text = UnitAbilityList.NameOf(kind);
        ListBody.OnAbilitySelect = Choose;
        ListBody.DisplaySlotType(unit, kind, hideEquipped: true);
        NoAbilityMessage.SetActive(ListBody.IsEmpty);
        ClearButton.Interactable = unit.CurrentJob!.AbilitySlots[slot] != 0;
        Bind(ClearButton, () => Choose(null));

        void Choose(AbilityData? ability)
        {
            Close();
            onSelect(ability);
        }
    }
}

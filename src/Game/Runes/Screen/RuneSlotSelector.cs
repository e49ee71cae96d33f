namespace VIDA;

/// <summary>A unit's six places for a rune.</summary>
public class RuneSlotSelector : Component
{
    public RuneSlot[] mRuneSlotList = [];

    /// <param name="find">The entry of the manager's list for a rune.</param>
    public void Refresh(UnitData unit, Func<RuneData?, BindRuneData?> find, bool is_play_equip_effect)
    {
        foreach (var (i, slot) in mRuneSlotList.Index())
        {
            var rune = find(unit.EquipRune(i));
            slot.Initialize(rune, is_play_equip_effect && IsChangeEquipState(rune, slot.RuneData));
        }
    }

    public void SelectedSlot(byte slot)
    {
        foreach (var (i, place) in mRuneSlotList.Index()) place.Selected(i == slot);
    }

    private static bool IsChangeEquipState(BindRuneData? current, BindRuneData? previous) => current is not null && current.iid != previous?.iid;
}

/// <summary>One of a unit's six places for a rune.</summary>
public class RuneSlot : Component
{
    public RuneIcon mRuneIcon;
    public GameObject mSelectedGO;
    public GameObject? mEquipEffect;

    public BindRuneData? RuneData { get; private set; }

    public void Initialize(BindRuneData? rune, bool is_play_effect)
    {
        RuneData = rune;
        mRuneIcon.GameObject.SetActive(rune is not null);
        mRuneIcon.Setup(rune);
        if (is_play_effect) PlayEquipEffect();
    }

    public void Selected(bool selected) => mSelectedGO.SetActive(selected);

    private void PlayEquipEffect()
    {
        if (mEquipEffect) Objects.Copy(mEquipEffect!, Transform);
    }
}

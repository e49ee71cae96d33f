namespace VIDA;

/// <summary>Tabs that narrow a list of runes to a slot.</summary>
public class RuneSlotNumberFilter : Component
{
    /// <summary>One for each slot, then one for all.</summary>
    public Toggle[] SlotTabs = [];

    public Action<byte>? OnSelected { get; set; }

    /// <summary>Marks a tab.</summary>
    public void SelectedSlot(byte slot)
    {
        foreach (var (i, tab) in SlotTabs.Index()) GameUtility.SetToggle(tab, i == Math.Min((int)slot, RuneSlotIndex.MaxCount));
    }

    protected override void Awake()
    {
        foreach (var (i, tab) in SlotTabs.Index())
        {
            tab.Changed.Add(isOn =>
            {
                if (isOn) OnSelected?.Invoke(i < RuneSlotIndex.MaxCount ? (byte)i : RuneSlotIndex.All);
            });
        }
    }
}

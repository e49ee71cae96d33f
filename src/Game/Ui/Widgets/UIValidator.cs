namespace VIDA;

/// <summary>Makes a control usable only while nothing that blocks it is going on, and its fields are filled in.</summary>
public partial class UIValidator : Component
{
    private static readonly List<UIValidator> Validators = [];

    public CriticalSections Mask;

    /// <summary>What has to hold some text.</summary>
    public InputField? Input;
    public InputField[] ExtraInput = [];
    public ToggleMasks ToggleMask = ToggleMasks.Interactable;

    /// <summary>What is switched.</summary>
    [Flags]
    public enum ToggleMasks
    {
        Interactable = 1,
        Enable = 2,
        BlockRaycast = 4,
    }

    /// <summary>Told by the busy sections when kinds became busy or idle.</summary>
    public static void UpdateValidators(CriticalSections updateMask, CriticalSections activeMask)
    {
        for (int i = Validators.Count - 1; i >= 0; i--)
            if ((Validators[i].Mask & updateMask) != 0) Validators[i].UpdateInteractable(activeMask);
    }

    /// <summary>Half of a sign beyond the basic ones, or one of the old pictographs of phones.</summary>
    public static bool IsEmoji(char c) =>
        char.IsSurrogate(c) || c is (>= '\uE63E' and <= '\uE6A5') or (>= '\uE6AC' and <= '\uE6AE') or (>= '\uE6B1' and <= '\uE6BA') or (>= '\uE6CE' and <= '\uE757');

    public virtual void UpdateInteractable(CriticalSections activeMask)
    {
        bool usable = (Mask & activeMask) == 0 && IsFilled(Input) && Array.TrueForAll(ExtraInput, IsFilled);
        if (this.Get<Selectable>() is { } control)
        {
            if ((ToggleMask & ToggleMasks.Enable) != 0) control.Enabled = usable;
            if ((ToggleMask & ToggleMasks.Interactable) != 0) control.Interactable = usable;
        }
        if ((ToggleMask & ToggleMasks.BlockRaycast) != 0 && this.Get<CanvasGroup>() is { } group) group.BlocksRaycasts = usable;
    }

    protected override void Start()
    {
        foreach (var field in ExtraInput.Prepend(Input))
            if (field) field!.Changed.Add(text => OnInputFieldChange(text, field));
        UpdateInteractable(CriticalSection.GetActive());
    }

    protected override void OnEnable()
    {
        Validators.Add(this);
        UpdateInteractable(CriticalSection.GetActive());
    }

    protected override void OnDisable() => Validators.Remove(this);

    private static bool IsFilled(InputField? field) => !field || field!.Text.Length > 0;

    private void OnInputFieldChange(string value, InputField field)
    {
        int emoji = value.AsSpan().IndexOfAnyInRange('\uD800', '\uE757') is >= 0 ? value.ToList().FindIndex(IsEmoji) : -1;
        if (emoji >= 0) field.Text = value[..emoji];
        UpdateInteractable(CriticalSection.GetActive());
    }
}

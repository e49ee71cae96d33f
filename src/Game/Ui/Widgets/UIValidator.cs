namespace VIDA;

/// <summary>Makes a control usable only while nothing that blocks it is going on.</summary>
public partial class UIValidator : Component
{
    private static readonly List<UIValidator> Validators = [];

    public CriticalSections Mask;

    /// <summary>Told by the busy sections when kinds became busy or idle.</summary>
    public static void UpdateValidators(CriticalSections updateMask, CriticalSections activeMask)
    {
        for (int i = Validators.Count - 1; i >= 0; i--)
            if ((Validators[i].Mask & updateMask) != 0) Validators[i].UpdateInteractable(activeMask);
    }

    public virtual void UpdateInteractable(CriticalSections activeMask)
    {
    }

    protected override void OnEnable()
    {
        Validators.Add(this);
        UpdateInteractable(CriticalSection.GetActive());
    }

    protected override void OnDisable() => Validators.Remove(this);
}

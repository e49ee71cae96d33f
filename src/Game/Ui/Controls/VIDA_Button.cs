namespace VIDA;

/// <summary>The game's button: it sounds, and rests while the program is busy or a text is being typed.</summary>
public class VIDA_Button : Button
{
    /// <summary>A cue of <see cref="SystemSound"/>; negative for none.</summary>
    public int ClickSound = -1;

    /// <summary>Busy sections during which taps are ignored.</summary>
    public CriticalSections CSMask;

    private Action<VIDA_Button> mOnClick = static _ => { };

    public bool IsCriticalSectionActive => (CriticalSection.GetActive() & CSMask) != 0;

    public void AddListener(Action<VIDA_Button> listener) => mOnClick += listener;

    public void RemoveListener(Action<VIDA_Button> listener) => mOnClick = (mOnClick - listener) ?? (static _ => { });

    public void PlaySound()
    {
        if (Interactable && ClickSound >= 0) SystemSound.Play(ClickSound);
    }

    /// <summary>Shows a changed state without a fade.</summary>
    public virtual void UpdateButtonState() => Redraw(true);

    public override void OnPointerClick(PointerInfo p)
    {
        if (IsBlocked) return;
        PlaySound();

        // The button's own handlers also hear taps while it can't be used: some explain there why not.
        if (IsWorking && p.Button == 0) mOnClick(this);
        base.OnPointerClick(p);
    }

    public override void OnSubmit(UiEvent e)
    {
        if (IsBlocked) return;
        if (IsWorking) mOnClick(this);
        PlaySound();
        base.OnSubmit(e);
    }

    protected bool IsBlocked => IsCriticalSectionActive || VIDA_InputField.NowInput;

    private bool IsWorking => Enabled && GameObject.ActiveInHierarchy;
}

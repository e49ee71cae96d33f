namespace VIDA;

/// <summary>A toggle whose look is a motion with a flag for on and, if wanted, one for off duty.</summary>
public class AnimatedToggle : Toggle
{
    public string BoolName = "on";
    public string DisabledBool = "";

    /// <summary>A cue of <see cref="SystemSound"/>; negative for none.</summary>
    public int ClickSound = -1;

    /// <summary>Clicks count for nothing while the game is in one of these.</summary>
    public CriticalSections CSMask;

    [NonSerialized] public Action<AnimatedToggle>? OnClick;

    public bool IsCriticalSectionActive => (CriticalSection.GetActive() & CSMask) != 0;

    public override void OnPointerClick(PointerInfo p)
    {
        if (IsCriticalSectionActive) return;
        base.OnPointerClick(p);
        OnClick?.Invoke(this);
        PlaySound();
    }

    public void PlaySound()
    {
        if (Interactable && ClickSound >= 0) SystemSound.Play(ClickSound);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowMotion();
    }

    protected override void Update() => ShowMotion();

    protected override void ShowState(ControlState state, bool instant)
    {
    }

    private void ShowMotion()
    {
        if (this.Get<Animator>() is not { } animator) return;
        animator.SetBool(BoolName, IsOn);
        if (DisabledBool.Length > 0) animator.SetBool(DisabledBool, !Interactable);
    }
}

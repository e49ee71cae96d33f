namespace VIDA;

/// <summary>A toggle that shows one object while it is on and another while it is off.</summary>
public class VIDA_ToggleButtonObject : Toggle
{
    /// <summary>A cue of <see cref="SystemSound"/>, or −1 for none.</summary>
    public int ClickSound = -1;
    public CriticalSections CSMask;
    public GameObject? m_EnableIfON, m_EnableIfOFF;

    /// <summary>Sets it without telling its listeners or its group.</summary>
    public void SetValueSilent(bool isOn)
    {
        GameUtility.SetToggle(this, isOn, true);
        ShowObjects(isOn);
    }

    /// <summary>Switches it on without telling its listeners; its group switches the others off.</summary>
    public void SetIsOnSilent()
    {
        GameUtility.SetToggle(this, true, false);
        ShowObjects(true);
    }

    public virtual void UpdateButtonState() => Redraw(true);

    public override void OnPointerClick(PointerInfo p)
    {
        if (IsBlocked) return;
        PlaySound();
        base.OnPointerClick(p);
    }

    public override void OnSubmit(UiEvent e)
    {
        if (IsBlocked) return;
        PlaySound();
        base.OnSubmit(e);
    }

    protected override void Awake()
    {
        base.Awake();
        Changed.Add(ShowObjects);
    }

    private bool IsBlocked => (CriticalSection.GetActive() & CSMask) != 0 || VIDA_InputField.IsFocus;

    private void PlaySound()
    {
        if (IsInteractable() && ClickSound >= 0) SystemSound.Play(ClickSound);
    }

    private void ShowObjects(bool isOn)
    {
        m_EnableIfON.OrNull()?.SetActive(isOn);
        m_EnableIfOFF.OrNull()?.SetActive(!isOn);
    }
}

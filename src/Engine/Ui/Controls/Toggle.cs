namespace Engine;

/// <summary>A control that is on or off.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    /// <summary>Called with the new value. May be replaced, to set a value unheard.</summary>
    public BoundEvent<bool> Changed = new();

    [Stored] private bool isOn;
    [Stored] private ToggleGroup? group;
    [Stored] private Graphic? mark;

    /// <summary>Of a group, one toggle at most is on.</summary>
    public ToggleGroup? Group
    {
        get => group.OrNull();
        set
        {
            if (group == value) return;
            group.OrNull()?.Leave(this);
            group = value;
            if (Running) value?.Join(this); // joining switches nobody: code leaves a group and returns to set a value unheard
        }
    }

    /// <summary>Its object shows while the toggle is on.</summary>
    public Graphic? Mark
    {
        get => mark.OrNull();
        set
        {
            mark = value;
            ShowMark();
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            if (!value && Running && Group is { AllowNone: false } only && only.IsLast(this)) return;
            isOn = value;
            if (value && Running) Group?.TurnedOn(this);
            ShowMark();
            Changed.Invoke(value);
        }
    }

    public virtual void OnPointerClick(PointerInfo p)
    {
        if (p.Button == 0) Flip();
    }

    public virtual void OnSubmit(UiEvent e) => Flip();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Group?.Join(this);
        ShowMark();
    }

    protected internal override void OnDisable()
    {
        Group?.Leave(this);
        base.OnDisable();
    }

    private void Flip()
    {
        if (Running && IsInteractable()) IsOn = !isOn;
    }

    private void ShowMark() => Mark?.GameObject.SetActive(isOn);
}

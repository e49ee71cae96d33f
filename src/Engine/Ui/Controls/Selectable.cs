namespace Engine;

/// <summary>A control that can be pressed, selected and switched off, and shows it.</summary>
public class Selectable : UiBehaviour, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    [Stored] private bool interactable = true;
    [Stored] private ControlLook look = ControlLook.Tint;
    [Stored] private ControlColors colors = new();
    [Stored] private ControlSprites sprites;
    [Stored] private Graphic? targetGraphic;

    private bool inside, down, selected;

    /// <summary>The control's own switch. Groups above it count too: see <see cref="IsInteractable"/>.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            if (!value && EventSystem.Current is { } system && system.Selected == GameObject) system.Select(null);
            Redraw(false);
        }
    }

    public ControlLook Look
    {
        get => look;
        set
        {
            look = value;
            Redraw(true);
        }
    }

    /// <summary>A value: to change one colour, write the whole back.</summary>
    public ControlColors Colors
    {
        get => colors;
        set
        {
            colors = value;
            Redraw(true);
        }
    }

    public ControlSprites Sprites
    {
        get => sprites;
        set
        {
            sprites = value;
            Redraw(true);
        }
    }

    /// <summary>What shows the state; the graphic beside this control unless another is set.</summary>
    public Graphic? TargetGraphic
    {
        get => targetGraphic.OrNull() ?? this.Get<Graphic>();
        set
        {
            targetGraphic = value;
            Redraw(true);
        }
    }

    public ControlState State =>
        !IsInteractable() ? ControlState.Disabled
        : down && inside ? ControlState.Pressed
        : selected ? ControlState.Selected
        : inside ? ControlState.Highlighted
        : ControlState.Normal;

    /// <summary>Whether it can be used: neither itself nor a group above it is switched off.</summary>
    public virtual bool IsInteractable() => interactable && CanvasGroup.AllowsUse(Transform);

    public virtual void OnPointerEnter(PointerInfo p)
    {
        inside = true;
        Redraw(false);
    }

    public virtual void OnPointerExit(PointerInfo p)
    {
        inside = false;
        Redraw(false);
    }

    public virtual void OnPointerDown(PointerInfo p)
    {
        if (p.Button != 0) return;
        down = true;
        Redraw(false);
    }

    public virtual void OnPointerUp(PointerInfo p)
    {
        if (p.Button != 0) return;
        down = false;
        Redraw(false);
    }

    public virtual void OnSelect(UiEvent e)
    {
        selected = true;
        Redraw(false);
    }

    public virtual void OnDeselect(UiEvent e)
    {
        selected = false;
        Redraw(false);
    }

    protected internal override void OnEnable()
    {
        selected = EventSystem.Current.OrNull()?.Selected == GameObject && GameObject.Runs;
        Redraw(true);
    }

    protected internal override void OnDisable()
    {
        inside = down = selected = false;
        ShowState(ControlState.Normal, true);
    }

    /// <summary>Makes a state visible. The state may differ from <see cref="State"/> in derived controls.</summary>
    protected virtual void ShowState(ControlState state, bool instant)
    {
        switch (look)
        {
            case ControlLook.Tint when TargetGraphic is { } graphic:
                graphic.FadeTint(colors.Of(state), instant ? 0 : colors.FadeTime, unscaled: true);
                break;
            case ControlLook.Sprite when TargetGraphic is Image image:
                image.Sprite = sprites.Of(state) ?? image.Sprite;
                break;
        }
    }

    /// <summary>A group was locked or opened: controls below it look different.</summary>
    internal static void GroupChanged(Transform group)
    {
        foreach (var control in group.AllInChildren<Selectable>()) control.Redraw(false);
    }

    /// <summary>Shows the present state again.</summary>
    protected void Redraw(bool instant)
    {
        if (Running) ShowState(State, instant);
    }
}

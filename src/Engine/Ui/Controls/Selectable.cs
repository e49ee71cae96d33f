namespace Engine;

/// <summary>A control that can be pressed, selected and switched off, and shows it.</summary>
public class Selectable : UiBehaviour, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    [Stored] private bool interactable = true;
    [Stored] private ControlLook look = ControlLook.Tint;
    [Stored] private ControlColors colors = new();
    [Stored] private ControlSprites sprites;
    [Stored] private Graphic? targetGraphic;
    [Stored] private RectTransform? face;
    [Stored] private float sink;
    [Stored] private Color faceOff = Color.White;
    [Stored] private float glow;

    private const float SinkTime = 0.06f, RiseTime = 0.12f;

    /// <summary>How much is left of a picture on a control that is switched off. Its colours would only get muddy from a tint.</summary>
    private const float PictureOff = 0.45f;

    private bool inside, down, selected, hovered, faceIsOff;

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

    /// <summary>Holds what lies on the control's surface and moves with it.</summary>
    public RectTransform? Face
    {
        get => face.OrNull();
        set => face = value;
    }

    /// <summary>How far the surface sinks when it is pressed.</summary>
    public float Sink
    {
        get => sink;
        set => sink = value;
    }

    /// <summary>Tint of what lies on the surface while the control is switched off.</summary>
    public Color FaceOff
    {
        get => faceOff;
        set => faceOff = value;
    }

    /// <summary>How much of its own picture shines over a control that <see cref="ControlLook.Light"/> lights.</summary>
    public float Glow
    {
        get => glow;
        set => glow = value;
    }

    /// <summary>How far a control with that look stands above its place. Touches find it where it was, or it would flicker at its edge.</summary>
    internal float Rise { get; private set; }

    /// <summary>The mouse rests on it. Only its look knows: the game hears of no hovering.</summary>
    internal bool Hovered
    {
        get => hovered;
        set
        {
            if (hovered == value) return;
            hovered = value;
            Redraw(false);
        }
    }

    public ControlState State =>
        !IsInteractable() ? ControlState.Disabled
        : down && inside ? ControlState.Pressed
        : inside || hovered ? ControlState.Highlighted
        : selected ? ControlState.Selected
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
        inside = down = selected = hovered = false;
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
                image.StateSprite = sprites.Of(state);
                break;
            case ControlLook.Motion when this.Get<Animator>() is { } animator:
                animator.SetTrigger(state.ToString());
                break;
            case ControlLook.Light:
                Move(this, Rise, HeightOf(state), instant, SetRise);
                break;
        }
        if (Face is not { } face) return;
        Move(face, face.Shift.Y, HeightOf(state), instant, y => face.Shift = new(0, y));
        bool off = state == ControlState.Disabled;
        if (off == faceIsOff) return;
        faceIsOff = off;
        foreach (var graphic in face.AllInChildren<Graphic>(inactive: true)) graphic.Tint = !off ? Color.White : graphic is RawImage ? Color.White with { A = PictureOff } : faceOff;
    }

    private float HeightOf(ControlState state) => state switch { ControlState.Pressed => -sink, ControlState.Highlighted => 1, _ => 0 };

    private void SetRise(float height)
    {
        Rise = height;
        Canvases.Changed(Transform);
    }

    private static void Move(Component what, float from, float to, bool instant, Action<float> set)
    {
        var (seconds, ease) = to < 0 ? (SinkTime, Ease.Out) : (RiseTime, Ease.Pop);
        if (instant || from == to) seconds = 0;
        Passages.Start(what, seconds, unscaled: true, t => set(from + (to - from) * ease.At(t)));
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

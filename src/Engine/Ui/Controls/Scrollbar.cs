namespace Engine;

/// <summary>Shows which part of something longer is in view, and moves it.</summary>
public class Scrollbar : Selectable, IDrag
{
    public BoundEvent<float> Changed = new();

    [Stored] private float value, size = 0.2f;
    [Stored] private Direction direction;
    [Stored] private RectTransform? handle;

    private float grip;

    /// <summary>From 0 at the beginning to 1 at the end.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Place();
            Changed.Invoke(value);
        }
    }

    /// <summary>How much of the whole is in view.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (size == value) return;
            size = value;
            Place();
        }
    }

    public Direction Direction
    {
        get => direction;
        set
        {
            direction = value;
            Place();
        }
    }

    /// <summary>Its parent is the full range.</summary>
    public RectTransform? HandleRect
    {
        get => handle.OrNull();
        set
        {
            handle = value;
            Place();
        }
    }

    public override void OnPointerDown(PointerInfo p)
    {
        base.OnPointerDown(p);
        if (!IsInteractable() || p.Button != 0 || Part(p) is not { } part) return;
        p.UseThreshold = false;
        float start = value * (1 - size);
        bool onHandle = part >= start && part <= start + size;
        grip = onHandle ? part - start : size / 2;
        if (!onHandle) OnDrag(p);
    }

    public virtual void OnDrag(PointerInfo p)
    {
        if (IsInteractable() && p.Button == 0 && size < 1 && Part(p) is { } part) Value = (part - grip) / (1 - size);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Place();
    }

    private float? Part(PointerInfo p) =>
        HandleRect?.Parent is RectTransform range ? AxisBar.Part(range, direction, p.Position, default) : null;

    private void Place()
    {
        if (HandleRect is { } h) AxisBar.Place(h, direction, value * (1 - size), value * (1 - size) + size);
    }
}

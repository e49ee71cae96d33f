namespace Engine;

public enum ScrollMovement
{
    /// <summary>The content goes anywhere.</summary>
    Free = 0,

    /// <summary>It may be pulled over its edge and comes back.</summary>
    Elastic = 1,
    Clamped = 2,
}

/// <summary>Moves content that is larger than the rectangle it is seen through.</summary>
public class ScrollView : UiBehaviour, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>Called with the new normalised position, at the end of a frame in which it changed.</summary>
    public BoundEvent<Vector2> Moved = new();

    public RectTransform? Content;

    /// <summary>What the content is seen through; the view's own rectangle unless set.</summary>
    public RectTransform? ViewArea;
    public bool Horizontal = true, Vertical = true;
    public ScrollMovement Movement = ScrollMovement.Elastic;
    public bool Inertia = true;

    /// <summary>What is left of the speed after a second.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>1 is the ordinary way for one notch of the wheel.</summary>
    public float ScrollSensitivity = 1;
    public Scrollbar? HorizontalBar, VerticalBar;

    public Vector2 Velocity { get; set; }

    /// <summary>0 is left and bottom, 1 right and top. When all fits, it is 0 across and 1 upright.</summary>
    public Vector2 NormalizedPosition { get; set; }
    public float HorizontalPosition { get; set; }
    public float VerticalPosition { get; set; }

    /// <summary>Ends all movement of its own.</summary>
    public virtual void Stop() => Velocity = default;

    public virtual void OnPotentialDrag(PointerInfo p)
    {
    }

    public virtual void OnBeginDrag(PointerInfo p)
    {
    }

    public virtual void OnDrag(PointerInfo p)
    {
    }

    public virtual void OnEndDrag(PointerInfo p)
    {
    }

    public virtual void OnScroll(PointerInfo p)
    {
    }

    protected internal override void LateUpdate()
    {
    }
}

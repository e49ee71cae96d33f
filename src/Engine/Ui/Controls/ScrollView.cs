namespace Engine;

public enum ScrollMovement
{
    /// <summary>The content goes anywhere.</summary>
    Free = 0,

    /// <summary>It may be pulled over its edge and comes back.</summary>
    Elastic = 1,
    Clamped = 2,
}

/// <summary>
/// Moves content that is larger than the rectangle it is seen through. Others may move the content too, also in the middle of a
/// drag: what they do is kept and counts neither as the player's movement nor as speed.
/// </summary>
public class ScrollView : UiBehaviour, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    private const float WheelStep = 60, WheelPace = 18, SpringTime = 0.1f, LeastHandle = 40;

    /// <summary>Called with the new normalised position, at the end of a frame in which it changed.</summary>
    public BoundEvent<Vector2> Moved = new();

    public RectTransform? Content;

    /// <summary>What the content is seen through; the view's own rectangle unless set.</summary>
    public RectTransform? ViewArea;
    public bool Horizontal = true, Vertical = true;
    public ScrollMovement Movement = ScrollMovement.Elastic;

    /// <summary>Whether the content glides on when it is let go.</summary>
    public bool Inertia = true;

    /// <summary>What is left of the speed after a second.</summary>
    public float DecelerationRate = 0.135f;

    /// <summary>1 is the ordinary way for one notch of the wheel.</summary>
    public float ScrollSensitivity = 1;

    [Stored] private Scrollbar? horizontalBar, verticalBar;

    private Vector2 pressedAt, contentAtPress;
    private Vector2 placed, previous, wheel; // where this view left the content last, and where it was a frame ago
    private (Vector2 Position, Rect Content, Rect View) reported;
    private bool dragging, syncing;

    /// <summary>In units a second.</summary>
    public Vector2 Velocity { get; set; }

    public Scrollbar? HorizontalBar
    {
        get => horizontalBar.OrNull();
        set => SetBar(ref horizontalBar, value, FromHorizontalBar);
    }

    public Scrollbar? VerticalBar
    {
        get => verticalBar.OrNull();
        set => SetBar(ref verticalBar, value, FromVerticalBar);
    }

    /// <summary>0 is left and bottom, 1 right and top. When all fits, it is 0 across and 1 upright.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => Normalized(0);
        set => SetNormalized(0, value);
    }

    public float VerticalPosition
    {
        get => Normalized(1);
        set => SetNormalized(1, value);
    }

    private RectTransform View => ViewArea.OrNull() ?? (RectTransform)Transform;

    /// <summary>Ends all movement of its own.</summary>
    public virtual void Stop() => Velocity = wheel = default;

    public virtual void OnPotentialDrag(PointerInfo p)
    {
        if (p.Button == 0) Stop();
    }

    public virtual void OnBeginDrag(PointerInfo p)
    {
        if (p.Button != 0 || !Running || !Content.Exists()) return;
        if (!dragging) Stop();
        View.ToLocal(p.Position, out pressedAt);
        KeepForeignMoves();
        contentAtPress = Content.AnchoredPosition;
        dragging = true;
    }

    public virtual void OnDrag(PointerInfo p)
    {
        if (!dragging || p.Button != 0 || !Content.Exists() || !View.ToLocal(p.Position, out var local)) return;
        KeepForeignMoves();
        var position = contentAtPress + local - pressedAt;
        var back = WayBack(position - Content.AnchoredPosition);
        position += back;
        if (Movement == ScrollMovement.Elastic) position -= Rubber(back, View.Rect.Size);
        SetContentPosition(position);
    }

    public virtual void OnEndDrag(PointerInfo p)
    {
        if (p.Button == 0) dragging = false;
    }

    public virtual void OnScroll(PointerInfo p)
    {
        var notches = p.Scroll;
        if (Horizontal && !Vertical && notches.X == 0) notches.X = -notches.Y;
        wheel -= notches * WheelStep * ScrollSensitivity;
        Velocity = default;
    }

    protected internal override void OnEnable()
    {
        horizontalBar.OrNull()?.Changed.Add(FromHorizontalBar);
        verticalBar.OrNull()?.Changed.Add(FromVerticalBar);
        if (Content.Exists()) placed = previous = Content.AnchoredPosition;
    }

    protected internal override void OnDisable()
    {
        horizontalBar.OrNull()?.Changed.Remove(FromHorizontalBar);
        verticalBar.OrNull()?.Changed.Remove(FromVerticalBar);
        dragging = false;
        Stop();
    }

    protected internal override void LateUpdate()
    {
        if (!Content.Exists()) return;
        KeepForeignMoves();
        float seconds = Clock.UnscaledDelta;
        if (wheel != default) Roll(seconds);
        else if (!dragging) Glide(seconds);
        if (dragging && Inertia && seconds > 0)
            Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - previous) / seconds, Math.Min(seconds * 10, 1));
        Report();
        previous = placed = Content.AnchoredPosition;
    }

    /// <summary>Puts the content somewhere, along the axes that scroll.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        var now = Content!.AnchoredPosition;
        Content.AnchoredPosition = placed = new(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    /// <summary>Resistance when content is pulled over its edge: never more than the view's size.</summary>
    private static Vector2 Rubber(Vector2 over, Vector2 size)
    {
        return new(Axis(over.X, size.X), Axis(over.Y, size.Y));

        static float Axis(float over, float size) =>
            size <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * 0.55f / size + 1)) * size * MathF.Sign(over);
    }

    private void KeepForeignMoves()
    {
        var moved = Content!.AnchoredPosition - placed;
        if (moved == default) return;
        contentAtPress += moved;
        previous += moved;
        placed += moved;
    }

    private void Roll(float seconds)
    {
        var step = wheel * (1 - MathF.Exp(-seconds * WheelPace));
        if (wheel.LengthSquared() < 1) step = wheel;
        wheel -= step;
        var back = WayBack(step);
        if (back != default) wheel = default;
        SetContentPosition(Content!.AnchoredPosition + step + back);
    }

    private void Glide(float seconds)
    {
        var back = WayBack(default);
        if (back == default && Velocity == default) return;
        Vector2 position = Content!.AnchoredPosition, speed = Velocity;
        for (int axis = 0; axis < 2; axis++)
        {
            float v = speed[axis], at = position[axis];
            if (Movement == ScrollMovement.Elastic && back[axis] != 0)
            {
                at = Spring(at, at + back[axis], ref v, seconds);
            }
            else
            {
                v = Inertia ? v * MathF.Pow(DecelerationRate, seconds) : 0;
                at += v * seconds;
            }
            speed = speed.WithElement(axis, MathF.Abs(v) < 1 ? 0 : v);
            position = position.WithElement(axis, at);
        }
        Velocity = speed;
        if (Movement == ScrollMovement.Clamped) position += WayBack(position - Content.AnchoredPosition);
        SetContentPosition(position);
    }

    // A critically damped spring: it reaches its goal as fast as it can without swinging past it.
    private static float Spring(float at, float goal, ref float speed, float seconds)
    {
        float pull = 2 / SpringTime, fade = MathF.Exp(-pull * seconds), way = at - goal;
        float push = (speed + pull * way) * seconds;
        speed = (speed - pull * push) * fade;
        float next = goal + (way + push) * fade;
        if (MathF.Abs(next - goal) > 0.1f) return next;
        speed = 0;
        return goal;
    }

    /// <summary>What the content lacks to cover the view again after a move.</summary>
    private Vector2 WayBack(Vector2 move)
    {
        if (Movement == ScrollMovement.Free) return default;
        Rect content = Covered(), view = View.Rect;
        var (min, max) = (content.Min + move, content.Max + move);
        float x = !Horizontal ? 0 : min.X > view.XMin ? view.XMin - min.X : max.X < view.XMax ? view.XMax - max.X : 0;
        float y = !Vertical ? 0 : max.Y < view.YMax ? view.YMax - max.Y : min.Y > view.YMin ? view.YMin - min.Y : 0;
        return new(MathF.Abs(x) < 0.01f ? 0 : x, MathF.Abs(y) < 0.01f ? 0 : y);
    }

    /// <summary>The content in the view's space. Content smaller than the view counts as filling it, from its pivot outwards.</summary>
    private Rect Covered()
    {
        var view = View;
        var rect = Content!.Rect;
        Vector3 a = view.ToLocal(Content.ToWorld(new(rect.Min, 0))), b = view.ToLocal(Content.ToWorld(new(rect.Max, 0)));
        Vector2 min = Vector2.Min(new(a.X, a.Y), new(b.X, b.Y)), size = Vector2.Max(new(a.X, a.Y), new(b.X, b.Y)) - min;
        var spare = Vector2.Max(view.Rect.Size - size, default);
        return new Rect(min - spare * Content.Pivot, size + spare);
    }

    private float Normalized(int axis)
    {
        if (!Content.Exists()) return axis;
        Rect content = Covered(), view = View.Rect;
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden < 0.01f ? axis : (view.Min[axis] - content.Min[axis]) / hidden;
    }

    private void SetNormalized(int axis, float value)
    {
        if (!Content.Exists()) return;
        UiLayout.UpdateAll(); // rows added in this frame count
        Rect content = Covered(), view = View.Rect;
        float hidden = Math.Max(content.Size[axis] - view.Size[axis], 0);
        float move = view.Min[axis] - value * hidden - content.Min[axis];
        Velocity = Velocity.WithElement(axis, 0);
        wheel = wheel.WithElement(axis, 0);
        if (MathF.Abs(move) < 0.01f) return;
        Content.AnchoredPosition = Content.AnchoredPosition.WithElement(axis, Content.AnchoredPosition[axis] + move);
    }

    private void Report()
    {
        var now = (Content!.AnchoredPosition, Covered(), View.Rect);
        if (now == reported) return;
        UpdateBar(HorizontalBar, 0);
        UpdateBar(VerticalBar, 1);
        Moved.Invoke(NormalizedPosition);
        KeepForeignMoves();
        reported = (Content.AnchoredPosition, Covered(), View.Rect);
    }

    private void UpdateBar(Scrollbar? bar, int axis)
    {
        if (bar is null) return;
        syncing = true;
        float content = Covered().Size[axis], view = View.Rect.Size[axis], over = MathF.Abs(WayBack(default)[axis]);
        bar.GameObject.SetActive(content > view + 0.5f);
        bar.Size = content > 0 ? Math.Max((view - over) / content, LeastHandle / view) : 1;
        bar.Value = Normalized(axis);
        syncing = false;
    }

    private void SetBar(ref Scrollbar? field, Scrollbar? bar, Action<float> follow)
    {
        if (Running) field.OrNull()?.Changed.Remove(follow);
        field = bar;
        if (Running) field.OrNull()?.Changed.Add(follow);
    }

    private void FromHorizontalBar(float value)
    {
        if (!syncing) HorizontalPosition = value;
    }

    private void FromVerticalBar(float value)
    {
        if (!syncing) VerticalPosition = value;
    }
}

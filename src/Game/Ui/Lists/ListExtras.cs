/*
 * Scrolls the view on the same object by pages or to a place, and keeps two page buttons in step
 * with it. Scroll and ScrollTo only note a start, an end and a time; Update then moves the view
 * there frame by frame. SetScrollPos jumps and ends a motion under way.
 */
namespace VIDA;

/// <summary>Gives a scrolling view buttons for whole pages, and scrolls it in motion.</summary>
public class ListExtras : Component
{
    private const float ScrollTop = 0.001f, ScrollEnd = 0.999f;

    public Selectable? PageUpButton, PageDownButton;
    public float PageScrollTime = 0.3f;

    private ScrollView? mScrollRect;
    private Vector2 mScrollAnimStart, mScrollAnimEnd;
    /// <summary>
    /// Seconds since the motion began; below 0 nothing moves.
    /// </summary>
    private float mScrollAnimTime = -1;

    private Vector2 ScrollDir => mScrollRect!.Vertical ? -Vector2.UnitY : Vector2.UnitX;

    public void PageUp(float delta) => Scroll(-delta);
    public void PageDown(float delta) => Scroll(delta);

    /// <summary>Moves by so many times what is in sight.</summary>
    public void Scroll(float delta)
    {
        if (!mScrollRect) return;
        var (view, content) = Extents();
        if (content <= view) return;
        var from = mScrollRect!.NormalizedPosition;
        // Normalized positions span content minus view. With 400 in sight of 1200, one page is 400
        // / 800 = 0.5, so a vertical list goes from 1 to 0.5.
        MoveTo(Vector2.Clamp(from + ScrollDir * (view * delta / (content - view)), Vector2.Zero, Vector2.One));
    }

    public void ScrollTo(float position)
    {
        // The vertical direction points down, so -1 leads to the top of a vertical list and 0 to
        // its end; in a horizontal one 0 is the beginning.
        if (mScrollRect) MoveTo(ScrollDir * position);
    }

    /// <summary>Jumps to a place; in a list from above to below, 1 is its beginning.</summary>
    public void SetScrollPos(float position)
    {
        if (!mScrollRect) return;
        mScrollRect!.NormalizedPosition = Vector2.Abs(ScrollDir) * position;
        mScrollAnimTime = -1;
    }

    protected override void Awake()
    {
        mScrollRect = this.Get<ScrollView>();
        // Start and Update use the view unchecked and rely on being switched off without one.
        Enabled = mScrollRect.Exists();
    }

    protected override void Start() => ScrollTo(mScrollRect!.Horizontal ? 0 : -1);

    protected override void Update()
    {
        bool toStart = false, toEnd = false;
        if (mScrollAnimTime >= 0)
        {
            mScrollAnimTime += Clock.Delta;
            // Fast at first, then slower: half the time covers about 0.71 of the way. A time of 0
            // arrives at once.
            float eased = PageScrollTime > 0 ? MathF.Sin(Math.Clamp(mScrollAnimTime / PageScrollTime, 0, 1) * MathF.PI / 2) : 1;
            mScrollRect!.NormalizedPosition = Vector2.Lerp(mScrollAnimStart, mScrollAnimEnd, eased);
            // The buttons go by the goal as well, so one goes dead as soon as a motion to its end
            // begins, not on arrival.
            float goal = Progress(mScrollAnimEnd);
            (toStart, toEnd) = (goal > ScrollEnd, goal < ScrollTop);
            if (eased >= 1) mScrollAnimTime = -1;
        }
        float now = Progress(mScrollRect!.NormalizedPosition);
        var (view, content) = Extents();
        if (PageUpButton) PageUpButton!.Interactable = view < content && !toStart && now < ScrollEnd;
        if (PageDownButton) PageDownButton!.Interactable = view < content && !toEnd && now > ScrollTop;
    }

    private void MoveTo(Vector2 end) => (mScrollAnimStart, mScrollAnimEnd, mScrollAnimTime) = (mScrollRect!.NormalizedPosition, end, 0);

    // From 1 at the beginning to 0 at the end.
    private float Progress(Vector2 position)
    {
        float along = Math.Abs(Vector2.Dot(position, ScrollDir));
        return mScrollRect!.Horizontal ? 1 - along : along;
    }

    private (float View, float Content) Extents()
    {
        var view = ((RectTransform)mScrollRect!.Transform).Rect.Size;
        var content = mScrollRect.Content.OrNull()?.Rect.Size ?? default;
        return (Math.Abs(Vector2.Dot(view, ScrollDir)), Math.Abs(Vector2.Dot(content, ScrollDir)));
    }
}

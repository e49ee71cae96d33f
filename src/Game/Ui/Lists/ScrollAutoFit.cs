/*
 * Adds resting on whole items to a scrolling view. A drag leads from Dragging to DragEnd, where
 * Step waits until the content is slow enough and then starts a motion to an item; the wheel and
 * the SetScrollTo methods start one directly through Send. Step carries the motion on in each
 * Update, and Rest ends it and tells the listeners. All of Step depends on UseAutoFit.
 */
namespace VIDA;

/// <summary>Comes to rest on whole items, and can be sent to one.</summary>
public class ScrollAutoFit : VIDA_ScrollRect, IFlowInterface
{
    private const float Resting = 0.1f;

    public bool UseAutoFit;
    public float FitTime = 0.2f;

    /// <summary>From one item to the next; 0 never comes to rest by itself.</summary>
    public float ItemScale;
    public bool HorizontalMode;
    public float Offset;

    /// <summary>Lets a <see cref="ScrollContentsInfo"/> on the content say where it may rest.</summary>
    public bool UseMoveRange;

    public BoundEvent OnScrollStop = new(), OnScrollBegin = new();
    public BoundEvent<float> OnContentChanged = new();

    private State mState;
    /// <summary>
    /// mNotches keeps the part of a wheel turn that has not yet made a whole item.
    /// </summary>
    private float mStartPos, mEndPos, mScrollAnimTime, mNotches;
    /// <summary>
    /// mForceScroll is set by Send and cleared at the end of Step, so that a drag ending in between
    /// does not replace the motion that was asked for.
    /// </summary>
    private bool isDragging, mForceScroll;

    public enum State
    {
        Wait = 0,
        Dragging = 1,
        DragEnd = 2,
        Scrolling = 3,
    }

    public State CurrentState => mState;
    public RectTransform rect => (RectTransform)Transform;
    public bool IsDrag => isDragging;
    public bool IsMove => isDragging || mState != State.Wait || Velocity.Length() > Resting;
    public int DragStartIdx { get; set; }
    public Vector2 DragStartPos { get; set; }

    private float At => Content!.AnchoredPosition.Along(HorizontalMode);
    private ScrollContentsInfo? Range => UseMoveRange ? Content.OrNull()?.Get<ScrollContentsInfo>() : null;

    public void SetScrollTo(float position) => Send(position);
    public void SetScrollToHorizontal(float position) => Send(position);
    /// <summary>
    /// The argument's type picks the overload. With ItemScale 100 and Offset 10, the int 2 sends
    /// the content to -210, but 2f sends it to position 2.
    /// </summary>
    public void SetScrollTo(int index) => Send(-(ItemScale * index + Offset));
    public void SetScrollToHorizontal(int index) => Send(-(ItemScale * index + Offset));

    /// <summary>The item at which it stands.</summary>
    public int GetCurrent() => ItemScale == 0 ? 0 : (int)MathF.Round((At - (HorizontalMode ? Offset : 0)) / ItemScale);

    /// <summary>
    /// A ScrollContentsInfo decides if there is one in use; otherwise it is the place of the
    /// nearest item.
    /// </summary>
    public float GetNearIconPos() => Range?.GetNearIconPos(At) ?? ItemScale * GetCurrent() + Offset;
    public bool CheckSetScrollPos() => Range?.CheckRangePos(At) ?? false;

    public void MoveContentRange()
    {
        if (Range is { } range) Content!.AnchoredPosition = range.SetRangePos(Content.AnchoredPosition);
    }

    /// <summary>Lets the graph stop and allow scrolling.</summary>
    public void Activated(int pinID)
    {
        // Pin 0 turns vertical scrolling on and fires output 2, pin 1 turns it off and fires
        // output 3.
        if (pinID is not (0 or 1)) return;
        Vertical = pinID == 0;
        FlowNode_GameObject.ActivateOutputLinks(this, pinID + 2);
    }

    public override void OnBeginDrag(PointerInfo p)
    {
        DragStartIdx = GetCurrent();
        base.OnBeginDrag(p);
        isDragging = true;
        // This also breaks off a motion under way, since Step carries one on only while the state
        // is Scrolling.
        mState = State.Dragging;
        OnScrollBegin.Invoke();
    }

    public override void OnEndDrag(PointerInfo p)
    {
        base.OnEndDrag(p);
        isDragging = false;
        if (!mForceScroll && ItemScale != 0 && UseAutoFit) mState = State.DragEnd;
    }

    /// <summary>The wheel leads from item to item.</summary>
    public override void OnScroll(PointerInfo p)
    {
        if (!UseAutoFit || HorizontalMode || ItemScale == 0)
        {
            base.OnScroll(p);
            return;
        }
        mNotches -= p.Scroll.Y;
        // The cast cuts towards zero and the rest is kept: three turns of 0.4 make 1.2, which
        // moves one item and leaves 0.2.
        int items = (int)mNotches;
        if (items == 0) return;
        mNotches -= items;
        // During a motion the count goes on from its goal, not from where the content is, so quick
        // turns add up. The last place is where the content's end meets the view's.
        float from = mState == State.Scrolling ? mEndPos : At, last = Math.Max(Content!.Rect.Height - (ViewArea.OrNull() ?? rect).Rect.Height, 0);
        OnScrollBegin.Invoke();
        Send(Math.Clamp(ItemScale * (MathF.Round(from / ItemScale) + items) + Offset, 0, last));
    }

    public void Step()
    {
        if (!UseAutoFit) return;
        if (mState == State.Scrolling && mScrollAnimTime >= 0)
        {
            mScrollAnimTime += Clock.Delta;
            float eased = FitTime > 0 ? MathF.Sin(Math.Clamp(mScrollAnimTime / FitTime, 0, 1) * MathF.PI / 2) : 1;
            Content!.AnchoredPosition = Content.AnchoredPosition.WithAlong(HorizontalMode, float.Lerp(mStartPos, mEndPos, eased));
            if (eased >= 1) Rest();
        }
        else if (mState == State.DragEnd && !isDragging)
        {
            // The content first runs out until its speed is below one item's length a second. Only
            // then is the nearest item chosen, so a strong swing can pass many.
            if (Math.Abs(Velocity.Along(HorizontalMode)) < ItemScale) Begin(HorizontalMode ? GetNearIconPos() : ItemScale * GetCurrent() + Offset);
            else if (HorizontalMode && CheckSetScrollPos())
            {
                MoveContentRange();
                Rest();
            }
        }
        else if (mState == State.Dragging)
        {
            MoveContentRange();
        }
        mForceScroll = false;
    }

    protected override void Awake()
    {
        base.Awake();
        Moved.Add(ReportPosition);
    }

    protected override void Start()
    {
        // The layout must be up to date first, because a normalized position depends on the sizes
        // of content and view.
        UiLayout.RebuildNow(rect);
        NormalizedPosition = Vector2.Zero;
        Stop();
    }

    protected override void Update() => Step();

    private void ReportPosition(Vector2 position) => OnContentChanged.Invoke(position.Along(HorizontalMode));

    private void Send(float position)
    {
        mForceScroll = true;
        Begin(position);
    }

    private void Begin(float position)
    {
        mStartPos = At;
        mEndPos = position;
        mScrollAnimTime = 0;
        mState = State.Scrolling;
    }

    private void Rest()
    {
        (mScrollAnimTime, mState) = (-1, State.Wait);
        // The state is already Wait here, so a listener may send the content on at once without
        // these fields being overwritten afterwards.
        OnScrollStop.Invoke();
        Stop();
    }
}

/// <summary>Says where a content may come to rest. This one lets it rest anywhere.</summary>
public class ScrollContentsInfo : Component
{
    [NonSerialized] public float mStartPosX, mEndPosX, mStartPosY, mEndPosY;

    public virtual Vector2 SetRangePos(Vector2 position) => Vector2.Zero;
    public virtual bool CheckRangePos(float x) => false;
    /// <summary>
    /// Gives back the place where the content stands, so there is nowhere else to go.
    /// </summary>
    public virtual float GetNearIconPos(float x) => x;
}

/*
 * Moves texts that are too wide for their place, in two separate ways. TextScrollAnim is a state
 * machine on the label itself: it waits until the label rests, measures it, then repeats a pause,
 * a run out to the left and a quick return from the right. UlmyTextScrollAnim sits on the frame
 * and moves the text and a copy one behind the other, swapping them when the first has left. Both
 * start anew when the text changes; the second also when its frame changes width.
 */
namespace VIDA;

/// <summary>Runs a text that is too wide for its place through it, with a pause at its beginning.</summary>
public class TextScrollAnim : Component
{
    /// <summary>
    /// ResetSpeed is a factor on MoveSpeed, not a speed: 30 * 50 gives 1500 units a second on the
    /// way back.
    /// </summary>
    public float MoveSpeed = 30, ResetSpeed = 50, ResetWaitTime = 1.5f;

    /// <summary>
    /// mStopTime starts at 3 seconds for the wait before the first measuring; later pauses take
    /// ResetWaitTime.
    /// </summary>
    private float mStopTime = 3, mParentWidth, mTextWidth;
    private Vector2 mPrePosition, mBasePosition;
    private string? mPreText;
    private Label? mLabel;
    private State mState;

    private enum State
    {
        NONE,
        INANIM_WAIT,
        MOVE_ANIM,
        RESET_ANIM,
        WAIT_ANIM,
    }

    private RectTransform Own => (RectTransform)Transform;

    protected override void Start()
    {
        mLabel = this.Get<Label>();
        if (!mLabel || Own.Parent is not RectTransform place) return;
        (mParentWidth, mBasePosition, mState) = (place.SizeDelta.X, Own.AnchoredPosition, State.INANIM_WAIT);
    }

    protected override void Update()
    {
        if (mLabel.OrNull() is not { } label) return;
        // Also tested in NONE, so a short text that is replaced by a long one begins to run.
        // During INANIM_WAIT it is skipped, as putting the label back would disturb a window that
        // is sliding in.
        if (mState != State.INANIM_WAIT && label.Text != mPreText)
        {
            mPreText = label.Text;
            PutAt(mBasePosition.X);
            StartCheck();
            return;
        }
        switch (mState)
        {
            case State.INANIM_WAIT: WaitInAnim(); break;
            case State.MOVE_ANIM:
                if (!Run(MoveSpeed, -mTextWidth)) break;
                // Beyond -mTextWidth the text is out on the left, so it jumps to the right edge.
                // In a place 200 wide, a text of 300 runs until x is below -300, then comes in
                // from 200.
                PutAt(mParentWidth);
                mState = State.RESET_ANIM;
                break;
            case State.RESET_ANIM:
                if (!Run(MoveSpeed * ResetSpeed, mBasePosition.X)) break;
                // The last step may overshoot, so the exact starting place is restored before the
                // pause.
                PutAt(mBasePosition.X);
                Wait();
                break;
            // The guard itself counts the time down, once a frame and only in this state.
            case State.WAIT_ANIM when (mStopTime -= Clock.Delta) < 0: mState = State.MOVE_ANIM; break;
        }
    }

    // A window may still slide in.
    private void WaitInAnim()
    {
        // A frame in which the label moved does not count towards the wait, but the time already
        // counted is kept.
        if (Own.AnchoredPosition != mPrePosition) mPrePosition = Own.AnchoredPosition;
        else if ((mStopTime -= Clock.Delta) < 0) StartCheck();
    }

    private void StartCheck()
    {
        mTextWidth = mLabel!.PreferredWidth;
        if (mTextWidth >= mParentWidth) Wait();
        else mState = State.NONE;
    }

    private void Wait() => (mStopTime, mState) = (ResetWaitTime, State.WAIT_ANIM);

    /// <summary>
    /// Steps to the left first, then tells whether the goal has been passed.
    /// </summary>
    private bool Run(float speed, float until)
    {
        PutAt(Own.AnchoredPosition.X - speed * Clock.Delta);
        return Own.AnchoredPosition.X < until;
    }

    private void PutAt(float x) => Own.AnchoredPosition = Own.AnchoredPosition with { X = x };
}

/// <summary>The same for a frame around a text, which a copy follows, so that there is never a gap.</summary>
public class UlmyTextScrollAnim : Component
{
    public float MoveSpeed = 30, ResetWaitTime = 1.5f, ScrollPadding = 50;
    public Label? ScrollText;

    /// <summary>
    /// The text, and its copy only when the text is too wide. Index 0 is the one further left.
    /// </summary>
    private readonly List<RectTransform> scrollRects = [];
    private Label? mScrollTextClone;
    private Vector2 mBasePosition;
    private string mPreText = "";
    private float mStopTime, mTextWidth, mScrollWidth;

    /// <summary>
    /// The distance from the start of one text to the start of the next: 300 wide with a padding of
    /// 50 gives 350.
    /// </summary>
    private float Round => mTextWidth + ScrollPadding;

    protected override void Start()
    {
        if (!ScrollText) return;
        mBasePosition = ((RectTransform)ScrollText!.Transform).AnchoredPosition;
        // Called for the widths it stores, which ResetScript reads; its answer does not matter
        // here.
        HaveChanges();
        ResetScript();
    }

    protected override void Update()
    {
        if (!ScrollText) return;
        if (HaveChanges()) ResetScript();
        if (scrollRects.Count < 2) return;
        if (mStopTime > 0)
        {
            mStopTime -= Clock.Delta;
            return;
        }
        foreach (var rect in scrollRects) rect.AnchoredPosition -= new Vector2(MoveSpeed * Clock.Delta, 0);
        // With a Round of 350 the swap comes at, say, -351, when the other text is at -1; the
        // first then goes to 349. Placing it by its partner keeps the gap exact however far the
        // step went, and Reverse makes index 0 the left one again.
        if (scrollRects[0].AnchoredPosition.X + Round >= 0) return;
        scrollRects[0].AnchoredPosition = scrollRects[1].AnchoredPosition + new Vector2(Round, 0);
        scrollRects.Reverse();
        mStopTime = ResetWaitTime;
    }

    private bool HaveChanges()
    {
        float width = ((RectTransform)Transform).Rect.Width;
        bool changed = ScrollText!.Text != mPreText || width != mScrollWidth;
        if (changed) (mPreText, mTextWidth, mScrollWidth) = (ScrollText.Text, ScrollText.PreferredWidth, width);
        return changed;
    }

    private void ResetScript()
    {
        // Built anew with the original first, since a swap may have left the copy at index 0.
        scrollRects.Clear();
        scrollRects.Add((RectTransform)ScrollText!.Transform);
        if (mTextWidth > mScrollWidth)
        {
            // An existing copy is used again and only given the new text; it is destroyed below
            // once the text fits.
            mScrollTextClone = mScrollTextClone.OrNull() ?? Objects.Copy(ScrollText, ScrollText.Transform.Parent);
            mScrollTextClone.Text = mPreText;
            scrollRects.Add((RectTransform)mScrollTextClone.Transform);
            mStopTime = ResetWaitTime;
        }
        else if (mScrollTextClone)
        {
            Objects.Destroy(mScrollTextClone!.GameObject);
            mScrollTextClone = null;
        }
        for (int i = 0; i < scrollRects.Count; i++) scrollRects[i].AnchoredPosition = mBasePosition + new Vector2(Round * i, 0);
    }
}

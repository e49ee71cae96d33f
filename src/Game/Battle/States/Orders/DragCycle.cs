namespace VIDA;

/// <summary>Turns a vertical drag into steps from one candidate to the next: one at once, then one each half second.</summary>
internal sealed class DragCycle
{
    private const float StepDistance = 20, StepsPerSecond = 2;

    private bool mDragScroll;
    private float mYScrollPos;
    private bool mIgnoreDragVelocity;
    private float mDragY;

    public void Drag(float velocity, bool hasCandidates)
    {
        if (!mIgnoreDragVelocity) mDragY += velocity;
        mDragScroll |= hasCandidates;
    }

    public void End()
    {
        mDragY = 0;
        mYScrollPos = 0;
        mDragScroll = false;
        mIgnoreDragVelocity = false;
    }

    /// <summary>Once a frame: how many candidates to go on.</summary>
    public int Update(float velocity)
    {
        if (!mDragScroll) return 0;
        mYScrollPos += Clock.UnscaledDelta * StepsPerSecond * (velocity > 0 ? 1 : -1);
        if (!mIgnoreDragVelocity) mYScrollPos += mDragY / StepDistance;
        if (Math.Abs(mYScrollPos) < 1) return 0;
        int step = Math.Sign(mYScrollPos);
        mYScrollPos = 0;
        mIgnoreDragVelocity = true;
        return step;
    }
}

namespace VIDA;

/// <summary>A picture that follows the finger, and says when it was flicked to a side.</summary>
[Pin(PIN_OUT_LEFT_FLICK, "左フリック", PinTypes.Output, 10)]
[Pin(PIN_OUT_RIGHT_FLICK, "右フリック", PinTypes.Output, 11)]
public class WorldRaidFlickArea : TouchController, IFlowInterface
{
    public const int PIN_OUT_LEFT_FLICK = 10, PIN_OUT_RIGHT_FLICK = 11;

    public RectTransform? MoveObj;

    /// <summary>So far to a side is a flick.</summary>
    public float FlickJugdeNum = 90;

    private Vector2 mStartPos;
    private bool mFlickFlag;

    public void Activated(int pinID)
    {
    }

    protected override void Start()
    {
        base.Start();
        if (MoveObj) mStartPos = MoveObj!.AnchoredPosition;
    }

    protected override void Update()
    {
        base.Update();
        float way = DragDelta.X;
        bool isFlicked = !mFlickFlag && Math.Abs(way) >= FlickJugdeNum;
        if (isFlicked) FlowNode_GameObject.ActivateOutputLinks(this, way < 0 ? PIN_OUT_LEFT_FLICK : PIN_OUT_RIGHT_FLICK);
        mFlickFlag = IsTouching && (mFlickFlag || isFlicked); // the next one needs a new touch
        if (!IsTouching) DragDelta = default;
        if (MoveObj) MoveObj!.AnchoredPosition = mStartPos + new Vector2(mFlickFlag ? 0 : DragDelta.X / 2, 0);
    }
}

namespace VIDA;

/// <summary>Fires when an animator has reached a state, or has none to reach.</summary>
[NodeType("Animator/Poll", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input)]
[Pin(PIN_IN_CANCEL, "Cancel", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
[Pin(PIN_OUT_NO_ANIMATION, "NoAnim", PinTypes.Output)]
public class FlowNode_AnimatorPoll : FlowNode_AnimatorBase
{
    public const int PIN_IN_START = 10, PIN_IN_CANCEL = 11, PIN_OUT_DONE = 1, PIN_OUT_NO_ANIMATION = 2;

    public string StateName = "";
    private Animator? mAnimator;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CANCEL) Enabled = false;
        if (pinID != PIN_IN_START) return;
        mAnimator = FindAnimator();
        Enabled = true;
        Update();
    }

    protected override void Update()
    {
        bool runs = mAnimator.OrNull()?.GameObject.ActiveInHierarchy ?? false;
        if (runs && IsWaiting(mAnimator!, StateName)) return;
        Enabled = false;
        ActivateOutputLinks(runs ? PIN_OUT_DONE : PIN_OUT_NO_ANIMATION);
    }
}

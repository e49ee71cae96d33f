namespace VIDA;

/// <summary>Fires when an animator has reached a state, or has none to reach.</summary>
[NodeType("Animator/Poll", DefaultNodeColor)]
[Pin(10, "Start", PinTypes.Input)]
[Pin(11, "Cancel", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
[Pin(2, "NoAnim", PinTypes.Output)]
public class FlowNode_AnimatorPoll : FlowNode_AnimatorBase
{
    public string StateName = "";
    private Animator? mAnimator;

    public override void OnActivate(int pinID)
    {
        if (pinID == 11) Enabled = false;
        if (pinID != 10) return;
        mAnimator = FindAnimator();
        Enabled = true;
        Update();
    }

    protected override void Update()
    {
        bool runs = mAnimator.OrNull()?.GameObject.ActiveInHierarchy ?? false;
        if (runs && IsWaiting(mAnimator!, StateName)) return;
        Enabled = false;
        ActivateOutputLinks(runs ? 1 : 2);
    }
}

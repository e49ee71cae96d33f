/*
 * Replays the state the animator is in from a chosen point, then fires output 1 even if there is
 * no animator.
 */
namespace VIDA;

/// <summary>Plays the present state from another place.</summary>
[NodeType("Animator/Set Normalized Time", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_AnimatorSetNormalizedTime : FlowNode_AnimatorBase
{
    public float NormalizedTime;
    public bool UpdateAnimator;

    public override void OnActivate(int pinID)
    {
        if (FindAnimator() is { } animator)
        {
            // The time is a share of the state: 0 is its start, 1 its end.
            animator.Play(animator.State().Id, 0, NormalizedTime);
            if (UpdateAnimator) animator.Advance(0);
        }
        ActivateOutputLinks(1);
    }
}

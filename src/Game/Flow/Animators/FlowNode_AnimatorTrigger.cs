/*
 * Sets a named trigger on the animator, then fires output 1, so the graph goes on even when no
 * animator is found.
 */
namespace VIDA;

[NodeType("Animator/Trigger", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_AnimatorTrigger : FlowNode_AnimatorBase
{
    public string TriggerName = "None";

    /// <summary>Takes effect within the call.</summary>
    public bool UpdateAnimator;

    public override string GetCaption() => base.GetCaption() + ":" + TriggerName;

    public override void OnActivate(int pinID)
    {
        if (FindAnimator() is { } animator)
        {
            animator.SetTrigger(TriggerName);
            // Zero seconds pass, yet the trigger is evaluated before the next node runs.
            if (UpdateAnimator) animator.Advance(0);
        }
        ActivateOutputLinks(1);
    }
}

/*
 * Sets one integer parameter on the animator when activated and then fires output 1, whether or
 * not an animator was found.
 */
namespace VIDA;

[NodeType("Animator/Set Int", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_AnimatorSetInt : FlowNode_AnimatorBase
{
    public string ParameterName = "None";
    public int Value;
    public bool UpdateAnimator;

    public override string GetCaption() => base.GetCaption() + ":" + ParameterName;

    public override void OnActivate(int pinID)
    {
        if (FindAnimator() is { } animator)
        {
            animator.SetInt(ParameterName, Value);
            // Advancing by zero seconds applies the new value now without moving the animation on.
            if (UpdateAnimator) animator.Advance(0);
        }
        ActivateOutputLinks(1);
    }
}

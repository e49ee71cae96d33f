namespace VIDA;

[NodeType("Animator/SetBool", DefaultNodeColor)]
[Pin(10, "On", PinTypes.Input)]
[Pin(11, "Off", PinTypes.Input)]
[Pin(12, "Toggle", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
[Pin(2, "Turned On", PinTypes.Output)]
[Pin(3, "Turned Off", PinTypes.Output)]
public class FlowNode_AnimatorSetBool : FlowNode_AnimatorBase
{
    public string PropertyName = "None";

    public override void OnActivate(int pinID)
    {
        if (pinID is 10 or 11 or 12 && FindAnimator() is { } animator)
        {
            bool before = animator.GetBool(PropertyName);
            animator.SetBool(PropertyName, pinID == 12 ? !before : pinID == 10);
            bool now = animator.GetBool(PropertyName);
            if (now != before) ActivateOutputLinks(now ? 2 : 3);
        }
        ActivateOutputLinks(1);
    }
}

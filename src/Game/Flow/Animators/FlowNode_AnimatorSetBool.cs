namespace VIDA;

[NodeType("Animator/SetBool", DefaultNodeColor)]
[Pin(PIN_IN_ON, "On", PinTypes.Input)]
[Pin(PIN_IN_OFF, "Off", PinTypes.Input)]
[Pin(PIN_IN_TOGGLE, "Toggle", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output)]
[Pin(PIN_OUT_TURNED_ON, "Turned On", PinTypes.Output)]
[Pin(PIN_OUT_TURNED_OFF, "Turned Off", PinTypes.Output)]
public class FlowNode_AnimatorSetBool : FlowNode_AnimatorBase
{
    public const int PIN_IN_ON = 10, PIN_IN_OFF = 11, PIN_IN_TOGGLE = 12, PIN_OUT_DONE = 1, PIN_OUT_TURNED_ON = 2, PIN_OUT_TURNED_OFF = 3;

    public string PropertyName = "None";

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ON or PIN_IN_OFF or PIN_IN_TOGGLE && FindAnimator() is { } animator)
        {
            bool before = animator.GetBool(PropertyName);
            animator.SetBool(PropertyName, pinID == PIN_IN_TOGGLE ? !before : pinID == PIN_IN_ON);
            bool now = animator.GetBool(PropertyName);
            if (now != before) ActivateOutputLinks(now ? PIN_OUT_TURNED_ON : PIN_OUT_TURNED_OFF);
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

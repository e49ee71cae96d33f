/*
 * Branches the graph by whether the animator's present state bears one of the listed names.
 */
namespace VIDA;

[NodeType("Animator/IsName", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Input", PinTypes.Input)]
[Pin(PIN_OUT_YES, "Output(Yes)", PinTypes.Output)]
[Pin(PIN_OUT_NO, "Output(No)", PinTypes.Output)]
public class FlowNode_IsAnimStateInfoName : FlowNode_AnimatorBase
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_YES = 10, PIN_OUT_NO = 11;

    public string[] StateName = [];

    public override void OnActivate(int pinID)
    {
        // One matching name is enough. Without an animator, or with an empty list, the answer is
        // No.
        bool found = FindAnimator()?.State() is { } state && Array.Exists(StateName, name => state.Is(name));
        ActivateOutputLinks(found ? PIN_OUT_YES : PIN_OUT_NO);
    }
}

namespace VIDA;

[NodeType("Animator/IsName", DefaultNodeColor)]
[Pin(1, "Input", PinTypes.Input)]
[Pin(10, "Output(Yes)", PinTypes.Output)]
[Pin(11, "Output(No)", PinTypes.Output)]
public class FlowNode_IsAnimStateInfoName : FlowNode_AnimatorBase
{
    public string[] StateName = [];

    public override void OnActivate(int pinID)
    {
        bool found = FindAnimator()?.State() is { } state && Array.Exists(StateName, name => state.Is(name));
        ActivateOutputLinks(found ? 10 : 11);
    }
}

namespace VIDA;

[NodeType("Animator/Play", DefaultNodeColor)]
[Pin(0, "Play", PinTypes.Input)]
[Pin(10, "Out", PinTypes.Output)]
public class FlowNode_AnimatorPlay : FlowNode_AnimatorBase
{
    public string StateName = "open";

    public override void OnActivate(int pinID)
    {
        FindAnimator()?.Play(StateName);
        ActivateOutputLinks(10);
    }
}

namespace VIDA;

[NodeType("Common/DestroyGameObject", DefaultNodeColor)]
[Pin(10, "Destroy", PinTypes.Input)]
public class FlowNode_DestroyObject : FlowNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID) => Objects.Destroy(Target);
}

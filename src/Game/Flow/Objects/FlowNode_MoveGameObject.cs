namespace VIDA;

/// <summary>Moves an object to where another is now.</summary>
[NodeType("Common/MoveGameObject", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input)]
[Pin(1, "Out", PinTypes.Output)]
public class FlowNode_MoveGameObject : FlowNode
{
    public GameObject? Target;
    public GameObject? Destination;
    public float Time = 1;
    public ObjectAnimator.CurveType InterpolationMode;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Target && Destination)
        {
            var to = Destination!.Transform;
            ObjectAnimator.Get(Target!).AnimateTo(to.Position, to.Rotation, Time, InterpolationMode);
        }
        ActivateOutputLinks(1);
    }
}

namespace VIDA;

/// <summary>Enters the graph when a button is clicked.</summary>
[NodeType("Event/OnClickButton", ListenerNodeColor)]
[Pin(1, "Clicked", PinTypes.Output)]
public class FlowNode_OnClick : FlowNodePersistent
{
    public Button? Target;
    private Button? mBound;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(1);
    }

    protected override void Start()
    {
        if (Target && Target != mBound)
        {
            Target!.Clicked.Add(() => Activate(1));
            mBound = Target;
        }
        Enabled = false;
    }
}

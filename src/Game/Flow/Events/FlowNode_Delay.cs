namespace VIDA;

/// <summary>Fires some seconds later.</summary>
[NodeType("Common/Delay", DefaultNodeColor)]
[Pin(10, "Start", PinTypes.Input, 0)]
[Pin(11, "Cancel", PinTypes.Input, 1)]
[Pin(1, "Finished", PinTypes.Output, 2)]
[Pin(2, "Cancelled", PinTypes.Output, 3)]
public class FlowNode_Delay : FlowNode
{
    public float Timer = 1;
    public bool UnscaledTime;
    private float mTimer;

    public override void OnActivate(int pinID)
    {
        if (pinID == 11)
        {
            Enabled = false;
            ActivateOutputLinks(2);
        }
        else if (pinID == 10 && Timer > 0)
        {
            mTimer = 0;
            Enabled = true;
        }
        else if (pinID == 10)
        {
            ActivateOutputLinks(1);
        }
    }

    protected override void Update()
    {
        mTimer += UnscaledTime ? Clock.UnscaledDelta : Clock.Delta;
        if (mTimer < Timer) return;
        Enabled = false;
        ActivateOutputLinks(1);
    }
}

namespace VIDA;

[NodeType("UI/Fade (Color)", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input)]
public class FlowNode_FadeColor : FlowNode_FadeBase
{
    public Color Color = new(0, 0, 0, 0);
    public float Time = 1;

    /// <summary>Begins from the opposite, whatever covers the screen now.</summary>
    public bool ForceReset;

    public override void OnActivate(int pinID)
    {
        if (pinID == 100) Fade(Color, Time, ForceReset || !FadeController.InstanceExists);
    }
}

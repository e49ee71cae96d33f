namespace VIDA;

/// <summary>Fades the screen to black or back within a second.</summary>
[NodeType("UI/Fade", DefaultNodeColor)]
[Pin(100, "Fade Out", PinTypes.Input)]
[Pin(101, "Fade In", PinTypes.Input)]
public class FlowNode_Fade : FlowNode_FadeBase
{
    public override void OnActivate(int pinID)
    {
        if (pinID is 100 or 101) Fade(Color.Black with { A = pinID == 100 ? 1 : 0 }, 1, !FadeController.InstanceExists);
    }
}

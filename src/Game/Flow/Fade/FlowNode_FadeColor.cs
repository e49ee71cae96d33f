namespace VIDA;

[NodeType("UI/Fade (Color)", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input)]
public class FlowNode_FadeColor : FlowNode_FadeBase
{
    public Color Color = new(0, 0, 0, 0);
    public float Time = 1;

    /// <summary>Begins from the opposite, whatever covers the screen now.</summary>
    public bool ForceReset;

    /// <summary>Covers the screen with tiles instead of a colour.</summary>
    public bool Tiles;

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        Fade(Color, Time, ForceReset || !FadeController.InstanceExists);
        if (Tiles) FadeController.Instance.LayTiles(Time);
    }
}

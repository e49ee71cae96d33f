namespace VIDA;

/// <summary>Opens one of several screens, chosen by the input pin.</summary>
[NodeType("Common/GUISelect", DefaultNodeColor)]
public class FlowNode_GUISelect : FlowNode_ScreenBase
{
    /// <summary>The pin that opens the first path.</summary>
    public const int STARTADDPIN = 1000;

    public int m_Num;
    [NonSerialized] public Pin[] m_Pins = [];
    public string[] AddResourcePath = [];

    public override void OnActivate(int pinID)
    {
        if (pinID < STARTADDPIN)
        {
            base.OnActivate(pinID);
            return;
        }
        ResourcePath = AddResourcePath[pinID - STARTADDPIN];
        OnCreatePinActive();
    }

    public override Pin[] GetDynamicPins() =>
        [.. AddResourcePath.Select((path, i) => new Pin(STARTADDPIN + i, path, PinTypes.Input, STARTADDPIN + i)), .. base.GetDynamicPins()];
}

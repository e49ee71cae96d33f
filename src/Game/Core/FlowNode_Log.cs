namespace VIDA;

/// <summary>Writes a message to the log, in a release build too.</summary>
[NodeType("Debug/Log", DefaultNodeColor)]
[Pin(10, "Input", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_Log : FlowNode
{
    public string Value = "";

    public override void OnActivate(int pinID)
    {
        EngineLog.Info(Value);
        ActivateOutputLinks(1);
    }
}

/*
 * Lets a graph quit the application through pin 1; other pins do nothing.
 */
namespace VIDA;

/// <summary>Ends the program.</summary>
[NodeType("System/ShutdownApp", DefaultNodeColor)]
[Pin(1, "Shutdown", PinTypes.Input)]
public class FlowNode_ShutdownApp : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) Application.Quit();
    }
}

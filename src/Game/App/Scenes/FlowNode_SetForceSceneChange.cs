/*
 * Lets a graph write GlobalVars.ForceSceneChange and go on at once.
 */
namespace VIDA;

[NodeType("Scene/SetForceSceneChange", DefaultNodeColor)]
[Pin(PIN_IN_TRUE, "True", PinTypes.Input)]
[Pin(PIN_IN_FALSE, "False", PinTypes.Input)]
[Pin(PIN_OUT, "Out", PinTypes.Output)]
public class FlowNode_SetForceSceneChange : FlowNode
{
    private const int PIN_IN_TRUE = 0;
    private const int PIN_IN_FALSE = 1;
    private const int PIN_OUT = 100;

    public override void OnActivate(int pinID)
    {
        // Only pin 0 sets the flag; pin 1 clears it.
        GlobalVars.ForceSceneChange = pinID == PIN_IN_TRUE;
        ActivateOutputLinks(PIN_OUT);
    }
}

/*
 * Lets a flow graph load, reload or unload one text table by name, and fires the output pin only
 * after that call has returned.
 */
namespace VIDA;

[NodeType("Common/LocalizedText", DefaultNodeColor)]
[Pin(PIN_IN_LOAD, "Load", PinTypes.Input)]
[Pin(PIN_IN_RELOAD, "Reload", PinTypes.Input)]
[Pin(PIN_IN_UNLOAD, "Unload", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Out", PinTypes.Output)]
public class FlowNode_LocalizedText : FlowNode
{
    public const int PIN_IN_LOAD = 0, PIN_IN_RELOAD = 1, PIN_IN_UNLOAD = 10, PIN_OUT_DONE = 100;

    public string tableID = "";

    public override void OnActivate(int pinID)
    {
        // Without a table name the flow ends here, and the output pin stays silent.
        if (string.IsNullOrEmpty(tableID)) return;
        if (pinID is PIN_IN_LOAD or PIN_IN_RELOAD) LocalizedText.LoadTable(tableID, forceReload: pinID == PIN_IN_RELOAD);
        else LocalizedText.UnloadTable(tableID);
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

namespace VIDA;

[NodeType("Common/LocalizedText", DefaultNodeColor)]
[Pin(0, "Load", PinTypes.Input)]
[Pin(1, "Reload", PinTypes.Input)]
[Pin(10, "Unload", PinTypes.Input)]
[Pin(100, "Out", PinTypes.Output)]
public class FlowNode_LocalizedText : FlowNode
{
    public string tableID = "";

    public override void OnActivate(int pinID)
    {
        if (string.IsNullOrEmpty(tableID)) return;
        if (pinID is 0 or 1) LocalizedText.LoadTable(tableID, forceReload: pinID == 1);
        else LocalizedText.UnloadTable(tableID);
        ActivateOutputLinks(100);
    }
}

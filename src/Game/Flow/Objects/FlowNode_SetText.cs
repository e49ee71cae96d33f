namespace VIDA;

[NodeType("UI/SetText", DefaultNodeColor)]
[Pin(1, "Set", PinTypes.Input)]
[Pin(100, "Out", PinTypes.Output)]
public class FlowNode_SetText : FlowNode
{
    public Label? Target;

    /// <summary>Shown as it stands; no key.</summary>
    [Words] public string Text = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        GameUtility.SetText(Target, Text);
        ActivateOutputLinks(100);
    }
}

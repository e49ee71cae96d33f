namespace VIDA;

/// <summary>Enters the graph when the player has typed a text, and keeps it for the next screen.</summary>
[NodeType("Event/OnEndEdit", ListenerNodeColor)]
[Pin(1, "Edited", PinTypes.Output)]
public class FlowNode_OnEndEdit : FlowNodePersistent
{
    public InputField? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(1);
    }

    protected override void Start()
    {
        if (!Target) return;
        Target!.EditEnded.Add(OnEndEdit);
        Enabled = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (Target) Target!.EditEnded.RemoveAll();
    }

    private void OnEndEdit(string text)
    {
        if (string.IsNullOrEmpty(text)) return;
        GlobalVars.EditPlayerName = text;
        Activate(1);
    }
}

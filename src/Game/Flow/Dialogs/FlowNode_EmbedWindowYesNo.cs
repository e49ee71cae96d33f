namespace VIDA;

[NodeType("UI/EmbedWindowYesNo", DefaultNodeColor)]
[Pin(10, "Open", PinTypes.Input)]
[Pin(1, "Yes", PinTypes.Output)]
[Pin(2, "No", PinTypes.Output)]
[Pin(100, "Opened", PinTypes.Output)]
public class FlowNode_EmbedWindowYesNo : FlowNode
{
    /// <summary>A key, or the text itself.</summary>
    public string m_Msg = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        string text = LocalizedText.Get(m_Msg, out bool found);
        EmbedWindowYesNo.Create(found ? text : m_Msg, yes => ActivateOutputLinks(yes ? 1 : 2));
        ActivateOutputLinks(100);
    }
}

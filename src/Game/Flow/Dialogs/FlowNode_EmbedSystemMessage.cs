namespace VIDA;

[NodeType("UI/EmbedSystemMessage", DefaultNodeColor)]
[Pin(10, "Open", PinTypes.Input)]
[Pin(1, "Done", PinTypes.Output)]
[Pin(100, "Opened", PinTypes.Output)]
public class FlowNode_EmbedSystemMessage : FlowNode
{
    /// <summary>A key, or the text itself.</summary>
    [Words] public string m_Msg = "";
    public bool dontDestroyOnLoad;

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        string text = LocalizedText.Get(m_Msg, out bool found);
        EmbedSystemMessage.Create(found ? text : m_Msg, _ => ActivateOutputLinks(1), dontDestroyOnLoad);
        ActivateOutputLinks(100);
    }
}

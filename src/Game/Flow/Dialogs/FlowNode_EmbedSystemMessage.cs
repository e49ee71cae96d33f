/*
 * Shows an embedded message from a flow graph: Opened fires as soon as the window is created, Done
 * when the window calls back.
 */
namespace VIDA;

[NodeType("UI/EmbedSystemMessage", DefaultNodeColor)]
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Done", PinTypes.Output)]
[Pin(PIN_OUT_OPENED, "Opened", PinTypes.Output)]
public class FlowNode_EmbedSystemMessage : FlowNode
{
    public const int PIN_IN_OPEN = 10, PIN_OUT_DONE = 1, PIN_OUT_OPENED = 100;

    /// <summary>A key, or the text itself.</summary>
    [Words] public string m_Msg = "";
    public bool dontDestroyOnLoad;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_OPEN) return;
        // The flag decides, not the text: whatever Get returns for an unknown key is dropped in
        // favour of m_Msg.
        string text = LocalizedText.Get(m_Msg, out bool found);
        EmbedSystemMessage.Create(found ? text : m_Msg, _ => ActivateOutputLinks(PIN_OUT_DONE), dontDestroyOnLoad);
        ActivateOutputLinks(PIN_OUT_OPENED);
    }
}

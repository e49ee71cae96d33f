/*
 * Asks an embedded yes/no question from a flow graph; Opened fires without waiting for the answer,
 * which arrives later through the callback.
 */
namespace VIDA;

[NodeType("UI/EmbedWindowYesNo", DefaultNodeColor)]
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input)]
[Pin(PIN_OUT_YES, "Yes", PinTypes.Output)]
[Pin(PIN_OUT_NO, "No", PinTypes.Output)]
[Pin(PIN_OUT_OPENED, "Opened", PinTypes.Output)]
public class FlowNode_EmbedWindowYesNo : FlowNode
{
    public const int PIN_IN_OPEN = 10, PIN_OUT_YES = 1, PIN_OUT_NO = 2, PIN_OUT_OPENED = 100;

    /// <summary>A key, or the text itself.</summary>
    public string m_Msg = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_OPEN) return;
        string text = LocalizedText.Get(m_Msg, out bool found);
        // An unknown key is shown as it was written. The callback's true leads to pin 1, false to
        // pin 2.
        EmbedWindowYesNo.Create(found ? text : m_Msg, yes => ActivateOutputLinks(yes ? PIN_OUT_YES : PIN_OUT_NO));
        ActivateOutputLinks(PIN_OUT_OPENED);
    }
}

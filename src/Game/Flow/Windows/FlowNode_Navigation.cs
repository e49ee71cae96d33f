/*
 * Turns the pins of a flow graph into calls on NavigationWindow, which keeps the balloon itself.
 * Showing makes sure that the shared template is there, then hands it over with the localised text
 * of TextID and the alignment. Discarding takes either whatever balloon is current or only the one
 * with this node's text.
 */
namespace VIDA;

/// <summary>Shows a hint, or sends it away.</summary>
[NodeType("UI/Navigation", DefaultNodeColor)]
[Pin(PIN_IN_SHOW, "Show", PinTypes.Input)]
[Pin(PIN_IN_DISCARD, "Discard", PinTypes.Input)]
[Pin(PIN_IN_DISCARD_THIS, "Discard This", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
[Pin(PIN_OUT_DISCARDED, "Destory", PinTypes.Output)]
public class FlowNode_Navigation : FlowNode
{
    public const int PIN_IN_SHOW = 1, PIN_IN_DISCARD = 2, PIN_IN_DISCARD_THIS = 99, PIN_OUT_DONE = 10, PIN_OUT_DISCARDED = 11;

    private static NavigationWindow? m_Template; // one for all, loaded once

    public NavigationWindow? Template;
    public string TemplatePath = "UI/TutNav";

    /// <summary>Key of the hint.</summary>
    public string TextID = "";
    public NavigationWindow.Alignment Alignment;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_SHOW:
                LoadTemplate();
                NavigationWindow.Show(m_Template, LocalizedText.Get(TextID), Alignment);
                ActivateOutputLinks(PIN_OUT_DONE);
                break;
            case PIN_IN_DISCARD:
                NavigationWindow.DiscardCurrent();
                ActivateOutputLinks(PIN_OUT_DONE);
                ActivateOutputLinks(PIN_OUT_DISCARDED);
                break;
            // The text serves as the balloon's identity, so a hint with other words stays. This
            // pin fires no output.
            case PIN_IN_DISCARD_THIS:
                NavigationWindow.DiscardByTxt(LocalizedText.Get(TextID));
                break;
        }
    }

    protected override void OnDestroy()
    {
        NavigationWindow.DiscardCurrent();
        base.OnDestroy();
    }

    private void LoadTemplate()
    {
        // A path that loads nothing leaves m_Template empty; NavigationWindow.Show then does
        // nothing, and the next Show pin tries the load again.
        if (string.IsNullOrEmpty(TemplatePath) || m_Template || AssetManager.Load<GameObject>(TemplatePath) is not { } loaded) return;
        m_Template = loaded.Get<NavigationWindow>();
        if (!m_Template) DebugUtility.LogError("Failed is NavigationWindow Class!");
    }
}

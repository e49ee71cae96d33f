namespace VIDA;

/// <summary>Shows a hint, or sends it away.</summary>
[NodeType("UI/Navigation", DefaultNodeColor)]
[Pin(1, "Show", PinTypes.Input)]
[Pin(2, "Discard", PinTypes.Input)]
[Pin(99, "Discard This", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
[Pin(11, "Destory", PinTypes.Output)]
public class FlowNode_Navigation : FlowNode
{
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
            case 1:
                LoadTemplate();
                NavigationWindow.Show(m_Template, LocalizedText.Get(TextID), Alignment);
                ActivateOutputLinks(10);
                break;
            case 2:
                NavigationWindow.DiscardCurrent();
                ActivateOutputLinks(10);
                ActivateOutputLinks(11);
                break;
            case 99:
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
        if (string.IsNullOrEmpty(TemplatePath) || m_Template || AssetManager.Load<GameObject>(TemplatePath) is not { } loaded) return;
        m_Template = loaded.Get<NavigationWindow>();
        if (!m_Template) DebugUtility.LogError("Failed is NavigationWindow Class!");
    }
}

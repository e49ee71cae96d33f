using Vrn;

namespace VIDA;

/// <summary>A screen that has a page of its own on the game's site.</summary>
public interface IWebHelp
{
    bool GetHelpURL(out string url, out string title);
}

/// <summary>Opens that page, and can be pressed only while there is one.</summary>
public class WebHelpButton : VIDA_Button
{
    /// <summary>The screen is looked for here and below.</summary>
    public GameObject? Target;

    /// <summary>Left empty, it is the one that the settings name.</summary>
    public string PrefabPath = "";
    public bool useOrvauth = true, useGachaPrefix;

    private IWebHelp? mInterface;

    public void ShowWebHelp()
    {
        if (!IsInteractable() || mInterface.OrNull() is not { } help || !help.GetHelpURL(out string url, out string title)) return;
        var settings = GameSettings.Instance;
        string? path = PrefabPath.Length > 0 ? PrefabPath : settings.WebHelp_PrefabPath;
        if (string.IsNullOrEmpty(path) || AssetManager.Load<GameObject>(path).OrNull()?.Get<WebView>() is not { } template) return;
        var page = Objects.Copy(template);
        LieOver(page);
        if (!string.IsNullOrEmpty(title)) page.SetTitleText(title);
        if (useOrvauth) VrncBridge.SetWebViewHeaders(page.SetHeaderField);
        page.OpenURL(settings.WebHelp_URLMode.ComposeURL(url, useGachaPrefix), false, true, false);
    }

    /// <summary>Chat and the like lie above all ordinary windows, and so does what they open.</summary>
    private void LieOver(WebView page)
    {
        if (this.InParents<Canvas>() is not { } own || page.InParents<Canvas>() is not { } canvas || own.Root.SortingOrder <= canvas.SortingOrder) return;
        canvas.Get<CanvasStack>()?.BecomeSystem((own.Root.Get<CanvasStack>()?.Priority ?? 0) + 1);
    }

    protected override void Start()
    {
        base.Start();
        mInterface = Target.OrNull()?.AllInChildren<IWebHelp>(inactive: true).FirstOrDefault();
        Clicked.Add(ShowWebHelp);
    }

    protected override void Update()
    {
        base.Update();
        Interactable = mInterface.OrNull()?.GetHelpURL(out _, out _) == true;
    }
}

/// <summary>Leaves the address of the site's general help for the next <see cref="SharedWebWindow"/>.</summary>
[NodeType("UI/Helpwindow", DefaultNodeColor)]
[Pin(0, "Setup", PinTypes.Input, 0)]
[Pin(100, "Finish", PinTypes.Output, 100)]
public class FlowNode_HelpWindow : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        FlowNode_Variable.Set(SharedWebWindow.TitleVariable, LocalizedText.Get("sys.CONFIG_BTN_HELP"));
        FlowNode_Variable.Set(SharedWebWindow.AddressVariable, Network.SiteHost + "notice/detail/help/index");
        ActivateOutputLinks(100);
    }
}

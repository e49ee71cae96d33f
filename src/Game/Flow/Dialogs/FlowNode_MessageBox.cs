/*
 * Shows message windows for a flow graph, in variants that share one life cycle.
 * FlowNode_MessageBoxNoTitle holds it: OnActivate builds the text, calls the virtual Open and
 * keeps the window in winGO until End fires an output. Subclasses replace Words for the text or
 * Open for the window, and an Open must hand OnClick to its window. FlowNode_MessageBoxClosing
 * takes its cycle from FlowNode_YesNoDialog instead.
 */
namespace VIDA;

/// <summary>Shows a message with one button.</summary>
[NodeType("UI/MessageBoxNoTitle", DefaultNodeColor)]
[Pin(PIN_OUT_CLOSED, "Closed", PinTypes.Output)]
public class FlowNode_MessageBoxNoTitle : FlowNode_DialogBase
{
    public const int PIN_OUT_CLOSED = 1;

    /// <summary>
    /// Set while a window waits for its end. A click that arrives after a forced close finds it
    /// null and is ignored.
    /// </summary>
    private GameObject? winGO;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_OPEN)
        {
            FindParent();
            winGO = Open(Message());
            FreeFromGameTime(winGO);
            ActivateOutputLinks(PIN_OUT_OPENED);
        }
        else if (pinID == PIN_IN_FORCE_CLOSE && winGO)
        {
            winGO!.Get<UIDialog>()?.BeginClose();
            End(PIN_OUT_FORCE_CLOSED);
        }
    }

    protected virtual GameObject? Open(string text) => UIUtility.SystemMessage(text, OnClick, parent, systemModal, systemModalPriority);

    protected void OnClick(GameObject? go)
    {
        if (winGO) End(PIN_OUT_CLOSED);
    }

    private void End(int pinID)
    {
        // Cleared first, so that a graph which reopens the node from this output keeps its new
        // window.
        winGO = null;
        ActivateOutputLinks(pinID);
    }
}

/// <summary>Its text is a format.</summary>
[NodeType("UI/MessageBoxFormat", DefaultNodeColor)]
public class FlowNode_MessageBoxFormat : FlowNode_MessageBoxNoTitle
{
    public string[] arguments = [];

    /// <summary>
    /// Only Text is looked up as a key; the arguments go in as they stand.
    /// </summary>
    protected override string Words => LocalizedText.Get(Text, [.. arguments]);
}

[NodeType("UI/MessageBox", DefaultNodeColor)]
public class FlowNode_MessageBox : FlowNode_MessageBoxNoTitle
{
    /// <summary>Key of the title.</summary>
    [Words] public string Caption = "";

    protected override GameObject? Open(string text) => UIUtility.SystemMessage(LocalizedText.Get(Caption), text, OnClick, parent, systemModal, systemModalPriority);
}

/// <summary>Shows its message in a window of its own.</summary>
[NodeType("UI/MessageBoxCustum", DefaultNodeColor)]
public class FlowNode_MessageBoxCustum : FlowNode_MessageBox
{
    public string ResourcePath = "";

    protected override GameObject? Open(string text)
    {
        var loaded = AssetManager.Load<GameObject>(ResourcePath);
        // One pattern catches both a missing asset and a missing component; the log then tells
        // them apart by testing loaded.
        if (loaded?.Get<Win_Btn_Decide_Title_Flx>() is not { } template)
        {
            DebugUtility.LogError("FlowNode_MessageBoxCustum/" + (loaded is null ? $"Load failed. '{ResourcePath}'" : "Component not attached. 'Win_Btn_Decide_Title_Flx'"));
            // Leaves winGO null: Opened still fires, but a later ForceClose does nothing.
            return null;
        }
        var canvas = UIUtility.PushCanvas(systemModal, systemModalPriority);
        if (parent) canvas.Transform.SetParent(parent!.Transform);
        var window = Objects.Copy(template, canvas.Transform);
        GameUtility.SetText(window.Text_Title, LocalizedText.Get(Caption));
        GameUtility.SetText(window.Text_Message, text);
        // Without this link the button would never reach End, and Closed wouldn't fire.
        window.OnClickYes = OnClick;
        return window.GameObject;
    }
}

/// <summary>A question whose text names the player's customer code and the coins that were paid for.</summary>
[NodeType("UI/MessageBoxClosing", DefaultNodeColor)]
public class FlowNode_MessageBoxClosing : FlowNode_YesNoDialog
{
    /// <summary>
    /// Evaluated at each opening, so the coins are current. The text must expect the code first and
    /// the coins second.
    /// </summary>
    protected override string Words => LocalizedText.Get(Text, GameUtility.Config_OkyakusamaCode, GameManager.Instance.Player.PaidCoin);
}

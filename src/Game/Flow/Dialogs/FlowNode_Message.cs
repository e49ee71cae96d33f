/*
 * Drives a window that the player can't answer. Open copies the template from the game settings
 * onto a newly pushed canvas, fills it and keeps it in m_Window, through which a later ForceClose
 * reaches it.
 */
namespace VIDA;

/// <summary>Shows a message without buttons until the graph closes it or its time is over.</summary>
[NodeType("UI/Message", DefaultNodeColor)]
[Pin(PIN_OUT_CLOSED, "Closed", PinTypes.Output)]
public class FlowNode_Message : FlowNode_DialogBase
{
    public const int PIN_OUT_CLOSED = 1;

    /// <summary>Lets the text breathe.</summary>
    public bool anim;

    /// <summary>Covers what lies behind.</summary>
    public bool input;
    public float bgAlpha;

    /// <summary>Seconds after which it closes by itself; 0 for never.</summary>
    public float autoClose;
    private Win_SysMessage_Flx? m_Window;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_OPEN) Open();
        else if (pinID == PIN_IN_FORCE_CLOSE && m_Window) ForceClose(m_Window!);
    }

    private void Open()
    {
        // Has to come before Create, which hangs the new canvas under the parent found here.
        FindParent();
        m_Window = Create();
        if (m_Window)
        {
            GameUtility.SetText(m_Window!.Text_Message, Message());
            m_Window.Initialize(input, bgAlpha);
            if (anim) m_Window.StartAnim();
            // Zero and negative values start no timer.
            if (autoClose > 0) m_Window.AutoClose(autoClose);
            FreeFromGameTime(m_Window.GameObject);
        }
        // Fires also when Create returned null, so a missing template is logged but doesn't hold
        // up the graph.
        ActivateOutputLinks(PIN_OUT_OPENED);
    }

    private Win_SysMessage_Flx? Create()
    {
        if (GameSettings.Instance.Dialogs.SysMsgDialog.OrNull() is not { } template)
        {
            EngineLog.Error("There is no template of a message in the game settings.");
            return null;
        }
        var canvas = UIUtility.PushCanvas(systemModal, systemModalPriority);
        if (parent) canvas.Transform.SetParent(parent!.Transform);
        var window = Objects.Copy(template);
        window.Transform.SetParent(canvas.Transform, keepWorld: false);
        return window;
    }

    private void ForceClose(Win_SysMessage_Flx window)
    {
        window.BeginClose();
        // Forgotten before the output fires: if the graph opens the node again at once, the new
        // window isn't wiped from the field.
        m_Window = null;
        ActivateOutputLinks(PIN_OUT_FORCE_CLOSED);
    }
}

namespace VIDA;

/// <summary>Shows a message without buttons until the graph closes it or its time is over.</summary>
[NodeType("UI/Message", DefaultNodeColor)]
[Pin(1, "Closed", PinTypes.Output)]
public class FlowNode_Message : FlowNode_DialogBase
{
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
        if (pinID == 10) Open();
        else if (pinID == 11 && m_Window) ForceClose(m_Window!);
    }

    private void Open()
    {
        FindParent();
        m_Window = Create();
        if (m_Window)
        {
            GameUtility.SetText(m_Window!.Text_Message, Message());
            m_Window.Initialize(input, bgAlpha);
            if (anim) m_Window.StartAnim();
            if (autoClose > 0) m_Window.AutoClose(autoClose);
            FreeFromGameTime(m_Window.GameObject);
        }
        ActivateOutputLinks(100);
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
        m_Window = null;
        ActivateOutputLinks(101);
    }
}

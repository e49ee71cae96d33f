namespace VIDA;

/// <summary>A window that waits, closed, until its graph opens it, and leaves by an output once it has gone.</summary>
/// <param name="closed">That output.</param>
public abstract class FlowPanel<TSelf, TParam>(int closed) : FlowWindowBase
    where TSelf : FlowPanel<TSelf, TParam>
    where TParam : FlowWindowBase.SerializeParamBase
{
    protected TParam m_Param;
    protected SerializeValueList m_ValueList;
    private bool m_Destroy;

    public static TSelf? instance { get; private set; }

    public override void Initialize(SerializeParamBase param)
    {
        instance = (TSelf)this;
        base.Initialize(param);
        m_Param = param as TParam ?? throw new InvalidCastException(this + " > Failed serializeParam null.");
        m_ValueList = m_Window!.Get<SerializeValueBehaviour>()?.list ?? new();
        Close(true);
    }

    public override void Release()
    {
        base.Release();
        instance = null;
    }

    public override int Update()
    {
        base.Update();
        if (m_Destroy && isClosed)
        {
            SetActiveChild(false);
            return closed;
        }
        RefreshUI();
        return -1;
    }

    /// <summary>Each frame while the window is there.</summary>
    protected abstract void RefreshUI();

    /// <summary>Two tabs fetch their lists, so they rest while the game talks to the server.</summary>
    protected void AllowTabs()
    {
        bool allowed = CriticalSection.GetActive() == 0;
        m_ValueList.SetInteractable("tgl_receive", allowed);
        m_ValueList.SetInteractable("tgl_send", allowed);
    }

    protected void Leave()
    {
        m_Destroy = true;
        Close();
    }
}

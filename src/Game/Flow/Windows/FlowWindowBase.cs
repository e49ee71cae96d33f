using System.Collections;

namespace VIDA;

/// <summary>
/// A window that code drives. Input pins wait for the next frame, and as long as the window has tasks; what it answers leaves
/// through the node that hosts it.
/// </summary>
public abstract partial class FlowWindowBase
{
    protected FlowWindowController? m_Controller;
    protected GameObject? m_Window;
    protected Animator? m_Animator;
    private AnimState m_AnimState;
    private bool m_StartUp;
    private readonly List<int> m_Request = [];
    private bool m_AnimStart;
    private int m_FrameCount;
    private readonly List<IEnumerator?> m_TaskReq = [];

    public virtual string name => "FriendPresentWindowBase";

    public bool isValid => m_Window;
    public bool isOpen => m_AnimState == AnimState.OPEN;
    public bool isClose => m_AnimState == AnimState.CLOSE;
    public bool isOpened => m_AnimState == AnimState.OPENED;
    public bool isClosed => m_AnimState == AnimState.CLOSED;

    public virtual void Initialize(SerializeParamBase param)
    {
        m_Request.Clear();
        if (!param.window) return;
        m_Window = param.window!;
        m_Animator = m_Window.Get<Animator>();
        m_Window.SetActive(true);
    }

    public virtual void Release()
    {
        ClearTask();
        m_Request.Clear();
    }

    public virtual void Start() => StartUp();

    /// <summary>Once a frame while no task runs. Answers an output pin or -1.</summary>
    public virtual int Update()
    {
        if (m_AnimState == AnimState.CLOSE && IsState("closed"))
        {
            Fire(OnClosed());
            m_AnimState = AnimState.CLOSED;
        }
        else if (m_AnimState == AnimState.OPEN)
        {
            // The frame that opens the window shows its first pose; only the next one sets it moving.
            if (m_AnimStart && Clock.Frame != m_FrameCount)
            {
                if (m_Animator) m_Animator!.SetBool("close", false);
                m_AnimStart = false;
                m_FrameCount = 0;
            }
            if (IsState("opened"))
            {
                Fire(OnOpened());
                m_AnimState = AnimState.OPENED;
            }
        }
        return -1;
    }

    /// <summary>Reacts to an input pin. Answers an output pin or -1.</summary>
    public virtual int OnActivate(int pinId) => -1;

    public virtual int OnOpened() => -1;

    public virtual int OnClosed() => -1;

    public bool IsStartUp() => m_StartUp;

    public void StartUp() => m_StartUp = true;

    public void RequestPin(int pinId) => m_Request.Add(pinId);

    /// <summary>Work that goes on once a frame; requests wait for it.</summary>
    public void AddTask(IEnumerator task) => m_TaskReq.Add(task);

    public void ClearTask() => m_TaskReq.Clear();

    public void Open()
    {
        m_AnimState = AnimState.OPEN;
        m_AnimStart = true;
        m_FrameCount = Clock.Frame;
        SetActiveChild(true);
    }

    public void Close(bool immediate = false)
    {
        m_AnimState = AnimState.CLOSE;
        if (!m_Window || !m_Animator) return;
        m_Animator!.SetBool("close", true);
        if (!immediate) return;
        m_Animator.Play("closed");
        SetActiveChild(false);
    }

    /// <summary>Whether the window's motion is there. Without a motion it always is.</summary>
    public bool IsState(string stateName) =>
        !m_Window || m_Animator.OrNull() is not { ClipCount: > 0 } animator || animator.State().Is(stateName);

    /// <summary>One step of the window, driven by its controller.</summary>
    internal void Step(FlowWindowController controller)
    {
        m_Controller = controller;
        if (m_TaskReq.Count > 0) RunTasks();
        else
        {
            for (int i = 0; i < m_Request.Count; i++) Fire(OnActivate(m_Request[i]));
            m_Request.Clear();
            Fire(Update());
        }
        m_Controller = null;
    }

    private void RunTasks()
    {
        for (int i = 0; i < m_TaskReq.Count;)
        {
            if (m_TaskReq[i]?.MoveNext() == true) i++;
            else if (i < m_TaskReq.Count) m_TaskReq.RemoveAt(i);
        }
    }

    private void Fire(int pinId)
    {
        if (pinId != -1) m_Controller?.ActivateOutputLinks(pinId);
    }

    public enum AnimState
    {
        IDEL = 0,
        OPEN = 1,
        CLOSE = 2,
        OPENED = 3,
        CLOSED = 4,
    }

    /// <summary>What a window needs from the node that hosts it, and which window it is for.</summary>
    [Serializable]
    public abstract class SerializeParamBase
    {
        public GameObject? window;

        public abstract Type type { get; }
    }
}

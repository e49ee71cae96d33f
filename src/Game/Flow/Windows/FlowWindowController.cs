/*
 * Stands between a node's graph and its windows. An input pin is queued in every window, and
 * Update then steps the windows in the order they were added. Each window gets the controller for
 * the length of its step, and through it fires output pins on the node. Initialize must have named
 * the node before any output can leave.
 */
namespace VIDA;

/// <summary>Owns the windows of a node and carries pins both ways.</summary>
public class FlowWindowController
{
    private FlowNode? m_FlowNode;
    private readonly List<FlowWindowBase> m_List = [];

    /// <summary>
    /// While false, pins are dropped in both directions, not kept for later; Update still steps the
    /// windows.
    /// </summary>
    public bool enabled { get; set; } = true;

    public void Initialize(FlowNode node) => m_FlowNode = node;

    /// <summary>Makes the window that a block of settings is for.</summary>
    public void Add(FlowWindowBase.SerializeParamBase param)
    {
        // CreateInstance needs a public constructor without parameters and throws if the type has
        // none.
        if (!param.window || Activator.CreateInstance(param.type) is not FlowWindowBase window) return;
        window.Initialize(param);
        m_List.Add(window);
    }

    public void Remove(FlowWindowBase window)
    {
        window.Release();
        m_List.Remove(window);
    }

    public FlowWindowBase? GetWindow(string name) => m_List.Find(w => w.name == name);

    /// <summary>
    /// Wants the exact type, whereas the generic overload also accepts a derived one.
    /// </summary>
    public FlowWindowBase? GetWindow(Type type) => m_List.Find(w => w.GetType() == type);

    public T? GetWindow<T>() where T : FlowWindowBase => m_List.OfType<T>().FirstOrDefault();

    public bool IsStartUp() => m_List.TrueForAll(w => w.IsStartUp());

    public void OnActivate(int pinId)
    {
        if (!enabled) return;
        foreach (var window in m_List) window.RequestPin(pinId);
    }

    public void ActivateOutputLinks(int pinId)
    {
        if (enabled && m_FlowNode) m_FlowNode!.ActivateOutputLinks(pinId);
    }

    public void Start()
    {
        // Walks a copy, so a window may add or remove windows while it starts.
        foreach (var window in m_List.ToArray()) window.Start();
    }

    public void Update()
    {
        // Goes by index because a step can fire outputs that change the list, which would break a
        // foreach. A window added meanwhile is still stepped in this frame.
        for (int i = 0; i < m_List.Count; i++) m_List[i].Step(this);
    }

    public void Release()
    {
        foreach (var window in m_List.ToArray()) window.Release();
        m_List.Clear();
    }
}

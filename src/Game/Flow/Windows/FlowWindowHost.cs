/*
 * Ties a FlowWindowController to the life of a node. Awake builds the windows from the settings,
 * Start starts them, Update steps them and OnDestroy releases them, so a subclass that overrides
 * one of these must call the base.
 */
namespace VIDA;

/// <summary>A node that hosts windows, one for each block of settings.</summary>
public abstract class FlowWindowHost : FlowNodePersistent
{
    protected readonly FlowWindowController m_WindowController = new();

    protected abstract FlowWindowBase.SerializeParamBase[] Windows { get; }

    public override void OnActivate(int pinID) => m_WindowController.OnActivate(pinID);

    protected override void Awake()
    {
        base.Awake();
        m_WindowController.Initialize(this);
        foreach (var window in Windows) m_WindowController.Add(window);
    }

    protected override void Start() => m_WindowController.Start();

    protected override void Update() => m_WindowController.Update();

    protected override void OnDestroy()
    {
        m_WindowController.Release();
        base.OnDestroy();
    }
}

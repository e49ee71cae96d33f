namespace VIDA;

/// <summary>A node whose per-frame update runs from the start.</summary>
public abstract class FlowNodePersistent : FlowNode
{
    protected override void Awake()
    {
        Enabled = false;
        Enabled = true;
    }
}

namespace VIDA;

/// <summary>A screen, a window or a part of one that takes part in the graph around it.</summary>
public abstract class Screen : Widget, IFlowInterface
{
    /// <summary>The graph reached an input.</summary>
    public virtual void Activated(int pinID)
    {
    }

    /// <summary>Goes on in the graph from an output.</summary>
    protected void Fire(int pin) => FlowNode_GameObject.ActivateOutputLinks(this, pin);
}

namespace Engine;

/// <summary>A component that lives on a rectangle and hears of its changes.</summary>
[Needs(typeof(RectTransform))]
public abstract class UiBehaviour : Component
{
    /// <summary>The rectangle got another size. Runs inside the call that changed it.</summary>
    protected internal virtual void OnRectChanged()
    {
    }

    /// <summary>Children came, went or changed order.</summary>
    protected internal virtual void OnChildrenChanged()
    {
    }

    internal void CallRectChanged()
    {
        if (Running) Lifecycle.Guard(this, static c => ((UiBehaviour)c).OnRectChanged());
    }

    internal void CallChildrenChanged()
    {
        if (Running) Lifecycle.Guard(this, static c => ((UiBehaviour)c).OnChildrenChanged());
    }
}

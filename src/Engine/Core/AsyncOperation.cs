namespace Engine;

/// <summary>
/// Work that ends later. <see cref="IsDone"/> must become true without the loop turning, since callers also wait for it
/// while they hold the main thread.
/// </summary>
public abstract class AsyncOperation
{
    public abstract bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    public virtual float Progress => IsDone ? 1 : 0;
}

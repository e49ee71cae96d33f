namespace VIDA;

/// <summary>A command that changes something over some seconds, while the script waits or goes on.</summary>
public abstract class TimedAction : EventAction
{
    protected float Elapsed { get; set; }

    protected abstract float Seconds { get; }
    protected abstract bool IsAsync { get; }

    public override void Update()
    {
        Elapsed += Clock.Delta;
        bool over = Elapsed >= Seconds;
        Step(over ? 1 : Elapsed / Seconds);
        if (!over) return;
        Finish();
        End(IsAsync);
    }

    /// <summary>False if there is nothing to do.</summary>
    protected virtual bool Begin() => true;

    /// <param name="share">From 0 to 1.</param>
    protected virtual void Step(float share)
    {
    }

    protected virtual void Finish()
    {
    }

    protected sealed override void OnActivate()
    {
        Elapsed = 0;
        if (Begin()) Release(IsAsync);
        else ActivateNext();
    }
}

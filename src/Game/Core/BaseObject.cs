namespace VIDA;

/// <summary>Base of plain objects that are loaded, updated and released.</summary>
public abstract class BaseObject
{
    protected bool mInitialized;
    protected bool mPaused;

    public bool IsInitialized { get => mInitialized; set => mInitialized = value; }
    public bool IsPaused { get => mPaused; set => mPaused = value; }

    public virtual bool Load() => true;

    public virtual void Release()
    {
    }

    public virtual void Update()
    {
    }
}

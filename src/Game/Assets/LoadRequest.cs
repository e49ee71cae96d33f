using System.Collections;

namespace VIDA;

/// <summary>An asset on its way. Also a task to wait for.</summary>
public class LoadRequest : IEnumerator
{
    public virtual EngineObject? asset => null;
    public virtual bool isDone => true;
    public virtual float progress => 0;
    public object? Current => null;

    public virtual bool MoveNext() => false;

    public void Reset()
    {
    }

    public virtual void KeepSourceAlive()
    {
    }
}

/// <summary>A load of what the program was installed with.</summary>
public class ResourceLoadRequest(EngineObject? loaded) : LoadRequest
{
    private readonly EngineObject? mAsset = loaded;

    public override EngineObject? asset => mAsset.OrNull();
    public override float progress => asset is null ? 0 : 1;
}

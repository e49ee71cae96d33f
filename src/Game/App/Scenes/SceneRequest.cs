using System.Collections;

namespace VIDA;

/// <summary>A scene on its way; a task can wait for it.</summary>
public abstract class SceneRequest : IEnumerator
{
    public string SceneName = "";

    public abstract bool ActivateScene();
    public abstract bool IsActivated { get; }
    public abstract bool isDone { get; }
    public abstract bool canBeActivated { get; }

    public virtual void Reset()
    {
    }

    public abstract bool MoveNext();
    public abstract object? Current { get; }
    public virtual float progress => 0;
    public abstract bool isAdditive { get; }
}

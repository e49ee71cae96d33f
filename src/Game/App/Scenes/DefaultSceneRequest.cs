/*
 * Wraps an engine scene load so that loading and showing are separate steps. The constructor holds
 * the activation back, a caller polls canBeActivated, and ActivateScene releases the load once and
 * tells AssetManager.
 */
namespace VIDA;

/// <summary>A scene that the engine reads. It waits until it is activated.</summary>
public class DefaultSceneRequest : SceneRequest
{
    private readonly SceneLoad? mRequest;
    private readonly bool mAdditive;
    private bool mSceneActivated;

    public DefaultSceneRequest(SceneLoad? request, bool additive)
    {
        (mRequest, mAdditive) = (request, additive);
        if (request is not null) request.AllowActivation = false;
    }

    public override bool IsActivated => mSceneActivated;
    public override bool isDone => mSceneActivated && mRequest?.IsDone == true;
    /// <summary>
    /// This can't wait for isDone, which needs the activation first. A null request compares as
    /// false here.
    /// </summary>
    public override bool canBeActivated => mRequest?.Progress >= 0.9f;
    public override object? Current => null;
    public override float progress => mRequest?.Progress ?? 0;
    public override bool isAdditive => mAdditive;

    public override bool ActivateScene()
    {
        if (mSceneActivated) return true;
        if (mRequest is not null) mRequest.AllowActivation = true;
        mSceneActivated = true;
        AssetManager.OnSceneActivate(this);
        return true;
    }

    /// <summary>
    /// A null request ends a task's wait at once.
    /// </summary>
    public override bool MoveNext() => mRequest is not null && !isDone;
}

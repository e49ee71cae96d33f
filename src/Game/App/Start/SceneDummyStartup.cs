using System.Collections;

namespace VIDA;

/// <summary>The start of a scene that is tried by itself: it makes a fresh hub and loads nothing.</summary>
public class SceneDummyStartup : Scene
{
    protected override void Awake()
    {
        base.Awake();
        UrlScheme.Instance.Ensure();
        NetworkError.Instance.Ensure();
    }

    protected override void Start() => StartTask(Begin());

    private static IEnumerator Begin()
    {
        yield return WaitFor.Seconds(SceneStartup.FirstWait);
        if (GameManager.GetInstanceIfInitialized() is { } hub) Objects.DestroyNow(hub.GameObject);
        GameManager.Instance.Ensure();
    }
}

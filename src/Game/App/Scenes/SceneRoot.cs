namespace VIDA;

/// <summary>Stands on the top object of every scene and tells that it woke.</summary>
public class SceneRoot : Component
{
    protected override void Awake()
    {
        GameUtility.SetCurrentScene();
        SceneAwakeObserver.Invoke(GameObject);
    }
}

namespace VIDA;

/// <summary>A part of a scene that follows the one before it. All of them are known in their order.</summary>
public class TunagiScene : Component
{
    /// <summary>Has the next one begin switched off.</summary>
    public static bool AutoDeactivateScene;
    public static Action<TunagiScene>? OnLoadComplete;

    private static readonly List<TunagiScene> mScenes = [];

    public float ZMin;
    public float ZMax = 15;

    public static int SceneCount => mScenes.Count;
    public static TunagiScene? FirstScene => mScenes.FirstOrDefault();
    public static TunagiScene? LastScene => mScenes.LastOrDefault();

    public static void SetScenesActive(bool active) => mScenes.ForEach(scene => scene.GameObject.SetActive(active));

    public static void PopFirstScene() => Objects.DestroyNow(FirstScene.OrNull()?.GameObject);

    public static void DestroyAllScenes()
    {
        while (LastScene is { } scene) Objects.DestroyNow(scene.GameObject);
    }

    protected override void Awake()
    {
        mScenes.Add(this);
        OnLoadComplete?.Invoke(this);
        if (!AutoDeactivateScene) return;
        GameObject.SetActive(false);
        AutoDeactivateScene = false;
    }

    protected override void OnDestroy() => mScenes.Remove(this);
}

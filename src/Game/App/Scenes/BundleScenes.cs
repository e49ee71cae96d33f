namespace VIDA;

/// <summary>A scene that comes as one template in a bundle.</summary>
public class BundleSceneRequest(LoadRequest? request, bool additive) : SceneRequest
{
    public const string EmptyScene = "EmptyScene";

    private bool mSceneActivated;

    public override bool IsActivated => mSceneActivated;
    public override bool isAdditive => additive;
    public override bool canBeActivated => request is { isDone: true };
    public override bool isDone => mSceneActivated && progress >= 1;
    public override float progress => request?.progress ?? 0;
    public override object? Current => null;

    public override bool MoveNext() => request is { isDone: false };

    public override bool ActivateScene()
    {
        if (!canBeActivated || mSceneActivated) return mSceneActivated;
        var root = request!.asset as GameObject;
        if (!additive)
        {
            SceneAssetBundleLoader.SceneBundle = root;
            SceneManager.Load(EmptyScene);
        }
        else if (root is not null)
        {
            Objects.Copy(root);
        }
        return mSceneActivated = true;
    }
}

/// <summary>Stands in the empty scene, and puts the one that waits in its own place.</summary>
public class SceneAssetBundleLoader : Component
{
    public static GameObject? SceneBundle { get; set; }

    protected override void Start()
    {
        if (SceneBundle.OrNull() is { } root) Objects.Copy(root);
        SceneBundle = null;
        Objects.Destroy(GameObject);
    }
}

/// <summary>The top of such a scene, which goes with the last thing in it.</summary>
public class SceneAssetBundle : Component
{
    protected override void LateUpdate()
    {
        if (Transform.ChildCount == 0) Objects.Destroy(GameObject);
    }
}

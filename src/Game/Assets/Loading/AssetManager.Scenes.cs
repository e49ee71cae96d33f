namespace VIDA;

// Scenes that were asked for here, with the bundles they came from.
public partial class AssetManager
{
    private readonly List<ManagedScene> mScenes = [];
    private readonly List<SceneRequest> mSceneRequests = [];
    private readonly List<string> mRemoveSceneAssetLists = [];

    /// <summary>Nothing when there is no such scene. The scene waits until its request activates it.</summary>
    public static SceneRequest? LoadSceneAsync(string name, bool additive)
    {
        name = GetLocalizedObjectName(name);
        if (!additive) RemoveWeakAsset();
        var manager = Instance;
        var scene = manager.Open(name);
        if (SceneManager.LoadAsync(name, additive) is not { } load)
        {
            scene.Drop();
            return null;
        }
        AssetBundleUnloader.AddAsyncOperation(load);
        scene.Request = new DefaultSceneRequest(load, additive) { SceneName = name };
        manager.mScenes.Add(scene);
        manager.mSceneRequests.Add(scene.Request);
        return scene.Request;
    }

    public static void LoadSceneImmediate(string name, bool additive)
    {
        if (!additive) RemoveWeakAsset();
        name = GetLocalizedObjectName(name);
        var manager = Instance;
        var scene = manager.Open(name);
        SceneManager.Load(name, additive);
        if (!additive) manager.ReleaseSceneAssetBundles();
        scene.Drop();
    }

    /// <summary>Called by a request that lets its scene come.</summary>
    public static void OnSceneActivate(SceneRequest request)
    {
        if (mInstance.OrNull() is not { } manager || manager.mScenes.Find(scene => scene.Request == request) is not { } scene) return;
        if (!request.isAdditive) manager.Drop(other => other != scene && other.Request is null);
        scene.Request = null;
    }

    /// <summary>Removes the oldest scene of that name that was loaded here; with force, whoever loaded it.</summary>
    public static void UnloadScene(string name, bool force)
    {
        if (force)
        {
            SceneManager.Unload(name);
        }
        else if (mInstance.OrNull() is { } manager && manager.mScenes.Find(scene => scene.Name == name) is { } scene)
        {
            scene.Drop();
            manager.mScenes.Remove(scene);
            SceneManager.Unload(name);
        }
    }

    /// <summary>Lets the newest scene of that name do without its bundles.</summary>
    public static void RemoveSceneAsset(string name)
    {
        if (mInstance.OrNull() is { } manager) manager.mScenes.FindLast(scene => scene.Name == name)?.Drop();
    }

    public void ReleaseSceneAssetBundles() => Drop(static _ => true);

    // A scene's bundles are let go one frame after it stands.
    private void UpdateScenes()
    {
        if (mSceneRequests.Count == 0) AssetBundleUnloader.ReserveUnload(force: false);
        foreach (string name in mRemoveSceneAssetLists) RemoveSceneAsset(name);
        mRemoveSceneAssetLists.Clear();
        for (int i = mSceneRequests.Count - 1; i >= 0; i--)
        {
            if (!mSceneRequests[i].isDone) continue;
            if (mSceneRequests[i].SceneName.Length > 0) mRemoveSceneAssetLists.Add(mSceneRequests[i].SceneName);
            mSceneRequests.RemoveAt(i);
        }
    }

    private ManagedScene Open(string name)
    {
        var scene = new ManagedScene(name);
        if (AssetList.FindItemByPath(name) is { } item) OpenAssetBundleAndDependencies(item, 1, scene.AssetBundles);
        return scene;
    }

    private void Drop(Predicate<ManagedScene> which)
    {
        foreach (var scene in mScenes)
            if (which(scene)) scene.Drop();
        mScenes.RemoveAll(which);
    }

    private sealed class ManagedScene(string name)
    {
        public string Name => name;
        public List<AssetBundleCache> AssetBundles { get; } = [];

        /// <summary>Until the scene is let in.</summary>
        public SceneRequest? Request { get; set; }

        public void Drop()
        {
            foreach (var bundle in AssetBundles) bundle.RemoveReferencer(1);
            AssetBundles.Clear();
        }
    }
}

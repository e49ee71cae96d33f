namespace VIDA;

/// <summary>Scenes that were asked for here, so that they can be unloaded again.</summary>
public partial class AssetManager
{
    private static readonly List<ManagedScene> mScenes = [];

    /// <summary>Nothing when there is no such scene. The scene waits until its request activates it.</summary>
    public static SceneRequest? LoadSceneAsync(string name, bool additive)
    {
        if (SceneManager.LoadAsync(name, additive) is not { } load) return null;
        var request = new DefaultSceneRequest(load, additive) { SceneName = name };
        mScenes.Add(new ManagedScene(name) { Request = request });
        return request;
    }

    public static void LoadSceneImmediate(string name, bool additive) => SceneManager.Load(name, additive);

    /// <summary>Called by a request that lets its scene come.</summary>
    public static void OnSceneActivate(SceneRequest request)
    {
        if (mScenes.Find(s => s.Request == request) is not { } scene) return;
        if (!request.isAdditive) mScenes.RemoveAll(s => s != scene && s.Request is null);
        scene.Request = null;
    }

    /// <summary>Removes the oldest scene of that name that was loaded here; with force, whoever loaded it.</summary>
    public static void UnloadScene(string name, bool force)
    {
        if (force)
        {
            SceneManager.Unload(name);
        }
        else if (mScenes.Find(s => s.Name == name) is { } scene)
        {
            mScenes.Remove(scene);
            SceneManager.Unload(name);
        }
    }

    private sealed class ManagedScene(string name)
    {
        public readonly string Name = name;
        public SceneRequest? Request;
    }
}

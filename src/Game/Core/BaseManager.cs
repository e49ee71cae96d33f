using System.Collections;

namespace VIDA;

/// <summary>Base of a manager of which one is enabled at a time.</summary>
public abstract class BaseManager<B> : Component where B : BaseManager<B>
{
    protected static B? mInstance;

    /// <summary>Called with the asset, or with null if there is none.</summary>
    public delegate void LoadAssetCallback<in T>(T? asset) where T : EngineObject;

    public static B? Instance => mInstance.OrNull();

    /// <summary>Loads an asset in the background; false when nobody can do it.</summary>
    public static bool LoadAssets<T>(string name, LoadAssetCallback<T>? callback) where T : EngineObject =>
        Instance is { } manager && manager.InternalLoadAssets(name, callback);

    protected virtual bool InternalLoadAssets<T>(string name, LoadAssetCallback<T>? callback) where T : EngineObject
    {
        if (callback is null || string.IsNullOrEmpty(name)) return false;
        StartTask(Load(name, callback));
        return true;
    }

    protected override void OnEnable()
    {
        if (!mInstance) mInstance = (B)this;
    }

    protected override void OnDisable()
    {
        if (mInstance == this) mInstance = null;
    }

    private static IEnumerator Load<T>(string name, LoadAssetCallback<T> callback) where T : EngineObject
    {
        var request = AssetManager.LoadAsync<T>(name);
        while (request is { isDone: false }) yield return WaitFor.EndOfFrame;
        if (request is null) EngineLog.Error($"{typeof(B).Name}/LoadAssets Failed to load!(Request) name={name}");
        else if (request.asset is null) EngineLog.Error($"{typeof(B).Name}/LoadAssets Failed to load! name={name}");
        callback(request?.asset as T);
    }
}

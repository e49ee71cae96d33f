namespace VIDA;

/// <summary>
/// Turns a load path into its asset: out of a downloaded bundle when the content server's list names the path, else out of
/// what the program was installed with. It keeps weak track of what it loaded, so that bundles nobody needs can be closed.
/// </summary>
public partial class AssetManager : Component
{
    private static AssetManager? mInstance;

    private readonly Dictionary<AssetKey, ManagedAsset> mAssets = [], mLoadingAssets = [];
    private readonly List<ManagedAsset> mFinished = [];

    public static AssetManager Instance
    {
        get
        {
            CreateInstance();
            return mInstance!;
        }
    }

    public static bool HasInstance => mInstance.Exists();

    /// <summary>The world is always downloaded. Older graphs may still say otherwise.</summary>
    public static bool UseDLC
    {
        get => true;
        set => _ = value;
    }

    public static bool IsLoading => mInstance.OrNull()?.mLoadingAssets.Count > 0;

    public static void CreateInstance()
    {
        if (HasInstance) return;
        var o = new GameObject(nameof(AssetManager), typeof(AssetManager), typeof(AssetBundleUnloader));
        Objects.Keep(o);
        mInstance = o.Get<AssetManager>();
    }

    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    public static EngineObject? Load(string path, Type type)
    {
        path = ExistingForm(path);
        // What was installed is remembered by the engine.
        return AssetList.FindItemByPath(path) is { } item ? Instance.LoadFromBundle(item, path, type) : Resources.Load(path, type);
    }

    public static LoadRequest? LoadAsync<T>(string path) where T : EngineObject => LoadAsync(path, typeof(T));

    public static LoadRequest? LoadAsync(string path) => LoadAsync(path, typeof(EngineObject));

    public static LoadRequest? LoadAsync(string path, Type type)
    {
        path = ExistingForm(path);
        var manager = Instance;
        var key = new AssetKey(path, type);
        if (manager.mLoadingAssets.TryGetValue(key, out var loading)) return loading.Request;
        if (manager.mAssets.TryGetValue(key, out var known))
        {
            if (known.Object is { } there) return new ResourceLoadRequest(there);
            manager.mAssets.Remove(key);
            known.Drop();
        }
        var asset = new ManagedAsset(key);
        asset.Request = manager.Begin(asset, AssetList.FindItemByPath(path));
        manager.mLoadingAssets.Add(key, asset);
        return asset.Request;
    }

    public static string[] GetLoadingAssetNames() => [.. mInstance.OrNull()?.mLoadingAssets.Keys.Select(static key => key.Path) ?? []];
    public static string[] GetLoadedAssetNames() => [.. mInstance.OrNull()?.mAssets.Keys.Select(static key => key.Path) ?? []];

    /// <summary>Frees what nobody uses any more.</summary>
    /// <param name="packs">Packs the rest closely, too. That stops the game for a moment, so nothing may move on the screen.</param>
    public static AsyncOperation UnloadUnusedAssets(bool packs = false)
    {
        RemoveWeakAsset();
        FlowNode_ButtonEvent.ForgetGone();
        var sweep = new Sweep(packs);
        AssetBundleUnloader.AddAsyncOperation(sweep);
        return sweep;
    }

    /// <summary>Lets go of the bundles behind everything but single pictures, which many lists show again.</summary>
    public static bool RemoveWeakAsset() => mInstance.OrNull()?.Forget(static asset => !asset.IsIndependent) ?? false;

    /// <summary>Closes everything and forgets the lists, before they change or the program starts over.</summary>
    public static void UnloadAll()
    {
        if (mInstance.OrNull() is { } manager)
        {
            manager.mAssets.Clear();
            manager.mLoadingAssets.Clear();
            manager.CloseBundles();
            Objects.Destroy(manager.GameObject);
        }
        mInstance = null;
        mLists = null;
    }

    protected override void Update()
    {
        Forget(static asset => asset.Request is null && asset.Object is null);
        foreach (var asset in mLoadingAssets.Values)
        {
            asset.Request!.KeepSourceAlive();
            if (asset.Request.isDone) mFinished.Add(asset);
        }
        foreach (var asset in mFinished)
        {
            mLoadingAssets.Remove(asset.Key);
            asset.Finish(asset.Request!.asset);
            mAssets[asset.Key] = asset;
        }
        mFinished.Clear();
        FastLoadRequest.UpdateAll();
        UpdateScenes();
    }

    protected override void OnDestroy()
    {
        CloseBundles();
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    private EngineObject? LoadFromBundle(AssetList.Item item, string path, Type type)
    {
        var key = new AssetKey(path, type);
        if (mLoadingAssets.Remove(key, out var asset))
        {
            mAssets[key] = asset; // its request ends by itself
        }
        else if (!mAssets.TryGetValue(key, out asset))
        {
            asset = mAssets[key] = new ManagedAsset(key);
        }
        else if (asset.Object is { } there || asset.HasError)
        {
            return asset.Object;
        }
        var bundle = asset.AssetBundles.FirstOrDefault() ?? OpenAssetBundleAndDependencies(item, 1, asset.AssetBundles);
        if (bundle?.AssetBundle is not { } open)
        {
            var installed = Resources.Load(path, type);
            asset.Finish(null); // a request that had begun would keep the entry for ever
            asset.HasError = installed is null;
            return installed;
        }
        asset.Finish(open.Load(Path.GetFileName(path), type));
        AssetBundleUnloader.ResetPassCount();
        return asset.Object;
    }

    private LoadRequest Begin(ManagedAsset asset, AssetList.Item? item)
    {
        var (path, type) = asset.Key;
        if (type.IsAssignableTo(typeof(Texture))) return new FastLoadRequest(item, path, type);
        return item is not null && OpenAssetBundleAndDependencies(item, 1, asset.AssetBundles) is { } bundle
            ? new AssetBundleLoadRequest(bundle, Path.GetFileName(path), type)
            : new ResourceLoadRequest(Resources.LoadAsync(path, type));
    }

    private bool Forget(Predicate<ManagedAsset> which)
    {
        bool any = false;
        foreach (var (key, asset) in mAssets)
        {
            if (!which(asset)) continue;
            asset.Drop();
            any |= mAssets.Remove(key);
        }
        return any;
    }

    private readonly record struct AssetKey(string Path, Type Type);

    /// <summary>One load path and type, with the bundles it holds open.</summary>
    private sealed class ManagedAsset(AssetKey key)
    {
        private readonly WeakReference<EngineObject?> mObject = new(null);
        private readonly WeakReference<LoadRequest?> mRequest = new(null);
        private LoadRequest? mLoading;

        public AssetKey Key => key;
        public List<AssetBundleCache> AssetBundles { get; } = [];
        public bool HasError { get; set; }

        /// <summary>A picture, which may stay when a scene goes.</summary>
        public bool IsIndependent => key.Type.IsAssignableTo(typeof(Texture2D));

        public EngineObject? Object => mObject.TryGetTarget(out var there) ? there.OrNull() : null;

        /// <summary>Held while it loads; afterwards only as long as somebody else does.</summary>
        public LoadRequest? Request
        {
            get => mLoading ?? (mRequest.TryGetTarget(out var request) ? request : null);
            set
            {
                mLoading = value;
                mRequest.SetTarget(value);
            }
        }

        public void Finish(EngineObject? loaded)
        {
            mObject.SetTarget(loaded);
            HasError = loaded is null;
            mLoading = null;
        }

        public void Drop()
        {
            foreach (var bundle in AssetBundles) bundle.RemoveReferencer(1);
            AssetBundles.Clear();
        }
    }
}

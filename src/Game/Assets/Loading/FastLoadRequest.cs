namespace VIDA;

/// <summary>A picture, loaded at once unless this frame has already spent its time on others.</summary>
public class FastLoadRequest : LoadRequest
{
    private const double MaxLoadTimePerFrame = 1 / 120.0;

    private static readonly List<FastLoadRequest> mRequests = [];
    private static double mLoadTime;

    private readonly AssetList.Item? mAssetBundleNode;
    private readonly string mAssetName;
    private readonly Type mAssetType;
    private EngineObject? mAsset;
    private bool mIsDone;

    public FastLoadRequest(AssetList.Item? item, string path, Type type)
    {
        (mAssetBundleNode, mAssetName, mAssetType) = (item, path, type);
        mRequests.Add(this);
        LoadFile();
    }

    public override EngineObject? asset => mAsset.OrNull();
    public override bool isDone => mIsDone;
    public override float progress => mIsDone ? 1 : 0;

    /// <summary>Once a frame: the oldest first, while there is time.</summary>
    public static void UpdateAll()
    {
        while (mRequests.Count > 0 && mLoadTime < MaxLoadTimePerFrame) mRequests[0].LoadFile();
        mLoadTime = 0;
    }

    private void LoadFile()
    {
        if (mIsDone || mLoadTime >= MaxLoadTimePerFrame) return;
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        try
        {
            mAsset = mAssetBundleNode is { } item ? FromBundle(item) : Resources.Load(mAssetName, mAssetType);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or InvalidOperationException)
        {
            DebugUtility.Log($"Exception: LoadFile[{mAssetName}]{e}");
        }
        finally
        {
            // Whatever went wrong: one bad picture must not hold up all others behind it.
            mLoadTime += System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;
            mRequests.Remove(this);
            mIsDone = true;
        }
    }

    private EngineObject? FromBundle(AssetList.Item item)
    {
        // Nobody needs the bundle any more once the picture is there.
        var bundle = AssetManager.Instance.OpenAssetBundleAndDependencies(item, 0);
        var loaded = bundle?.AssetBundle is { } open ? open.Load(Path.GetFileName(mAssetName), mAssetType) : Resources.Load(mAssetName, mAssetType);
        AssetBundleUnloader.ResetPassCount();
        AssetBundleUnloader.ReserveUnload(force: false);
        return loaded;
    }
}

/*
 * Gives the different ways of loading an asset one face that can be polled or waited for.
 * AssetManager asks isDone once a frame and then takes the asset, while a task steps through
 * MoveNext until isDone holds. In the two loading classes, reading isDone is also what fetches the
 * result, so asset stays null until somebody has asked after the load ended. The base class counts
 * as done at once, with no asset.
 */
using System.Collections;

namespace VIDA;

/// <summary>An asset on its way. Also a task to wait for.</summary>
public class LoadRequest : IEnumerator
{
    public virtual EngineObject? asset => null;
    public virtual bool isDone => true;
    public virtual float progress => 0;
    public object? Current => null;

    public virtual bool MoveNext() => !isDone;

    public void Reset()
    {
    }

    public virtual void KeepSourceAlive()
    {
    }

    public GameTask StartCoroutine() => AssetManager.Instance.StartTask(this);
}

/// <summary>A load of what the program was installed with, or of something that is there already.</summary>
public class ResourceLoadRequest : LoadRequest
{
    private EngineObject? mAsset;
    private AssetLoad? mLoadRequest;

    public ResourceLoadRequest(EngineObject? loaded) => mAsset = loaded;

    public ResourceLoadRequest(AssetLoad load)
    {
        mLoadRequest = load;
        AssetBundleUnloader.AddAsyncOperation(load);
    }

    public override EngineObject? asset => mAsset.OrNull();
    public override float progress => mLoadRequest?.Progress ?? (asset is null ? 0 : 1);

    public override bool isDone
    {
        get
        {
            // No load left means the asset was given from the start or already taken over, so the
            // answer is true. The first read after the load ends moves the asset here and lets go
            // of the load.
            if (mLoadRequest?.IsDone != true) return mLoadRequest is null;
            mAsset = mLoadRequest.Asset;
            mLoadRequest = null;
            return true;
        }
    }
}

/// <summary>A load out of an open bundle.</summary>
public class AssetBundleLoadRequest : LoadRequest
{
    private readonly AssetBundleCache mAssetBundle;
    private readonly string mName;
    private readonly Type mType;
    private EngineObject? mAsset;
    private AssetLoad? mLoadRequest;
    private bool mDone;

    public AssetBundleLoadRequest(AssetBundleCache bundle, string name, Type type)
    {
        (mAssetBundle, mName, mType) = (bundle, name, type);
        mLoadRequest = bundle.AssetBundle?.LoadAsync(name);
        AssetBundleUnloader.AddAsyncOperation(mLoadRequest);
    }

    public override EngineObject? asset => mAsset.OrNull();
    public override float progress => mLoadRequest?.Progress ?? 0;

    public override bool isDone
    {
        get
        {
            // A missing load counts as ended, too. A bundle that isn't open therefore finishes at
            // the first question, with a null asset, instead of keeping its waiters for ever.
            if (!mDone && mLoadRequest?.IsDone != false) Finish();
            return mDone;
        }
    }

    private void Finish()
    {
        // Set before loading, so that an exception can't make the next read of isDone try again.
        mDone = true;
        try
        {
            mAsset = mAssetBundle.AssetBundle?.Load(mName, mType);
        }
        catch (InvalidCastException e)
        {
            DebugUtility.LogError($"({e.GetType()}){e.Message} >>> AssetBundle:{mAssetBundle.Name} ");
        }
        if (mAssetBundle.AssetBundle is null) DebugUtility.LogError($"({mName}) >>> AssetBundle:{mAssetBundle.Name} is null");
        mLoadRequest = null;
    }
}

/*
 * Collects requests to close bundles and carries them out later, when it can't disturb a load. The
 * static methods only set flags on the one living component and do nothing without it. LateUpdate
 * checks in each frame whether a request is waiting, all noted operations are done and
 * AssetManager isn't loading. After enough such frames in a row it calls UnloadUnusedAssetBundles
 * and resets its state.
 */
namespace VIDA;

/// <summary>Closes unused bundles once nothing was loading for two frames in a row.</summary>
public class AssetBundleUnloader : Component
{
    private const int PASS_COUNT = 2;

    private static AssetBundleUnloader? Inastance;

    private readonly List<AsyncOperation> mAsyncOperationList = [];
    private int mRestPassCount = PASS_COUNT;
    private bool mIsReservedUnload, mIsForceUnloadNow;
    /// <summary>
    /// Starts true because ReserveUnload combines the wishes with "and": a single false makes the
    /// sweep spare bundles in use.
    /// </summary>
    private bool mIsForceUnload = true;

    public static bool IsForceUnloadNow => Inastance.OrNull()?.mIsForceUnloadNow == true;

    public static void AddAsyncOperation(AsyncOperation? operation)
    {
        if (operation is not null) Inastance.OrNull()?.mAsyncOperationList.Add(operation);
    }

    /// <summary>Bundles in use are closed too only when everybody who asked since the last sweep wanted that.</summary>
    public static void ReserveUnload(bool force)
    {
        // Once a forced sweep is waiting, later requests are ignored, so none can soften it.
        if (Inastance.OrNull() is not { mIsForceUnloadNow: false } unloader) return;
        unloader.mIsReservedUnload = true;
        unloader.mIsForceUnload &= force;
    }

    public static void ReserveUnloadForce()
    {
        // Overrides earlier milder wishes, but the sweep still waits for quiet frames.
        if (Inastance.OrNull() is { } unloader) unloader.mIsForceUnloadNow = unloader.mIsReservedUnload = unloader.mIsForceUnload = true;
    }

    public static void ResetPassCount()
    {
        if (Inastance.OrNull() is { } unloader) unloader.mRestPassCount = PASS_COUNT;
    }

    protected override void Awake() => Inastance = this;

    protected override void LateUpdate()
    {
        bool quiet = mIsReservedUnload && mAsyncOperationList.TrueForAll(static operation => operation.IsDone) && !AssetManager.IsLoading;
        if (!quiet)
        {
            // Two quiet frames count 2 to 1 to 0 and sweep; a busy one between them starts the
            // count again.
            mRestPassCount = PASS_COUNT;
        }
        else if (--mRestPassCount == 0)
        {
            AssetManager.Instance.UnloadUnusedAssetBundles(mIsForceUnload);
            mAsyncOperationList.Clear();
            mIsReservedUnload = mIsForceUnloadNow = false;
            mIsForceUnload = true;
            mRestPassCount = PASS_COUNT;
        }
    }
}

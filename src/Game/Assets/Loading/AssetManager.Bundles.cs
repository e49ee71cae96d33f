/*
 * Opens bundles from the cache folder, keeps them in mAssetBundles and counts their users.
 * OpenAssetBundleAndDependencies opens a bundle with its direct needs through OpenAssetBundle and
 * adds the references, which the user must later take back by the same number. Nothing closes when
 * a count falls to 0; that waits for UnloadUnusedAssetBundles, which AssetBundleUnloader calls in
 * a quiet moment.
 */
namespace VIDA;

// Bundles stay open as long as somebody needs what is in them.
public partial class AssetManager
{
    /// <summary>
    /// Not a hard limit: reaching it only reserves a sweep, and the bundle is opened all the same.
    /// </summary>
    public const int MaxAssetBundles = 200;

    private readonly List<AssetBundleCache> mAssetBundles = [];
    private bool mScriptsLoaded;

    public static string[] GetOpenedAssetBundleNames() => [.. mInstance.OrNull()?.mAssetBundles.Select(static bundle => bundle.Name) ?? []];

    /// <summary>
    /// False also for a damaged bundle, which is kept in the list without content.
    /// </summary>
    public static bool IsAssetBundleOpen(string id) => mInstance.OrNull()?.Opened(id)?.AssetBundle is not null;

    public AssetBundleCache? OpenAssetBundle(string id, bool persistent)
    {
        if (AssetList.FindItemByID(id) is not { } item) return Fail($"AssetBundle not found: {id}");
        if (Opened(id) is { } open)
        {
            // Once persistent, a bundle stays so, whatever later callers ask.
            open.Persistent |= persistent;
            return open;
        }
        if (mAssetBundles.Count >= MaxAssetBundles) AssetBundleUnloader.ReserveUnload(force: true);
        string file = GetPath(item);
        if (!File.Exists(file)) return Fail($"AssetBundle doesn't exist: {id} nodePath: {item.Path}");
        if ((item.Flags & AssetBundleFlags.RawData) != 0) return Fail($"AssetBundle is RawData: {id}");
        AssetBundle? bundle;
        if ((item.Flags & AssetBundleFlags.Compressed) != 0)
        {
            // A failure here returns nothing and keeps no entry, unlike the two failures below,
            // after which the caller gets an entry whose AssetBundle is null.
            if (NativePlugin.DecompressFile(file) is not { } bytes) return Damaged($"Failed to decompress AssetBundle: {id} nodePath: {item.Path}");
            bundle = AssetBundle.FromBytes(bytes);
            if (bundle is null) Damaged($"Failed to create AssetBundle from memory: {id}");
        }
        else
        {
            bundle = AssetBundle.FromFile(file);
            if (bundle is null) Damaged($"Failed to open AssetBundle: {id}");
        }
        // Kept also when it is damaged, so that not every load tries again.
        var made = new AssetBundleCache(id, bundle) { Persistent = persistent };
        mAssetBundles.Add(made);
        return made;

        AssetBundleCache? Damaged(string why)
        {
            DiscardDamaged(file);
            item.Exist = false; // whoever prepares it next has it fetched
            return Fail(why);
        }

        static AssetBundleCache? Fail(string why)
        {
            DebugUtility.LogError(why);
            return null;
        }
    }

    /// <summary>Opens a bundle and what it needs. Each counts so many more users and is noted in the caller's list.</summary>
    public AssetBundleCache? OpenAssetBundleAndDependencies(AssetList.Item item, int references, List<AssetBundleCache>? opened = null)
    {
        // Counts every need as if it were still closed, so it may ask early: 195 open bundles and
        // one with 5 needs make 201. The sweep comes later, not within this call.
        if (item.Dependencies.Length + 1 + mAssetBundles.Count > MaxAssetBundles) AssetBundleUnloader.ReserveUnload(force: true);
        bool persistent = (item.Flags & AssetBundleFlags.Persistent) != 0;
        // If the bundle itself fails, no reference has been added yet, so the caller has nothing
        // to take back.
        if (OpenAssetBundle(item.IDStr, persistent) is not { } bundle) return null;
        Note(bundle);
        OpenScriptAssetBundle();
        // With two needs the order is first need, second need, bundle. A need that can't be opened
        // leaves null in its place and isn't counted, yet the caller still gets the bundle.
        var needed = new AssetBundleCache?[item.Dependencies.Length + 1];
        needed[^1] = bundle;
        for (int i = 0; i < item.Dependencies.Length; i++)
        {
            var dependency = item.Dependencies[i];
            needed[i] = OpenAssetBundle(dependency.IDStr, persistent || (dependency.Flags & AssetBundleFlags.Persistent) != 0);
            if (needed[i] is { } open) Note(open);
        }
        // The array from the first opening stays, even if a later one turns out differently.
        bundle.Dependencies ??= needed;
        if (needed.Contains(null)) DebugUtility.LogError($"Error occurred when opening '{GameObject.Name}'");
        return bundle;

        void Note(AssetBundleCache one)
        {
            one.AddReferencer(references);
            // Holds just the bundles that were counted, so the caller can release exactly those.
            opened?.Add(one);
        }
    }

    public bool IsAssetBundleLoading(AssetBundleCache bundle)
    {
        foreach (var asset in mLoadingAssets.Values)
            if (asset.AssetBundles.Contains(bundle)) return true;
        // A scene counts only while it has a request.
        return mScenes.Exists(scene => scene.Request is not null && scene.AssetBundles.Contains(bundle));
    }

    public void UnloadUnusedAssetBundles(bool force)
    {
        // Runs backwards because RemoveAt shifts the entries behind it.
        for (int i = mAssetBundles.Count - 1; i >= 0; i--)
        {
            var bundle = mAssetBundles[i];
            // Force overrides the user count alone. A bundle with 2 users is closed by a forced
            // sweep, but a persistent or loading one is not.
            if (bundle.Persistent || (bundle.NumReferencers > 0 && !force) || IsAssetBundleLoading(bundle)) continue;
            bundle.Unload();
            mAssetBundles.RemoveAt(i);
        }
    }

    /// <summary>
    /// Compares the text as it stands, so callers should pass IDStr.
    /// </summary>
    private AssetBundleCache? Opened(string id) => mAssetBundles.Find(bundle => bundle.Name == id);

    // The bundle without a number holds what all others rely on, if the server offers it.
    private void OpenScriptAssetBundle()
    {
        if (mScriptsLoaded) return;
        // Set before the attempt, so a missing or damaged bundle isn't tried again with every
        // opening. The shared bundle gets no references; being persistent is what keeps it from
        // sweeps.
        mScriptsLoaded = true;
        if (AssetList.FindItemByID(0) is { } shared) OpenAssetBundle(shared.IDStr, persistent: true);
    }

    /// <summary>
    /// Closes everything, the last opened first, without regard to users, persistence or running
    /// loads.
    /// </summary>
    private void CloseBundles()
    {
        for (int i = mAssetBundles.Count - 1; i >= 0; i--) mAssetBundles[i].Unload();
        mAssetBundles.Clear();
    }
}

/// <summary>An open bundle and how many use it.</summary>
public sealed class AssetBundleCache(string name, AssetBundle? bundle)
{
    public string Name => name;

    /// <summary>Nothing when the file is damaged.</summary>
    public AssetBundle? AssetBundle { get; private set; } = bundle;

    /// <summary>Stays open until the program starts over.</summary>
    public bool Persistent { get; set; }

    /// <summary>What it needs, then the bundle itself.</summary>
    public AssetBundleCache?[]? Dependencies { get; set; }

    public int NumReferencers { get; private set; }

    public void AddReferencer(int count) => NumReferencers += count;
    public void RemoveReferencer(int count) => NumReferencers -= count;

    /// <summary>What was loaded from it stays.</summary>
    public void Unload()
    {
        AssetBundle?.Unload();
        // Cleared so that a second call does nothing and the entry no longer counts as open.
        AssetBundle = null;
    }
}

namespace VIDA;

/// <summary>Finds the files that the sound device plays from: downloaded, or installed with the game.</summary>
public static class MyCriManager
{
    /// <param name="acb">A table of sounds, or the waves that belong to it.</param>
    public static string GetLoadFileName(string acb, bool isUnManaged)
    {
        if (!GameUtility.Config_UseAssetBundles.Value) return acb;
        if (isUnManaged) return AssetManager.GetUnManagedStreamingAssetPath(acb);
        string path = "StreamingAssets/" + acb;
        return AssetManager.AssetList.FindItemByPath(path) is { Exist: true } ? AssetManager.GetStreamingAssetPath(path) : acb;
    }
}

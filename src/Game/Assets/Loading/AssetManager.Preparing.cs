namespace VIDA;

// What is about to be shown is queued for download, if it isn't here yet.
public partial class AssetManager
{
    private static readonly Dictionary<uint, AssetList.Item> mRecordedPrepareAssets = [];

    /// <summary>Whoever wants to know what a thing needs, lets it be prepared while this is on.</summary>
    public static bool IsRecordPrepareAssets { get; private set; }

    public static void Begin_RecordPrepareAssets() => IsRecordPrepareAssets = true;
    public static void End_RecordPrepareAssets() => IsRecordPrepareAssets = false;
    public static void ClearRecordPrepareAssets() => mRecordedPrepareAssets.Clear();
    public static Dictionary<uint, AssetList.Item> GetRecordPrepareAssets() => new(mRecordedPrepareAssets);
    public static void AddRecordPrepareAsset(AssetList.Item item) => mRecordedPrepareAssets.TryAdd(item.ID, item);

    public static void PrepareAssets(string? path)
    {
        if (!string.IsNullOrEmpty(path) && AssetList.FindItemByPath(GetLocalizedObjectName(path)) is { } item) PrepareAssets(item);
    }

    public static void PrepareAssets(AssetList.Item item)
    {
        Prepare(item);
        foreach (var needed in item.Dependencies) Prepare(needed);
        foreach (var needed in item.AdditionalDependencies) Prepare(LocalizedItem(needed) ?? needed);
        foreach (var streamed in item.AdditionalStreamingAssets)
        {
            var file = LocalizedItem(streamed) ?? streamed;
            if (file != streamed) DebugUtility.Log("Checking localized streaming dependency: " + file.Path);
            if (File.Exists(GetPath(file))) continue;
            if (file != streamed) DebugUtility.Log("Downloading localized streaming dependency: " + file.Path);
            AssetDownloader.Add(file.IDStr);
        }
    }

    /// <summary>The entry of the same thing for the player's language, if it has one.</summary>
    internal static AssetList.Item? LocalizedItem(AssetList.Item item) =>
        GetLocalizedObjectName(item.Path) is var form && form != item.Path ? AssetList.FindItemByPath(form) : null;

    private static void Prepare(AssetList.Item item)
    {
        if (!item.Exist) AssetDownloader.Add(item.IDStr);
        if (IsRecordPrepareAssets) AddRecordPrepareAsset(item);
    }

    /// <summary>Records what is prepared until it is disposed of.</summary>
    public sealed class RecordPrepareAssetsScope : IDisposable
    {
        public RecordPrepareAssetsScope() => Begin_RecordPrepareAssets();

        public void Dispose() => End_RecordPrepareAssets();
    }
}

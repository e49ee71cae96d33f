// Stands in for parts that are still being written. Real ones take over by themselves; then a line here goes.
namespace VIDA
{
    internal static class PendingForStart
    {
        extension(GameManager hub)
        {
            public string? BattleVersion { get => null; set { } }
            public bool PrepareSceneChange() => true;
            public bool IsImportantJobRunning => false;
            public void ResetData() => hub.mHasLoggedIn = false;
        }

        extension(HomeWindow window)
        {
            public bool mDesiredSceneIsHome => true;
        }

        extension(PhotonManager room)
        {
            public void Disconnect() { }
        }

        extension(AssetManager)
        {
            public static void UnloadAll() { }
            public static bool IsAssetBundle(string path) => false;
            public static void PrepareAssets(string path) { }
        }
    }
}

namespace VIDA.Waiting
{
    internal static class AssetDownloader
    {
        public static string DownloadURL = "", StreamingURL = "", ExDownloadURL = "", GachaBannerURL = "", EventBoardURL = "";
        public static bool isDone => true;
        public static void SetBaseDownloadURL(string url) { }
        public static void Reset() { }
        public static void ResetTextSetting() { }
        public static void StartDownload(bool checkUpdates) { }
    }

    internal sealed class BackgroundDownloader
    {
        public static BackgroundDownloader Instance { get; } = new();
        public bool IsEnabled => false;
        public bool IsCurrentStepComplete => true;
    }

    internal static class ProgressWindow
    {
        public static void OpenGenericDownloadWindow(bool forceShow, bool autoUpdateProgressText) { }
        public static void Close() { }
    }

    internal enum BtlEndTypes
    {
        com = 0,
        multi = 1,
    }

    internal sealed class ReqBtlComEnd : WebAPI
    {
        public ReqBtlComEnd(
            long btlid, int time, BtlResultTypes result, int[]? beats, int[]? itemSteals, int[]? goldSteals, int[]? missions, int[]? missions_log,
            string?[]? fuid, Dictionary<string, int>? usedItems, Network.ResponseCallback response, BtlEndTypes apiType, bool is_rehash) =>
            throw new NotImplementedException();
    }
}

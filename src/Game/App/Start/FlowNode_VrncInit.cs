using Vrn.App;

namespace VIDA;

/// <summary>Starts the SDK, which finds the server's environment, and takes over what that says.</summary>
[NodeType("System/VrncInit", DefaultNodeColor)]
[Pin(100, "Start Online", PinTypes.Input, 0)]
[Pin(101, "Start Offline", PinTypes.Input, 1)]
[Pin(10, "Success Online", PinTypes.Output, 10)]
[Pin(11, "Success Offline", PinTypes.Output, 11)]
[Pin(12, "Reset to Title", PinTypes.Output, 12)]
[Pin(13, "バージョンが古い", PinTypes.Output, 13)]
[Pin(14, "直接起動している", PinTypes.Output, 14)]
[Pin(1001, "Different Assets", PinTypes.Output, 1001)]
public class FlowNode_VrncInit : FlowNode
{
    /// <summary>Says where everything of this version of the world lies; true if it differs from the one before.</summary>
    public static bool SettingAssets(string? assets, string? assetsEx)
    {
        if (string.IsNullOrEmpty(assets)) return false;
        bool changed = Network.AssetVersion != assets;
        (Network.AssetVersion, Network.AssetVersionEx) = (assets, assetsEx ?? "");
        string host = Network.DLHost ?? "";
        AssetDownloader.DownloadURL = $"{host}assets/{assets}/";
        AssetDownloader.StreamingURL = host;
        AssetDownloader.GachaBannerURL = host + "EncryptedAsset/GachaBanner/";
        AssetDownloader.EventBoardURL = host + "EncryptedAsset/EventBoard/";
        AssetDownloader.SetBaseDownloadURL(host + "assets/");
        AssetDownloader.ExDownloadURL = host + "assets/demo_ex/";
        return changed;
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (BootLoader.BootStates == BootState.SUCCESS)
        {
            Finish(10);
            return;
        }
        if (GameUtility.Config_UseDevServer.Value) Network.SetDefaultHostConfigured(GameUtility.DevServerSetting);
        else if (GameUtility.Config_UseAwsServer.Value) Network.SetDefaultHostConfigured(Network.AlternateHost);
        Network.Mode = Network.EConnectMode.Online;
        SetVersion();
        Enabled = true;
        BootLoader.VrnInit();
    }

    /// <summary>Says which version of the protocol this build speaks.</summary>
    public static void SetVersion() => Network.Version = Resources.Load<TextAsset>("networkver").OrNull()?.Text ?? "2000";

    /// <summary>Whether the flow has to look for new files although the player was signed in already.</summary>
    internal static bool TakeAssets(string? assets, string? assetsEx)
    {
        var hub = GameManager.Instance;
        if (!SettingAssets(assets, assetsEx) || !hub.mRelogin) return false;
        hub.mRelogin = false;
        return true;
    }

    protected override void Update()
    {
        if (BootLoader.BootStates == BootState.AWAKE) return;
        if (BootLoader.BootStates == BootState.FAILED || Network.IsNoVersion)
        {
            int pin = BootLoader.BootStates == BootState.FAILED ? 14 : 13;
            if (pin == 13) Network.ErrCode = Network.EErrCode.NoVersion;
            BootLoader.OnBoot(); // without an environment nothing works, so the next start asks again
            Network.IsNoVersion = false;
            Finish(pin);
            return;
        }
        var environment = Network.GetEnvironment;
        if (TakeAssets(environment.Assets, environment.AssetsEx))
        {
            Finish(1001);
            return;
        }
        var hub = GameManager.Instance;
        hub.BattleVersion = environment.BattleVersion ?? "";
        NewsUtility.setNewsState(Network.Pub, Network.PubU, hub.Player.IsFirstLogin);
        hub.InitAlterHash(Network.MasterDigest, Network.QuestDigest);
        Finish(10);
    }

    private void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}

/*
 * Boots the SDK and turns its outcome into one output pin. OnActivate picks the host and protocol
 * version, starts the boot and enables the node; Update then polls BootStates until it leaves
 * AWAKE, and Finish disables the node again. SettingAssets and TakeAssets are static because
 * FlowNode_CheckVersion2 takes over asset versions by the same path.
 */
using Vrn.App;

namespace VIDA;

/// <summary>Starts the SDK, which finds the server's environment, and takes over what that says.</summary>
[NodeType("System/VrncInit", DefaultNodeColor)]
[Pin(PIN_IN_START_ONLINE, "Start Online", PinTypes.Input, 0)]
[Pin(PIN_IN_START_OFFLINE, "Start Offline", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS_ONLINE, "Success Online", PinTypes.Output, 10)]
[Pin(PIN_OUT_SUCCESS_OFFLINE, "Success Offline", PinTypes.Output, 11)]
[Pin(PIN_OUT_RESET_TO_TITLE, "Reset to Title", PinTypes.Output, 12)]
[Pin(PIN_OUT_OLD_VERSION, "バージョンが古い", PinTypes.Output, 13)]
[Pin(PIN_OUT_BOOT_FAILED, "直接起動している", PinTypes.Output, 14)]
[Pin(PIN_OUT_DIFFERENT_ASSETS, "Different Assets", PinTypes.Output, 1001)]
public class FlowNode_VrncInit : FlowNode
{
    public const int PIN_IN_START_ONLINE = 100, PIN_IN_START_OFFLINE = 101;
    public const int PIN_OUT_SUCCESS_ONLINE = 10, PIN_OUT_SUCCESS_OFFLINE = 11, PIN_OUT_RESET_TO_TITLE = 12, PIN_OUT_OLD_VERSION = 13, PIN_OUT_BOOT_FAILED = 14;
    public const int PIN_OUT_DIFFERENT_ASSETS = 1001;

    /// <summary>Says where everything of this version of the world lies; true if it differs from the one before.</summary>
    public static bool SettingAssets(string? assets, string? assetsEx)
    {
        // Without a version the former one and all addresses stay, and nothing counts as changed.
        if (string.IsNullOrEmpty(assets)) return false;
        // Has to be compared before the next line overwrites the old version.
        bool changed = Network.AssetVersion != assets;
        (Network.AssetVersion, Network.AssetVersionEx) = (assets, assetsEx ?? "");
        // The host must bring its own closing slash, since paths are joined straight to it: "H/"
        // and version "abc" give "H/assets/abc/".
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
        if (pinID != PIN_IN_START_ONLINE) return;
        // After a successful boot the node leaves at once and doesn't start the SDK again.
        if (BootLoader.BootStates == BootState.SUCCESS)
        {
            Finish(PIN_OUT_SUCCESS_ONLINE);
            return;
        }
        // The development server wins if both settings are on; with neither, the host stays as it
        // was.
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
        // SettingAssets comes first, since the addresses must be set even when no relogin is under
        // way. The answer is true only for a changed version during a relogin.
        if (!SettingAssets(assets, assetsEx) || !hub.mRelogin) return false;
        // Cleared so that the detour is taken once. FlowNode_InitEnvironment.Init reads the same
        // flag and, finding it false, destroys the hub where it would have reset it.
        hub.mRelogin = false;
        return true;
    }

    protected override void Update()
    {
        if (BootLoader.BootStates == BootState.AWAKE) return;
        if (BootLoader.BootStates == BootState.FAILED || Network.IsNoVersion)
        {
            // A failed boot wins over an old version if both hold.
            int pin = BootLoader.BootStates == BootState.FAILED ? PIN_OUT_BOOT_FAILED : PIN_OUT_OLD_VERSION;
            if (pin == PIN_OUT_OLD_VERSION) Network.ErrCode = Network.EErrCode.NoVersion;
            BootLoader.OnBoot(); // without an environment nothing works, so the next start asks again
            // Cleared so that the next attempt isn't turned away by this result.
            Network.IsNoVersion = false;
            Finish(pin);
            return;
        }
        var environment = Network.GetEnvironment;
        // On this way out the battle version, news state and hashes below are not set.
        if (TakeAssets(environment.Assets, environment.AssetsEx))
        {
            Finish(PIN_OUT_DIFFERENT_ASSETS);
            return;
        }
        var hub = GameManager.Instance;
        hub.BattleVersion = environment.BattleVersion ?? "";
        NewsUtility.setNewsState(Network.Pub, Network.PubU, hub.Player.IsFirstLogin);
        hub.InitAlterHash(Network.MasterDigest, Network.QuestDigest);
        Finish(PIN_OUT_SUCCESS_ONLINE);
    }

    private void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}

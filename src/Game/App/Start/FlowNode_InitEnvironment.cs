
/*
 * Clears what an earlier session left behind, in one fixed run that the node's input pin or a
 * direct call to Init starts. The old hub is dealt with first, then input, connections, screens
 * and assets, and after that a hub is ensured and settings and language are set up.
 */
namespace VIDA;

/// <summary>Brings everything into the state of a fresh start: at boot, and whenever the player is sent back to the title.</summary>
[NodeType("System/InitEnvironment", DefaultNodeColor)]
[Pin(0, "In", PinTypes.Input, 0)]
[Pin(1, "Out", PinTypes.Output, 1)]
public class FlowNode_InitEnvironment : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        Init();
        ActivateOutputLinks(1);
    }

    public static void Init()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub)
        {
            // A hub marked mRelogin survives with its data reset; otherwise it is destroyed, and
            // Ensure further down makes a new one.
            if (hub.mRelogin) hub.ResetData();
            else Objects.DestroyNow(hub.GameObject);
        }
        CriticalSection.ForceReset();
        ButtonEvent.Reset();
        VIDA_TouchInputModule.UnlockInput(true);
        PhotonManager.GetInstanceIfInitialized()?.Disconnect();
        UIUtility.PopCanvasAll();
        GameSettings.Reset();
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        AssetDownloader.ResetTextSetting();
        Network.Reset();
        GameManager.Instance.Ensure();
        GameUtility.ForceSetDefaultSleepSetting();
        if (GameUtility.IsStripBuild)
        {
            GameUtility.Config_UseAssetBundles.Value = true;
            GameUtility.Config_InternalGameplayUlmy.Value = false;
        }
        GlobalVars.GPPPopupEnabled = false;
        LocalizedText.UnloadAllTables();
        PlayersLanguage.Speak();
        VIDA_InputField.ResetInput();
    }
}

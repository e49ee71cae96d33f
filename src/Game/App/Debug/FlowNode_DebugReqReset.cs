/*
 * Asks a development server to reset the player, then clears this device to match. Offline it
 * leaves at once through its own output and clears nothing. After a successful answer,
 * ResDebugDataReset sets aside the developers' settings, wipes the preferences, puts the settings
 * back and only then resets the identity and the first-run flags.
 */
namespace VIDA;

/// <summary>Deletes the player on a development server and makes this device new. The settings of developers stay.</summary>
[NodeType("Debug/ReqReset", DefaultNodeColor)]
[Pin(0, "Reset", PinTypes.Input, 0)]
[Pin(1, "Success_Offline", PinTypes.Output, 1)]
[Pin(2, "Success_Online", PinTypes.Output, 2)]
[Pin(2, "Error", PinTypes.Output, 3)]
public class FlowNode_DebugReqReset : FlowNode
{
    private static readonly BooleanConfig[] Kept =
    [
        GameUtility.Config_InternalGameplayUlmy, GameUtility.Config_UseAssetBundles, GameUtility.Config_UseDevServer, GameUtility.Config_UseLocalData,
        GameUtility.Config_UseEncryption, GameUtility.Config_UseSerializedParams,
    ];

    public void Success() => Finish(2);

    public void Failure() => Finish(3);

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Network.Mode != Network.EConnectMode.Online)
        {
            Finish(1);
            return;
        }
        Network.RequestAPI(new ReqDebugDataReset(ResDebugDataReset));
        Enabled = true;
    }

    private void ResDebugDataReset(WWWResult www)
    {
        if (Network.IsError)
        {
            // The node stays enabled and fires no output, and nothing on the device has been
            // touched yet.
            Network.IsRetry = true;
            return;
        }
        // The spread reads the values into an array right now; a lazy query would read them only
        // after the preferences had been cleared.
        bool[] values = [.. Kept.Select(static setting => setting.Value)];
        string server = GameUtility.DevServerSetting;
        GameUtility.ClearPreferences();
        // Pairs values with settings by position, so Kept must keep its order between the two
        // steps.
        for (int i = 0; i < Kept.Length; i++) Kept[i].Value = values[i];
        GameUtility.DevServerSetting = server;

        GameManager.Instance.ResetAuth();
        UserInfoManager.Instance.SetValue("tou_agreed_ver", "", isSave: true);
        GameUtility.Config_ShowDownloadWarnings.Value = true;
        GameUtility.Config_TutorialDownloads.Value = GameUtility.Config_NewGame.Value = false;
        PlayerPrefsUtility.DeleteKey("AccountLinked");
        Network.RemoveAPI();
        Success();
    }

    private void Finish(int pin)
    {
        Enabled = false;
        ActivateOutputLinks(pin);
    }
}

namespace VIDA;

/// <summary>Forgets what this device knows of a player, when the account is reset or changed.</summary>
[NodeType("System/PlayerPrefs/DeletePrefs", DefaultNodeColor)]
[Pin(PIN_IN_DELETE, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
public class FlowNode_DeletePrefs : FlowNode
{
    public const int PIN_IN_DELETE = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    public PrefsType Type;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_DELETE) return;
        if (Type is PrefsType.PlayerPrefs or PrefsType.All)
        {
            bool bundles = GameUtility.Config_UseAssetBundles.Value;
            PlayerPrefsUtility.DeleteAll();
            GameUtility.Config_UseAssetBundles.Value = bundles;
        }
        if (Type is PrefsType.UserInfoManager or PrefsType.All) UserInfoManager.Instance.Delete();
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }

    public enum PrefsType : byte
    {
        None = 0,
        PlayerPrefs = 1,
        UserInfoManager = 2,
        All = 3,
    }
}

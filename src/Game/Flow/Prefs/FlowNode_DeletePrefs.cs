namespace VIDA;

/// <summary>Forgets what this device knows of a player, when the account is reset or changed.</summary>
[NodeType("System/PlayerPrefs/DeletePrefs", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
[Pin(11, "Failed", PinTypes.Output)]
public class FlowNode_DeletePrefs : FlowNode
{
    public PrefsType Type;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Type is PrefsType.PlayerPrefs or PrefsType.All)
        {
            bool bundles = GameUtility.Config_UseAssetBundles.Value;
            PlayerPrefsUtility.DeleteAll();
            GameUtility.Config_UseAssetBundles.Value = bundles;
        }
        if (Type is PrefsType.UserInfoManager or PrefsType.All) UserInfoManager.Instance.Delete();
        ActivateOutputLinks(10);
    }

    public enum PrefsType : byte
    {
        None = 0,
        PlayerPrefs = 1,
        UserInfoManager = 2,
        All = 3,
    }
}

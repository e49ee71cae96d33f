namespace VIDA;

/// <summary>Goes back to English, and drops what was downloaded for French, German and Spanish.</summary>
[NodeType("Ulmy/Remove FGS assets", DefaultNodeColor)]
[Pin(0, "Remove FGS", PinTypes.Input, 0)]
[Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_RemoveFGS : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (GameUtility.Config_Language != GameUtility.Lang_en)
        {
            if (GameUtility.Config_UseAssetBundles) AssetDownloader.DeleteLocalFGSAssets();
            GameUtility.Config_Language = GameUtility.Lang_en;
        }
        ActivateOutputLinks(10);
    }
}

/// <summary>Forgets that an account of another service is linked.</summary>
[NodeType("System/LogoutFacebook", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_LogoutFacebook : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        SocialLogin.Service.LogOut();
        if (PlayerPrefsUtility.HasKey("AccountLinked")) PlayerPrefsUtility.SetInt("AccountLinked", 0);
        ActivateOutputLinks(1);
    }
}

namespace VIDA;

public partial class FlowNode_OnUrlSchemeLaunch
{
    // The campaign that the last link led to.
    public static bool IsQRAccess;
    public static int QRCampaignID = -1;
    public static string QRSerialID = "";
}

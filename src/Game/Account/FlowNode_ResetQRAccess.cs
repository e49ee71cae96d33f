/*
 * Clears the launch link's parameter text and the three static campaign values that
 * FlowNode_OnUrlSchemeLaunch holds, then goes on through Finished in the same call, without asking
 * the server.
 */
namespace VIDA;

/// <summary>Forgets a campaign that a link led to.</summary>
[NodeType("System/ResetQRAccess", DefaultNodeColor)]
[Pin(0, "Reset", PinTypes.Input, 0)]
[Pin(100, "Finished", PinTypes.Output, 100)]
public class FlowNode_ResetQRAccess : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        DebugUtility.Log("Cancel QRCodeAccess");
        UrlScheme.Instance.ParamString = "";
        (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID, FlowNode_OnUrlSchemeLaunch.IsQRAccess) = (-1, "", false);
        ActivateOutputLinks(100);
    }
}

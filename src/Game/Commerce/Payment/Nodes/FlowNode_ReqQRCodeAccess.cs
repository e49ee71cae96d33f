/*
 * Sends the campaign and serial held by FlowNode_OnUrlSchemeLaunch to the server and shows the
 * text that comes back. OnActivate refreshes the pending link, Ask takes it out of the static
 * fields, and Take or a refusal leaves a message for Done. After a message only input 100 goes on
 * to the output; without one, both inputs do.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Redeems a serial that came with a link, once.</summary>
[NodeType("Request/QRCodeAccess", DefaultNodeColor)]
[Pin(0, "CheckQRCodeAccess", PinTypes.Input, 0), Pin(100, "CheckQRCodeAccessHome", PinTypes.Input, 100), Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqQRCodeAccess : RequestNode<FlowNode_ReqQRCodeAccess.JSON_QRCodeAccess>
{
    private string? message;
    private bool goesOn;

    public override void OnActivate(int pinID)
    {
        FlowNode_OnUrlSchemeLaunch.Instance?.UpdatePendingParam();
        if (pinID is not (0 or 100) || Enabled) return;
        goesOn = pinID == 100;
        Send(Ask, 1);
    }

    protected override WebAPI? Ask()
    {
        // Read here and cleared in the next statement, so a second activation without a new link
        // finds campaign -1 and skips.
        var (campaign, serial) = (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID);
        (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID, FlowNode_OnUrlSchemeLaunch.IsQRAccess) = (-1, "", false);
        return campaign != -1 && !string.IsNullOrEmpty(serial) ? new ReqQRCodeAccess(campaign, serial, ResponseCallback) : Skip(1);
    }

    protected override void Take(JSON_QRCodeAccess body)
    {
        base.Take(body);
        message = body.message;
    }

    /// <summary>
    /// Codes from QR_OutOfPeriod to QR_AlreadyRewardSkin are explained to the player, so their
    /// order in the enum matters.
    /// </summary>
    protected override Action On(EErrCode code) => code is < EErrCode.QR_OutOfPeriod or > EErrCode.QR_AlreadyRewardSkin ? OnRetry : () =>
    {
        message = string.IsNullOrEmpty(ErrMsg) ? LocalizedText.Get("sys.CODE_REFUSED") : ErrMsg;
        Forget();
        Done(1);
    };

    protected override void Done(int pin)
    {
        Enabled = false;
        if (string.IsNullOrEmpty(message)) Finish(pin);
        else UIUtility.SystemMessage(message, goesOn ? _ => Finish(pin) : null);
        message = null;
    }

    public class JSON_QRCodeAccess
    {
        public Json_Item[]? items;
        public string? message;
    }
}

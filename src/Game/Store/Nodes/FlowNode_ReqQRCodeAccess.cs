/*
 * Takes the campaign and serial left by a launch link, sends them to the server and shows the
 * message that comes back. Ask consumes the pair, Take or the error handler sets the message, and
 * Done shows it and finishes.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Redeems a serial that came with a link, once.</summary>
[NodeType("Request/QRCodeAccess", DefaultNodeColor)]
[Pin(0, "CheckQRCodeAccess", PinTypes.Input, 0), Pin(PIN_INPUT_CHECK_QRCODE_ACCESS_HOME, "CheckQRCodeAccessHome", PinTypes.Input, 100)]
[Pin(PIN_OUTPUT_SUCCESS, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqQRCodeAccess : RequestNode<FlowNode_ReqQRCodeAccess.JSON_QRCodeAccess>
{
    public const int PIN_INPUT_CHECK_QRCODE_ACCESS_HOME = 100, PIN_OUTPUT_SUCCESS = 1;

    private string? message;

    /// <summary>Home goes on once the player has read the message.</summary>
    private bool end_callback;

    public override void OnActivate(int pinID)
    {
        // Runs ahead of the pin check, so the link's values are refreshed before Ask reads them.
        FlowNode_OnUrlSchemeLaunch.Instance?.UpdatePendingParam();
        if (pinID is not (0 or PIN_INPUT_CHECK_QRCODE_ACCESS_HOME) || Enabled) return;
        end_callback = pinID == PIN_INPUT_CHECK_QRCODE_ACCESS_HOME;
        Send(Ask, PIN_OUTPUT_SUCCESS);
    }

    protected override WebAPI? Ask()
    {
        // Copied and then cleared before anything is sent, so the same link isn't sent again, even
        // if the request fails. A campaign of -1 or an empty serial skips the request.
        var (campaign, serial) = (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID);
        (FlowNode_OnUrlSchemeLaunch.QRCampaignID, FlowNode_OnUrlSchemeLaunch.QRSerialID, FlowNode_OnUrlSchemeLaunch.IsQRAccess) = (-1, "", false);
        return campaign != -1 && !string.IsNullOrEmpty(serial) ? new ReqQRCodeAccess(campaign, serial, ResponseCallback) : Skip(PIN_OUTPUT_SUCCESS);
    }

    protected override void Take(JSON_QRCodeAccess body)
    {
        base.Take(body);
        message = body.message;
    }

    /// <summary>
    /// Codes from QR_OutOfPeriod to QR_AlreadyRewardSkin, both included, show a message and use the
    /// success pin; the rest are refused.
    /// </summary>
    protected override Action On(EErrCode code) => code is < EErrCode.QR_OutOfPeriod or > EErrCode.QR_AlreadyRewardSkin ? Refuse : () =>
    {
        message = string.IsNullOrEmpty(ErrMsg) ? LocalizedText.Get("sys.CODE_REFUSED") : ErrMsg;
        Forget();
        Done(PIN_OUTPUT_SUCCESS);
    };

    protected override void Done(int pin)
    {
        Enabled = false;
        if (string.IsNullOrEmpty(message)) Finish(pin);
        else UIUtility.SystemMessage(message, end_callback ? _ => Finish(pin) : null);
        // Cleared so the next run doesn't show an old message.
        message = null;
    }

    public class JSON_QRCodeAccess
    {
        public Json_Item[]? items;
        [Words] public string? message;
    }
}

/*
 * Sends the device id and secret key to the server and turns the answer into one of four outputs.
 * OnSuccess first sorts out refusals and answers without a body, then looks for a ban, then for
 * another identity to adopt; what is left counts as a normal player. On a ban it leaves the
 * details in GlobalVars for others to read.
 */
using System.Globalization;
using Jx;

namespace VIDA;

/// <summary>Asks which player belongs to this device, and whether they may play.</summary>
[NodeType("System/Auth/PlayerCheck", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(11, "Success", PinTypes.Output, 11)]
[Pin(12, "Migrate", PinTypes.Output, 12)]
[Pin(13, "Banned", PinTypes.Output, 13)]
[Pin(14, "BannedBelgium", PinTypes.Output, 14)]
public class FlowNode_PlayerCheck : FlowNode_Network
{
    private static GameManager Hub => GameManager.Instance;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Hub.DeviceId is not { } device)
        {
            DebugUtility.LogError("No Device ID!");
            Finish(11);
            return;
        }
        ExecRequest(new ReqPlayerCheck(device, Hub.SecretKey ?? "", ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // Other errors leave no body, which ends the same way.
        bool refused = Network.IsError && Network.ErrCode is Network.EErrCode.NoDevice or Network.EErrCode.Authorize;
        if (refused || JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<JSON_PlayerCheck>>(www.text ?? "")?.body is not { } player)
        {
            OnFailed();
            return;
        }
        Network.RemoveAPI();
        // Both conditions are needed: a result of 0 with a status is a ban, while a result of 0
        // without one falls through to the checks below.
        if (player.result != 1 && player.status is not null)
        {
            if (player.coin is not null) GlobalVars.PaidGems = player.coin.paid;
            // TryParse writes 0 when the status isn't a number, so no value from an earlier check
            // remains.
            _ = int.TryParse(player.status, NumberStyles.Integer, CultureInfo.InvariantCulture, out GlobalVars.BanStatus);
            GlobalVars.CustomerID = player.cuid;
            Finish(player.origin == "Belgium" ? 14 : 13);
        }
        else if (player.old_device_id is not null)
        {
            Hub.SaveAuth(player.old_device_id, player.secret_key);
            // Comes after SaveAuth, so that authentication is set up again with the identity just
            // stored.
            Hub.InitAuth();
            Finish(12);
        }
        else
        {
            Finish(11);
        }
    }

    public class JSON_PlayerCheck
    {
        public int result;
        public string? old_device_id;
        public string? secret_key;
        public string? status;
        public string? cuid;
        public string? coin_platform;
        public string? origin;
        public string? name;
        public JSON_PlayerCoin? coin;
    }

    public class JSON_PlayerCoin
    {
        public int free;
        public int paid;
        public int com;
    }
}

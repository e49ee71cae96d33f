using System.Globalization;
using Vrn.Auth;

namespace VIDA;

/// <summary>Asks which player belongs to this device, and whether they may play.</summary>
[NodeType("System/Auth/PlayerCheck", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(11, "Success", PinTypes.Output, 11)]
[Pin(12, "Migrate", PinTypes.Output, 12)]
[Pin(13, "Banned", PinTypes.Output, 13)]
[Pin(14, "BannedBelgium", PinTypes.Output, 14)]
public class FlowNode_PlayerCheck : RequestNode<FlowNode_PlayerCheck.JSON_PlayerCheck>
{
    protected override (int Input, int Output) Way => (0, 11);

    protected override WebAPI? Ask()
    {
        if (Hub.DeviceId is { } device) return new ReqPlayerCheck(device, Hub.SecretKey ?? "", ResponseCallback);
        // A launcher's player has none here; the account service knows them by the launcher's name.
        if (Session.DefaultSession?.DeviceID is null) DebugUtility.LogError("No Device ID!");
        return Skip(11);
    }

    protected override void Take(JSON_PlayerCheck player)
    {
        if (player.result != 1 && player.status is not null)
        {
            if (player.coin is not null) GlobalVars.PaidGems = player.coin.paid;
            _ = int.TryParse(player.status, NumberStyles.Integer, CultureInfo.InvariantCulture, out GlobalVars.BanStatus);
            GlobalVars.CustomerID = player.cuid;
            Outcome = player.origin == "Belgium" ? 14 : 13;
        }
        else if (player.old_device_id is not null)
        {
            Hub.SaveAuth(player.old_device_id, player.secret_key);
            Hub.InitAuth();
            Outcome = 12;
        }
    }

    protected override Action On(Network.EErrCode code) => OnFailed;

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

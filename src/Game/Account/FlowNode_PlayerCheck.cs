/*
 * Asks the server about this device's player and chooses the output from the answer. Ask sends the
 * device id and secret key, or skips to Success when the hub has no device id. Take looks for a
 * ban first and then for an older identity to move to; if it finds neither, it leaves Outcome
 * alone.
 */
using System.Globalization;
using Vrn.Auth;

namespace VIDA;

/// <summary>Asks which player belongs to this device, and whether they may play.</summary>
[NodeType("System/Auth/PlayerCheck", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 11)]
[Pin(PIN_OUT_MIGRATE, "Migrate", PinTypes.Output, 12)]
[Pin(PIN_OUT_BANNED, "Banned", PinTypes.Output, 13)]
[Pin(PIN_OUT_BANNED_BELGIUM, "BannedBelgium", PinTypes.Output, 14)]
public class FlowNode_PlayerCheck : RequestNode<FlowNode_PlayerCheck.JSON_PlayerCheck>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 11, PIN_OUT_MIGRATE = 12, PIN_OUT_BANNED = 13, PIN_OUT_BANNED_BELGIUM = 14;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        if (Hub.DeviceId is { } device) return new ReqPlayerCheck(device, Hub.SecretKey ?? "", ResponseCallback);
        // A launcher's player has none here; the account service knows them by the launcher's name.
        if (Session.DefaultSession?.DeviceID is null) DebugUtility.LogError("No Device ID!");
        return Skip(PIN_OUT_SUCCESS);
    }

    protected override void Take(JSON_PlayerCheck player)
    {
        // A ban needs both a result other than 1 and a status. It is tested first, so a banned
        // player is not migrated even if old_device_id is set.
        if (player.result != 1 && player.status is not null)
        {
            if (player.coin is not null) GlobalVars.PaidGems = player.coin.paid;
            // The status is a number in text: "1" makes BanStatusWindow show an indefinite ban,
            // and another number is shown as a Unix time. Text that cannot be read leaves 0.
            _ = int.TryParse(player.status, NumberStyles.Integer, CultureInfo.InvariantCulture, out GlobalVars.BanStatus);
            GlobalVars.CustomerID = player.cuid;
            Outcome = player.origin == "Belgium" ? PIN_OUT_BANNED_BELGIUM : PIN_OUT_BANNED;
        }
        else if (player.old_device_id is not null)
        {
            // Saved before InitAuth, so that the hub starts again with the old identity in store.
            Hub.SaveAuth(player.old_device_id, player.secret_key);
            Hub.InitAuth();
            Outcome = PIN_OUT_MIGRATE;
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

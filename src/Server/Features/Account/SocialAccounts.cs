using Server.Calls;
using Server.Http;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Accounts of social networks, which lead to a player from whatever machine.</summary>
internal static class SocialAccounts
{
    private const string First = "facebook", Second = "apple";

    /// <summary>Which of them lead to the one who asks.</summary>
    [Answers("player/chkbind")]
    public static object Links(Call call) => new Json_ReqCheckFacebookIDResponse
    {
        facebook_id = call.Accounts.LinkOf(First, call.Who.Player) ?? "0", apple_id = call.Accounts.LinkOf(Second, call.Who.Player) ?? "0",
    };

    /// <summary>The player behind an account, with keys for this machine. For the one who plays here already, the name of the device says enough.</summary>
    [Answers("orvauth/facebook/sso/device")]
    public static object Find(Call call)
    {
        string id = SignedIn(call);
        if (Behind(call, First, id) is not { } player) return new Json_AttachFacebookToDeviceResponse();
        var found = new Json_AttachFacebookToDeviceResponse { linked = 1, related_id = id, name = player.Data.Now.name, lv = player.Data.Now.lv, device_id = call.Who.Device, secret_key = "" };
        if (player.Id == call.Who.Player) return found;
        found.secret_key = Guid.NewGuid().ToString();
        found.device_id = call.Accounts.AddDevice(found.secret_key, player.Id);
        return found;
    }

    [Answers("orvauth/facebook/sso/relate_account")]
    public static object LinkFirst(Call call) => Link(call, First);

    [Answers("orvauth/apple/sso/relate_account")]
    public static object LinkSecond(Call call) => Link(call, Second);

    [Answers("orvauth/facebook/sso/migrate")]
    public static object Migrate(Call call)
    {
        Devices.CheckOwn(call);
        return Devices.Move(call, Call.Need(Behind(call, First, SignedIn(call)), EErrCode.AcheiveMigrateNoCoop).Id);
    }

    private static object Link(Call call, string network)
    {
        Devices.CheckOwn(call);
        string id = SignedIn(call);
        Call.Check(Behind(call, network, id) is not { } other || other.Id == call.Who.Player, EErrCode.AcheiveMigrateAuthorize);
        call.Accounts.Link(network, id, call.Who.Player);
        return new Json_ReqRegisterDeviceToFacebookResponse { transaction_id = $"{Guid.NewGuid():N}", related_id = id };
    }

    /// <summary>Accounts that lead to somebody without a game are free for others.</summary>
    private static PlayerState? Behind(Call call, string network, string id) => call.Accounts.PlayerBehind(network, id) is { } player ? call.FindPlayer(player) : null;

    private static string SignedIn(Call call) =>
        Call.Need(call.Options.HasSampleNetwork ? SampleNetwork.Find(call.Text("access_token")) : null, EErrCode.AcheiveMigrateAuthorize);
}

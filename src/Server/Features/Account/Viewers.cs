using System.Globalization;
using Server.Accounts;
using Server.Calls;

namespace Server.Features;

/// <summary>The account service for players whom a store's launcher names. What the launcher passed to the game proves that it was the store who did.</summary>
internal static class Viewers
{
    private const string Path = "dmm-auth-proxy/tessaril/";

    [Answers(Path + "get_access_token", Guest = true)]
    public static object AccessToken(Call call) =>
        new { access_token = call.Accounts.Welcome(Named(call), call.Sender) ?? throw new Refusal(Devices.TooMany), expires_in = call.Accounts.TokenSeconds };

    [Answers(Path + "update_onetime_token", Guest = true)]
    public static void Keep(Call call) => Named(call);

    [Prepares(Path + "register")]
    public static void SealPassword(Call call)
    {
        var who = Own(call);
        Devices.Seal(call, who.Device, who.Player, Refuse("invalied_email"), Refuse("invalied_password"));
    }

    [Answers(Path + "register")]
    public static object RegisterEmail(Call call) =>
        call.Accounts.SetEmail(call.Who.Device, call.Who.Player, Devices.Address(call), call.SealedPassword!) ? new { is_succeeded = true } : throw Refuse("duplicated_email");

    [Prepares(Path + "add_device")]
    public static void CheckPassword(Call call) =>
        Devices.Prove(call, static (tries, wait) => Refuse("locked", wait, tries), Refuse("missing_email_or_password"));

    [Answers(Path + "add_device")]
    public static object AddDevice(Call call)
    {
        var who = Own(call);
        if (call.Proven != who.Player) call.Accounts.HandOver(who, call.Proven!.Value);
        return new { is_succeeded = true };
    }

    /// <summary>The player whom the store has named.</summary>
    private static string Named(Call call)
    {
        string viewer = call.Number("dmm_viewer_id").ToString(CultureInfo.InvariantCulture);
        return call.Accounts.KeepLaunch(viewer, call.Text("dmm_onetime_token")) ? viewer : throw new Refusal(401);
    }

    private static Identity Own(Call call) => Named(call) == call.Who.Device ? call.Who : throw new Refusal(401);

    private static Refusal Refuse(string code, int? wait = null, int? tries = null) => new(499, new { code, expires_in = wait, trial_counter = tries });
}

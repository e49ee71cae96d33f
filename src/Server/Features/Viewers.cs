using System.Globalization;
using Server.Calls;

namespace Server.Features;

/// <summary>
/// The account service for players whom a store's launcher names. That store can't be asked from here, so the token with which a player first
/// came is their secret from then on.
/// </summary>
internal static class Viewers
{
    private const string Path = "dmm-auth-proxy/tessaril/";

    [Prepares(Path + "get_access_token")]
    public static void CountTry(Call call)
    {
        var (viewer, token) = Named(call);
        string what = "tokens of viewer " + viewer;
        if (call.Accounts.Try(what).Wait > 0) throw new Refusal(401);
        if (call.Accounts.Meet(viewer, token, call.Sender) is not null) call.Accounts.Forgive(what);
    }

    [Answers(Path + "get_access_token", Guest = true)]
    public static object AccessToken(Call call)
    {
        var (viewer, token) = Named(call);
        return new { access_token = call.Accounts.Authorize(viewer, token) ?? throw new Refusal(401), expires_in = call.Accounts.TokenSeconds };
    }

    /// <summary>The token stays the same here, if it is the right one.</summary>
    [Answers(Path + "update_onetime_token", Guest = true)]
    public static void Keep(Call call)
    {
        var (viewer, token) = Named(call);
        if (call.Accounts.Check(viewer, token) is null) throw new Refusal(401);
    }

    [Prepares(Path + "register")]
    public static void SealPassword(Call call)
    {
        var (viewer, token) = Named(call);
        Devices.Seal(call, viewer, token, Refuse("unknown_device"), Refuse("invalied_email"), Refuse("invalied_password"));
    }

    [Answers(Path + "register")]
    public static object RegisterEmail(Call call) =>
        call.Accounts.SetEmail(call.Who.Device, call.Proven!.Value, Devices.Address(call), call.SealedPassword!) ? new { is_succeeded = true } : throw Refuse("duplicated_email");

    [Prepares(Path + "add_device")]
    public static void CheckPassword(Call call) =>
        Devices.Prove(call, static (tries, wait) => Refuse("locked", wait, tries), Refuse("missing_email_or_password"));

    [Answers(Path + "add_device")]
    public static object AddDevice(Call call)
    {
        if (call.Proven != call.Who.Player) call.Accounts.HandOver(call.Who, call.Proven!.Value);
        return new { is_succeeded = true };
    }

    private static (string Viewer, string Token) Named(Call call)
    {
        long viewer = call.Number("dmm_viewer_id");
        return viewer > 0 && call.Text("dmm_onetime_token") is { Length: > 0 } token
            ? (viewer.ToString(CultureInfo.InvariantCulture), token)
            : throw new Refusal(401);
    }

    private static Refusal Refuse(string code, int? wait = null, int? tries = null) => new(499, new { code, expires_in = wait, trial_counter = tries });
}

using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The account service: devices, their tokens and moving a player from one to another.</summary>
internal static class Devices
{
    private const int PasscodeLength = 10, PasscodeSeconds = 24 * 60 * 60;

    [Answers("orvauth/register", Guest = true)]
    public static object Register(Call call)
    {
        string secret = call.Text("secret_key");
        Call.Check(secret.Length > 0, EErrCode.IllegalParam);
        return new { device_id = call.Accounts.Register(secret) };
    }

    /// <summary>A wrong secret is answered by the status alone, which the client takes for an invalid device.</summary>
    [Answers("orvauth/accesstoken", Guest = true)]
    public static object AccessToken(Call call)
    {
        string token = call.Accounts.Authorize(call.Text("device_id"), call.Text("secret_key")) ?? throw new Refusal(401);
        return new { access_token = token, expires_in = call.Accounts.TokenSeconds };
    }

    [Answers("orvauth/v2/accesstoken/verify")]
    public static void Verify(Call call)
    {
        // That the call got here is the answer.
    }

    [Answers("orvauth/passcode")]
    public static object Passcode(Call call)
    {
        CheckOwn(call);
        return new { passcode = call.Accounts.MakePasscode(call.Who.Player, PasscodeLength, PasscodeSeconds), expires_in = PasscodeSeconds };
    }

    /// <summary>Ties this device's secret to the player that the passcode stands for.</summary>
    [Answers("orvauth/migrate")]
    public static object Migrate(Call call)
    {
        CheckOwn(call);
        long player = call.Accounts.TakePasscode(call.Text("passcode")) ?? throw new GameError(EErrCode.MigrateIllCode);
        return Move(call, player);
    }

    /// <summary>The older way to move: the same passcode, but the device keeps its identity.</summary>
    [Answers("hikkoshi/token")]
    public static object MovingToken(Call call) => new Json_Hikkoshi
    {
        id = call.Accounts.MakePasscode(call.Who.Player, PasscodeLength, PasscodeSeconds), expired_at = call.Now + PasscodeSeconds,
    };

    [Answers("hikkoshi/exec")]
    public static void MoveByToken(Call call)
    {
        long player = call.Accounts.TakePasscode(call.Text("token")) ?? throw new GameError(EErrCode.HikkoshiNoToken);
        Call.Check(player != call.Who.Player, EErrCode.MigrateSameDev);
        call.Accounts.HandOver(call.Who, player);
    }

    [Answers("orvauth/achievement/mgrate")]
    public static object MigrateByEmail(Call call)
    {
        CheckOwn(call);
        long player = call.Accounts.CheckEmail(call.Text("email"), call.Text("password")) ?? throw new GameError(EErrCode.AcheiveMigrateAuthorize);
        return Move(call, player);
    }

    [Answers("orvauth/dravoid/device", Guest = true)]
    [Answers("auth/email/device", Guest = true)]
    public static object AddDevice(Call call)
    {
        long player = call.Accounts.CheckEmail(call.Text("email"), call.Text("password")) ?? throw new GameError(EErrCode.AcheiveMigrateIllcode);
        string secret = Guid.NewGuid().ToString();
        return new { device_id = call.Accounts.AddDevice(secret, player), secret_key = secret };
    }

    [Answers("auth/email/register", Guest = true)]
    public static object RegisterEmail(Call call)
    {
        string device = call.Text("device_id");
        Call.Check(call.Accounts.Check(device, call.Text("secret_key")) is not null, EErrCode.Authorize);
        return new { is_succeeded = call.Accounts.SetEmail(device, call.Text("email"), call.Text("password")) };
    }

    /// <summary>There is no branded account here, so nothing to link.</summary>
    [Answers("achieve/auth")]
    public static object LinkStatus(Call call) => new { auth_status = 1, auth_url = "" };

    // Identity in the body must be that of the token.
    private static void CheckOwn(Call call) =>
        Call.Check(call.Text("device_id") == call.Who.Device && call.Accounts.Check(call.Who.Device, call.Text("secret_key")) is not null, EErrCode.Authorize);

    private static object Move(Call call, long player)
    {
        Call.Check(player != call.Who.Player, EErrCode.MigrateSameDev);
        return new { old_device_id = call.Accounts.AddDevice(call.Text("secret_key"), player) };
    }
}

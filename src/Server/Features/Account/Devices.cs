using Server.Accounts;
using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The account service: devices, their tokens and moving a player from one to another.</summary>
internal static class Devices
{
    private const int PasscodeLength = 10, PasscodeSeconds = 24 * 60 * 60;
    private const int ShortestPassword = 8, LongestPassword = 100, LongestAddress = 254, ShortestDeviceName = 16;

    public const int TooMany = 429;

    // The account service numbers the refusals of each of its calls.
    private const string First = "000", Second = "001", Third = "002";

    [Answers("orvauth/register", Guest = true)]
    public static object Register(Call call)
    {
        string secret = call.Text("secret_key");
        Call.Check(secret.Length > 0, EErrCode.IllegalParam);
        return new { device_id = call.Accounts.Register(secret, call.Sender) ?? throw new Refusal(TooMany) };
    }

    /// <summary>A wrong secret is answered by the status alone, which the client takes for an invalid device.</summary>
    [Answers("orvauth/accesstoken", Guest = true)]
    public static object AccessToken(Call call)
    {
        string token = call.Accounts.Authorize(call.Text("device_id"), call.Text("secret_key")) ?? throw new Refusal(401);
        if (call.IsAtHome) NoteAtHome(call, call.Accounts.Find(token)!.Player);
        return new { access_token = token, expires_in = call.Accounts.TokenSeconds };
    }

    /// <summary>A newcomer takes nobody's place: perhaps the game has only lost sight of the crew that is at home here.</summary>
    private static void NoteAtHome(Call call, long player)
    {
        if (call.Accounts.PlayerAtHome is not { } before || call.HasBegun(player) || !call.HasBegun(before)) call.Accounts.NoteAtHome(player);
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

    [Prepares("orvauth/migrate")]
    public static void CountCode(Call call) => Call.Check(call.Accounts.Try(CodesFrom(call)).Wait == 0, EErrCode.MigrateLockCode);

    /// <summary>Ties this device's secret to the player that the passcode stands for.</summary>
    [Answers("orvauth/migrate")]
    public static object Migrate(Call call)
    {
        CheckOwn(call);
        // People copy codes from another screen, and write them as they like.
        long player = call.Accounts.TakePasscode(call.Text("passcode").Trim().ToUpperInvariant()) ?? throw new GameError(EErrCode.MigrateIllCode);
        call.Accounts.Forgive(CodesFrom(call));
        return Move(call, player);
    }

    [Answers("getsid")]
    public static object Session(Call call) => new { sid = call.Who.Token };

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

    [Prepares("orvauth/achievement/mgrate")]
    [Prepares("orvauth/dravoid/device")]
    public static void CheckPassword(Call call) => Prove(call, static (_, _) => new GameError(EErrCode.AcheiveMigrateLock), new GameError(EErrCode.AcheiveMigrateIllcode));

    [Answers("orvauth/achievement/mgrate")]
    public static object MigrateByEmail(Call call)
    {
        CheckOwn(call);
        return Move(call, call.Proven!.Value);
    }

    /// <summary>The same for the account service's own calls, which read refusals from the status.</summary>
    [Prepares("auth/email/device")]
    public static void CheckPasswordOfDevice(Call call) =>
        Prove(call, static (tries, wait) => Refuse(Third, wait, tries), Refuse(Second));

    [Answers("orvauth/dravoid/device", Guest = true)]
    [Answers("auth/email/device", Guest = true)]
    public static object AddDevice(Call call)
    {
        string secret = Guid.NewGuid().ToString();
        return new { device_id = call.Accounts.AddDevice(secret, call.Proven!.Value), secret_key = secret };
    }

    [Prepares("auth/email/register")]
    public static void SealPassword(Call call) =>
        Seal(call, call.Text("device_id"), call.Accounts.Check(call.Text("device_id"), call.Text("secret_key")) ?? throw Refuse("unknown_device"), Refuse(First), Refuse(Second));

    [Answers("auth/email/register", Guest = true)]
    public static object RegisterEmail(Call call) =>
        call.Accounts.SetEmail(call.Text("device_id"), call.Proven!.Value, Address(call), call.SealedPassword!) ? new { is_succeeded = true } : throw Refuse(Third);

    /// <summary>The maker's account is an address with a password, and has no page of its own.</summary>
    [Answers("achieve/auth")]
    public static object LinkStatus(Call call) => new
    {
        auth_status = (int)(IsRegular(call) ? ReqDravoAuth.eAuthStatus.Synchronized : ReqDravoAuth.eAuthStatus.NotSynchronized), auth_url = "",
    };

    /// <summary>Keeps an address with the crew, or has the server for themselves: there an address would lead nowhere.</summary>
    public static bool IsRegular(Call call) => call.Options.IsPrivate || call.Accounts.HasEmail(call.Who.Player);

    /// <summary>Makes sure that address and password will do for that player.</summary>
    public static void Seal(Call call, string device, long player, Refusal badAddress, Refusal badPassword)
    {
        string email = Address(call), password = call.Text("password");
        call.Proven = player;
        // Accounts that stand for a device alone are registered under its name.
        bool standsForDevice = email.Length >= ShortestDeviceName && device.Replace("-", "").StartsWith(email, StringComparison.Ordinal);
        if (!LooksLikeAddress(email) && !standsForDevice) throw badAddress;
        if (password.Length is < ShortestPassword or > LongestPassword) throw badPassword;
        call.SealedPassword = AccountBook.Seal(password);
    }

    // Identity in the body must be that of the token.
    public static void CheckOwn(Call call) =>
        Call.Check(call.Text("device_id") == call.Who.Device && call.Accounts.Check(call.Who.Device, call.Text("secret_key")) is not null, EErrCode.Authorize);

    public static object Move(Call call, long player)
    {
        Call.Check(player != call.Who.Player, EErrCode.MigrateSameDev);
        return new { old_device_id = call.Accounts.AddDevice(call.Text("secret_key"), player) };
    }

    private static string CodesFrom(Call call) => "codes typed at " + call.Who.Device;

    /// <summary>Finds out whose address and password these are. Wrong ones count, and after a few even the right one has to wait.</summary>
    public static void Prove(Call call, Func<int, int, Exception> locked, Exception wrong)
    {
        string email = Address(call), what = "passwords for " + email;
        var (tries, wait) = call.Accounts.Try(what);
        if (wait > 0) throw locked(tries, wait);
        call.Proven = call.Accounts.CheckEmail(email, call.Text("password")) ?? throw wrong;
        call.Accounts.Forgive(what);
    }

    public static string Address(Call call) => call.Text("email").Trim().ToLowerInvariant();

    private static bool LooksLikeAddress(string email) => email.Length <= LongestAddress && !email.Any(char.IsWhiteSpace) &&
        email.Split('@') is [{ Length: > 0 }, var host] && host.Trim('.') == host && host.Contains('.');

    private static Refusal Refuse(string code, int? wait = null, int? tries = null) => new(400, new { code, expires_in = wait, trial_counter = tries });
}

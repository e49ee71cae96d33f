/*
 * Defines the requests for registering, signing in and moving accounts. Most classes only pass a
 * path, a callback and named values to TokenRequest or WebAPI. Those that need another body, or
 * none, set name, body and callback themselves. The nodes build them and hand in their own
 * ResponseCallback, which gets the answer.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>
/// The name in each pair is what the server reads, so a parameter here can be renamed freely but
/// its text cannot.
/// </summary>
public class ReqGetDeviceID(string secretkey, string udid, ResponseCallback response)
    : TokenRequest("orvauth/register", response, ("secret_key", secretkey), ("udid", udid), Idfa);

public class ReqGetAccessToken(string deviceid, string secretkey, ResponseCallback response)
    : TokenRequest("orvauth/accesstoken", response, ("device_id", deviceid), ("secret_key", secretkey), Idfa);

public class ReqPlayerCheck(string deviceid, string secretkey, ResponseCallback response)
    : TokenRequest("player/chkplayer", response, ("device_id", deviceid), ("secret_key", secretkey), Idfa);

public class ReqCheckVersion2 : WebAPI
{
    /// <summary>
    /// Members gives only the inside of the object. In the interpolated string, two of the three
    /// braces make one literal brace and the third opens the expression.
    /// </summary>
    public ReqCheckVersion2(string ver, ResponseCallback response) => (name, body, callback) = ("chkver2", $"{{{Members(("ver", ver))}}}", response);
}

public class ReqPlayNew : WebAPI
{
    /// <summary>
    /// Gives the serialization method to the base as well. FlowNode_PlayNew keeps the same value in
    /// SerializeCompressMethod and looks at it again when an error comes back.
    /// </summary>
    public ReqPlayNew(bool isDebugItem, bool isDebugQuest, ResponseCallback response, ESerializeCompressMethod method)
        : base("playnew", response, method, ("permanent_id", GameManager.Instance.UdId))
    {
    }
}

/// <summary>
/// Sends two separate values whose names differ only by the underscore at the end, so swapping the
/// arguments would still compile.
/// </summary>
public class ReqGetSessionID(string udid, string udid_, string romver, ResponseCallback response)
    : WebAPI("getsid", response, ("udid", udid), ("udid_", udid_), ("romver", romver));

/// <summary>
/// The server gets the ISO 639 code and not the game's own name for the language.
/// </summary>
public class ReqSetLanguage(string? language, ResponseCallback response)
    : WebAPI("setlanguage", response, ("lang", GameUtility.ConvertLanguageToISO639(language)));

public class ReqAttachFacebookToDevice(string accessToken, ResponseCallback response)
    : TokenRequest("orvauth/facebook/sso/device", response, ("access_token", accessToken));

public class ReqCheckFacebookID(string deviceid, ResponseCallback response)
    : TokenRequest("player/chkbind", response, ("device_id", deviceid));

/// <summary>
/// Carries the same three values as ReqMigrateFacebookToDevice. Only the path decides whether the
/// social account is tied to this device's account or the account is moved.
/// </summary>
public class ReqRegisterDeviceToFacebook(string secretkey, string deviceid, string accessToken, ResponseCallback response)
    : TokenRequest("orvauth/facebook/sso/relate_account", response, ("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));

public class ReqMigrateFacebookToDevice(string secretkey, string deviceid, string accessToken, ResponseCallback response)
    : TokenRequest("orvauth/facebook/sso/migrate", response, ("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));

/// <summary>
/// The counterpart of ReqRegisterDeviceToFacebook, with the same names and order of values under
/// the Apple path.
/// </summary>
public class ReqRegisterDeviceWithAppleSignIn(string secretkey, string deviceid, string accessToken, ResponseCallback response)
    : TokenRequest("orvauth/apple/sso/relate_account", response, ("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));

public class ReqOrvauthPasscode(string? secretKey, string? deviceID, ResponseCallback response)
    : WebAPI("orvauth/passcode", response, ("secret_key", secretKey), ("device_id", deviceID));

/// <summary>
/// Needs the passcode beside the identity of the device, unlike ReqOrvauthPasscode, which sends the
/// identity alone.
/// </summary>
public class ReqOrvauthMigrate(string? secretKey, string? deviceID, string passcode, ResponseCallback response)
    : WebAPI("orvauth/migrate", response, ("secret_key", secretKey), ("device_id", deviceID), ("passcode", passcode));

/// <summary>
/// The path is sent just as it is spelled here, so a change to its spelling would ask for a
/// different address.
/// </summary>
public class ReqOrvauthMigrateDravo(string? secretKey, string? deviceID, string email, string password, ResponseCallback response)
    : WebAPI("orvauth/achievement/mgrate", response, ("secret_key", secretKey), ("device_id", deviceID), ("email", email), ("password", password));

/// <summary>
/// Sends no device id or secret key, because these are what comes back, in Json_DravoDevice.
/// </summary>
public class ReqOrvauthDravoDevice(string? idfv, string email, string password, ResponseCallback response)
    : WebAPI("orvauth/dravoid/device", response, ("idfv", idfv), ("email", email), ("password", password))
{
    public class Json_DravoDevice
    {
        public string device_id;
        public string secret_key;
    }
}

/// <summary>Asks without a body, so it goes out as a GET.</summary>
public class ReqDravoAuth : WebAPI
{
    public ReqDravoAuth(ResponseCallback response) => (name, callback) = ("achieve/auth", response);

    public enum eAuthStatus
    {
        None = 0,
        Disable = 1,
        NotSynchronized = 2,
        Synchronized = 3,
    }
}

public class ReqHikkoshiToken(ResponseCallback response)
    : WebAPI("hikkoshi/token", response);

public class ReqHikkoshiExec(string token, ResponseCallback response)
    : WebAPI("hikkoshi/exec", response, ("token", token));

/// <summary>Its parameters lie beside ticket and token.</summary>
public class ReqAuthEmailRegister : WebAPI
{
    public ReqAuthEmailRegister(string email, string password, string deviceid, string secretkey, string udid, ResponseCallback response)
    {
        // Ready puts in a member that is already written as JSON, so that true goes out as a
        // boolean and not as text in quotes. The ticket is read here, when the request is made,
        // and the access token is sent empty.
        string members = Members(("ticket", TicketID), ("access_token", ""), ("email", email), ("password", password),
            Ready("\"disable_validation_email\":true"), ("device_id", deviceid), ("secret_key", secretkey), ("udid", udid));
        (name, body, callback) = ("auth/email/register", $"{{{members}}}", response);
    }
}

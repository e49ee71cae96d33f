/*
 * Gives each account call its path and its JSON body; the nodes or other callers send it and read
 * the answer through their callback. The constructors differ mainly in which builder of AccountApi
 * they use. WithToken nests the values under "param" beside an empty token, Plain uses the common
 * envelope, and Flat sets them beside ticket and token. A value moved to another builder lands at
 * another place in the JSON, so the choice is part of what the server is sent.
 */
using Jx;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqGetDeviceID : AccountApi
{
    /// <summary>
    /// With ticket 7 the body is an object with ticket 7, an empty access_token and a param object
    /// that holds secret_key and udid. AndIdfa adds idfa inside param when GameManager.deviceID
    /// isn't empty.
    /// </summary>
    public ReqGetDeviceID(string secretkey, string udid, ResponseCallback response) : base("orvauth/register", response) =>
        body = WithToken(AndIdfa(("secret_key", secretkey), ("udid", udid)));
}

public class ReqGetAccessToken : AccountApi
{
    public ReqGetAccessToken(string deviceid, string secretkey, ResponseCallback response) : base("orvauth/accesstoken", response) =>
        body = WithToken(AndIdfa(("device_id", deviceid), ("secret_key", secretkey)));
}

public class ReqPlayerCheck : AccountApi
{
    public ReqPlayerCheck(string deviceid, string secretkey, ResponseCallback response) : base("player/chkplayer", response) =>
        body = WithToken(AndIdfa(("device_id", deviceid), ("secret_key", secretkey)));
}

public class ReqCheckVersion2 : AccountApi
{
    /// <summary>
    /// Built by hand, because each of the builders would add an envelope; here ver is the sole
    /// member, without ticket or token. The escaping that Members does elsewhere therefore has to
    /// be done here.
    /// </summary>
    public ReqCheckVersion2(string ver, ResponseCallback response) : base("chkver2", response) =>
        body = "{" + KeyValueToString("ver", JsonEscape.Escape(ver)) + "}";
}

public class ReqPlayNew : AccountApi
{
    public ReqPlayNew(bool isDebugItem, bool isDebugQuest, ResponseCallback response, ESerializeCompressMethod method) : base("playnew", response)
    {
        body = Plain(("permanent_id", GameManager.Instance.UdId));
        // The caller decides how the body is packed, as this can differ from one call to the next.
        serializeCompressMethod = method;
    }
}

public class ReqGetSessionID : AccountApi
{
    public ReqGetSessionID(string udid, string udid_, string romver, ResponseCallback response) : base("getsid", response) =>
        body = Plain(("udid", udid), ("udid_", udid_), ("romver", romver));
}

public class ReqSetLanguage : AccountApi
{
    /// <summary>
    /// The game's name for the language is turned into its ISO 639 code before it is sent.
    /// </summary>
    public ReqSetLanguage(string? language, ResponseCallback response) : base("setlanguage", response) =>
        body = Plain(("lang", GameUtility.ConvertLanguageToISO639(language)));
}

public class ReqAttachFacebookToDevice : AccountApi
{
    /// <summary>
    /// This access_token is the one from Facebook and sits inside param, while the outer one stays
    /// empty. Flat would put two members of the same name side by side.
    /// </summary>
    public ReqAttachFacebookToDevice(string accessToken, ResponseCallback response) : base("orvauth/facebook/sso/device", response) =>
        body = WithToken(("access_token", accessToken));
}

public class ReqCheckFacebookID : AccountApi
{
    public ReqCheckFacebookID(string deviceid, ResponseCallback response) : base("player/chkbind", response) =>
        body = WithToken(("device_id", deviceid));
}

public class ReqRegisterDeviceToFacebook : AccountApi
{
    public ReqRegisterDeviceToFacebook(string secretkey, string deviceid, string accessToken, ResponseCallback response)
        : base("orvauth/facebook/sso/relate_account", response) =>
        body = WithToken(("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));
}

public class ReqMigrateFacebookToDevice : AccountApi
{
    /// <summary>
    /// The body has the same members as in ReqRegisterDeviceToFacebook, so the path alone tells the
    /// server to migrate and not to relate.
    /// </summary>
    public ReqMigrateFacebookToDevice(string secretkey, string deviceid, string accessToken, ResponseCallback response)
        : base("orvauth/facebook/sso/migrate", response) =>
        body = WithToken(("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));
}

public class ReqRegisterDeviceWithAppleSignIn : AccountApi
{
    public ReqRegisterDeviceWithAppleSignIn(string secretkey, string deviceid, string accessToken, ResponseCallback response)
        : base("orvauth/apple/sso/relate_account", response) =>
        body = WithToken(("secret_key", secretkey), ("device_id", deviceid), ("access_token", accessToken));
}

public class ReqOrvauthPasscode : AccountApi
{
    public ReqOrvauthPasscode(string? secretKey, string? deviceID, ResponseCallback response) : base("orvauth/passcode", response) =>
        body = Plain(("secret_key", secretKey), ("device_id", deviceID));
}

public class ReqOrvauthMigrate : AccountApi
{
    /// <summary>
    /// The secret key and device ID are those this device has now, before the move; the passcode
    /// names the account to take over.
    /// </summary>
    public ReqOrvauthMigrate(string? secretKey, string? deviceID, string passcode, ResponseCallback response) : base("orvauth/migrate", response) =>
        body = Plain(("secret_key", secretKey), ("device_id", deviceID), ("passcode", passcode));
}

public class ReqOrvauthMigrateDravo : AccountApi
{
    public ReqOrvauthMigrateDravo(string? secretKey, string? deviceID, string email, string password, ResponseCallback response)
        : base("orvauth/achievement/mgrate", response) =>
        body = Plain(("secret_key", secretKey), ("device_id", deviceID), ("email", email), ("password", password));
}

public class ReqOrvauthDravoDevice : AccountApi
{
    public ReqOrvauthDravoDevice(string? idfv, string email, string password, ResponseCallback response) : base("orvauth/dravoid/device", response) =>
        body = Plain(("idfv", idfv), ("email", email), ("password", password));

    /// <summary>
    /// Carries a whole new identity. FlowNode_ReqDravoDevice saves both values together, since the
    /// key belongs to the ID.
    /// </summary>
    public class Json_DravoDevice
    {
        public string device_id;
        public string secret_key;
    }
}

/// <summary>Asks without a body, so it goes out as a GET.</summary>
public class ReqDravoAuth(ResponseCallback response) : AccountApi("achieve/auth", response)
{
    /// <summary>
    /// The numbers are those of auth_status in the answer, which FlowNode_ReqDravoAuth casts
    /// straight to this type. It accepts 1 to 3, so None stands for a status not taken from an
    /// answer.
    /// </summary>
    public enum eAuthStatus
    {
        None = 0,
        Disable = 1,
        NotSynchronized = 2,
        Synchronized = 3,
    }
}

public class ReqHikkoshiToken : AccountApi
{
    /// <summary>
    /// Plain without parameters still sets a body, unlike ReqDravoAuth, which leaves it out.
    /// </summary>
    public ReqHikkoshiToken(ResponseCallback response) : base("hikkoshi/token", response) => body = Plain();
}

public class ReqHikkoshiExec : AccountApi
{
    public ReqHikkoshiExec(string token, ResponseCallback response) : base("hikkoshi/exec", response) => body = Plain(("token", token));
}

public class ReqAuthEmailRegister : AccountApi
{
    /// <summary>
    /// Flat writes email and password first and then the extra text, which must therefore begin
    /// with its own comma. The flag is written by hand because Members takes texts, and this has to
    /// be a bare true. The device's values follow it in the same object, not under "param".
    /// </summary>
    public ReqAuthEmailRegister(string email, string password, string deviceid, string secretkey, string udid, ResponseCallback response)
        : base("auth/email/register", response) =>
        body = Flat($",\"disable_validation_email\":true,{Members([("device_id", deviceid), ("secret_key", secretkey), ("udid", udid)])}",
            ("email", email), ("password", password));
}

/*
 * Gathers the nodes that give the game its session and tie or move social accounts. The first two
 * finish on the spot from what the session or the hub holds. FlowNode_CheckFacebookID and the two
 * children of SocialLinkNode ask the server and keep the result in GlobalVars or in the
 * preferences. FlowNode_MigrateAccount asks nobody: it saves the identity waiting in
 * Facebook_Migrate as this device's own.
 */
using Jx;
using Vrn.Auth;

namespace VIDA;

/// <summary>Makes the token of the signed-in session the id of the game's session.</summary>
[NodeType("System/Auth/GetAccessToken", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_MIGRATE, "Migrate", PinTypes.Output, 2)]
[Pin(PIN_OUT_BANNED, "Banned", PinTypes.Output, 3)]
public class FlowNode_GetAccessToken : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_MIGRATE = 2, PIN_OUT_BANNED = 3;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        // With no session, or one without a token, the id becomes empty, and the node still leaves
        // through Success.
        Network.SessionID = Session.DefaultSession?.AccessToken ?? "";
        Finish(PIN_OUT_SUCCESS);
    }

    /// <summary>
    /// Nothing to take, since OnActivate finishes without sending a request.
    /// </summary>
    public override void OnSuccess(WWWResult www)
    {
    }

    public class JSON_AccessToken
    {
        public string access_token;
        public int expires_in;
        public string device_id;
        public string old_device_id;
        public string secret_key;
        public string status;
        public string cuid;
    }
}

/// <summary>Loads the stored identity of this installation, or makes one.</summary>
[NodeType("System/Auth/GetSessionID", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_GetSessionID : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        GameManager.Instance.InitAuth();
        Finish(1);
    }

    /// <summary>
    /// Empty because the identity comes from InitAuth and not from an answer.
    /// </summary>
    public override void OnSuccess(WWWResult www)
    {
    }

    public class JSON_DeviceID
    {
        public string device_id;
    }

    public class JSON_SessionID
    {
        public string sid;
    }
}

/// <summary>Asks which social accounts belong to this device.</summary>
[NodeType("Network/CheckFacebookID", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_NO_DEVICE_ID, "No Device ID", PinTypes.Output, 2)]
public class FlowNode_CheckFacebookID : RequestNode<Json_ReqCheckFacebookIDResponse>
{
    public const int PIN_IN_START = 1, PIN_OUT_SUCCESS = 2, PIN_OUT_NO_DEVICE_ID = 3;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    /// <summary>
    /// An empty id is treated like a missing one: no request goes out, and the node leaves through
    /// No Device ID.
    /// </summary>
    protected override WebAPI? Ask() => Hub.DeviceId is { Length: > 0 } device ? new ReqCheckFacebookID(device, ResponseCallback) : Skip(PIN_OUT_NO_DEVICE_ID);

    protected override void Take(Json_ReqCheckFacebookIDResponse found)
    {
        GlobalVars.FacebookID = Known(found.facebook_id);
        GlobalVars.AppleRelateID = Known(found.apple_id);

        // Turns both forms of "none" into empty text, so null and "0" give "" while "123" stays
        // "123".
        static string Known(string? id) => id is null or "0" ? "" : id;
    }
}

/// <summary>Ties this device's account to a social one.</summary>
public abstract class SocialLinkNode(string preference) : RequestNode<Json_ReqRegisterDeviceToFacebookResponse>
{
    /// <summary>
    /// These numbers, and the 3 in Ask, are the pins that both child classes declare. Changing one
    /// means changing it in all three classes.
    /// </summary>
    protected override (int Input, int Output) Way => (1, 2);

    /// <summary>
    /// Lets a child choose its request. It is called only with a token that is not empty; secret
    /// and device may be empty.
    /// </summary>
    protected abstract WebAPI Ask(string secret, string device, string token);

    /// <summary>
    /// Without a sign-in token there is nothing to tie, so the node goes straight to Account Not
    /// Bound.
    /// </summary>
    protected override WebAPI? Ask() => GlobalVars.OAuth2AccessToken is { Length: > 0 } token ? Ask(Hub.SecretKey ?? "", Hub.DeviceId ?? "", token) : Skip(3);

    /// <summary>
    /// The content of the answer is not used; that it came is enough to mark the account as linked
    /// under the child's own key.
    /// </summary>
    protected override void Take(Json_ReqRegisterDeviceToFacebookResponse body) => PlayerPrefsUtility.SetInt(preference, 1);
}

[NodeType("Network/RegisterFacebook", DefaultNodeColor)]
[Pin(1, "Start", PinTypes.Input, 0)]
[Pin(2, "Account Bound", PinTypes.Output, 1)]
[Pin(3, "Account Not Bound", PinTypes.Output, 2)]
public class FlowNode_RegisterFacebook() : SocialLinkNode("AccountLinked")
{
    protected override WebAPI Ask(string secret, string device, string token) => new ReqRegisterDeviceToFacebook(secret, device, token, ResponseCallback);
}

[NodeType("Network/RegisterAppleSignIn", DefaultNodeColor)]
[Pin(PIN_START, "Start", PinTypes.Input, 1)]
[Pin(PIN_ACCOUNT_BOUND, "Account Bound", PinTypes.Output, 2)]
[Pin(PIN_ACCOUNT_NOT_BOUND, "Account Not Bound", PinTypes.Output, 3)]
public class FlowNode_RegisterAppleSignIn() : SocialLinkNode("AppleAccountLinked")
{
    /// <summary>
    /// Must stay equal to the numbers that SocialLinkNode uses, because the base class does not
    /// read these constants.
    /// </summary>
    public const int PIN_START = 1;
    public const int PIN_ACCOUNT_BOUND = 2;
    public const int PIN_ACCOUNT_NOT_BOUND = 3;

    protected override WebAPI Ask(string secret, string device, string token) => new ReqRegisterDeviceWithAppleSignIn(secret, device, token, ResponseCallback);
}

/// <summary>Takes over the account that a social sign-in found.</summary>
[NodeType("System/MigrateAccount", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 2)]
public class FlowNode_MigrateAccount : FlowNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        // Half an identity is of no use, so one empty field is enough to refuse, before anything
        // is saved.
        if (Facebook_Migrate.old_device_id == "" || Facebook_Migrate.old_secret_key == "")
        {
            DebugUtility.LogError("Access Token not found!");
            ActivateOutputLinks(PIN_OUT_FAILURE);
            return;
        }
        var hub = GameManager.Instance;
        hub.InitAuth();
        // Follows InitAuth, so the identity that was found is the last one written.
        hub.SaveAuth(Facebook_Migrate.old_device_id, Facebook_Migrate.old_secret_key);
        PlayerPrefsUtility.SetString("PlayerName", GlobalVars.NewPlayerName);
        // The same keys that the two register nodes set, so a migrated account counts as linked
        // just as a newly tied one does.
        PlayerPrefsUtility.SetInt(GlobalVars.IsFacebookMigration ? "AccountLinked" : "AppleAccountLinked", 1);
        // Emptied after use, so a second request ends in Failure until another sign-in has filled
        // both fields.
        Facebook_Migrate.old_device_id = Facebook_Migrate.old_secret_key = "";
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

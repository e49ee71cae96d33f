/*
 * Leads the guest, login and invite pins through SocialLogin and the server. OnActivate picks the
 * way, LogInOrOut either asks the service for a token or ends an existing link, OnLoggedIn sends
 * the token to the server, and OnSuccess sorts the answer into linked here, linked nowhere or
 * linked elsewhere. The stored AccountLinked flag decides between login and logout, so it is set
 * only after the server has confirmed the link to this device, and cleared together with the
 * service's logout.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Plays as a guest, or signs in to a social account and finds out which device that belongs to.</summary>
[NodeType("Network/Login_Method")]
[Pin(PIN_GUEST, "Guest Login", PinTypes.Input, PIN_GUEST)]
[Pin(PIN_LOGIN, "FB Login", PinTypes.Input, PIN_LOGIN)]
[Pin(PIN_INVITE, "FB Invite", PinTypes.Input, PIN_INVITE)]
[Pin(3, "Apple Sign In", PinTypes.Input, 3)]
[Pin(PIN_GUEST_DONE, "Guest Login Success", PinTypes.Output, PIN_GUEST_DONE)]
[Pin(11, "Guest Login Failed", PinTypes.Output, 11)]
[Pin(PIN_MIGRATE, "FB Login Success", PinTypes.Output, PIN_MIGRATE)]
[Pin(PIN_FAILED, "FB Login Failed", PinTypes.Output, PIN_FAILED)]
[Pin(PIN_REGISTER, "Register FB To Device", PinTypes.Output, PIN_REGISTER)]
[Pin(PIN_NO_ACCOUNT, "No Account", PinTypes.Output, PIN_NO_ACCOUNT)]
[Pin(PIN_LINKED, "FB Already Linked", PinTypes.Output, PIN_LINKED)]
[Pin(PIN_LINKED_OTHER, "Linked with other FB", PinTypes.Output, PIN_LINKED_OTHER)]
[Pin(PIN_LOGGED_OUT, "FB Logged out", PinTypes.Output, PIN_LOGGED_OUT)]
[Pin(31, "Apple Sign In Success", PinTypes.Output, 31)]
[Pin(32, "Apple Sign In Failed", PinTypes.Output, 32)]
[Pin(33, "Apple Sign In Incompatible", PinTypes.Output, 33)]
[Pin(34, "Register With Apple", PinTypes.Output, 34)]
[Pin(35, "Apple Already Linked", PinTypes.Output, 35)]
[Pin(36, "Linked with other Apple", PinTypes.Output, 36)]
[Pin(37, "Apple No Account", PinTypes.Output, 37)]
public class FlowNode_LoginMethod : FlowNode_Network
{
    private const int PIN_GUEST = 0, PIN_LOGIN = 1, PIN_INVITE = 2, PIN_GUEST_DONE = 10, PIN_MIGRATE = 12, PIN_FAILED = 13, PIN_REGISTER = 14;
    private const int PIN_NO_ACCOUNT = 15, PIN_LINKED = 16, PIN_LINKED_OTHER = 17, PIN_LOGGED_OUT = 18;
    private const string LinkedKey = "AccountLinked";

    /// <summary>
    /// Remembers which pin was used, because LogInOrOut takes no argument and may run later, as the
    /// callback of Init.
    /// </summary>
    private bool isInviting;

    /// <summary>How far the sign-in came, for whoever looks into the node. Never holds a token.</summary>
    public string Status { get; private set; } = "";
    public string LastResponse { get; private set; } = "";

    private static SocialLogin Service => SocialLogin.Service;
    private static bool IsLinked => PlayerPrefsUtility.GetInt(LinkedKey) == 1;

    public override void OnActivate(int pinID)
    {
        // A guest needs no request here: the success pin fires at once, and the next line then
        // returns.
        if (pinID == PIN_GUEST) ActivateOutputLinks(PIN_GUEST_DONE);
        if (pinID is not (PIN_LOGIN or PIN_INVITE)) return;
        isInviting = pinID == PIN_INVITE;
        if (string.IsNullOrEmpty(GameManager.Instance.DeviceId)) ActivateOutputLinks(PIN_NO_ACCOUNT);
        else if (Service.IsInitialized) LogInOrOut();
        else Service.Init(LogInOrOut);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_AttachFacebookToDeviceResponse>(www) is not { } found)
        {
            if (Network.IsRefused) Refuse();
            else OnRetry();
            return;
        }
        Network.RemoveAPI();
        var hub = GameManager.Instance;
        if (found.linked != 1)
        {
            // The server knows no link for this social account. It is offered for registration
            // only if this device knows of no other: a set flag or a known FacebookID leads to pin
            // 17, neither of them to pin 14.
            Finish(IsLinked || !string.IsNullOrEmpty(GlobalVars.FacebookID) ? PIN_LINKED_OTHER : PIN_REGISTER);
        }
        else if (found.related_id == GlobalVars.FacebookID && found.device_id == hub.DeviceId && (string.IsNullOrEmpty(found.secret_key) || found.secret_key == hub.SecretKey)) // the server keeps no secrets to show
        {
            // Account, device and secret all match, so the local flag follows the server, and the
            // next use of the login pin logs out instead of in.
            PlayerPrefsUtility.SetInt(LinkedKey, 1);
            Finish(PIN_LINKED);
        }
        else
        {
            (Facebook_Migrate.old_device_id, Facebook_Migrate.old_secret_key) = (found.device_id, found.secret_key);
            (GlobalVars.NewPlayerName, GlobalVars.NewPlayerLevel) = (found.name, found.lv.ToString(CultureInfo.InvariantCulture));
            // The found identity is only put aside for the migration; the device's own ID and key
            // are not changed here. All of it is stored before Finish leads on to pin 12.
            GlobalVars.IsFacebookMigration = true;
            Finish(PIN_MIGRATE);
        }
    }

    private void LogInOrOut()
    {
        if (!IsLinked)
        {
            Status = "Login called";
            Service.LogInWithReadPermissions(["public_profile", "email"], OnLoggedIn);
        }
        else if (isInviting)
        {
            ActivateOutputLinks(PIN_LINKED);
        }
        else
        {
            Service.LogOut();
            PlayerPrefsUtility.SetInt(LinkedKey, 0);
            ActivateOutputLinks(PIN_LOGGED_OUT);
        }
    }

    private void OnLoggedIn(SocialLogin.Result? result)
    {
        if (result?.Error is { Length: > 0 } error)
        {
            LastResponse = "Error Response:" + error;
            if (Service.CurrentAccessToken != null) // somebody else's token is in the way
            {
                // The login was asked for only because the flag is not 1, so the second call asks
                // for a login again and does not end in the logout branch.
                Service.LogOut();
                LogInOrOut();
                return;
            }
        }
        else if (result?.AccessToken is { Length: > 0 } token)
        {
            GlobalVars.OAuth2AccessToken = token;
            ExecRequest(new ReqAttachFacebookToDevice(token, ResponseCallback));
            Enabled = true;
            return;
        }
        // Reached on an error with no leftover token, and also when the result is null or brings
        // neither an error nor a token.
        ActivateOutputLinks(PIN_FAILED);
    }
}

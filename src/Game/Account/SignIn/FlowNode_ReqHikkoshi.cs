/*
 * Exchanges account identities with the server: nodes take over an account by passcode or branded
 * sign-in, obtain a passcode for another device, or refresh the linking state. They share one
 * shape: Ask builds the request, or gives null when an input field is missing, and Take checks the
 * answer with Require before using it. The nodes that change identity save the new one first and
 * then call BecomeAnother. The linking node also remembers the state from before its request, so
 * that Done can tell a fresh link from an old one.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Base of the nodes that give this device another account's identity.</summary>
public abstract class AccountMoveNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    /// <summary>What the player typed into a field; null, with an error line, if the field is missing.</summary>
    protected static string? Typed(string field)
    {
        // An empty field gives an empty string, not null, so callers that test for null still send
        // it.
        if (GameObjectID.FindGameObject<InputField>(field) is { } found) return found.Text;
        DebugUtility.LogError("InputField doesn't exist.");
        return null;
    }

    /// <summary>Starts over as the player that the new identity belongs to.</summary>
    protected static void BecomeAnother()
    {
        // Callers save the new identity before this runs, so that the authentication set up again
        // here is for the new player and the cleared preferences are the former player's.
        Hub.InitAuth();
        GameUtility.ClearPreferences();
        Hub.mRelogin = false;
    }
}

/// <summary>Takes an account over by a passcode or by the maker's branded account.</summary>
[NodeType("Network/orvauth_migrate", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "RequestDravo", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
[ReachesOnly(Hosting.WithOthers)]
public class FlowNode_ReqHikkoshi : AccountMoveNode<JSON_Migrate>
{
    /// <summary>
    /// The values equal the input pin numbers, because OnActivate casts the pin straight to this
    /// type. Renumbering a pin means renumbering its value here.
    /// </summary>
    public enum API
    {
        Normal = 0,
        Dravo = 1,
    }

    public string HikkoshiCodeInputFieldID;
    public string HikkoshiDravoMailAddress;
    public string HikkoshiDravoPassword;
    /// <summary>
    /// Set before Send, since Ask takes no arguments and learns the chosen route only from here.
    /// </summary>
    private API m_Api;

    public override void OnActivate(int pinID)
    {
        m_Api = (API)pinID;
        Send(Ask, 2);
    }

    protected override WebAPI? Ask()
    {
        if (m_Api == API.Normal) return Typed(HikkoshiCodeInputFieldID) is { } code ? new ReqOrvauthMigrate(Hub.SecretKey, Hub.DeviceId, code, ResponseCallback) : null;
        // The password field is looked up only after the mail field was found, so two missing
        // fields log one error line, not two.
        return Typed(HikkoshiDravoMailAddress) is { } mail && Typed(HikkoshiDravoPassword) is { } password
            ? new ReqOrvauthMigrateDravo(Hub.SecretKey, Hub.DeviceId, mail, password, ResponseCallback)
            : null;
    }

    protected override void Take(JSON_Migrate moved)
    {
        Require(moved.old_device_id is { Length: > 0 }); // or the player's own would be lost for nothing
        // This answer replaces only the device id; the branded sign-in of FlowNode_ReqDravoDevice
        // passes a secret key along with it.
        Hub.SaveAuth(moved.old_device_id);
        BecomeAnother();
    }

    public override string ToString() => $"{base.ToString()} {m_Api}";
}

/// <summary>Asks for a passcode with which another device can take this account over.</summary>
[NodeType("Network/orvauth_passcode", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
[ReachesOnly(Hosting.WithOthers)]
public class FlowNode_ReqHikkoshiCode : RequestNode<JSON_PassCode>
{
    public Label HikkoshiCodeText;
    public Label ExpireTimeText;

    protected override WebAPI Ask() => new ReqOrvauthPasscode(Hub.SecretKey, Hub.DeviceId, ResponseCallback);

    protected override void Take(JSON_PassCode code)
    {
        Require(code.passcode is { Length: > 0 });
        if (HikkoshiCodeText) HikkoshiCodeText.Text = code.passcode;
        if (!ExpireTimeText) return;
        // The answer gives a remaining time in seconds, counted from the device's clock: 3600
        // shows a moment one hour from now. Both labels are optional, and a missing one doesn't
        // keep the other from being filled.
        ExpireTimeText.Text = Written.DatedInFull("sys.HIKKOSHICODE_EXPIRETIME", TimeManager.DeviceTime.AddSeconds(code.expires_in));
    }
}

/// <summary>Signs this device in with the branded account.</summary>
[NodeType("Network/dravo_device", DefaultNodeColor)]
[Pin(0, "RequestAdd", PinTypes.Input, 0)]
[Pin(1, "RequestRelease", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
public class FlowNode_ReqDravoDevice : AccountMoveNode<ReqOrvauthDravoDevice.Json_DravoDevice>
{
    public string HikkoshiDravoMailAddress;
    public string HikkoshiDravoPassword;

    protected override (int Input, int Output) Way => (0, 2);

    protected override WebAPI? Ask() => Typed(HikkoshiDravoMailAddress) is { } mail && Typed(HikkoshiDravoPassword) is { } password
        ? new ReqOrvauthDravoDevice(Hostprobe.App.GetIdfa(), mail, password, ResponseCallback)
        : null;

    protected override void Take(ReqOrvauthDravoDevice.Json_DravoDevice device)
    {
        // The id and the key are stored as a pair, so an answer that lacks either is turned down
        // before anything is saved.
        Require(device is { device_id.Length: > 0, secret_key.Length: > 0 });
        Hub.SaveAuthWithKey(device.device_id, device.secret_key);
        BecomeAnother();
    }
}

/// <summary>Asks whether the branded account is linked.</summary>
[NodeType("System/Auth/ReqDravoAuth", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
public class FlowNode_ReqDravoAuth : RequestNode<FlowNode_ReqDravoAuth.JSON_DravoAuth>
{
    private ReqDravoAuth.eAuthStatus mAuthStatusBefore;

    protected override (int Input, int Output) Way => (1, 2);

    protected override WebAPI Ask()
    {
        // Read before the request goes out, because Take overwrites the hub's state and Done needs
        // the old one to compare.
        mAuthStatusBefore = Hub.AuthStatus;
        return new ReqDravoAuth(ResponseCallback) { IsQuiet = true };
    }

    protected override void Take(JSON_DravoAuth answer)
    {
        // The number is checked before the cast, as a C# enum cast accepts an undefined value: 0
        // or 4 would otherwise pass unnoticed.
        Require(answer.auth_status is >= 1 and <= 3);
        (Hub.DravoAuthHost, Hub.AuthStatus) = (answer.auth_url, (ReqDravoAuth.eAuthStatus)answer.auth_status);
    }

    /// <summary>
    /// The error code makes no difference here: errors end in OnFailed, as an empty answer does.
    /// </summary>
    protected override Action On(EErrCode code) => OnFailed;

    protected override void OnEmpty() => OnFailed();

    protected override void Done(int pin)
    {
        base.Done(pin);
        // Counts as new only when a known, unlinked state turned into Synchronized.
        // NotSynchronized before and Synchronized now gives true; None before gives false, so
        // learning of an existing link for the first time doesn't count as a login.
        bool isNew = Hub.AuthStatus == ReqDravoAuth.eAuthStatus.Synchronized &&
            mAuthStatusBefore is not (ReqDravoAuth.eAuthStatus.None or ReqDravoAuth.eAuthStatus.Synchronized);
        if (isNew && (SceneManager.ActiveScene == "Home" || SceneManager.ActiveScene == GameUtility.SceneNameHome)) // one home serves all languages
            Player.OnDravoIDLogin();
    }

    public class JSON_DravoAuth
    {
        public int auth_status;
        public string auth_url;
    }
}

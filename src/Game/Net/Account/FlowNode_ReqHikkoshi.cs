/*
 * Moves accounts between devices and asks about the branded account. Each node builds a request
 * from AccountRequests when its pin comes, enables itself and gets the answer in OnSuccess. The
 * nodes that take on an identity share AccountMoveNode: they read the typed fields, save the new
 * identity, then call BecomeAnother to start over. Errors that the player can be told about go to
 * Refuse, and an answer that can't be read leads to OnRetry, except in FlowNode_ReqDravoAuth,
 * which fails. Offline, the moving and passcode nodes report success without asking.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Base of the nodes that give this device another account's identity.</summary>
public abstract class AccountMoveNode : FlowNode_Network
{
    /// <summary>What the player typed into a field; null, with an error line, if the field is missing.</summary>
    protected static string? Typed(string field)
    {
        if (GameObjectID.FindGameObject<InputField>(field) is { } found) return found.Text;
        DebugUtility.LogError("InputField doesn't exist.");
        return null;
    }

    /// <summary>Tells why, and leaves everything as it was.</summary>
    protected void Refuse()
    {
        UIUtility.SystemMessage(ErrorText, null, systemModal: true);
        OnBack();
    }

    /// <summary>Starts over as the player that the new identity belongs to.</summary>
    protected void BecomeAnother(int pin)
    {
        var hub = GameManager.Instance;
        hub.InitAuth();
        GameUtility.ClearPreferences();
        hub.mRelogin = false;
        RemoveAPI();
        Finish(pin);
    }
}

/// <summary>Takes an account over by a passcode or by the maker's branded account.</summary>
[NodeType("Network/orvauth_migrate", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "RequestDravo", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
public class FlowNode_ReqHikkoshi : AccountMoveNode
{
    /// <summary>
    /// The numbers equal the input pins, because OnActivate casts the pin to this type; change them
    /// together.
    /// </summary>
    public enum API
    {
        Normal = 0,
        Dravo = 1,
    }

    public string HikkoshiCodeInputFieldID;
    public string HikkoshiDravoMailAddress;
    public string HikkoshiDravoPassword;
    private API m_Api;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or 1)) return;
        if (Mode == EConnectMode.Offline)
        {
            Finish(2);
            return;
        }
        var hub = GameManager.Instance;
        WebAPI? request = null;
        if (pinID == 0)
        {
            if (Typed(HikkoshiCodeInputFieldID) is { } code) request = new ReqOrvauthMigrate(hub.SecretKey, hub.DeviceId, code, ResponseCallback);
        }
        else if (Typed(HikkoshiDravoMailAddress) is { } mail && Typed(HikkoshiDravoPassword) is { } password)
        {
            request = new ReqOrvauthMigrateDravo(hub.SecretKey, hub.DeviceId, mail, password, ResponseCallback);
        }
        // A missing field ends here: no request goes out, no output fires and the node isn't
        // enabled. Typed has already logged the reason.
        if (request is null) return;
        m_Api = (API)pinID;
        ExecRequest(request);
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        // The whole list of codes belongs to the one pattern, so IsError must hold for each of
        // them. Other errors fall through to the reading of the body.
        if (IsError && ErrCode is EErrCode.MigrateIllCode or EErrCode.MigrateSameDev or EErrCode.MigrateLockCode or EErrCode.HikkoshiNoToken or
            EErrCode.AcheiveMigrateIllcode or EErrCode.AcheiveMigrateNoCoop or EErrCode.AcheiveMigrateLock or EErrCode.AcheiveMigrateAuthorize)
        {
            Refuse();
        }
        else if (ReadBody<JSON_Migrate>(www) is { } moved)
        {
            // This answer brings a device ID and no key, so SaveAuth gets the ID alone, unlike
            // SaveAuthWithKey in FlowNode_ReqDravoDevice.
            GameManager.Instance.SaveAuth(moved.old_device_id);
            BecomeAnother(2);
        }
        else OnRetry();
    }

    public override string ToString() => $"{base.ToString()} {m_Api}";
}

/// <summary>Asks for a passcode with which another device can take this account over.</summary>
[NodeType("Network/orvauth_passcode", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 1)]
public class FlowNode_ReqHikkoshiCode : FlowNode_Network
{
    public Label HikkoshiCodeText;
    public Label ExpireTimeText;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Mode == EConnectMode.Offline)
        {
            Finish(1);
            return;
        }
        var hub = GameManager.Instance;
        ExecRequest(new ReqOrvauthPasscode(hub.SecretKey, hub.DeviceId, ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<JSON_PassCode>(www) is not { } code)
        {
            OnRetry();
            return;
        }
        RemoveAPI();
        if (HikkoshiCodeText) HikkoshiCodeText.Text = code.passcode;
        if (ExpireTimeText)
        {
            // The server sends a span in seconds, which is counted from this device's clock. At
            // 23:59:30 a span of 90 gives 00:01:00 on the next day, which is why the text gets the
            // date too.
            var end = TimeManager.DeviceTime.AddSeconds(code.expires_in);
            ExpireTimeText.Text = LocalizedText.Get("sys.HIKKOSHICODE_EXPIRETIME", end.Year, end.Month, end.Day, end.Hour, end.Minute, end.Second);
        }
        Finish(1);
    }
}

/// <summary>Signs this device in with the branded account.</summary>
[NodeType("Network/dravo_device", DefaultNodeColor)]
[Pin(0, "RequestAdd", PinTypes.Input, 0)]
[Pin(1, "RequestRelease", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
public class FlowNode_ReqDravoDevice : AccountMoveNode
{
    public string HikkoshiDravoMailAddress;
    public string HikkoshiDravoPassword;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        if (Mode == EConnectMode.Offline) Finish(2);
        else if (Typed(HikkoshiDravoMailAddress) is { } mail && Typed(HikkoshiDravoPassword) is { } password)
        {
            ExecRequest(new ReqOrvauthDravoDevice(Hostprobe.App.GetIdfa(), mail, password, ResponseCallback));
            Enabled = true;
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError && ErrCode is EErrCode.MigrateSameDev or EErrCode.AcheiveMigrateIllcode or EErrCode.AcheiveMigrateLock) Refuse();
        else if (ReadBody<ReqOrvauthDravoDevice.Json_DravoDevice>(www) is { } device)
        {
            // The ID and its key are replaced together, before BecomeAnother sets the login up
            // from a new start.
            GameManager.Instance.SaveAuthWithKey(device.device_id, device.secret_key);
            BecomeAnother(2);
        }
        else OnRetry();
    }
}

/// <summary>Asks whether the branded account is linked.</summary>
[NodeType("System/Auth/ReqDravoAuth", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "Success", PinTypes.Output, 2)]
public class FlowNode_ReqDravoAuth : FlowNode_Network
{
    private ReqDravoAuth.eAuthStatus mAuthStatusBefore;

    public override void OnActivate(int pinID)
    {
        // Enabled doubles as the mark of a request under way, so a second trigger is dropped until
        // the first has ended.
        if (pinID != 1 || Enabled) return;
        // Kept from before the request, because OnSuccess overwrites the status and then needs the
        // old one to see a change.
        mAuthStatusBefore = GameManager.Instance.AuthStatus;
        ExecRequest(new ReqDravoAuth(ResponseCallback));
        Enabled = true;
    }

    public override void OnSuccess(WWWResult www)
    {
        var hub = GameManager.Instance;
        // A status of 0 or 4 is refused like an unreadable body, before the address or status in
        // the hub is touched. This also keeps the cast below within the named values.
        if (ReadBody<JSON_DravoAuth>(www) is not { } answer || answer.auth_status is < 1 or > 3)
        {
            OnFailed();
            return;
        }
        hub.DravoAuthHost = answer.auth_url;
        RemoveAPI();
        // Set before Finish, so the graph that follows already sees the new status.
        hub.AuthStatus = (ReqDravoAuth.eAuthStatus)answer.auth_status;
        Finish(2);
        // Going from NotSynchronized (2) to Synchronized (3) counts as a new link. Going from None
        // (0) to 3 doesn't, as no known status came before it, and neither does 3 to 3.
        bool isNew = hub.AuthStatus == ReqDravoAuth.eAuthStatus.Synchronized &&
            mAuthStatusBefore is not (ReqDravoAuth.eAuthStatus.None or ReqDravoAuth.eAuthStatus.Synchronized);
        if (isNew && SceneManager.ActiveScene == GameUtility.SceneNameHome) hub.Player.OnDravoIDLogin();
    }

    public class JSON_DravoAuth
    {
        public int auth_status;
        public string auth_url;
    }
}

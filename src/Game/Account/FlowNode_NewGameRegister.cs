/*
 * Takes a new account through three nodes that hand values on in static properties.
 * FlowNode_NewGameRegister asks for a device id and keeps it in gDeviceID.
 * FlowNode_NewGameEmailRegister cuts gEmail out of that id and registers it, and
 * FlowNode_NewGameEmailDevice then adds the device to the session under the same address. They
 * must run in this order, since the later two leave through Failed when what they need is not
 * there.
 */
namespace VIDA;

/// <summary>Makes an account for this device.</summary>
[NodeType("System/Auth/NewGameRegister", DefaultNodeColor)]
[Pin(0, "Create New Account", PinTypes.Input, 0)]
[Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_NewGameRegister : RequestNode<FlowNode_NewGameRegister.JSON_DeviceID>
{
    public static string? gDeviceID { get; set; }
    public static string? gEmail { get; set; }

    /// <summary>The password of accounts that stand for a device; a setting of the build.</summary>
    public static string? gPassword => Environment.GetEnvironmentVariable("TESSARIL_DEVICE_PASSWORD");

    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask()
    {
        // Comes before the request is built, because SecretKey and UdId are read from the hub
        // right after it.
        Hub.InitAuth();
        return new ReqGetDeviceID(Hub.SecretKey ?? "", Hub.UdId ?? "", ResponseCallback);
    }

    protected override void Take(JSON_DeviceID made)
    {
        // An answer without an id must not get as far as gDeviceID, from which the next node makes
        // the address.
        Require(made.device_id is { Length: > 0 });
        gDeviceID = made.device_id;
    }

    protected override Action On(Network.EErrCode code) => OnFailed;

    public class JSON_DeviceID
    {
        public string device_id;
    }
}

/// <summary>Registers the new account under an address made of its id, where the store wants addresses.</summary>
[NodeType("System/Auth/NewGameEmailRegister", DefaultNodeColor)]
[Pin(PIN_IN_CREATE, "Create New Account", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class FlowNode_NewGameEmailRegister : FlowNode
{
    public const int PIN_IN_CREATE = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;
    private const int AddressLength = 16;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CREATE) return;
        string id = FlowNode_NewGameRegister.gDeviceID ?? "", name = id.Replace("-", "", StringComparison.Ordinal);
        // The length is checked first because the slice below would throw on a shorter name.
        // Dashes do not count: "12345678-1234-1234-1234-123456789abc" becomes the address
        // "1234567812341234".
        if (name.Length < AddressLength || FlowNode_NewGameRegister.gPassword is not { Length: > 0 } password)
        {
            ActivateOutputLinks(PIN_OUT_FAILED);
            return;
        }
        FlowNode_NewGameRegister.gEmail = name[..AddressLength];
        Enabled = true;
        var hub = GameManager.Instance;
        Network.RequestAPIImmediate(
            new ReqAuthEmailRegister(FlowNode_NewGameRegister.gEmail, password, id, hub.SecretKey ?? "", hub.UdId ?? "", OnResponse), autoRetry: true);
    }

    private void OnResponse(WWWResult www)
    {
        Network.RemoveAPI();
        Enabled = false;
        // The answer is searched as text and not parsed, so the member must stand exactly so, with
        // no space after the colon. A missing text counts as failed.
        ActivateOutputLinks(www.text?.Contains("\"is_succeeded\":true", StringComparison.Ordinal) == true ? PIN_OUT_SUCCESS : PIN_OUT_FAILED);
    }
}

/// <summary>Adds this device to the account of that address. The settings of whoever played here before go.</summary>
[NodeType("System/Auth/NewGameEmailDevice", DefaultNodeColor)]
[Pin(PIN_IN_CHAIN, "Chain New Account", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class FlowNode_NewGameEmailDevice : FlowNode
{
    public const int PIN_IN_CHAIN = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHAIN) return;
        // Address, password and session must all be there; otherwise the node answers itself with
        // false and asks nobody.
        if (FlowNode_NewGameRegister.gEmail is { } address && FlowNode_NewGameRegister.gPassword is { Length: > 0 } password
            && Vrn.Auth.Session.DefaultSession is { } session) session.AddDeviceWithEmailAddressAndPassword(address, password, result => OnAnswer(result));
        else OnAnswer(added: false);
    }

    private void OnAnswer(bool added)
    {
        // Cleared only once the device has been added, so a failed attempt leaves the settings as
        // they were.
        if (added) GameUtility.ClearPreferences();
        ActivateOutputLinks(added ? PIN_OUT_SUCCESS : PIN_OUT_FAILED);
    }
}

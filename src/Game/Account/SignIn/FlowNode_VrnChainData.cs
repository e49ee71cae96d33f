/*
 * Registers an e-mail address and password for the current session's account, or adds this device
 * to the account that has them. OnActivate reads both fields, starts the session call that fits
 * the input pin and leaves through PIN_REQUESTED. The outcome arrives separately in OnRegistered
 * or OnAdded, which turn the result code into an output pin. A request can therefore fire two
 * outputs: one for having been sent and one for its result.
 */
using System.Globalization;
using Vrn.Auth;
using AddCode = Vrn.Auth.AddDeviceWithEmailAddressAndPasswordResultCode;
using RegisterCode = Vrn.Auth.RegisterEmailAddressAndPasswordResultCode;

namespace VIDA;

/// <summary>Gives the account an e-mail address and a password, or takes over the one that has them.</summary>
[NodeType("VrnSystem/VrnChainData", DefaultNodeColor)]
[Pin(PIN_REGISTER, "Register", PinTypes.Input)]
[Pin(PIN_ADD_USER, "AddUser", PinTypes.Input)]
[Pin(PIN_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_FAILED, "Failed", PinTypes.Output)]
[Pin(PIN_REG_EMAIL, "RegistEmail", PinTypes.Output)]
[Pin(PIN_REG_PASSWORD, "RegistPassword", PinTypes.Output)]
[Pin(PIN_REG_DUPLICATE, "RegistDuplicate", PinTypes.Output)]
[Pin(PIN_CHN_MISSING, "ChainMissing", PinTypes.Output)]
[Pin(PIN_CHN_EMAIL, "ChainEmail", PinTypes.Output)]
[Pin(PIN_CHN_LOCKED, "ChainLocked", PinTypes.Output)]
[Pin(PIN_REQUESTED, "Requested", PinTypes.Output)]
public class FlowNode_VrnChainData : FlowNode
{
    public const int PIN_REGISTER = 0, PIN_ADD_USER = 1, PIN_SUCCESS = 10, PIN_FAILED = 11, PIN_REG_EMAIL = 12, PIN_REG_PASSWORD = 13, PIN_REG_DUPLICATE = 14;
    public const int PIN_CHN_MISSING = 20, PIN_CHN_EMAIL = 21, PIN_CHN_LOCKED = 22, PIN_REQUESTED = 100;

    public Label? okyakusama_code_txt, pass_txt;

    public override void OnActivate(int pinID)
    {
        // With another pin or without a default session the node does nothing, and no output
        // fires.
        if (pinID is not (PIN_REGISTER or PIN_ADD_USER) || Session.DefaultSession is not { } session) return;
        string email = InputField.TextOf(okyakusama_code_txt), password = InputField.TextOf(pass_txt);
        if (pinID == PIN_REGISTER) session.RegisterEmailAddressAndPassword(email, password, disableValidationEmail: true, OnRegistered);
        else session.AddDeviceWithEmailAddressAndPassword(email, password, OnAdded);
        ActivateOutputLinks(PIN_REQUESTED);
    }

    private void OnRegistered(RegisterEmailAddressAndPasswordResult result) => ActivateOutputLinks(result.ResultCode switch
    {
        RegisterCode.Success => PIN_SUCCESS,
        RegisterCode.InvalidEmailAddress => PIN_REG_EMAIL,
        RegisterCode.InvalidPassword => PIN_REG_PASSWORD,
        RegisterCode.DuplicatedEmailAddress => PIN_REG_DUPLICATE,
        _ => PIN_FAILED,
    });

    private void OnAdded(AddDeviceWithEmailAddressAndPasswordResult result)
    {
        if (result.ResultCode == AddCode.Locked)
        {
            // The lock is given as seconds left and counted from the server's time: 600 names a
            // moment ten minutes after it.
            string until = Written.Moment(TimeManager.ServerTime.AddSeconds(result.LockedExpiresIn));
            // The output waits until the player has answered the message, which is why this case
            // returns early and has no arm in the switch below.
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.CHAINDATA_LOCKED", until), _ => ActivateOutputLinks(PIN_CHN_LOCKED));
            return;
        }
        if (result)
        {
            // The former player's preferences are cleared before the output fires, so nodes
            // further on don't work with them.
            GameUtility.ClearPreferences();
            GameManager.Instance.mRelogin = false;
        }
        // A code without an arm of its own leaves through PIN_FAILED.
        ActivateOutputLinks(result.ResultCode switch
        {
            AddCode.Success => PIN_SUCCESS,
            AddCode.MissingDeviceId => PIN_CHN_MISSING,
            AddCode.MissingEmailOrPassword => PIN_CHN_EMAIL,
            _ => PIN_FAILED,
        });
    }
}

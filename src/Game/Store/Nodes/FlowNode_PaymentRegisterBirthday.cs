/*
 * Registers the birth date held in GlobalVars and leaves by Success or Error. The result comes
 * through the OnRegisterBirthday event, so OnActivate subscribes before it calls, and End or
 * OnDestroy removes the handler.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/RegisterBirthday", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100), Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentRegisterBirthday : FlowNode
{
    public const int PIN_IN_START = 0, PIN_OUT_SUCCESS = 100, PIN_OUT_ERROR = 200;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_START) return;
        // Without this, a second Start before the answer would subscribe twice and run End twice.
        StopListening();
        PaymentManager.Instance.OnRegisterBirthday += End;
        // A false return ends the node as an error at once.
        if (!PaymentManager.Instance.RegisterBirthday(GlobalVars.EditedYear, GlobalVars.EditedMonth, GlobalVars.EditedDay)) End(ERegisterBirthdayResult.ERROR);
    }

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    private void StopListening() => PaymentManager.GetInstanceIfInitialized()?.OnRegisterBirthday -= End;

    private void End(ERegisterBirthdayResult result)
    {
        StopListening();
        ActivateOutputLinks(result == ERegisterBirthdayResult.SUCCESS ? PIN_OUT_SUCCESS : PIN_OUT_ERROR);
    }
}

using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("Payment/RegisterBirthday", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentRegisterBirthday : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        StopListening();
        PaymentManager.Instance.OnRegisterBirthday += End;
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
        ActivateOutputLinks(result == ERegisterBirthdayResult.SUCCESS ? 100 : 200);
    }
}

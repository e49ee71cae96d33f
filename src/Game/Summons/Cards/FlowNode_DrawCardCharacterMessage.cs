namespace VIDA;

[NodeType("DrawCard/Character/Message", DefaultNodeColor), Pin(PIN_IN_SHOW, "Start", PinTypes.Input), Pin(PIN_IN_HIDE, "Hidden", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_DrawCardCharacterMessage : FlowNode
{
    public const int PIN_IN_SHOW = 1, PIN_IN_HIDE = 2, PIN_OUT_DONE = 10;

    public string Message = "Empty";

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_SHOW) DrawCardCharacterMessage.ShowMessage(Message);
        else if (pinID == PIN_IN_HIDE) DrawCardCharacterMessage.HiddenMessage();
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

[NodeType("DrawCard/Character/MessageWait", DefaultNodeColor), Pin(1, "Start", PinTypes.Input), Pin(10, "Output", PinTypes.Output)]
public class FlowNode_DrawCardCharacterMessageWait : FlowNode
{
    public override void OnActivate(int pinID) => Enabled |= pinID == 1;

    protected override void Update()
    {
        if (DrawCardCharacterMessage.IsMessaging) return;
        Enabled = false;
        ActivateOutputLinks(10);
    }
}

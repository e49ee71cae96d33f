namespace VIDA;

[NodeType("DrawCard/Character/Message", DefaultNodeColor), Pin(1, "Start", PinTypes.Input), Pin(2, "Hidden", PinTypes.Input), Pin(10, "Output", PinTypes.Output)]
public class FlowNode_DrawCardCharacterMessage : FlowNode
{
    public string Message = "Empty";

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) DrawCardCharacterMessage.ShowMessage(Message);
        else if (pinID == 2) DrawCardCharacterMessage.HiddenMessage();
        ActivateOutputLinks(10);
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

namespace VIDA;

/// <summary>Tells whether the progress in quests has to be fetched anew.</summary>
[NodeType("Quest/IsNeedReqBtlCom")]
[Pin(PIN_INPUT_CHECK, "チェック開始", PinTypes.Input, PIN_INPUT_CHECK)]
[Pin(PIN_OUTPUT_NEED, "必要", PinTypes.Output, PIN_OUTPUT_NEED)]
[Pin(PIN_OUTPUT_NOT_NEED, "不要", PinTypes.Output, PIN_OUTPUT_NOT_NEED)]
public class FlowNode_IsNeedReqBtlCom : FlowNode
{
    public const int PIN_INPUT_CHECK = 10;
    public const int PIN_OUTPUT_NEED = 100;
    public const int PIN_OUTPUT_NOT_NEED = 110;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_CHECK) ActivateOutputLinks(GlobalVars.IsNeedRequestBtlCom ? PIN_OUTPUT_NEED : PIN_OUTPUT_NOT_NEED);
    }
}

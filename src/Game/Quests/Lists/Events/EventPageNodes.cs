namespace VIDA;

[NodeType("System/EventPageList/EventPageListType")]
[Pin(0, "Set", PinTypes.Input)]
[Pin(100, "Done", PinTypes.Output, 100)]
public class FlowNode_EventPageListType : FlowNode
{
    public GlobalVars.EventQuestListType m_TargetEventQuestListType;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        GlobalVars.ReqEventPageListType = m_TargetEventQuestListType;
        ActivateOutputLinks(100);
    }
}

[NodeType("System/EventPageList/EventPageListTypeIs")]
[Pin(PIN_IN_TEST, "Test", PinTypes.Input)]
[Pin(PIN_OUT_EQUAL, "==", PinTypes.Output, 100)]
[Pin(PIN_OUT_UNEQUAL, "!=", PinTypes.Output, 101)]
public class FlowNode_EventPageListTypeIs : FlowNode
{
    public const int PIN_IN_TEST = 0, PIN_OUT_EQUAL = 100, PIN_OUT_UNEQUAL = 101;

    public GlobalVars.EventQuestListType m_TargetEventQuestListType;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_TEST) ActivateOutputLinks(GlobalVars.ReqEventPageListType == m_TargetEventQuestListType ? PIN_OUT_EQUAL : PIN_OUT_UNEQUAL);
    }
}

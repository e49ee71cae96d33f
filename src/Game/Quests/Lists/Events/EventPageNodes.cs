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
[Pin(0, "Test", PinTypes.Input)]
[Pin(100, "==", PinTypes.Output, 100)]
[Pin(101, "!=", PinTypes.Output, 101)]
public class FlowNode_EventPageListTypeIs : FlowNode
{
    public GlobalVars.EventQuestListType m_TargetEventQuestListType;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) ActivateOutputLinks(GlobalVars.ReqEventPageListType == m_TargetEventQuestListType ? 100 : 101);
    }
}

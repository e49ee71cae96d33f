namespace VIDA;

/// <summary>Nodes of battles' requests that wait to be told of an answer. They ask for nothing themselves.</summary>
public abstract class QuestRequestNode : FlowNode_Network
{
    private Action? mOnSuccessDelegate;

    public Action? OnSuccessListeners { get => mOnSuccessDelegate; set => mOnSuccessDelegate = value; }

    public override void OnActivate(int pinID)
    {
    }

    public override void OnSuccess(WWWResult www) => mOnSuccessDelegate?.Invoke();
}

public class FlowNode_ReqBtlComReq : QuestRequestNode;

public class FlowNode_ReqBtlComResume : QuestRequestNode;

public class FlowNode_ReqBtlComCont : QuestRequestNode;

public class FlowNode_ReqBtlComEnd : QuestRequestNode;

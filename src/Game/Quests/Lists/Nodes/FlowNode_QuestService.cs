namespace VIDA;

/// <summary>A request around quests. What the server refuses is told, and the player stays where he was.</summary>
public abstract class FlowNode_QuestService<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected override Action On(Network.EErrCode code) => Refuse;
}

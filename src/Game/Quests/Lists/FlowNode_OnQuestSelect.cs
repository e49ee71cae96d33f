namespace VIDA;

/// <summary>Goes on when the player chooses a quest with a battle from the list.</summary>
[NodeType("Event/OnQuestSelect", ListenerNodeColor)]
[Pin(1, "Selected", PinTypes.Output, 0)]
public class FlowNode_OnQuestSelect : FlowNodePersistent
{
    public override void OnActivate(int pinID)
    {
    }

    public void Selected() => ActivateOutputLinks(1);
}

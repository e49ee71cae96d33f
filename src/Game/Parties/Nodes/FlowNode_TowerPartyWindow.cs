namespace VIDA;

/// <summary>Opens the party's screen for a tower's floor.</summary>
[NodeType("UI/TowerPartyWindow", DefaultNodeColor)]
public class FlowNode_TowerPartyWindow : FlowNode_PartyWindow
{
    public FlowNode_TowerPartyWindow() => PartyType = PartyWindow2.EditPartyTypes.Tower;
}

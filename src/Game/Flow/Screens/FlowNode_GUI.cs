namespace VIDA;

/// <summary>Opens one screen.</summary>
[NodeType("Common/GUI", DefaultNodeColor)]
public class FlowNode_GUI : FlowNode_ScreenBase;

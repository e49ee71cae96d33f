namespace VIDA;

/// <summary>Asks whether tiles that can be drawn again shall stay, and advises against it while another draw is likely to bring more.</summary>
[NodeType("System/Gacha/AskToKeep", DefaultNodeColor)]
public class FlowNode_AskToKeep : FlowNode_YesNoDialog
{
    protected override string Words => GachaResultData.PaysToRedraw ? LocalizedText.Get("sys.KILN_KEEP_EARLY") : base.Words;
}

namespace VIDA;

/// <summary>Says what the season pass is, and leads to it; or advises to wait for the next season, if that would bring the player more.</summary>
[NodeType("SeasonPass/Ask", DefaultNodeColor)]
public class FlowNode_AskAboutSeasonPass : FlowNode_YesNoDialog
{
    protected override string Words => GameManager.Instance.Player.SeasonPassData is { IsPassInReach: false } ? LocalizedText.Get("sys.SEASONPASS_LATER") : base.Words;
}

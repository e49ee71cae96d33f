namespace VIDA;

/// <summary>A match that counts for the season's ranks.</summary>
internal sealed class RankMatchBattle() : VersusBattle(QuestTypes.RankMatch)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.RankMatch;
    public override RestorePoints Room => RestorePoints.RankMatch;
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_RankMatch();
    protected override void ShowOpening(FlowNode_BattleUI ui) => ui.OnQuestStart_RankMatch();
}

namespace VIDA;

/// <summary>A floor of the tower that several players climb together.</summary>
internal sealed class MultiTowerBattle() : TogetherBattle(QuestTypes.MultiTower)
{
    public override RestorePoints Room => RestorePoints.MultiTower;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_TOWER_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER, FlowNode_ResumeTutorial.PIN_OUT_RESUME_MULTI_TOWER_CANCEL);

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_MultiTower();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
}

using static VIDA.Network;

namespace VIDA;

/// <summary>A match against another player, or against the machine in his place.</summary>
internal class VersusBattle : BattleKind
{
    public VersusBattle() : this(QuestTypes.VersusFree, QuestTypes.VersusRank)
    {
    }

    protected VersusBattle(params QuestTypes[] types) : base(types)
    {
    }

    public override PlayerPartyTypes Party => PlayerPartyTypes.Versus;
    public override RestorePoints Room => RestorePoints.Versus;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_VERSUS";
    public override bool MayContinue => true;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_VERSUS_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS, FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS_CANCEL);

    protected virtual string EndPath => IsAgainstMachine && !IsInTower ? ReqVersusEnd.Practice : VersusRequestNode.MatchPath("end");
    private static bool IsInTower => GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower;
    protected static bool IsAgainstMachine => GameManager.Instance.IsVSCpuBattle;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => IsAgainstMachine
        ? new RoomRequest(IsInTower ? VersusRequestNode.MatchPath("req") : "vs/com/req", new { choice.Quest.iname, deck_id = GlobalVars.VersusCpu.Get()?.Deck ?? 1, draft_id = GlobalVars.IsVersusDraftMode ? VersusDraftList.DraftID : 0 }, reply)
        : new RoomRequest(VersusRequestNode.MatchPath("req"), new { choice.Quest.iname, token = GlobalVars.SelectedMultiPlayRoomName }, reply);

    public override WebAPI Abandon(long battle, ResponseCallback reply) => new ReqVersusEnd(EndPath, battle, BtlResultTypes.Cancel, null, reply);

    public override WebAPI? End(BattleEnd end) =>
        new ReqVersusEnd(EndPath, end.Id, end.Result, end.Battle, end.Scene.SubmitResultCallback, end.Trophies, end.Bingo);

    public override void ShowStart(FlowNode_BattleUI ui, QuestParam quest)
    {
        if (IsAgainstMachine) base.ShowStart(ui, quest);
        else ShowOpening(ui);
    }

    public override void ShowVictory(FlowNode_BattleUI ui) => Either(IsAgainstMachine, ui.OnQuestWin, ui.OnVersusWin);

    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video)
    {
        if (IsAgainstMachine) base.ShowDefeat(ui, battle, video);
        else Either(video, ui.OnVersusLoseVideoButton, ui.OnVersusLose);
    }

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Versus();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;

    protected virtual void ShowOpening(FlowNode_BattleUI ui) => ui.OnQuestStart_VS();
}

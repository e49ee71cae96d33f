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

    /// <summary>The machine waits in no room to which the player could come back.</summary>
    public override bool MayResume => PlayerPrefsUtility.GetInt(PlayerPrefsUtility.LAST_MATCH_AGAINST_MACHINE) == 0;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_VERSUS_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS, FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS_CANCEL);

    private static bool IsPractice => IsAgainstMachine && GlobalVars.SelectedMultiPlayVersusType != VERSUS_TYPE.Tower;
    protected static bool IsAgainstMachine => GameManager.Instance.IsVSCpuBattle;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        NoteOpponent(IsPractice);
        int? deck = IsAgainstMachine ? GlobalVars.VersusCpu.Get()?.Deck ?? 1 : null;
        return IsPractice ? new ReqVersusCpu(choice.Quest.iname, deck!.Value, reply) : new ReqVersus(choice.Quest.iname, GlobalVars.SelectedMultiPlayVersusType, deck, reply);
    }

    public override WebAPI Abandon(long battle, ResponseCallback reply) => Ended(battle, BtlResultTypes.Cancel, null, reply);

    public override WebAPI? End(BattleEnd end) => Ended(end.Id, end.Result, end.Battle, end.Scene.SubmitResultCallback, end.Trophies, end.Bingo);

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

    protected static void NoteOpponent(bool isMachine) => PlayerPrefsUtility.SetInt(PlayerPrefsUtility.LAST_MATCH_AGAINST_MACHINE, isMachine ? 1 : 0, IsSave: true);

    protected virtual WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, params string[] progress) =>
        IsPractice ? new ReqVersusCpuEnd(id, result, battle, reply, progress) : new ReqVersusEnd(id, result, battle, reply, progress);

    protected virtual void ShowOpening(FlowNode_BattleUI ui) => ui.OnQuestStart_VS();
}

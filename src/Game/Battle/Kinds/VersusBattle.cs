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
    public override bool MayResume => LastOpponent == Opponents.Player;

    /// <summary>Practice costs nothing.</summary>
    public override string? GivenUpNotice => LastOpponent == Opponents.Neighbour ? "sys.VERSUS_LEFT" : null;

    public override (string Text, int Yes, int? No) ResumeQuestion =>
        ("sys.MULTI_VERSUS_CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS, FlowNode_ResumeTutorial.PIN_OUT_RESUME_VERSUS_CANCEL);

    private static bool IsPractice => IsAgainstMachine && !GameManager.Instance.HasStandIn;
    protected static bool IsAgainstMachine => GameManager.Instance.IsVSCpuBattle;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply)
    {
        LastOpponent = !IsAgainstMachine ? Opponents.Player : IsPractice ? Opponents.Machine : Opponents.Neighbour;
        // Null against a player; against the machine the chosen deck, or 1 if none is chosen.
        // Practice implies a machine, so the deck can't be null where its value is taken below.
        int? deck = IsAgainstMachine ? GlobalVars.VersusCpu.Get()?.Deck ?? 1 : null;
        return IsPractice ? new ReqVersusCpu(choice.Quest.iname, deck!.Value, reply) : new ReqVersus(choice.Quest.iname, GlobalVars.SelectedMultiPlayVersusType, deck, reply);
    }

    public override WebAPI? FindRoom(long battle, ResponseCallback reply) => new ReqVersusResume(battle, reply);
    /// <summary>
    /// Sent as a Cancel without a battle, and with no progress strings.
    /// </summary>
    public override WebAPI Abandon(long battle, ResponseCallback reply) => Ended(battle, BtlResultTypes.Cancel, null, reply);

    public override WebAPI? End(BattleEnd end) => Ended(end.Id, end.Result, end.Battle, end.Scene.SubmitResultCallback, end.Trophies, end.Bingo);

    public override void ShowStart(FlowNode_BattleUI ui, QuestParam quest) => ui.OnQuestStart_VS();
    /// <summary>
    /// A win over the machine, even one that leads a neighbour's units, is shown like that of a
    /// quest.
    /// </summary>
    public override void ShowVictory(FlowNode_BattleUI ui) => Either(IsAgainstMachine, ui.OnQuestWin, ui.OnVersusWin);

    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video)
    {
        // Against the machine the common defeat is shown; against a player the video flag decides
        // between the two versus screens.
        if (IsAgainstMachine) base.ShowDefeat(ui, battle, video);
        else Either(video, ui.OnVersusLoseVideoButton, ui.OnVersusLose);
    }

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Versus();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;

    /// <summary>Whom the last match was against, for the next start of the game. A neighbour who stepped in is led by the machine, too.</summary>
    protected enum Opponents { Player, Machine, Neighbour }

    /// <summary>
    /// Stored as a number and written out at once, so that it outlasts the game's end. Player is 0,
    /// Machine 1 and Neighbour 2; another order of the names would change what saved values mean.
    /// </summary>
    protected static Opponents LastOpponent
    {
        get => (Opponents)PlayerPrefsUtility.GetInt(PlayerPrefsUtility.LAST_MATCHING_OPPONENT_VS);
        set => PlayerPrefsUtility.SetInt(PlayerPrefsUtility.LAST_MATCHING_OPPONENT_VS, (int)value, IsSave: true);
    }

    /// <summary>
    /// Practice has its own end request, just as it has its own start, and the two must agree on
    /// what practice is.
    /// </summary>
    protected virtual WebAPI Ended(long id, BtlResultTypes result, BattleCore? battle, ResponseCallback reply, params string[] progress) =>
        IsPractice ? new ReqVersusCpuEnd(id, result, battle, reply, progress) : new ReqVersusEnd(id, result, battle, reply, progress);
}

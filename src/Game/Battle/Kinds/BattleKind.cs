using static VIDA.Network;

namespace VIDA;

/// <summary>
/// What sets a kind of battle apart when it begins, ends, is given up or is taken up again. The game finds each class by the quest
/// types that it names: a new kind is one file beside these, and needs no edits elsewhere.
/// </summary>
public abstract class BattleKind(params QuestTypes[] types)
{
    private static readonly ILookup<QuestTypes, BattleKind> ByType = typeof(BattleKind).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(BattleKind)) && !type.IsAbstract)
        .OrderBy(static type => type.Name, StringComparer.Ordinal)
        .Select(static type => (BattleKind)Activator.CreateInstance(type)!)
        .SelectMany(static kind => kind.types, static (kind, type) => (kind, type))
        .ToLookup(static entry => entry.type, static entry => entry.kind);

    private readonly QuestTypes[] types = types;

    /// <summary>The party that fights.</summary>
    public virtual PlayerPartyTypes Party => PlayerPartyTypes.Normal;

    /// <summary>Where the player comes back to when nothing else is said, as after an interruption.</summary>
    public virtual RestorePoints Room => RestorePoints.Home;

    /// <summary>What the player lacks for it may forbid the start.</summary>
    public virtual bool MayStart => true;

    /// <summary>Otherwise a battle that was left open is given up without a question.</summary>
    public virtual bool MayResume => true;

    /// <summary>What the player reads then. Nothing where it costs nothing.</summary>
    public virtual string? GivenUpNotice => null;

    /// <summary>What the player is asked at the next sign-in after an interruption, and the exits of the node that asks. No exit gives the battle up at once.</summary>
    public virtual (string Text, int Yes, int? No) ResumeQuestion => ("sys.CONFIRM_RESUMEQUEST", FlowNode_ResumeTutorial.PIN_OUT_RESUME, null);

    /// <summary>Says there what giving it up costs.</summary>
    public virtual string AbandonedNotice => "sys.ABANDONED_QUEST";

    /// <summary>Says what leaving costs; what the player has spent on this battle is put into it. None where the result stands already, so that nothing is lost.</summary>
    public virtual string? LeaveQuestion => "sys.CONFIRM_GIVEUP";

    /// <summary>Whether what is picked up on the field becomes the player's.</summary>
    public virtual bool PaysSpoils => false;

    /// <summary>The party may stand up again after a defeat, for gems.</summary>
    public virtual bool MayContinue => false;

    /// <summary>Several kinds may share a quest type: then the room counts that the player set out from.</summary>
    public static BattleKind Of(QuestTypes type)
    {
        var kinds = ByType[type];
        return kinds.FirstOrDefault(static kind => kind.Room == HomeWindow.GetRestorePoint()) ?? kinds.FirstOrDefault() ?? ByType[QuestTypes.Story].First();
    }

    /// <summary>The request that opens the battle. None if the client works it out alone, and tells the server at its end.</summary>
    public abstract WebAPI? Start(BattleChoice choice, ResponseCallback reply);

    /// <summary>Asks for a battle that was left open.</summary>
    public virtual WebAPI Resume(long battle, ResponseCallback reply) => new ReqBtlComResume(battle, reply);

    /// <summary>Asks for the room in which a battle goes on without the player. None where it waits for them.</summary>
    public virtual WebAPI? FindRoom(long battle, ResponseCallback reply) => null;

    /// <summary>Gives up a battle that was left open.</summary>
    public virtual WebAPI Abandon(long battle, ResponseCallback reply) => QuestBattle.Cancel(battle, reply);

    /// <summary>Tells the server how the battle ended; the answer goes to <see cref="SceneBattle.SubmitResultCallback"/>. None if there is nobody to tell.</summary>
    public abstract WebAPI? End(BattleEnd end);

    /// <summary>Leaves in <see cref="GlobalVars"/> what the battle's screens show of a boss.</summary>
    public virtual void TellBoss(QuestParam quest, Json_BtlInfo info) => GlobalVars.CurrentRaidBossId.Set(-1);

    /// <summary>The banner that opens the battle.</summary>
    public virtual void ShowStart(FlowNode_BattleUI ui, QuestParam quest)
    {
        if (string.IsNullOrEmpty(quest.cond)) ui.OnQuestStart_Short();
        else ShowGoal(ui);
    }

    public virtual void ShowVictory(FlowNode_BattleUI ui) => ui.OnQuestWin();

    /// <param name="ui">The battle's display.</param>
    /// <param name="battle">The battle that was lost.</param>
    /// <param name="video">The quest has a film that shows how to win it.</param>
    public virtual void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video) => Either(video, ui.OnQuestLoseVideoButton, ui.OnQuestLose);

    public virtual void ShowResult(FlowNode_BattleUI ui) => ui.OnResult();

    /// <summary>Whether the result screen has something to tell even when the battle brought nothing.</summary>
    public virtual bool AlwaysHasResult(BattleCore.Record record) => false;

    /// <summary>Whether the result screen also follows a defeat.</summary>
    public virtual bool ShowsLostBattle(QuestParam quest) => false;

    /// <summary>The banner of a quest that has a goal to tell.</summary>
    protected virtual void ShowGoal(FlowNode_BattleUI ui) => ui.OnQuestStart();

    protected static void Either(bool first, Action one, Action other) => (first ? one : other)();
}

namespace VIDA;

// From what the battle logged to how it is shown.
public partial class SceneBattle
{
    /// <summary>Quests of the tutorial that may be skipped.</summary>
    private static readonly string[] SkippableQuests = ["QE_OP_0002", "QE_OP_0003", "QE_OP_0004", "QE_OP_0006"];

    /// <summary>How the skill that comes next is shown.</summary>
    internal SkillMotion mSkillMotion = new();

    /// <summary>Whom the skill hit, for stories that wait for it.</summary>
    internal readonly List<EventRecvSkillUnit> mEventRecvSkillUnitLists = [];

    /// <summary>A unit that was hit by an element, or got a condition.</summary>
    internal sealed class EventRecvSkillUnit
    {
        public bool mValid = true;
        public readonly eType mType;
        public readonly TacticsUnitController mController;
        public readonly EElement mElem;
        public readonly EUnitCondition mCond;

        public EventRecvSkillUnit(TacticsUnitController controller, EElement elem) => (mType, mController, mElem) = (eType.ELEM, controller, elem);

        public EventRecvSkillUnit(TacticsUnitController controller, EUnitCondition cond) => (mType, mController, mCond) = (eType.COND, controller, cond);

        public enum eType
        {
            UNKNOWN = 0,
            ELEM = 1,
            COND = 2,
        }
    }

    /// <summary>Until its record is dealt with, the picture belongs to those whom a skill concerns.</summary>
    internal bool IsSkillShown { get; private set; }

    /// <summary>Shows the skill at the head of the log.</summary>
    public void GotoPrepareSkill()
    {
        IsSkillShown = true;
        var log = (LogSkill)Core.Logs.Peek!;
        var user = FindUnitController(log.self);
        if (log.skill is { CastType: ECastTypes.Jump } jump && jump.IsCastSkill() && user is not null)
        {
            user.JumpMapFallPos = new(log.pos.x, log.pos.y);
            user.JumpFallPos = CalcGridCenter(log.pos.x, log.pos.y);
        }
        if (log.self is { Side: EUnitSide.Player }) mLastPlayerSideUseSkillUnit = log.self;
        NoteWhoIsHit(log, user);
        if (Core.CurrentUnit is { } current && Core.IsUnitAuto(current) || Core.EntryBattleMultiPlayTimeUp) HideGrid();
        CancelMapViewMode();
        if (GameObjectID.FindGameObject<BattleCameraFukan>(mBattleUI.OrNull()?.FukanCameraID) is { } overview)
        {
            overview.SetCameraMode(CameraMode.DEFAULT);
            overview.SetDisp(false);
        }
        if (log.skill is { CastType: not ECastTypes.Jump }) ShowUnitCursorOnCurrent(); // a player's orders have hidden it
        mSkillMotion = MotionOf(log);
        bool story = StartSkillStory(log, user);
        if (Core.IsSkillDirection) Goto<State_PrepareSkill>();
        else Goto<State_DirectionOffSkill>();

        void Goto<T>() where T : State<SceneBattle>, new()
        {
            if (story) GotoState<State_WaitEvent<State_WaitGC<T>>>();
            else GotoState<State_WaitGC<T>>();
        }
    }

    /// <summary>The head of the log is an event of the map: chests and gems are picked up, others have been shown already.</summary>
    public bool ConditionalGotoGimmickState()
    {
        if (Core.Logs.Peek is LogMapEvent { target.EventTrigger.EventType: EEventType.Treasure or EEventType.Gem })
        {
            GotoState<State_PickupGimmick>();
            return true;
        }
        RemoveLog();
        return false;
    }

    public void FinishGimmickState()
    {
        if (Core.Logs.Num == 0) GotoMapCommand();
        else GotoState<State_WaitForLog>();
    }

    public void GotoMapEnd()
    {
        if (mBattleUI.OrNull() is { } ui)
        {
            ui.OnQuestEnd();
            ui.OnMapEnd();
        }
        mBattleUI_MultiPlay.OrNull()?.OnMapEnd();
        EndMultiPlayer();
        if (Hub.AudienceMode) GotoState_WaitSignal<State_AudienceEnd>();
        else GotoState_WaitSignal<State_MapEndV2>();
    }

    public void TutorialBattleSkip()
    {
        DebugUtility.Log("tutorial battle quest id: " + mCurrentQuest?.iname);
        if (!SkippableQuests.Contains(mCurrentQuest?.iname)) return;
        CloseBattleUI();
        Core.TutorialMapEnd(true);
        GotoState<State_WaitForLog>();
    }

    private void NoteWhoIsHit(LogSkill log, TacticsUnitController? user)
    {
        mEventRecvSkillUnitLists.Clear();
        if (log.skill is null || log.targets is null || user is null) return;
        var element = log.skill.ElementType != EElement.None ? log.skill.ElementType : log.self.Element;
        foreach (var entry in log.targets)
        {
            if (FindUnitController(entry.target) is not { } hit) continue;
            if (log.skill.IsDamagedSkill() && !entry.IsAvoid()) mEventRecvSkillUnitLists.Add(new(hit, element));
            if (entry.IsFailCondition()) mEventRecvSkillUnitLists.Add(new(hit, entry.failCondition));
        }
    }

    // Some units use a skill in their own way.
    private static SkillMotion MotionOf(LogSkill log)
    {
        var param = log.skill!.SkillParam;
        var motion = new SkillMotion { MotionId = param.motion, EffectId = param.effect, IsBattleScene = !log.skill.IsMapSkill() };
        if (string.IsNullOrEmpty(param.SkillMotionId) || log.self is null) return motion;
        if (MasterParam.Current?.GetSkillMotionParam(param.SkillMotionId)?.GetSkillMotion(log.self.UnitParam.iname) is not { } own) return motion;
        (motion.MotionId, motion.IsBattleScene) = (own.MotionId, own.IsBattleScene);
        if (!string.IsNullOrEmpty(own.EffectId)) motion.EffectId = own.EffectId;
        return motion;
    }

    private bool StartSkillStory(LogSkill log, TacticsUnitController? user)
    {
        if (!mEventScript || user is null || log.targets is null) return false;
        var targets = log.targets.Select(entry => FindUnitController(entry.target).OrNull() ?? user).ToList(); // whoever changes shape has no other figure yet
        if (targets.Count == 0) return false;
        mEventSequence = mEventScript!.OnUseSkill(EventScript.SkillTiming.BEFORE, user, log.skill, targets, mIsFirstPlay);
        return mEventSequence;
    }
}

using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

// The ways out of a battle.
public partial class SceneBattle
{
    private bool mIsForceEndQuest;

    /// <summary>The player leaves the room on purpose.</summary>
    internal bool mExecDisconnected;

    /// <summary>The others have finished while the player was away.</summary>
    internal bool mAlreadyEndBattle;
    private int mPauseReqCount;
    private bool mSceneExiting;

    /// <summary>Leaves the battle at once; what was achieved so far is told to the server.</summary>
    public void ForceEndQuest()
    {
        mIsForceEndQuest = mExecDisconnected = true;
        if (IsSend && Core.IsMultiVersus) Tell(EMultiPlayRecvDataHeader.VS_RETIRE_COMFIRM);
        else if (IsSend) Room.Disconnect();
        if (!IsInState<State_ExitQuest>()) GotoState<State_ExitQuest>();
    }

    /// <summary>Skips to the result that was worked out before the battle was shown.</summary>
    public void ForceEndQuestInArena()
    {
        if (Core.IsArenaSkip) return;
        Pause(false);
        GlobalEvent.Invoke("CLOSE_QUESTMENU", this);
        if (Core.GetQuestResult() != Outcome.Pending) return;
        Core.IsArenaSkip = true;
        VIDA_TouchInputModule.LockInput();
        GotoState_WaitSignal<State_ArenaSkipWait>();
    }

    public bool ForceEndQuestInGvG()
    {
        if (Core.IsArenaSkip) return false;
        Pause(false);
        GlobalEvent.Invoke("CLOSE_QUESTMENU", this);
        if (Core.ArenaCalcResult == Outcome.Pending) return false;
        Core.IsArenaSkip = true;
        VIDA_TouchInputModule.LockInput();
        GotoState<State_ArenaSkipWait>();
        return true;
    }

    /// <summary>Stops the battle's time. Who asked for it has to give it back; it runs again when nobody holds it.</summary>
    public void Pause(bool flag)
    {
        mPauseReqCount = Math.Max(mPauseReqCount + (flag ? 1 : -1), 0);
        TimeManager.SetTimeScale(TimeManager.TimeScaleGroups.Game, IsPause() ? 0 : Math.Max(TimeManager.PreviousTimeScale, 1));
    }

    public bool IsPause() => mPauseReqCount != 0;

    /// <summary>The story speaks before the result shows, if it has something to say.</summary>
    public void TriggerWinEvent()
    {
        var (story, result) = (mEventScript.OrNull(), Core.GetQuestResult());
        mEventSequence = result == BattleCore.QuestResult.Win ? story?.OnQuestWin() : result == BattleCore.QuestResult.Lose ? story?.OnQuestLose() : null;
        if (mEventSequence) GotoState<State_WaitEvent<State_PreQuestResult>>();
        else GotoState<State_PreQuestResult>();
    }

    /// <summary>Tells the scene's graph to leave.</summary>
    public void ExitScene()
    {
        if (mSceneExiting) return;
        mSceneExiting = true;
        GameManager.Instance.Player.UpdateUnitTrophyStates(false);
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, mCurrentQuest!.type == QuestTypes.Tutorial ? "TUTORIAL_EXIT" : "EXIT");
    }
}

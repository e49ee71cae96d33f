using System.Collections;
using System.Diagnostics;

namespace VIDA;

public partial class SceneBattle
{
    public enum eArenaSubmitMode
    {
        BUSY = 0,
        SUCCESS = 1,
        FAILED = 2,
    }

    /// <summary>How much of a frame the battle may take that nobody sees yet.</summary>
    private const double CalcMilliseconds = 6;
    private const int StepsAtOnce = 4;

    private eArenaSubmitMode mArenaSubmitMode;

    /// <summary>Contests are fought out by machines first. Only then does the battle show, from its start.</summary>
    private sealed class State_ArenaCalc : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.BeginCalc();

        public override void Update(SceneBattle self)
        {
            if (self.CalcOn()) self.StartTask(Finish(self));
        }

        private static IEnumerator Finish(SceneBattle self)
        {
            self.KeepKnownResult();
            self.mTacticsUnits.Clear();
            self.Core.ArenaResetQuestData();
            self.mArenaSubmitMode = eArenaSubmitMode.BUSY;
            self.SubmitResult();
            while (self.mArenaSubmitMode == eArenaSubmitMode.BUSY) yield return null;
            if (self.mArenaSubmitMode == eArenaSubmitMode.SUCCESS)
            {
                self.Core.MapStart();
                self.GotoState<State_LoadMapV2>();
            }
            else yield return self.LeaveUnseen();
        }
    }

    /// <summary>The same for a battle of guilds, which only shows when somebody wants to see it again.</summary>
    private sealed class State_GvGCalc : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.BeginCalc();

        public override void Update(SceneBattle self)
        {
            if (self.CalcOn()) self.StartTask(Finish(self));
        }

        private static IEnumerator Finish(SceneBattle self)
        {
            self.KeepKnownResult();
            if (GlobalVars.GvGBattleReplay) (self.mArenaSubmitMode, self.mQuestResultSent) = (eArenaSubmitMode.SUCCESS, true);
            else
            {
                self.mArenaSubmitMode = eArenaSubmitMode.BUSY;
                self.SubmitResult();
                while (self.mArenaSubmitMode == eArenaSubmitMode.BUSY) yield return null;
            }
            if (self.mArenaSubmitMode != eArenaSubmitMode.SUCCESS)
            {
                yield return self.LeaveUnseen();
                yield break;
            }
            self.mTacticsUnits.Clear();
            self.Core.ArenaResetQuestData();
            if (GlobalVars.GvGBattleReplay)
            {
                self.Core.MapStart();
                self.GotoState<State_LoadMapV2>();
                yield break;
            }
            yield return self.LoadStage();
            if (!self.mTacticsSceneRoot) yield break;
            ProgressWindow.Close();
            self.ForceEndQuestInGvG();
        }
    }

    /// <summary>The player has seen enough.</summary>
    private sealed class State_ArenaSkipWait : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            VIDA_TouchInputModule.UnlockInput();
            self.Core.Logs.Reset();
            self.BreakOffCloseUp();
            self.BattleUI?.OnQuestEnd();
            self.BattleUI?.OnMapEnd();
            self.GotoState_WaitSignal<State_PreQuestResult>();
        }
    }

    private void BeginCalc()
    {
        Core.ArenaCalcStart();
        ArenaActionCountSet(Core.ArenaActionCount);
    }

    /// <summary>Fights on for a frame. True when the battle is decided.</summary>
    private bool CalcOn()
    {
        long start = Stopwatch.GetTimestamp();
        while (Core.IsArenaCalc && (Clock.Stepped || Stopwatch.GetElapsedTime(start).TotalMilliseconds < CalcMilliseconds))
        {
            if (!Core.ArenaCalcStep(StepsAtOnce)) continue;
            Core.ArenaCalcFinish();
            return true;
        }
        return false;
    }

    private void KeepKnownResult()
    {
        SaveResult();
        GlobalVars.LastQuestResult.Set(Core.ArenaCalcResult);
        Core.SetPreBattleResultFinishHp();
    }

    private IEnumerator LeaveUnseen()
    {
        GameUtility.FadeOut(1);
        while (GameUtility.IsScreenFading) yield return null;
        ProgressWindow.Close();
        GameUtility.ForceSetDefaultSleepSetting();
        GotoState<State_ExitQuest>();
    }
}

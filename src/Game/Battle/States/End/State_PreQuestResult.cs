using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Announces how the quest ended and finds out what comes next.</summary>
    private sealed class State_PreQuestResult : State<SceneBattle>
    {
        private const string VictoryJingle = "JIN_0002", DefeatJingle = "JIN_0003";

        public override void Begin(SceneBattle self)
        {
            var result = self.Core.GetQuestResult();
            // Whoever comes back just now learns from it that the battle is over.
            if (self.Core.IsMultiTower || self.Core.IsMultiVersus) Room.CloseRoomForResult();
            if (!self.IsPlayingPreCalcResultQuest)
            {
                self.SaveResult();
                GlobalVars.LastQuestResult.Set(result);
            }
            switch (result)
            {
                case Outcome.Win: Win(self); break;
                case Outcome.Lose: Lose(self); break;
                case Outcome.Draw when !self.Core.IsMultiVersus:
                    self.GotoState_WaitSignal<State_ExitQuest>();
                    break;
                case Outcome.Draw:
                    self.OnQuestEnd?.Invoke();
                    self.BattleUI?.OnVersusDraw();
                    self.SendIgnoreMyDisconnect();
                    Submit(self);
                    break;
                default:
                    self.Notices?.OnQuestRetreat();
                    GameUtility.FadeOut(2);
                    self.GotoState<State_ExitQuest>();
                    break;
            }
        }

        private static void Win(SceneBattle self)
        {
            if (self.Core.IsMultiPlay) WinTogether(self);
            self.OnQuestEnd?.Invoke();
            bool known = self.IsPlayingPreCalcResultQuest;
            if (!known) self.SubmitResult();
            if (!self.mCurrentQuest!.Silent)
            {
                ShowVictory(self);
                MySound.Instance.PlayJingle(VictoryJingle, 0, null);
                var speaker = known && self.Core.IsArenaSkip ? Leader(self)
                    : self.Core.CurrentUnit is { Side: not EUnitSide.Player } foe ? self.mLastPlayerSideUseSkillUnit ?? foe : self.Core.CurrentUnit;
                speaker?.PlayBattleVoice("battle_0029");
            }
            if (known) GameUtility.SetDefaultSleepSetting();
            self.GotoState_WaitSignal<State_Result>();
        }

        private static void WinTogether(SceneBattle self)
        {
            if (self.Core is { IsMultiTower: false, IsMultiVersus: false }) Room.CloseRoomForResult();
            self.SendIgnoreMyDisconnect();
            Hub.Player.IncrementChallengeMultiNum();
            if (!self.Core.IsMultiVersus) self.Notices?.OnQuestWin();
        }

        private static void LoseTogether(SceneBattle self)
        {
            if (!self.Core.IsMultiVersus) self.Notices?.OnQuestLose();
            if (!self.Core.IsMultiVersus && !self.mCurrentQuest!.CheckDisableContinue())
            {
                self.GotoState_WaitSignal<State_MultiPlayContinue>();
                return;
            }
            self.SendIgnoreMyDisconnect();
            if (self.Core.IsMultiVersus) Submit(self);
            else self.GotoState_WaitSignal<State_ExitQuest>();
        }

        private static void Lose(SceneBattle self)
        {
            self.OnQuestEnd?.Invoke();
            ShowDefeat(self);
            MySound.Instance.PlayJingle(DefeatJingle, 0, null);
            var quest = self.mCurrentQuest!;
            if (self.IsPlayingPreCalcResultQuest)
            {
                if (self.Core.IsArenaSkip) Leader(self)?.PlayBattleVoice("battle_0028");
                GameUtility.SetDefaultSleepSetting();
                self.GotoState_WaitSignal<State_Result>();
            }
            else if (self.Core.IsMultiPlay) LoseTogether(self);
            else if (self.Kind.ShowsLostBattle(quest)) Submit(self);
            else if (MayContinue(self)) self.GotoState_WaitSignal<State_ConfirmContinue>();
            else self.GotoState_WaitSignal<State_ExitQuest>();
        }

        private static void Submit(SceneBattle self)
        {
            if (!self.mQuestResultSent) self.SubmitResult();
            self.GotoState_WaitSignal<State_Result>();
        }

        /// <summary>Time that has run out doesn't come back for coins.</summary>
        private static bool MayContinue(SceneBattle self) => self.Kind.MayContinue && !self.mCurrentQuest!.CheckDisableContinue() &&
            !(self.Core.CurrentMap is { } map && self.Core.CheckMonitorActionCount(map.LoseMonitorCondition));

        private static Unit? Leader(SceneBattle self) =>
            self.Core.Units.Find(unit => unit == self.Core.Leader && unit is { Side: EUnitSide.Player, IsEntry: true, IsSub: false });

        private static void ShowVictory(SceneBattle self)
        {
            if (self.BattleUI is { } ui) self.Kind.ShowVictory(ui);
        }

        private static void ShowDefeat(SceneBattle self)
        {
            bool video = GameManager.Instance.MasterParam.IsExistsQuestExternalVideoLinkParam(self.mCurrentQuest!.iname);
            if (self.BattleUI is { } ui) self.Kind.ShowDefeat(ui, self.Core, video);
        }
    }
}

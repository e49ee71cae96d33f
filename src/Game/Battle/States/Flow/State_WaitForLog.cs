namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The hub of a battle: hands each record of the log to the state that plays it back.</summary>
    private class State_WaitForLog : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            if (self.IsSkillShown) self.OfferOverview(); // with its neighbours, which come back now
            self.IsSkillShown = false;
        }

        public override void Update(SceneBattle self)
        {
            while (self.Core.Logs.Num > 0 && Dispatch(self, self.Core.Logs.Peek!))
            {
            }
        }

        // True when the record was dealt with here and the next one may follow in the same frame.
        private static bool Dispatch(SceneBattle self, BattleLog log)
        {
            var battle = self.Core;
            switch (log)
            {
                case LogError: self.GotoState<State_Error>(); break;
                case LogConnect: self.GotoState<State_Connect>(); break;
                case LogUnitStart: StartUnit(self); break;
                case LogUnitEntry: self.GotoState<State_SpawnUnit>(); break;
                case LogUnitWithdraw: self.GotoState<State_UnitWithdraw>(); break;
                case LogCancelTransform: self.GotoState<State_CancelTransform>(); break;
                case LogInspiration: self.GotoState<State_Inspiration>(); break;
                case LogWeather: self.GotoState<State_Weather>(); break;
                case LogMapCommand:
                    if (ShowChangedShield(self)) break;
                    self.RefreshUnitStatus(battle.CurrentUnit!);
                    self.RemoveLog();
                    self.GotoMapCommand();
                    break;
                case LogMapWait:
                    battle.SetManualPlayFlag();
                    self.GotoState<State_MapWait>();
                    break;
                case LogMapMove:
                    battle.SetManualPlayFlag();
                    self.GotoState<State_AnimateMove>();
                    break;
                case LogMapEvent: return !self.ConditionalGotoGimmickState();
                case LogSkill skill:
                    if (skill.skill is { AttackType: AttackTypes.MagAttack }) battle.SetManualPlayFlag();
                    self.GotoPrepareSkill();
                    break;
                case LogCastSkillStart:
                    self.mBattleUI.OrNull()?.OnCastSkillStart();
                    self.GotoState<State_CastSkillStart>();
                    break;
                case LogCastSkillEnd:
                    self.RefreshUnitStatus(battle.CurrentUnit!);
                    self.GotoState<State_CastSkillEnd>();
                    break;
                case LogMapTrick: self.GotoState<State_MapTrick>(); break;
                case LogUnitEnd end:
                    if (!ShowChangedShield(self)) EndUnit(self, end);
                    break;
                case LogOrdealChangeNext: self.GotoState<State_OrdealChangeNext>(); break;
                case LogDelay: self.GotoState<State_LogDelay>(); break;
                case LogMapEnd:
                    if (self.IsPlayingPreCalcResultQuest) self.ArenaActionCountSet(battle.ArenaActionCount);
                    self.GotoMapEnd();
                    break;
                case LogDead when battle.IsBattle: self.GotoState<State_BattleDead>(); break;
                case LogDead: self.GotoState<State_EventMapDead>(); break;
                case LogGetTreasure: self.GotoState<State_MapDead>(); break;
                case LogRevive when !battle.IsBattle: self.GotoState<State_MapRevive>(); break;
                case LogDamage:
                    DebugUtility.LogWarning("warning damage.");
                    return Pass(self);
                case LogCondDamage: self.GotoState<State_CondDamage>(); break;
                case LogDamageManipulate: self.GotoState<State_DamageManipulate>(); break;
                case LogAutoHeal: self.GotoState<State_AutoHeal>(); break;
                case LogFailCondition condition:
                    if (self.FindUnitController(condition.self) is { } figure)
                    {
                        figure.UnlockUpdateBadStatus(condition.condition);
                        figure.UpdateBadStatus();
                    }
                    return Pass(self);
                case LogRevive or LogCureCondition: return Pass(self);
                case LogCast:
                    battle.SetManualPlayFlag();
                    self.GotoState<State_PrepareCast>();
                    break;
                case LogFall: self.GotoState<State_JumpFall>(); break;
                case LogSync:
                    self.RemoveLog();
                    self.GotoState<State_MultiPlaySync>();
                    break;
                default:
                    DebugUtility.LogError("不明なログを検出しました " + log.GetType().Name);
                    self.RemoveLog();
                    break;
            }
            return false;
        }

        private static bool Pass(SceneBattle self)
        {
            self.RemoveLog();
            return true;
        }

        private static void StartUnit(SceneBattle self)
        {
            if (!self.IsNoCountUpUnitStartCount)
            {
                self.mUnitStartCount++;
                self.mUnitStartCountTotal++;
            }
            self.IsNoCountUpUnitStartCount = false;
            self.mBattleUI.OrNull()?.OnUnitStart();
            if (self.mBattleUI_MultiPlay.OrNull() is { } notices && self.Core.CurrentUnit is { } unit && !unit.IsUnitFlag(EUnitFlag.IsTurnNoChange))
            {
                if (IsMine(self, unit)) notices.OnMyUnitStart();
                else if (IsOnMySide(self, unit) || self.Core.IsMultiVersus) notices.OnOtherUnitStart();
                else notices.OnEnemyUnitStart();
            }
            self.GotoState<State_PreUnitStart>();
        }

        private static void EndUnit(SceneBattle self, LogUnitEnd end)
        {
            var battle = self.Core;
            if (self.mBattleUI_MultiPlay.OrNull() is { } notices && battle.CurrentUnit is { } unit)
            {
                if (IsMine(self, unit)) notices.OnMyUnitEnd();
                else if (IsOnMySide(self, unit)) notices.OnOtherUnitEnd();
                else notices.OnEnemyUnitEnd();
            }
            if (battle.IsMultiVersus)
            {
                if (!self.IsNoCountUpUnitStartCount) battle.VersusTurnCount = (uint)self.mUnitStartCountTotal;
                self.ArenaActionCountSet(battle.RemainVersusTurnCount);
            }
            self.FindUnitController(end.self)?.ClearBadStatusLocks();
            self.GotoState<State_UnitEnd>();
        }

        private static bool IsMine(SceneBattle self, Unit unit) => unit.OwnerPlayerIndex > 0 && unit.OwnerPlayerIndex == self.Core.MyPlayerIndex;

        private static bool IsOnMySide(SceneBattle self, Unit unit) =>
            (self.Core.AllUnits.Find(other => other.OwnerPlayerIndex == self.Core.MyPlayerIndex) ?? unit).Side == unit.Side;

        // The record waits while the shield shows, and comes here again.
        private static bool ShowChangedShield(SceneBattle self)
        {
            if (self.FindUnitController(self.Core.CurrentUnit) is not { } figure) return false;
            figure.UpdateShields(true, true);
            if (!self.FindChangedShield(out _, out _)) return false;
            self.mIgnoreShieldEffect.Clear();
            self.GotoState<State_SpawnShieldEffects>();
            return true;
        }
    }

    /// <summary>The battle stands still until somebody gives it up.</summary>
    private class State_Error : State<SceneBattle>
    {
        public override void End(SceneBattle self) => self.RemoveLog();
    }

    private class State_LogDelay : State<SceneBattle>
    {
        private float mTimer;
        private float mNow;

        public override void Begin(SceneBattle self) => mTimer = self.Core.Logs.Peek is LogDelay delay ? delay.timer : 0;

        public override void Update(SceneBattle self)
        {
            mNow += Clock.Delta;
            if (mNow < mTimer) return;
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }
    }

    /// <summary>The unit has decided to wait.</summary>
    private class State_MapWait : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.HideUnitCursor(self.Core.CurrentUnit);

        public override void Update(SceneBattle self)
        {
            if (self.mEventScript.OrNull() is { } story && self.FindUnitController(self.Core.CurrentUnit) is { } figure)
            {
                self.mEventSequence = story.OnStandbyGrid(figure, self.mIsFirstPlay);
                if (self.mEventSequence)
                {
                    self.GotoState<State_WaitEvent<State_WaitForLog>>();
                    return;
                }
            }
            self.GotoState<State_WaitForLog>();
        }

        public override void End(SceneBattle self) => self.RemoveLog();
    }
}

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The battle ends the unit's turn, and what that does to the unit shows at once.</summary>
    private class State_UnitEnd : State<SceneBattle>
    {
        private const float HitAt = 0.3f; // of the shake

        private Unit? mCurrentUnit;
        private TacticsUnitController? mController;
        private bool mIsPopDamage;
        private bool mIsDamaged;

        public override void Begin(SceneBattle self)
        {
            var battle = self.Core;
            mCurrentUnit = battle.CurrentUnit!;
            mController = self.FindUnitController(mCurrentUnit);
            self.ToggleRenkeiAura(false);
            if (mController)
                foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnUnitEnd(mCurrentUnit, mCurrentUnit.TurnCount);
            self.HideUnitCursor((battle.Logs.Peek as LogUnitEnd)?.self);
            if (battle.IsUnitAuto(mCurrentUnit)) self.HideGrid();
            self.mTouchController.OrNull()?.IgnoreCurrentTouch();
            if (self.mBattleUI.OrNull()?.VirtualStick is { } stick) stick.Visible = false;
            if (mController)
            {
                mController!.InitShake(mController.Transform.Position, mCurrentUnit.Direction.ToVector());
                if (battle.IsMultiVersus) mController.PlayVersusCursor(false);
            }
            self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsHPGaugeChanging) return;
            if (mController.OrNull() is not { } figure)
            {
                EndTurn(self);
                self.GotoState<State_WaitForLog>();
                return;
            }
            if (figure.ShakeStart)
            {
                figure.AdvanceShake();
                if (figure.GetShakeProgress() >= HitAt) ShowDamage(self, figure);
                if (!figure.IsShakeEnd()) return;
            }
            else
            {
                bool wasDead = mCurrentUnit!.IsDead;
                EndTurn(self);
                if (self.Core.Logs.Peek is LogDamage)
                {
                    if (!mCurrentUnit.IsDead)
                    {
                        figure.ShakeStart = true;
                        return;
                    }
                    if (!wasDead) ShowDamage(self, figure);
                }
            }
            if (mIsDamaged) self.GotoState<State_TriggerHPEvents>();
            else self.GotoState<State_WaitForLog>();
        }

        public override void End(SceneBattle self)
        {
            if (mCurrentUnit!.OwnerPlayerIndex > 0) self.SendCheckMultiPlay();
            self.HideAllHPGauges();
            self.DeleteOnGimmickIcon();
        }

        private static void EndTurn(SceneBattle self)
        {
            self.EndMultiPlayer();
            var before = self.ConditionsOfAll();
            self.Core.UnitEnd();
            self.TellWhatIsOver(before);
        }

        private void ShowDamage(SceneBattle self, TacticsUnitController figure)
        {
            if (mIsPopDamage || self.Core.Logs.Peek is not LogDamage log) return;
            mIsPopDamage = mIsDamaged = true;
            self.PopupDamageNumber(figure, log.damage, 0);
            self.PopupConditionChange(figure.UIDispPosition, EUnitCondition.Poison);
            figure.ReflectDispModel();
            if (mCurrentUnit!.CondAttachments.Find(static condition => condition.user is not null) is { user: { } cause })
                GameManager.Instance.Player.OnDamageToEnemy(cause, mCurrentUnit, log.damage);
        }
    }

    /// <summary>Stories that wait for wounds have their turn, one after the other.</summary>
    private class State_TriggerHPEvents : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            if (self.mEventScript.OrNull() is { } story && (self.mEventSequence = Next(self, story)))
            {
                self.GotoState<State_WaitEvent<State_TriggerHPEvents>>();
                return;
            }
            self.mEventRecvSkillUnitLists.Clear();
            self.RestoreCameraDistance();
            self.GotoState<State_WaitGC<State_WaitForLog>>();
        }

        private static EventScript.Sequence? Next(SceneBattle self, EventScript story)
        {
            foreach (var figure in self.mTacticsUnits)
                if (story.OnUnitHPChange(figure).OrNull() is { } sequence) return sequence;
            foreach (var figure in self.mTacticsUnits)
                if (story.OnUnitRestHP(figure, self.mIsFirstPlay).OrNull() is { } sequence) return sequence;
            foreach (var hit in self.mEventRecvSkillUnitLists)
            {
                if (!hit.mValid || hit.mType == EventRecvSkillUnit.eType.UNKNOWN) continue;
                hit.mValid = false;
                var sequence = hit.mType == EventRecvSkillUnit.eType.ELEM
                    ? story.OnRecvSkillElem(hit.mController, hit.mElem, self.mIsFirstPlay)
                    : story.OnRecvSkillCond(hit.mController, hit.mCond, self.mIsFirstPlay);
                if (sequence) return sequence;
            }
            return null;
        }
    }
}

using System.Collections;

namespace VIDA;

// What is announced with a banner: somebody leaves, somebody has an idea.
public partial class SceneBattle
{
    private class State_UnitWithdraw : State<SceneBattle>
    {
        private const float BannerTime = 1;

        private bool mIsFinished;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is LogUnitWithdraw log && self.FindUnitController(log.self).OrNull() is { } figure)
                self.StartTask(AsyncWork(self, log.self, figure));
            else
                mIsFinished = true;
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_WaitGC<State_WaitForLog>>();
        }

        private IEnumerator AsyncWork(SceneBattle self, Unit unit, TacticsUnitController figure)
        {
            figure.UpdateBadStatus();
            yield return self.CameraForcusTarget(figure, null);
            if (self.mEventScript.OrNull() is { } script)
            {
                self.mEventSequence = script.OnUnitWithdraw(figure, self.mIsFirstPlay);
                if (self.mEventSequence)
                {
                    self.GotoState<State_WaitEvent<State_UnitWithdraw>>();
                    yield break;
                }
            }
            self.ShowSkillNamePlate(unit, null, LocalizedText.Get("quest.TELOP_WITHDRAW"), 1);
            yield return WaitFor.Seconds(BannerTime);
            SpawnAt(self.mWithdrawUnitEffect, figure);
            yield return WaitFor.Seconds(GameSettings.Instance.Quest.WithdrawUnitEffectWaitTime);
            self.RemoveFigure(unit);
            self.OnGimmickUpdate();
            yield return WaitFor.Seconds(BannerTime);
            self.mSkillNamePlate.OrNull()?.Close();
            mIsFinished = true;
        }
    }

    private class State_Inspiration : State<SceneBattle>
    {
        private bool mIsFinished;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is LogInspiration { self: { } unit }) self.StartTask(InspirationEffect(self, unit));
            else mIsFinished = true;
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_WaitForLog>();
        }

        private IEnumerator InspirationEffect(SceneBattle self, Unit unit)
        {
            var settings = GameSettings.Instance.Quest;
            self.RestoreCameraDistance();
            self.InterpCameraTarget(self.CalcGridCenter(unit.x, unit.y));
            while (self.IsCameraMoving) yield return null;
            if (self.mInspirationEffect)
                self.InternalPopup2D(Objects.Copy(self.mInspirationEffect!), self.FindUnitController(unit).OrNull()?.UIDispPosition ?? default, byte.MaxValue, 0);
            yield return WaitFor.Seconds(settings.InspirationEffectWaitTime);
            self.ShowInspirationTelopPlate(settings.InspirationTelopDispTime, settings.InspirationTelopDispSpeed);
            yield return WaitFor.Seconds(settings.InspirationTelopWaitTime);
            mIsFinished = true;
        }
    }
}

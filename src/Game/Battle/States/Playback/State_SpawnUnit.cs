using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Somebody comes onto the map, perhaps in another's place.</summary>
    private class State_SpawnUnit : State<SceneBattle>
    {
        private const float CloseEnough = 0.5f;
        private const float AfterSummon = 0.1f;
        private const float ToBeNoticed = 0.5f;

        private bool mIsFinished = true;
        private Unit? mSpawnUnit;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is not LogUnitEntry log) return;
            (mIsFinished, mSpawnUnit) = (false, log.self);
            self.StartTask(AsyncWork(self, log.self, log.kill_unit));
            self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            if (mSpawnUnit is not null && self.mEventScript.OrNull() is { } story && self.FindUnitController(mSpawnUnit) is { } figure)
            {
                self.mEventSequence = story.OnUnitAppear(figure, self.mIsFirstPlay);
                if (self.mEventSequence)
                {
                    self.GotoState<State_WaitEvent<State_WaitGC<State_WaitForLog>>>();
                    return;
                }
            }
            self.GotoState<State_WaitGC<State_WaitForLog>>();
        }

        private IEnumerator AsyncWork(SceneBattle self, Unit unit, Unit? leaving)
        {
            var place = self.CalcGridCenter(self.Core.GetUnitGridPosition(unit));
            self.RestoreCameraDistance();
            self.InterpCameraTarget(place);
            while (self.IsCameraMoving && GameUtility.CalcDistance2D(self.m_CameraPosition, place) >= CloseEnough) yield return null;
            var figure = self.MakeNewcomer(unit, place);
            yield return self.LoadNewcomer(figure);
            SpawnOnce(leaving is null ? self.mSummonUnitEffect : self.mUnitChangeEffect, figure);
            yield return WaitFor.Seconds(leaving is null ? AfterSummon : GameSettings.Instance.Quest.UnitChangeEffectWaitTime);
            self.GiveGauge(figure);
            unit.LoadBattleVoice();
            if (leaving is null) yield return WaitFor.EndOfFrame;
            else self.RemoveFigure(leaving);
            self.Reveal(figure);
            if (leaving is null && !unit.IsBreakObj) self.PopupNote(figure, LocalizedText.Get(unit.IsFindRevivalList ? "quest.POP_RISES" : "quest.POP_ARRIVES", unit.UnitParam.name));
            yield return WaitFor.Seconds(ToBeNoticed);
            mIsFinished = true;
        }
    }

    /// <summary>Somebody is back who never left the map: there is nothing to show.</summary>
    private class State_MapRevive : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => self.RemoveLog();

        public override void Update(SceneBattle self) => self.GotoState<State_WaitForLog>();
    }

    /// <summary>A unit takes its own shape again.</summary>
    private class State_CancelTransform : State<SceneBattle>
    {
        private bool mIsFinished = true;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is not LogCancelTransform { self: { } unit, next_unit: { } next, dtu: { } param }) return;
            mIsFinished = false;
            self.StartTask(AsyncWork(self, unit, next, param));
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_WaitGC<State_WaitForLog>>();
        }

        private IEnumerator AsyncWork(SceneBattle self, Unit leaving, Unit unit, DynamicTransformUnitParam param)
        {
            var place = self.CalcGridCenter(self.Core.GetUnitGridPosition(leaving));
            self.RestoreCameraDistance();
            self.InterpCameraTarget(place);
            var request = string.IsNullOrEmpty(param.CancelEffect) ? null : AssetManager.LoadAsync<GameObject>(param.CancelEffect);
            while (request is { isDone: false }) yield return null;
            while (self.IsCameraMoving) yield return null;
            self.RemoveFigure(unit);
            var figure = self.MakeNewcomer(unit, place);
            yield return self.LoadNewcomer(figure);
            SpawnOnce(request?.asset as GameObject, figure);
            if (param.CancelDisMs != 0) yield return WaitFor.Seconds(param.CancelDisMs / 100f);
            self.GiveGauge(figure);
            figure.UpdateShields(true, true);
            self.RemoveFigure(leaving);
            if (param.CancelAppMs != 0) yield return WaitFor.Seconds(param.CancelAppMs / 100f);
            self.Reveal(figure);
            self.PopupNote(figure, LocalizedText.Get("quest.POP_FORM_ENDS", figure.Unit!.UnitParam.name));
            mIsFinished = true;
        }
    }

    // Newcomers stay unseen, and silent about their conditions, until they are complete.
    private TacticsUnitController MakeNewcomer(Unit unit, Vector3 place)
    {
        var figure = new GameObject(unit.UnitName ?? "").Add<TacticsUnitController>();
        figure.Transform.SetParent(mTacticsSceneRoot!.Transform, keepWorld: false);
        figure.Transform.Position = place;
        mTacticsUnits.Add(figure);
        figure.SetupUnit(unit);
        figure.KeepUnitHidden = true;
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++) figure.LockUpdateBadStatus((EUnitCondition)(1L << i));
        return figure;
    }

    private IEnumerator LoadNewcomer(TacticsUnitController figure)
    {
        while (figure.IsInitLoading) yield return WaitFor.EndOfFrame;
        if (figure.Unit!.IsBreakObj) yield return LoadDamageStages(figure);
        yield return WaitFor.Seconds(0.5f);
    }

    private void GiveGauge(TacticsUnitController figure)
    {
        figure.InitHPGauge(OverlayCanvas, GetGaugeTemplateFor(figure.Unit!));
        figure.ShowHPGauge(false);
        MarkOwner(figure, figure.Unit!);
        MarkChief(figure);
    }

    private void RemoveFigure(Unit unit)
    {
        HideUnitMarkers(unit);
        if (FindUnitController(unit) is not { } figure) return;
        mTacticsUnits.Remove(figure);
        Objects.Destroy(figure.GameObject);
    }

    private void Reveal(TacticsUnitController figure)
    {
        figure.SetVisible(true);
        figure.ClearBadStatusLocks();
        figure.UpdateBadStatus();
        OnGimmickUpdate();
    }

    private static void SpawnOnce(GameObject? effect, TacticsUnitController at)
    {
        if (effect) Objects.Copy(effect!, at.Transform.Position, at.Transform.Rotation).RequireComponent<OneShotParticle>();
    }
}

using System.Collections;

namespace VIDA;

// What may come between the preparation of a skill on the map and the skill itself.
public partial class SceneBattle
{
    private const string RenkeiVoice = "battle_0015";

    /// <summary>Shows who covers whom, one after another.</summary>
    private class State_Map_LoadSkill_Protect : State<SceneBattle>
    {
        private bool mIsFinished = true;
        private int mUnitProtectIndex;
        private int mUnitGuardIndex;

        public override void Update(SceneBattle self)
        {
            if (self.mSkillSplash.OrNull() is { NoLoop: true } || self.IsCameraMoving || !mIsFinished) return;
            var (protectors, guards) = (self.Core.ProtectUnits, self.Core.GuardUnits);
            if (mUnitProtectIndex < protectors.Count) self.StartTask(ProtectEffect(self, protectors[mUnitProtectIndex++], self.mProtectTargetEffect));
            else if (mUnitGuardIndex < guards.Count) self.StartTask(ProtectEffect(self, guards[mUnitGuardIndex++], self.mProtectSelfEffect, LocalizedText.Get("quest.POP_COVERS")));
            else if (self.IsTakingPartReady) self.GotoState<State_Map_LoadSkill_Protect_Next>();
        }

        private IEnumerator ProtectEffect(SceneBattle self, Unit unit, GameObject? effect, string? note = null)
        {
            if (self.FindUnitController(unit).OrNull() is not { } figure) yield break;
            mIsFinished = false;
            self.RestoreCameraDistance();
            self.InterpCameraTarget(self.CalcGridCenter(unit.x, unit.y));
            while (self.IsCameraMoving) yield return null;
            GameUtility.SpawnParticle(effect, figure.Transform, self.GameObject);
            if (note is not null) self.PopupNote(figure, note);
            yield return WaitFor.Seconds(GameSettings.Instance.Quest.ProtectEffectWaitTime);
            mIsFinished = true;
        }
    }

    private class State_Map_LoadSkill_Protect_Next : State<SceneBattle>
    {
        private LogSkill log = null!;
        private TacticsUnitController controller = null!;

        public override void Begin(SceneBattle self)
        {
            log = self.HeadSkill!;
            controller = self.FindUnitController(log.self)!;
            self.RestoreCameraDistance();
            self.InterpCameraTarget(controller);
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsCameraMoving) return;
            if (!log.IsRenkei())
            {
                self.CloseSkillSplash();
                self.GotoState<State_Map_PlayPreDodge>();
                return;
            }
            controller.LoadGenkidamaAnimation(true);
            self.GotoState<State_Map_LoadSkill_Renkei1>();
        }
    }

    /// <summary>The scene darkens, and those who help show themselves.</summary>
    private class State_Map_LoadSkill_Renkei1 : State<SceneBattle>
    {
        private int mRenkeiUnitIndex;
        private float mInterval;

        public override void Begin(SceneBattle self)
        {
            float dark = RenkeiSceneBrightness;
            var helpers = self.Core.HelperUnits.Select(self.FindUnitController).OfType<TacticsUnitController>();
            FadeController.Instance.BeginSceneFade(new(dark, dark, dark), RenkeiSceneFadeTime, [.. self.mUnitsInBattle, .. helpers], null);
            self.Core.CurrentUnit?.PlayBattleVoice(RenkeiVoice);
        }

        public override void Update(SceneBattle self)
        {
            mInterval -= Clock.Delta;
            if (self.IsCameraTravelling || mInterval > 0) return;
            if (mRenkeiUnitIndex < self.Core.HelperUnits.Count)
            {
                if (self.FindUnitController(self.Core.HelperUnits[mRenkeiUnitIndex++]).OrNull() is not { } helper) return;
                self.LookClosely(helper);
                SpawnAt(self.mRenkeiAssistEffect, helper);
                mInterval = RenkeiAssistInterval;
            }
            else if (!self.IsTakingPartLoading)
            {
                self.GotoState<State_Map_LoadSkill_Renkei2>();
            }
        }
    }

    /// <summary>Whoever strikes for all gathers their strength.</summary>
    private class State_Map_LoadSkill_Renkei2 : State<SceneBattle>
    {
        private float mDelay = RenkeiChargeTime;

        public override void Begin(SceneBattle self)
        {
            if (self.FindUnitController(self.Core.CurrentUnit).OrNull() is not { } figure) return;
            self.LookClosely(figure);
            figure.PlayGenkidama();
            SpawnAt(self.mRenkeiChargeEffect, figure);
            figure.FadeBlendColor(RenkeiChargeColor, RenkeiChargeTime);
            figure.SetLastHitEffect(self.mRenkeiHitEffect);
        }

        public override void Update(SceneBattle self)
        {
            if (mDelay > 0)
            {
                mDelay -= Clock.Delta;
                return;
            }
            if (self.IsCameraTravelling || !self.IsTakingPartReady) return;
            self.CloseSkillSplash();
            self.GotoState<State_Map_PlayPreDodge>();
        }
    }

    /// <summary>Shows a first part from nearby, before the skill goes on upon the map.</summary>
    private class State_Map_PlayPreSkillAnim : State<SceneBattle>
    {
        private readonly List<(TacticsUnitController Figure, Quaternion Rotation)> mPlaces = [];
        private TacticsUnitController mInstigator = null!;
        private TacticsUnitController? mTransformTuc;

        public override void Begin(SceneBattle self)
        {
            var log = self.HeadSkill!;
            mInstigator = self.FindUnitController(log.self)!;
            self.SetScreenMirroring(mInstigator.IsSkillMirror());
            self.ToggleBattleScene(true, log.skill.SkillParam.SceneName);
            self.EnableWeatherEffect(false);
            if (log.skill.IsTransformSkill()) mTransformTuc = self.FirstTarget(log);
            foreach (var figure in new[] { mInstigator, self.CollaboPartner, mTransformTuc })
            {
                if (figure is null) continue;
                mPlaces.Add((figure, figure.Transform.Rotation));
                self.EnterCloseUp(figure, mInstigator.IsPreSkillParentPosZero);
            }
            self.PlaceCloseUpCamera();
            self.m_UpdateCamera = false;
            self.UpdateCameraControl(true);
            self.DisableUserInterface();
            if (self.Core.IsMultiVersus)
            {
                self.HideAllHPGauges();
                self.CloseBattleUI();
            }
            self.ToggleRenkeiAura(false);
            GameUtility.FadeOut(ToCloseUpTime);
            self.StartTask(AsyncWork(self, log));
        }

        private IEnumerator AsyncWork(SceneBattle self, LogSkill log)
        {
            while (GameUtility.IsScreenFading) yield return null;
            var aim = self.mBattleSceneRoot.OrNull()?.PlayerStart1.OrNull()?.Position ?? default;
            mInstigator.PlayPreSkillAnimation(Camera.Main, aim);
            self.CollaboPartner?.PlayPreSkillAnimation(Camera.Main, aim);
            mTransformTuc.OrNull()?.PlayPreAfterTransform();
            GameUtility.FadeIn(ToCloseUpTime);
            foreach (var (figure, _) in mPlaces)
                while (figure && !figure.isIdle) yield return null;

            self.LeaveCloseUp();
            self.UpdateCameraControl(true);
            self.EnableUserInterface();
            foreach (var (figure, rotation) in mPlaces)
            {
                self.PutBackOnMap(figure);
                figure.EnableDispOffBadStatus(false);
                figure.Transform.Rotation = rotation;
            }
            if (!log.IsRenkei()) self.ToggleRenkeiAura(true);
            self.SetScreenMirroring(false);
            // Whoever left the battle, or skipped to its result, is elsewhere by now.
            if (self.IsInState<State_Map_PlayPreSkillAnim>()) self.GotoState<State_Map_PlayPreDodge>();
        }
    }

    private void LookClosely(TacticsUnitController figure)
    {
        InterpCameraTarget(figure);
        InterpCameraDistance(SkillCameraDistance(figure.Unit is { IsNormalSize: false }));
    }
}

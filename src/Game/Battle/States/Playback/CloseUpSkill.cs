using System.Collections;

namespace VIDA;

// A skill in a scene of its own, where user and target stand face to face before a still camera.
public partial class SceneBattle
{
    private const float ToCloseUpTime = 0.2f;
    private const float FromCloseUpTime = 0.25f;

    internal bool IsInCloseUp => mBattleSceneRoot.OrNull() is { GameObject.ActiveInHierarchy: true };

    /// <summary>How much further than usual the camera is from a close-up.</summary>
    internal float CloseUpRoom => IsInCloseUp ? mBattleSceneRoot!.Room : 1;

    private class State_Battle_PrepareSkill : State<SceneBattle>
    {
        private readonly List<TacticsUnitController> mTargets = [];
        private SkillParam mSkill = null!;
        private TacticsUnitController mInstigator = null!;

        public override void Begin(SceneBattle self)
        {
            var log = self.HeadSkill!;
            mInstigator = self.FindUnitController(log.self)!;
            mSkill = log.skill.SkillParam;
            self.mUnitsInBattle.Clear();
            Load(mInstigator, self.mIsInstigatorSubUnit);
            if (self.CollaboPartner is { } partner) Load(partner, !self.mIsInstigatorSubUnit);
            self.SetHpCost(log, mInstigator);
            foreach (var entry in log.targets)
            {
                var target = self.FindUnitController(entry.target)!;
                mTargets.Add(target);
                if (log.skill.IsTransformSkill()) target.LoadTransformAnimation(mInstigator.GetSkillSequence());
                if (!entry.target.IsNormalSize) target.LoadBigUnitBsAnimation();
                if (log.skill.IsDamagedSkill()) LoadReactions(target, entry);
                target.AutoUpdateRotation = false;
                self.mUnitsInBattle.Add(target);
            }
            self.SetPrioritizedUnits(self.mUnitsInBattle);
            self.DisableUserInterface();
            self.ToggleRenkeiAura(false);
            GameUtility.FadeOut(ToCloseUpTime);

            void Load(TacticsUnitController user, bool sub)
            {
                user.AutoUpdateRotation = false;
                user.LoadSkillSequence(mSkill, self.mSkillMotion, false, true, log.skill.IsCollabo, sub);
                if (!string.IsNullOrEmpty(self.mSkillMotion.EffectId)) user.LoadSkillEffect(self.mSkillMotion.EffectId, sub);
                self.mUnitsInBattle.Add(user);
            }
        }

        public override void Update(SceneBattle self)
        {
            if (GameUtility.IsScreenFading || self.IsTakingPartLoading || self.mLoadingShieldEffects) return;
            var log = self.HeadSkill!;
            self.m_UpdateCamera = false;
            mInstigator.HideCursor(immediate: true); // nobody else acts here
            self.SetScreenMirroring(mInstigator.IsSkillMirror());
            bool isBig = mTargets is [{ Unit.IsNormalSize: false }, ..] && !string.IsNullOrEmpty(mSkill.SceneNameBigUnit);
            self.ToggleBattleScene(true, isBig ? mSkill.SceneNameBigUnit : mSkill.SceneName);
            self.EnableWeatherEffect(false);
            PlaceFigures(self, log);
            self.PlaceCloseUpCamera();

            mInstigator.SetHitInfoSelf(log.self_effect);
            self.CollaboPartner?.SetHitInfoSelf(new LogSkill.Target());
            for (int i = 0; i < mTargets.Count; i++)
            {
                var entry = log.targets[i];
                (mTargets[i].ShouldDodgeHits, mTargets[i].ShouldPerfectDodge) = (entry.IsAvoid(), entry.IsPerfectAvoid());
                mTargets[i].SetHitInfo(entry);
            }
            self.ToggleJumpSpots(false);
            if (log.skill.CastType == ECastTypes.Jump) mInstigator.SetLandingGrid(log.landing);
            if (log.skill.TeleportType != eTeleportType.None) mInstigator.SetTeleportGrid(log.TeleportGrid);
            var (camera, targets) = (Camera.Main, mTargets.ToArray());
            mInstigator.StartSkill(self.CalcGridCenter(log.pos.x, log.pos.y), camera, targets, [], mSkill);
            if (self.CollaboPartner is { Unit: { } unit } partner) partner.StartSkill(self.CalcGridCenter(unit.x, unit.y), camera, targets, [], mSkill);
            GameUtility.FadeIn(ToCloseUpTime);
            self.CloseSkillSplash();
            if (log.skill.IsShowSkillNamePlate) self.ShowSkillNamePlate(log.self, log.skill, "", 1);
            self.GotoState<State_Battle_PlaySkill>();
        }

        private void PlaceFigures(SceneBattle self, LogSkill log)
        {
            self.EnterCloseUp(mInstigator, mInstigator.IsSkillParentPosZero);
            if (self.CollaboPartner is { } partner) self.EnterCloseUp(partner, mInstigator.IsSkillParentPosZero);
            if (mTargets is not [var only] || only == mInstigator) return;
            self.EnterCloseUp(only, mInstigator.IsSkillParentPosZero, isOpposite: !log.skill.IsTransformSkill());
        }
    }

    private class State_Battle_PlaySkill : State<SceneBattle>
    {
        public override void Update(SceneBattle self)
        {
            if (!self.mUnitsInBattle.TrueForAll(static unit => unit.isIdle)) return;
            GameUtility.FadeOut(FromCloseUpTime);
            self.GotoState<State_Battle_EndSkill>();
        }
    }

    private class State_Battle_EndSkill : State<SceneBattle>
    {
        private bool mIsBusy = true;
        private LogSkill? mLogSkill;

        public override void Begin(SceneBattle self)
        {
            mLogSkill = self.HeadSkill;
            self.StartTask(AsyncUpdate(self));
        }

        public override void Update(SceneBattle self)
        {
            if (mIsBusy) return;
            if (mLogSkill is not { } log || log.skill.IsTransformSkill())
            {
                self.RestoreCameraDistance();
                self.GotoState<State_WaitGC<State_WaitForLog>>();
            }
            else if (self.TriggerSkillStory(log))
            {
                self.GotoState_WaitSignal<State_WaitEvent<State_SpawnShieldEffects>>();
            }
            else
            {
                self.GotoState_WaitSignal<State_SpawnShieldEffects>();
            }
        }

        // Everybody returns to the map while the screen is dark.
        private IEnumerator AsyncUpdate(SceneBattle self)
        {
            while (GameUtility.IsScreenFading) yield return WaitFor.EndOfFrame;
            foreach (var figure in self.mUnitsInBattle) ReturnToMap(self, figure);
            if (mLogSkill is { } log)
            {
                self.RefreshSkillUsers(log);
                if (log.skill.IsTransformSkill()) self.ShowTransformed(log, self.FindUnitController(log.self));
                self.ShowPlacedObject(log);
            }
            var figures = self.mUnitsInBattle.Where(static figure => figure).ToArray();
            FadeController.Instance.BeginSceneFade(Color.White, 0, figures, null);
            self.LeaveCloseUp();
            self.SetScreenMirroring(false);
            self.SetCameraTarget(figures.FirstOrDefault());
            self.UpdateCameraControl(true);
            self.ToggleJumpSpots(true);
            self.RefreshJumpSpots();
            TrickData.AddMarker();
            foreach (var figure in figures) figure.EnableDispOffBadStatus(false);
            if (mLogSkill?.IsRenkei() != true) self.ToggleRenkeiAura(true);
            GameUtility.FadeIn(FromCloseUpTime);
            self.EnableUserInterface();
            foreach (var entry in mLogSkill?.targets ?? [])
            {
                int change = entry.GetTotalHpHeal() - entry.GetTotalHpDamage();
                if (change != 0) self.FindUnitController(entry.target).OrNull()?.UpdateHPRelative(change);
            }
            while (GameUtility.IsScreenFading) yield return WaitFor.EndOfFrame;
            self.RemoveLog();
            self.BattleUI?.OnBattleEnd();
            mIsBusy = false;
        }

        private void ReturnToMap(SceneBattle self, TacticsUnitController figure)
        {
            self.StopPerforming(figure);
            if (figure.Unit is not { } unit) return;
            if (mLogSkill?.FindTarget(unit)?.BattleMapResetGrid is { } cell) figure.Transform.Position = self.CalcGridCenter(cell);
            self.RefreshUnitStatus(unit);
        }
    }

    /// <summary>Puts a figure where users stand in close-ups, or opposite, turned to the other place.</summary>
    private void EnterCloseUp(TacticsUnitController figure, bool atOrigin, bool isOpposite = false)
    {
        var stage = mBattleSceneRoot.OrNull();
        Vector3 user = stage?.PlayerStart2.OrNull()?.Position ?? default, target = stage?.PlayerStart1.OrNull()?.Position ?? default;
        var (own, other) = isOpposite ? (target, user) : (user, target);
        figure.Transform.Position = atOrigin ? default : own;
        if (own != other) figure.Transform.Rotation = Angles.Look(other - own);
        if (stage is not null) figure.Transform.SetParent(stage.Transform);
        figure.EnableDispOffBadStatus(true);
    }

    private void PlaceCloseUpCamera()
    {
        if (Camera.Main is not { } camera || GameSettings.Instance.Quest.BattleCamera.OrNull() is not { } place) return;
        camera.Transform.Position = place.Position * CloseUpRoom + (mBattleSceneRoot.OrNull()?.PlayerStart2.OrNull()?.Position ?? default);
        camera.Transform.Rotation = place.Rotation;
    }

    /// <summary>Goes back to the map although the skill isn't over. Whoever went on with it would take the camera along.</summary>
    private void BreakOffCloseUp()
    {
        CloseSkillSplash();
        GameUtility.FadeIn(FromCloseUpTime); // the screen may be dark on the way there
        if (!IsInCloseUp) return;
        foreach (var figure in mTacticsUnits.Where(figure => figure && figure.Transform.Parent == mBattleSceneRoot!.Transform))
        {
            figure.FinishSkill();
            StopPerforming(figure);
        }
        LeaveCloseUp();
        SetScreenMirroring(false);
        UpdateCameraControl(true);
    }

    private void StopPerforming(TacticsUnitController figure)
    {
        figure.PlayIdle(0);
        figure.UnloadBattleAnimations();
        PutBackOnMap(figure);
        figure.AutoUpdateRotation = true;
        figure.RootMotionMode = AnimationPlayer.RootMotionModes.Translate;
        ForgetHits([figure]);
        figure.AnimateVessel(0, 0);
    }

    private void LeaveCloseUp()
    {
        mSkillNamePlate.OrNull()?.Close();
        EnableWeatherEffect(true);
        ToggleBattleScene(false, "");
        m_UpdateCamera = true;
    }

    private void PutBackOnMap(TacticsUnitController figure)
    {
        if (mTacticsSceneRoot) figure.Transform.SetParent(mTacticsSceneRoot!.Transform);
        ResetUnitPosition(figure);
    }
}

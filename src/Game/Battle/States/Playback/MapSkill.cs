namespace VIDA;

// A skill among the figures on the map: prepare, load, let targets turn, perform.
public partial class SceneBattle
{
    private class State_Map_PrepareSkill : State<SceneBattle>
    {
        private TacticsUnitController controller = null!;
        private LogSkill log = null!;

        public override void Begin(SceneBattle self)
        {
            log = self.HeadSkill!;
            controller = self.FindUnitController(log.self)!;
            self.mUnitsInBattle.Clear();
            self.mUnitsInBattle.Add(controller);
            controller.AutoUpdateRotation = false;
            Load(controller, self.mIsInstigatorSubUnit, effectOfSub: false);
            if (self.CollaboPartner is { } partner)
            {
                Load(partner, !self.mIsInstigatorSubUnit, !self.mIsInstigatorSubUnit);
                self.mUnitsInBattle.Add(partner);
            }
            self.SetHpCost(log, controller);
            foreach (var entry in log.targets)
            {
                var target = self.FindUnitController(entry.target)!;
                if (log.skill.IsTransformSkill()) target.LoadTransformAnimation(controller.GetSkillSequence());
                LoadReactions(target, entry);
                self.mUnitsInBattle.Add(target);
            }

            void Load(TacticsUnitController user, bool sub, bool effectOfSub)
            {
                user.LoadSkillSequence(log.skill.SkillParam, self.mSkillMotion, false, false, log.skill.IsCollabo, sub);
                if (!string.IsNullOrEmpty(self.mSkillMotion.EffectId)) user.LoadSkillEffect(self.mSkillMotion.EffectId, effectOfSub);
            }
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsSkillEffectLoading(controller)) return;
            self.TurnToSkill(log, controller);
            self.SetPrioritizedUnits(self.mUnitsInBattle);
            self.mIsSkillOnMap = true;
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = false;
            if (self.IsTakenForOthers(log))
            {
                self.GotoState<State_Map_LoadSkill_Protect>();
            }
            else if (log.IsRenkei())
            {
                controller.LoadGenkidamaAnimation(true);
                self.GotoState<State_Map_LoadSkill_Renkei1>();
            }
            else
            {
                self.InterpCameraTarget(controller);
                self.InterpCameraDistance(SkillCameraDistance(self.InvolvesBigUnit(log)));
                self.GotoState<State_Map_LoadSkill>();
            }
        }
    }

    private bool IsSkillEffectLoading(TacticsUnitController user) => !string.IsNullOrEmpty(mSkillMotion.EffectId) && !user.IsFinishedLoadSkillEffect();

    private class State_Map_LoadSkill : State<SceneBattle>
    {
        private float mWaitTime = MinLoadSkillTime;

        public override void Update(SceneBattle self)
        {
            mWaitTime -= Clock.Delta;
            if (self.IsCameraTravelling || !self.IsTakingPartReady || self.mLoadingShieldEffects || mWaitTime > 0) return;
            self.mSkillSplash.OrNull()?.Close();
            self.mSkillSplashCollabo.OrNull()?.Close();
            if (self.mWaitSkillSplashClose && (self.mSkillSplash || self.mSkillSplashCollabo)) return;
            self.CloseSkillSplash();
            if (self.FindUnitController(self.HeadSkill!.self)!.HasPreSkillAnimation)
            {
                self.BattleUI?.OnCommandSelect();
                self.GotoState<State_Map_PlayPreSkillAnim>();
            }
            else
            {
                self.GotoState<State_Map_PlayPreDodge>();
            }
        }
    }

    /// <summary>Whoever will dodge looks at the attacker first.</summary>
    private class State_Map_PlayPreDodge : State<SceneBattle>
    {
        private readonly List<TacticsUnitController> mPollControllers = [];
        private float mDelay = 0.1f;

        public override void Begin(SceneBattle self)
        {
            var log = self.HeadSkill!;
            var attacker = self.FindUnitController(log.self)!;
            foreach (var entry in log.targets)
            {
                if (!entry.IsAvoid()) continue;
                var target = self.FindUnitController(entry.target)!;
                target.AutoUpdateRotation = false;
                target.LookAt(attacker.Transform.Position);
                mPollControllers.Add(target);
            }
            if (mPollControllers.Count == 0) self.GotoState<State_Map_PlaySkill>();
        }

        public override void Update(SceneBattle self)
        {
            if (!mPollControllers.TrueForAll(static target => target.isIdle)) return;
            mDelay -= Clock.Delta;
            if (mDelay <= 0) self.GotoState<State_Map_PlaySkill>();
        }
    }

    private class State_Map_PlaySkill : State<SceneBattle>
    {
        private TacticsUnitController mInstigator = null!;
        private TacticsUnitController[] mTargets = [];
        private float mEndWait;
        private LogSkill mActionInfo = null!;
        private IntVector2 mCameraStart;

        private bool IsJump => mActionInfo.skill.CastType == ECastTypes.Jump;

        // The camera looks half the way to where the skill goes.
        private bool IsCameraHalfway => mActionInfo.skill.EffectType == SkillEffectTypes.Changing ||
            mInstigator.GetSkillCameraType() == SkillSequence.MapCameraTypes.FirstTargetCenter;

        // A shot would take the view to where it ends, away from those whom it hits on its way or around.
        private bool HitsAside => mInstigator.IsRangedSkillType() && mActionInfo.targets.Exists(entry => (entry.target.x, entry.target.y) != (mActionInfo.pos.x, mActionInfo.pos.y));

        public override void Begin(SceneBattle self)
        {
            var log = mActionInfo = self.HeadSkill!;
            var user = mInstigator = self.FindUnitController(log.self)!;
            PlanCamera(self);
            user.SetArrowTrajectoryHeight(log.height / 100f);
            var cells = self.HitCells(log);
            mTargets = self.PrepareHits(log, user);
            if (IsJump) user.SetLandingGrid(log.landing);
            if (log.skill.TeleportType != eTeleportType.None) user.SetTeleportGrid(log.TeleportGrid);
            var (aim, camera) = (self.CalcGridCenter(log.pos.x, log.pos.y), Camera.Main);
            user.StartSkill(aim, camera, mTargets, cells, log.skill.SkillParam);
            self.CollaboPartner?.StartSkill(aim, camera, mTargets, cells, log.skill.SkillParam);
            if ((log.self_effect.hitType & EHitTypes.CastBreak) != 0) self.PopupChange(user.UIDispPosition, LocalizedText.Get("quest.POP_CAST_BROKEN"), isWorse: true);
            if (log.skill.IsShowSkillNamePlate) self.ShowSkillNamePlate(log.self, log.skill, "", 1);
            mEndWait = GameSettings.Instance.Quest.BattleTurnEndWait;
            self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            if (!mInstigator.isIdle)
            {
                FollowSkill(self);
                return;
            }
            if (self.CollaboPartner is { isIdle: false } || Array.Exists(mTargets, static target => target && target.IsBusy)) return;
            if (mEndWait > 0)
            {
                mEndWait -= Clock.Delta;
                return;
            }
            if (!self.IsHPGaugeChanging) Finish(self);
        }

        private void PlanCamera(SceneBattle self)
        {
            var (log, settings) = (mActionInfo, GameSettings.Instance);
            if (!IsJump) self.m_UpdateCamera = false;
            float distance = SkillCameraDistance(self.InvolvesBigUnit(log));
            var type = mInstigator.GetSkillCameraType();
            if (log.skill.EffectType == SkillEffectTypes.Changing && log.targets is [{ target: var swapped }, ..])
            {
                mCameraStart = new(swapped.x, swapped.y);
                self.InterpCameraDistance(distance * 1.5f);
            }
            else if (type == SkillSequence.MapCameraTypes.FirstTargetCenter)
            {
                mCameraStart = log.IsSetCameraPos ? log.camera_pos : new(log.self.x, log.self.y);
                self.InterpCameraDistance(distance * 1.5f);
            }
            else if (type is SkillSequence.MapCameraTypes.FarDistance or SkillSequence.MapCameraTypes.MoreFarDistance)
            {
                self.m_UpdateCamera = true;
                self.InterpCameraDistance(type == SkillSequence.MapCameraTypes.FarDistance
                    ? settings.GameCamera_DefaultDistance : settings.GameCamera_MoreFarDistance);
            }
            else if (type is SkillSequence.MapCameraTypes.AllTargetsCenter or SkillSequence.MapCameraTypes.AllTargetsAndSelfCenter)
            {
                var seen = log.targets.Select(static entry => entry.target);
                if (type == SkillSequence.MapCameraTypes.AllTargetsAndSelfCenter) seen = seen.Prepend(log.self);
                self.FrameFigures(seen, distance);
            }
            else
            {
                var concerned = log.targets.ConvertAll(static entry => entry.target);
                concerned.Add(log.self);
                bool isTaken = self.IsTakenForOthers(log);
                if (isTaken) concerned.AddRange(self.Core.ProtectUnits);
                if (isTaken || HitsAside || concerned.Exists(self.IsCovered)) self.FrameFigures(concerned, distance);
            }
            if (IsJump) self.InterpCameraDistance(SkillCameraDistance(!log.self.IsNormalSize));
        }

        private void FollowSkill(SceneBattle self)
        {
            var to = mActionInfo.pos;
            if (IsJump) self.InterpCameraTarget(self.CalcGridCenter(to.x, to.y));
            else if (IsCameraHalfway)
                self.InterpCameraTarget(self.CalcGridCenter(mCameraStart.x + (to.x - mCameraStart.x) / 2, mCameraStart.y + (to.y - mCameraStart.y) / 2));
        }

        private void Finish(SceneBattle self)
        {
            var log = mActionInfo;
            self.HideAllHPGauges();
            self.mIsSkillOnMap = false;
            ForgetHits(mTargets);
            if (log.IsRenkei()) self.ToggleRenkeiAura(false);
            self.RefreshJumpSpots();
            TrickData.AddMarker();
            mInstigator.AnimateVessel(0, GlowFadeTime);
            self.CollaboPartner?.AnimateVessel(0, GlowFadeTime);
            FadeController.Instance.BeginSceneFade(Color.White, 0.5f, [.. self.mUnitsInBattle], null);
            self.RefreshSkillUsers(log);
            self.mSkillNamePlate.OrNull()?.Close();
            self.ResetCameraTarget();
            if (log.skill.IsTransformSkill())
            {
                self.ShowTransformed(log, mInstigator);
                self.RestoreCameraDistance();
                self.GotoState<State_MeetNewShape>();
                return;
            }
            self.ShowPlacedObject(log);
            self.GotoAfterSkill(log);
        }
    }

    /// <summary>Somebody stands in for those whom the skill was aimed at.</summary>
    private bool IsTakenForOthers(LogSkill log) => Core.ProtectUnits.Count > 0 && !log.skill.IsReactionSkill();

    /// <summary>Something leads the camera to another place.</summary>
    private bool IsCameraTravelling => m_TargetCameraPositionInterp || IsCameraAnimating;

    /// <summary>Buttons, plates or the picture's edge hide somebody.</summary>
    private bool IsCovered(Unit unit) => FindUnitController(unit).OrNull() is { } figure && Camera.Main is { } camera && !IsUncovered(camera, figure.CenterPosition);

    /// <summary>Lets the camera see all figures of the given units.</summary>
    private void FrameFigures(IEnumerable<Unit> units, float distance)
    {
        var places = new List<Vector3>();
        foreach (var unit in units)
            if (FindUnitController(unit).OrNull() is { } figure)
                places.Add(figure.CenterPosition + Vector3.UnitY * (unit.IsNormalSize ? 0 : unit.OffsZ));
        if (places.Count == 0) return;
        float before = m_TargetCamera!.CameraDistance;
        m_TargetCamera.CameraDistance = distance; // a lead-in may have gone further away
        GetCameraTargetView(out var center, out float fitting, [.. places]);
        m_TargetCamera.CameraDistance = before;
        if (places.Count > 1) distance = fitting;
        InterpCameraTarget(center);
        InterpCameraDistance(distance);
        mIsViewExact = true;
    }
}

using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A skill in short, for players who want to go on: only what it does shows.</summary>
    private class State_DirectionOffSkill : State<SceneBattle>
    {
        private const float FirstHitTime = 0.2f;
        private const float HitInterval = 0.25f;
        private const float EndTime = 1;
        private const float PlateSpeed = 2;

        private LogSkill mActionInfo = null!;
        private TacticsUnitController? mInstigator;
        private TacticsUnitController[] mTargets = [];
        private bool mIsFailed;

        public override void Begin(SceneBattle self)
        {
            var log = self.HeadSkill;
            self.RemoveLog();
            if (log is not { skill: not null })
            {
                DebugUtility.LogError("SkillParam が存在しません。");
                mIsFailed = true;
                return;
            }
            mActionInfo = log;
            mInstigator = self.FindUnitController(log.self)!;
            self.StartTask(Play(self));
        }

        public override void Update(SceneBattle self)
        {
            if (mIsFailed) self.GotoState<State_WaitForLog>();
        }

        private IEnumerator Play(SceneBattle self)
        {
            yield return Task_PrepareSkill(self);
            yield return Task_MapPrepareSkill(self);
            yield return Task_MapPlaySkill(self);
            yield return Task_Execute(self);
        }

        private IEnumerator Task_PrepareSkill(SceneBattle self)
        {
            var skill = mActionInfo.skill;
            if (skill.IsShowSkillNamePlate)
            {
                while (!self.IsClosedSkillNamePlate()) yield return null;
                self.ShowSkillNamePlate(mActionInfo.self, skill, "", PlateSpeed);
            }
            bool isLoading = mActionInfo.targets.Count > 0 && (skill.IsTransformSkill() || skill.IsSetBreakObjSkill());
            if (isLoading)
            {
                var made = mActionInfo.targets[0].target;
                self.StartTask(skill.IsTransformSkill()
                    ? self.loadTransformUnit(made, mInstigator, () => isLoading = false)
                    : self.loadBreakObjUnit(made, () => isLoading = false));
            }
            self.DeleteOnGimmickIcon();
            while (isLoading) yield return null;
            self.SetCollaboPartner(mActionInfo);
            if (skill.SkillType != ESkillType.Skill) yield break;
            string? voice = skill.SkillParam.CollaboVoiceId;
            if (string.IsNullOrEmpty(voice)) mActionInfo.self.PlayBattleVoice(CutInVoice);
            else if (voice != NoVoice && self.CollaboPartner is null) mActionInfo.self.PlayBattleVoice(voice);
        }

        private IEnumerator Task_MapPrepareSkill(SceneBattle self)
        {
            var (log, user) = (mActionInfo, mInstigator!);
            self.mUnitsInBattle.Clear();
            self.mUnitsInBattle.Add(user);
            user.AutoUpdateRotation = false;
            user.DirectionOff_LoadSkill(log.skill.SkillParam, self.mSkillMotion, log.skill.IsCollabo, self.mIsInstigatorSubUnit);
            self.SetHpCost(log, user);
            foreach (var entry in log.targets)
            {
                var target = self.FindUnitController(entry.target)!;
                if (log.skill.IsTransformSkill()) target.LoadTransformAnimation(user.GetSkillSequence());
                LoadReactions(target, entry);
                self.mUnitsInBattle.Add(target);
            }
            while (self.IsSkillEffectLoading(user)) yield return null;
            self.TurnToSkill(log, user);
            self.mIsSkillOnMap = true;
            ShowHelpers(self);
            while (!self.IsTakingPartReady || self.mLoadingShieldEffects) yield return null;
        }

        // What else would each take its time shows at once.
        private void ShowHelpers(SceneBattle self)
        {
            var core = self.Core;
            if (self.IsTakenForOthers(mActionInfo))
            {
                foreach (var unit in core.ProtectUnits) SpawnAt(self.mProtectTargetEffect, self.FindUnitController(unit));
                foreach (var figure in core.GuardUnits.Select(self.FindUnitController))
                {
                    SpawnAt(self.mProtectSelfEffect, figure);
                    self.PopupNote(figure, LocalizedText.Get("quest.POP_COVERS"));
                }
            }
            if (mActionInfo.IsRenkei())
            {
                core.CurrentUnit?.PlayBattleVoice(RenkeiVoice);
                foreach (var unit in core.HelperUnits) SpawnAt(self.mRenkeiAssistEffect, self.FindUnitController(unit));
                SpawnAt(self.mRenkeiChargeEffect, self.FindUnitController(core.CurrentUnit));
            }
            foreach (var entry in core.SkillManipulateList)
            {
                if (!entry.IsManipulate) continue;
                SpawnAt(entry.manipulateType switch
                {
                    ManipulateTypes.Reflection => self.mManipulateReflectionEffect,
                    ManipulateTypes.Absorption => self.mManipulateAbsorptionEffect,
                    ManipulateTypes.Break => self.mManipulateBreakEffect,
                    ManipulateTypes.PierceBreak => self.mManipulatePierceBreakDir,
                    _ => null,
                }, self.FindUnitController(entry.target));
            }
        }

        private IEnumerator Task_MapPlaySkill(SceneBattle self)
        {
            var (log, user) = (mActionInfo, mInstigator!);
            if (log is { skill.TeleportType: eTeleportType.BeforeSkill, TeleportGrid: { } goal })
            {
                Place(user, self.CalcGridCenter(goal));
                self.OnGimmickUpdate();
            }
            if (log.skill.CastType == ECastTypes.Jump) user.SetVisible(true);
            if (log.skill.TeleportType is eTeleportType.Only or eTeleportType.AfterSkill || log.targets.Count == 0)
                self.InterpCameraTarget(user);
            else
                self.InterpCameraTarget(log.targets.Aggregate(Vector3.Zero, (sum, entry) => sum + PlaceOf(entry.target)) / log.targets.Count);
            while (self.IsCameraTravelling) yield return null;
            var cells = self.HitCells(log);
            mTargets = self.PrepareHits(log, user);
            user.DirectionOff_StartSkill(self.CalcGridCenter(log.pos.x, log.pos.y), Camera.Main, mTargets, cells, log.skill.SkillParam);

            Vector3 PlaceOf(Unit unit) => log.IsSetCameraPos ? self.CalcGridCenter(log.camera_pos.x, log.camera_pos.y) : self.CalcGridCenter(unit.x, unit.y);
        }

        private IEnumerator Task_Execute(SceneBattle self)
        {
            var log = mActionInfo;
            yield return WaitFor.Seconds(FirstHitTime);
            while (mInstigator!.DirectionOff_OnEventStart()) yield return WaitFor.Seconds(HitInterval);
            yield return WaitFor.Seconds(EndTime);
            if (!self.IsInState<State_DirectionOffSkill>()) yield break; // the player has left the battle

            self.mIsSkillOnMap = false;
            ForgetHits(mTargets);
            if (log.IsRenkei()) self.ToggleRenkeiAura(false);
            self.RefreshJumpSpots();
            self.RefreshSkillUsers(log);
            self.mSkillNamePlate.OrNull()?.Close();
            self.ResetCameraTarget();
            TrickData.AddMarker();
            PlaceAll(self);
            if (log.skill.IsTransformSkill())
            {
                mInstigator.DirectionOff_EndSkill();
                self.ShowTransformed(log, mInstigator);
                self.RestoreCameraDistance();
                self.GotoState<State_MeetNewShape>();
                yield break;
            }
            self.ShowPlacedObject(log);
            mInstigator.DirectionOff_EndSkill();
            self.GotoAfterSkill(log);
        }

        /// <summary>Everybody stands at once where the skill has taken them.</summary>
        private void PlaceAll(SceneBattle self)
        {
            var (log, user) = (mActionInfo, mInstigator!);
            if (log is { skill.CastType: ECastTypes.Jump, landing: { } landing }) Place(user, self.CalcGridCenter(landing));
            if (log.skill.TeleportType != eTeleportType.None && log.TeleportGrid is { } goal)
            {
                Place(user, self.CalcGridCenter(goal));
                self.OnGimmickUpdate();
            }
            if (log.skill.EffectType == SkillEffectTypes.Throw)
            {
                foreach (var target in mTargets) target.Transform.Position = self.CalcGridCenter(log.pos.x, log.pos.y);
            }
            else if (log.skill.EffectType == SkillEffectTypes.Changing && mTargets is [var swapped, ..])
            {
                var place = swapped.Transform.Position;
                swapped.Transform.Position = user.Transform.Position;
                Place(user, place);
            }
            for (int i = 0; i < mTargets.Length; i++)
                if (log.targets[i].KnockBackGrid is { } cell) mTargets[i].Transform.Position = self.CalcGridCenter(cell);
        }

        private static void Place(TacticsUnitController user, Vector3 place)
        {
            user.SetStartPos(place);
            user.Transform.Position = place;
        }
    }
}

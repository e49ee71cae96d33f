/*
 * Starts a loaded skill, chooses the state that performs it and clears up when it is over. The
 * start methods come together in InternalStartSkill or its variant without animation, and both
 * first call TakeAim, which refuses a skill whose sequence isn't loaded and otherwise fills
 * mSkillVars with targets, positions and hit counts. From there control goes to the jump, to the
 * chant, or through Perform to the main state. FinishSkill ends it by letting ResetSkill drop
 * mSkillVars, after which the getters give defaults and the setters do nothing. The DirectionOff
 * methods take the same way but start without entering a state.
 */
namespace VIDA;

// How a prepared skill begins and ends.
public partial class TacticsUnitController
{
    public bool HasPreSkillAnimation => mSkillVars?.mSkillStartAnimation is not null;

    /// <summary>
    /// While a skill is prepared this is its own list, not a copy, so a change made by the caller
    /// changes the skill. Otherwise it is a new empty list.
    /// </summary>
    public List<TacticsUnitController> GetSkillTargets() => mSkillVars?.Targets ?? [];

    public bool IsSkillParentPosZero => mSkillVars?.mSkillAnimation is { IsParentPosZero: true };
    public bool IsPreSkillParentPosZero => mSkillVars?.mSkillStartAnimation is { IsParentPosZero: true };
    public bool IsSkillRidingUnitCHM => mSkillVars?.mSkillAnimation is { IsRidingUnitCHM: true };

    public SkillSequence.MapCameraTypes GetSkillCameraType() => mSkillVars?.mSkillSequence?.MapCameraType ?? 0;

    /// <summary>Close-ups show enemies from the other side.</summary>
    public bool IsSkillMirror() => mSkillVars?.mSkillSequence is { NotMirror: false } && mUnit is { Side: EUnitSide.Enemy };

    public bool IsRangedSkillType() => mSkillVars?.mSkillSequence is { IsRanged: true };

    public bool IsRangedRaySkillType() => mSkillVars is { IsRay: true };

    /// <summary>
    /// Like the setters after it, this does nothing while no skill is prepared, so it has to follow
    /// LoadSkillSequence.
    /// </summary>
    public void SetHpCostSkill(int SkillHpCost)
    {
        if (mSkillVars is not null) mSkillVars.HpCostDamage = SkillHpCost;
    }

    public void SetLandingGrid(Grid? landing)
    {
        if (mSkillVars is not null) mSkillVars.mLandingGrid = landing;
    }

    public void SetTeleportGrid(Grid? teleport)
    {
        if (mSkillVars is not null) mSkillVars.mTeleportGrid = teleport;
    }

    /// <summary>
    /// TakeAim overwrites this with the figure's current position, so a value set before the start
    /// is lost. FinishSkill later steps back to it on the map.
    /// </summary>
    public void SetStartPos(Vector3 pos)
    {
        if (mSkillVars is not null) mSkillVars.mStartPosition = pos;
    }

    /// <summary>Where a skill takes its user.</summary>
    public Vector3 GetTargetPos()
    {
        if (mSkillVars is null) return default;
        // Without a teleport cell or a scene the user stays where it is, so its own position is
        // the answer.
        return mSkillVars.mTeleportGrid is { } cell && SceneBattle.Instance.OrNull() is { } scene ? scene.CalcGridCenter(cell) : Transform.Position;
    }

    public void PlayPreSkillAnimation(Camera? cam, Vector3 targetPos)
    {
        if (mIsReqVisibleEquipmentsPlaySkill) ShowSkillEquipments();
        // Cleared once used, so that InternalStartSkill doesn't show the equipment a second time
        // when the main part follows.
        mIsReqVisibleEquipmentsPlaySkill = false;
        if (mSkillVars is null) return;
        (mSkillVars.mTargetPosition, mSkillVars.mActiveCamera) = (targetPos, cam);
        mStateMachine.GotoState<State_PreSkill>();
    }

    /// <summary>Turns to where the skill goes.</summary>
    public void SkillTurn(LogSkill Act, EUnitDirection AxisDirection)
    {
        if (mSkillVars?.mSkillSequence is not { } sequence || mUnit is null || SceneBattle.Instance.OrNull() is not { } scene) return;
        // A reaction turns to the place its cause came from; any other skill turns to the cell it
        // was used on.
        var cell = Act.CauseOfReaction is null ? Act.pos : Act.CauseOfReactionPos;
        // A large first target covers more than the chosen cell, so a skill without an area turns
        // to the unit's own coordinates instead.
        if (Act.CauseOfReaction is null && !Act.skill.IsAreaSkill() && Act.targets is [{ target: { IsNormalSize: false } large }, ..])
            cell = new(large.x, large.y);
        var aim = scene.CalcGridCenter(cell.x, cell.y);
        // A beam may have its aim moved, and then the cell is worked out anew so that the
        // comparison with the figure's own cell below uses the new aim.
        if (Act.CauseOfReaction is null && ReflectTargetTypeToPos(ref aim)) cell = scene.CalcCoord(aim);
        if (sequence.SkillTurnType == SkillSequence.SkillTurnTypes.Axis)
        {
            // The remainder keeps the direction within the rows of the offset table.
            int to = (int)AxisDirection % Unit.DIRECTION_MAX;
            // Looks at the point one cell away from the unit's own cell centre along the axis,
            // wherever the target stands.
            LookAt(scene.CalcGridCenter(mUnit.x, mUnit.y) + new Vector3(Unit.DIRECTION_OFFSETS[to, 0], 0, Unit.DIRECTION_OFFSETS[to, 1]));
        }
        else if (sequence.SkillTurnType == SkillSequence.SkillTurnTypes.Target && cell != scene.CalcCoord(CenterPosition))
        {
            // Reached only when the aim lies in another cell, since a skill used on the figure's
            // own cell gives no direction to turn to.
            LookAt(aim);
        }
    }

    public void LookAtTarget()
    {
        if (mSkillVars is { Skill.IsTargetTeleport: true, Targets: [var first, ..] }) LookAt(first.CenterPosition);
    }

    public void StartSkill(Vector3 targetPosition, Camera? activeCamera, TacticsUnitController[] targets, Vector3[] hitGrids, SkillParam skill) =>
        StartSkillWithAnimationOption(targetPosition, activeCamera, targets, hitGrids, skill, true);

    public void StartSkill(TacticsUnitController target, Camera? activeCamera, SkillParam skill) =>
        StartSkillWithAnimationOption(target, activeCamera, skill, true);

    /// <summary>
    /// Passes the skill's present HitGrids along, because the method it calls overwrites them with
    /// what it is given.
    /// </summary>
    public void StartSkillWithAnimationOption(TacticsUnitController target, Camera? activeCamera, SkillParam skill, bool withAnimation) =>
        StartSkillWithAnimationOption(target.Transform.Position, activeCamera, [target], mSkillVars?.HitGrids ?? [], skill, withAnimation);

    public void StartSkillWithAnimationOption(Vector3 targetPosition, Camera? activeCamera, TacticsUnitController[] targets, Vector3[] hitGrids, SkillParam skill, bool withAnimation)
    {
        // Set ahead of the start, so the states entered below already find the grids of this use.
        if (mSkillVars is not null) mSkillVars.HitGrids = hitGrids;
        if (withAnimation) InternalStartSkill(targets, targetPosition, activeCamera, true, false);
        else InternalStartSkillWithoutAnimation(targets, targetPosition, activeCamera);
    }

    /// <summary>Prepares only what is told of a skill, without its motion.</summary>
    public void DirectionOff_LoadSkill(SkillParam skillParam, SkillMotion? skill_motion, bool is_cs = false, bool is_cs_sub = false)
    {
        LoadSkillSequence(skillParam, skill_motion, false, false, is_cs, is_cs_sub);
        if (skill_motion is { EffectId.Length: > 0 }) LoadSkillEffect(skill_motion.EffectId);
    }

    public void DirectionOff_StartSkill(Vector3 targetPosition, Camera? activeCamera, TacticsUnitController[] targets, Vector3[] hitGrids, SkillParam skill)
    {
        if (mSkillVars is not null) mSkillVars.HitGrids = hitGrids;
        // The two flags mean that no state is entered and that the targets' buff effects are kept.
        InternalStartSkill(targets, targetPosition, activeCamera, false, true);
    }

    public void DirectionOff_EndSkill()
    {
        // Has to come before FinishSkill, after which there is no mSkillVars left.
        SkillEffectSelf();
        FinishSkill();
    }

    /// <summary>Moves the aim of a beam to where it looks best; whether it did.</summary>
    public bool ReflectTargetTypeToPos(ref Vector3 pos)
    {
        // Anything but a beam with a loaded effect leaves pos as it was and gives false.
        if (mSkillVars?.mSkillEffect.OrNull() is not { } effect || mUnit is null || !SkillParam.IsTypeLaser(mSkillVars.Skill.select_scope)) return false;
        if (effect.TargetTypeForLaser == SkillEffect.eTargetTypeForLaser.Default || SceneBattle.Instance.OrNull() is not { } scene) return false;
        int to = (int)scene.UnitDirectionFromPosition(Transform.Position, pos, mSkillVars.Skill) % Unit.DIRECTION_MAX;
        float steps = effect.StepFrontTypeForLaser;
        if (effect.TargetTypeForLaser == SkillEffect.eTargetTypeForLaser.FrontCenter)
        {
            var skill = mUnit.GetSkillData(mSkillVars.Skill.iname);
            int range = skill is null ? 0 : mUnit.GetAttackRangeMax(skill);
            // With no range to halve, pos stays as it came, yet the caller gets true.
            if (range < 1) return true;
            range -= mUnit.GetAttackRangeMin(skill!);
            // Wide beams get a longer reach before it is halved. With a range of 1 to 4 and
            // LaserWide, 4 - 1 + 2 = 5, and (5 + 1) * 0.5 puts the aim 3 cells ahead.
            range += mSkillVars.Skill.select_scope switch
            {
                ESelectType.LaserSpread => 1,
                ESelectType.LaserWide or ESelectType.LaserTriple => 2,
                _ => 0,
            };
            steps = (range + 1) * 0.5f;
        }
        // The added 0.5 moves from the cell's corner to its centre. A unit at 3, 2 facing along an
        // offset of 1, 0 with 3 steps aims at 6.5, 2.5, which is then laid on the ground.
        pos = GameUtility.RaycastGround(new Vector3(mUnit.x + 0.5f + Unit.DIRECTION_OFFSETS[to, 0] * steps, 0, mUnit.y + 0.5f + Unit.DIRECTION_OFFSETS[to, 1] * steps));
        return true;
    }

    /// <summary>
    /// Does the common setup even when doStateChange is false; then it stops after the start sound
    /// and leaves the state machine alone.
    /// </summary>
    private void InternalStartSkill(TacticsUnitController[] targets, Vector3 targetPosition, Camera? activeCamera, bool doStateChange, bool is_direction_off)
    {
        if (!TakeAim(targets, targetPosition, activeCamera, is_direction_off)) return;
        var vars = mSkillVars!;
        vars.mProjectileDataLists.Clear();
        vars.mNumShotCount = 0;
        // Also true without a scene. The models and equipment are left as they are only when a
        // battle says that skills are shown without direction.
        if (SceneBattle.Instance.OrNull() is not { Battle: { IsSkillDirection: false } })
        {
            foreach (var model in GoRidingModelList ?? []) model.SetActive(IsSkillRidingUnitCHM);
            if (mIsReqVisibleEquipmentsPlaySkill) ShowSkillEquipments();
        }
        // Cleared even when the equipment wasn't shown, so the wish doesn't linger until a later
        // start.
        mIsReqVisibleEquipmentsPlaySkill = false;
        // A jump was begun in an earlier cast, so it goes straight to its completion, with neither
        // start sound nor chant from here.
        if (doStateChange && vars.Skill.cast_type == ECastTypes.Jump)
        {
            mStateMachine.GotoState<State_JumpCastComplete>();
            return;
        }
        vars.mSkillEffect.OrNull()?.StartSound.Play();
        if (!doStateChange) return;
        if (vars.mSkillChantAnimation) mStateMachine.GotoState<State_SkillChant>();
        else Perform();
    }

    private void InternalStartSkillWithoutAnimation(TacticsUnitController[] targets, Vector3 targetPosition, Camera? activeCamera)
    {
        if (!TakeAim(targets, targetPosition, activeCamera, keepsBuffEffects: true)) return;
        mStateMachine.GotoState<State_Skill_Without_Animation>();
    }

    /// <summary>
    /// Fills in all that the performing states read. It gives false and changes nothing if the
    /// sequence isn't there yet, so callers must stop then.
    /// </summary>
    private bool TakeAim(TacticsUnitController[] targets, Vector3 targetPosition, Camera? activeCamera, bool keepsBuffEffects)
    {
        if (mSkillVars?.mSkillSequence is null)
        {
            DebugUtility.LogError("SkillSequence not loaded yet");
            return false;
        }
        var vars = mSkillVars;
        // In a battle scene the figure isn't held to the ground. A single target follows suit
        // below, and ResetSkill turns it back on for both.
        mCollideGround = !vars.UseBattleScene;
        vars.mActiveCamera = activeCamera;
        vars.Targets = [.. targets];
        if (vars.UseBattleScene) RootMotionMode = RootMotionModes.Velocity;
        if (vars.Skill.IsBattleSkill() && !keepsBuffEffects) ForgetTargetBuffEffects();
        vars.HitTimerThread = StartTask(AsyncHitTimer());
        vars.mStartPosition = Transform.Position;
        // Only a lone target becomes the target controller; with none or several, the controller
        // and its position keep their values.
        if (targets is [var only])
        {
            (vars.mTargetController, vars.mTargetControllerPosition) = (only, only.Transform.Position);
            only.mCollideGround = mCollideGround;
        }
        // Must follow the block above, since in a battle scene the aim is the position just taken
        // from the lone target.
        vars.mTargetPosition = vars.UseBattleScene ? vars.mTargetControllerPosition : targetPosition;
        if (vars.UseBattleScene && targets is [{ mUnit.IsNormalSize: false } large, ..]) large.PlayBigUnitBsIdle();
        vars.MaxPlayVoice = vars.NumPlayVoice = CountSkillUnitVoice(vars);
        vars.TotalHits = vars.NumHitsLeft = CountSkillHits(vars);
        vars.mAuraEnable = vars.mSkillEffect.OrNull()?.AuraEffect.Exists() ?? false;
        vars.mCameraID = vars.mChantCameraID = vars.mSkillCameraID = 0;
        mDamageDispCounter = mHealDispCounter = 0;
        return true;
    }

    private static int CountSkillUnitVoice(SkillVars vars) => vars.mSkillAnimation.OrNull()?.GetAnimationEvents<UnitVoiceEvent>().Length ?? 0;

    /// <summary>
    /// A ray counts its projectile events instead of its hit events. A ranged skill counts at least
    /// one hit, so 0 hit frames give 1 there but 0 for a close one.
    /// </summary>
    private static int CountSkillHits(SkillVars vars)
    {
        var clip = vars.mSkillAnimation;
        if (vars.IsRay) return clip?.GetAnimationEvents<ProjectileFrame>().Length ?? 0;
        int hits = clip?.GetAnimationEvents<HitFrame>().Length ?? 0;
        return vars.mSkillSequence is { IsRanged: true } ? Math.Max(hits, 1) : hits;
    }

    /// <summary>Begins what the skill does after its chant.</summary>
    private void Perform()
    {
        var (skill, effect) = (mSkillVars!.Skill, mSkillVars.mSkillEffect.OrNull());
        // A skill without any effect also passes the IsChangingMode test. With a common clip, a
        // changing skill is performed by State_Skill instead.
        if (skill.effect_type == SkillEffectTypes.Changing && effect is not { IsChangingMode: true } && !IsUseCommonAnim(skill))
        {
            mStateMachine.GotoState<State_ChangeGrid>();
        }
        else if (skill.effect_type == SkillEffectTypes.Throw)
        {
            mStateMachine.GotoState<State_Throw>();
        }
        else
        {
            mStateMachine.GotoState<State_Skill>();
            // Only after this figure has entered its state does the first target go on with what
            // follows the transformation.
            if (skill.IsTransformSkill() && mSkillVars.Targets is [var first, ..]) first.PlayAfterTransform();
        }
    }

    private void ShowSkillEquipments()
    {
        SetVisibleSubEquipments(false);
        SetVisibleEquipments(true);
    }

    internal void FinishSkill()
    {
        // ResetSkill empties mSkillVars, so a second call ends here.
        if (mSkillVars is null) return;
        foreach (var target in mSkillVars.Targets)
        {
            // Skips targets that are destroyed, weren't hit, have no unit or are dead, as their
            // status needs no refresh.
            if (!target || target.mHitInfo is not { } hit || target.mUnit is not { IsDead: false }) continue;
            if (hit.IsFailCondition() || hit.IsCureCondition() || hit.IsBuffEffect()) target.UpdateBadStatus();
        }
        // A battle scene just returns to idle, while on the map the figure steps back to
        // mStartPosition, which a skill that displaces its user has to keep up to date.
        if (mSkillVars.UseBattleScene) PlayIdle();
        else StepTo(mSkillVars.mStartPosition);
        ActivateRidingModelByJob();
        // Comes last, because the steps above still read the targets and the start position.
        ResetSkill(mSkillVars);
    }

    private void ResetSkill(SkillVars vars)
    {
        mCollideGround = true;
        if (vars.mTargetController) vars.mTargetController!.mCollideGround = true;
        StopAura();
        GameUtility.EndEffect(ref vars.mChantEffect);
        mLastHitEffect = null;
        vars.HitTimerThread?.Stop();
        // Shots still in flight are destroyed with the skill, since the list that knows them goes
        // away with the vars.
        foreach (var shot in vars.mProjectileDataLists) Objects.Destroy(shot.mProjectile);
        UnloadBattleAnimations();
        if (UseSubEquipment) ResetSubEquipments();
        mSkillVars = null;
        mHitInfoSelf = null;
    }
}

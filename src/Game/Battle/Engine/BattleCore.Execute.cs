/*
 * Takes one skill, with its targets already in the log, from the first buffs to the closing steps.
 * ExecuteSkill gathers the facts of the run in an Execution, applies early buffs and chooses one
 * route: weather, transformation, trap, breakable object, move to an empty cell, or
 * ResolveTargets. ResolveTargets places the user, hits the targets, works out knock back and gems,
 * and then puts buffs, conditions and charge time changes on those still alive. The weather route
 * returns early; the others end in FinishSkill.
 */
namespace VIDA;

/// <summary>
/// Carries out a skill whose targets are known. Every skill of the game passes here: commands, follow-ups, answers, forecasts.
/// The order of the steps is fixed: later ones read what earlier ones did. Under a forecast all numbers come out and nothing
/// changes.
/// </summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Holds what the steps of one run share. The flags and WasDying are read when it is built,
    /// before a buff or blow can change them, so later steps can compare with the state at the
    /// start.
    /// </summary>
    private sealed class Execution(LogSkill log, SkillData skill, bool predict, bool thinking)
    {
        public readonly LogSkill Log = log;
        public readonly SkillData Skill = skill;
        public readonly Unit User = log.self;
        public readonly bool Predict = predict;

        /// <summary>The AI only weighs: statuses are not worked out around early buffs.</summary>
        public readonly bool Thinking = thinking;
        public readonly bool WasDying = log.self.IsDying();
        /// <summary>
        /// A ComboNum of 0 still gives one hit.
        /// </summary>
        public readonly int Hits = Math.Max(skill.SkillParam.ComboNum, 1);
        public bool[] Jumping = [];

        /// <summary>Units that come to a cell and meet what lies there.</summary>
        public readonly List<Unit> Landed = [];

        public void Land(Unit unit)
        {
            if (!Landed.Contains(unit)) Landed.Add(unit);
        }
    }

    public void ExecuteSkill(ESkillTiming timing, LogSkill log, SkillData skill)
    {
        // A skill of another timing, or one whose condition fails, is passed over without touching
        // the log.
        if (skill.Timing != timing || !CheckSkillCondition(log.self, skill)) return;
        var run = new Execution(log, skill, IsBattleFlag(EBattleFlag.PredictResult), IsBattleFlag(EBattleFlag.ComputeAI));
        // Noted before buffs and damage, which may bring a target into the dying state or out of
        // it.
        foreach (var entry in log.targets) entry.IsOldDying = entry.target.IsDying();
        AbsorbAndGiveClear();
        if (!run.Thinking) ApplyEarlyBuffs(run);
        if (WeatherData.CurrentWeatherData is { } weather && weather.AttachBuffBySkill(run.User, skill)) run.User.CalcCurrentStatus(false, run.Predict);
        // Taken before the targets are hit and kept in the order of log.targets, because
        // ApplySideEffects later needs to know how each one stood when the skill arrived.
        run.Jumping = [.. log.targets.Select(static entry => entry.target.IsJump)];

        if (skill.IsChangeWeatherSkill())
        {
            ChangeWeatherOnly(run);
            return;
        }
        // A forecast does not transform anyone, so such a skill goes on to the tests below instead
        // of stopping here.
        if (skill.IsTransformSkill() && !run.Predict && log.targets.Count > 0) Transform(run);
        else if (skill.IsTrickSkill())
        {
            if (!run.Predict) TrickCreateForSkill(run.User, log.pos.x, log.pos.y, skill);
        }
        else if (skill.IsSetBreakObjSkill())
        {
            if (!run.Predict) BreakObjCreate(skill.SkillParam.BreakObjId, log.pos.x, log.pos.y, run.User, log, run.User.OwnerPlayerIndex);
        }
        else if (skill is { IsTargetGridNoUnit: true, TeleportType: eTeleportType.None or eTeleportType.Only })
        {
            if (!run.Predict) MoveToEmptyCell(run);
        }
        else ResolveTargets(run);
        FinishSkill(run);
    }

    /// <summary>
    /// Targets are gathered and recalculated at the end, so one that both lost boosts and gained
    /// buffs is worked out once, with both changes in place.
    /// </summary>
    private void ApplyEarlyBuffs(Execution run)
    {
        var changed = new List<Unit>();
        if (run.Skill.SkillParam.IsPreemptBuffRemoveSkill())
        {
            foreach (var entry in run.Log.targets)
            {
                entry.LosesBoosts = entry.target.PreemptBuffRemove(run.Predict);
                AddNew(changed, [entry.target]);
            }
        }
        if (run.Skill.IsPrevApply())
        {
            foreach (var entry in run.Log.targets)
            {
                BuffSkill(run.Skill.Timing, run.User, entry.target, run.Skill, false, run.Log, SkillEffectTargets.Target);
                AddNew(changed, [entry.target]);
            }
            // Stands outside the loop so that the user's own buff is applied once; inside it,
            // three targets would mean three applications.
            BuffSkill(run.Skill.Timing, run.User, run.User, run.Skill, false, run.Log, SkillEffectTargets.Self);
            run.User.CalcCurrentStatus(false, run.Predict);
            AbsorbAndGiveApply(run.User, run.Skill, run.Log);
        }
        foreach (var unit in changed) unit.CalcCurrentStatus(false, run.Predict);
    }

    // A skill that only changes the weather leaves no record of its own.
    private void ChangeWeatherOnly(Execution run)
    {
        if (run.Predict || run.Skill.WeatherRate < 1 || string.IsNullOrEmpty(run.Skill.WeatherId)) return;
        // Takes records off the end up to and including the latest LogSkill, along with anything
        // logged after it. Older records stay.
        while (Logs.Last is { } last)
        {
            Logs.RemoveLogLast();
            if (last is LogSkill) break;
        }
        ChangeWeatherForSkill(run.User, run.Skill);
    }

    private void Transform(Execution run)
    {
        // Two kinds of change meet here. A dynamic transformation makes a new form of the user and
        // puts it into the log entry; the other kind brings in the waiting unit that is already
        // the target.
        var entry = run.Log.targets[0];
        if (run.Skill.IsDynamicTransformSkill())
        {
            if (DtuTransformForSkill(run.User, run.Skill) is not { } form) return;
            entry.target = form;
            // The new form is in place by now, but automatic hp judging leaves out the trap and
            // the grid event under it.
            if (IsBattleFlag(EBattleFlag.IsAutoHpJudge)) return;
            TrickActionEndEffect(form, true, false);
            ExecuteEventTriggerOnGrid(form, EEventTrigger.Stop);
            return;
        }
        var (user, next) = (run.User, entry.target);
        (next.x, next.y, next.Direction) = (user.x, user.y, user.Direction);
        // Has to come before ForceDead. A user already at 0 hp keeps the earlier KeepHp, so one
        // that stored 120 before still hands 120 to the next unit.
        if (user.CurrentStatus.param.hp != 0) user.KeepHp = user.CurrentStatus.param.hp;
        if (run.Skill.EffectType == SkillEffectTypes.TransformUnitTakeOverHP && user.KeepHp != 0) next.CurrentStatus.param.hp = user.KeepHp;
        user.ForceDead();
        next.SetUnitFlag(EUnitFlag.Entried | EUnitFlag.Reinforcement, true);
    }

    private void MoveToEmptyCell(Execution run)
    {
        // Throw moves the first target and lists it as landed, while Teleport moves the user. The
        // rest is done for TeleportType Only.
        var (log, user) = (run.Log, run.User);
        if (run.Skill.EffectType == SkillEffectTypes.Throw && log.targets.FirstOrDefault()?.target is { } thrown)
        {
            (thrown.x, thrown.y) = (log.pos.x, log.pos.y);
            run.Land(thrown);
        }
        else if (run.Skill.EffectType == SkillEffectTypes.Teleport) (user.x, user.y) = (log.pos.x, log.pos.y);
        if (run.Skill.TeleportType != eTeleportType.Only) return;
        PutNear(user, log.pos.x, log.pos.y);
        (user.startX, user.startY) = (user.x, user.y);
        // The start cell and this grid are read back from the user and not from log.pos, so they
        // follow wherever PutNear left the unit.
        log.TeleportGrid = GetUnitGridPosition(user);
    }

    /// <summary>
    /// Goes over the targets in passes instead of finishing them one by one. Buffs and conditions
    /// from ApplySideEffects therefore cannot alter the damage another target takes from the same
    /// skill.
    /// </summary>
    private void ResolveTargets(Execution run)
    {
        var (log, skill, user) = (run.Log, run.Skill, run.User);
        if (skill.TeleportType is eTeleportType.BeforeSkill or eTeleportType.AfterSkill) TeleportUser(run);
        // Walks a copy, because a foreach over the list itself would throw if a hit added or
        // removed an entry.
        foreach (var entry in log.targets.ToArray())
        {
            HitTarget(run, entry);
            if (!entry.IsAvoid() && entry.target.CheckDamageActionStart()) NotifyDamagedActionStart(user, entry.target);
            if (skill.IsProtectReactionSkill()) entry.target.ProtectDamageCount = 0;
        }
        CriticalHeal(user, skill, run.Hits, log);
        if (skill.IsProtectReactionSkill() && run.Hits > 0)
            for (int i = 0; i < run.Hits; i++) CalcProtectDamage(skill, log);
        ExecuteManipulateBreak(skill, log);
        ExecuteSkillManipulate(log);
        SetForceBombTarget(log, skill);
        if (isKnockBack(skill) && skill.IsDamagedSkill())
        {
            // A target that lost neither hp nor mp is not pushed, unless it is being manipulated.
            // The cheap tests come first, so checkKnockBack is asked just for those left.
            var pushed = log.targets.FindAll(entry =>
                (entry.GetTotalHpDamage() >= 1 || entry.GetTotalMpDamage() >= 1 || IsManipulateTarget(entry.target)) &&
                checkKnockBack(user, entry.target, skill));
            procKnockBack(user, skill, log.pos.x, log.pos.y, pushed, log.targets);
            if (!run.Predict)
                foreach (var entry in pushed)
                    if (entry.KnockBackGrid is not null) run.Land(entry.target);
        }
        int gems = log.GetGainJewel();
        if (gems >= 1) AddGems(user, gems);
        // Runs by index to match Jumping. An entry added since that array was filled has no
        // counterpart and counts as not jumping.
        for (int i = 0; i < log.targets.Count; i++)
            if (!log.targets[i].target.IsDead) ApplySideEffects(run, log.targets[i], run.Jumping.ElementAtOrDefault(i));
        AddProtect(log, skill);
    }

    private void TeleportUser(Execution run)
    {
        var (log, skill, user) = (run.Log, run.Skill, run.User);
        if (!skill.IsTargetTeleport)
        {
            (user.x, user.y) = (log.pos.x, log.pos.y);
            if (skill.TeleportType == eTeleportType.AfterSkill) PutNear(user, user.x, user.y);
        }
        else
        {
            // The first target alone decides the cell. With no targets, or no cell on the map, the
            // user stays where it is.
            if (log.targets.Count == 0 || GetTeleportGrid(user, user.x, user.y, log.targets[0].target, skill, out bool allowed) is not { } cell) return;
            if (allowed) PutNear(user, cell.x, cell.y);
            else
            {
                // A cell was found but may not be entered: a forecast still places the user there
                // for its reckoning, a real run leaves it standing, and neither records a
                // TeleportGrid.
                if (run.Predict) (user.x, user.y) = (cell.x, cell.y);
                return;
            }
        }
        if (!run.Predict) (user.startX, user.startY) = (user.x, user.y);
        log.TeleportGrid = GetUnitGridPosition(user);
    }

    /// <summary>
    /// Applies the main effect to one target. Effect types without a case do nothing here, and
    /// their buffs and conditions still follow in ApplySideEffects.
    /// </summary>
    private void HitTarget(Execution run, LogSkill.Target entry)
    {
        var (log, skill, user, target) = (run.Log, run.Skill, run.User, entry.target);
        switch (skill.EffectType)
        {
            case SkillEffectTypes.Attack or SkillEffectTypes.ReflectReactionDamage or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent:
                // Cleared before the combo and read after it, so a target struck five times adds
                // at most one to mTotalDamagesTakenCount.
                mIsDamageTakenCurrentSkill = false;
                for (int i = 0; i < run.Hits; i++)
                {
                    // Works the status out afresh for each hit, so that values written straight
                    // into CurrentStatus, as DefendSkill does, do not pile up over a combo.
                    if (!run.Thinking) target.CalcCurrentStatus(false, run.Predict);
                    DamageSkill(user, target, skill, log);
                }
                if (!run.Predict) CountDamage(user, target, entry.GetTotalHpDamage());
                if (mIsDamageTakenCurrentSkill) mTotalDamagesTakenCount++;
                break;
            case SkillEffectTypes.Heal or SkillEffectTypes.RateHeal:
                HealSkill(user, target, skill, log);
                break;
            case SkillEffectTypes.GemsGift:
                int gift = SkillParam.CalcSkillEffectValue(skill.EffectCalcType, GetSkillEffectValue(user, target, skill, log), user.Gems) + skill.Cost;
                // The user cannot give more than it holds: a reckoned 30 plus a cost of 10 makes
                // 40, but with 25 gems the gift is 25.
                gift = Math.Min(gift, user.Gems);
                log.Hit(user, target, mp_heal: gift);
                log.ToSelfSkillEffect(mp_damage: gift);
                SubGems(user, gift);
                AddGems(target, gift);
                break;
            case SkillEffectTypes.GemsIncDec:
                int change = GetSkillEffectValue(user, target, skill, log);
                // A scaled change is a percentage of the target's maximum mp: -20 with a maximum
                // of 150 becomes -30, logged as mp_damage 30 and mp_heal 0.
                if (skill.EffectCalcType == SkillParamCalcTypes.Scale) change = change * target.MaximumStatus.param.mp / 100;
                log.Hit(user, target, mp_damage: Math.Max(-change, 0), mp_heal: Math.Max(change, 0));
                if (change < 0) SubGems(target, -change);
                else AddGems(target, change);
                break;
            case SkillEffectTypes.Changing when !run.Predict:
                (user.x, user.y, target.x, target.y) = (target.x, target.y, user.x, user.y);
                // Runs after both units have swapped, so each large one is fitted in with the
                // other already gone from its old cell. The start cells are copied afterwards to
                // take in any shift.
                foreach (var big in (Unit[])[user, target])
                    if (!big.IsNormalSize) PutNear(big, big.x, big.y);
                user.startX = user.x;
                user.startY = user.y;
                target.startX = target.x;
                target.startY = target.y;
                if (!target.IsJump) run.Land(target);
                break;
        }
    }

    private void CountDamage(Unit user, Unit target, int damage)
    {
        if (damage < 1) return;
        // Damage to an enemy counts even when another enemy dealt it. The caller passes the sum of
        // the combo, so mMaxDamage holds the best whole skill and not the best single hit.
        if ((user.IsPartyMember || user.Side == EUnitSide.Enemy) && target.Side == EUnitSide.Enemy)
        {
            mTotalDamages += damage;
            mMaxDamage = Math.Max(mMaxDamage, damage);
        }
        if (target.IsPartyMember) mTotalDamagesTaken += damage;
        AddDamageList(user, target, damage);
    }

    private void ApplySideEffects(Execution run, LogSkill.Target entry, bool jumping)
    {
        var (log, skill, user, target) = (run.Log, run.Skill, run.User, entry.target);
        // Stands before the return for avoided blows, so the condition rate is logged for a miss
        // as well.
        CondSkillSetRateLog(skill.Timing, user, target, skill, log);
        if (skill.IsDamagedSkill() && entry.IsAvoid()) return;
        // Damage soaked up by a shield is enough here, even if no hp was lost.
        if (skill.EffectType is SkillEffectTypes.Attack or SkillEffectTypes.RateDamage or SkillEffectTypes.RateDamageCurrent &&
            (entry.GetTotalHpDamage() >= 1 || entry.shieldDamage >= 1))
            DamageCureCondition(target, log);
        bool aside = IsManipulateTarget(target);
        // Skills with IsPrevApply are left out because their buffs belong to ApplyEarlyBuffs; a
        // second application here would double them.
        if (!skill.IsPrevApply() && !aside) BuffSkill(skill.Timing, user, target, skill, false, log, SkillEffectTargets.Target);
        // Read before CondSkill, so a freeze laid on by this very skill is not released by its own
        // damage.
        bool frozen = target.IsUnitCondition(EUnitCondition.Freeze);
        if (!aside) CondSkill(skill.Timing, user, target, skill, false, log, SkillEffectTargets.Target, false);
        if (frozen && !run.Predict) target.ReleaseCondFreeze(entry.GetTotalHpDamage());
        ApplyWeaponEffects(run, target, SkillEffectTargets.Target);
        ShieldSkill(target, skill);
        AntiShieldSkill(user, target, skill, log);
        SkillManipulate(target, skill);
        // A target that was in the air when the skill came is judged by the jump rules alone;
        // others lose a cast if the skill breaks casts and one is under way.
        bool broken = jumping ? skill.SkillParam.IsJumpBreak() || target.IsJumpBreakCondition() : skill.IsCastBreak() && target.CastSkill is not null;
        if (broken && !run.Predict)
        {
            target.CancelCastSkill();
            entry.hitType |= EHitTypes.CastBreak;
        }
        ControlChargeTime(run, entry);
    }

    // Weapons strike along with normal attacks.
    private void ApplyWeaponEffects(Execution run, Unit target, SkillEffectTargets side)
    {
        if (!run.Skill.IsNormalAttack() || run.User.Job is not { } job) return;
        // The selected skin is looked at like the worn artifacts, and passes if it too is of type
        // Arms. The effects run under the attack's timing, not their own.
        foreach (var artifact in (job.ArtifactDatas ?? []).Append(job.GetSelectedSkinData()))
        {
            if (artifact?.ArtifactParam is not { type: ArtifactTypes.Arms } || artifact.BattleEffectSkill is not { SkillParam: not null } skill) continue;
            BuffSkill(run.Skill.Timing, run.User, target, skill, false, run.Log, side);
            CondSkill(run.Skill.Timing, run.User, target, skill, false, run.Log, side, false);
        }
    }

    private void ControlChargeTime(Execution run, LogSkill.Target entry)
    {
        var (skill, target) = (run.Skill, entry.target);
        if (skill.ControlChargeTimeRate == 0) return;
        // With a value of 0 there is nothing to resist, so the factor stays at 100 and no immunity
        // is asked about.
        int value = skill.ControlChargeTimeValue, factor = 100;
        if (value != 0)
        {
            var (immune, type) = value < 0 ? (EUnitCondition.DisableDecCT, EnchantTypes.DecCT) : (EUnitCondition.DisableIncCT, EnchantTypes.IncCT);
            factor = target.IsDisableUnitCondition(immune)
                ? 0
                : run.User.CurrentStatus.enchant_assist[type] - target.CurrentStatus.enchant_resist[type] + 100;
        }
        // Counts in hundredths of a percent. An assist of 20 against a resist of 50 gives a factor
        // of 70, and with a rate of 50 the chance is 3500, or 35 percent.
        int chance = factor * skill.ControlChargeTimeRate;
        // Less than one percent counts as no chance, in a forecast too. From 10000 up nothing is
        // drawn, and a forecast records the change with its chance instead of drawing.
        if (chance < 100 || !run.Predict && chance <= 9999 && DrawPercent() > chance / 100) return;
        int then = SkillParam.CalcSkillEffectValue(skill.ControlChargeTimeCalcType, value, target.ChargeTime);
        (entry.ChangeValueCT, entry.ChangeChanceCT) = (then - target.ChargeTime, Math.Min(chance / 100, 100));
        if (!run.Predict) target.ChargeTime = then;
    }
}

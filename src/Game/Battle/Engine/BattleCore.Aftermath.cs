namespace VIDA;

/// <summary>What follows every skill: its price, deaths, ends of turns of buffs, landings and weather.</summary>
public sealed partial class BattleCore
{
    private void FinishSkill(Execution run)
    {
        var (log, skill, user) = (run.Log, run.Skill, run.User);
        PayHp(run);
        if (!user.IsDead)
        {
            var all = log.targets.ConvertAll(static entry => entry.target);
            if (!skill.IsPrevApply()) BuffSkill(skill.Timing, user, user, skill, false, log, SkillEffectTargets.Self, false, null, all);
            CondSkill(skill.Timing, user, user, skill, false, log, SkillEffectTargets.Self, false, all);
            ApplyWeaponEffects(run, user, SkillEffectTargets.Self);
            ForcedTargetingForSkill(user, skill, log);
        }
        if (!run.Thinking)
        {
            if (!IsBattleFlag(EBattleFlag.IsNotClearPrevBuff))
                foreach (var unit in log.targets.Select(static entry => entry.target).Append(user).ToArray())
                    if (unit.RemoveBuffPrevApply()) unit.CalcCurrentStatus(false, run.Predict);
            if (!skill.IsPrevApply()) AbsorbAndGiveApply(user, skill, log);
        }
        if (!run.Predict) Settle(run);
        Land(run);
        EndWeather(run);
    }

    private void PayHp(Execution run)
    {
        int cost = GetHpCost(run.User, run.Skill);
        if (cost < 1) return;
        if (!run.Predict)
        {
            run.User.Damage(cost);
            if (!run.Skill.IsSuicide() && cost < run.User.MaximumStatus.param.hp && CheckGuts(run.User))
            {
                run.User.Heal(1);
                CountTurns(run.User, EffectCheckTimings.GutsEnd, run.User);
            }
            GimmickEventHpLower(run.User);
        }
        run.Log.hp_cost = cost;
    }

    private void Settle(Execution run)
    {
        var (log, skill, user) = (run.Log, run.Skill, run.User);
        var entries = log.targets.ToArray();
        foreach (var entry in entries) AbilityChange(user, entry.target, skill);
        foreach (var entry in entries) GridEventStart(user, entry.target, EEventTrigger.HpDownBorder);
        for (int i = 0; i < entries.Length; i++) BuryOrDrop(run, entries[i], run.Jumping.ElementAtOrDefault(i));
        if (user.IsDead) Dead(user, user, DeadTypes.Damage, log);
        if (!user.IsDead) JudgeInspSkill(user, [.. entries.Select(static entry => entry.target.UnitData)], skill);

        if (user.CastSkill == skill && skill.CastType == ECastTypes.Jump)
        {
            log.landing = GetCorrectDuplicatePosition(user);
            if (log.landing is { } cell)
            {
                (user.x, user.y) = (cell.x, cell.y);
                run.Land(user);
            }
        }
        if (skill.IsDamagedSkill())
        {
            CountTurns(user, EffectCheckTimings.AttackEnd, user);
            foreach (var entry in entries) CountHit(entry, user);
        }
        foreach (var entry in entries) CountTurns(entry.target, EffectCheckTimings.SkillEnd, user);
        CountTurns(user, EffectCheckTimings.SkillEnd, user);
        if (skill.IsDuplicateResetSkill)
            UpdateSkillDuplicateReset(skill, skill.IsTransformSkill() ? entries.FirstOrDefault()?.target : user);
        foreach (var entry in entries) Refresh(entry.target, entry.IsOldDying);
        Refresh(user, run.WasDying);
        UpdateEntryTriggers(UnitEntryTypes.UsedSkill, user, skill.SkillParam);
        foreach (var unit in mUnits.ToArray()) GridEventStart(user, unit, EEventTrigger.WdUsedSkill, skill.SkillParam);

        static void Refresh(Unit unit, bool wasDying)
        {
            unit.UpdateBuffEffects();
            unit.UpdateCondEffects();
            unit.CalcCurrentStatus(false, false);
            if (!wasDying && unit.IsDying()) unit.SetUnitFlag(EUnitFlag.ToDying, true);
        }
    }

    private void BuryOrDrop(Execution run, LogSkill.Target entry, bool jumping)
    {
        if (!entry.target.IsDead)
        {
            if (jumping && !entry.target.IsJump) SetJumpCancelLog(entry.target, run.Landed);
            return;
        }
        if (jumping) Log<LogFall>().Add(entry.target, null);
        Dead(run.User, entry.target, DeadTypes.Damage, run.Log);
    }

    private static void CountTurns(Unit unit, EffectCheckTimings timing, Unit by)
    {
        unit.UpdateBuffEffectTurnCount(timing, by);
        unit.UpdateCondEffectTurnCount(timing, by);
    }

    private static void CountHit(LogSkill.Target entry, Unit user)
    {
        var target = entry.target;
        CountTurns(target, EffectCheckTimings.AttackEnd, user);
        if (!entry.IsAvoid())
        {
            CountTurns(target, EffectCheckTimings.DamageEnd, target);
            if ((entry.hitType & EHitTypes.Guts) != 0) CountTurns(target, EffectCheckTimings.GutsEnd, target);
        }
        if (entry.IsPerfectAvoid()) target.UpdateBuffEffectTurnCount(EffectCheckTimings.AvoidEnd, target, AvoidType.PerfectAvoid);
        else if (entry.IsAvoid()) target.UpdateBuffEffectTurnCount(EffectCheckTimings.AvoidEnd, target, AvoidType.Avoid);
    }

    private void Land(Execution run)
    {
        bool met = false;
        foreach (var unit in run.Landed.ToArray())
        {
            if (unit.IsDead) continue;
            if (unit.IsJump)
            {
                if (unit != run.User) continue;
                unit.PushCastSkill(); // it has come down, though its cast is not yet over
                TrickActionEndEffect(unit, true, false);
                unit.PopCastSkill();
                continue;
            }
            TrickActionEndEffect(unit, false, false);
            ExecuteEventTriggerOnGrid(unit, EEventTrigger.Stop);
            met = true;
        }
        if (met) run.User.RefreshMomentBuff(mUnits);
    }

    private void EndWeather(Execution run)
    {
        var (log, skill, user) = (run.Log, run.Skill, run.User);
        if (WeatherData.DetachOneTimeBuff(user)) user.CalcCurrentStatus(false, run.Predict); // also when the weather has just ended with who called it
        if (WeatherData.CurrentWeatherData is { } weather && !run.Predict)
        {
            foreach (var entry in log.targets)
                if (!entry.target.IsDead && !IsManipulateTarget(entry.target)) weather.AttachCondBySkill(user, entry.target, skill, CurrentRand!);
        }
        if (run.Predict || skill.WeatherRate < 1 || string.IsNullOrEmpty(skill.WeatherId)) return;
        var jumping = mUnits.FindAll(static unit => unit.IsJump);
        if (!ChangeWeatherForSkill(user, skill)) return;
        foreach (var unit in jumping)
        {
            if (!unit.IsJumpBreakCondition()) break;
            var entry = log.SetSkillTarget(user, unit);
            unit.CancelCastSkill();
            entry.hitType |= EHitTypes.CastBreak;
            SetJumpCancelLog(unit, run.Landed);
        }
    }
}

namespace VIDA;

/// <summary>Skills that units fire back, guards that step in, heals and items.</summary>
public sealed partial class BattleCore
{
    public void InternalReactionSkill(ESkillTiming timing, Unit attacker, Unit defender, Unit? main_target, SkillData received_skill, int damage,
        bool is_forced, List<LogSkill>? results, bool is_main)
    {
        if (!is_forced && IsObstReaction(attacker, defender, received_skill)) return;
        for (int i = 0; i < defender.BattleSkills.Count; i++)
        {
            var skill = defender.BattleSkills[i];
            if (skill.Timing != timing || !defender.IsEnableReactionSkill(skill) || !CanCounter(skill)) continue;
            if (!skill.IsAllDamageReaction() && !(received_skill.IsNormalAttack() && (is_main || defender == main_target))) continue;
            if (!AnswersTo(skill, received_skill) || skill.UseCondition is { type: not 0, unlock: false }) continue;
            Unit aim;
            switch (skill.Target)
            {
                case ESkillTarget.Self or ESkillTarget.SelfSide or ESkillTarget.SelfSideNotSelf: aim = defender; break;
                case ESkillTarget.EnemySide or ESkillTarget.UnitAll or ESkillTarget.NotSelf: aim = attacker; break;
                case ESkillTarget.GridNoUnit: return;
                default:
                    DebugUtility.LogError($"リアクションスキル\"{skill.Name}\"に不相応なスキル効果対象が設定されている");
                    return;
            }
            if (!CheckSkillCondition(defender, skill)) continue;
            if (!RollRate(skill.EffectRate) && !is_forced) continue;
            Counter(timing, attacker, defender, aim, skill, damage, results);
        }
    }

    /// <summary>Lets those cover the unit who always guard the ones around them.</summary>
    public void SetProtectPassiveSkill(Unit? target)
    {
        if (target is null || target.IsDead) return;
        foreach (var unit in mUnits)
        {
            if (unit.IsDead || unit == target || unit.Side != target.Side) continue;
            foreach (var skill in unit.BattleSkills)
                if (skill.IsPassiveSkill() && skill.IsProtectSkill() && CalcGridDistance(target, unit) <= skill.ProtectRange &&
                    CalcGridHeight(target, unit) <= skill.ProtectHeight) unit.AddProtect(target, skill);
        }
    }

    /// <summary>Who takes a blow in the target's place; of several, the one that came last.</summary>
    public Unit? GetProtectTarget(Unit target, SkillData skill)
    {
        if (!skill.IsProtectReactionSkill()) return null;
        return target.Guards?.AsEnumerable().Reverse().FirstOrDefault(guard =>
            guard.target is { } unit && unit.IsProtectCondition() && target.IsProtectTargetCondition(unit) &&
            !(guard.damageType == DamageTypes.PhyDamage && skill.IsMagicalAttack()) &&
            !(guard.damageType == DamageTypes.MagDamage && skill.IsPhysicalAttack()) &&
            CalcGridDistance(target, unit) <= guard.range && CalcGridHeight(target, unit) <= guard.height)?.target;
    }

    /// <summary>Compares the units themselves: only owned ones have an id of their own.</summary>
    public static bool SameUnitListUniqueName(List<Unit>? a, List<Unit>? b) => a is not null && b is not null && a.SequenceEqual(b);

    public void ExecuteHeal(Unit? healer, Unit target, int heal, int gems, LogSkill? log = null)
    {
        if (target.IsBeyondHealing) heal = 0;
        log?.Hit(healer!, target, hp_heal: heal, mp_heal: gems);
        if (IsBattleFlag(EBattleFlag.PredictResult)) return;
        CountHeal(target, heal);
        Heal(target, heal);
    }

    public void AutoHealSkill(Unit unit)
    {
        if (!unit.IsEnableAutoHealCondition()) return;
        int heal = unit.CalcParamRecover(unit.GetAutoHpHealValue());
        if (heal > 0)
        {
            int before = unit.CurrentStatus.param.hp;
            var log = Log<LogAutoHeal>();
            log.self = unit;
            log.type = LogAutoHeal.HealType.Hp;
            log.value = heal;
            log.beforeHp = before;
            log.causes = unit.HealingConditions;
            unit.Heal(heal);
            unit.CheckReleaseCondSlip(heal);
            if (unit.IsPartyMember) mTotalHeal += Math.Max(unit.CurrentStatus.param.hp - before, 0);
        }
        int gems = unit.GetAutoMpHealValue();
        if (gems <= 0) return;
        var second = Log<LogAutoHeal>();
        second.self = unit;
        second.type = LogAutoHeal.HealType.Jewel;
        second.value = gems;
        second.beforeMp = unit.Gems;
        AddGems(unit, gems);
    }

    public bool UseItem(Unit self, int gx, int gy, ItemData? item)
    {
        using var call = Enter(new(BattleStep.Item, gx, gy, Name: item?.ItemID));
        DebugAssert(item is not null, "item == null");
        if (!UseSkill(self, gx, gy, item!.Skill!)) return false;
        if (IsMultiPlay && self.OwnerPlayerIndex != mMyPlayerIndex) return true; // its owner pays for it
        item.Used(1);
        string id = item.ItemID!;
        mRecord!.used_items[id] = mRecord.used_items.GetValueOrDefault(id) + 1;
        return true;
    }

    private static bool CanCounter(SkillData skill) => skill.TeleportType == eTeleportType.None && skill.EffectType is not (SkillEffectTypes.Equipment
        or SkillEffectTypes.Defend or SkillEffectTypes.Revive or SkillEffectTypes.DamageControl or SkillEffectTypes.Protect or SkillEffectTypes.Teleport
        or SkillEffectTypes.PerfectAvoid or SkillEffectTypes.Throw);

    private void Counter(ESkillTiming timing, Unit attacker, Unit defender, Unit aim, SkillData skill, int damage, List<LogSkill>? results)
    {
        List<Unit>? targets;
        ShotTarget? shot = null;
        var at = (aim.x, aim.y);
        if (defender.GetAttackRangeMax(skill) >= 1)
        {
            CreateSelectGridMap(defender, defender.x, defender.y, skill, ref mRangeMap!);
            targets = SearchTargetsInGridMap(defender, skill, mRangeMap);
            if (!targets.Contains(aim)) return;
            targets.Clear();
            var (x, y) = GetValidGridForSkillRange(defender, defender.x, defender.y, skill, aim.x, aim.y);
            GetExecuteSkillLineTarget(defender, x, y, skill, ref targets, out shot);
        }
        else
        {
            at = (defender.x, defender.y);
            CreateScopeGridMap(defender, defender.x, defender.y, defender.x, defender.y, skill, ref mScopeMap!);
            targets = SearchTargetsInGridMap(defender, skill, mScopeMap);
            if (!targets.Contains(aim)) return;
        }
        if (targets is not { Count: > 0 }) return;

        var log = IsBattleFlag(EBattleFlag.PredictResult) ? new LogSkill() : Log<LogSkill>();
        (log.self, log.skill, log.pos) = (defender, skill, new IntVector2(at.x, at.y));
        log.SetCamera(defender.x, defender.y);
        if (skill.EffectType == SkillEffectTypes.ReflectReactionDamage) log.reflect = new LogSkill.Reflection { damage = damage };
        (log.CauseOfReaction, log.CauseOfReactionPos) = (attacker, new IntVector2(attacker.x, attacker.y));
        log.is_append = !skill.IsCutin();
        log.SetShot(shot);
        foreach (var target in targets) log.SetSkillTarget(defender, target);
        ExecuteSkill(timing, log, skill);
        results?.Add(log);
        if (IsBattleFlag(EBattleFlag.PredictResult)) return;
        if (skill.SkillParam.count > 0) defender.UpdateSkillUseCount(skill, -1);
        UpdateSkillDuplicateReset(skill, defender);
    }
}

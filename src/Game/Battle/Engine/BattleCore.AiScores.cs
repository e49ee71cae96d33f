/*
 * Turns one tried use of a skill into the numbers of a SkillResult, which the comparison of
 * results then ranks. GetSkillResult takes the trial's log, lets MeasureLog add up what happens to
 * the targets, and then judges the cell where the user stands, the charge time spent and any
 * teleport. The user must stand on the tried cell during the call, while the cache keeps the cell
 * it is compared with. mEnemyPriorities has to be filled and sorted beforehand, because places in
 * that list serve as target priorities.
 */
namespace VIDA;

/// <summary>How good a tried use of a skill is, measured in everything the machine cares for.</summary>
public sealed partial class BattleCore
{
    /// <summary>What all trials of one skill have in common.</summary>
    public sealed class AiCache
    {
        public BattleMap map;
        public FixParam fixparam;
        /// <summary>
        /// A user standing on any other cell than this is charged for a move.
        /// </summary>
        public IntVector2 pos;
        /// <summary>
        /// Copied unchanged into each result of the skill; the comparison prefers the lower value.
        /// </summary>
        public int cond_prio;
        public int cost_jewel;
        public Grid? goal;
        /// <summary>
        /// When null, a skill that teleports before its use keeps the user's present cell as
        /// movpos.
        /// </summary>
        public GridMap<bool>? baseRangeMap;
    }

    /// <summary>
    /// Gives null when the trial has no log or the skill would have no usable effect, so callers
    /// must expect gaps.
    /// </summary>
    public SkillResult? GetSkillResult(AiCache cache, Unit self, SkillData skill, SkillMap.Score score)
    {
        if (score.log is not { } log || !IsEnableUseSkillEffect(self, skill, log)) return null;
        var (map, fix) = (cache.map, cache.fixparam);
        var result = new SkillResult
        {
            skill = skill, movpos = map[self.x, self.y], usepos = map[score.pos.x, score.pos.y], log = log, score_prio = score.priority,
            cond_prio = cache.cond_prio, cost_jewel = cache.cost_jewel, buff_prio = Unit.NoPriority, buff_dup = Unit.NoPriority,
        };
        if (FindUnitAtGrid(result.usepos) is { } aimed) result.locked = Locks(self, aimed, skill.Target);
        MeasureLog(result, self, skill, log);

        // If the aimed cell is marked in baseRangeMap, the result counts as made from cache.pos.
        // This must come before the distance and trick values, which are all read from movpos.
        if (skill.TeleportType == eTeleportType.BeforeSkill && !skill.IsTargetTeleport &&
            cache.baseRangeMap?.get(result.usepos!.x, result.usepos.y) == true) result.movpos = map[cache.pos.x, cache.pos.y];
        result.distance = CalcGridDistance(result.usepos, result.movpos);
        result.fail_trick = GetFailTrickPriority(self, result.movpos!);
        result.good_trick = GetGoodTrickPriority(self, result.movpos!, ref result.heal_trick);
        result.unit_prio = GetSkillTargetsHighestPriority(self, skill, log);
        // Staying put saves ChargeTimeDecMove, which is the whole difference in ct between two
        // results that differ only in moving.
        if (self.x != cache.pos.x || self.y != cache.pos.y) result.ct -= fix.ChargeTimeDecMove;
        result.ct -= fix.ChargeTimeDecWait + fix.ChargeTimeDecAction;

        // The use position now becomes the cell where the user ends up, so the lock on the aimed
        // unit is dropped and the distance measured again.
        if (skill.TeleportType == eTeleportType.AfterSkill)
        {
            var pos = new IntVector2(result.movpos!.x, result.movpos.y);
            GetSafePositionEx(self, CreateSelectGridMapAI(self, self.x, self.y, skill), ref pos);
            (result.usepos, result.locked) = (map[pos.x, pos.y], false);
            result.distance = CalcGridDistance(result.usepos, result.movpos);
        }
        if (skill.IsTargetTeleport && log.TeleportGrid is { } landing) result.teleport = GetSafeValue(self, landing);
        return result;
    }

    /// <summary>
    /// Gives 0 for a cell without a harmful trick and at least 1 otherwise, so even a trick without
    /// measurable harm ranks behind a clean cell.
    /// </summary>
    [Fractions]
    public int GetFailTrickPriority(Unit self, Grid grid)
    {
        if (!IsFailTrickData(self, grid.x, grid.y)) return 0;
        var trick = mTrickMap.GetData(grid.x, grid.y)!;
        int weight = 0;
        // Damage counts as a percentage of full HP, at most 100: 30 damage at 120 HP gives 25, and
        // a condition effect makes it 26.
        if (trick.CalcDamage(self) is > 0 and var damage) weight = (int)(MathF.Min((float)damage / self.MaximumStatus.param.hp, 1) * 100);
        if (trick.IsCondEffect) weight++;
        if (trick.IsBuffEffect) weight++;
        return Math.Max(weight, 1);
    }

    /// <summary>
    /// Gives 0 without a helpful trick, else 1 plus the priority of its buff. Healing is reported
    /// apart, through heal_trick.
    /// </summary>
    [Fractions]
    public int GetGoodTrickPriority(Unit self, Grid grid, ref int heal_trick)
    {
        if (!IsGoodTrickData(self, grid.x, grid.y)) return 0;
        var trick = mTrickMap.GetData(grid.x, grid.y)!;
        float full = self.MaximumStatus.param.hp;
        // Healing counts only below 60% of full HP: at 100 of 200 HP a heal of 50 adds 25, but at
        // 150 of 200 it adds nothing.
        if (trick.CalcHeal(self) is > 0 and var heal && self.CurrentStatus.param.hp / full < 0.6f) heal_trick += (int)(heal / full * 100);
        return !trick.IsBuffEffect ? 1 : 1 + trick.GetBuffPriority(self);
    }

    /// <summary>
    /// Counts the targets, but gives 0 when the user already protects someone, so that protection
    /// is not sought twice.
    /// </summary>
    public static int GetSkillTargetsProtectPriority(Unit self, SkillData skill, LogSkill log) =>
        self.Protects is { Count: > 0 } || IsTurned(self) || !skill.IsProtectSkill() ? 0 : log.targets.Count;

    public static int GetSkillTargetsManipulatePriority(Unit self, SkillData skill, LogSkill log) =>
        self.SkillManipulate is { Count: > 0 } || IsTurned(self) || !skill.IsSkillManipulate() ? 0 : log.targets.Count;

    /// <summary>
    /// Gives the place in mEnemyPriorities of the foremost enemy that the log hits, so lower is
    /// better. NoPriority stands for no such enemy, and also for skills without damage, which
    /// therefore tie on this key.
    /// </summary>
    public int GetSkillTargetsHighestPriority(Unit? self, SkillData? skill, LogSkill? log)
    {
        if (self?.AI is not { } ai || skill is null || log is null || !skill.IsDamagedSkill() || ai.CheckFlag(AIFlags.DisableTargetPriority)) return Unit.NoPriority;
        int best = mEnemyPriorities?.FindIndex(enemy => log.FindTarget(enemy) is not null) ?? -1;
        return best < 0 ? Unit.NoPriority : best;
    }

    private static bool IsTurned(Unit self) => self.IsUnitCondition(Turned);

    /// <summary>
    /// Tells whether the unit on the aimed cell is one that the skill's target kind admits; other
    /// kinds of target never lock.
    /// </summary>
    private static bool Locks(Unit self, Unit aimed, ESkillTarget target) => target switch
    {
        ESkillTarget.SelfSide => aimed.Side == self.Side,
        ESkillTarget.SelfSideNotSelf => aimed.Side == self.Side && aimed != self,
        ESkillTarget.EnemySide => aimed.Side != self.Side,
        ESkillTarget.UnitAll => true,
        ESkillTarget.NotSelf => aimed != self,
        _ => false,
    };

    private void MeasureLog(SkillResult result, Unit self, SkillData skill, LogSkill log)
    {
        (result.heal, result.heal_num) = (log.GetTruthTotalHpHeal(), log.GetTruthTotalHpHealCount());
        result.gain_jewel = log.GetGainJewel();
        (result.cure_num, result.fail_num) = (log.GetTotalCureConditionCount(), log.GetTotalFailConditionCount());
        result.disable_num = log.GetTotalDisableConditionCount();
        if (isKnockBack(skill)) result.nockback_prio = log.targets.Sum(WorthOfPush);
        foreach (var entry in log.targets)
        {
            var target = entry.target;
            // Damage beyond the remaining HP is not felt: 130 against 100 HP adds 100 to
            // unit_damage but 130 to unit_damage_t.
            int damage = entry.GetTotalHpDamage(), hp = target.CurrentStatus.param.hp, felt = Math.Max(Math.Min(damage, hp), 0);
            if (target.IsBreakObj)
            {
                result.ext_damage += felt;
                if (damage > hp) result.ext_dead_num++;
            }
            else
            {
                result.unit_damage_t += damage;
                result.unit_damage += felt;
                if (damage > hp) result.unit_dead_num++;
            }
            // Keeps the lowest priority among the targets, never below 0. It starts at NoPriority,
            // so the first real value replaces it.
            result.buff_prio = Math.Max(Math.Min(target.GetBuffPriority(skill, SkillEffectTargets.Target), result.buff_prio), 0);
            // For skills that stack, keeps the smallest number of copies that a target already
            // carries, since fewer copies are preferred.
            if (skill.DuplicateCount >= 2)
                result.buff_dup = Math.Min(result.buff_dup, target.BuffAttachments.Count(buff => buff.skill?.SkillID == skill.SkillID));
        }
        log.GetTotalBuffEffect(out result.buff_num, out result.buff);
        // ftgt_prio is compared with More, so here NoPriority marks the preferred result, not the
        // worst as in unit_prio.
        if (self.FtgtFromActiveUnit is { } drawing && log.FindTarget(drawing) is not null) result.ftgt_prio = Unit.NoPriority;
        result.protect_prio = GetSkillTargetsProtectPriority(self, skill, log);
        result.manipulate_prio = GetSkillTargetsManipulatePriority(self, skill, log);
        // Must follow the loop: only when no target supplied a priority does the buff on the user
        // itself decide.
        if (result.buff_prio == Unit.NoPriority) result.buff_prio = self.GetBuffPriority(skill, SkillEffectTargets.Self);
    }

    // It is good to push others off what helps them, and better onto what harms them.
    private int WorthOfPush(LogSkill.Target entry)
    {
        var target = entry.target;
        // A target already standing on a harmful trick is worth nothing, because the push would
        // free it.
        if (entry.KnockBackGrid is not { } cell || IsFailTrickData(target, target.x, target.y)) return 0;
        int worth = IsGoodTrickData(target, target.x, target.y) && !IsGoodTrickData(target, cell.x, cell.y) ? 1 : 0;
        // The worth runs from 0 to 2; a push from a helpful trick onto a harmful one earns both
        // points.
        return IsFailTrickData(target, cell.x, cell.y) ? worth + 1 : worth;
    }
}

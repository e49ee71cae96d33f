/*
 * Handles what happens around a skill's main blow. ChangeProtectTarget swaps protectors into the
 * target list before the blow and records the covered units in ProtectTargetList, which
 * CalcProtectDamage reads afterwards to charge each cover. ExecuteFirstReactionSkill lets targets
 * answer before they are hit, and ExecuteReactionSkill lets them answer from the finished log.
 * ExecuteAdditionalSkill runs the user's follow-up and ties it to the log of the first skill,
 * where ExecuteReactionSkill finds it. Forecasts leave cover untouched and keep their records out
 * of the battle log.
 */
namespace VIDA;

/// <summary>What a skill sets off around it: protectors who step in, answers of those who are hit, follow-ups of the user.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// The list that ChangeProtectTarget handled last, kept as a reference and not as a copy. It
    /// tells a repeated call that the protectors are already in place.
    /// </summary>
    private List<Unit>? ChangedTargets;

    public void InitProtect()
    {
        mProtectUnits.Clear();
        mGuardUnits.Clear();
        ProtectTargetList.Clear();
        ChangedTargets = null;
        foreach (var unit in mUnits) unit.ProtectDamageCount = 0; // the blow before may never have fallen
    }

    /// <summary>Puts protectors in the place of those whom they cover. Who covers several stays once in the list and is hit for each.</summary>
    public void ChangeProtectTarget(ref List<Unit>? targets, SkillData skill)
    {
        // A list that was already changed is left alone; a second pass would look for protectors
        // of the protectors and lose the record of who was covered.
        if (targets is null || SameUnitListUniqueName(targets, ChangedTargets)) return;
        // The reset comes before the skill check, so a skill that ignores protection does not
        // inherit the cover of the blow before.
        InitProtect();
        if (!skill.IsProtectReactionSkill()) return;
        for (int i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            SetProtectPassiveSkill(target);
            if (GetProtectTarget(target, skill) is not { } protector) continue;
            AddNew(mProtectUnits, [target]);
            AddNew(mGuardUnits, [protector]);
            ProtectTargetList.Add(target);
            targets[i] = protector;
        }
        // If one unit P covers A and B, the targets A, B, C have become P, P, C. The second P is
        // removed and counted, which leaves P, C with ProtectDamageCount 1, one extra hit. Without
        // any swap, duplicates in the list stay.
        if (ProtectTargetList.Count > 0)
        {
            for (int i = 0; i < targets.Count; i++)
            {
                // Going backwards keeps RemoveAt from shifting entries that are still to be
                // compared.
                for (int j = targets.Count - 1; j > i; j--)
                {
                    if (targets[j] != targets[i]) continue;
                    targets.RemoveAt(j);
                    targets[i].ProtectDamageCount++;
                }
            }
        }
        ChangedTargets = targets;
    }

    /// <summary>Registers the cover that a protecting skill gives.</summary>
    public void AddProtect(LogSkill? log, SkillData? skill)
    {
        if (log?.self is not { IsDead: false } user || skill is null || !skill.IsProtectSkill() || IsBattleFlag(EBattleFlag.PredictResult)) return;
        foreach (var entry in log.targets)
            if (!entry.target.IsDead) user.AddProtect(entry.target, skill);
    }

    /// <summary>Wears down the cover that was used.</summary>
    public void CalcProtectDamage(SkillData skill, LogSkill? log)
    {
        // A forecast must not use up cover, and neither do blows struck as reactions.
        if (IsBattleFlag(EBattleFlag.PredictResult) || skill.Timing is ESkillTiming.Reaction or ESkillTiming.FirstReaction) return;
        foreach (var target in ProtectTargetList)
        {
            // ProtectTargetList holds those who were covered, not who covered them, so the
            // protector is looked up again and his damage read from his own log entry.
            if (GetProtectTarget(target, skill) is not { } protector) continue;
            if (log?.FindTarget(protector) is not { } entry)
            {
                DebugUtility.LogError($"かばう\"{protector.UnitName}\"の発動者がログに存在しない");
                continue;
            }
            int damage = entry.GetTotalHpDamage();
            // A hit without damage wears nothing, unless it was avoided: then the cover is charged
            // with 0 damage. Negative totals are raised to 0 for the same reason.
            if (damage <= 0 && !entry.IsAvoid() && !entry.IsPerfectAvoid()) continue;
            damage = Math.Max(damage, 0);
            if (skill.IsPhysicalAttack()) protector.CalcProtectDamage(DamageTypes.PhyDamage, damage, target);
            if (skill.IsMagicalAttack()) protector.CalcProtectDamage(DamageTypes.MagDamage, damage, target);
            // The total is charged on top of the kinds. A skill both physical and magical that
            // does 50 calls this three times with 50.
            protector.CalcProtectDamage(DamageTypes.TotalDamage, damage, target);
        }
    }

    /// <summary>Lets those who are about to be hit answer first.</summary>
    public void ExecuteFirstReactionSkill(Unit? attacker, List<Unit>? targets, SkillData? skill, int tx, int ty, List<LogSkill>? results)
    {
        if (skill is null || !skill.IsDamagedSkill() || attacker is null || attacker.IsDeadCondition() || targets is not { Count: > 0 }) return;
        if (GetUnitGridPosition(tx, ty) is not { } cell) return;
        // The main target is whoever stands on the aimed cell, or the protector in that unit's
        // place. Each answer is told whether it comes from the main target.
        var main = WithProtector(AimedAt(cell), skill);
        // The loop runs over a copy, so an answer that changes the target list cannot break it.
        // The damage passed on is 0, because the blow has not fallen yet.
        foreach (var defender in targets.ToArray())
        {
            if (defender != attacker && defender.IsEnableReactionCondition())
                InternalReactionSkill(ESkillTiming.FirstReaction, attacker, defender, null, skill, 0, false, results, defender == main);
        }
    }

    public void ExecuteReactionSkill(LogSkill? log, List<LogSkill>? results)
    {
        if (log?.skill is null || log.self.IsDead || GetUnitGridPosition(log.pos.x, log.pos.y) is not { } cell) return;
        var aimed = AimedAt(cell);
        React(log.skill, log.targets);
        // The follow-up is answered separately, with its own targets and damage. The aimed cell is
        // shared, but the protector depends on the skill and is looked up again in React.
        if (log.additional_skill is { } additional) React(additional, log.additional_targets);

        void React(SkillData skill, List<LogSkill.Target> entries)
        {
            if (entries.Count == 0 || !skill.IsDamagedSkill()) return;
            var main = WithProtector(aimed, skill);
            foreach (var entry in entries.ToArray())
            {
                var defender = entry.target;
                // Those recorded with a guard, those who dodged and the user himself give no
                // answer.
                if (entry.guard is not null || entry.IsAvoid() || defender == log.self) continue;
                if (!defender.IsEnableReactionCondition() || defender.IsUseSkillFlag(EUseSkillFlag.IsRevival)) continue;
                InternalReactionSkill(ESkillTiming.Reaction, log.self, defender, null, skill, entry.GetTotalHpDamage(), entry.is_force_reaction,
                    results, defender == main);
            }
        }
    }

    /// <summary>Lets the user follow up with the skill that belongs to the one just used.</summary>
    public void ExecuteAdditionalSkill(LogSkill? base_log, List<LogSkill>? log_results)
    {
        // A skill that is itself a follow-up stops here, so follow-ups cannot chain.
        if (base_log is not { self: { IsDead: false } user, skill: { } used } || used.IsAdditionalSkill || used.SkillAdditional is not { } param) return;
        if (GameManager.Instance.MasterParam.FindSkillParam(param.SkillId) is not { type: ESkillType.Additional }) return;
        if (!CheckAdditionalCondition(base_log, param)) return;
        if (user.FindAdditionalSkills(param.SkillId) is not { } skill)
        {
            DebugUtility.LogError($"BattleCore: AdditionalSkill not found!! additional skill iname={param.SkillId}");
            return;
        }
        if (!CheckSkillCondition(user, skill)) return;
        // Only rates from 1 to 99 draw a number; others go ahead without a draw and leave the
        // random sequence as it was. A rate of 30 passes with draws below 30.
        if (skill.EffectRate is > 0 and < 100 && DrawPercent() >= skill.EffectRate) return;
        var pos = param.IsTargetSelf ? new IntVector2 { x = user.x, y = user.y } : base_log.pos;
        var (ax, ay) = GetValidGridForSkillRange(user, user.x, user.y, skill, pos.x, pos.y);
        List<Unit>? targets = null;
        GetExecuteSkillLineTarget(user, ax, ay, skill, ref targets, out var shot);
        if (targets is not { Count: > 0 }) return;
        ChangeProtectTarget(ref targets, skill);
        var log = NewSkillLog(user, skill, pos.x, pos.y, shot);
        foreach (var target in targets!) log.SetSkillTarget(user, target);
        ExecuteSkill(ESkillTiming.Additional, log, skill);
        // The follow-up is entered in the first skill's log, because ExecuteReactionSkill reads it
        // from there. It therefore has to run before the reactions.
        base_log.additional_skill = skill;
        base_log.additional_targets.AddRange(log.targets);
        log_results?.Add(log);
    }

    /// <summary>Whether the unit's HP let a skill happen.</summary>
    public static bool CheckSkillCondition(Unit? self, SkillData? skill) => self is not null && skill?.Condition switch
    {
        null => false,
        ESkillCondition.JudgeHP => skill.IsJudgeHp(self),
        ESkillCondition.Dying => self.IsDying(),
        _ => true,
    };

    /// <summary>A record for a skill; a forecast keeps it out of the log.</summary>
    private LogSkill NewSkillLog(Unit self, SkillData skill, int x, int y, ShotTarget? shot = null)
    {
        var log = IsBattleFlag(EBattleFlag.PredictResult) ? new LogSkill() : Log<LogSkill>();
        log.self = self;
        log.skill = skill;
        log.pos = new IntVector2 { x = x, y = y };
        log.is_append = !skill.IsCutin();
        log.SetShot(shot);
        return log;
    }

    /// <summary>
    /// A unit on the cell goes before an object, and an object counts only if it can be broken.
    /// </summary>
    private Unit? AimedAt(Grid cell) => FindUnitAtGrid(cell) ?? (FindGimmickAtGrid(cell) is { IsBreakObj: true } thing ? thing : null);

    private Unit? WithProtector(Unit? unit, SkillData skill) => unit is null ? null : GetProtectTarget(unit, skill) ?? unit;
}

/*
 * Carries out what surrounds the effect of a skill: the start of a delayed cast, its price in
 * gems, uses and HP, shields, forced targeting, changes of abilities and buff stacks, and the
 * records kept for missions and the result. Gem costs, shields, forced targeting and buff resets
 * leave units as they are while PredictResult is set, so that a forecast costs nothing.
 * SkillUseJewelAndDecCount is made to be called twice for one skill, before and after it.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Begins a skill that takes effect later.</summary>
    public void CastStart(Unit self, int gx, int gy, SkillData skill, bool bUnitLockTarget)
    {
        var cell = GetUnitGridPosition(gx, gy);
        var target = bUnitLockTarget ? FindUnitAtGrid(cell) : null;
        var log = Log<LogCast>();
        log.self = self;
        log.type = skill.CastType;
        log.dx = gx;
        log.dy = gy;
        // Just one of the two is handed over: a locked unit, or else the cell. A lock on a cell
        // where nobody stands falls back to the cell.
        self.SetCastSkill(skill, target, target is null ? cell : null);
        SpendAction(self);
        // The area is worked out now, from where the user stands at the start, and kept with the
        // unit for the cast.
        var area = NewMap();
        if (skill.IsAreaSkill()) CreateScopeGridMap(self, self.x, self.y, gx, gy, skill, ref area);
        else SetGridMap(area, gx, gy);
        // The user is to land on the aimed cell after the skill, so that cell is taken out of the
        // area.
        if (skill.TeleportType == eTeleportType.AfterSkill && area.isValid(gx, gy)) area.set(gx, gy, false);
        self.CastSkillGridMap = area;
        Log<LogMapCommand>();
    }

    /// <summary>Takes gems and uses, before or after the skill as it demands; a partner pays too.</summary>
    public void SkillUseJewelAndDecCount(Unit? self, SkillData? skill, int cost, bool is_use_after)
    {
        if (self is null || skill is null || IsBattleFlag(EBattleFlag.PredictResult)) return;
        var partner = skill.IsCollabo ? self.GetUnitUseCollaboSkill(skill) : null;
        // Only one of the two calls matches the skill's demand, so gems are taken once. The
        // partner pays its own price, not the cost passed in.
        if (is_use_after == skill.IsMpUseAfter() && skill.EffectType != SkillEffectTypes.GemsGift)
        {
            SubGems(self, cost);
            if (partner is not null) SubGems(partner, partner.GetSkillUsedCost(skill));
        }
        // Uses are counted in the call before the skill, whenever the gems are due; without this
        // return they would be taken twice.
        if (is_use_after) return;
        self.UpdateSkillUseCount(skill, -1);
        if (partner?.GetSkillForUseCount(skill.SkillID!, 0) is { } own) partner.UpdateSkillUseCount(own, -1);
    }

    public int GetHpCost(Unit self, SkillData skill)
    {
        // A suicide skill costs the full maximum HP, whatever its rate.
        if (skill.IsSuicide()) return self.MaximumStatus.param.hp;
        int cost = skill.GetHpCost(self), rate = skill.HpCostRate, hp = self.CurrentStatus.param.hp;
        if (rate == 0) return 0;
        // A rate of 100 or more skips the draw and also the cap, so this cost can use up the last
        // HP.
        if (rate > 99) return cost;
        // The cap leaves at least 1 HP: with 30 HP a cost of 50 becomes 29. The draw comes before
        // the look at hp, so it is made even at 1 HP, and swapping them would shift later random
        // numbers.
        return rate >= DrawPercent() && hp > 1 ? Math.Min(cost, hp - 1) : 0;
    }

    public void ShieldSkill(Unit? target, SkillData? skill)
    {
        if (target is null || skill is not { EffectType: SkillEffectTypes.Shield } || skill.ShieldType == ShieldTypes.None) return;
        // The roll comes first and so happens in a forecast too; only the shield is held back.
        if (RollRate(skill.EffectRate) && !IsBattleFlag(EBattleFlag.PredictResult)) target.AddShield(skill);
    }

    public void AntiShieldSkill(Unit? self, Unit? target, SkillData? skill, LogSkill? log)
    {
        if (self is null || target is null || skill is null) return;
        if (IsDestroyAntiShield(skill) && !IsBattleFlag(EBattleFlag.PredictResult)) target.DestroyShield(log?.FindTarget(target));
    }

    /// <summary>Makes those who were hit aim at the user for a while.</summary>
    public void ForcedTargetingForSkill(Unit? user, SkillData? skill, LogSkill? log)
    {
        if (user is null || user.IsDead || skill is not { IsForcedTargeting: true } || log is null || IsBattleFlag(EBattleFlag.PredictResult)) return;
        foreach (var entry in log.targets)
        {
            if (entry.target.IsDead || mSkillManipulateUnits.Contains(entry.target) || !CheckForcedTargeting(user, entry.target, skill)) continue;
            // The bond is noted on both units with the same number of turns, so the two calls
            // belong together.
            user.InsertFtgtTarget(entry.target, skill.ForcedTargetingTurn);
            entry.target.InsertFtgtFrom(user, skill.ForcedTargetingTurn);
        }
    }

    public static bool AbilityChange(Unit? self, Unit? target, SkillData? skill)
    {
        if (self is null || target is null || skill?.SkillParam is not { AcFromAbilId: { Length: > 0 } from, AcToAbilId: { Length: > 0 } to } param) return false;
        var master = GameManager.Instance.MasterParam;
        // Both abilities are looked up before anything changes, so an unknown one leaves the unit
        // untouched.
        if (master.GetAbilityParam(from) is not { } old || master.GetAbilityParam(to) is not { } fresh) return false;
        return (param.IsAcSelf() ? self : target).ExecuteAbilityChange(old, fresh, param.AcTurn, param.IsAcReset());
    }

    /// <summary>Sets stacked buffs to the height that a skill demands.</summary>
    public void UpdateSkillDuplicateReset(SkillData? skill, Unit? self)
    {
        if (self is null || skill?.SkillDuplicateReset?.Resets is not { } resets || IsBattleFlag(EBattleFlag.PredictResult)) return;
        foreach (var reset in resets)
        {
            foreach (var buff in self.BuffAttachments)
            {
                if (buff.Param?.iname != reset.buff) continue;
                // A reset that names no skill applies to the buff whichever skill it came from.
                if (string.IsNullOrEmpty(reset.skill) || buff.skill?.SkillID == reset.skill) self.ChangeBuffEffectCount(buff, reset.num);
            }
        }
    }

    /// <summary>Counts uses and kills for missions. Quests that have no mission of another kind don't count.</summary>
    public void AddSkillExecLogForQuestMission(LogSkill log)
    {
        if (log.skill?.SkillID is not { } iname || mQuestParam?.bonusObjective is not { } missions) return;
        if (!missions.Any(static mission => mission is not null && !mission.IsMissionTypeExecSkill())) return;
        if (!mSkillExecLogs.TryGetValue(iname, out var record)) mSkillExecLogs[iname] = record = new SkillExecLog { skill_iname = iname };
        record.use_count++;
        // Kills are read from IsDead, so the damage has to be dealt before this call.
        record.kill_count += log.targets.Count(static entry => entry.target is { Side: EUnitSide.Enemy, IsDead: true });
    }

    /// <summary>Notes the player's unit that decided the battle.</summary>
    public bool TrySetBattleFinisher(Unit? unit)
    {
        // While the quest is still undecided nothing is noted; a later call that succeeds replaces
        // the name.
        if (unit is not { Side: EUnitSide.Player } || GetQuestResult() is not (QuestResult.Win or QuestResult.Lose or QuestResult.Draw)) return false;
        mFinisherIname = unit.UnitParam.iname;
        return true;
    }

    private static void SpendAction(Unit unit)
    {
        unit.SetUnitFlag(EUnitFlag.Action, true);
        unit.SetCommandFlag(EUnitCommandFlag.Action, true);
    }
}

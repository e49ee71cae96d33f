/*
 * Settles whether a unit pulls an attack onto itself, and answers small questions about follow-up,
 * automatic and revival skills. CheckForcedTargeting decides if the pull takes hold, and
 * IsValidForcedTargeting tells whether an aimed cell would reach the drawing unit. The latter
 * keeps its last answer under unit, skill and cell alone, so CacheClearForcedTargeting has to be
 * called when anything else that matters, such as a position, has changed.
 */
namespace VIDA;

/// <summary>Units that draw their enemies' attacks, and small tests on skills that follow others.</summary>
public sealed partial class BattleCore
{
    public bool CheckForcedTargeting(Unit? attacker, Unit? defender, SkillData? skill)
    {
        if (attacker is null || defender is null || skill is null || defender.IsBreakObj) return false;
        if (defender.IsDisableUnitCondition(EUnitCondition.DisableForcedTargeting)) return false;
        int chance = 100 + attacker.CurrentStatus.enchant_assist[EnchantTypes.ForcedTargeting] -
                     defender.CurrentStatus.enchant_resist[EnchantTypes.ForcedTargeting];
        // An assist of 20 against a resist of 50 gives 70, which succeeds on draws below 70. At 0
        // or less, or 100 and more, no draw is made.
        return chance > 0 && (chance >= 100 || DrawPercent() < chance);
    }

    /// <summary>Whether a skill aimed there can reach the unit that draws this one. The answer is kept while the question stays.</summary>
    public bool IsValidForcedTargeting(Unit? unit, int x, int y, SkillData? skill)
    {
        if (unit is null || skill is null || !skill.IsForcedTargetingSkillEffect || unit.FtgtFromActiveUnit is not { } drawing) return false;
        if (FtgtUnit == unit && FtgtSkillID == skill.SkillID && FtgtPos.x == x && FtgtPos.y == y) return IsValidFtgt;
        CreateSelectGridMap(unit, x, y, skill, ref mRangeMap!);
        IsValidFtgt = SearchTargetsInGridMap(unit, skill, mRangeMap).Contains(drawing);
        (FtgtUnit, FtgtSkillID, FtgtPos) = (unit, skill.SkillID, new IntVector2(x, y));
        return IsValidFtgt;
    }

    /// <summary>
    /// Clearing the unit is enough, since the lookup compares it with a unit that is not null.
    /// </summary>
    public void CacheClearForcedTargeting() => FtgtUnit = null;

    public bool CheckAdditionalCondition(LogSkill? base_log, SkillAdditionalParam? param)
    {
        if (base_log?.self is not { } self || param is null) return false;
        if (param.Cond == SkillAdditionalParam.eAdditionalCond.None) return true;
        // A forecast cannot satisfy TargetDefeat. An opponent that fell but was revived still
        // counts as defeated.
        return param.Cond == SkillAdditionalParam.eAdditionalCond.TargetDefeat && !IsBattleFlag(EBattleFlag.PredictResult) && base_log.targets.Exists(entry =>
            !entry.target.IsBreakObj && entry.target.Side != self.Side && (entry.target.IsDead || entry.target.IsUseSkillFlag(EUseSkillFlag.IsRevival)));
    }

    public bool IsCanUseAutoSkill(Unit? unit, SkillData skill)
    {
        while (unit is { DtuFromUnit: { } origin } && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) unit = origin;
        // The loop has led a transformed unit back to the one it came from, whose settings decide.
        // Without a quest the type is None.
        return unit is not null && unit.IsCanUseAutoSkill(skill, mQuestParam?.type ?? QuestTypes.None);
    }

    public static bool IsSkillRevivalCondition(Unit? unit) => unit is { IsDead: true } && !unit.IsUnitFlag(EUnitFlag.UnitChanged);
}

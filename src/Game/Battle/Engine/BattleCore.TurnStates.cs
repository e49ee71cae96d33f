/*
 * Refreshes what the rest of a turn reads: locks on skills, the paralysis and sneaking flags, the
 * search map and the list of helpers. PrepareTurn calls the main methods in sequence, starting
 * with those that fire skills triggered by low or crossed health, which lay their effects through
 * InvokeSkillBuffCond. Paralysis, effect rates and helpers draw from the same GetRandom, so a
 * change in the order or number of draws changes later results.
 */
namespace VIDA;

/// <summary>What is looked at when a turn begins: HP borders, paralysis, locks of skills, stealth and helpers.</summary>
public sealed partial class BattleCore
{
    public void UpdateUnitDyingTurn()
    {
        foreach (var unit in mUnits)
        {
            if (!unit.IsUnitFlag(EUnitFlag.ToDying)) continue;
            // The mark is dropped before the checks, so it gives one try, even if the unit has
            // died or recovered since.
            unit.SetUnitFlag(EUnitFlag.ToDying, false);
            if (unit.IsDead || !unit.IsDying()) continue;
            // Looping over a copy lets a fired skill change the unit's skill list without breaking
            // the loop.
            foreach (var skill in unit.BattleSkills.ToArray())
            {
                if (skill is { Timing: ESkillTiming.Dying, Condition: ESkillCondition.Dying } && !skill.IsPassiveSkill() && CheckSkillCondition(unit, skill))
                    InvokeSkillBuffCond(unit, skill, ESkillTiming.Dying);
            }
        }
    }

    /// <summary>Fires skills whose HP border was crossed; each again only after the unit had left it.</summary>
    public void UpdateUnitJudgeHPTurn()
    {
        foreach (var unit in mUnits)
        {
            if (unit.IsDead) continue;
            foreach (var skill in unit.BattleSkills.ToArray())
            {
                if (skill is not { Timing: ESkillTiming.JudgeHP, Condition: ESkillCondition.JudgeHP } || skill.IsPassiveSkill()) continue;
                // The list remembers skills that have fired while their condition holds. Met on
                // turns 1 and 2, unmet on 3 and met on 4, a skill fires on 1 and 4. It is listed
                // whatever the roll in InvokeSkillBuffCond gives, so a failed roll is not repeated
                // on turn 2.
                if (!CheckSkillCondition(unit, skill)) unit.RemoveJudgeHpLists(skill);
                else if (!unit.IsContainsJudgeHpLists(skill))
                {
                    InvokeSkillBuffCond(unit, skill, ESkillTiming.JudgeHP);
                    unit.AddJudgeHpLists(skill);
                }
            }
        }
    }

    /// <summary>Lays the buffs and conditions of a unit's own skill on it, if its rate lets them.</summary>
    public void InvokeSkillBuffCond(Unit unit, SkillData skill, ESkillTiming timing)
    {
        bool buffTarget = Counts(skill.GetBuffEffect(SkillEffectTargets.Target)?.param?.chk_timing);
        bool buffSelf = Counts(skill.GetBuffEffect(SkillEffectTargets.Self)?.param?.chk_timing);
        bool condTarget = Counts(skill.GetCondEffect(SkillEffectTargets.Target)?.param?.chk_timing);
        bool condSelf = Counts(skill.GetCondEffect(SkillEffectTargets.Self)?.param?.chk_timing);
        // One roll decides for all four effects together, and nothing is drawn when there is no
        // effect to lay. RollRate lets rates below 1 pass without a draw, just like those above
        // 99.
        if (!(buffTarget || buffSelf || condTarget || condSelf) || !RollRate(skill.EffectRate)) return;
        if (buffTarget) BuffSkill(timing, unit, unit, skill, false, null, SkillEffectTargets.Target);
        if (buffSelf) BuffSkill(timing, unit, unit, skill, false, null, SkillEffectTargets.Self);
        if (condTarget) CondSkill(timing, unit, unit, skill, false, null, SkillEffectTargets.Target, true);
        if (condSelf) CondSkill(timing, unit, unit, skill, false, null, SkillEffectTargets.Self, true);

        static bool Counts(EffectCheckTimings? timing) => timing is not null and not EffectCheckTimings.Eternal;
    }

    /// <summary>Draws whether paralysis stops the turn. It draws for everybody.</summary>
    public void UpdateUnitCondition(Unit? unit)
    {
        if (unit is null) return;
        int rate = unit.GetParalyseRate();
        // The draw is 0 to 99 and must be below the rate: 30 stops the turn on draws 0 to 29, 0
        // never does and 100 always does.
        unit.SetUnitFlag(EUnitFlag.Paralysed, (int)(GetRandom() % 100) < rate);
    }

    public void UpdateSkillUseCondition()
    {
        var (party, enemies) = CountMembers();
        foreach (var unit in mUnits)
        {
            if (unit.IsGimmick || !unit.CheckExistMap()) continue;
            foreach (var skill in unit.BattleSkills)
            {
                UpdateSkillUseCondition(unit, skill.UseCondition, party, enemies);
                UpdateSkillUseCondition(unit, unit.GetSkillForUseCount(skill.SkillID!, 0)?.UseCondition, party, enemies);
            }
            UpdateSkillUseCondition(unit, unit.GetCurrentAIAction()?.cond, party, enemies);
        }
    }

    public void UpdateSkillUseCondition(Unit unit, SkillLockCondition? cond, int party, int enemies)
    {
        if (cond is null) return;
        int hp = unit.CurrentStatus.param.hp;
        // Both bounds include the value: with value 3 and three members, Upper and Lower are both
        // open. Health is compared in points, not percent, and types not named here keep their
        // state.
        cond.unlock = (SkillLockTypes)cond.type switch
        {
            SkillLockTypes.PartyMemberUpper => party >= cond.value,
            SkillLockTypes.PartyMemberLower => cond.value >= party,
            SkillLockTypes.EnemyMemberUpper => enemies >= cond.value,
            SkillLockTypes.EnemyMemberLower => cond.value >= enemies,
            SkillLockTypes.HpUpper => hp >= cond.value,
            SkillLockTypes.HpLower => cond.value >= hp,
            SkillLockTypes.OnGrid => cond.unlock || cond.x.Zip(cond.y).Contains((unit.x, unit.y)), // once open, it stays so
            _ => cond.unlock,
        };
    }

    public void UpdateAIActionUseCondition(Unit unit)
    {
        if (unit.IsGimmick || !unit.CheckExistMap()) return;
        var (party, enemies) = CountMembers();
        UpdateSkillUseCondition(unit, unit.GetCurrentAIAction()?.cond, party, enemies);
    }

    public void ActuatedSneaking(Unit unit)
    {
        if (unit.AI is not { } ai || !ai.CheckFlag(AIFlags.Sneaking)) return;
        unit.SetUnitFlag(EUnitFlag.Sneaking, true);
        // CheckEnemyIntercept relies on the search map, so it must be redrawn for this unit first.
        UpdateSearchMap(unit);
        if (CheckEnemyIntercept(unit)) unit.SetUnitFlag(EUnitFlag.Sneaking, false);
    }

    /// <summary>Marks the cells that the other side watches.</summary>
    public void UpdateSearchMap(Unit unit)
    {
        mSearchMap!.fill(false);
        foreach (var other in mUnits)
        {
            if (other == unit || other.Side == unit.Side || other.IsDead || other.IsGimmick || other.IsSub || !other.IsEntry) continue;
            int range = other.GetSearchRange();
            // A range of -1 means that the unit watches nothing, while 0 still marks cells with a
            // range of 1.
            if (range == -1) continue;
            CreateSelectGridMap(other, other.x, other.y, 0, range + 1, ESelectType.Diamond, ELineType.None, 0, false, false, BattleMap.MOV_MAX, false, ref mSearchMap!, true);
        }
    }

    /// <summary>
    /// One opponent in play that is already Searched is enough. Otherwise CheckSearchMap decides,
    /// which needs a map that UpdateSearchMap drew for this same unit.
    /// </summary>
    public bool CheckEnemyIntercept(Unit unit) => mUnits.Exists(other =>
        other != unit && other.Side != unit.Side && !other.IsDeadCondition() && !other.IsSub && other.IsEntry && !other.IsGimmick &&
        (other.IsUnitFlag(EUnitFlag.Searched) || CheckSearchMap(unit)));

    /// <summary>Finds the allies who join the unit's attack this turn.</summary>
    public void UpdateHelperUnits(Unit unit)
    {
        DebugAssert(unit is not null, "self == null");
        DebugAssert(CurrentMap is not null, "map == null");
        mHelperUnits.Clear();
        if (!unit!.IsEnableAttackCondition() || !unit.IsEnableHelpCondition() || IsMultiVersus) return;
        foreach (var other in mUnits)
        {
            if (other == unit || other.Side != unit.Side || other.IsDeadCondition() || !other.IsEnableHelpCondition()) continue;
            // Distance is tested first, so only allies within the acting unit's own range use up a
            // random draw.
            if (unit.GetCombinationRange() >= CalcGridDistance(unit, other) && CheckCombination(unit, other)) mHelperUnits.Add(other);
        }
    }

    /// <summary>
    /// Values that add up to 64 give 64 * 100 / 128 = 50, and draws 0 through 50 let the ally join.
    /// </summary>
    public bool CheckCombination(Unit unit, Unit other) =>
        (unit.GetCombination() + other.GetCombination()) * 100 / 128 >= (int)(GetRandom() % 100);

    /// <summary>A chance in percent; certain ones are not drawn.</summary>
    private bool RollRate(int rate) => rate is < 1 or > 99 || (int)(GetRandom() % 100) <= rate;

    private (int Party, int Enemies) CountMembers()
    {
        // Gimmicks and units that are not on the map are left out, and a unit of neither side adds
        // to neither count.
        var present = mUnits.Where(static unit => !unit.IsGimmick && unit.CheckExistMap()).ToArray();
        return (present.Count(static unit => unit.Side == EUnitSide.Player), present.Count(static unit => unit.Side == EUnitSide.Enemy));
    }
}

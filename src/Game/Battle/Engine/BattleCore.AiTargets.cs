/*
 * Chooses what units head for: enemies to attack, healers to run to and treasures to fetch.
 * GetEnemyPriorities gathers the targets and SortAttackTargets orders them by type, rage, taste
 * and distance. CheckEscapeAI relies on GetHealer to find out whether fleeing has a goal.
 * RefreshTreasureTargetAI works apart from these and leaves its choice in each unit's
 * TreasureGainTarget.
 */
namespace VIDA;

/// <summary>Whom the machine goes for, whom it runs to, and which treasures it sends its units to.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Refills both lists given by the caller, but leaves them untouched if self is null. Only the
    /// enemies are sorted; breakable objects keep the order of mUnits.
    /// </summary>
    public void GetEnemyPriorities(Unit? self, List<Unit> enemyTargets, List<Unit> gimmickTargets)
    {
        if (self is null) return;
        enemyTargets.Clear();
        gimmickTargets.Clear();
        // Rage leaves a single target and no objects, so there is nothing to sort.
        if (self.GetRageTarget() is { } rage)
        {
            enemyTargets.Add(rage);
            return;
        }
        foreach (var unit in mUnits)
        {
            if (unit == self || unit.IsDead || unit.IsSub || !unit.IsEntry) continue;
            if (!unit.IsGimmick)
            {
                if (CheckEnemySide(self, unit)) enemyTargets.Add(unit);
            }
            else if (unit.IsBreakObj && IsTargetBreakUnit(self, unit) && IsTargetBreakUnitAI(self, unit) && CheckGimmickEnemySide(self, unit))
                gimmickTargets.Add(unit);
        }
        SortAttackTargets(self, enemyTargets);
    }

    public void SortAttackTargets(Unit? self, List<Unit> targets)
    {
        DebugUtility.Assert(self is not null, "unit == null");
        if (targets.Count == 0) return;
        var (ai, rage) = (self.AI, self.GetRageTarget());
        MySort.Sort(targets, (a, b) =>
        {
            if (a == b) return 0;
            bool plain = a.UnitType == EUnitType.Unit;
            // Ordinary units come before all other types, and this outranks even the rage target.
            if (plain != (b.UnitType == EUnitType.Unit)) return plain ? -1 : 1;
            if (a == rage || b == rage) return a == rage ? -1 : 1;
            int order = ai is null ? 0 : ByTaste(ai, a, b);
            // Taste decides first; at a tie the nearer target leads.
            return order != 0 ? order : CalcNearGridDistance(self, a) - CalcNearGridDistance(self, b);
        });
    }

    /// <summary>
    /// The search for healers comes last, so it is spared when the unit cannot move or has no need
    /// to flee.
    /// </summary>
    public bool CheckEscapeAI(Unit self) => mQuestParam is not { IsPreCalcResult: true } && self.IsEnableMoveCondition(false) && self.GetMoveCount(false) != 0 &&
        self.CheckNeedEscaped() && GetHealer(self).Count > 0;

    /// <summary>Friends who can heal the unit and would, those first who can do so soonest.</summary>
    public List<Unit> GetHealer(Unit self)
    {
        var healers = mUnits.FindAll(unit => unit != self && IsFighting(unit) && unit.IsEnableSkillCondition(true) && !CheckEnemySide(self, unit) &&
            unit.AI is not null && unit.BattleSkills.Exists(skill => CanHeal(unit, self, unit.GetSkillForUseCount(skill.SkillID!, 0) ?? skill)));
        if (healers.Count > 0)
            MySort.Sort(healers, (a, b) =>
            {
                if (a == b) return 0;
                // Equal charge counts as a tie whatever the speeds, and then the nearer healer
                // leads.
                int order = a.ChargeTime == b.ChargeTime ? 0 : BySoonest(a, b);
                return order != 0 ? order : CalcNearGridDistance(self, a) - CalcNearGridDistance(self, b);
            });
        return healers;
    }

    /// <summary>Gives each treasure that lies open to the unit that gets there first.</summary>
    public void RefreshTreasureTargetAI()
    {
        var quest = mQuestParam!;
        foreach (var unit in mUnits) unit.TreasureGainTarget = null; // whoever kept one for good would stay beside it
        // The old targets are already cleared here, so they are gone even when no new ones may be
        // given.
        if (!quest.CheckAllowedAutoBattle() || !quest.IsRankMatch && !Supplies.MayAutoSeekTreasure(CurrentUnit)) return;
        foreach (var treasure in mTreasures)
        {
            if (treasure.EventTrigger is not { EventType: EEventType.Treasure, Count: not 0 } || !treasure.IsEntry) continue;
            var grid = GetUnitGridPosition(treasure)!;
            // A treasure with a unit on its cell is left alone.
            if (FindUnitAtGrid(grid) is not null) continue;
            Unit? best = null;
            int least = FarAway;
            foreach (var unit in mPlayer)
            {
                int reach = unit.GetMoveCount(true);
                // A unit that already got a treasure is passed over, so treasures earlier in
                // mTreasures have first call on the units.
                if (unit.UnitType != EUnitType.Unit || unit.TreasureGainTarget is not null || !unit.IsEntry || unit.IsSub) continue;
                // Leaving out a reach of 0 also protects the division below.
                if (!unit.IsEnableAutoMode() || !unit.IsEnableMoveCondition(true) || reach == 0) continue;
                // Must run for each unit just before grid.step is read, since the steps depend on
                // where that unit starts.
                CurrentMap!.CalcMoveSteps(unit, GetUnitGridPosition(unit), false);
                // Rounds up to whole turns: 7 steps at a reach of 3 give (7 + 2) / 3 = 3.
                int turns = (byte)((grid.step + reach - 1) / reach);
                // At equal turns the unit that comes earlier in mOrder gets the treasure.
                if (turns < least || turns == least && (best is null || OrderOf(best) >= OrderOf(unit))) (best, least) = (unit, turns);
            }
            if (best is not null) best.TreasureGainTarget = grid;
        }

        int OrderOf(Unit unit) => mOrder.FindIndex(order => order.Unit == unit);
    }

    /// <summary>
    /// The preferred role outweighs the parameter, and 0 leaves the choice to distance.
    /// </summary>
    private static int ByTaste(AIParam ai, Unit a, Unit b)
    {
        if (ai.role != RoleTypes.None && a.RoleType != b.RoleType)
        {
            if (a.RoleType == ai.role) return -1;
            if (b.RoleType == ai.role) return 1;
        }
        if (ai.param_prio == ParamPriorities.None) return 0;
        int difference = Value(a) - Value(b);
        if (difference == 0) return 0;
        bool high = ai.param_prio == ParamPriorities.High;
        if (ai.CheckFlag(AIFlags.UseOldSort)) return high ? -1 : 1;
        // With High, values of 300 and 200 give -100, so the larger one leads; otherwise the
        // smaller one does.
        return high ? -difference : difference;

        // A parameter not listed here makes all units equal, so it has no influence.
        int Value(Unit unit) => ai.param switch
        {
            ParamTypes.Hp => unit.CurrentStatus.param.hp,
            ParamTypes.HpMax => unit.MaximumStatus.param.hp,
            ParamTypes.Atk => unit.CurrentStatus.param.atk,
            ParamTypes.Def => unit.CurrentStatus.param.def,
            ParamTypes.Mag => unit.CurrentStatus.param.mag,
            ParamTypes.Mnd => unit.CurrentStatus.param.mnd,
            _ => 0,
        };
    }

    /// <summary>
    /// The healer's own heal_border decides whether the wounded unit needs help, not that of the
    /// wounded.
    /// </summary>
    private bool CanHeal(Unit healer, Unit wounded, SkillData skill) => skill.IsHealSkill() && healer.CheckEnableUseSkill(skill, true) &&
        healer.IsUseSkillCollabo(skill, false) && CheckSkillTargetAI(healer, wounded, skill) && NeedsHealing(healer, wounded);

    private static int BySoonest(Unit a, Unit b)
    {
        int overA = a.ChargeTime - a.ChargeTimeMax, overB = b.ChargeTime - b.ChargeTimeMax;
        // A unit that has reached its full charge leads one that has not, and among full ones the
        // larger surplus leads.
        if (overA >= 0 || overB >= 0) return overB.CompareTo(overA);
        return Wait(a).CompareTo(Wait(b));

        // Scaling by 100 keeps precision in the whole-number division: 200 missing at speed 30
        // gives 666 instead of 6.
        static int Wait(Unit unit) => unit.GetChargeSpeed() is not 0 and var speed ? (unit.ChargeTimeMax - unit.ChargeTime) * 100 / speed : 0;
    }
}

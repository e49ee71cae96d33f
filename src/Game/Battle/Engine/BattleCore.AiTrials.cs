/*
 * Tries the machine's skills by really running them, and later turns the stored trials into
 * choices. UpdateSkillMap puts the unit on the cells it could move to, Try picks the cells to aim
 * at from there, and SetupSkillMapScore runs the skill as a prediction and keeps its log. The
 * trials gather in mSkillMap, which GetUsedSkillResultAllEx reads, so UpdateSkillMap has to come
 * first. The unit's own x and y serve as the trial position, so code that changes them must put
 * them back.
 */
namespace VIDA;

/// <summary>
/// How the machine tries its skills: from every cell it can reach, at every cell it can aim at, by the real rules. Every trial has the
/// draws that the real use will have.
/// </summary>
public sealed partial class BattleCore
{
    public void UpdateSkillMap(Unit self, List<SkillData> skills)
    {
        mSkillMap.Reset();
        var home = GetUnitGridPosition(self)!;
        foreach (var listed in skills)
        {
            // The lookup goes by SkillID, and the trials use the object from allSkills; a listed
            // skill that is not found there is left out.
            if (mSkillMap.allSkills.Find(other => other.SkillID == listed.SkillID) is not { } skill) continue;
            // A skill that the unit cannot pay for does not raise the height, but it is still
            // added and tried.
            if (self.Gems >= self.GetSkillUsedCost(skill)) mSkillMap.attackHeight = Math.Max(mSkillMap.attackHeight, skill.EnableAttackGridHeight);
            mSkillMap.Add(new SkillMap.Data(skill));
        }
        SetBattleFlag(EBattleFlag.ComputeAI, true);
        foreach (var goal in GetEnableMoveGridList(self, true, HasAi(self, AIFlags.CastSkillFriendlyFire), false, true))
        {
            if (!CurrentMap!.CheckEnableMove(self, goal, false, false)) continue;
            (self.x, self.y) = (goal.x, goal.y);
            // Has to follow the change of position, and runs once more when the unit is home
            // again.
            RefreshOnTrial(self);
            foreach (var data in mSkillMap.list) Try(self, home, goal, data);
        }
        (self.x, self.y) = (home.x, home.y);
        RefreshOnTrial(self);
        mBeforeTrials = null;
        SetBattleFlag(EBattleFlag.ComputeAI, false);
    }

    public GridMap<bool> CreateSelectGridMapAI(Unit self, int targetX, int targetY, SkillData skill)
    {
        // The range is drawn from self.x and self.y, so the unit must already stand on the cell
        // that is being tried.
        var map = CreateSelectGridMap(self, self.x, self.y, skill);
        return skill.TeleportType == eTeleportType.None ? map : RemoveCantMove(self, map, skill);
    }

    /// <summary>
    /// Changes the given map in place and returns the same object. Cells are taken out of it, never
    /// added.
    /// </summary>
    public GridMap<bool> RemoveCantMove(Unit self, GridMap<bool> rangeMap, SkillData skill)
    {
        foreach (var grid in Cells())
            if (rangeMap.get(grid.x, grid.y) && !CurrentMap!.CheckEnableMoveTeleport(self, grid, skill)) rangeMap.set(grid.x, grid.y, false);
        return rangeMap;
    }

    /// <summary>Tries one use. False when it is not possible after all.</summary>
    public bool SetupSkillMapScore(Unit self, Grid goal, SkillData skill, SkillMap.Score score)
    {
        var (gx, gy) = (score.pos.x, score.pos.y);
        // Targets are searched for the cell returned here, while the score and the log keep the
        // cell that was aimed at.
        var (ax, ay) = GetValidGridForSkillRange(self, self.x, self.y, skill, gx, gy);
        List<Unit>? targets = null;
        GetExecuteSkillLineTarget(self, ax, ay, skill, ref targets, out var shot);
        if (skill.IsAreaSkill())
        {
            // mScopeMap is shared, so its cells are copied into the score before ExecuteSkill
            // runs.
            foreach (var (x, y) in new MarkedCells(mScopeMap!)) score.range.Set(x, y);
        }
        else score.range.Set(gx, gy);
        // True means possible, not useful: here and below, when no target is left, the score stays
        // without a log and GetUsedSkillResultAllEx passes over it.
        if (skill.IsTrickSkill()) return true;
        targets?.RemoveAll(target => target.IsBreakObj && !IsTargetBreakUnitAI(self, target));
        if (targets is not { Count: > 0 }) return true;

        var log = new LogSkill { self = self, skill = skill, pos = new IntVector2(gx, gy) };
        // The actions returned here are run after ExecuteSkill. Together with the PredictResult
        // flag and the damage draws they form a bracket around the trial, so a return between
        // opening and closing would leave the battle in prediction.
        var shields = LendShields();
        SetBattleFlag(EBattleFlag.PredictResult, true);
        BeginDamageRand();
        foreach (var target in targets) log.SetSkillTarget(self, target);
        log.SetShot(shot);
        ExecuteSkill(ESkillTiming.Used, log, skill);
        (self.x, self.y) = (goal.x, goal.y);
        foreach (var giveBack in shields) giveBack();
        EndDamageRand();
        // The trial can leave these flags on the unit, and BonusAgainst would then count them for
        // a later attack.
        self.SetUnitFlag(EUnitFlag.SideAttack | EUnitFlag.BackAttack, false);
        SetBattleFlag(EBattleFlag.PredictResult, false);
        // A skill with a teleport also needs a landing cell in the log on which the unit may
        // stand. This is checked after the unit is back on the goal cell, and Try drops the score
        // on false.
        if (skill.TeleportType != eTeleportType.None &&
            (log.TeleportGrid is not { } landing || !CurrentMap!.CheckEnableMove(self, landing, false, false))) return false;
        score.log = log;
        return true;
    }

    /// <summary>Whether the machine cares to break the thing.</summary>
    public static bool IsTargetBreakUnitAI(Unit self, Unit target)
    {
        var side = self.Side;
        // Charm and Zombie swap the two sides, so a charmed enemy judges things as the player's
        // side would and goes for PALL ones. A neutral unit stays neutral and breaks neither PALL
        // nor EALL things.
        if (side != EUnitSide.Neutral && (self.IsUnitCondition(EUnitCondition.Charm) || self.IsUnitCondition(EUnitCondition.Zombie)))
            side = side == EUnitSide.Player ? EUnitSide.Enemy : EUnitSide.Player;
        return target.BreakObjAIType switch
        {
            eMapBreakAIType.PALL => side == EUnitSide.Player,
            eMapBreakAIType.EALL => side == EUnitSide.Enemy,
            eMapBreakAIType.NONE => false,
            _ => true,
        };
    }

    public void GetUsedSkillResultAllEx(Unit self, SkillData? skill, List<SkillResult>? results)
    {
        if (skill is null || results is null) return;
        bool moved = self.IsUnitFlag(EUnitFlag.Moved);
        if (skill.TeleportType == eTeleportType.Only)
        {
            // A skill that does nothing but teleport has no use for the trials and is considered
            // once the unit has moved.
            if (moved) GetUsedTeleportSkillResult(self, skill, results);
            return;
        }
        var home = (self.x, self.y);
        // Built while the unit still stands at home, and shared by the results of all trial cells.
        var cache = new AiCache
        {
            map = CurrentMap!,
            fixparam = Fix,
            cost_jewel = self.GetSkillUsedCost(skill),
            cond_prio = self.GetConditionPriority(skill, SkillEffectTargets.Target),
            pos = new IntVector2(self.x, self.y),
            baseRangeMap = skill.TeleportType != eTeleportType.None ? CreateSelectGridMapAI(self, self.x, self.y, skill) : null,
        };
        // A unit that has moved, or has escaped and is not healing, is held to the trials made
        // from the cell it stands on.
        bool mayMove = !moved && (!self.IsUnitFlag(EUnitFlag.Escaped) || skill.IsHealSkill());
        foreach (var target in mSkillMap.Get(skill)?.targets.Values.ToArray() ?? [])
        {
            if (!mayMove && (target.pos.x, target.pos.y) != home) continue;
            (self.x, self.y) = (target.pos.x, target.pos.y);
            // Asked after the unit is placed on the trial cell, so that the answer is for that
            // cell.
            if (!self.IsUseSkillCollabo(skill, false)) continue;
            foreach (var score in target.scores.Values)
                if (score.log is not null && GetSkillResult(cache, self, skill, score) is { } result) results.Add(result);
        }
        (self.x, self.y) = home;
    }

    // Jumps towards the first enemy that is too far to walk to.
    private void GetUsedTeleportSkillResult(Unit self, SkillData skill, List<SkillResult> results)
    {
        var reachable = CreateSelectGridMapAI(self, self.x, self.y, skill);
        var cells = Cells().Where(grid => reachable.get(grid.x, grid.y)).ToArray();
        int walk = self.GetMoveCount(true);
        // The priorities are worked out here if nobody has filled them yet; both lists are created
        // if missing.
        if (mEnemyPriorities is not { Count: > 0 }) GetEnemyPriorities(self, mEnemyPriorities ??= [], mGimmickPriorities ??= []);
        var own = GetUnitGridPosition(self)!;
        Grid? best = null;
        int least = int.MaxValue;
        foreach (var enemy in mEnemyPriorities)
        {
            var at = GetUnitGridPosition(enemy)!;
            // The step values read below are meant for this enemy, so this call must come before
            // the cells are compared.
            if (!CurrentMap!.CalcMoveSteps(self, at, false)) continue;
            foreach (var cell in cells)
            {
                // The cell must be nearer to the enemy in steps than the unit is, and the enemy
                // beyond one walk. With walk 4 and own.step 9 a cell of step 3 will do; with
                // own.step 4 none will. The least distance is kept across enemies, and on a tie
                // the first cell found stays.
                int distance = CalcGridDistance(cell, at);
                if (walk < own.step && cell.step < own.step && distance < least && mSafeMapEx!.get(cell.x, cell.y) >= 2) (best, least) = (cell, distance);
            }
        }
        if (best is not null && best != own) results.Add(new SkillResult { skill = skill, movpos = own, usepos = best, teleport = -1 });
    }

    private void Try(Unit self, Grid home, Grid goal, SkillMap.Data data)
    {
        var skill = data.skill;
        var target = new SkillMap.Target { pos = new IntVector2(self.x, self.y) };
        bool everywhere = skill.SkillParam.select_scope == ESelectType.All || skill.Target == ESkillTarget.Self;
        if (skill.TeleportType != eTeleportType.AfterSkill && !everywhere)
        {
            var range = CreateSelectGridMapAI(self, self.x, self.y, skill);
            // If the unit that draws the attacks is among the targets in range, its cell becomes
            // the single one to aim at.
            if (self.FtgtFromActiveUnit is { } drawing && SearchTargetsInGridMap(self, skill, range).Contains(drawing))
            {
                range.fill(false);
                range.set(drawing.x, drawing.y, true);
            }
            foreach (var grid in Cells())
                if (range.get(grid.x, grid.y)) Score(grid.x, grid.y);
        }
        else
        {
            // From where such a skill is used makes no difference, unless the way there brings something.
            if (skill.TeleportType != eTeleportType.AfterSkill && goal != home && !IsGoodTrickData(self, goal.x, goal.y)) return;
            // One trial aimed at the unit's own cell is enough here. Skills that teleport
            // afterwards get it from every cell tried, the others from home or a cell worth going
            // to.
            Score(self.x, self.y);
        }
        data.Add(target);

        void Score(int x, int y)
        {
            var score = new SkillMap.Score(x, y, CurrentMap!.Width, CurrentMap.Height);
            if (SetupSkillMapScore(self, goal, skill, score)) target.Add(score);
        }
    }
}

namespace VIDA;

/// <summary>What a unit does that the machine leads: one command, or one more try, at each call.</summary>
public sealed partial class BattleCore
{
    private const int SearchHeight = 99;

    /// <returns>False when the unit's turn is over.</returns>
    private bool UpdateMapAI_Impl(bool forceAI)
    {
        DebugUtility.Assert(CurrentUnit is not null, "CurrentUnit == null");
        var self = CurrentUnit;
        if (IsAutoBattle && self.Side == EUnitSide.Player) mIsUseAutoPlayMode = true;
        if (HasAi(self, AIFlags.DisableMove)) self.SetUnitFlag(EUnitFlag.Moved, true);
        if (HasAi(self, AIFlags.DisableAction)) self.SetUnitFlag(EUnitFlag.Action, true);
        if (self.IsUnitFlag(EUnitFlag.DamagedActionStart)) return Wait();
        if (self.IsAIPatrolTable() && CalcMoveTargetAI(self, forceAI)) return true;
        var action = mSkillMap.GetAction();
        if (action is { type: 0 } && string.IsNullOrEmpty(action.skill) && self.IsEnableActionCondition())
        {
            CommandWait(false);
            mSkillMap.NextAction(false);
            return false;
        }
        if (!CalcSearchingAI(self)) return false;
        GetEnemyPriorities(self, mEnemyPriorities ??= [], mGimmickPriorities ??= []);
        if (CheckEscapeAI(self)) self.SetUnitFlag(EUnitFlag.Escaped, true);

        if (ActAI(self, action, forceAI) is { } acted) return acted;
        if (!CalcMoveTargetAI(self, forceAI)) return Wait();
        mSkillMap.useSkillNum = 0; // from the new place everything may be worth another look
        mSkillMap.NextAction(true);
        return true;

        bool Wait()
        {
            CommandWait(false);
            return false;
        }
    }

    // Nothing when the unit may still move.
    private bool? ActAI(Unit self, AIAction? action, bool forceAI)
    {
        if (self.IsUnitFlag(EUnitFlag.Action))
        {
            mSkillMap.SetUseSkill(null);
            return null;
        }
        if (mSkillMap.GetUseSkill() is { } planned)
        {
            if (UseSkillAI(self, planned, forceAI))
            {
                mSkillMap.NextAction(planned);
                return true;
            }
            self.SetUnitFlag(EUnitFlag.Action, true);
            mSkillMap.SetUseSkill(null);
            return null;
        }
        mSkillMap.isNoExecActionSkill = false;
        if (self.CastSkill is not null) return null;
        if (action is not null && FollowScript(self, action, forceAI) is { } followed) return followed;
        if (mSkillMap.GetSkillList() is not { } skills) return null;
        if (CalcUseSkillsAI(self, skills, forceAI)) return true;
        mSkillMap.NextSkillList();
        Log<LogMapCommand>();
        return true;
    }

    private bool? FollowScript(Unit self, AIAction action, bool forceAI)
    {
        while (!CalcUseActionAI(self, action, forceAI))
        {
            if (action is { noExecAct: eAIActionNoExecAct.CHECK_NEXT, nextActIdx: >= 1 } && mSkillMap.SetAction(action.nextActIdx - 1) is { } next)
            {
                UpdateAIActionUseCondition(self);
                action = next;
                continue;
            }
            mSkillMap.isNoExecActionSkill = true;
            if (action.noExecAct is eAIActionNoExecAct.AI or eAIActionNoExecAct.USE_PROB_AND_AI) RefreshUseSkillMap(self, true);
            return null;
        }
        return !(action.type == 0 && string.IsNullOrEmpty(action.skill));
    }

    public bool CalcUseActionAI(Unit self, AIAction? action, bool forceAI)
    {
        if (action is null) return false;
        SkillData? skill;
        if (string.IsNullOrEmpty(action.skill))
        {
            if (action.type == 2) return false;
            if (action.type != 1)
            {
                CommandWait(false);
                mSkillMap.NextAction(false);
                return true;
            }
            skill = self.GetAttackSkill();
        }
        else
        {
            if (action.cond is { unlock: false }) return false;
            skill = self.GetSkillForUseCount(action.skill, 0) ?? self.BattleSkills.Find(other => other.SkillID == action.skill);
        }
        return skill is not null && self.CheckEnableUseSkill(skill, false) && CalcUseSkillsAI(self, [skill], forceAI);
    }

    public bool CalcUseSkillsAI(Unit self, List<SkillData> skills, bool forceAI)
    {
        if (skills.Count == 0) return false;
        UpdateSkillMap(self, skills);
        mSkillResults.Clear();
        foreach (var skill in skills) GetUsedSkillResultAllEx(self, skill, mSkillResults);
        if (mSkillResults.Count == 0) return false;
        SortSkillResult(self, mSkillResults);
        var best = mSkillResults[0];
        if (!UseSkillAI(self, best, forceAI)) return false;
        mSkillMap.SetUseSkill(best);
        mSkillMap.NextAction(best);
        return true;
    }

    public bool UseSkillAI(Unit? self, SkillResult? result, bool forceAI)
    {
        if (self is null || result is not { skill: { } skill, usepos: { } aim }) return false;
        if (GetUnitGridPosition(self) != result.movpos)
        {
            // A walk can end short of its goal. Walking again would get no further, and the turn would never end.
            if (self.IsCommandFlag(EUnitCommandFlag.Move)) return false;
            if (Move(self, result.movpos, EUnitDirection.Auto, false, forceAI)) return true;
        }
        bool locks = false;
        if (skill.IsCastSkill())
        {
            locks = skill.IsEnableUnitLockTarget() && result.locked &&
                    (!skill.IsAreaSkill() || skill.Target is not (ESkillTarget.UnitAll or ESkillTarget.NotSelf));
            locks |= skill.IsForceUnitLock() && skill.SkillParam.range_max == 0;
        }
        return UseSkill(self, aim.x, aim.y, skill, locks);
    }

    /// <summary>Lets a unit and its companions wait until one of them has noticed an enemy.</summary>
    public bool CalcSearchingAI(Unit self)
    {
        if (self.IsUnitFlag(EUnitFlag.Searched)) return true;
        List<Unit> group = [self];
        var others = mUnits.FindAll(unit => unit != self && unit.Side == self.Side);
        if (!string.IsNullOrEmpty(self.UniqueName)) group.AddRange(others.FindAll(unit => unit.ParentUniqueName == self.UniqueName));
        if (!string.IsNullOrEmpty(self.ParentUniqueName))
            group.AddRange(others.FindAll(unit => unit.UniqueName == self.ParentUniqueName || unit.ParentUniqueName == self.ParentUniqueName));
        if (!group.Exists(Searching))
        {
            CommandWait(false);
            return false;
        }
        foreach (var unit in group) unit.SetUnitFlag(EUnitFlag.Searched, true);
        return true;
    }

    public bool Searching(Unit self)
    {
        DebugUtility.Assert(self is not null, "self == null");
        DebugUtility.Assert(CurrentMap is not null, "map == null");
        if (self.IsUnitFlag(EUnitFlag.Searched)) return true;
        int range = self.GetSearchRange();
        if (range <= 0) return false;
        var seen = NewMap();
        CreateSelectGridMap(self, self.x, self.y, 0, range, ESelectType.Diamond, ELineType.None, 0, false, false, SearchHeight, false, ref seen);
        return Cells().Any(grid => seen.get(grid.x, grid.y) && FindUnitAtGrid(grid) is { } unit && unit.Side != self.Side);
    }

    public bool CheckSearchMap(Unit self)
    {
        DebugUtility.Assert(mSearchMap is not null, "mSearchMap == null");
        return Cells().Any(grid => mSearchMap.get(grid.x, grid.y) && self.CheckCollision(grid, true));
    }
}

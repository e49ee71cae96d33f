/*
 * Carries one skill from command to aftermath. UseSkill raises the IsUseSkill flag around
 * UseSkillInternal, which either starts a cast or rolls the skill's rate, lets FindTargets choose
 * targets and run first reactions, has Resolve pay and execute, and leaves the next step to
 * FinishUse. A SkillUse object carries the aimed cell, targets, shot and reactions between these
 * steps. Reactions can move, transform or kill units midway, so position, targets and the user's
 * state are checked again after them.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>
    /// Uses a skill on a cell: the command of players, the AI and of casts that are done. True when the command was spent, also on
    /// a skill that missed or only began to be cast. (ux, uy) is where the unit stands that a throwing skill throws.
    /// </summary>
    public bool UseSkill(Unit self, int gx, int gy, SkillData skill, bool bUnitLockTarget = false, int ux = 0, int uy = 0, bool is_call_auto_skill = false)
    {
        using var call = Enter(new(BattleStep.Skill, gx, gy, Name: skill?.SkillID, Sure: bUnitLockTarget, OtherX: ux, OtherY: uy));
        DebugAssert(self is not null, "self == null");
        DebugAssert(skill is not null, "skill == null");
        SetBattleFlag(EBattleFlag.IsUseSkill, true);
        try
        {
            return UseSkillInternal(self!, gx, gy, skill!, bUnitLockTarget, ux, uy, is_call_auto_skill);
        }
        finally
        {
            // Runs even when the skill throws, so the flag cannot stay up for the next command.
            SetBattleFlag(EBattleFlag.IsUseSkill, false);
            foreach (var unit in mAllUnits) unit.ClearUseSkillFlag(); // also of those who fell to an answer
        }
    }

    /// <summary>
    /// False comes back only before anything is counted or spent: no unit to throw, or a cast whose
    /// conditions fail. Every later way out returns true, even if no effect took place.
    /// </summary>
    private bool UseSkillInternal(Unit self, int gx, int gy, SkillData skill, bool bUnitLockTarget, int ux, int uy, bool automatic)
    {
        Unit? thrown = null;
        if (skill.EffectType == SkillEffectTypes.Throw)
        {
            thrown = GetUnitGridPosition(ux, uy) is { } cell ? AimedAt(cell) : null;
            if (thrown is null) return false;
        }
        // A cast skill passes here twice. The first time CastSkill is something else, so the cast
        // only starts; when it is due, CastSkill equals the skill and the call goes on below.
        if (skill.IsCastSkill() && self.CastSkill != skill)
        {
            if (!self.CheckEnableUseSkill(skill) || !self.IsUseSkillCollabo(skill))
            {
                DebugErr("スキル使用条件を満たせなかった");
                return false;
            }
            CastStart(self, gx, gy, skill, bUnitLockTarget);
            return true;
        }
        // Counted after the cast branch, so a cast skill counts once, when it goes off. A miss by
        // rate counts as well, automatic skills do not.
        if (self.Side == EUnitSide.Player)
        {
            if (skill.IsItem()) mNumUsedItems++;
            else if (skill.SkillType == ESkillType.Skill && skill.Timing != ESkillTiming.Auto) mNumUsedSkills++;
        }
        // Has to be closed by EndDamageRand on both paths below; the rate roll already falls
        // between the two.
        BeginDamageRand();
        FaceAim(self, gx, gy, skill);
        if (!RollRate(skill.EffectRate))
        {
            SpendAction(self);
            EndDamageRand();
            MissWhole(self, skill, automatic);
            return true;
        }

        // Taken before FindTargets, whose first reactions may change the unit that pays.
        int cost = self.GetSkillUsedCost(skill);
        var use = new SkillUse(self, skill, thrown) { X = gx, Y = gy };
        bool goes = FindTargets(use);
        ReplaceTransformed(use.Targets);
        if (thrown is null && !skill.IsSetBreakObjSkill()) ChangeProtectTarget(ref use.Targets, skill);
        // An answer may have killed the user or broken its cast. Then nothing is resolved, yet the
        // action is still spent below.
        if (!self.IsDead && (!skill.IsCastSkill() || self.CastSkill == skill)) Resolve(use, cost, goes, automatic);

        SpendAction(self);
        if (skill is { TeleportType: not eTeleportType.None, TeleportIsMove: false }) self.SetCommandMoved();
        EndDamageRand();
        FinishUse(self, skill, automatic);
        return true;
    }

    /// <summary>
    /// Handles a skill that failed its rate roll as a whole. A due cast is dropped and its end
    /// logged; otherwise a map command is logged, except for skills with Auto timing.
    /// </summary>
    private void MissWhole(Unit self, SkillData skill, bool automatic)
    {
        if (!automatic && CurrentOrderData is { IsCastSkill: true })
        {
            DropCast(self); // else it would come up again at once, and nobody commands meanwhile
            Log<LogCastSkillEnd>();
        }
        else if (skill.Timing != ESkillTiming.Auto) Log<LogMapCommand>();
    }

    // Whoever jumped for it comes down again.
    private void DropCast(Unit self)
    {
        // Asked before the cancel, because the jump belongs to the cast that is about to end.
        // Landing goes through PutNear, as someone may have taken the cell meanwhile.
        bool jumped = self.IsJump;
        self.CancelCastSkill();
        if (!jumped) return;
        PutNear(self, self.x, self.y);
        Log<LogFall>().Add(self, GetUnitGridPosition(self));
    }

    /// <summary>
    /// X and Y begin as the commanded cell and follow the unit when a teleport lands elsewhere.
    /// Targets is null until Aim has run.
    /// </summary>
    private sealed class SkillUse(Unit self, SkillData skill, Unit? thrown)
    {
        public readonly Unit Self = self;
        public readonly SkillData Skill = skill;
        public readonly Unit? Thrown = thrown;
        public int X;
        public int Y;
        public List<Unit>? Targets;
        public ShotTarget? Shot;
        public List<LogSkill> Reactions = [];
    }

    private static void FaceAim(Unit self, int gx, int gy, SkillData skill)
    {
        self.SkillStartDirection = self.Direction;
        // Aiming at the own cell gives no direction to turn to, and cast skills keep the one they
        // have.
        if (gx == self.x && gy == self.y || skill.IsCastSkill()) return;
        self.Direction = skill.SkillParam.select_scope == ESelectType.LaserTwin
            ? UnitDirectionFromGridLaserTwin(new Grid { x = self.x, y = self.y }, new Grid { x = gx, y = gy })
            : UnitDirectionFromVector(self, gx - self.x, gy - self.y);
    }

    /// <summary>Finds whom the skill will hit, after those have answered first. False when nobody is left in reach.</summary>
    private bool FindTargets(SkillUse use)
    {
        var (self, skill) = (use.Self, use.Skill);
        var (cx, cy) = (self.x, self.y);
        var (fx, fy) = (use.X, use.Y);
        // Such a skill teleports only afterwards, so its range is judged from the cell where the
        // unit stands now.
        if (skill.TeleportType == eTeleportType.AfterSkill) (fx, fy) = (cx, cy);
        else if (skill is { TeleportType: eTeleportType.BeforeSkill, IsTargetGridNoUnit: true })
        {
            // The unit is put on its landing cell only for aiming, then set back before the
            // answers. If the cell is taken, X and Y follow to the free one.
            PutNear(self, use.X, use.Y);
            (fx, fy) = (use.X, use.Y) = (self.x, self.y);
        }
        InitProtect();
        Aim(use, fx, fy);
        if (use.Thrown is null && !skill.IsSetBreakObjSkill()) ChangeProtectTarget(ref use.Targets, skill);
        (self.x, self.y) = (cx, cy);

        ExecuteFirstReactionSkill(self, use.Targets, skill, use.X, use.Y, use.Reactions);
        bool moved = self.x != cx || self.y != cy;
        if (skill is { TeleportType: eTeleportType.BeforeSkill, IsTargetTeleport: false })
        {
            // Answers may have filled the landing cell. If PutNear now yields another one, the old
            // targets are dropped and the skill is aimed anew from there.
            PutNear(self, fx, fy);
            if (self.x != fx || self.y != fy)
            {
                use.Targets?.Clear();
                (use.X, use.Y) = (self.x, self.y);
                Aim(use, self.x, self.y);
            }
            (self.x, self.y) = (cx, cy); // it leaps from where it was, wherever an answer pushed it
            moved = false;
        }
        // Counted before the range check, so that a skill aimed at empty ground still goes. With 2
        // targets found and both lost to a push the result is false; with 0 found it is not.
        int found = use.Targets?.Count ?? 0;
        if (moved)
        {
            mRangeMap ??= NewMap();
            CreateSelectGridMap(self, self.x, self.y, skill, ref mRangeMap);
            // A single-target skill loses just the targets out of the new range; an area skill
            // loses all of them once its aimed cell is out of range.
            if (!skill.IsAreaSkill()) use.Targets?.RemoveAll(target => !IsTargetUnitForGridMap(target, mRangeMap));
            else if (!mRangeMap.get(use.X, use.Y, false)) use.Targets?.Clear();
        }
        if (found > 0 && use.Targets!.Count == 0) return false;
        // HP is read after the answers have hurt the user. At a rate of 100 the cost must leave
        // something: a cost of 30 fails with 30 HP and passes with 31.
        return (skill.HpCostRate != 100 || skill.GetHpCost(self) < self.CurrentStatus.param.hp) && self.IsFirstReactionEnableAttackCondition();
    }

    /// <summary>
    /// Works from the unit's present position, so callers move the unit first. A thrown unit is the
    /// sole target, and a skill that sets a breakable object has none.
    /// </summary>
    private void Aim(SkillUse use, int fx, int fy)
    {
        if (use.Thrown is not null) use.Targets = [use.Thrown];
        else if (use.Skill.IsSetBreakObjSkill()) use.Targets = [];
        else
        {
            var (ax, ay) = GetValidGridForSkillRange(use.Self, use.Self.x, use.Self.y, use.Skill, fx, fy);
            GetExecuteSkillLineTarget(use.Self, ax, ay, use.Skill, ref use.Targets, out use.Shot);
        }
    }

    /// <summary>
    /// The wanted cell is written first, because the search for a free one starts from the unit's
    /// own position. Without a result the unit stays on it.
    /// </summary>
    private void PutNear(Unit unit, int x, int y)
    {
        (unit.x, unit.y) = (x, y);
        if (GetCorrectDuplicatePosition(unit) is { } free) (unit.x, unit.y) = (free.x, free.y);
    }

    // A target that changed its form while answering is hit in its new one.
    private void ReplaceTransformed(List<Unit>? targets)
    {
        // A null list ends the loop at once. A dead target without a living form stays in the
        // list.
        for (int i = 0; i < targets?.Count; i++)
        {
            var old = targets[i];
            if (!old.IsDead || !old.IsUnitFlag(EUnitFlag.UnitTransformed)) continue;
            if (mUnits.Find(unit => !unit.IsDead && unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && unit.DtuFromUnit == old) is { } form)
                targets[i] = form;
        }
    }

    /// <summary>
    /// When the skill no longer goes, its cost is still booked and its cast dropped, but nothing is
    /// executed or logged as a skill.
    /// </summary>
    private void Resolve(SkillUse use, int cost, bool goes, bool automatic)
    {
        var (self, skill) = (use.Self, use.Skill);
        LogSkill? log = null;
        int earlier = Logs.Num;
        if (goes)
        {
            log = NewSkillLog(self, skill, use.X, use.Y, use.Shot);
            foreach (var target in use.Targets ?? []) log.SetSkillTarget(self, target);
            SkillUseJewelAndDecCount(self, skill, cost, false);
            log.CheckAliveTarget();
            ExecuteSkill(skill.Timing == ESkillTiming.Auto ? ESkillTiming.Auto : ESkillTiming.Used, log, skill);
            // An automatic skill lacking motion or effect has nothing to show, so its records go.
            // Its follow-ups below still run, with a null log.
            if (automatic && (string.IsNullOrEmpty(skill.SkillParam.motion) || string.IsNullOrEmpty(skill.SkillParam.effect)))
            {
                KeepSideRecords(earlier);
                log = null;
            }
        }
        else SkillUseJewelAndDecCount(self, skill, cost, false);
        // Second half of the booking: the call with false came before execution, this one with
        // true comes after it, on both paths.
        SkillUseJewelAndDecCount(self, skill, cost, true);
        if (!goes)
        {
            DropCast(self);
            return;
        }
        // Has to look before CancelCastSkill, which would erase the other cast that this skill
        // interrupts.
        if (log is not null && self.CastSkill is { } other && other != skill) log.self_effect.hitType |= EHitTypes.CastBreak;
        self.CancelCastSkill();
        ExecuteAdditionalSkill(log, use.Reactions);
        ExecuteReactionSkill(log, use.Reactions);
        ExecuteForceBomb();
        // Forecasts and unseen skills count neither for missions nor as the finishing blow.
        if (log is null || IsBattleFlag(EBattleFlag.PredictResult)) return;
        AddSkillExecLogForQuestMission(log);
        if (log.targets.Exists(static entry => entry.target is { Side: EUnitSide.Enemy, IsDead: true })) TrySetBattleFinisher(self);
    }

    /// <summary>Takes an unseen skill out of the log, but keeps what it told of inspiration and weather.</summary>
    /// <param name="earlier">How many records there were before it.</param>
    private void KeepSideRecords(int earlier)
    {
        var kept = new List<BattleLog>();
        while (Logs.Num > earlier)
        {
            if (Logs.Last is LogInspiration or LogWeather) kept.Add(Logs.Last);
            Logs.RemoveLogLast();
        }
        foreach (var record in kept) Logs.Add(record);
    }

    /// <summary>
    /// Decides what follows a skill. A decided quest ends the map; otherwise the log gets the end
    /// of a cast, the end of the turn or a new map command. Automatic skills skip the check of the
    /// result.
    /// </summary>
    private void FinishUse(Unit self, SkillData skill, bool automatic)
    {
        if (!automatic && GetQuestResult() != QuestResult.Pending)
        {
            ExecuteEventTriggerOnGrid(self, EEventTrigger.Stop);
            CalcQuestRecord();
            MapEnd(false);
            return;
        }
        // An automatic skill is judged by itself, since the current order need not be about it.
        if (automatic ? skill.IsCastSkill() : CurrentOrderData is { IsCastSkill: true })
        {
            Log<LogCastSkillEnd>();
            // Only a teleport brought the unit to a new cell, so only then do traps and stop
            // events there take effect.
            if (skill.TeleportType == eTeleportType.None) return;
            TrickActionEndEffect(self, true, false);
            ExecuteEventTriggerOnGrid(self, EEventTrigger.Stop);
        }
        else if (automatic) return; // the unit's turn has not begun
        else if (self == CurrentUnit && (self.IsDead || !self.IsEnableMoveCondition() && !self.IsEnableSelectDirectionCondition())) InternalLogUnitEnd();
        else Log<LogMapCommand>();
    }
}
